export { RadarChart as kind } from 'echarts/charts'
