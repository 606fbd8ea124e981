/** Where the messengers offer their scripts, unless the deployment names another place. The build lets these hosts run scripts. */
export const messengerScripts = {
  dingTalk: 'https://g.alicdn.com/dingding/dingtalk-jsapi/2.10.3/dingtalk.open.js',
  weChat: 'https://res.wx.qq.com/open/js/jweixin-1.2.0.js',
}
