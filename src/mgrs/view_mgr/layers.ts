import { Button, type Node, TouchTarget } from '#engine'
import { globals } from '../../global'
import type { view_base } from '../../view/view_base'
import { zqx } from '../../zqx'

/** The layers of views by their place from back to front. */
const ORDER = {
  scene_view: 991,
  ui_view: 992,
  pop_view: 993,
  info_view: 994,
  anim_view: 995,
  guide_view: 996,
  /** Takes all touches while something is about to happen. */
  maskPreNode: 997,
  load_view: 998,
  /** Sees every touch. */
  click_node: 999,
  ndFangChenMiBg: 1000,
} as const

export type LayerName = keyof typeof ORDER

/** These have their own size. */
const OWN_SIZE: LayerName[] = ['click_node', 'ndFangChenMiBg']

/** The layers in which a top view is looked for. */
const SEARCHED = ['load_view', 'pop_view', 'ui_view', 'scene_view'] as const

/** It comes and goes while others are on top. */
const CIRCLE = 'login_reconnect_pop'

/** Keeps sight and touches from the views behind it. */
function covers(holder: Node): boolean {
  const root = holder.children[0]
  const { seeThrough } = (root?.getComponent(root.name) as view_base | null | undefined) ?? {}
  return !!holder.getComponent(TouchTarget) && !seeThrough
}

/** The stack of layers under the view-layer node of the game scene. */
export class Layers {
  /** The view-layer node; undefined until the game scene stands. */
  root: Node | undefined
  private readonly byName = new Map<LayerName, Node>()

  /** Fits the stack to the window. */
  fit(root: Node): void {
    this.root = root
    root.setScale(globals.ViewScaleSmall, globals.ViewScaleSmall)
    root.size = globals.WinSize
    root.zIndex = 990
    globals.ViewLayPos = root.position
    for (const name of Object.keys(ORDER) as LayerName[]) {
      const layer = this.byName.get(name) ?? root.child(name)
      if (!layer) continue
      this.byName.set(name, layer)
      layer.zIndex = ORDER[name]
      if (!OWN_SIZE.includes(name)) layer.size = globals.WinSize
    }
    this.get('maskPreNode').active = false
  }

  get(name: LayerName): Node {
    const layer = this.byName.get(name)
    if (!layer) throw new Error(`The game scene has no layer "${name}"`)
    return layer
  }

  /** Where a view goes by its name and the opener's wishes. */
  of(name: string, toLoad?: boolean, toUi?: boolean): Node {
    if (name === 'weather_effect_sys') return this.get('scene_view')
    if (toUi) return this.get('ui_view')
    if (toLoad || name.includes('login')) return this.get('load_view')
    if (name.includes('_tips')) return this.get('info_view')
    if (name.includes('_anim')) return this.get('anim_view')
    if (name.includes('_scene')) return this.get('scene_view')
    return this.get('ui_view')
  }

  /** The root of the frontmost view; tips, overlays and the guide are none. */
  topUI(): Node | undefined {
    for (const name of SEARCHED) {
      const holder = this.get(name).children.findLast((each) => each.isValid && each.active)
      if (holder?.children[0]) return holder.children[0]
    }
    return undefined
  }

  /** The roots of the views that the player deals with, from front to back: down to the first that covers the others. */
  frontViews(): Node[] {
    const found: Node[] = []
    for (const name of SEARCHED) {
      for (const holder of [...this.get(name).children].reverse()) {
        const root = holder.children[0]
        if (!holder.active || !root || root.name === CIRCLE) continue
        found.push(root)
        if (covers(holder)) return found
      }
    }
    return found
  }

  /** Whether another view lies over that one, or will once it has loaded. */
  isCovered(view: Node): boolean {
    for (const name of SEARCHED) {
      for (const holder of [...this.get(name).children].reverse()) {
        const root = holder.children[0]
        if (root === view) return false
        if (holder.isValid && holder.active && root?.name !== CIRCLE && covers(holder)) return true
      }
    }
    return false
  }

  /** What the guide shows over all of them. */
  guides(): readonly Node[] {
    return this.get('guide_view').children
  }

  /** False for the layers of tips, overlays and the guide. */
  holdsViews(layer: Node | null): boolean {
    return SEARCHED.some((name) => this.get(name) === layer)
  }

  /** A tap on the touch mask is told to whoever put it up. */
  hearMask(): void {
    const mask = this.get('maskPreNode')
    const button = mask.getComponent(Button) ?? mask.addComponent(Button)
    button.node.on('click', () => zqx.NewStore.triggerDesignListener('ClickMask'))
  }
}
