import { type Component, frameNamed, Node, type Sprite, type SpriteFrame, timers } from '#engine'
import { BaseUiData, ConsumeId, globals, MoneyId, TAB_HOST } from '../global'
import type { LayoutName, ViewKey, ViewOf, WithData } from '../layouts/names'
import type { ItemTip } from '../view/item/common_itemTips_pop'
import type { view_base } from '../view/view_base'
import { zqx } from '../zqx'
import type { ChatMessage, Push } from './code_base/chat'
import * as alerts from './view_mgr/alerts'
import { Broadcast } from './view_mgr/broadcast'
import { watchTouches } from './view_mgr/click_node'
import { exitViewOf } from './view_mgr/exit_view'
import { Layers } from './view_mgr/layers'
import { type ConnectionMessage, LoadingCircle } from './view_mgr/loading_circle'
import { _getNodes, getNodeFromPath, getScriptFromPath } from './view_mgr/node_paths'
import { Notices } from './view_mgr/notices'
import { type ItemCount, type RewardTip, Tips } from './view_mgr/tips'
import { TouchMask } from './view_mgr/touch_mask'
import { type Shown, Views } from './view_mgr/views'

declare module '../zqx' {
  interface Managers {
    ViewMgr: ViewMgr
  }
}

declare module '../newStore' {
  interface DesignEvents {
    /** The last view has closed. */
    HaveCloseAllUI: undefined
    /** A view has opened or closed. */
    openChat: undefined
    /** The view of that name could not be loaded. */
    viewFailed: string
    /** A tap on the touch mask. */
    ClickMask: undefined
  }
}

type Opening<Name> = WithData<
  Name,
  [callback: Shown<ViewOf<Name>> | null | undefined, zIndex: number | undefined],
  [noTouchStop: boolean, toLoad: boolean, toUi: boolean, key: string]
>

const BOTTOM_VIEWS = ['card_main_sys', 'copy_list_sys', 'welfare_base_sys', TAB_HOST] as const
const FLYING = [1, 2, 36]
const ITEM_TIPS = 'common_itemTips_pop'

/** Opens, finds and closes every view by the name of its layout, and tells the player things. */
export class ViewMgr {
  private readonly layers = new Layers()
  private readonly views = new Views(this.layers)
  private readonly mask = new TouchMask(this.layers)
  private readonly circle = new LoadingCircle()
  private readonly tips = new Tips(this.layers)
  /** Their places among the views. */
  readonly notices = new Notices(this.layers)
  private readonly broadcast = new Broadcast(this.layers, this.notices)
  private maskPic: SpriteFrame | null = null
  /** Open views that hide the map and the main screen. */
  private _showMain = 0
  rewardCallBack: (() => void) | undefined

  /** Views asked for earlier open from now on. */
  init(layerNode: Node): void {
    this.initViewMgr(layerNode)
    this.initMaskPic()
    this.views.openWaiting()
  }

  /** Again after each change of the window's size. */
  initViewMgr(layerNode: Node): void {
    const first = !this.layers.root
    this.layers.fit(layerNode)
    if (!first) return this.notices.renewSoon()
    this.layers.hearMask()
    this.broadcast.load()
    watchTouches(this.layers.get('click_node'))
  }

  // Opening and closing

  /**
   * Opens the view of that name, or shows it again. `data` goes to its `initData`, `key` registers it under another
   * name, `noTouchStop` lets touches through, `toLoad` and `toUi` choose its layer.
   */
  showUI<Name extends LayoutName>(name: Name, ...opening: Opening<Name>): void
  showUI(name: string, ...[callback, zIndex, data, noTouchStop, toLoad, toUi, key]: Opening<string>): void {
    this.views.open({ name, callback, zIndex, data, noTouchStop, toLoad, toUi, key })
  }

  /** False when there is no such view. */
  closeUI(key: ViewKey): boolean {
    return this.views.close(key)
  }

