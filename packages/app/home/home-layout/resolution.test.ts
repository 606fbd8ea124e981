/*
 * Tests the joining of configured rows with their resources against a fake request client. install
 * registers a client that answers by URL and records each request, so a test can check both the
 * records and what was asked. The cases cover order, missing and unknown rows, failed look-ups and
 * picking by id.
 */
import { createApp } from 'vue'
import { expect, test } from 'vitest'
import { widgetAPI } from '../../../service/api'
import { initPaasFunction, type RequestClient } from '../../../utils/paas-functions'
import { pickByIds, resolveRows } from './resolution'

/**
 * Keyed by URL: rows to answer with, or an error to throw.
 */
type Answers = Record<string, object[] | Error>

/** A host whose services answer as told; gives back what they were asked. */
function install(answers: Answers) {
  const asked: [string, string][] = []
  // The request is noted before any error is thrown, so failed ones are listed too. A URL without
  // an answer gives an empty list.
  const answer = async (url: string, ids: string) => {
    asked.push([url, ids])
    const found = answers[url] ?? []
    if (found instanceof Error) throw found
    return found
  }
  // Ids travel in params with get and in the body with post; both end up in the same list.
  const client = {
    get: (url: string, options: { params: { ids: string } }) => answer(url, options.params.ids),
    post: (url: string, body: { ids: string }) => answer(url, body.ids),
  } as unknown as RequestClient
  initPaasFunction(createApp({}), { requestAdapter: client, paasRouter: {} as never })
  return asked
}

/**
 * An empty appImagePath means that the editor picked no picture, so the resource's cover or the
 * default is used.
 */
const row = (dataType: number, dataId: string, appImagePath = '') => ({
  id: `row-${dataId}`,
  dataId,
  dataType,
  appImagePath,
  imagePath: 'pc.png',
})

test('rows keep their order, whatever the order of the answers; one look-up serves each kind', async () => {
  const asked = install({
    [widgetAPI.courses]: [
      { id: 'c2', name: '第二课', coin: 1990, discountCoin: 990 },
      { id: 'c1', name: '第一课', coverPath: 'own.png' },
    ],
    [widgetAPI.exams]: [{ id: 'e1', name: '考试', joinPersonTime: 7 }],
    [widgetAPI.courseLabels]: [
      { id: 'c2', resourceLabel: '必修' },
      { id: 'e1', resourceLabel: '不适用' },
    ],
  })
  // 'gone' has no resource and 99 is no known kind, so five rows give three records.
  const records = await resolveRows([
    row(9, 'c1'),
    row(3, 'e1'),
    row(9, 'gone'),
    row(99, 'c2'),
    row(9, 'c2', 'picked.png'),
  ])

  // The three pictures show each source in turn: own cover, default, editor's pick. The label for
  // e1 is ignored because only kinds 9 and 10 carry labels.
  expect(
    records.map(({ dataName, dataImagePath, browseCount, resourceLabel }) => [
      dataName,
      dataImagePath,
      browseCount,
      resourceLabel,
    ]),
  ).toEqual([
    ['第一课', 'own.png', 0, undefined],
    ['考试', 'images/default-cover/default_exam.jpg', 7, undefined],
    ['第二课', 'picked.png', 0, '必修'],
  ])
  expect(records[2]).toMatchObject({ coin: 19.9, discountCoin: 9.9 })
  // Labels are asked for first, then kinds in order of first appearance. The id of the row with
  // kind 99 is never sent.
  expect(asked).toEqual([
    [widgetAPI.courseLabels, 'c1,gone,c2'],
    [widgetAPI.courses, 'c1,gone,c2'],
    [widgetAPI.exams, 'e1'],
  ])
})

test('a failed look-up costs its own rows only; when nothing is left, it is told', async () => {
  install({
    [widgetAPI.courses]: new Error('offline'),
    [widgetAPI.courseLabels]: new Error('offline'),
    [widgetAPI.exams]: [{ id: 'e1', name: '考试' }],
  })
  expect((await resolveRows([row(9, 'c1'), row(3, 'e1')])).map(({ dataName }) => dataName)).toEqual(['考试'])
  // With the only kind failed no record is left, so the error comes through; an empty
  // configuration has no failure and gives an empty list.
  await expect(resolveRows([row(9, 'c1')])).rejects.toThrow('offline')
  expect(await resolveRows([])).toEqual([])
})

test('chosen ids decide the order, and ids without a record are skipped', async () => {
  install({
    [widgetAPI.competitions]: [
      { id: 'm1', name: '甲' },
      { id: 'm2', name: '乙' },
    ],
  })
  const records = await resolveRows([row(13, 'm1'), row(13, 'm2')])
  expect(pickByIds(['m2', 'no', 'm1'], records).map(({ dataName }) => dataName)).toEqual(['乙', '甲'])
})
