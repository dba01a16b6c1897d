import type { State } from '../../newReducer'
import type { BaseType } from '../../protocol'
import { creatureStat, growthValues } from '../../rules/stats'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { creatureOf, Growth, getTeamFunc, growthOf } from './creatures'

type Creature = BaseType.CardInfo

/** The growth that each step raises by one. */
const steps = [Growth.LEVEL, Growth.STAR, Growth.AWAKENING, Growth.EVOLUTION, Growth.GIANT, Growth.ANCIENT]

/** An attribute (0 to 5) of one of the player's creatures, also as it would be after a change. */
export function attributeOf(creature: Creature, attribute: number) {
  const { uid } = creature
  const spirit = zqx.DataMgr.getDataInst('Spirit')
  const assisting = getTeamFunc(5, 0)?.some((member) => member?.uid === uid)
  return creatureStat(
    {
      tables: Config,
      store: (key) => zqx.NewStore.getData(key) as State<typeof key>,
      creature,
      growth: growthValues(creature),
      place: spirit.getMainTeamPos(uid),
      assist: assisting ? [] : spirit.getCheerTeamPos(),
    },
    attribute,
  )
}

/** The creature as it would be with another growth of one type. */
export function regrown(
  creature: Creature,
  type: number,
  change: { value?: number; exp?: number },
): Creature {
  const others = creature.cultureAttr.filter((growth) => growth.type !== type)
  return { ...creature, cultureAttr: [...others, { type, ...growthOf(creature, type), ...change }] }
}

/**
 * A creature's attribute (0 to 5) after one more step: 0 level, 1 star, 2 awakening, 3 evolution,
 * 4 giant level, 5 super-ancient level; any other step shows it as it is. With `into` the step makes it that species,
 * whose evolutions begin anew.
 */
export function getUpLevelFunc(uid: number, step: number, attribute: number, into?: number) {
  const creature = creatureOf(uid)
  if (!creature) return 0
  if (into) return attributeOf({ ...regrown(creature, Growth.EVOLUTION, { value: 0 }), id: into }, attribute)
  const type = steps[step]
  if (!type) return attributeOf(creature, attribute)
  const { value, exp } = growthOf(creature, type)
  const change = type === Growth.GIANT ? { exp: exp + 1 } : { value: value + 1 }
  return attributeOf(regrown(creature, type, change), attribute)
}
