import { Config, type Table, tableNamed } from '../../tables'
import type { ButtonRow } from '../../tables/rows/buttonsort'
import { warnOnce } from '../../tables/warn_once'
import { zqx } from '../../zqx'
import { datasOf } from './data'
import { sayWhyNot } from './refusal'
import { passLv, roleData } from './role'
import { formatString, getI18nValue } from './texts'

const EVENT_CLOSED = 1036640
const NOT_OPEN = 1006065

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
  const tip = (textId: number, ...values: unknown[]) => formatString(getI18nValue(textId), ...values)
  if (row.activityId?.length && isBtnOpen(btnId, true)) return tip(EVENT_CLOSED)
  const [first = 0, second = 0] = [row.key ?? []].flat().map(Number)
  const { lv = 0, openSerDay = 0 } = roleData()
  const stage = passLv()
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

/** Where the rule has no words, that it isn't open. */
export const showBtnOpenTips = (btnId: number) => sayWhyNot(getBtnOpenTips(btnId) || getI18nValue(NOT_OPEN))

/** The level at which a locked button opens, in words; false for an open one. */
export function btnOpenLevel(btnId: number) {
  if (isBtnOpen(btnId)) return false
  const level = getBtnOpenLv(btnId)
  return level ? formatString(getI18nValue(1036431), ...[level].flat()) : getI18nValue(NOT_OPEN)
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
  const rows = datasOf(tableNamed(table) as Table<ButtonRow> | undefined, 'posType', posType)
  return rows && Object.keys(rows).length > 0 ? rows : undefined
}
