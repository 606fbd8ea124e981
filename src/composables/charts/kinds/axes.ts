import { BarChart, LineChart, ScatterChart } from 'echarts/charts'
import { GridComponent } from 'echarts/components'

/** Charts along axes; they mostly stand together on a screen. */
export const kind = [GridComponent, LineChart, BarChart, ScatterChart]
