/*
 * Rates a password as it is typed and fetches the level that the organisation requires. The rating
 * is computed from the getter and so follows the input; the required level starts at 1 and changes
 * when the config answer arrives, which nobody here waits for.
 */
import { computed, ref } from 'vue'
import { openConfig, ownConfig } from '@/apis/login'
import { loadDialog } from '@/commons/screen/confirmBox'
import { tryJson } from '@/commons/network/json'
import { $t } from '@/commons/texts/i18n'
import { passwordFraction } from '@/commons/utils/passwords'

const barClasses = ['gearOne', 'gearTwo', 'gearThree']

/** Strength of the password being typed, beside the strength that the organisation asks for. `isGuest`: nobody is signed in. */
export function usePasswordStrength(password: () => string, isGuest = false) {
  const passwordLevel = ref(1)
  const passwordGear = computed(() => (password() ? passwordFraction(password()) : ''))
  // An empty password gives Number('') = 0, so no bar gets a class; a fraction of 2 colours bars 0
  // and 1 and leaves bar 2 plain.
  const passwordGearFun = (index: number) => (Number(passwordGear.value) > index ? barClasses[index] : '')

  async function switchPasswordPrompt() {
    const { showDialog } = await loadDialog()
    await showDialog({ title: '', message: $t('sysStrings.passwordMadeOf'), confirmButtonText: $t('sysStrings.close') })
  }

  const config = isGuest
    ? openConfig(`PSW_FORCE_UPDATE&organizationId=${window.companyId || 1}`)
    : ownConfig('PSW_FORCE_UPDATE')
  config.then(
    ({ body }) => {
      // A missing, non-numeric or zero level counts as 1, while "3" becomes 3.
      passwordLevel.value =
        Number(tryJson<{ pswLevelRequired?: number | string }>(body.value, {}).pswLevelRequired) || 1
    },
    () => {
      /* the lowest level stays */
    },
  )

  return { passwordLevel, passwordGear, passwordGearFun, switchPasswordPrompt }
}
