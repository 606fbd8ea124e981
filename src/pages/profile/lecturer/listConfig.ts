import { tryJson } from '@/commons/network/json'

/** The settings of the panel that opens the list. */
interface LecturerListConfig {
  order?: string | number
  orderField?: string | number
  lAppOLineCount?: string | number
  i18n?: Record<string, string>
  studyCount?: unknown
  courseCollects?: unknown
  courseScore?: unknown
}

const whole = (value: unknown) => Math.trunc(Number(value)) || 0

/** Settings of a list from its address, also where they are missing or damaged. */
export function readListConfig(text: unknown) {
  const config = tryJson<LecturerListConfig | null>(typeof text === 'string' ? text : '', null) ?? {}
  const order = String(config.order) === '2' ? undefined : whole(config.order)
  return {
    ...config,
    order,
    orderField: whole(config.orderField),
    pageSize: Math.max(0, whole(config.lAppOLineCount)) || 10,
  }
}
