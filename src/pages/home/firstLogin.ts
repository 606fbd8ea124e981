import { confirmBox } from '@/commons/screen/confirmBox'
import { $t } from '@/commons/texts/i18n'
import { toast } from '@/commons/screen/toast'
import { store } from '@/store'

/** What a member chose at the first login: "jump" puts the set-up off, anything else ends it. */
export async function resulte(result: string) {
  if (result === 'jump') {
    store.commit('HOME_SET_USER_FIRST_DATAS_INITSETTING', 0)
    return toast($t('jux.105218'))
  }
  const { homeUserDatas, homeUserFirstDatas } = store.state.home
  store.commit('MASK')
  try {
    await (await store.dispatch('setFirst', homeUserDatas.id ?? homeUserFirstDatas.currentUser!.id)).json()
  } finally {
    store.commit('UNMASK')
  }
}

const asked = new Set<string>()

/** Welcomes a new member, once per start. */
export async function welcomeNewMember() {
  const { currentUser } = store.state.home.homeUserFirstDatas
  if (!currentUser || currentUser.initSetting !== 0 || asked.has(currentUser.id)) return
  asked.add(currentUser.id)
  const done = await confirmBox({ title: $t('shellStrings.welcome', { name: currentUser.fullName ?? '' }), message: $t('shellStrings.welcomeText'), confirmText: $t('shellStrings.start'), cancelText: $t('shellStrings.later') })
  await resulte(done ? 'done' : 'jump')
}
