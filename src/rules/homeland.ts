import type { HomeBuild } from '../protocol'

/** The `type` of a plot and the `buildtype` of a building that makes things. */
export const PRODUCING = 1
/** The `status` of a plot with a building. */
export const BUILT = 1

/** The `type` of `MsgHomeBuildUpdate`. */
export const PlotChange = { built: 1, upgraded: 2, demolished: 3, collected: 4, all: 5 } as const
/** The `type` of `MsgGetResourceReq`. */
export const Collect = { one: 1, all: 2 } as const

/** What a workshop makes at its level. */
export interface Output {
  id: number
  /** In each period of so many minutes. */
  count: number
  minutes: number
  capacity: number
}

type Works = Pick<HomeBuild.BuildData, 'startTime' | 'storage'>

export const periodsPassed = ({ startTime }: Works, { minutes }: Output, now: number) =>
  Math.max(0, Math.floor(Math.floor((now - startTime) / 60) / minutes))

export const storedAmount = (works: Works, output: Output, now: number) =>
  Math.min(output.capacity, periodsPassed(works, output, now) * output.count + works.storage)
