import { component, type Node, ref, Sprite, Widget } from '#engine'
import { HeaderTitle } from '../../core/component/header_title'
import { folder } from '../../core/component/picture_paths'
import { Balance, CORNERS, Footer, FullView, Purse } from '../../core/kit'
import { BaseUiData } from '../../global'
import type { TabSet } from '../../global/tab_sets'
import { layoutNamed } from '../../layouts/names'
import type { OpenData } from '../../mgrs/code_base/navigation'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { namePicture } from './button_picture'
import { openRecharge, openShop } from './open_ways'
import { uibase_btn_unit } from './uibase_btn_unit'

declare module '../../layouts/names' {
  interface Called {
    common_uibase_sys: common_uibase_sys
  }
}

declare module '../../newStore' {
  interface DesignEvents {
    /** A panel deals in another currency than gold and coins. */
    buyIcon: { costtype: number }
  }
}

export const layout = (
  <FullView
    fields={{ spUiBgs: [ref('spUiBg', Sprite)] }}
    beside={
      <node cover>
        <node centerX={0} top={43} use={component(HeaderTitle)}>
          <sprite name="spTitle" scale={0.7} />
        </node>
        <Footer name="ndUnder" />
        <prefab is="uibase_btn_unit" name="uibase_btn_unit" left={0} right={0} bottom={0} />
        <node name="ndFull" cover />
      </node>
    }
  >
    <sprite name="spUiBg" left={-12} right={-12} top={-18} bottom={-12} />
    <row right={0} top={0} gap={20}>
      <Purse name="third" label="txtThird" currency={0} decimals={0} hidden />
      <Purse is="cur-coin" currency={2} click="clickAddGold" />
      <Purse is="cur-diamond" currency={1} click="clickAddDiamond" />
    </row>
    <node name="ndPanel" left={0} right={0} top={60} bottom={130} />
  </FullView>
)

/** The purses of these are always there. */
const GOLD_AND_COINS = [1, 2]

const OUTFITS = 'common_skin_sys'
const OUTFIT_MONEY = 6

/** Seconds for a new panel to appear in place of another. */
const CHANGE = 0.12

/** Kept by a close callback, the container stays open. */
const STAY = 1

/** What a panel gets. */
export interface PanelData {
  /** What the container was opened with. */
  initData: OpenData
  args: number | undefined
  /** The tab's place in the tab set. */
  openId: number
}

/** Shows the panels of a tab set, one at a time, with the player's money above and the tabs below. */
export class common_uibase_sys extends view_base {
  private readonly strip = this.part('uibase_btn_unit', uibase_btn_unit)
  private readonly third = this.part('third', Balance)
  private readonly btnBack = this.part('btnBack')

  private key = ''
  private tabs: TabSet = { list: [] }
  private openData: OpenData = {}
  private chosen = 0
  /** The tab whose panel was asked for last, and that of the panel on show. */
  private wanted: number | undefined
  private current: number | undefined
  private panel: Node | undefined
  /** Panels on their way; each of them keeps touches away. */
  private readonly coming: string[] = []
  private closeCallBack: (() => unknown) | undefined

  override initData(data: OpenData = {}): void {
    this.openData = data
    this.key = String(data.ComBaseId ?? '')
    this.chosen = data.goData || data.chooseNum || 0
    this.broadCastPosY = Number(data.BroadCastPosY ?? 0)
    this.setBackViewData(data)
    const tabs = BaseUiData[this.key]
    if (tabs) this.tabs = tabs
    else console.error(`common_uibase_sys: there is no tab set "${this.key}"`)
    // Who is led here from another tab set may bring a tab that this one lacks.
    if (!this.tabs.list[this.chosen]) this.chosen = 0
  }

  override initWidget(): void {
    this.addStateLister(({ costtype }) => this.showThird(costtype), 'buyIcon')
    const { list, hideUnderBtn, hideUnderBg, hideBtnClose, fullUI } = this.tabs
    if (!hideUnderBtn) return this.strip.initData(list, this.chosen, (tab) => this.chooseRightBtn(tab))
    this.shown('ndUnder', false)
    this.strip.node.active = !hideUnderBg
    this.part('ndPanel', Widget).bottom = CORNERS
    // Such a panel may use the container's way back.
    if (fullUI) this.btnBack.zIndex = 1
    this.btnBack.active = !hideBtnClose
    this.chooseRightBtn(this.chosen)
  }

