export { ThumbnailComponent as kind } from 'echarts/components'
