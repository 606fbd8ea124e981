export { GraphChart as kind } from 'echarts/charts'