  /** Out of sight until it is shown again. */
  hideUI(key: ViewKey): void {
    const holder = this.views.holder(key)
    if (holder) holder.active = false
  }

  closeAllUI(keepList: readonly string[] = []): void {
    const exit = exitViewOf(zqx.SceneMgr?.getCurMap()?.sceneGroup)
    this.views.closeAll(exit ? [...keepList, exit] : keepList)
  }

  closeAllTipsOrPop(): void {
    this.views.closeWhere((key) => key.includes('pop') || key.includes('_tips'))
  }

  /** For the full reset. */
  closeAllUIContainStatic(): void {
    this.views.closeWhere(() => true)
  }

  delayClose(view: view_base, seconds: number): void {
    timers.once(view, () => view.close(), seconds)
  }

  // Finding

  /** Also while it loads. */
  isUIShow(key: ViewKey): boolean {
    return this.views.holder(key)?.active ?? false
  }
  /** The holder of a view that is open, loading or hidden. */
  isUIExit(key: ViewKey): Node | undefined {
    return this.views.holder(key)
  }
  /** The view's root, once it has loaded. */
  getUIByName(key: ViewKey): Node | null {
    return this.views.root(key)
  }
  getUIJsByName<Name extends LayoutName>(name: Name): ViewOf<Name> | null {
    const root = this.views.root(name)
    const node = root && (root.name === name ? root : zqx.CodeBase.seekNodeByName(root, name))
    return (node?.getComponent(node.name) as ViewOf<Name> | undefined) ?? null
  }
  topUI(): Node | undefined {
    return this.layers.topUI()
  }
  /** The name of the top view when it is another than expected. */
  checkTopUI(expected?: string | readonly string[]): string | undefined {
    const top = this.topUI()?.name
    if (!top || !expected) return undefined
    if (typeof expected === 'string') return top === expected ? undefined : top
    if (top === TAB_HOST && expected.some((name) => name in BaseUiData && this.views.holder(name)))
      return undefined
    return expected.includes(top) || this.views.isStatic(top) ? undefined : top
  }
  getShowUINum(exceptKey?: string): number {
    return this.views.count(exceptKey)
  }
  /** The tab set of the tab host, when that is open under its own name. */
  getComUIChildName(): string | false {
    return this.views.hostTabs() ?? false
  }
  /** A component of the panel in that tab host. */
  getBaseChildUIByName(name: string): Component | null {
    return this.getUIJsByName(TAB_HOST)?.getPreUiJs(name) || null
  }
  /** The root of the first of the bottom bar's views that is shown. */
  isBotUIShow(): Node | undefined {
    const shown = BOTTOM_VIEWS.find((name) => this.isUIShow(name))
    return shown && (this.getUIByName(shown) ?? undefined)
  }
  coversMap(): boolean {
    return this.views.coversMap()
  }
  isCovered(view: Node): boolean {
    return this.layers.isCovered(view)
  }
  getGuideView(): Node {
    return this.layers.get('guide_view')
  }
  getUIView(): Node {
    return this.layers.get('ui_view')
  }
  readonly getNodeFromPath = getNodeFromPath
  readonly getScriptFromPath = getScriptFromPath
  readonly _getNodes = _getNodes

  // The touch mask and the dark mask behind pop-ups

  showMaskBtn(name?: string): void {
    this.mask.show(name)
  }
  hideMaskBtn(name?: string): void {
    this.mask.hide(name)
  }
  forceHideMask(): void {
    this.mask.forceHide()
  }

  isShowMaskBtn(): boolean {
    return this.mask.isUp
  }

  initMaskPic(): void {
    this.maskPic ??= zqx.Game.jsLogin?.atlas?.getSpriteFrame('mask-bg') ?? frameNamed('skin/mask-bg')
  }
  setMaskPic(sprite: Sprite): void {
    if (this.maskPic) sprite.spriteFrame = this.maskPic
    else
      zqx.ResMgr.getSpriteFrameFromNet(`${globals.ResNetPath}common/mask-bg`, (_error, frame) => {
        if (sprite.isValid) sprite.spriteFrame = frame
      })
  }

