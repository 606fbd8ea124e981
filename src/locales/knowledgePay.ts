/*
 * Holds the wording for buying learning content and for the coins it can be priced in: orders and
 * their details, refund requests, picture uploads, topping up, redeeming cards and the coin
 * records. The page texts go to knowledgePayStrings, the messages for failed requests to
 * errorCodeStrings under their numeric codes. That second group is shared with the modules for
 * live classes, the mall and competitions, so a code added here must not already stand for
 * something else there.
 */
import { i18n } from '@/commons/texts/i18n'

// An order's status (1 to 7) and the state of its refund (1 to 3) are separate tables, and the
// same number differs between them: 2 is “paid” in one and “refund approved” in the other. goods
// starts at 0, so a lookup there must allow for zero as a real key. Tabs and refund reasons are
// plain arrays, matched by position across the languages.
i18n.mergeMessages('zh', {
  knowledgePayStrings: {
    currency: '学币', money: '人民币',
    payTitle: '订单支付', noSite: '支付服务暂不可用，请联系管理员',
    orders: {
      title: '学习订单', tabs: ['付费订单', '分配订单'], order: '订单', noOrders: '暂无付费订单', noAssigned: '暂无分配订单',
      status: { 1: '待支付', 2: '已支付', 3: '支付中', 4: '正在交付中', 5: '已过期', 6: '已关闭', 7: '已退款' },
      refund: { 1: '退款审核中', 2: '退款已通过', 3: '退款未通过' },
      paid: '实付', price: '单价', noCardPreview: '会员卡暂不支持预览',
    },
    goods: { 0: '学币', 1: '会员卡', 2: '课程', 3: '专题', 4: '班级' },
    detail: {
      title: '订单详情', left: '剩 ', closes: ' 支付关闭', number: '订单编号', created: '下单时间', paid: '支付时间', amount: '订单金额', pay: '去支付', refund: '申请退款', expired: '订单已过期',
      refundState: '退款进度', refundReason: '退款原因',
    },
    refund: {
      title: '申请退款', reason: '退款原因', choose: '请选择退款原因', reasons: ['买错了', '重复购买', '内容与介绍不符', '不再需要', '其他原因'], content: '补充说明', contentHint: '请描述具体情况，便于尽快处理',
      pictures: '图片凭证', submit: '提交申请', done: '申请已提交，请等待审核',
    },
    upload: { add: '上传图片', most: '(最多{count}张)', tooLarge: '文件大小不能超过{size}m', remove: '删除图片' },
    coins: {
      title: '我的学币', records: '明细', note: '学币仅用于购买学币标价商品', tabs: ['充值', '卡券兑换'],
      tips: ['1.学币适用于购买学币标价商品，包括课程、专题、班级会员卡等内容', '2.学币为虚拟币，充值后的学币不会过期，但无法提现或转赠他人', '3.遇到问题请及时联系管理员处理'],
      custom: '点击输入自定义金额', customLabel: '自定义金额', worth: '折合: {coins}{unit}', topUp: '确认充值', noAmount: '请确认充值金额!',
      code: '请输入兑换码（App右上角扫一扫兑换更便捷）', exchange: '确认兑换', exchanged: '兑换成功', noCode: '请输入兑换码', retry: '点击重新加载余额', unsure: '没有收到回复，学币可能已经到账，请查看余额',
    },
    records: { title: '学币明细', none: '暂无学币明细', direction: '收/支 : ', type: '类型 : ', who: '操作者 : ', account: '操作者账号 : ', time: '时间 : ', detail: '明细 : ' },
  },
  errorCodeStrings: { 31503: '充值金额有误', 31504: '没有找到这个订单', 31505: '订单状态已变化，请刷新后重试', 31506: '您已申请过退款', 31507: '该订单不支持退款' },
})

// Labels such as “Order: ” and “Direction: ” carry their own colon and space, because the value is
// put right behind them; trimming them would run the words together. The unit of tooLarge is part
// of the text, so {size} has to be given in megabytes: 5 reads “Files may have at most 5 MB”. The
// tips contain their own numbers, which must be changed by hand when one is added or moved. The
// text unsure sends the reader to the balance first, since a top-up without an answer may still
// have gone through.
i18n.mergeMessages('en', {
  knowledgePayStrings: {
    currency: 'coins', money: 'yuan',
    payTitle: 'Payment', noSite: 'Payment isn’t available. Please ask your administrator.',
    orders: {
      title: 'My orders', tabs: ['Paid', 'Assigned'], order: 'Order: ', noOrders: 'You haven’t ordered anything yet', noAssigned: 'Nothing has been assigned to you',
      status: { 1: 'To be paid', 2: 'Paid', 3: 'Being paid', 4: 'Being delivered', 5: 'Expired', 6: 'Closed', 7: 'Refunded' },
      refund: { 1: 'Refund under review', 2: 'Refund approved', 3: 'Refund declined' },
      paid: 'Paid', price: 'Price', noCardPreview: 'Member cards can’t be previewed',
    },
    goods: { 0: 'Coins', 1: 'Member card', 2: 'Course', 3: 'Programme', 4: 'Class' },
    detail: {
      title: 'Order', left: 'Pay within ', closes: '', number: 'Order number', created: 'Ordered', paid: 'Paid', amount: 'Amount', pay: 'Pay', refund: 'Ask for a refund', expired: 'This order has expired',
      refundState: 'Refund', refundReason: 'Reason for refund',
    },
    refund: {
      title: 'Ask for a refund', reason: 'Reason', choose: 'Choose a reason', reasons: ['Bought by mistake', 'Bought twice', 'Not as described', 'No longer needed', 'Something else'], content: 'Details', contentHint: 'What happened? It helps us to decide sooner.',
      pictures: 'Pictures', submit: 'Send', done: 'Sent. We’ll let you know.',
    },
    upload: { add: 'Add a picture', most: '(up to {count})', tooLarge: 'Files may have at most {size} MB', remove: 'Remove the picture' },
    coins: {
      title: 'My coins', records: 'Records', note: 'Coins buy whatever is priced in coins', tabs: ['Top up', 'Redeem a card'],
      tips: ['1. Coins buy courses, programmes, classes and member cards that are priced in coins.', '2. Coins don’t expire. They can’t be paid out or given away.', '3. Something wrong? Please ask your administrator.'],
      custom: 'Another amount', customLabel: 'Another amount', worth: 'That is {coins} {unit}', topUp: 'Top up', noAmount: 'Please check the amount.',
      code: 'Code of the card (or scan it in the app)', exchange: 'Redeem', exchanged: 'Redeemed', noCode: 'Please enter the code', retry: 'Tap to load your balance again', unsure: 'No answer came. The coins may have arrived: please look at your balance',
    },
    records: { title: 'Coin records', none: 'No coins have moved yet', direction: 'Direction: ', type: 'Kind: ', who: 'By: ', account: 'Account: ', time: 'Time: ', detail: 'For: ' },
  },
  errorCodeStrings: { 31503: 'This amount isn’t possible', 31504: 'We can’t find this order', 31505: 'The order has changed. Please refresh.', 31506: 'You’ve asked for this refund already', 31507: 'This order can’t be refunded' },
})
