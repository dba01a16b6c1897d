import { EditBox, guarded, Node, TouchTarget } from '#engine'
import { PageWideTouch } from '../../core/component/page_edges'
import { coverParent } from '../../core/cover_parent'
import { globals, TAB_HOST } from '../../global'
import { lacksView, layoutNamed } from '../../layouts/names'
import type { view_base } from '../../view/view_base'
import { zqx } from '../../zqx'
import { PageIsOld } from '../code_base/new_version'
import { LOADING_FAILED } from '../code_base/offer_again'
import { refuse } from '../code_base/say'
import type { Layers } from './layers'

/** Gets the view's component and its root. */
export type Shown<View = view_base> = (view: View, root: Node) => void

export interface OpenRequest {
  name: string
  callback?: Shown | null | undefined
  zIndex?: number | undefined
  data?: unknown
  /** Touches that the view doesn't take reach what lies beneath. */
  noTouchStop?: boolean | undefined
  toLoad?: boolean | undefined
  toUi?: boolean | undefined
  key?: string | undefined
}

const CIRCLE = 'login_reconnect_pop'
const GUIDE = 'guide_sys'

/** Views that stay when the others are closed, and don't count. */
const STATIC = ['main_sys', 'weather_effect_sys', 'main_reward_tips']

/** Who opens a view at this height wants it below all others. */
const BELOW_VIEWS = -999

/** Ways without tabs have an empty key. */
const keyOfRequest = ({ name, key }: OpenRequest) => key || name

/** The open views by key, from the request to open one until it is closed. */
export class Views {
  /** In the order in which they were opened. */
  private readonly _views = new Map<string, Node>()
  /** Requests from before the layers stood; one is open at a time. */
  private readonly _saveViews: OpenRequest[] = []
  /** Holders of views that keep touches from what lies beneath. */
  private readonly covering = new WeakSet<Node>()

  constructor(private readonly layers: Layers) {}

  openWaiting(): void {
    if (this._saveViews[0]) this.open(this._saveViews[0])
  }

  open(request: OpenRequest): void {
    const { name, callback } = request
    const key = keyOfRequest(request)
    if (lacksView(name)) return
    if (!this.layers.root) {
      this._saveViews.push(request)
      return
    }
    const open = this._views.get(key)
    if (!open) return this.load(request, key)
    open.active = true
    if (open.parent) open.parent.active = true
    const root = open.children[0]
    if (root) callback?.(root.getComponent(name) as view_base, root)
  }

  /** The holder keeps the view's place, and touches from what lies beneath, until the view is there. */
  private load(request: OpenRequest, key: string): void {
    const { name, zIndex = 0, toLoad, toUi } = request
    const holder = new Node('holder')
    holder.setAnchor(0, 1)
    holder.size = globals.WinSize
    holder.addComponent(TouchTarget)
    holder.addComponent(PageWideTouch)
    coverParent(holder)
    this._views.set(key, holder)
    if (!request.noTouchStop) this.covering.add(holder)
    if (zIndex === BELOW_VIEWS) this.layers.get('ui_view').addChild(holder, -1)
    else this.layers.of(name, toLoad, toUi).addChild(holder, zIndex)
    zqx.ViewMgr.showLoadingCircle(name)
    zqx.ResMgr.loadPref(layoutNamed(name), (error, root) => {
      zqx.ViewMgr.hideLoadingCircle(name)
      if (root && holder.isValid) return this.show(request, holder, root)
      root?.destroy()
      if (error) console.error('showUI ERROR: ', name, error)
      // Nobody misses a loading circle that came too late.
      else if (name !== CIRCLE) console.warn('showUI ERROR: ', name, 'closed while it was loading')
      // Closed meanwhile, and perhaps opened again: then the key belongs to another holder.
      if (this._views.get(key) !== holder) return
      holder.destroy()
      this._views.delete(key)
      if (name === CIRCLE) zqx.ViewMgr.circleFailed()
      else if (error && !(error instanceof PageIsOld)) refuse(LOADING_FAILED)
      zqx.NewStore.triggerDesignListener('viewFailed', name)
    })
  }

