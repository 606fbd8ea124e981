/** What the director's pages say. */
export const director: Record<string, string> = {
  'jux.common.property.state.06': '学习中', 'jux.common.property.state.07': '已完成', 'jux.common.110629': '已放弃', 'jux.common.110630': '标记完成', 'jux.common.property.state.12': '待考试',
  'jux.common.110903': '考试中', 'jux.exam.110605': '待阅卷', 'jux.common.110615': '未通过', 'jux.common.110614': '已通过', 'jux.common.110616': '缺考',
  'jux.common.110617': '已作废', 'jux.common.property.state.26': '未参与', 'jux.common.property.operation.13': '取消发布', 'jux.common.property.state.21': '未结业', 'jux.common.property.state.22': '已结业',
  'jux.live.userstate.01': '已参与', 'jux.no': '无', 'jux.account.110501': '我的团队', 'jux.common.property.operation.56': '催学', 'jux.common.property.110519': '发送',
  'jux.please.type.in.your.name': '请输入姓名', 'jux.train.110401': '面授', 'jux.authorization.type.05': '在线课程', 'jux.train.110408': '授课时长', 'jux.common.112701': '结束时间',
  'jux.exam.participantcount': '参与人数', 'jux.train.110406': '费用', 'jux.common.property.110402': '元', 'jux.train.110404': '满意度', 'jux.train.110409': '授课时间',
  'jux.train.face.releclass': '关联班级', 'jux.train.110411': '授课结束', 'jux.common.property.110403': '人', 'jux.common.property.time.02': '上架时间', 'jux.common.property.110404': '分钟',
  'jux.common.property.unit.02': '小时',
}
