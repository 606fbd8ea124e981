/*
 * Holds the Chinese texts of shared components and a message looked up by error code; the type
 * `Messages` lets the compiler check their shape.
 */
import type { Messages } from '@/commons/i18n'

export const zh: Messages = {
  componentsStrings: {
    componentsMask: '加载中...',
    back: '返回',
    loadAgain: '重新加载',
    loadError: '加载失败，请检查网络后重试',
    notDatas: '暂无内容',
    noPower: '您没有查看权限',
    noResources: '内容已不存在',
    componentsListScrollTips1: '松开立即刷新',
    componentsListScrollTips2: '下拉刷新',
    componentsListScrollTips3: '正在刷新...',
    listEnd: '没有更多了',
    toTop: '回到顶部',
  },
  errorCodeStrings: {
    3: '操作失败，请稍后重试',
  },
}
