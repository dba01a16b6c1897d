import { Growth, growthOf } from '../../mgrs/code_base/creatures'
import type { BaseType } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

type Creature = BaseType.CardInfo

export enum RosterOrder {
  quality,
  level,
}

const ASSIST = 5

const bag = (): readonly Creature[] => zqx.NewStore.getData('bagInfo').cardBag ?? []

/** The creatures outside the battle teams, the best first. */
export function rosterCreatures(order: RosterOrder): Creature[] {
  const { getMainTeamElvesFunc } = zqx.DataMgr.getDataInst('Spirit')
  const keys = (creature: Creature) => {
    const { quality = 0, allup = 0 } = Config('card')?.[creature.id] ?? {}
    const level = growthOf(creature, Growth.LEVEL).value
    return [...(order === RosterOrder.level ? [level] : []), quality, allup, creature.id]
  }
  return bag()
    .filter(({ uid }) => !getMainTeamElvesFunc(uid))
    .map((creature) => ({ creature, keys: keys(creature) }))
    .sort((a, b) => {
      const at = a.keys.findIndex((key, i) => key !== b.keys[i])
      return at < 0 ? 0 : b.keys[at]! - a.keys[at]!
    })
    .map(({ creature }) => creature)
}

export const assistCreatures = (): Creature[] =>
  bag().filter(({ enter, uid }) => enter && zqx.CodeBase.getTeamSpriteEnterFunc(ASSIST, uid)[0])
