import {
  fadeIn,
  guarded,
  instantiate,
  type Label,
  Node,
  type Prefab,
  Sprite,
  scaleTo,
  sequence,
  together,
} from '#engine'
import { BaseComponent } from '../core/component/base_component'
import { Dimming } from '../core/component/dimming'
import { ToPageEdges } from '../core/component/page_edges'
import { Pending } from '../core/component/pending'
import { RenderBatchLayerParent } from '../core/component/render_batch'
import { coverParent } from '../core/cover_parent'
import { isBattleUnderWay } from '../entity/ask_battle'
import { globals, TAB_HOST } from '../global'
import { type LayoutName, lacksView, layoutNamed, type ViewOf, type WithData } from '../layouts/names'
import type { OpenData } from '../mgrs/code_base/navigation'
import { PageIsOld } from '../mgrs/code_base/new_version'
import { LOADING_FAILED } from '../mgrs/code_base/offer_again'
import { refuse, text } from '../mgrs/code_base/say'
import type { RedCall } from '../mgrs/redpoint_mgr'
import { zqx } from '../zqx'

/** These two leave the touch block and the guide alone. */
const CIRCLE = 'login_reconnect_pop'
const GUIDE = 'guide_sys'

/** A sub-view's way from `addUI` into the view. */
export type Added<View = view_base> = (component: View, node: Node, tag?: unknown) => void

type Adding<Name> = WithData<
  Name,
  [
    callback: Added<ViewOf<Name>> | null | undefined,
    zIndex: number | undefined,
    parent: Node | undefined,
    tag: unknown,
  ]
>

/** The tab host, as the views inside it use it. */
interface TabHost extends view_base {
  setSpTitle(title: string): void
  setName(name: string): void
  setUiBgs(name: string): void
}

/**
 * The base of every screen and pop-up. `initData` keeps the data, `initWidget` listens and draws; then come the
 * opener's callback and, in the end, `close`. The fields below are set by the layout.
 */
export class view_base extends BaseComponent {
  /** The view is stretched to the window. */
  winFull = false
  /** A dark mask lies behind the view. */
  winMask = false
  /** A tap outside closes the view, or calls `touchMask`. */
  switch = false
  /** The view has no ground of its own: the one below it stays in sight. */
  seeThrough = false
  /** While the view is there, the map and the main screen are not. */
  hideMain = false
  /** Closing the view closes the tab host around it. */
  closeUIBase = false
  /** The node that pops up when the view opens. */
  popupNode: Node | undefined
  /** What plays in the view: a tap outside first brings its end. */
  act: { hurry(): boolean } | undefined
  /** Height of the broadcast bar while the view is on top; 0 leaves it where it is. */
  broadCastPosY = 0
  /** The background picture, and the sprites that show it. */
  txtUiBgName = ''
  spUiBgs: Sprite[] = []
  /** Says that a tap outside closes the view. */
  txtUnderCloseTips: Label | undefined
  /** Layouts that come behind and in front of the view's own when it loads; names belong in `needs` too. */
  downPrefabs: readonly (Prefab | string)[] = []
  prefabs: readonly (Prefab | string)[] = []
  /** Animations and texts are drawn after the pictures. */
  renderBatch = false

  /** The key under which the view manager knows the view, when it is not the name. */
  _uiKey: string | undefined
  /** Cleared in `initData`, the mask takes touches but shows nothing. */
  protected _maskShow = true
  protected maskNode: Node | undefined

  /** Sub-views by name. */
  private readonly _nodes = new Map<string, Node>()
  private readonly _prefabNodes = new Map<string, Node>()
  /** Requests of `addUI` that are still wanted. */
  private readonly _viewids = new Set<number>()
  private _viewcount = 0
  private readonly _rpListener: [key: number, id: number | undefined][] = []

  private _gotoBack = false
  private _backViewId: number | undefined
  private _backData: OpenData | undefined

  /** Keeps the opener's data, and no more: the view is not in the scene yet. */
  initData(_data?: unknown): void {}
  /** What a tap outside does in place of closing. */
  touchMask?(): void

