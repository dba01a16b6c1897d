import { Axis, HorizontalDirection, instantiate, Layout, type Node, type Rect, rotateTo } from '#engine'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { main_btn_unit } from './main_btn_unit'

export const layout = (
  <node width={96} needs={['main_btn_unit']}>
    <grid name="pnlBtns" anchor={[0, 1]} gap={[32, 0]} />
  </node>
)

const LOOK_AGAIN = 1

/** The function buttons of one place on the screen, in the order of their table. */
export class main_btns_unit extends view_base {
  /** The place. */
  posType = 1
  /** More buttons than these begin another column, towards the middle of the window. */
  perColumn = 99
  atRight = false
  /** Room between the buttons of a column, for their countdowns. */
  gap = 0
  /** The button that folds some of the others away, and the function that unlocks it. */
  ndFoldBtn: Node | undefined
  numFoldBtnId = 0
  /** Seconds that the fold button turns, and its angles. */
  numFoldTime = 0.2
  numFoldRotate = -90
  numUnfoldRotate = 0

  private readonly pnlBtns = this.part('pnlBtns')
  private readonly _jsBtns = new Map<number, main_btn_unit>()
  private _btnIds: number[] = []
  private _closeBtnIds: number[] = []
  private _showState = true
  private readonly rearrange = () => {
    this.arrange()
    zqx.ViewMgr.notices.renewSoon()
  }

  override initWidget(): void {
    const model = zqx.DataMgr.getDataInst('MainBtn')
    const rows = Object.entries(model.getPosBtnCfgs(this.posType))
    rows.sort(([, a], [, b]) => (a.order ?? 0) - (b.order ?? 0))
    this._btnIds = rows.map(([id]) => Number(id))
    const open = model.getOpenBtnIds(this._btnIds)
    this._closeBtnIds = model.getCloseBtnIds(this._btnIds, open)
    this.showFoldButton()
    this.arrange()
    for (const id of model.getShowBtnIds(open, this._closeBtnIds)) {
      this.addListFunc(() => this.show(id, open.includes(id)))
    }
    this.setListFunc(true)
    this.schedule(() => this.lookAgain(), LOOK_AGAIN)
  }

  getBtnNd(id: number): Node | undefined {
    return this._jsBtns.get(id)?.node
  }

  /** The buttons that are there now, in their order. */
  get shownButtons(): main_btn_unit[] {
    return this._btnIds.flatMap((id) => this._jsBtns.get(id) ?? []).filter(({ node }) => node.active)
  }

  /** Where their pictures and words are, in the window. */
  get seenBoxes(): Rect[] {
    return this.shownButtons.flatMap(({ seenBoxes }) => seenBoxes)
  }

  /** At the start, and whenever a button has come, gone or changed its mark. */
  protected arrange(): void {
    const grid = this.part('pnlBtns', Layout)
    grid.startAxis = Axis.vertical
    grid.perLine = this.perColumn
    grid.spacingY = this.gap
    grid.horizontalDirection = HorizontalDirection[this.atRight ? 'rightToLeft' : 'leftToRight']
    this.pnlBtns.anchorX = this.atRight ? 1 : 0
    this.pnlBtns.x = (this.atRight ? 0.5 : -0.5) * this.node.width
  }

  private show(id: number, open: boolean): void {
    const button = this._jsBtns.get(id) ?? this.add(id)
    button.setOpenShow(open)
    button.setUnfoldShow(this.isUnfolded(id))
  }

  private add(id: number): main_btn_unit {
    const node = instantiate('main_btn_unit')
    const button = node.getComponent(main_btn_unit)!
    this._jsBtns.set(id, button)
    button.changed = () => this.scheduleOnce(this.rearrange)
    this.pnlBtns.addChild(node, this._btnIds.indexOf(id))
    button.setData(id, zqx.DataMgr.getDataInst('MainBtn').getPosBtnCfgs(this.posType)[id]!)
    return button
  }

  /** Buttons that lock again hide themselves. */
  private lookAgain(): void {
    const open = zqx.DataMgr.getDataInst('MainBtn').getOpenBtnIds(this._closeBtnIds)
    this._closeBtnIds = this._closeBtnIds.filter((id) => !open.includes(id))
    for (const id of open) this.show(id, true)
    this.showFoldButton()
  }

  // Folding

  private showFoldButton(): void {
    if (!this.ndFoldBtn || !this.numFoldBtnId) return
    this.ndFoldBtn.active = zqx.CodeBase.isBtnOpen(this.numFoldBtnId)
  }

  private get _foldBtnIds(): number[] {
    return this.ndFoldBtn?.active ? zqx.DataMgr.getDataInst('MainBtn').getFoldBtnIds(this._btnIds) : []
  }

  private isUnfolded(id: number): boolean {
    return this._showState || !this._foldBtnIds.includes(id)
  }

  clickFold(): void {
    this._showState = !this._showState
    if (!this.ndFoldBtn?.active) return
    this.ndFoldBtn.stopAllActions()
    this.ndFoldBtn.runAction(
      rotateTo(this.numFoldTime, this._showState ? this.numUnfoldRotate : this.numFoldRotate),
    )
    for (const id of this._foldBtnIds) this._jsBtns.get(id)?.setUnfoldShow(this._showState)
  }
}
