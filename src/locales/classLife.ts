/*
 * Importing this registers the texts for what a class shares: rankings, album, files, medals,
 * debates, group talks, clock-ins and votes. The Chinese call comes first and the English one
 * repeats its structure, so keys, slots and the order of lists have to stay in step. sides holds
 * the names that fill the side slot of mine: position 0 gives 我支持正方，请写下理由. The errorCodeStrings
 * group is also filled by classTeacher.ts and classes.ts with other numbers, so a code reused here
 * would compete with theirs for one key.
 */
import { i18n } from '@/commons/texts/i18n'

/** What trainees do together in a class. */
i18n.mergeMessages('zh', {
  classLifeStrings: {
    tabs: ['个人课程', '个人发言', '小组课程', '小组发言'], pieces: '条', noRanking: '还没有排名', rankOff: '班主任没有开放排行榜',
    noPhotos: '相册里还没有照片', save: '保存图片', cancel: '取消', saved: '图片已保存', notSaved: '图片保存失败，请重试', photo: '第 {number} 张',
    noFiles: '班主任还没有上传文件', medals: '勋章墙', otherMedals: 'TA的勋章', otherMedalsCount: 'TA的勋章（{count}）', noMedals: '本班还没有勋章', toEarn: '待获得',
    debate: '辩论', sides: ['正方', '反方'], people: '{count} 人', until: '{time} 截止', over: '辩论已结束', choose: '选择您支持的一方，再写下理由', mine: '我支持{side}，请写下理由', result: '辩论结果', tooLong: '最多可输入500字',
    group: '小组讨论', members: '{count} 人', clockIn: '打卡', groupFiles: '小组文件', clockedIn: '已打卡', notYet: '未打卡', noMembers: '小组里还没有成员', all: '都已打卡', batch: '批量打卡', done: '已为 {count} 人打卡',
    preview: '查看', remove: '删除文件', removeText: '删除后无法恢复，小组成员将看不到“{name}”。', delete: '删除', removed: '已删除',
    votes: '投票列表', publisher: '发布人', joined: '参与人数', deadline: '截止时间', noVotes: '还没有投票', startVote: '发起投票', editVote: '修改', removeVote: '删除投票', removeVoteText: '“{name}”和它的结果将一并删除。',
    vote: '投票详情', single: '单选', multiple: '多选', most: '(最多选择{count}项)', cast: '提交投票', voted: '投票成功', changedVote: '投票内容刚刚有修改，请重新选择', missing: '请回答第{number}题', votesCount: '{count} 票', voteOver: '投票已结束', voteStates: { 未开始: '未开始', 进行中: '进行中', 已结束: '已结束' },
  },
  errorCodeStrings: { 30321: '辩论已结束', 30322: '只有组长可以批量打卡', 30323: '只能删除自己的文件', 30324: '投票已结束', 30325: '您已投过票', 30334: '已有学员投票，不能修改或删除' },
})
// The keys of voteStates stay Chinese here because they are the lookup values; only the words on
// the right are translated, and translating a key would make its lookup fail. pieces holds just
// the noun, singular or plural, without the number, so the caller has to show the count itself.
// The 500 in tooLong is plain text in both languages and won't follow a changed input limit,
// whereas most takes its limit through count.
i18n.mergeMessages('en', {
  classLifeStrings: {
    tabs: ['My courses', 'My posts', 'Group courses', 'Group posts'], pieces: '{count:post|posts}', noRanking: 'No ranking yet', rankOff: 'The teacher hasn’t opened the ranking',
    noPhotos: 'No photos in the album yet', save: 'Save picture', cancel: 'Cancel', saved: 'Picture saved', notSaved: 'The picture wasn’t saved. Please try again', photo: 'Photo {number}',
    noFiles: 'The teacher hasn’t added files yet', medals: 'Medals', otherMedals: 'Their medals', otherMedalsCount: 'Their medals ({count})', noMedals: 'This class has no medals yet', toEarn: 'To earn',
    debate: 'Debate', sides: ['For', 'Against'], people: '{count} {count:person|people}', until: 'Until {time}', over: 'The debate is over', choose: 'Choose a side, then say why', mine: 'You are on the side “{side}”. Say why', result: 'Result', tooLong: 'At most 500 characters',
    group: 'Group talk', members: '{count} {count:person|people}', clockIn: 'Clock-in', groupFiles: 'Files', clockedIn: 'Clocked in', notYet: 'Not yet', noMembers: 'Nobody is in this group yet', all: 'Everybody has clocked in', batch: 'Clock in', done: '{count} clocked in',
    preview: 'View', remove: 'Delete file', removeText: 'Nobody in the group will see “{name}” any more. This can’t be undone.', delete: 'Delete', removed: 'Deleted',
    votes: 'Votes', publisher: 'By', joined: 'Voters', deadline: 'Ends', noVotes: 'No votes yet', startVote: 'New vote', editVote: 'Change', removeVote: 'Delete vote', removeVoteText: '“{name}” and its result will be deleted.',
    vote: 'Vote', single: 'One choice', multiple: 'Several choices', most: '(up to {count})', cast: 'Vote', voted: 'Your vote counts', changedVote: 'This vote was just changed. Please choose again', missing: 'Question {number} is still open', votesCount: '{count} {count:vote|votes}', voteOver: 'This vote is over', voteStates: { 未开始: 'Not started', 进行中: 'In progress', 已结束: 'Ended' },
  },
  errorCodeStrings: { 30321: 'The debate is over', 30322: 'Only the leader of the group may do this', 30323: 'Only your own files can be deleted', 30324: 'This vote is over', 30325: 'You have voted already', 30334: 'Somebody has voted: it can’t be changed' },
})
