/*
 * Ties the widgets of a board to the component that draws them and the store action that fetches
 * their figures. `keyOf` turns the server's name into a key, `kindOf` looks the key up, and the
 * caller gets a `Kind` whose `load` dispatches the action. Kinds built by `shared` send the
 * board's id alone, those built by `own` the widget's settings as well. A new widget needs just an
 * entry in the table, as long as one of the builders fits.
 */
import type { Component } from 'vue'
import type { StatisticName } from '@/api/dashboard'
import type { WidgetItem } from '@/apis/dashboard'
import { store } from '@/store'
import type { BoardStatistic, WidgetStatistic } from '@/store/modules/dashboard'
import CourseLearning from './widgets/CourseLearning.vue'
import DashActivity from './widgets/DashActivity.vue'
import DashAxisChart from './widgets/DashAxisChart.vue'
import DashCollection from './widgets/DashCollection.vue'
import DashEchartCake from './widgets/DashEchartCake.vue'
import DashEchartColumn from './widgets/DashEchartColumn.vue'
import DashEchartLine from './widgets/DashEchartLine.vue'
import DashEchartMatrix from './widgets/DashEchartMatrix.vue'
import DashNumber from './widgets/DashNumber.vue'
import DashRank from './widgets/DashRank.vue'
import DashText from './widgets/DashText.vue'
import LoginCase from './widgets/LoginCase.vue'
import LoginTime from './widgets/LoginTime.vue'
import PlatformLoginRates from './widgets/PlatformLoginRates.vue'

interface Kind {
  component: Component
  /** Asks for the widget's figures. */
  load: (boardId: string, item: WidgetItem) => Promise<unknown>
  /** The figures belong to the widget, not to the whole board. */
  isOwn: boolean
  props?: (item: WidgetItem) => object
}

const typeOf = ({ extraParam }: WidgetItem) => extraParam?.type

/** A figure of the widget's own, by its settings. `type`: its variant, where the settings name none. */
const own = (
  component: Component,
  action: WidgetStatistic,
  { type, key, props }: { type?: number; key?: StatisticName; props?: Kind['props'] } = {},
): Kind => ({
  component,
  props,
  isOwn: true,
  // The type in the settings goes first, then the table's; `??` lets a 0 in the settings stand. A
  // dashLineLearn without settings asks for type 2, a loginTrend for none.
  load: (id, item) =>
    store.dispatch(action, {
      id,
      type: typeOf(item) ?? type,
      key,
      item,
      extraParam: item.extraParam,
      setting: item.setting,
    }),
})
const shared = (component: Component, action: BoardStatistic): Kind => ({
  component,
  isOwn: false,
  // The item is left out, so two widgets of one kind on a board ask for the same figures.
  load: id => store.dispatch(action, id),
})

/**
 * The rankings share component and action; the key alone tells them apart.
 */
const rank = (key: StatisticName) => own(DashRank, 'dashRank', { key })
const percentage = () => ({ isPercentage: true })

/** By the key under which the store holds the figures. The server writes it with a capital letter. */
const kinds: Record<string, Kind | undefined> = {
  dashHot: shared(DashText, 'dashHotFn'),
  dashTextCoursse: shared(DashNumber, 'dashTextCoursseFn'),
  dashTextLearn: shared(DashNumber, 'dashTextLearnFn'),
  dashShare: shared(DashCollection, 'shareDownloadFn'),
  dashCourseQuality: shared(DashEchartMatrix, 'dashMatrixFn'),
  gensee: shared(DashActivity, 'gensee'),
  exam: shared(DashActivity, 'exam'),
  train: shared(DashActivity, 'train'),
  course: shared(DashActivity, 'course'),
  loginCase: shared(LoginCase, 'loginCase'),
  loginRate: shared(PlatformLoginRates, 'loginRate'),

  orgLoginRank: rank('orgLoginRank'),
  orgResourceRank: rank('orgResourceRank'),
  orgStudyRank: rank('orgStudyRank'),
  personLoginRank: rank('personLoginRank'),

  dashLineCourse: own(DashEchartLine, 'dashLineCourseFn', {
    type: 2,
    // Looks at the settings only, not at the default 2 beside it. Without settings this gives
    // false, which fits the type 2 that is then loaded.
    props: item => ({ isPercentage: typeOf(item) === 1 }),
  }),
  dashLineLearn: own(DashEchartLine, 'dashLineLearnFn', { type: 2 }),
  dashColumnCourse: own(DashEchartColumn, 'dashColumnCourseFn', { props: percentage }),
  dashColumnLearn: own(DashEchartColumn, 'dashColumnLearnFn'),
  loginTerminal: own(DashEchartCake, 'loginTerminal'),
  loginNumber: own(DashEchartCake, 'loginNumber'),
  dashCourseTime: own(DashEchartCake, 'dashCourseTimeFn'),
  dashCourseSatisfaction: own(DashEchartCake, 'dashCourseSatisfactionFn', {
    props: () => ({ satisfiedTrue: true, satisfiedText: true }),
  }),
  genseeCase: own(DashAxisChart, 'genseeCase', { type: 3 }),
  trainCase: own(DashAxisChart, 'trainCase'),
  examCase: own(DashAxisChart, 'examCase'),
  courseJoinCase: own(DashAxisChart, 'courseJoinCase'),
  loginTrend: own(DashAxisChart, 'loginTrend'),
  loginFrequency: own(DashAxisChart, 'loginFrequency'),
  loginWay: own(DashAxisChart, 'loginWay'),
  courseStudyData: own(CourseLearning, 'courseStudyData'),
  loginTime: own(LoginTime, 'loginTime'),
}

/**
 * 'DashHot' becomes 'dashHot'. A name that starts with a small letter stays as it is, and the rest
 * is left alone, as the keys have capitals inside.
 */
export const keyOf = ({ name }: WidgetItem) => name.charAt(0).toLowerCase() + name.slice(1)
/**
 * An unknown name gives undefined, which the caller has to deal with.
 */
export const kindOf = (item: WidgetItem) => kinds[keyOf(item)]
