import { ref } from 'vue'
import { businessHomeConfigApi, homeConfigApi } from '../../common/systemApi'
import type { Choice } from '../activity/activities'
import { useCategories } from '../filters/useCategories'
import { companiesApi } from '../requests'

/** Homes of this type have a catalogue of their own; the others share that of the whole system. */
const ownCatalogue = 1

const companyNames: Record<string, string | undefined> = {
  allCourse: 'jux.215721791627333632',
  otherCourse: 'jux.215722433683001344',
  rootCourse: 'jux.215722436019228672',
}

/** Which catalogue a branch uses, and for that of the system the companies to choose from. */
export function useCatalogue(branchId: string, translate: (key: string) => string) {
  const isSysCatalog = ref(false)
  const company = ref<Choice[]>([])
  const currentOrgId = ref('')
  const { categoryList, categoryStatus, loadCategories } = useCategories()

  async function initMemberCompany() {
    const companies = await companiesApi(branchId).catch(() => [])
    if (!companies.length) return
    company.value = companies.map(({ id, name }) => ({
      id,
      name: companyNames[name] ? translate(companyNames[name]) : name,
    }))
    currentOrgId.value = companies[0].id
  }

  /** Settled once the list knows what to ask for. Resolves with the category that the home begins with. */
  async function start(checked?: { id?: string; name?: string }): Promise<{ id?: string; name?: string } | undefined> {
    const type = await businessHomeConfigApi(branchId).then(
      ({ type }) => Number(type),
      () => ownCatalogue,
    )
    isSysCatalog.value = type !== ownCatalogue
    if (isSysCatalog.value) {
      await initMemberCompany()
      void loadCategories({ organizationId: currentOrgId.value })
      return
    }
    const own = checked?.id
      ? checked
      : await homeConfigApi({ id: branchId }).then(
          ({ checkedCatalog }) => checkedCatalog,
          () => undefined,
        )
    void loadCategories({ homeConfigId: branchId, id: own?.id })
    return own?.id ? own : undefined
  }
  return { isSysCatalog, company, currentOrgId, categoryList, categoryStatus, loadCategories, start }
}
