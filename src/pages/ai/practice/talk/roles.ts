import angry from '../backgrounds/role-angry.svg?url'
import busy from '../backgrounds/role-busy.svg?url'
import careful from '../backgrounds/role-careful.svg?url'

export interface Role {
  id: string
  name: string
  /** In the bubbles. */
  shortName: string
  icon: string
  attributes: string[]
  labels: string[]
  /** Rich text. */
  desc: string
}

/** Whom one can talk to. */
export const roleList: Role[] = [
  { id: '1', name: '急性子的周先生', shortName: '周先生', icon: angry, attributes: ['45岁', '个体老板'], labels: ['说话直接', '要求马上解决'], desc: '<p>周先生自己也做生意，最看重效率。他不喜欢听解释，希望先听到道歉，再听到一个明确的时间。只要觉得被认真对待，他很快就会平静下来。</p>' },
  { id: '2', name: '细心的林女士', shortName: '林女士', icon: careful, attributes: ['32岁', '会计'], labels: ['注重细节', '会反复确认'], desc: '<p>林女士会把每一句承诺都记下来。含糊的说法会让她不安，请说清楚原因、步骤和时间。她重视规定，也重视您是否尊重她的时间。</p>' },
  { id: '3', name: '赶时间的小陈', shortName: '小陈', icon: busy, attributes: ['26岁', '程序员'], labels: ['时间紧', '喜欢简单方案'], desc: '<p>小陈午休只有半小时。他希望一句话就听懂，并且能当场办完。请先给出最简单的办法，再补充细节。</p>' },
]

export const findRole = (id?: string) => roleList.find(role => role.id === id)
