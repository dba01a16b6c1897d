import { type Node, RichText, ScrollView as Scroller, stage, type Vec2 } from '#engine'
import { ScrollView } from '../../src/core/component/scroll_view'
import { readMarkup } from '../../src/engine/text/markup'
import { globals } from '../../src/global'
import { zqx } from '../../src/zqx'

/**
 * Down to the child that is the nth of its name, or to the cell of a list's entry. What stands on the map
 * is told by its spot, as another window shows other neighbours.
 */
type Turn = [name: string, which: number | Vec2] | number

/** A point of the game, told so that it is found again in another window and another language. */
export interface Place {
  path: Turn[]
  /** The node's nth link, in place of its middle. */
  link?: number
  /** So far from there, y up. */
  off?: Vec2
}

/** The list in which the node is a cell, and the number of its entry. */
export function entryOf(node: Node): { list: ScrollView; index: number } | undefined {
  const content = node.parent?.parent
  const list = (content?.parent?.getComponent(ScrollView) ??
    content?.parent?.parent?.getComponent(ScrollView)) as ScrollView | null | undefined
  if (!list || list.content !== content) return undefined
  for (let index = 0; index < list.getItemLength(); index++) {
    if (list.getItem(index) === node) return { list, index }
  }
  return undefined
}

const namesakes = (parent: Node, name: string) =>
  parent.children.filter((child) => child.name === name && child.active)

export function pathOf(node: Node): Turn[] {
  const entry = entryOf(node)
  if (entry) return [...pathOf(entry.list.node), entry.index]
  const { parent, name, x, y } = node
  if (!parent) return []
  const onMap = parent.parent === zqx.SceneMgr?.getCurMap()?.node
  return [...pathOf(parent), [name, onMap ? { x, y } : namesakes(parent, name).indexOf(node)]]
}

function pick(nodes: Node[], which: number | Vec2): Node | undefined {
  if (typeof which === 'number') return nodes[which]
  const far = ({ x, y }: Node) => Math.hypot(x - which.x, y - which.y)
  return nodes.sort((a, b) => far(a) - far(b))[0]
}

export function nodeOn(path: Turn[]): Node {
  let node = stage.scene
  for (const turn of path) {
    const next =
      typeof turn === 'number'
        ? node.getComponent(ScrollView)?.getItem(turn)
        : pick(namesakes(node, turn[0]), turn[1])
    if (!next) throw new Error(`${node.name} has no ${typeof turn === 'number' ? `cell ${turn}` : turn[0]}`)
    node = next
  }
  return node
}

export const linksOf = (node: Node) =>
  readMarkup(node.getComponent(RichText)?.string ?? '')
    .filter(({ link }) => link)
    .map(({ text }) => text)

/** The middle of a node, or the first letter of its nth link. */
export function middleOf(node: Node, link?: number): Vec2 {
  const caption = link === undefined ? undefined : linksOf(node)[link]
  for (const { letters, left, top, height, font } of caption ? node.getComponent(RichText)!.paint() : []) {
    const run = letters.find(({ text }) => caption?.startsWith(text))
    if (run) return node.toWorld({ x: left + run.x + font.size / 4, y: top - height / 2 })
  }
  const { x, y, width, height } = node.worldBox
  return { x: x + width / 2, y: y + height / 2 }
}

export function pointOf({ path, link, off }: Place): Vec2 {
  return shifted(middleOf(nodeOn(path), link), off)
}

/** A journey's distances are the views', which shrink in a narrow window. */
export function shifted({ x, y }: Vec2, by: Vec2 = { x: 0, y: 0 }): Vec2 {
  return { x: x + by.x * globals.ViewScaleSmall, y: y + by.y * globals.ViewScaleSmall }
}

/** The node, then all above it. */
export const lineage = (node: Node | null): Node[] => (node ? [node, ...lineage(node.parent)] : [])

export const isClipped = (node: Node, point = middleOf(node)) =>
  lineage(node.parent).some(({ clip }) => clip && !clip.holds(point))

/** Scrolls what lies around the node until it is in view. */
export function reveal(node: Node): void {
  for (const above of lineage(node.parent)) {
    const scroller = above.getComponent(Scroller)
    if (!scroller || !isClipped(node)) continue
    const [from, to] = [above.fromWorld(middleOf(above)), above.fromWorld(middleOf(node))]
    const { x, y } = scroller.offset
    scroller.scrollTo(scroller.vertical ? { y: y + from.y - to.y } : { x: x + to.x - from.x })
  }
}
