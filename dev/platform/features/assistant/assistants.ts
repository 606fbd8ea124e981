/*
 * Serves what surrounds a conversation: menu and scenes, experts and creations, suggested
 * questions, material to be taught, exam answers, scores and the documents of an expert. The
 * handlers share state.aigc with the chat routes and mostly begin with the userOf handed in, which
 * names the member or refuses. An upload must already be in state.uploads before it can be
 * attached to an expert; from then on its status follows from its age whenever the list is read.
 * Knowledge ids are built from type and business id in one place and taken apart again for exam
 * answers.
 */
import { assistantAPI, ChatType } from '../../../../src/api/assistant'
import type { AnsweredQuestion, Scene, TeachingResource } from '../../../../src/apis/assistant'
import { memberOf, pageOf, refuse, type Platform, type PlatformState, type Request, type Router } from '../../platform'
import { listedClasses } from '../classes'
import { drawIcon } from './icons'
import { leaves, scoreOf } from '../exam/attempts'
import { expertTags } from './state'

const menu: Scene[] = [
  { id: '61', code: 'DOMAIN_EXPERT', icon: 'icon11', name: '领域专家', description: '每个领域都有一位懂行的人' },
  { id: '62', code: 'TEACHING', icon: 'icon12', name: 'AI助教', description: '按课程和培训班的资料回答' },
  { id: '63', code: 'EXAM', icon: 'icon13', name: '考试分析', description: '看懂自己的每一道错题' },
  { id: '64', code: 'SEARCH', icon: 'icon14', name: '智能搜索', description: '一句话找到课程、考试和资料' },
  { id: '65', code: 'TASK_ASSISTANT', icon: 'icon15', name: '任务助手', description: '还有哪些事要做，一问便知' },
  { id: '66', code: 'WRITING', icon: 'icon16', name: '创作助手', description: '文案、公文、讲话稿' },
  { id: '67', code: 'TRANSLATION', icon: 'icon17', name: '翻译助手', description: '正在准备' },
]
const scenes: Scene[] = [
  { id: '81', code: 'DOMAIN_EXPERT', icon: 'icon11', name: '门店运营' },
  { id: '82', code: 'DOMAIN_EXPERT', icon: 'icon12', i18nDictionaryKey: 'jux.scene.complaints' },
  { id: '83', code: 'WRITING', icon: 'icon16', name: '公文' },
  { id: '84', code: 'DOMAIN_EXPERT', icon: 'icon13', name: '经营数据' },
  { id: '85', code: 'DOMAIN_EXPERT', icon: 'icon14', name: '食品安全' },
]
/**
 * Ids listed here get an empty object from the scene questions route; 67 is the menu entry
 * described as still in preparation.
 */
const notSetUp = ['67']

const questions = [
  '门店盘点有差异怎么办？',
  '顾客没有小票能退货吗？',
  '客单价怎么计算？',
  '晨会讲什么？',
  '打烊前要检查哪些地方？',
  '找陈列课程',
  '我有哪些学习任务？',
  '接待顾客的第一句话怎么说？',
  '试衣间有什么规定？',
  '备用金怎么管理？',
]
/**
 * Milliseconds, both counted from addedAt: a file of 2000 is waiting, one of 5000 loading, one of
 * 9000 finished. loading must stay the larger, or that stage would never show.
 */
const unfinishedAfter = { waiting: 3000, loading: 8000 }

