import Locale from 'vant/es/locale'
import { $t } from './i18n'

/** What the controls say by themselves: the client's own words, read anew whenever they are shown, so they follow its language. */
Locale.add({
  'zh-CN': {
    confirm: () => $t('componentsStrings.confirm'),
    cancel: () => $t('componentsStrings.cancel'),
    delete: () => $t('componentsStrings.remove'),
    loading: () => `${$t('jux.204741')}...`,
    vanPullRefresh: { pulling: () => $t('jux.214168694350286848'), loosing: () => $t('jux.214168850818797568') },
  },
})
