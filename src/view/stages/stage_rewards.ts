import { type Amount, amountsOf } from '../../core/kit'
import { rowsOfKind } from '../../mgrs/code_base/activity_rows'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

/** Events that drop things in stages: up to a number of each, and without end. */
const COUNTED_DROPS = 10374
const FREE_DROPS = 10378

function countedDrops(): Amount[] {
  const counts = zqx.NewStore.getData('ActCount').list ?? []
  const dropped = (at: number) => counts.find(({ actId, type }) => actId === COUNTED_DROPS && type === at + 1)
  return rowsOfKind(COUNTED_DROPS, 1)
    .flatMap(({ reward }) =>
      amountsOf(reward).filter(({ count }, at) => count > (dropped(at)?.count ?? count)),
    )
    .map(({ id }) => ({ id, count: 1 }))
}

const freeDrops = (): Amount[] =>
  rowsOfKind(FREE_DROPS, 3)
    .filter(({ cond }) => Number(cond[1]) === 1)
    .map(({ cond }) => ({ id: Number(cond[2]), count: 1 }))

/** What a stage brings: its own reward, then the drops of events. */
export const stageRewards = (stage: number): Amount[] => [
  ...amountsOf(Config('mainpass')?.[stage]?.rewardshow),
  ...countedDrops(),
  ...freeDrops(),
]
