import { Config, type Table, type TextColumn } from '../../tables'
import { warnOnce } from '../../tables/warn_once'
import { zqx } from '../../zqx'
import { datasOf } from './data'
import { roleData } from './role'
import { formatString, getI18nValue } from './texts'

declare module '../../tables' {
  interface Tables {
    buttonsort: ButtonRow
  }
}

/** A function button: where it stands, how it looks, what unlocks it and what a tap opens. */
export interface ButtonRow extends TextColumn<'name'> {
  /** The unlock rule, and its thresholds. */
  openType?: number
  key?: readonly unknown[] | string
  /** Activities that show the button while they are on. */
  activityId?: number[]
  hide?: unknown

  /** Its group on the screen, and its place there. */
  posType?: number
  order?: number
  /** It stands for the buttons of this group. */
  viewpos?: number
  /** Only on these platforms. */
  platform?: string[]
  /** Not where recharging is hidden. */
  screen?: unknown
  /** It is there while locked. */
  display?: unknown
  /** The group's fold button hides it. */
  fold?: unknown

  icon?: string
  /** Animation id. */
  halo?: number
  /** Without the disk behind it. */
  disk?: unknown
  btnheight?: number
  /** It shows how long its activity lasts. */
  showtime?: unknown

  /** Way id of the view that a tap opens. */
  type?: number
  /** The NPC that a tap walks to instead. */
  npcid?: number
  mapid?: number
  /** Messages that are sent when it first opens. */
  protoid?: number[]
}

const roleModel = () => zqx.DataMgr.getDataInst('Role')

/** Whether a function button is unlocked; the flag leaves its activity out. */
export const isBtnOpen = (btnId: number, skipActivity?: boolean) =>
  roleModel().getButtonOpenOrClose(btnId, skipActivity)

export const getBtnOpenLv = (btnId: number) => roleModel().getButtonOpenLevel(btnId)

/** The level part of the tips; the texts do without it. */
export const getLvName = () => ''

/** Why a function button is locked; false when its rule has no words. */
export function getBtnOpenTips(btnId: number): string | false {
  const row = Config('buttonsort')?.[btnId]
  if (!row) {
    warnOnce('按钮未配置', btnId)
    return false
  }
  const [first = 0, second = 0] = [row.key ?? []].flat().map(Number)
  const { lv = 0, openSerDay = 0 } = roleData()
  const stage = zqx.NewStore.getData('PassLv').passLv ?? 0
  const tip = (textId: number, ...values: unknown[]) => formatString(getI18nValue(textId), ...values)
  switch (row.openType) {
    case 1:
      return tip(1002228, first)
    case 2:
      return tip(1003035, first)
    case 3:
      return stage < first ? tip(1001156, first) : tip(1003902, second)
    case 4:
      return tip(1003902, first)
    case 5:
      return openSerDay + 1 < first ? tip(1003902, first) : tip(1001391, getLvName())
    case 6:
      return tip(1003287, first)
    case 8:
      return tip(1001992)
    case 10:
      return lv < first ? tip(1002228, first) : tip(second === 2 ? 1003907 : 1003908)
    case 12:
      return tip(1002662)
    default:
      return false
  }
}

export function showBtnOpenTips(btnId: number) {
  const tip = getBtnOpenTips(btnId)
  if (tip) zqx.ViewMgr.showTips(tip)
}

/** The level at which a locked button opens, in words; false for an open one. */
export function btnOpenLevel(btnId: number) {
  if (isBtnOpen(btnId)) return false
  const level = getBtnOpenLv(btnId)
  return level ? formatString(getI18nValue(1036431), ...[level].flat()) : getI18nValue(1006065)
}

export function isButtonShow(btnId: number) {
  const row = Config('buttonsort')?.[btnId]
  return !!row && !row.hide
}

/** Whether the role's level lies in the range, both ends included. */
export function isLvOpen([lowest, highest]: [number, number]) {
  const { lv = 0 } = roleData()
  return lv >= lowest && lv <= highest
}

/** The buttons of a place on the main screen. */
export function getPosBtnCfgs(posType: number, table = 'buttonsort') {
  const rows = datasOf(Config(table) as Table<ButtonRow> | undefined, 'posType', posType)
  return rows && Object.keys(rows).length > 0 ? rows : undefined
}
