export { MapChart as kind } from 'echarts/charts'
