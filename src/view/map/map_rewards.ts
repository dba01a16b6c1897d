import type { MapRow } from '../../map/map_rows'
import type { RewardList } from '../../mgrs/code_base/rewards'
import { Config } from '../../tables'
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

const FIELDS = 101

/** The maps that open one after another. */
export const fieldMaps = (): MapRow[] =>
  Object.values(Config('map') ?? {}).filter(({ group }) => group === FIELDS)

/** Without a stage in the table nobody gets there. */
const reached = (key: StageKey | undefined) =>
  (zqx.NewStore.getData('PassLv').passLv ?? 0) >= (key?.[1] ?? Number.POSITIVE_INFINITY)

export const isOpen = ({ opentype }: MapRow): boolean => reached(opentype)

export const isRewardTaken = ({ id }: MapRow): boolean =>
  zqx.NewStore.getData('MapRwdData').list?.includes(id) ?? false

export const canTakeReward = (map: MapRow): boolean => reached(map.rewardkey) && !isRewardTaken(map)