/** Courses, classes and exams that have an assistant of their own. */
function teachingResources(state: PlatformState, memberId: string, type: number): TeachingResource[] {
  // Type 4 and business id 12 give r4-12 and k4-12. The exam answers route strips the k4- again,
  // so the two formats have to change together.
  const resource = (businessId: string, businessName: string): TeachingResource => ({
    id: `r${type}-${businessId}`,
    knowledgeId: `k${type}-${businessId}`,
    businessName,
    businessId,
    businessType: type,
  })
  if (type === ChatType.COURSE_TEACHING)
    return state.resources.courses
      .filter(({ subjectType }) => !subjectType)
      .map(({ id, name }) => resource(String(id), name))
  if (type === ChatType.TRAIN_TEACHING)
    return listedClasses(state).map(({ id, className }) => resource(String(id), className))
  // Whatever type is neither course nor class ends here, as exams. Only those with a marked
  // attempt of this member are offered, because answersOf refuses the others; the set merges
  // repeated attempts.
  const taken = new Set(
    state.exam.attempts
      .filter(attempt => attempt.memberId === memberId && attempt.isMarked)
      .map(({ examId }) => examId),
  )
  return state.exam.exams.filter(({ id }) => taken.has(id)).map(({ id, name }) => resource(id, name))
}

function answersOf(state: PlatformState, memberId: string, examId: string): Partial<AnsweredQuestion>[] {
  const exam = state.exam.exams.find(({ id }) => id === examId) ?? refuse(404, 404, 'no such exam')
  // reverse works in place, so it gets a copy and the stored order survives. Read backwards, the
  // first hit is the marked attempt added last.
  const attempt =
    [...state.exam.attempts]
      .reverse()
      .find(one => one.memberId === memberId && one.examId === examId && one.isMarked) ?? refuse(403, 403, 'not taken')
  const letters = 'ABCDEFGH'
  return leaves(exam.questions).map(question => {
    const named = question.options.map(({ id, value }, index) => ({ id, name: letters[index], value }))
    // Stored choices are option ids joined by commas. With options 31, 32 and 33, the answer 31,33
    // becomes A,C; an id that belongs to no option stays as it is.
    const letter = (ids: string) =>
      ids
        .split(',')
        .map(id => named.find(option => option.id === id)?.name ?? id)
        .join(',')
    // These types are answered by option ids. Type 3 holds '1' for 正确, and other types pass their
    // text through unchanged.
    const isChoice = [1, 2, 8].includes(question.type)
    const given = attempt.answers[question.id]?.answer
    // For a question without options the spread value is 0, which adds nothing, so
    // questionAttrCopys is absent rather than empty. An unanswered question has no answer either,
    // and scores 0 unless scoreOf says otherwise.
    return {
      questionCopyId: question.id,
      type: question.type,
      score: question.score,
      content: question.content,
      ...(named.length && { questionAttrCopys: named.map(({ name, value }) => ({ name, value })) }),
      rightAnswer: isChoice
        ? named
            .filter(({ id }) => question.options.find(option => option.id === id)!.isRight)
            .map(({ name }) => name)
            .join(',')
        : question.type === 3
          ? question.answer === '1'
            ? '正确'
            : '错误'
          : question.answer,
      answerRecordInfo: {
        answer:
          given && isChoice ? letter(given) : question.type === 3 && given ? (given === '1' ? '正确' : '错误') : given,
        score: scoreOf(attempt, question) ?? 0,
      },
    }
  })
}

