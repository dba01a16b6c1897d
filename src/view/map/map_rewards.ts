import { SceneKind } from '../../global'
import { passLv } from '../../mgrs/code_base/role'
import { Config } from '../../tables'
import type { MapRow, StageKey } from '../../tables/rows/map'
import { zqx } from '../../zqx'

/** The maps that open one after another. */
export const fieldMaps = (): MapRow[] =>
  Object.values(Config('map') ?? {}).filter(({ group }) => group === SceneKind.field)

/** Without a stage in the table nobody gets there. */
const reached = (key: StageKey | undefined) => passLv() >= (key?.[1] ?? Number.POSITIVE_INFINITY)

export const isOpen = ({ opentype }: MapRow): boolean => reached(opentype)

export const isRewardTaken = ({ id }: MapRow): boolean =>
  zqx.NewStore.getData('MapRwdData').list?.includes(id) ?? false

export const canTakeReward = (map: MapRow): boolean => reached(map.rewardkey) && !isRewardTaken(map)
