import { zqx } from '../../zqx'
import { spoken } from './say'

export const LOADING_FAILED = [
  '加载失败，请重试或刷新页面',
  'Loading failed. Retry or reload the page',
  '불러오지 못했습니다. 다시 시도하거나 새로고침해 주세요',
] as const

/** Lets the player decide when a download is tried again: there is no other way on, so however the window closes. */
export const offerAgain = (load: () => void): void =>
  zqx.ViewMgr.showAlert({
    describe: spoken(LOADING_FAILED),
    oneButton: true,
    showCloseBtn: false,
    load: true,
    destroyCallback: load,
  })
