import type { BaseType } from '../../../protocol'
import { EFFORT_STONE, effortCap } from '../../../rules/growth'
import { Config } from '../../../tables'
import { configList, configNumber } from '../../../tables/config_value'
import { zqx } from '../../../zqx'
import { creatureOf, Growth, growthOf, speciesOf } from '../../code_base/creatures'
import { heldOf } from '../../code_base/items'
import { roleData } from '../../code_base/role'
import { canPay } from './costs'

declare module '../../../newStore' {
  interface DesignEvents {
    /** A creature can grow; the type is the tab where it does. */
    elvesCultivateRedPoint: { type: number; uid: number }
  }
}

type Creature = BaseType.CardInfo

const LEVEL_TAB = 1
const STAR_TAB = 3
const EVOLUTION_TAB = 4

const STAR_BUTTON = 1087

const grown = (creature: Creature, type: number) => growthOf(creature, type).value

/** Tells whoever shows the growth tabs. */
function light(type: number, uid: number, ...words: unknown[]) {
  zqx.NewStore.triggerDesignListener('elvesCultivateRedPoint', { type, uid })
  console.log(...words)
  return true
}

export function getUpgradeRedPoint(uid: number) {
  const creature = creatureOf(uid)
  if (!creature) return false
  const level = grown(creature, Growth.LEVEL)
  const { lv = 0, cardexp = 0 } = roleData()
  const needed = Config('cardlevel')?.[level]?.exp ?? Number.POSITIVE_INFINITY
  return (
    level < configNumber(10166) &&
    lv > level &&
    cardexp >= needed &&
    light(LEVEL_TAB, uid, '---升级红点显示---')
  )
}

export function getEffortRedPoint(uid: number) {
  const creature = creatureOf(uid)
  if (!creature) return false
  const canRise = [1, 2, 3, 4, 5, 6].some((attribute) => {
    if (!heldOf(EFFORT_STONE + attribute - 1)) return false
    const { value = 0 } = creature.effortAttr.find(({ type }) => type === attribute) ?? {}
    return value < effortCap(Config, creature, attribute)
  })
  return canRise && light(LEVEL_TAB, uid, '---努力值红点显示---')
}

export function getUpgradeStarRedPoint(uid: number) {
  const creature = creatureOf(uid)
  const maxstar = creature && speciesOf(creature)?.maxstar
  if (!maxstar || (roleData().lv ?? 0) < Number(Config('buttonsort')?.[STAR_BUTTON]?.key?.[0] ?? 0))
    return false
  const star = grown(creature, Growth.STAR)
  const next = Config('cardstar')?.[star + 1]
  if (!next || star >= maxstar || grown(creature, Growth.LEVEL) < (next.lv ?? 0)) return false
  return canPay(next.consume) && light(STAR_TAB, uid, '---升星红点显示---')
}

/** Free creatures of the same species, and the items that stand for one of its quality. */
function copiesOf(creature: Creature, substitutes: string[]) {
  const { cardBag = [], mapBag = [] } = zqx.NewStore.getData('bagInfo')
  const twins = cardBag.filter(({ id, uid, enter }) => id === creature.id && uid !== creature.uid && !enter)
  const quality = speciesOf(creature)?.quality
  const fitting = substitutes.filter((id) => Config('item')?.[id]?.quality === quality).map(Number)
  return mapBag.filter(({ id }) => fitting.includes(id)).reduce((sum, { count }) => sum + count, twins.length)
}

export function getAwakeningRedPoint(uid: number) {
  const creature = creatureOf(uid)
  const maxawaken = creature && speciesOf(creature)?.maxawaken
  if (!maxawaken) return false
  const awakening = grown(creature, Growth.AWAKENING)
  const row = zqx.CodeBase.dataOf(Config('cardawaken'), ['cardid', 'awaken'], [creature.id, awakening])
  if (!row || awakening >= maxawaken || grown(creature, Growth.STAR) < row.needstar) return false
  const ready = canPay(row.consumes) && copiesOf(creature, configList(10215)) >= (row.samename ?? 0)
  return ready && light(STAR_TAB, uid, '---觉醒红点显示---')
}

/** A rank is raised by injections and at last by a breakthrough. */
export function getBreakthroughRedPoint(uid: number) {
  const creature = creatureOf(uid)
  const maxrank = creature && speciesOf(creature)?.maxrank
  if (!maxrank) return false
  const { value: rank, exp } = growthOf(creature, Growth.RANK)
  const row = Object.values(Config('cardrank') ?? {}).findLast(
    (row) => row.ranklv === rank && row.exp === exp,
  )
  if (!row || rank >= maxrank) return false
  if (row.change) {
    const awakening = grown(creature, Growth.AWAKENING)
    const ready =
      awakening >= (row.awakening ?? 0) &&
      canPay(row.consumes) &&
      copiesOf(creature, configList(10216).slice(1)) >= (row.samename ?? 0)
    return ready && light(STAR_TAB, uid, '---突破红点显示---', awakening)
  }
  const { cardBag = [] } = zqx.NewStore.getData('bagInfo')
  const ready =
    grown(creature, Growth.LEVEL) >= (row.lv ?? 0) &&
    canPay(row.lighten) &&
    cardBag.some((other) => !other.enter && speciesOf(other)?.quality === Number(row.inject))
  return ready && light(STAR_TAB, uid, '---注入红点显示---')
}

export function getEvolutionRedPoint(uid: number) {
  const creature = creatureOf(uid)
  const species = creature && speciesOf(creature)
  if (!species) return false
  const most = Math.max(species.maxevolution ?? 0, 0) || (species.cardid?.[0] ? 1 : 0)
  const evolutions = grown(creature, Growth.EVOLUTION)
  const row = Object.values(Config('cardevolution') ?? {}).findLast(
    ({ cardid, lv }) => cardid === creature.id && lv === evolutions,
  )
  const ready =
    row &&
    evolutions < most &&
    grown(creature, Growth.INTIMACY) >= row.qmlv &&
    grown(creature, Growth.LEVEL) >= row.needlv &&
    canPay(row.consume?.[0])
  return !!ready && light(EVOLUTION_TAB, uid, '---进化红点显示---')
}

/** Whether the creature wears no equipment while some is free. */
export function getElfRedPoint(uid: number) {
  const equipment = (zqx.NewStore.getData('bagInfo').mapBag ?? []).filter(
    ({ id }) => Config('item')?.[id]?.type === 'CARDEQUIP',
  )
  return (
    equipment.some(({ enter }) => !enter) && !equipment.some(({ enter, owner }) => enter && owner === uid)
  )
}

// Several steps; the first that is possible tells of itself

export const getUpgradeAllRedPoint = (uid: number) => getUpgradeRedPoint(uid) || getEffortRedPoint(uid)

export const getUpgradeStarAllRedPoint = (uid: number) =>
  getUpgradeStarRedPoint(uid) || getAwakeningRedPoint(uid) || getBreakthroughRedPoint(uid)

export const getEvolutionAllRedPoint = getEvolutionRedPoint

export const getElvesAllRedPoint = (uid: number) =>
  getUpgradeAllRedPoint(uid) ||
  getUpgradeStarAllRedPoint(uid) ||
  getEvolutionAllRedPoint(uid) ||
  getElfRedPoint(uid)
