import { wornId } from '../../newReducers/forms'
import { Config, type Tables, tableNamed } from '../../tables'
import { configNumber } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { getCountDownByTimeStamp, isTimeStampEffective } from './clock'
import { itemEnough } from './costs'
import { dataOf } from './data'
import { getItemDataAtStr } from './rewards'
import { roleData } from './role'
import { getI18nValue } from './texts'

declare module '../../newReducer' {
  interface States {
    CityBuildInfo: { list: { id: number; lvExpire?: number }[] }
  }
}

/** The row of a table by its id; a row given instead of the id is the answer itself. */
export function getConfigData<Row extends object>(row?: Row | number | string, table?: string) {
  if (!row || !table) return undefined
  return typeof row === 'object' ? row : tableNamed(table)?.[row]
}

/** The first row whose column [lowest, highest] holds the value, both ends included. */
export function getSectionCfg<Name extends keyof Tables>(
  table: Name,
  column: keyof Tables[Name],
  value: number,
) {
  return Object.values(Config(table) ?? {}).find((row) => {
    const range = row[column]
    return Array.isArray(range) && value >= range[0] && value <= range[1]
  })
}

/** The outfit or the title of a list that is worn. */
export const getCurrentDressId = (list: { id: number; dressed: boolean }[] = []) => wornId(list)

export const getRealLevel = () => roleData().lv || 1

export const getFriendData = (roleId: number) =>
  dataOf(zqx.NewStore.getData('friendInfo').list, 'roleId', roleId) ?? false

/** The robot that stands fifth in a pool. */
export const getBossInfo = (poolId: number) =>
  Config('robot')?.[Config('robotpool')?.[poolId]?.robotid?.[4]?.[1] ?? 0]

export const getNowBossId = (type: number) =>
  dataOf(zqx.NewStore.getData('dzBossInfo').bossInfo, 'type', type)?.id

export const getBuildDataById = (id: number) =>
  dataOf(zqx.NewStore.getData('CityBuildInfo').list, 'id', id) ?? false

/** Seconds until the building under construction is done, with a tip; false when none is. */
export function isBuildUpLv() {
  const building = zqx.NewStore.getData('CityBuildInfo').list?.find(({ lvExpire = 0 }) =>
    isTimeStampEffective(lvExpire),
  )
  if (!building) return false
  zqx.ViewMgr.showTips(getI18nValue(1001170))
  return getCountDownByTimeStamp(building.lvExpire!)
}

/** Which month cards the player has. */
export function _getMonth() {
  const { monBuy, monEnd = 0, superBuy } = zqx.NewStore.getData('monthInfo')
  return { limited: !!monBuy && isTimeStampEffective(monEnd), unlimited: !!superBuy }
}

/** In how many ways the item can be had. */
export const isItemHaveWarButton = (itemId: number) => Config('item')?.[itemId]?.waybutton?.length ?? 0

/** Sorts equipment: better quality first, then strength, refinement and id. */
export function sortEquipFunc(a: EquipEntry, b: EquipEntry) {
  const items = Config('item')
  const [rowA, rowB] = [items?.[a.id], items?.[b.id]]
  if (!rowA || !rowB) return 0
  return (
    rowB.quality - rowA.quality ||
    (b.streng ?? 0) - (a.streng ?? 0) ||
    (b.refine ?? 0) - (a.refine ?? 0) ||
    b.id - a.id
  )
}

interface EquipEntry {
  id: number
  streng?: number
  refine?: number
}

/** Whether one of a stone's badges can be raised now. */
export function getStoneResIsEough(badges: { badgeId: number; badgeLv: number }[]) {
  const highest = configNumber(10380)
  for (const { badgeId, badgeLv } of badges) {
    const row = dataOf(Config('allibadgelvup'), ['itemid', 'level'], [badgeId, badgeLv])
    if (!row) return false
    const costs = getItemDataAtStr(row.material, false)
    if (costs.length > 0 && badgeLv < highest && costs.every((cost) => itemEnough(cost))) return true
  }
  return false
}

/** Whether a setting of the player is on. */
export const getSettingValue = (id: number) =>
  !!dataOf(zqx.NewStore.getData('settingInfo').list, 'id', id)?.value

/** Whether the number after "#" in a chat text is a face. */
export const isFaceId = (id: number | string) => !!Config('faces')?.[id]?.position