  override onLoad(): void {
    if (this.winFull) this.fullWin()
    if (this.winMask) this.createMask()
    if (this.switch) this.touchClose()
    if (this.popupNode) this.showPopupAction()
    for (const prefab of this.downPrefabs) this.addPrefab(prefab, -1)
    for (const prefab of this.prefabs) this.addPrefab(prefab)
    if (this.renderBatch) this.node.addComponent(RenderBatchLayerParent)
    this.initWidget()
    this.delayFunction(() => this._showUiBgs(), 0.1)
    const { name } = this.node
    if (name === GUIDE) zqx.Game?.delayCanTouch(1)
    else if (name !== CIRCLE) zqx.Game?.canTouch()
  }

  override onEnable(): void {
    if (this.hideMain) zqx.ViewMgr.hideMain()
  }

  override onDisable(): void {
    if (this.hideMain) zqx.ViewMgr.showMain()
  }

  override cleanUp(): void {
    super.cleanUp()
    for (const [key, id] of this._rpListener.splice(0).reverse()) zqx.RPMgr?.removeRPListener(key, id)
    if (this.node.name === TAB_HOST)
      for (const name of this._nodes.keys()) zqx.CodeBase.addUIActionLog(2, name)
  }

  override onDestroy(): void {
    if (this._gotoBack && this._backViewId) {
      zqx.CodeBase.openDesignatedUI(this._backViewId, this._backData ?? {})
    }
  }

  /** The player deals with a battle or another view. What runs or counts down by itself in this one waits. */
  protected get isCovered(): boolean {
    return isBattleUnderWay() || zqx.ViewMgr.isCovered(this.node)
  }

  // Opening

  protected fullWin(): void {
    this.node.size = globals.WinSize
    coverParent(this.node)
  }

  protected createMask(): void {
    const mask = this._mask()
    if (!this._maskShow) return
    const sprite = mask.addComponent(Sprite)
    sprite.sizeMode = 0
    zqx.ViewMgr.setMaskPic(sprite)
    mask.addComponent(Dimming)
  }

  protected touchClose(): void {
    this._mask().on('touch-start', () => this.didClickMask())
    if (this.txtUnderCloseTips) this.txtUnderCloseTips.string = text(1001055)
  }

  protected didClickMask(): void {
    // Without a dark mask the same touch also reaches what lies beneath the view.
    if (!this.winMask && this.maskNode) this.maskNode.passTouches = true
    if (this.act?.hurry()) return
    if (this.touchMask) this.touchMask()
    else this.close()
  }

  protected showPopupAction(): void {
    if (!this.popupNode) return
    this.popupNode.opacity = 0
    this.popupNode.runAction(sequence(together(scaleTo(0.1, 1.1), fadeIn(0.2)), scaleTo(0.05, 1)))
  }

  private _mask(): Node {
    if (this.maskNode) return this.maskNode
    const mask = new Node('maskNode')
    mask.setAnchor(0, 1)
    mask.size = this.node.size
    coverParent(mask)
    mask.addComponent(ToPageEdges)
    this.node.addChild(mask, -1)
    this.maskNode = mask
    return mask
  }

  // Closing

  close(): void {
    if (!this.node?.isValid) return
    const host = this.closeUIBase && this._tabHost()
    if (host) host.close()
    else this._close()
    const { name } = this.node
    if (name === CIRCLE) return
    if (name !== GUIDE) zqx.GuideMgr?.checkGuide()
    zqx.Game?.delayCanTouch()
  }

  /** The guard of a request whose answer ends the view. A refusal leaves it open. */
  protected closing(): Pending {
    return new Pending(this, (how) => how === 'refused' || this.close())
  }

  /** Leaves the view in place, out of sight. */
  hide(): void {
    zqx.ViewMgr.hideUI(layoutNamed(this._uiKey || this.node.name))
  }

  /** A view that the view manager doesn't know, such as a sub-view, ends by itself. */
  private _close(): void {
    if (!zqx.ViewMgr.closeUI(layoutNamed(this._uiKey || this.node.name))) this.node.destroy()
  }

  // The view that opens when this one goes

  setBackViewData(data?: { initData?: BackView } & BackView): void {
    this._gotoBack = true
    if (data) ({ backViewId: this._backViewId, backData: this._backData } = data.initData ?? data)
  }

