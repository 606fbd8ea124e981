export { LegendPlainComponent as kind } from 'echarts/components'
