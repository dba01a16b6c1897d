import {
  Button,
  type Component,
  Mask,
  type Node,
  plainText,
  RichText,
  rectHolds,
  Sprite,
  stage,
  type Vec2,
} from '#engine'
import { ScrollView } from '../../src/core/component/scroll_view'
import { Lettering } from '../../src/engine/text/lettering'
import { hits, touchable } from '../../src/engine/touch/hit'
import { zqx } from '../../src/zqx'
import { entryOf, isClipped, lineage, linksOf, middleOf } from './places'

/** Finds nodes below a root. */
export interface Finder {
  says: string
  find(root: Node): Node[]
  /** The link that is meant, in place of the whole node. */
  link?(node: Node): number
}

/** A whole text, a node's name or nickname, a pattern for a text, or what `cell`, `inside` and their like make. */
export type Target = string | RegExp | Finder | Node

const LAYERS = ['scene_view', 'ui_view', 'pop_view', 'info_view', 'anim_view', 'guide_view', 'load_view']

/** In the order of drawing. */
function shownBelow(node: Node, found: Node[] = []): Node[] {
  if (!node.activeInHierarchy || node.opacity === 0) return found
  found.push(node)
  for (const child of node.children) shownBelow(child, found)
  return found
}

export function textOn(node: Node): string {
  const lettering = node.components.find((part: Component) => part instanceof Lettering && part.enabled)
  if (!(lettering instanceof Lettering)) return ''
  return (lettering instanceof RichText ? plainText(lettering.string) : lettering.string).trim()
}

export function finderOf(target: Target): Finder {
  if (typeof target === 'object' && 'says' in target) return target
  const by = (says: string, fits: (node: Node) => boolean): Finder => ({
    says,
    find: (root) => shownBelow(root).filter(fits),
  })
  if (target instanceof RegExp)
    return by(String(target), (node) => !!textOn(node) && target.test(textOn(node)))
  if (typeof target !== 'string') return by(target.name, (node) => node === target)
  // A list's slots are nicknamed 1, 2, 3 …, which would pass for numbers on the screen.
  const nickname = (node: Node) => (node.name === 'scrollview_item' ? undefined : node._nickName?.toString())
  return by(`"${target}"`, (node) => [node.name, nickname(node), textOn(node)].includes(target))
}

// What the player sees

/** The roots of the open views, the topmost last. */
export function viewRoots(): Node[] {
  const layers = zqx.ViewMgr.getUIView().parent!.children.filter(({ name }) => LAYERS.includes(name))
  return layers
    .flatMap((layer) => layer.children.filter(({ name }) => name === 'holder'))
    .flatMap((holder) => holder.children.filter((root) => root.activeInHierarchy))
}

/** The names of the open views, the topmost last; without those that are always there. */
export const views = () =>
  viewRoots()
    .map(({ name }) => name)
    .filter((name) => !/^(main_sys|weather_effect_sys|main_\w+_tips)$/.test(name))

function fillsWindow(node: Node): boolean {
  const { width, height } = node.worldBox
  return width >= stage.window.width - 1 && height >= stage.window.height - 1
}

const keepsTouches = (node: Node | null) => !!node?._touchHearers?.length

function isGround(node: Node): boolean {
  const sprite = node.getComponent(Sprite)
  if (!sprite || sprite.spriteFrame?.name === 'mask-bg' || node.opacity < 255) return false
  // A banner's wash is larger than the window, but cut to the banner.
  return fillsWindow(node) && lineage(node).every((each) => !each.getComponent(Mask) || fillsWindow(each))
}

/** A layout that keeps touches from what lies beneath, and has a ground of its own in place of a dimming mask. */
const isOpaque = (node: Node) =>
  !!node.parts &&
  (keepsTouches(node) || (node.parent?.name === 'holder' && keepsTouches(node.parent))) &&
  !node.child('maskNode') &&
  shownBelow(node).some(isGround)

/** All that is not behind a view that fills the window, also what is scrolled away or beyond the edge. */
export function inFront(): Node[] {
  const all = shownBelow(stage.scene)
  const cover = all.findLast(isOpaque)
  return cover ? all.slice(all.indexOf(cover)) : all
}

export function isInView(node: Node): boolean {
  const { x, y, width, height } = node.worldBox
  const nearTop = { x: x + width / 2, y: y + height - Math.min(height / 2, 20) }
  return [middleOf(node), nearTop].some((point) => rectHolds(stage.visible, point) && !isClipped(node, point))
}

const inReadingOrder = (nodes: Node[]) =>
  nodes
    .map((node) => ({ node, ...middleOf(node) }))
    .sort((a, b) => Math.round(b.y) - Math.round(a.y) || a.x - b.x)
    .map(({ node }) => node)

