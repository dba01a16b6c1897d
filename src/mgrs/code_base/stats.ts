import { creatureStat, growthValues } from '../../rules/stats'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { creatureOf, Growth, getTeamFunc } from './creatures'

/** The growth that each step raises by one. */
const steps = [Growth.LEVEL, Growth.STAR, Growth.AWAKENING, Growth.EVOLUTION, Growth.GIANT, Growth.ANCIENT]

/**
 * A creature's attribute (0 to 5) after one more step: 0 level, 1 star, 2 awakening, 3 evolution,
 * 4 giant level, 5 super-ancient level; any other step shows it as it is.
 */
export function getUpLevelFunc(uid: number, step: number, attribute: number) {
  const creature = creatureOf(uid)
  if (!creature) return 0
  const growth = growthValues(creature)
  const raised = steps[step]
  if (raised) growth[raised]! += 1

  const spirit = zqx.DataMgr.getDataInst('Spirit')
  const assisting = getTeamFunc(5, 0)?.some((member) => member?.uid === uid)
  return creatureStat(
    {
      tables: Config,
      store: (key) => zqx.NewStore.getData(key),
      creature,
      growth,
      place: spirit.getMainTeamPos(uid),
      assist: assisting ? [] : spirit.getCheerTeamPos(),
    },
    attribute,
  )
}
