/**
 * Holds the wording of the printed documents: a handbook written out in full, and a catalogue
 * computed from short word lists. A product depends on its index alone, with no randomness, so a
 * rerun gives the same entries and a larger count only appends to them.
 */
interface Chapter {
  title: string
  lead: string
  steps: string[]
  rows?: string[][]
}

export const handbook: Chapter[] = [
  {
    title: '门店运营手册',
    lead: '2026 年修订版 · 适用于全部直营门店',
    steps: [
      '开店前三十分钟到岗，先看昨日交接本，再开灯。',
      '当班店长是门店安全的第一责任人。',
      '手册里没有写到的事，先保证人身安全，再联系区域经理。',
    ],
  },
  {
    title: '一、开店',
    lead: '每天 9:30 前完成',
    steps: [
      '检查门锁、卷帘门和消防通道，拍照上传巡检记录。',
      '清点备用金，两人签字。',
      '橱窗灯、陈列灯、音响依次打开，音量不超过 60 分贝。',
      '晨会五分钟：昨日数字、今日重点、一句鼓励。',
    ],
    rows: [
      ['岗位', '到岗', '负责'],
      ['店长', '9:00', '备用金、晨会'],
      ['导购', '9:15', '陈列、卫生'],
      ['收银', '9:15', '收银机、小票纸'],
    ],
  },
  {
    title: '二、接待',
    lead: '顾客进店三十秒内要被看见',
    steps: [
      '先点头微笑，再说第一句话；不尾随，不堵路。',
      '用开放的问题了解需要：“是自己穿，还是送人？”',
      '试衣时准备两个尺码，并说出各自的合身之处。',
      '顾客不买，也送到门口。',
    ],
  },
  {
    title: '三、盘点',
    lead: '每周一次，每月一次大盘',
    steps: [
      '先理货，后扫码；扫过的货架贴上绿色标签。',
      '差异超过三件，当场复盘，不留到第二天。',
      '残次品单独装箱，写明原因。',
    ],
    rows: [
      ['差异率', '处理'],
      ['低于 0.3%', '店长确认'],
      ['0.3% 至 1%', '区域经理复核'],
      ['高于 1%', '防损部到店'],
    ],
  },
  {
    title: '四、收银',
    lead: '唱收唱付，一单一清',
    steps: ['核对吊牌、尺码与屏幕上的商品。', '大额现金先过验钞机，再入抽屉。', '退货须原小票；没有小票时查会员记录。'],
  },
  {
    title: '五、打烊',
    lead: '最后一位顾客离店之后',
    steps: [
      '关闭试衣间，逐间查看。',
      '备用金入保险柜，营业款封包。',
      '关电源前确认冷藏柜和监控保持供电。',
      '两人一起离店，锁门后回头再拉一次。',
    ],
  },
]

const kinds = ['羽绒服', '冲锋衣', '针织衫', '牛仔裤', '运动鞋', '双肩包', '羊毛围巾', '衬衫']
const lines = ['山野', '都市', '晨光', '远行', '海岸']
/**
 * Matched to kinds by position, as both are read with the same index; keep the two lists equally
 * long and in step.
 */
const cloths = [
  '90% 白鸭绒',
  '三层压胶面料',
  '精梳棉',
  '12 盎司丹宁布',
  '飞织鞋面',
  '再生尼龙',
  '美利奴羊毛',
  '莱赛尔混纺',
]
const cares = ['手洗，平铺晾干', '30 度机洗，不可漂白', '干洗', '湿布擦净，阴凉处风干']

/** As many product pages as asked for; no two are the same. */
export const products = (count: number) =>
  Array.from({ length: count }, (_, index) => {
    const kind = kinds[index % kinds.length]
    // The line moves on after a full round of kinds, so 8 kinds and 5 lines give 40 pairs before
    // one recurs. Index 43 is 牛仔裤 of 山野 again, like index 3, but counted as number 2 in the text,
    // with article number YZ26301 and a price of 890.
    const line = lines[Math.floor(index / kinds.length) % lines.length]
    const care = cares[index % cares.length]
    // With eight kinds, the offsets 3 and 5 for matching items cannot lead back to the product's
    // own kind.
    return {
      name: `${line}系列${kind}`,
      number: `YZ${26000 + index * 7}`,
      text: `${line}系列的第 ${Math.floor(index / 40) + 1} 款${kind}，主料为${cloths[index % cloths.length]}。向顾客介绍时先说场景，再说面料，最后说价格；让顾客自己摸一摸，比说十句都管用。`,
      rows: [
        ['项目', '说明'],
        ['吊牌价', `${199 + ((index * 37) % 900)} 元`],
        ['颜色', index % 2 ? '墨黑、燕麦、松绿' : '雾蓝、米白、砖红'],
        ['洗护', care],
        ['搭配', `${kinds[(index + 3) % kinds.length]}、${kinds[(index + 5) % kinds.length]}`],
      ],
    }
  })
