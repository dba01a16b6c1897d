import type { Component, Node } from '#engine'
import { BaseUiData, TAB_HOST } from '../../global'
import { layoutNamed } from '../../layouts/names'
import { zqx } from '../../zqx'

/** The holder of the map, as the first part of a path. */
const MAP = 'map_view'

/**
 * The nodes along a path of names such as "common_bag_sys/list/btnSell", first to last; nothing when one is missing,
 * out of sight, or another view lies on top.
 */
export function getNodeFromPath(path: unknown, depth?: number): Node[] | null {
  if (typeof path !== 'string' || !path) return null
  const parts = path.split('/')
  return isReachable(parts[0]!) ? _getNodes(parts, depth) : null
}

export function getScriptFromPath(path: string, depth?: number): Component | null {
  const last = _getNodes(path.split('/'), depth)?.at(-1)
  return last?.getComponent(last.name) ?? null
}

export function _getNodes([first = '', ...parts]: string[], depth?: number): Node[] | null {
  let node: Node | null | undefined =
    first === MAP ? zqx.Game.ndMap : zqx.ViewMgr.getUIByName(layoutNamed(first))
  if (!node?.activeInHierarchy) return null
  const chain = [node]
  for (const part of parts) {
    node = zqx.CodeBase.seekNodeByName(node, part, depth)
    if (!node?.activeInHierarchy) return null
    chain.push(node)
  }
  return chain
}

function isReachable(view: string): boolean {
  const top = zqx.ViewMgr.topUI()?.name
  if (!top || top === view || view === MAP) return true
  if (top === TAB_HOST) return view in BaseUiData && !!zqx.ViewMgr.isUIExit(layoutNamed(view))
  return top === 'guild_map_sys' && view === 'main_sys'
}