  override cleanUp(): void {
    super.cleanUp()
    for (const name of this.coming.splice(0)) zqx.ViewMgr.hideMaskBtn(name)
  }

  // Panels

  /** As a tap on the tab would. */
  chooseTab(index = 0): void {
    this.strip.chooseBtn(index)
  }

  chooseRightBtn(index: number): void {
    const tab = this.tabs.list[index]
    if (!tab) return
    const { panelUI, args } = tab
    this.showFrame(index)
    this.wanted = index
    this.coming.push(panelUI)
    zqx.ViewMgr.showMaskBtn(panelUI)
    const data: PanelData = { initData: this.openData, args, openId: index }
    this.addUI(
      layoutNamed(panelUI),
      (view, node) => this.showPanel(view, node, index),
      0,
      this.place,
      index,
      data,
    )
  }

  private get place(): Node {
    const { floorTop, fullUI } = this.tabs
    return floorTop ? this.node : this.part(fullUI ? 'ndFull' : 'ndPanel')
  }

  private showPanel(view: view_base | null, node: Node, index: number): void {
    this.arrived(node.name)
    // Another tab was chosen meanwhile.
    if (index !== this.wanted) return this.removeUI(node.name, node)
    if (this.panel) {
      view?.fadeIn(CHANGE)
      this.removeUI(this.panel.name, this.panel)
    }
    this.panel = node
    this.current = index
  }

  /** The panel before it stays with its tab: the player can choose the other one again, and always go back. */
  override uiFailed(name: string): void {
    this.arrived(name)
    this.btnBack.active = true
    if (this.tabs.list[this.wanted ?? -1]?.panelUI !== name) return
    this.wanted = this.current
    this.strip.mark(this.current)
    this.showFrame(this.current)
  }

  private arrived(name: string): void {
    this.coming.splice(this.coming.indexOf(name), 1)
    zqx.ViewMgr.hideMaskBtn(name)
  }

  getComBaseKey(): string {
    return this.key
  }
  /** A component of the panel; false while there is no panel. */
  getPreUiJs(name: string) {
    return this.panel?.isValid ? this.panel.getComponent(name) : false
  }
  getUINode(): Node | undefined {
    return this.panel
  }

  /** Whether the table offers that tab now. */
  getBtnActiveShow(index: number): boolean {
    const { hide, activity, showBtnFun } = this.tabs.list[index] ?? {}
    if (hide || (activity && !zqx.DataMgr.getDataInst('Active').isActivityShow(activity))) return false
    if (!showBtnFun) return true
    const model = zqx.DataMgr.getDataInst(showBtnFun.DataName)
    const ask: unknown = model && Reflect.get(model, showBtnFun.FuncName)
    return typeof ask === 'function' && !!ask.call(model, model)
  }

  // The frame

  /** The name of the tab, until the panel sets a title. One that fills the window has its own. */
  private showFrame(index = -1): void {
    const { panelUI, btnId = 0 } = this.tabs.list[index] ?? {}
    this.showThird(panelUI === OUTFITS ? OUTFIT_MONEY : 0)
    const row = this.tabs.fullUI ? undefined : Config('buttonsort')?.[btnId]
    this.write('txtTitle', zqx.CodeBase.textIfAny(row, 'name'))
    this.picture('spTitle', namePicture(row))
  }

  setSpTitle(name: string): void {
    if (!name) return
    this.write('txtTitle', '')
    this.picture('spTitle', folder('titleName') + name)
  }

  setName(name: string): void {
    this.write('txtTitle', name)
  }

  private showThird(currency: number): void {
    const shown = currency > 0 && !GOLD_AND_COINS.includes(currency)
    this.third.node.active = shown
    if (shown) this.third.showCurrency(currency)
  }

  _updateSkinCount(count: number | string): void {
    this.write('txtThird', count)
  }

  clickAddDiamond(): void {
    openRecharge()
  }
  clickAddGold(): void {
    openShop()
  }

  /** Asked before the container closes; with the answer 1 it stays. */
  setCloseCallBack(callback: (() => unknown) | undefined): void {
    this.closeCallBack = callback
  }

  override close(): void {
    if (this.closeCallBack?.() !== STAY) super.close()
  }
}
