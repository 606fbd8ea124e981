/*
 * Registers the waiting and failure texts of a sign-on in both languages.
 */
import { i18n } from '@/commons/texts/i18n'

i18n.mergeMessages('zh', { outsideSiteStrings: { waiting: '授权登录中', failed: '授权失败' } })
i18n.mergeMessages('en', { outsideSiteStrings: { waiting: 'Signing you on', failed: ': sign-on failed' } })
