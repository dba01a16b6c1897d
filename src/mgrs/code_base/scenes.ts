import type { Vec2 } from '#engine'
import { Config } from '../../tables'
import type { Cell } from '../../tables/columns'
import type { NpcRow } from '../../tables/rows/npc'

/** One of `SceneKind`; 0 when there is no such scene. */
export const sceneKind = (sceneId: number) => Config('map')?.[sceneId]?.group ?? 0

export const cellAt = ([x, y]: Cell): Vec2 => ({ x, y })

/** The cell where a trainer stands to talk to them; their own place may lie between two. */
export const placeBefore = ({ location, fakepoint = location }: NpcRow) =>
  fakepoint && cellAt([Math.round(fakepoint[0]), Math.round(fakepoint[1])])