  setCanGoBack(canGoBack: boolean): void {
    this._gotoBack = canGoBack
  }

  // Sub-views

  /** Loads a sub-view into this view; gives the id by which the request can be cancelled. */
  addUI<Name extends LayoutName>(name: Name, ...adding: Adding<Name>): number
  addUI(name: LayoutName, ...[callback, zIndex = 0, parent, tag, data]: Adding<string>): number {
    const id = this._viewcount++
    this._viewids.add(id)
    zqx.ViewMgr.showLoadingCircle()
    zqx.ResMgr.loadPref(name, (error, node) => {
      zqx.ViewMgr.hideLoadingCircle()
      const wanted = this._viewids.delete(id) && this.isValid
      if (error && !lacksView(name)) {
        console.error(`${this.node.name}: the sub-view ${name} could not be loaded`, error)
        if (wanted && !(error instanceof PageIsOld)) refuse(LOADING_FAILED)
      }
      if (!node) return wanted && this.uiFailed?.(name)
      if (!wanted) return node.destroy()
      const component = node.getComponent(name) as view_base
      const filled = guarded(`${name}: its data failed`, () => {
        component?.initStartData?.(data)
        component?.initData?.(data)
      })
      if (filled) (parent ?? this.node).addChild(node, zIndex)
      if (!filled || component?.isBroken) {
        node.destroy()
        return this.uiFailed?.(name)
      }
      this._nodes.set(name, node)
      if (this.node.name === TAB_HOST) zqx.CodeBase.addUIActionLog(1, name)
      callback?.(component, node, tag)
    })
    return id
  }

  /** Comes before `initData` in a view that is opened inside another. */
  initStartData?(data: unknown): void

  /** Hears that a sub-view could not be loaded or built. */
  uiFailed?(name: string): void

  endAddUI(ids: readonly number[]): void {
    for (const id of ids) this._viewids.delete(id)
  }

  removeUI(name: string, node = this._nodes.get(name)): void {
    if (!node) return
    node.destroy()
    // The next one of that name may be there already.
    if (this._nodes.get(name) === node) this._nodes.delete(name)
    if (this.node.name === TAB_HOST) zqx.CodeBase.addUIActionLog(2, name)
  }

  addPrefab(prefab: Prefab | string, zIndex = 0): Node {
    const node = instantiate(prefab)
    this._prefabNodes.set(node.name, node)
    this.node.addChild(node, zIndex)
    return node
  }
  getPrefab(name: string): Node | undefined {
    return this._prefabNodes.get(name)
  }

  // Red points

  /** The listener goes with the view. */
  addRPListener(key: number, callback?: RedCall | null, node?: Node, count?: Label): void {
    this._rpListener.push([key, zqx.RPMgr.addRPListener(key, callback, node, count)])
  }

  // Parts of the view

  getChild(name: string): Node | null {
    return this.seekNodeByName(this.node, name)
  }
  seekChild(node: Node, name: string): Node | null {
    return this.seekNodeByName(node, name)
  }

  /** Backgrounds have no language. */
  setUiBgs(name: string): void {
    this.txtUiBgName = name
    this._showUiBgs()
  }

  private _showUiBgs(): void {
    if (!this.txtUiBgName) return
    for (const sprite of this.spUiBgs) this.autoSetSprite(sprite, `uibg/${this.txtUiBgName}`, undefined, true)
  }

  // The tab host around this view

  setUiBaseTitle(title: string): void {
    this._tabHost()?.setSpTitle(title)
  }
  /** For a panel that has no function button to be named after. */
  setUiBaseName(name: string): void {
    this._tabHost()?.setName(name)
  }
  setUiBaseBgs(name: string): void {
    this._tabHost()?.setUiBgs(name)
  }
  setUiBaseCanGoBack(canGoBack: boolean): void {
    this._tabHost()?.setCanGoBack(canGoBack)
  }

  private _tabHost(): TabHost | null {
    return (this.seekParentByName(this.node, TAB_HOST)?.getComponent(TAB_HOST) as TabHost) ?? null
  }
}

interface BackView {
  backViewId?: number
  backData?: OpenData
}