  // The map and the main screen make room for views that cover them

  hideMain(): void {
    this._showMain += 1
    this.toggleMain()
  }
  showMain(): void {
    this._showMain -= 1
    if (this._showMain <= 0) this.toggleMain()
  }

  /** Again for a map that has just come. */
  toggleMain(): void {
    const shown = this._showMain <= 0
    const map = zqx.SceneMgr?.getCurMap()
    if (shown) map?.showMap()
    else map?.hideMap()
    const main = this.getUIByName('main_sys')
    if (main) main.active = shown
  }

  // Telling the player

  showTips(text?: string, color?: string | number): void {
    this.tips.show(text, color)
  }
  hideTips(): void {
    this.tips.hide()
  }
  showConsumeTips(entry?: RewardTip, color?: string): void {
    this.tips.showReward(entry, color, zqx.CodeBase.getI18nValue(1001111))
  }
  showRewardTips(entry?: RewardTip, color?: string): void {
    this.tips.showReward(entry, color)
  }
  showExpTips(entry?: RewardTip): void {
    this.tips.showExp(entry)
  }
  /** Lets the currencies among these items fly to their purses. */
  setCoinGetInfo(list: readonly ItemCount[]): void {
    this.showCurrsFly(FLYING.filter((currency) => list.some(({ id }) => id === currency)))
  }
  showCurrsFly(ids: readonly number[]): void {
    this.tips.fly(ids)
  }
  showBtnOpenLvTips(btnId: number): void {
    zqx.CodeBase.showBtnOpenTips(btnId)
  }
  showGetItemTips(list?: readonly ItemCount[]): void {
    this.tips.showItems('main_reward_tips', list)
  }
  showGetRwdPop(list: readonly ItemCount[]): void {
    this.showGetItemTips(list)
  }
  showBuyMallSuccTips({ list }: { list?: readonly ItemCount[] }): void {
    if (list?.length) this.showGetRwdPop(list)
  }
  /** What was spent. Some currencies are left to the store, which tells of them as they fall. */
  showConsumeItemTips(list: readonly ItemCount[], fromStore = false): void {
    const told = ConsumeId.map((name) => Number(MoneyId[name]))
    const news = fromStore ? list : list.filter(({ id }) => !told.includes(Number(id)))
    console.log('......显示物品消耗提示', news)
    if (news.length) this.tips.showItems('main_consume_tips', news)
  }

  showBroadcast(push: Push): void {
    this.broadcast.add(push)
  }
  cleanAllBroadcast(): void {
    this.broadcast.forget()
  }
  hideAllBroadcast(): void {
    this.broadcast.clear()
  }
  /** Notices run on unseen until this is taken back. */
  forceHideAllBroadcast(): void {
    this.broadcast.veil(true)
  }
  cancleForceHideBroadcast(): void {
    this.broadcast.veil(false)
  }
  /** The player's own notice runs on unseen. */
  hideSnatchBroadcast(): void {
    this.broadcast.hideOwn()
  }
  getCurShowBroadcast(): ChatMessage | undefined {
    return this.broadcast.current
  }
  /** The notice on show, and those that wait. */
  getBroadcastInfo(): ChatMessage[] {
    return this.broadcast.notices
  }
  /** Those of them with one of these texts that were not saved yet. */
  getAllConvoyInfo(textIds: readonly string[]): ChatMessage[] {
    const { notices, _saveConvoy } = this.broadcast
    return notices.filter((notice) => textIds.includes(String(notice.txtId)) && !_saveConvoy.has(notice))
  }
  setConvoyInfo(notice: ChatMessage): void {
    this.broadcast._saveConvoy.add(notice)
  }
  setBroadcastPos(y?: number): void {
    this.broadcast.setPos(y)
  }

  /** Set from a full reset until the next login. */
  _hideItemFly = false
  hideItemFly(): void {
    this._hideItemFly = true
  }
  showItemFly(): void {
    this._hideItemFly = false
  }

