import type { Node } from '#engine'
import { Choice } from '../../core/component/choice'
import { CORNERS, FullView, List, Piece, Purse } from '../../core/kit'
import { globals, TaskViewNum } from '../../global'
import { layoutNamed } from '../../layouts/names'
import type { OpenData } from '../../mgrs/code_base/navigation'
import { tell } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { type ActivityButton, common_actbtn_unit } from './common_actbtn_unit'
import { openRecharge } from './open_ways'

export const layout = (
  <FullView toFoot>
    <node name="ndPage" left={0} right={0} top={230} bottom={CORNERS} />
    <row right={0} top={0} gap={20}>
      <Purse is="cur-coin" currency={2} />
      <Purse is="cur-diamond" currency={1} click="clickAddDiamond" />
    </row>
    <Piece is="pill" left={0} right={0} top={54} height={168} opacity={140} />
    <List
      name="svBtns"
      cell="common_actbtn_unit"
      direction="horizontal"
      left={0}
      right={0}
      top={58}
      height={160}
      gap={6}
    />
    <node name="ndEarly" left={0} right={0} top={230} bottom={0} hidden />
  </FullView>
)

const OVER = 1001358

/** What a page gets, to begin with and when it is there. */
export interface PageData {
  btnId: number
}

interface Page extends view_base {
  setData?(data: PageData): void
}

/** Shows the activities of one place on the screen: their buttons, and the page of the chosen one. */
export class common_actlist_base extends view_base {
  private readonly buttons = new Choice(this.list('svBtns', common_actbtn_unit), {
    chosen: (button) => {
      this.chooseBtn = button.btnId
      forgetReminder(button.btnId)
      this.showPage(button)
    },
    key: ({ btnId }) => btnId,
  })
  private btnId = 0
  private chooseBtn = 0
  /** Activities of the page that had no rows when it was made. */
  private lacking: number[] = []
  private listening: (() => void)[] = []
  /** The way of the page that was asked for last. */
  private wanted: number | undefined
  private page: Node | undefined
  /** The button of the page on show. */
  private current: ActivityButton | undefined

  override initData({ btnId = 0, chooseBtn }: OpenData & { btnId?: number; chooseBtn?: number } = {}): void {
    this.btnId = btnId
    this.chooseBtn = chooseBtn || btnId
  }

  override initWidget(): void {
    this.part('ndEarly').on('touch-start', () => {})
    let opensEarly = zqx.DataMgr.getDataInst('Active').awaitsRows()
    this.fill()
    this.addStateLister(() => {
      const { chooseBtn } = this
      const isOther = this.buttons.entry?.btnId !== chooseBtn
      const hasOpened = opensEarly && isOther && this.openButtons().some(({ btnId }) => btnId === chooseBtn)
      opensEarly = false
      if (hasOpened || this.lacking.some(hasRows)) this.fill()
      else this.cover()
    }, 'UpdateActData')
  }

  private fill(): void {
    const buttons = this.openButtons()
    const { chooseBtn } = this
    if (!buttons.length) return this.sayOver()
    const model = zqx.DataMgr.getDataInst('MainBtn')
    this.stopListening()
    this.listening = Object.keys(this.rows).map((id) => {
      const btnId = Number(id)
      const registration = model.setOpenFunc(btnId, (open) => this.hear(btnId, open))
      return () => model.delOpenFunc(registration, btnId)
    })
    const wanted = buttons.findIndex(({ btnId }) => btnId === chooseBtn)
    const first = Math.max(0, wanted)
    this.buttons.mark(-1)
    this.buttons.show(buttons, first)
    this.buttons.choose(first)
    // The rows may open the button that was wanted.
    this.chooseBtn = chooseBtn
  }

  private stopListening(): void {
    for (const stop of this.listening) stop()
  }

  override cleanUp(): void {
    super.cleanUp()
    this.stopListening()
  }

  /** The buttons of the group. */
  private get rows() {
    const { viewpos, posType = 0 } = Config('buttonsort')?.[this.btnId] ?? {}
    return zqx.DataMgr.getDataInst('MainBtn').getPosBtnCfgs(viewpos || posType)
  }

  /** The open ones; equal ones in the order of their ids. */
  private openButtons(): ActivityButton[] {
    const { rows } = this
    const ids = Object.keys(rows)
      .map(Number)
      .sort((a, b) => (rows[a]!.order ?? 0) - (rows[b]!.order ?? 0) || a - b)
    const open = zqx.DataMgr.getDataInst('MainBtn').getOpenBtnIds(ids)
    return open.map((btnId) => ({ btnId, btnCfg: rows[btnId]! }))
  }

  private sayOver(): void {
    tell(OVER)
    this.scheduleOnce(() => this.close())
  }

  /** An activity has begun, or is over. With that of the page the host goes too. */
  private hear(btnId: number, open: boolean): void {
    const { entry, entries } = this.buttons
    const placeIn = (buttons: readonly ActivityButton[]) => buttons.findIndex((each) => each.btnId === btnId)
    if (!open && btnId === entry?.btnId) this.close()
    else if (!open) this.buttons.remove(placeIn(entries))
    else if (placeIn(entries) < 0) {
      const now = this.openButtons()
      if (placeIn(now) >= 0) this.buttons.show(now)
    }
  }

  /** A button without a page leaves the one before. */
  private showPage(button: ActivityButton): void {
    const { btnId, btnCfg } = button
    this.showTitle(button)
    const { type = 0 } = btnCfg
    const page = TaskViewNum[type]?.ComBaseId
    if (!page) return
    const data: PageData = { btnId }
    this.lacking = btnCfg.activityId?.filter((id) => !hasRows(id)) ?? []
    this.cover()
    this.wanted = type
    const arrived = (view: Page, node: Node) => {
      // Another activity was chosen meanwhile.
      if (type !== this.wanted) return node.destroy()
      this.page?.destroy()
      this.page = node
      this.current = button
      view?.setData?.(data)
    }
    this.addUI(layoutNamed(page), arrived, 0, this.part('ndPage'), type, data)
  }

  /** The page is made anew with its rows, and would forget a request that is under way. */
  private cover(): void {
    this.shown('ndEarly', this.lacking.some(zqx.DataMgr.getDataInst('Active').awaitsRowsOf))
  }

  /** The page before it stays with its button, and the player can choose the other one again. */
  override uiFailed(name: string): void {
    if (TaskViewNum[this.wanted ?? 0]?.ComBaseId !== name) return
    this.buttons.mark(this.buttons.entries.findIndex(({ btnId }) => btnId === this.current?.btnId))
    this.showTitle(this.current)
  }

  private showTitle(button: ActivityButton | undefined): void {
    this.write('txtTitle', button ? zqx.CodeBase.getConfigRealStr(button.btnCfg, 'name') : '')
  }

  clickAddDiamond(): void {
    openRecharge()
  }
}

const hasRows = (actId: number) => zqx.DataMgr.getDataInst('Active').getActCacheCfgsById(actId).result

/** The mark was for those who had not looked yet. */
function forgetReminder(btnId: number): void {
  globals.LoginRedBtnIds[btnId] = false
  zqx.DataMgr.getDataInst('MainBtn').saveActFirstRed(btnId, false)
  zqx.RPMgr.check(btnId)
}