  private show(request: OpenRequest, holder: Node, root: Node): void {
    const { name, callback, data, noTouchStop, key } = request
    const view = root.getComponent(name) as view_base
    if (view) {
      if (!guarded(`${name}: its data failed`, () => view.initData?.(data))) return this.drop(request, root)
      // Its data may have made it close.
      if (!holder.isValid) return root.destroy()
      zqx.ViewMgr.setBroadcastPos(view.broadCastPosY)
      view._uiKey = key
    }
    if (noTouchStop) holder.getComponent(TouchTarget)?.destroy()
    holder.addChild(root)
    if (view?.isBroken) return this.drop(request, root)
    if (view?.winMask) this.covering.add(holder)
    // Words that are being typed would lie across it. The circle comes with any layout that loads.
    if (this.covering.has(holder) && name !== CIRCLE) EditBox.leaveFor(holder)
    zqx.CodeBase.addUIActionLog(1, name)
    zqx.NewStore.triggerDesignListener('openChat')
    callback?.(view, root)
  }

  /** A view that failed does not stay half built. */
  private drop(request: OpenRequest, root: Node): void {
    root.destroy()
    this.close(keyOfRequest(request))
    zqx.NewStore.triggerDesignListener('viewFailed', request.name)
  }

  close(key: string): boolean {
    const found = this.keyOf(key)
    if (!found) return false
    const shown = this.root(found)?.name
    this._views.get(found)!.destroy()
    this._views.delete(found)
    if (this.count() === 0) zqx.NewStore.triggerDesignListener('HaveCloseAllUI')
    zqx.NewStore.triggerDesignListener('openChat')
    // Under the name that its opening had; what never came was not opened.
    if (shown) zqx.CodeBase.addUIActionLog(2, shown)
    if (this._saveViews.length) {
      if (keyOfRequest(this._saveViews[0]!) === key) this._saveViews.shift()
      this.openWaiting()
    }
    zqx.ViewMgr.setBroadcastPos()
    return true
  }

  /** Closes from the newest to the oldest what the test picks. Who leaves so goes elsewhere, not back. */
  closeWhere(picks: (key: string) => boolean): void {
    for (const key of this.keys.reverse().filter(picks)) {
      const root = this.root(key)
      ;(root?.getComponent(root.name) as view_base | null | undefined)?.setCanGoBack?.(false)
      this.close(key)
    }
  }

  closeAll(keepList: readonly string[] = []): void {
    const tabs = this.hostTabs()
    this.closeWhere(
      (key) =>
        !STATIC.includes(key) &&
        !keepList.includes(key) &&
        !(key === TAB_HOST && tabs && keepList.includes(tabs)),
    )
  }

  holder(key: string): Node | undefined {
    return this._views.get(key)
  }

  /** Nothing while the view is still loading. */
  root(key: string): Node | null {
    const found = this.keyOf(key)
    return (found && this._views.get(found)?.children[0]) || null
  }

  get keys(): string[] {
    return [...this._views.keys()]
  }

  /** The static views and the strip of spent items are no open views to the player. */
  count(exceptKey?: string): number {
    return this.keys.filter(
      (key) => !STATIC.includes(key) && key !== 'main_consume_tips' && key !== exceptKey,
    ).length
  }

  /** Some view keeps the player's touches from the map; tips, overlays and the guide don't count. */
  coversMap(): boolean {
    return [...this._views].some(
      ([key, holder]) =>
        this.covering.has(holder) &&
        holder.active &&
        this.layers.holdsViews(holder.parent) &&
        ![...STATIC, CIRCLE, GUIDE].includes(key),
    )
  }

  isStatic(name: string): boolean {
    return STATIC.includes(name)
  }

  /** The tab set in the tab host that is open without a key of its own. */
  hostTabs(): string | undefined {
    const host = this._views.get(TAB_HOST)?.children[0]?.getComponent(TAB_HOST) as TabHost | null | undefined
    return host?.getComBaseKey?.()
  }

  /** The key itself, or that of the tab host that shows the tab set. */
  private keyOf(key: string): string | undefined {
    if (this._views.has(key)) return key
    return key && this.hostTabs() === key ? TAB_HOST : undefined
  }
}

interface TabHost extends view_base {
  getComBaseKey?(): string
}
