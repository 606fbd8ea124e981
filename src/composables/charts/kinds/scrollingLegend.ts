export { LegendScrollComponent as kind } from 'echarts/components'
