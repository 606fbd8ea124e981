/** What the teachers of training classes read. */
export const classes: Record<string, string> = {
  'jux.live.state.01': '未开始',
  'jux.live.state.03': '进行中',
  'jux.live.state.04': '已结束',
  'jux.common.110653': '修改',
  'jux.share.stuside.delete': '删除',
  'jux.train.110421': '发布班级',
  'jux.train.manage.110633': '发布人',
  'jux.common.property.publishtime': '发布时间',
  'jux.train.110418': '班级概况',
  'jux.common.property.110420': '数据汇总',
}
