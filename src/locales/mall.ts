/*
 * Registers the texts of the points mall, from browsing goods and reading notices to placing an
 * order and seeing its result. Importing ./account first runs that module, so its texts are
 * registered before the ones below. Page texts go to integralMallStrings; refusals by numeric code
 * go to errorCodeStrings, which other features fill too.
 */
import { i18n } from '@/commons/texts/i18n'
import './account'

// The messages for a wrong quantity and for too little stock exist twice: as orderNumError and
// orderNumHint for the page, and under codes 30401 and 30402. They read the same in both places,
// so change them together. orderUnknown is for an order whose outcome isn't known: it sends the
// reader to the order list first, because a second try could exchange the goods twice. It quotes
// the label in orders, so renaming that label means changing this sentence as well.
i18n.mergeMessages('zh', {
  integralMallStrings: {
    index: { title: '积分商城', recommend: '精品推荐', exchangeRank: '兑换排行榜', latestGoods: '最新上架', hotGoods: '热门商品', noGoods: '暂无商品' },
    balance: '可用积分', orders: '我的订单', more: '更多',
    saleCount: '已兑 {count}', inventory: '库存 {count}', limit: '每人限兑 {count} 件',
    noticeListTitle: '商城公告', noticeDetailsTitle: '公告详情', unread: '未读',
    range: '积分范围', rangeFrom: '最低积分', rangeTo: '最高积分', apply: '确定', releaseTime: '上架时间', search: '搜索商品', oldestFirst: '从早到晚', newestFirst: '从晚到早',
    detailTitle: '商品详情', exchange: '立即兑换', soldOut: '已兑完', about: '商品介绍', comments: '兑换评价',
    orderTitle: '确认订单', orderSubTitle1: '上门自提', orderSubTitle2: '快递配送', orderSubTitle7: '积分', orderSubTitle10: '自提点',
    orderWay: '配送方式', orderCount: '兑换数量', orderNotes: '备注', orderNotesPlace: '选填，不超过 200 字', orderTotal: '合计', less: '减少', moreOne: '增加',
    orderPlaceholder1: '请选择自提区域', orderPlaceholder2: '请选择自提地点', orderAddressSel: '请选择收货地址', orderNumError: '请输入正确的兑换数量',
    orderIntegralHint: '可用积分不足', orderNumHint: '商品库存不足', submitOrder: '提交订单', submitOrderFailed: '订单提交失败，请重试', loading: '加载中...', cancelText: '取消',
    noStations: '自提点加载失败，点击重试', noAddresses: '收货地址加载失败，点击重试',
    orderUnknown: '网络中断，暂时无法确认订单是否提交成功。请先在“我的订单”中查看，避免重复兑换。', toOrders: '查看我的订单', stay: '留在本页',
    resultTitle: '兑换成功', resultGoods: '兑换商品', resultNumber: '订单编号', resultPickUp: '自提地点', backToMall: '返回商城', none: '无',
  },
  errorCodeStrings: { 30401: '请输入正确的兑换数量', 30402: '商品库存不足', 30403: '已超过每人可兑换的数量', 30404: '自提点已停用，请重新选择' },
})

// orderSubTitle7 is a bare word in Chinese but depends on the number in English, so count must be
// passed even though the text doesn't print it: 1 gives “point”, 50 gives “points”. more and
// moreOne look alike in English only; in Chinese one leads to further goods and the other raises
// the quantity. The limit of 200 characters for notes is written into the text and doesn't follow
// a limit changed elsewhere.
i18n.mergeMessages('en', {
  integralMallStrings: {
    index: { title: 'Points mall', recommend: 'Our picks', exchangeRank: 'Most exchanged', latestGoods: 'New', hotGoods: 'Hot', noGoods: 'No goods yet' },
    balance: 'Your points', orders: 'My orders', more: 'More',
    saleCount: '{count} exchanged', inventory: '{count} left', limit: 'Up to {count} per person',
    noticeListTitle: 'Mall notices', noticeDetailsTitle: 'Notice', unread: 'Unread',
    range: 'Points', rangeFrom: 'From', rangeTo: 'To', apply: 'Apply', releaseTime: 'Released', search: 'Search goods', oldestFirst: 'oldest first', newestFirst: 'newest first',
    detailTitle: 'Goods', exchange: 'Exchange', soldOut: 'Sold out', about: 'About', comments: 'Ratings',
    orderTitle: 'Your order', orderSubTitle1: 'Pick-up', orderSubTitle2: 'Delivery', orderSubTitle7: '{count:point|points}', orderSubTitle10: '(pick-up point)',
    orderWay: 'How to get it', orderCount: 'Quantity', orderNotes: 'Notes', orderNotesPlace: 'Optional, up to 200 characters', orderTotal: 'Total', less: 'Less', moreOne: 'More',
    orderPlaceholder1: 'Choose a city', orderPlaceholder2: 'Choose a pick-up point', orderAddressSel: 'Choose an address', orderNumError: 'Please enter a valid quantity',
    orderIntegralHint: 'You don’t have enough points', orderNumHint: 'There are not that many left', submitOrder: 'Place order', submitOrderFailed: 'The order failed. Please try again.', loading: 'Loading...', cancelText: 'Cancel',
    noStations: 'Pick-up points didn’t load. Tap to try again.', noAddresses: 'Addresses didn’t load. Tap to try again.',
    orderUnknown: 'The network broke off, so we can’t tell whether your order was placed. Please look at “My orders” before you try again.', toOrders: 'My orders', stay: 'Stay here',
    resultTitle: 'Exchanged', resultGoods: 'Goods', resultNumber: 'Order number', resultPickUp: 'Pick-up point', backToMall: 'Back to the mall', none: 'None',
  },
  errorCodeStrings: { 30401: 'Please enter a valid quantity', 30402: 'There are not that many left', 30403: 'That is more than one person may have', 30404: 'This pick-up point is closed. Please choose another.' },
})