  showLoadingCircle(name?: string): void {
    this.circle.show(name)
  }
  hideLoadingCircle(name?: string): void {
    this.circle.hide(name)
  }
  /** Tells of the connection, in place of the loading circle. */
  showConnection(message: ConnectionMessage): void {
    this.circle.tell(message)
  }
  /** The loading circle itself could not be loaded. */
  circleFailed(): void {
    this.circle.unmask()
  }

  readonly showAlert = alerts.showAlert
  readonly showGoldView = alerts.showGoldView
  readonly showGoldNotEnougthPop = alerts.showGoldNotEnougthPop
  readonly showPriceTips = alerts.showPriceTips
  readonly showNetError = alerts.showNetError
  readonly showNetErrorBackBattle = alerts.showNetErrorBackBattle

  /** The alert for a text alone. */
  popCommonAlert1(describe: string): void {
    this.showAlert({ describe })
  }

  /** Plays an animation above the middle of the window; the node that is answered goes when it ends. */
  showAnime(animId: number, loop?: number, speed?: number): Node {
    const holder = new Node('anime')
    holder.setPosition(globals.WinSize.width / 2, 60 - globals.WinSize.height / 2)
    holder.addChild(zqx.ResMgr.createAnimById(animId, loop, () => holder.destroy(), false, speed))
    this.layers.get('info_view').addChild(holder)
    return holder
  }

  /** Ends the two animations that a holder may carry. */
  _notCardFightTips(holder: { upAnim?: Node | undefined; czAnim?: Node | undefined }): void {
    for (const name of ['upAnim', 'czAnim'] as const) {
      holder[name]?.destroy()
      holder[name] = undefined
    }
  }

  // Views that are opened from everywhere

  showRule(i18Id: number, titleId?: number, underId?: number, txtMid?: boolean): void {
    this.showUI('common_rule_pop', null, 0, { i18Id, titleId, underId, txtMid })
  }
  showGetWay(itemId: number): void {
    this.showUI('common_getway_pop', null, 0, { itemId })
  }
  showRewardGet(itemList: readonly ItemCount[]): void {
    this.showUI('common_get_sys', null, 0, { itemList })
  }
  setGetRewardCallBack(callback: () => void): void {
    this.rewardCallBack = callback
  }
  showItemTips({ data }: { data: ItemTip }): void {
    this.closeUI(ITEM_TIPS)
    this.showUI(ITEM_TIPS, null, 0, data)
  }
  /** `withWay` adds a button to the item's sources; `showWayNow` goes there at once. */
  showItemDetailePop(id: number, withWay?: boolean, showWayNow?: boolean): void {
    const shown: Shown<ViewOf<typeof ITEM_TIPS>> = (view) => {
      if (!withWay) return
      view.setBtnList([{ name: ['获取途径', 'Sources', '획득처'], click: () => view.showWayBotton() }])
      if (showWayNow) view.showWayBotton()
    }
    this.closeUI(ITEM_TIPS)
    this.showUI(ITEM_TIPS, shown, 0, { itemData: { id } })
  }
  showRedBag(data: object): void {
    this.closeUI('friend_redbag_anim')
    this.showUI('friend_redbag_anim', null, 996, data, true)
  }
  showRealNamePop(data: object): void {
    this.showUI('login_real_name_pop', null, 999, data, false, true)
  }

  /** False when the count group is unknown, or used up where that is asked. */
  showBuyCount(count: { id: number }, onlyWhenUsedUp?: boolean): boolean {
    const entry = zqx.CodeBase.getOneTypeCount(count.id)
    if (!entry) {
      console.warn('没有配置id----->', count.id)
      return false
    }
    const usedUp = (entry.today ?? 0) <= 0
    if (onlyWhenUsedUp && !usedUp) return true
    this.showUI('common_count_pop', null, 0, count)
    return !onlyWhenUsedUp
  }
}
