import type { RewardList } from '../../mgrs/code_base/rewards'
import { zqx } from '../../zqx'

declare module '../../map/map_rows' {
  interface MapRow {
    id: number
    /** Its picture among those of the maps. */
    icon?: string
    /** Of a field: the stage of the campaign that opens it, and the one that brings its reward. */
    opentype?: StageKey
    rewardkey?: StageKey
    /** What can be taken there once. */
    reward?: RewardList
    /** What may be found there. */
    rewardshow?: RewardList
    rewardshow2?: RewardList
  }
}

type StageKey = [kind: number, stage: number]

interface Field {
  id: number
  opentype?: StageKey
  rewardkey?: StageKey
}

/** Without a stage in the table nobody gets there. */
const reached = (key: StageKey | undefined) =>
  (zqx.NewStore.getData('PassLv').passLv ?? 0) >= (key?.[1] ?? Number.POSITIVE_INFINITY)

export const isOpen = ({ opentype }: Field): boolean => reached(opentype)

export const isRewardTaken = ({ id }: Field): boolean =>
  zqx.NewStore.getData('MapRwdData').list?.includes(id) ?? false

export const canTakeReward = (field: Field): boolean => reached(field.rewardkey) && !isRewardTaken(field)
