import { computed, ref } from 'vue'
import { useRoute } from 'vue-router'
import { openConfig, ownConfig } from '@/apis/login'
import { loadDialog } from '@/commons/screen/confirmBox'
import { tryJson } from '@/commons/network/json'
import { passwordFraction } from '@/commons/utils/passwords'

const barClasses = ['gearOne', 'gearTwo', 'gearThree']

/** Strength of the password being typed, beside the strength that the organisation asks for. */
export function usePasswordStrength(password: () => string) {
  const passwordLevel = ref(1)
  const passwordGear = computed(() => (password() ? passwordFraction(password()) : ''))
  const passwordGearFun = (index: number) => (Number(passwordGear.value) > index ? barClasses[index] : '')

  async function switchPasswordPrompt() {
    const { showDialog } = await loadDialog()
    await showDialog({ title: '', message: '密码组合为：12-20位密码，包含特殊字符、大写字母、小写字母和数字', confirmButtonText: '关闭' })
  }

  const isGuest = useRoute().name === 'getpass'
  const config = isGuest ? openConfig(`PSW_FORCE_UPDATE&organizationId=${window.companyId || 1}`) : ownConfig('PSW_FORCE_UPDATE')
  config.then(({ body }) => {
    passwordLevel.value = Number(tryJson<{ pswLevelRequired?: number | string }>(body.value, {}).pswLevelRequired) || 1
  }, () => { /* the lowest level stays */ })

  return { passwordLevel, passwordGear, passwordGearFun, switchPasswordPrompt }
}
