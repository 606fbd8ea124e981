export { TooltipComponent as kind } from 'echarts/components'
