/*
 * Answers questions about the burrstone plate by joining the live state that the store keeps under
 * Burrstone with rows of the config tables. Nothing is cached here, so an answer holds for the
 * moment of the call. Stones or research that the store lacks count as an empty list or zero.
 */
import { globals } from '../../../global'
import type { AlliBurrstone } from '../../../protocol'
import { Config } from '../../../tables'
import { configNumbers } from '../../../tables/config_value'
import { zqx } from '../../../zqx'

export type Stone = AlliBurrstone.StoneData

/**
 * The order matters: isActive compares with >=, so a glowing stone also counts as active.
 */
export const Status = { locked: 0, ready: 1, active: 2, glowing: 3 } as const
export const SPECIAL = 2
const TOP_LEVELS = 10380
/** Attributes as the plate lists them. */
const ORDER = [1, 5, 2, 4, 3, 6]

export const platePicture = (name: string) => `${globals.ResNetPath}shipan/${name}`

export const topBadgeLevel = () => configNumbers(TOP_LEVELS)[0] ?? 0
export const topResearch = () => configNumbers(TOP_LEVELS)[1] ?? 0

export const stones = () => zqx.NewStore.getData('Burrstone').stoneInfo ?? []
export const stoneOf = (id: number) => stones().find(({ stoneId }) => stoneId === id)
export const stoneRow = (id: number) => Config('alliburrstone')?.[id]

export const isComplete = () => !!zqx.NewStore.getData('Burrstone').burrInfo?.burrStatus
export const researchLevel = () => zqx.NewStore.getData('Burrstone').burrInfo?.burrLv ?? 0

export const isActive = ({ stoneStatus }: Stone) => stoneStatus >= Status.active
export const canRaiseBadge = (stone: Stone) =>
  isActive(stone) && zqx.CodeBase.getStoneResIsEough(stone.badgeInfo)

/** How many of the special stones are active, and how many there are. */
export const specialStones = () => ({
  active: stones().filter((stone) => isActive(stone) && stoneRow(stone.stoneId)?.type === SPECIAL).length,
  all: Object.values(Config('alliburrstone') ?? {}).filter(({ type }) => type === SPECIAL).length,
})

/** What creatures have of the stones, with what research adds to each: a stone counts as soon as it can be activated. */
export function plateGains(): { type: number; value: number }[] {
  // Stones keep the store's order here, which decides the winner below.
  const own = stones()
    .filter(({ stoneStatus }) => stoneStatus !== Status.locked)
    .map(({ stoneId }) => stoneRow(stoneId)?.attribute)
  const researched = Config('alliburrstonelvup')?.[researchLevel()]?.attr ?? []
  return ORDER.flatMap((type) => {
    // Stones of one type don't add up: the last one in the list wins. With bonuses [1, 100] and
    // [1, 200] and research [1, 50], type 1 gives 250. A type with research but no stone gets no
    // row.
    const gain = own.findLast((bonus) => bonus?.[0] === type)
    const [, more = 0] = researched.find(([attribute]) => attribute === type) ?? []
    return gain ? { type, value: gain[1] + more } : []
  })
}
