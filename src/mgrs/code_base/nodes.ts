import type { Node } from '#engine'
import type { main_sys } from '../../view/main/main_sys'
import { zqx } from '../../zqx'

/** The first node whose name or nickname is the name. */
export const seekNodeByName = (root: Node, name: string | number, depth?: number) =>
  root.find((node) => node.name === String(name) || String(node._nickName) === String(name), depth)

/** Where a node's anchor point lies in another node's space. */
export const convertToCurSpaceAR = (target: Node | undefined, node: Node | undefined) =>
  target?.isValid && node?.isValid ? node.pointIn(target) : { x: 0, y: 0 }

/** The main screen, while it is open. */
export const getMainSys = () =>
  zqx.ViewMgr.getUIByName('main_sys')?.getComponent('main_sys') as main_sys | null | undefined
