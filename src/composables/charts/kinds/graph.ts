import { GraphChart } from 'echarts/charts'
import { LabelLayout } from 'echarts/features'

/** A graph whose labels keep out of each other's way. */
export const kind = [GraphChart, LabelLayout]
