/*
 * Adds the texts for paying for a subscription with points: confirming identity by password, the
 * price, the result and two numbered error messages.
 */
import { i18n } from '@/commons/texts/i18n'

// noPassword is for an empty field, wrongPassword for a password that was refused. The two codes
// join the shared errorCodeStrings, so their numbers must not clash with other modules.
i18n.mergeMessages('zh', {
  subscriptionStrings: {
    title: '温馨提示',
    identity: '为了您的交易安全，请先进行身份验证',
    password: '请输入您的登录密码',
    noPassword: '密码不能为空！',
    wrongPassword: '密码不正确，检验失败！',
    price: '本次订阅将消耗{0}积分，是否确定',
    done: '订阅成功',
    noNotice: '暂无订阅须知内容',
  },
  errorCodeStrings: { 20306: '请重新验证身份', 20307: '您已订阅该专家' },
})
i18n.mergeMessages('en', {
  subscriptionStrings: {
    title: 'Please confirm',
    identity: 'To keep your points safe, please show who you are',
    password: 'Your login password',
    noPassword: 'Please enter your password',
    wrongPassword: 'That password is not right',
    price: 'This subscription costs {0} {0:point|points}. Go on?',
    done: 'Subscribed',
    noNotice: 'There is nothing to read about subscriptions yet',
  },
  errorCodeStrings: { 20306: 'Please show who you are again', 20307: 'You have subscribed already' },
})
