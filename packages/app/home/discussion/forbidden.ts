/** Whether the company has closed a discussion, by the JSON text of its rule. Codes count as numbers only. */
export function isForbidden(rule: unknown, businessType: number): boolean {
  try {
    const { open, modules } = JSON.parse(String(rule)) ?? {}
    return Number(open) === 1 && Array.isArray(modules) && modules.includes(businessType)
  } catch {
    return false
  }
}
