import { MapChart } from 'echarts/charts'
import { LabelLayout } from 'echarts/features'

/** Names of neighbouring places make room for each other. */
export const kind = [MapChart, LabelLayout]
