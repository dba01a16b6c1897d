import { type Amount, amountsOf } from '../../core/kit'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

/** Events that drop things in stages: up to a number of each, and without end. */
const COUNTED_DROPS = 10374
const FREE_DROPS = 10378

const rowsOf = (actId: number) => zqx.DataMgr.getDataInst('Active').getActCacheCfgsById(actId).data ?? []

function countedDrops(): Amount[] {
  const counts = zqx.NewStore.getData('ActCount').list ?? []
  const dropped = (at: number) => counts.find(({ actId, type }) => actId === COUNTED_DROPS && type === at + 1)
  return rowsOf(COUNTED_DROPS)
    .filter(({ cond }) => Number(cond[0]) === 1)
    .flatMap(({ reward }) =>
      amountsOf(reward).filter(({ count }, at) => count > (dropped(at)?.count ?? count)),
    )
    .map(({ id }) => ({ id, count: 1 }))
}

const freeDrops = (): Amount[] =>
  rowsOf(FREE_DROPS)
    .filter(({ cond }) => Number(cond[0]) === 3 && Number(cond[1]) === 1)
    .map(({ cond }) => ({ id: Number(cond[2]), count: 1 }))

/** What a stage brings: its own reward, then the drops of events. */
export const stageRewards = (stage: number): Amount[] => [
  ...amountsOf(Config('mainpass')?.[stage]?.rewardshow),
  ...countedDrops(),
  ...freeDrops(),
]