export function assistantRoutes(api: Router, { state }: Platform, userOf: (request: Request) => string) {
  // A function rather than a constant, so that each handler sees the state.aigc of the moment,
  // even if the object has been replaced.
  const world = () => state.aigc
  // An absent id or name lets every row pass; when both are given, both must hold.
  const named = <T extends { id: string; name: string }>({ query }: Request, rows: T[]) =>
    rows.filter(({ id, name }) => (!query.id || id === query.id) && (!query.name || name.includes(String(query.name))))

  api.get(`/${assistantAPI.menu}`, (request, response) => {
    userOf(request)
    response.json(menu)
  })
  api.get(`/${assistantAPI.scenes}`, (request, response) => {
    userOf(request)
    response.json({ items: pageOf(request, scenes).items })
  })
  api.get(`/${assistantAPI.tags}`, (request, response) => {
    userOf(request)
    response.json(expertTags)
  })
  api.get(`/${assistantAPI.experts}`, (request, response) => {
    const memberId = userOf(request)
    const { tagId } = request.query
    const rows = named(request, world().experts).filter(({ tagIds }) => !tagId || tagIds?.includes(String(tagId)))
    // The stored isOwner flag counts for the first member alone, as in ownExpert; the two
    // conditions must agree, or a member would be shown as owner and then refused. The spread
    // makes copies, so the stored experts keep their flag.
    response.json(
      pageOf(
        request,
        rows.map(expert => ({ ...expert, isOwner: expert.isOwner && memberId === state.members.members[0].id })),
      ),
    )
  })
  api.get(`/${assistantAPI.creations}`, (request, response) => {
    userOf(request)
    response.json(
      pageOf(
        request,
        named(request, world().creations).filter(({ type }) => !request.query.type || type === request.query.type),
      ),
    )
  })
  api.get(`/${assistantAPI.questions}`, (request, response) => {
    userOf(request)
    response.json(questions.map(name => ({ name })))
  })
  api.get(`/${assistantAPI.teachingQuestions}`, (request, response) => {
    userOf(request)
    response.json(questions.slice(2, 6).map(content => ({ content })))
  })
  api.get(`/${assistantAPI.sceneQuestions}:id`, (request, response) => {
    userOf(request)
    const { id } = request.params
    // The remainder shifts a window of four: 83 leaves 3 and gets the fourth to seventh question.
    // The start is at most 4, so for numeric ids the ten questions always fill the window.
    response.json(
      notSetUp.includes(id) ? {} : { id, questionList: questions.slice(Number(id) % 5, (Number(id) % 5) + 4) },
    )
  })

  api.get(`/${assistantAPI.teachingResources}`, (request, response) => {
    const memberId = userOf(request)
    const { type, name = '', pageSize } = request.query
    // Filtering comes before the cut, so a name beyond the first rows is still found. A missing or
    // zero pageSize means 5.
    response.json(
      teachingResources(state, memberId, Number(type))
        .filter(({ businessName }) => businessName.includes(String(name)))
        .slice(0, Number(pageSize) || 5),
    )
  })
  api.get(`/${assistantAPI.tutors}`, (request, response) => {
    userOf(request)
    response.json([{ id: 'tutor-1', name: '赵明' }])
  })
  api.get(`/${assistantAPI.examAnswers}`, (request, response) => {
    const memberId = userOf(request)
    response.json(answersOf(state, memberId, String(request.query.knowledgeId).replace('k4-', '')))
  })
  api.get(`/${assistantAPI.knowledgeOf}`, (request, response) => {
    userOf(request)
    response.json(`k${String(request.query.businessType)}`)
  })

  api.get(`/${assistantAPI.score}`, (request, response) => {
    // Until the member has given a score, the map yields undefined and the JSON has no score
    // field.
    response.json({ score: world().scores.get(`${String(request.query.id)}/${userOf(request)}`) })
  })
  api.post(`/${assistantAPI.score}`, (request, response) => {
    const memberId = userOf(request)
    const expert = world().experts.find(({ id }) => id === request.body.id) ?? refuse(404, 130404, 'no such assistant')
    const points = Number(request.body.score)
    // The condition is negated as a whole so that NaN is refused too, since every comparison with
    // it is false.
    if (!(points > 0 && points <= 10)) refuse(422, 422, 'no score')
    world().scores.set(`${expert.id}/${memberId}`, points * 10)
    // Points run up to 10 and averages up to 100, hence the factor. The old average weighs nine
    // parts and the new score one: 80 and 10 points give (720 + 100) / 10 = 82.
    expert.avgScore = Math.round((expert.avgScore! * 9 + points * 10) / 10)
    response.json({ score: points * 10, avgScore: expert.avgScore })
  })

  // Documents are read one after another, which takes its time.
  const ownExpert = (request: Request, id: unknown) => {
    // An unknown id and an expert kept by someone else are refused alike, with 130408.
    const memberId = userOf(request)
    const expert = world().experts.find(one => one.id === String(id))
    return expert?.isOwner && memberId === state.members.members[0].id
      ? expert
      : refuse(403, 130408, 'not the keeper of this knowledge')
  }
  api.get(`/${assistantAPI.files}`, (request, response) => {
    const { id } = ownExpert(request, request.query.knowledgeId)
    // No timer runs: reading the list moves statuses on, for files of every expert. success and
    // error are final until a file is analysed again, and a name with 损坏 ends in error.
    for (const file of world().files) {
      if (file.status !== 'waiting' && file.status !== 'loading') continue
      const age = Date.now() - file.addedAt
      file.status =
        age < unfinishedAfter.waiting
          ? 'waiting'
          : age < unfinishedAfter.loading
            ? 'loading'
            : /损坏/.test(file.fileName)
              ? 'error'
              : 'success'
    }
    response.json(
      pageOf(
        request,
        world()
          .files.filter(({ knowledgeId }) => knowledgeId === id)
          .map(({ addedAt: _addedAt, ...file }) => file),
      ),
    )
  })
  api.post(`/${assistantAPI.files}`, (request, response) => {
    const { id } = ownExpert(request, request.body.id)
    const given = JSON.parse(request.body.attachmentJson)
    // attachmentJson may hold one object or an array, of which the first entry counts. Name and
    // size are taken from the stored upload, not from what the client sent.
    const stored =
      state.uploads.files.find(one => one.id === String((Array.isArray(given) ? given[0] : given)?.id)) ??
      refuse(404, 404, 'no such upload')
    if (!/\.(docx?|pdf)$/.test(stored.filename) || stored.size > 20 * 1024 * 1024)
      refuse(422, 130409, 'not such a file')
    // The limit holds for each expert separately: with 199 files one more is accepted, with 200 it
    // is refused.
    if (world().files.filter(({ knowledgeId }) => knowledgeId === id).length >= 200)
      refuse(422, 130410, 'too many files')
    world().files.unshift({
      id: `f${stored.id}`,
      knowledgeId: id,
      fileName: stored.filename,
      size: stored.size,
      status: 'waiting',
      addedAt: Date.now(),
    })
    response.json(true)
  })
  api.post(`/${assistantAPI.reanalyse}`, (request, response) => {
    ownExpert(request, request.body.knowledgeId)
    // addedAt has to be renewed together with the status; with the old time, the next reading of
    // the list would finish the file at once.
    Object.assign(world().files.find(({ id }) => id === request.body.id) ?? refuse(404, 404, 'no such file'), {
      status: 'waiting',
      addedAt: Date.now(),
    })
    response.json({ result: 1 })
  })

  api.get('/files/engine/images/ai/scene-icons/:name.png', ({ params: { name } }, response) => {
    // The address ends in .png but the picture is SVG, so the type must be set here.
    response.type('svg').send(drawIcon(name))
  })

  api.get(`/${assistantAPI.pdfContent}`, async (request, response) => {
    memberOf(request)
    // Only what the platform itself stores.
    const address = new URL(String(request.query.url), `http://${request.get('host')}`)
    // The path is decoded before matching, and only the matched tail is kept:
    // /x/files/uploads/12?y=1 gives uploads/12. The fetch below builds its address from that tail
    // and this host, so nothing else of the given address is used.
    const path = /\/files\/(documents\/[\w.-]+|uploads\/\d+)$/.exec(decodeURIComponent(address.pathname))?.[1]
    if (!path || address.host !== request.get('host')) refuse(403, 403, 'not a stored file')
    const file = await fetch(`http://${request.get('host')}/files/${path}`)
    if (!file.ok) refuse(404, 404, 'no such file')
    response.type('text').send(Buffer.from(await file.arrayBuffer()).toString('base64'))
  })
}
