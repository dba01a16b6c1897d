/*
 * Turns a degree's condition rows into entries for display, each with a text id, a verdict and the
 * values for the text. `conditionsOf` gathers the player's standing once per call and lets `meets`
 * judge every row against that same snapshot. Nothing is kept between calls, so a change in the
 * stores shows only when it is called again.
 */
import { passLv, roleData } from '../../mgrs/code_base/role'
import { text } from '../../mgrs/code_base/say'
import { Demand, meets, type Standing } from '../../rules/degrees'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

export interface Condition {
  /** The id of its text. */
  _i18: number
  isOK: boolean
  strList: (string | number)[]
}

export const FIRST_DEGREE_NAME = 1001565
/** A condition's text goes by its place in the row, not by its kind. */
const FIRST_CONDITION = 1001582
const FIRST_QUALITY = 1001541

export const degreeHeld = () => roleData().trainerlv ?? 0

function standing(): Standing {
  const { cardBag = [] } = zqx.NewStore.getData('bagInfo')
  const worn = zqx.DataMgr.getDataInst('Card').getEquipList()
  return {
    level: roleData().lv ?? 0,
    stages: passLv(),
    gyms: zqx.NewStore.getData('AllPassData').pass ?? [],
    gear: worn.flatMap(({ id }) => Config('equipment')?.[id] ?? []),
    species: [...new Set(cardBag.map(({ id }) => id))].flatMap((id) => Config('card')?.[id]?.quality ?? []),
  }
}

function valuesOf([kind, amount = 0, quality, lv = 0]: readonly number[]): Condition['strList'] {
  // A gym's `amount` is a key of `pavilion`. For other kinds, quality 3 picks text 1001541 + 3 - 1
  // = 1001543; without a quality, only the amount is listed.
  if (kind !== Demand.gym) return quality ? [amount, text(FIRST_QUALITY + quality - 1), lv] : [amount]
  const gym = Config('pavilion')?.[amount]
  return [gym ? zqx.CodeBase.getConfigRealStr(gym, 'name') : amount]
}

/** What a degree asks for, and how the player stands. */
export function conditionsOf(degree: number): Condition[] {
  const has = standing()
  return (Config('trainer')?.[degree]?.condition ?? []).map((condition, at) => ({
    _i18: FIRST_CONDITION + at,
    isOK: meets(condition, has),
    strList: valuesOf(condition),
  }))
}
