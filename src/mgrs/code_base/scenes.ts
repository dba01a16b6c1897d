import type { Vec2 } from '#engine'
import { Config } from '../../tables'
import type { Cell } from '../../tables/columns'
import type { NpcRow } from '../../tables/rows/npc'

/** One of `SceneKind`; 0 when there is no such scene. */
export const sceneKind = (sceneId: number) => Config('map')?.[sceneId]?.group ?? 0

export const cellAt = ([x, y]: Cell): Vec2 => ({ x, y })

/** Where a trainer stands to talk to them. */
export const placeBefore = ({ location, fakepoint = location }: NpcRow) => fakepoint && cellAt(fakepoint)
