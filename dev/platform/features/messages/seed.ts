/*
 * Builds the first messages of the development platform: notices, mentions, class reports and an
 * empty set of dropped papers. The seed reads members and classes from the state, so both have to
 * be there before it runs. Its inner builders share one id counter and one "now", which makes ids
 * follow the order of creation and keeps the ages of entries consistent with each other.
 */
import type { ClassReport, MessageDetail } from '../../../../src/apis/message'
import type { PlatformState } from '../../platform'

export interface StoredMessage extends MessageDetail {
  id: string
  senderName?: string
  isRead: boolean
}
export interface MessagesState {
  /** Notices by member. */
  notices: Record<string, StoredMessage[]>
  mentions: Record<string, StoredMessage[]>
  /**
   * Keyed by member id like the lists above. Members without entries have no key, so readers need
   * a fallback to an empty list.
   */
  reports: Record<string, ClassReport[]>
  /** Papers that were taken off the list of to-dos. */
  dropped: Set<string>
}

const hour = 3_600_000
const day = 24 * hour

const letter = `<p>各位同事：</p><p>新版<b>门店陈列手册</b>已经发布，请在本周内完成学习。</p>
<p><img src="/files/pictures/manual.svg" alt="手册封面" width="300" onerror="window.hacked=1"></p>
<p>完整手册见<a href="https://news.example.com/manual">零售观察</a>，也可以复制 <a>https://news.example.com/copy</a> 打开。</p>
<script>window.hacked = 1</script><p>培训中心</p>`

const notices: [subject: string, more?: Partial<MessageDetail>][] = [
  ['新版门店陈列手册发布，请在本周内完成学习', { content: letter }],
  ['您有一门新课程待学习', { businessType: 1, businessId: 'course', link: 'course' }],
  ['“食品安全月度测验”将于本周日截止', { businessType: 5, businessId: 'exam', link: 'exam' }],
  ['年度满意度调研邀请您参与', { businessType: 6, businessId: 'research', link: 'research' }],
  ['您报名的储备店长训练营已审核通过', { businessType: 7, businessId: 'class', link: 'class' }],
  ['积分商城订单已发货', { businessType: 8, businessId: '9', link: 'order' }],
  ['系统将于周六凌晨维护，届时暂停服务两小时'],
]

const mentions = [
  '这个动线图画得真清楚，@你 可以在例会上讲讲吗？',
  '@你 上次说的退换货话术能发我一份吗？',
  '欢迎 @你 加入“门店运营”话题',
  '@你 的作品进入了决赛！',
]
const colleagues = ['王强', '陈静', '赵明', '孙丽', '周杰']

export function seedMessages({ members: { members }, classes }: PlatformState, now = Date.now()): MessagesState {
  // Taken by position: the order of the seeded members decides who gets which messages.
  const [lina, wangqiang, chenjing] = members
  // Messages and reports draw from the same counter, so no id occurs twice. The 25 notices of the
  // first member get 77000 to 77024, and the next member's start at 77025.
  let id = 77_000
  // The extra fields are spread last, so they replace defaults: a notice with content of its own
  // loses the paragraph made from its subject.
  const message = (
    subject: string,
    hoursAgo: number,
    isRead: boolean,
    more: Partial<StoredMessage> = {},
  ): StoredMessage => ({
    id: String(id++),
    subject,
    createTime: now - hoursAgo * hour,
    isRead,
    content: `<p>${subject}</p>`,
    ...more,
  })
  // The newest entries are the unread ones. With 24 and 4, indexes 0 to 3 are unread, at 3, 12, 21
  // and 30 hours old. Texts repeat after four entries and senders after five.
  const mentionsOf = (count: number, unread: number) =>
    Array.from({ length: count }, (_message, index) =>
      message(mentions[index % mentions.length], 3 + index * 9, index >= unread, {
        senderName: colleagues[index % colleagues.length],
      }),
    )

  // The end is counted in days from now, and a negative number puts it in the past, as -3 does for
  // the finished report.
  const report = (
    { className }: PlatformState['classes'][number],
    status: number,
    reportNum: number,
    reportNumFinish: number,
    endsIn: number,
  ): ClassReport => ({
    id: String(id++),
    createTime: now - 2 * day,
    status,
    classInfo: { className },
    reportNum,
    reportNumFinish,
    endTime: now + endsIn * day,
  })

  return {
    notices: {
      [lina.id]: [
        ...notices.map(([subject, more], index) => message(subject, 2 + index * 20, index > 2, more)),
        ...Array.from({ length: 18 }, (_notice, index) =>
          message(`第 ${index + 31} 周学习周报已生成`, 170 * (index + 1), true),
        ),
      ],
      [wangqiang.id]: Array.from({ length: 128 }, (_notice, index) =>
        message(`${colleagues[index % 5]}完成了“新员工入职第一课”`, 1 + index, false),
      ),
    },
    mentions: { [lina.id]: mentionsOf(24, 4) },
    reports: {
      [chenjing.id]: [report(classes[0], 0, 12, 0, 5), report(classes[1], 1, 8, 3, 2), report(classes[2], 2, 6, 6, -3)],
    },
    dropped: new Set(),
  }
}
