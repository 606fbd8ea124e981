/*
 * Mounts the filter bars of the course and subject lists with canned answers for the API and
 * checks their labels and events. The first test is one long run on a single bar, so each step
 * starts from the choices that the steps before it left.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import '@/locales/studyLists'
import { $t } from '@/commons/texts/i18n'
import '@/store/features'
import { eventually } from '../../../../tests/eventually'
import CourseListFilter from './CourseListFilter.vue'
import SubjectListFilter from './SubjectListFilter.vue'

const third = {
  id: '3',
  name: '橱窗',
  parentId: '2',
  companyId: 'c',
  children: [{ id: '4', name: '季节橱窗', parentId: '3' }],
}
const branch = { id: '1', name: '门店', children: [{ id: '2', name: '陈列', parentId: '1', children: [third] }] }

// Vitest lifts this above the imports, so branch has no value yet when the factory is set up; it
// is read only when getCourseCategories is called.
vi.mock('@/apis/course-study/lists', () => ({
  getCourseCategories: async () => [branch],
  getChannels: async () => [{ id: '8', name: '岗位' }],
}))
vi.mock('@/apis/course-study/subjects', () => ({ getTopics: async () => [{ id: '81', name: '仓储' }] }))

const stubs = {
  'van-icon': true,
  StatusComponents: true,
  tabsmenu: {
    props: ['tabdata'],
    emits: ['bindActive'],
    template:
      '<div class="tabs"><i v-for="(tab, index) in tabdata" :key="tab" @click="$emit(\'bindActive\', index)">{{ tab }}</i></div>',
  },
}
const global = { mocks: { $t }, stubs }
const labels = (wrapper: ReturnType<typeof mount>) =>
  wrapper.findAll('.filter-labels button').map(label => label.text())

async function tap(wrapper: ReturnType<typeof mount>, text: string) {
  // Takes the first element with exactly this text. If there is none, trigger throws, so a tap
  // also checks that its target is rendered.
  await wrapper
    .findAll('button, i')
    .find(element => element.text() === text)!
    .trigger('click')
  await flushPromises()
}

test('the bar of the courses tells its page when to load and when it is covered, and names what is chosen', async () => {
  const bar = mount(CourseListFilter, { global })
  await tap(bar, '全部课程')
  await tap(bar, '全部课程')
  await tap(bar, '课程归属')
  expect(bar.emitted('menuClick')).toEqual([[0], [1], [1]])
  await tap(bar, '集团')
  expect(labels(bar)).toEqual(['集团', '全部课程', '最新', '全部类型'])
  await tap(bar, '集团')
  await tap(bar, '全部')
  expect(labels(bar)[0]).toBe('课程归属')

  await tap(bar, '全部类型')
  await tap(bar, '岗位')
  await eventually(() => expect(bar.find('.topics').text()).toContain('仓储'))
  await bar.findAll('.topics button').at(-2)!.trigger('click')
  expect(labels(bar)[3]).toBe('岗位')

  await tap(bar, '全部课程')
  await tap(bar, '门店')
  await tap(bar, '橱窗')
  await tap(bar, '季节橱窗')
  expect(labels(bar)[1]).toBe('季节橱窗')
  // Inside a category 全部 stands for the category itself, so the label climbs from 季节橱窗 back to its
  // parent 橱窗.
  await tap(bar, '全部')
  expect(labels(bar)[1]).toBe('橱窗')
  // Counted before the order changes: of the next two taps only the choice may load, not the
  // opening of the menu.
  const loads = bar.emitted('getList')!.length
  await tap(bar, '最新')
  await tap(bar, '最热')
  expect(bar.find('.tabs').exists()).toBe(false)
  expect(bar.emitted('getList')).toHaveLength(loads + 1)

  await bar.setProps({ payConfigIsOpen: true })
  expect(labels(bar)).toHaveLength(3)
})

// Four characters fit; 会员增长计划 has six and is cut to the first four plus dots.
test.each([
  ['外派岗位', '外派岗位'],
  ['会员增长计划', '会员增长...'],
  ['', '筛选'],
])('the bar of the subjects shows the tag "%s" as "%s"', (text, shown) => {
  expect(
    labels(mount(SubjectListFilter, { props: { type: '', curMenu: { type: 3, key: '1', text } }, global })).at(-1),
  ).toBe(shown)
})