/** What fits and is not behind a full view, in reading order. */
export function around(target: Target): Node[] {
  const front = new Set(inFront())
  return inReadingOrder(
    finderOf(target)
      .find(stage.scene)
      .filter((node) => front.has(node)),
  )
}

export const seen = (target: Target) => around(target).filter(isInView)

/** What would take a touch at that point away from the node. */
export function coverOf(node: Node, point: Vec2): Node | undefined {
  const taker = touchable(stage.scene).find((each) => !each.passTouches && hits(each, point))
  if (!taker || taker === node || node.holds(taker) || taker.holds(node)) return undefined
  return stage.scene.find((each) => each === taker || each === node) === node ? taker : undefined
}

export const buttonOf = (node: Node) =>
  lineage(node)
    .map((each) => each.getComponent(Button))
    .find(Boolean)

/** A node's name after those of the layouts that it lies in. */
export function nameOf(node: Node): string {
  const [, ...above] = lineage(node.name === 'holder' ? (node.children[0] ?? node) : node)
  const layouts = above.filter(({ parts, name }) => parts && name && name !== 'game').reverse()
  const own = node.name === 'holder' ? node.children[0]?.name : node.name
  return [...layouts.map(({ name }) => name), own || 'a node without a name'].join(' > ')
}

export const textsIn = (root: Node) => inReadingOrder(shownBelow(root).filter(textOn)).map(textOn)

/** The screen in words: for each view its texts, and the names of its buttons and lists. */
export function describeScreen(): string {
  const left = new Set(inFront().filter(isInView))
  const lines = [...viewRoots().reverse(), stage.scene].flatMap((root) => {
    const own = inReadingOrder(shownBelow(root).filter((node) => left.delete(node)))
    const texts = own.filter(textOn).map((node) => JSON.stringify(textOn(node).slice(0, 80)))
    const controls = own.flatMap((node) => {
      const list = node.getComponent(ScrollView)
      if (list) return `${node.name}[${list.getItemLength()}]`
      return node.name && node.name !== 'holder' && node !== root && keepsTouches(node) ? node.name : []
    })
    if (!texts.length && !controls.length) return []
    return `  ${root.name}: ${texts.join(' ')}\n    takes touches: ${[...new Set(controls)].join(', ')}`
  })
  return `On the screen, topmost first:\n${lines.join('\n')}`
}

// Targets

/** The lists that a target names: by the list's node, or by the layout of its cells. */
export const listsNamed = (name: string, root = stage.scene) =>
  shownBelow(root)
    .flatMap((node) => node.getComponent(ScrollView) ?? [])
    .filter((list) => list.node.name === name || list.itemList.includes(name))

export interface CellFinder extends Finder {
  list: string
  index: number
}

/** The cell of a list's entry, from 0. The list is named by its node or by the layout of its cells. */
export function cell(list: string, index: number): CellFinder {
  const find = (root: Node) => listsNamed(list, root).flatMap((each) => each.getItem(index) ?? [])
  return { says: `cell ${index} of ${list}`, list, index, find }
}

/** A target within a node. With a text as the scope: within its row, or else the nearest to that text. */
export function inside(scope: Target, target: Target): Finder {
  const [outer, inner] = [finderOf(scope), finderOf(target)]
  const within = (node: Node) => {
    if (!textOn(node)) return inner.find(node)
    const inView = lineage(node).some(({ name }) => name === 'holder')
    for (const above of lineage(node)) {
      const found = inner.find(above)
      const isRow = entryOf(above) || above.name === 'main_btn_unit'
      if (found.length || isRow || (inView ? above.name === 'holder' : above.parts)) return found
    }
    return []
  }
  return {
    ...inner,
    says: `${inner.says} inside ${outer.says}`,
    find: (root) => outer.find(root).flatMap(within),
  }
}

/** The notices of what was gained. */
export const gains = inside('main_reward_tips', 'notice')

/** One of several that are seen, from 0 in reading order. */
export function nth(target: Target, index: number): Finder {
  const finder = finderOf(target)
  const find = (root: Node) =>
    seen(finder)
      .filter((node) => root.holds(node))
      .slice(index, index + 1)
  return { ...finder, says: `${finder.says} number ${index}`, find }
}

/** A link in a rich text. */
export function link(caption: string): Finder {
  return {
    says: `the link "${caption}"`,
    find: (root) => shownBelow(root).filter((node) => linksOf(node).includes(caption)),
    link: (node) => linksOf(node).indexOf(caption),
  }
}

/** An NPC of the map, by its row. */
export function npc(id: number): Finder {
  const find = () => {
    const node = zqx.SceneMgr.getCurMap()?._npcs.get(id)?.node
    return node?.isValid ? [node.find((part) => !!part.getComponent(Button)) ?? node] : []
  }
  return { says: `NPC ${id}`, find }
}
