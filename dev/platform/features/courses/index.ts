/*
 * Lists courses with their covers and draws the default cover pictures. Rows keep their ids as
 * text and their covers in several forms; both are brought into the form of the answer when a
 * request comes in.
 */
import { courseAPI } from '../../../../src/api/study'
import { drawPicture, pictureAddress, storedPicture } from '../../pictures'
import type { Feature } from '../../platform'

export interface CourseRow {
  id: string
  name: string
  coverPath: string
  organizationName: string
}

declare module '../../platform' {
  interface PlatformState {
    courses: CourseRow[]
  }
}

/** Covers come in every form that the platform has kept over the years. */
const seed = () =>
  (
    [
      ['7412095538209001', '门店防损与库存盘点', `{origin}${pictureAddress('门店防损与库存盘点')}`],
      [
        '7412095538209002',
        '新零售时代的会员服务',
        `${storedPicture('新零售时代的会员服务')}?source=2&configId=default`,
      ],
      ['7412095538209003', '导购情景英语：从问候到送别', ''],
      ['7412095538209004', '区域经理的第一个一百天：目标、团队、节奏与复盘（附工具表）', '/images/default/manager.svg'],
      ['7412095538209005', '冬季羽绒服养护知识', pictureAddress('default-care')],
      ['7412095538209006', '商品主图拍摄入门', storedPicture('商品主图拍摄入门')],
      ['7412095538209007', '高效会议与纪要', 'uploads/deleted'],
    ] as const
  ).map(([id, name, coverPath]): CourseRow => ({ id, name, coverPath, organizationName: '培训中心' }))

export const courses: Feature<'courses'> = {
  key: 'courses',
  seed,
  routes(api, platform) {
    api.get(`/${courseAPI().courses}`, (request, response) => {
      const ids = String(request.query.ids ?? '')
      const { courses, resources } = platform.state
      // Without `ids` the answer has just this feature's courses; with them the courses among the
      // resources are searched too. Results keep the order of the lists, not that of `ids`, and
      // unknown ids are left out.
      const found = ids ? [...courses, ...resources.courses].filter(({ id }) => ids.split(',').includes(id)) : courses
      // Plain `JSON.stringify` throws on a BigInt, so `response.json` has to be set up for them.
      // The origin is filled in here because `seed` doesn't know it; covers without the
      // placeholder pass unchanged.
      response.json(
        found.map(course => ({
          ...course,
          id: BigInt(course.id),
          coverPath: course.coverPath.replace('{origin}', platform.origin),
        })),
      )
    })
    api.get('/files/images/default/:name.svg', ({ params: { name } }, response) => {
      response.type('svg').send(drawPicture(name))
    })
  },
}
