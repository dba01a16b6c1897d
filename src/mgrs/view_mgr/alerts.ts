import { globals, lang } from '../../global'
import { zqx } from '../../zqx'

/** What an alert says and does; two buttons unless `oneButton` is set. */
export interface AlertOptions {
  title?: string
  describe: string
  sureText?: string
  cancelText?: string
  sureCallback?: () => void
  cancelCallback?: () => void
  /** However the alert is closed. */
  destroyCallback?: () => void
  oneButton?: boolean
  /** It ends something for good: the confirm button is red. */
  final?: boolean
  /** False hides the close button. */
  showCloseBtn?: boolean
  /** The confirm button leaves the alert open. */
  sureNotClose?: boolean
  /** False leaves the text at the left. */
  describeCenter?: boolean
  /** For long texts. */
  scroll?: boolean
  /** With a callback there is a check box, which calls it at each click. */
  togCallback?: () => void
  togState?: boolean
  /** Seconds until the alert closes by itself. */
  closeTime?: number
  /** A tap outside leaves the alert open. */
  bgBlockTouch?: boolean
  hideClose?: boolean
  guideKey?: string | number
  /** In front of the loading views. */
  load?: boolean
}

const ALERT = 'common_alert6_pop'

/** In front of the loading view that covers the way into the game. */
export const OVER_LOADING = 1000

/** Options for an alert that is still loading; the latest count. */
let latest: AlertOptions | undefined

/** One alert in place of another: who waits for the end of the one before still hears of it. */
export function replacing(before: AlertOptions, options: AlertOptions): AlertOptions {
  const waiting = [before.destroyCallback, options.destroyCallback]
  return {
    ...options,
    destroyCallback() {
      for (const callback of waiting) callback?.()
    },
  }
}

export function showAlert(options: AlertOptions): void {
  console.log('===打开提示界面===common_alert6_pop')
  // One that is open behind the loading views would not be seen.
  if (options.load && zqx.ViewMgr.isUIExit(ALERT)?.parent?.name === 'ui_view') zqx.ViewMgr.closeUI(ALERT)
  const loading = latest && zqx.ViewMgr.isUIExit(ALERT)
  latest = latest && loading ? replacing(latest, options) : options
  if (loading) return
  const shown = (alert: unknown) => {
    ;(alert as { setOptions(options: AlertOptions): void }).setOptions(latest!)
    latest = undefined
  }
  zqx.ViewMgr.showUI(ALERT, shown, options.load ? OVER_LOADING : 0, undefined, false, options.load)
}

/** Offers the way to the shop where diamonds are sold. */
export function showGoldView(i18nId: number): void {
  const { getI18nValue, openDesignatedUI } = zqx.CodeBase
  showAlert({
    title: getI18nValue(1001017),
    describe: getI18nValue(i18nId),
    sureText: getI18nValue(1001048),
    cancelText: getI18nValue(1001020),
    showCloseBtn: false,
    sureCallback: () => openDesignatedUI(18),
  })
}

const NOT_HERE = 1000006

/** Offers a way to more diamonds, where the host allows buying them. */
export function showGoldNotEnougthPop(
  titleId = 2100011,
  describeId = 2100145,
  sureTextId = 2100146,
  wayId = 18,
) {
  const { getI18nValue, openDesignatedUI } = zqx.CodeBase
  if (globals.IosWxGame) return zqx.ViewMgr.showTips(getI18nValue(NOT_HERE))
  showAlert({
    title: getI18nValue(titleId),
    describe: getI18nValue(describeId),
    sureText: getI18nValue(sureTextId),
    sureCallback() {
      zqx.ViewMgr.closeAllUI()
      openDesignatedUI(wayId)
    },
  })
}

export function showPriceTips(describe: string, sureCallback?: () => void): void {
  showAlert({ describe, sureCallback })
}

/** The callback comes when the alert has gone, in whatever way. */
export function showNetError(destroyCallback?: () => void): void {
  showAlert({ describe: lang.TxtNetErrorTips, oneButton: true, destroyCallback })
}

/** The same in a battle, which is given up. */
export function showNetErrorBackBattle(callback?: () => void): void {
  showNetError(() => {
    zqx.GuideMgr.resetGuide()
    globals.TargetID = undefined
    zqx.ViewMgr.closeAllUI(globals.BattleEndNotClose)
    zqx.SkillMgr.removeRotateNd()
    callback?.()
  })
}
