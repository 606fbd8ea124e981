/*
 * Brings together the wording for competitions: signing up, stages and prizes, works with their
 * likes, votes and comments, and scoring by the jury. ./ask and ./comments are imported for their
 * effect alone and run first, so the texts below are merged after theirs. Besides matchStrings,
 * the module adds single texts to groups shared with other features, such as activityStrings,
 * profileStrings and errorCodeStrings. Those additions must stay narrow, because a key changed
 * there is seen by each page that uses the group.
 */
import { i18n } from '@/commons/texts/i18n'
import './ask'
import './comments'

/** Competitions, their works and the jury. */
i18n.mergeMessages('zh', {
  matchStrings: {
    title: '竞赛', numbered: '{mark}、', tabs: ['全部赛事', '精品作品', '最新作品'], mine: '我的竞赛', noCompetitions: '还没有竞赛', noWorks: '还没有作品',
    participateIn: '人参与', browseThrough: '次浏览', score: '分', 'score-1': '得分', to: '至', confirm: '确定', submit: '提交',
    joined: '我参与的', total: '共计 {count} 个', viewWorks: '查看作品', liked: '我点赞的', voted: '我投票的', contestant: '参赛者：', belongsTo: '所属赛事：', operatedAt: '操作时间：', noJoined: '还没有参加竞赛', noLiked: '还没有点赞的作品', noVoted: '还没有投票的作品', toCompetitions: '看看有哪些竞赛',
    registration: ['未报名', '报名成功', '参赛中', '已取消', '未获奖', '已获奖'],
    summary: '竞赛介绍', unfold: '展开', fold: '收起', stages: '赛程', prizes: '奖项', allPrizes: '全部奖项', awardWorks: '获奖作品', works: '参赛作品', allWorks: '全部 {count} 个作品', comments: '评论', write: '写评论',
    signup: '立即报名', cancelSignup: '取消报名', waiting: '报名待审核', approved: '已报名', refused: '报名未通过', why: '查看原因', noReason: '未说明原因', ended: '竞赛已结束', signupError: '报名失败，请重试', cancelSignupError: '取消报名失败，请重试', cancelAsk: '取消后需要重新报名，确定取消吗？',
    matchStartTime: '开始时间', matchWorksSubmitTime: '作品提交', matchWorkPublish: '结果公布', pepleName: '人', prizeNumber: '名额', noPrizeContent: '暂无奖项说明', noPrizes: '还没有设置奖项', noAwardWorks: '还没有获奖作品',
    leave: '离开', commentFailed: '发布失败，内容已保留，请重试',
    activityTime: '活动时间', prizeless: '未获奖', results: { 0: '待公布', 1: '已晋级', 2: '未晋级' }, stageResults: '各阶段成绩', openFile: '打开作品', noFile: '作品文件暂时打不开', description: '作品介绍', related: '相关作品',
    like: '点赞', vote: '投票', operateFailed: '操作失败，请重试', filters: { stages: '全部阶段', order: ['最新', '最热'], prize: ['全部作品', '获奖作品'] },
    myWorks: '我的作品', myJudge: '我的评审', myCompetition: '我参与的竞赛', noOwnWorks: '还没有提交作品', saveWork: '确认', workCover: '作品封面', nameWork: '给作品命个名吧', workSaved: '修改成功', workNotSaved: '修改失败，内容已保留，请重试', leaveWork: '修改还没有保存，离开后不会保留', editWork: '编辑',
    searchWorks: '搜索作品', status: ['全部', '未评分', '已评分'], noJudged: '没有需要评审的作品', notScored: '未评分', giveScore: '评分', changeScore: '修改评分', ownScore: '我的评分',
    scoreNumTitle: '评委评分', plsMark: '请为作品评分', workScoreCheck: '请输入 {0} 的分数', noScore: '请输入分数', scoceSuccess: '评分成功', changeScoreSuccess: '修改评分成功', overTime: '评审时间已结束', scoreFailed: '评分未能提交，请重试', scoreUnsure: '没有收到回复，请再次提交，评分只计一次',
    scoreTabTitle: '评分表评分', textarea: '问答', radio: '单选', scoreTab: '评分', placeholderTxt: '请输入评语', unanswered: '请先完成第 {number} 题', unansweredIn: '请先完成“{part}”第 {number} 题', leaveTable: '评分还没有提交，离开后不会保留',
  },
  activityStrings: { res: { status: ['', '未开始', '已结束', '', '进行中'] } },
  commonsStrings: { noContent: '暂无', close: '关闭' },
  askStrings: { askEditContentPlace: '说说您的看法', askContentNotNull: '请输入内容' },
  componentsStrings: { commitCommentAuditStatus: '评论已提交，审核通过后显示', commitCommentSuccess: '评论成功' },
  errorCodeStrings: { 80005: '竞赛报名已截止', 80006: '您已报名该竞赛', 80009: '您还没有报名该竞赛', 80010: '作品不存在', 80017: '您不是该竞赛的评委', 80019: '评审时间已结束', 80020: '评分超出范围', 80023: '投票已结束', 80024: '作品正在评审，不能再修改' },
  profileStrings: { Match: { myMatch: '我的竞赛' }, works: { editWorks: '编辑作品' } },
})
// browseThrough, score and pepleName hold only the word, with a space before it, and need count to
// choose its form: the page's number 1 is followed by “ view”, 20 by “ views”. In res.status “Not
// started” is at index 1, “Ended” at 2 and “In progress” at 4, so the entries at 0 and 3 must keep
// their places. scoreUnsure asks the judge to send the score again, which does no harm because it
// counts once. workScoreCheck takes its value by position, as {0}. overTime and code 80019 share
// one wording and should change together.
i18n.mergeMessages('en', {
  matchStrings: {
    title: 'Competitions', numbered: '{mark}. ', tabs: ['Competitions', 'Best works', 'Latest works'], mine: 'My competitions', noCompetitions: 'No competitions yet', noWorks: 'No works yet',
    participateIn: ' taking part', browseThrough: ' {count:view|views}', score: ' {count:point|points}', 'score-1': 'Score', to: 'to', confirm: 'Done', submit: 'Submit',
    joined: 'Joined', total: '{count} in all', viewWorks: 'My works', liked: 'Liked', voted: 'Voted for', contestant: 'By: ', belongsTo: 'Competition: ', operatedAt: 'On: ', noJoined: 'You haven’t joined a competition yet', noLiked: 'You haven’t liked a work yet', noVoted: 'You haven’t voted yet', toCompetitions: 'See the competitions',
    registration: ['Not signed up', 'Signed up', 'Taking part', 'Cancelled', 'No prize', 'Prize won'],
    summary: 'About', unfold: 'More', fold: 'Less', stages: 'Stages', prizes: 'Prizes', allPrizes: 'All prizes', awardWorks: 'Winners', works: 'Works', allWorks: 'All works ({count})', comments: 'Comments', write: 'Write a comment',
    signup: 'Sign up', cancelSignup: 'Cancel', waiting: 'Sign-up in review', approved: 'Signed up', refused: 'Sign-up refused', why: 'Why?', noReason: 'No reason was given', ended: 'The competition is over', signupError: 'Not signed up. Please try again', cancelSignupError: 'Not cancelled. Please try again', cancelAsk: 'You would have to sign up again. Cancel your sign-up?',
    matchStartTime: 'Starts', matchWorksSubmitTime: 'Hand in', matchWorkPublish: 'Results', pepleName: ' {count:winner|winners}', prizeNumber: 'Winners:', noPrizeContent: 'No description', noPrizes: 'No prizes yet', noAwardWorks: 'No winners yet',
    leave: 'Leave', commentFailed: 'Not published. Your text is still here, please try again',
    activityTime: 'Time', prizeless: 'No prize', results: { 0: 'Pending', 1: 'Passed', 2: 'Not passed' }, stageResults: 'Results by stage', openFile: 'Open the work', noFile: 'The file can’t be opened now', description: 'About', related: 'Related works',
    like: 'Like', vote: 'Vote', operateFailed: 'That didn’t work. Please try again', filters: { stages: 'All stages', order: ['Latest', 'Popular'], prize: ['All works', 'Winners'] },
    myWorks: 'My works', myJudge: 'To judge', myCompetition: 'Competitions I joined', noOwnWorks: 'You haven’t handed in a work yet', saveWork: 'Done', workCover: 'Cover', nameWork: 'Give your work a name', workSaved: 'Changed', workNotSaved: 'Not changed. Your text is still here, please try again', leaveWork: 'Your changes aren’t saved yet and will be lost', editWork: 'Edit',
    searchWorks: 'Search works', status: ['All', 'Not scored', 'Scored'], noJudged: 'Nothing to judge', notScored: 'Not scored', giveScore: 'Score', changeScore: 'Change score', ownScore: 'My score',
    scoreNumTitle: 'Score', plsMark: 'Score this work', workScoreCheck: 'A score of {0}', noScore: 'Enter a score', scoceSuccess: 'Scored', changeScoreSuccess: 'Score changed', overTime: 'Judging is over', scoreFailed: 'The score wasn’t sent. Please try again', scoreUnsure: 'No answer came. Please send it again: it counts once',
    scoreTabTitle: 'Score table', textarea: 'Text', radio: 'Choice', scoreTab: 'Scores', placeholderTxt: 'Write your opinion', unanswered: 'Please answer question {number} first', unansweredIn: 'Please answer question {number} of “{part}” first', leaveTable: 'Your scores aren’t sent yet and will be lost',
  },
  activityStrings: { res: { status: ['', 'Not started', 'Ended', '', 'In progress'] } },
  commonsStrings: { noContent: 'None', close: 'Close' },
  askStrings: { askEditContentPlace: 'What do you think?', askContentNotNull: 'Write something first' },
  componentsStrings: { commitCommentAuditStatus: 'Sent. It shows once it has been reviewed', commitCommentSuccess: 'Published' },
  errorCodeStrings: { 80005: 'Sign-up has closed', 80006: 'You have signed up already', 80009: 'You haven’t signed up', 80010: 'This work is gone', 80017: 'You aren’t on the jury of this competition', 80019: 'Judging is over', 80020: 'The score is out of range', 80023: 'Voting is over', 80024: 'This work is being judged and can’t be changed any more' },
  profileStrings: { Match: { myMatch: 'My competitions' }, works: { editWorks: 'Edit your work' } },
})
