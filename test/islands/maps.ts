import type { Node } from '#engine'
import { zqx } from '../../src/zqx'
import { until, views } from '../play'

export const map = () => zqx.SceneMgr.getCurMap()!

export const arrived = (sceneId: number) =>
  until(() => map().sceneId === sceneId && !!map().mainRole && !views().includes('loading_map_sys'))

/** The shown nodes of that layout, on the map or the small one. */
export function standing(layout: string): Node[] {
  const below = (node: Node): Node[] =>
    !node.active ? [] : node.name === layout ? [node] : node.children.flatMap(below)
  let top = map().node
  while (top.parent) top = top.parent
  return below(top)
}

/** That part of what stands on a cell. */
export function thingAt([x, y]: readonly [number, number], part: string): Node {
  const place = map().transfromPosByZQXGrid({ x, y })
  const { node } = [...map()._otherObjects.values()].find(
    ({ node }) => node.x === place.x && node.y === place.y,
  )!
  return node.find(({ name }) => name === part)!
}
