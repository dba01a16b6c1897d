import type { Node } from '#engine'
import type { main_sys } from '../../view/main/main_sys'
import { zqx } from '../../zqx'

/** The first node whose name or nickname is the name. */
export const seekNodeByName = (root: Node, name: string | number, depth?: number) =>
  root.find((node) => node.name === String(name) || String(node._nickName) === String(name), depth)

/** The first node with the tag; 0 is no tag. */
export const seekNodeByTag = (root: Node, tag: number) =>
  tag ? root.find((node) => node.tag === tag) : undefined

/** Destroys every node below the root that has the tag. */
export function removeNodeByTag(root: Node, tag: number) {
  for (const child of [...root.children]) {
    if (tag && child.tag === tag) child.destroy()
    else removeNodeByTag(child, tag)
  }
}

/** Shows or hides every node below the root. */
export function setAllChildShow(root: Node, shown = true) {
  for (const child of root.children) {
    child.active = shown
    setAllChildShow(child, shown)
  }
}

export const hideAllChild = (root: Node) => setAllChildShow(root, false)

/** Where a node's anchor point lies in another node's space. */
export const convertToCurSpaceAR = (target: Node | undefined, node: Node | undefined) =>
  target?.isValid && node?.isValid ? node.pointIn(target) : { x: 0, y: 0 }

/** The main screen, while it is open. */
export const getMainSys = () =>
  zqx.ViewMgr.getUIByName('main_sys')?.getComponent('main_sys') as main_sys | null | undefined
