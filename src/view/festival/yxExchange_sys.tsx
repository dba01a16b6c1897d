/*
 * Runs the exchange page. Slots report through `yxExChange_item`; `hear` keeps the newest report
 * of each, and the recipe, the board's picture and the reward are derived afresh from the
 * satisfied ones. `clickChange` sends the recipe's key, and the answer resets the slots and asks
 * for the new count. `Exchange` is the shared layout, which another kitchen can reuse with its own
 * look and slot cell.
 */
import type { Content, NodeRecord } from '#engine'
import { Pending } from '../../core/component/pending'
import {
  amountsOf,
  Btn,
  BtnFace,
  Festival,
  type FestivalLook,
  Host,
  Piece,
  TimeLeft,
  Txt,
} from '../../core/kit'
import { itemName } from '../../mgrs/code_base/items'
import { tell, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { openRules } from '../common/open_rules'
import { DrawDoor } from '../draws'
import { view_base } from '../view_base'
import { yearFirstDatesLine } from './dates'
import { EXCHANGE } from './festivals'
import { showItemDetails } from './item_details'
import { RecipeBoard } from './recipe_board'
import { exchangesAllowed, exchangesLeft, ingredients, recipeFor } from './recipes'
import type { SlotReport, yxExchange_item_unit } from './yxExchange_item_unit'

/** From the shelf's highest things down to the counter. */
const HEIGHT = 640

/** A kitchen; `slot` is a layout whose class extends `yxExchange_item_unit`. */
export const Exchange = ({
  slot = 'yxExchange_item_unit',
  children,
  ...look
}: Omit<FestivalLook, 'line'> & { slot?: string; children: Content }): NodeRecord => (
  <Festival
    {...look}
    line={['多加配料，奖励更好', 'Add extras for a finer treat', '재료를 더하면 보상이 좋아져요']}
    lineWidth={420}
    height={HEIGHT}
    foot={120}
    doors={[<DrawDoor to="rules" click="clickDescView" />]}
    counter={
      <Piece is="card" cover>
        <Txt name="txtMade" as="rowTitle" left={32} right={356} centerY={3} height={40} overflow="shrink" />
        <Btn
          name="btnChange"
          as="wide"
          kind="gold"
          pays
          width={320}
          right={20}
          centerY={0}
          text={['兑换', 'Trade', '교환']}
          click="clickChange"
        />
      </Piece>
    }
  >
    <RecipeBoard name="board" slot={slot} />
    {children}
  </Festival>
)

export const layout = (
  <Exchange land="fest-kitchen" title={['灯会厨房', 'Fair kitchen', '축제 주방']}>
    <Host is="bear" size={240} x={274} y={-312} />
  </Exchange>
)

const TOO_FEW = 1001126
const NONE_LEFT = 1001670
const MADE = 1004001

/** Turns the festival's ingredients into a reward; which of them go in decides the recipe. */
export class yxExchange_sys extends view_base {
  /**
   * Passed on to `openRules` in this order; a subclass overrides the pair to show other rules.
   */
  protected readonly rules: [heading: number, text: number] = [1004017, 1004003]
  protected readonly board = this.part('board', RecipeBoard)
  private readonly exchanging = new Pending(this)
  private slots: yxExchange_item_unit[] = []
  /** The last of each slot, in their order. */
  private readonly reports: SlotReport[] = []
  /** What went into the last exchange, until it has been announced. */
  private used: SlotReport[] = []

  override initWidget(): void {
    const needed = ingredients()
    this.part('time', TimeLeft).say(yearFirstDatesLine(EXCHANGE))
    // The listeners come before the slots get their data, because `initData` makes each slot
    // report at once and a report that nobody hears would be lost.
    this.addStateLister((report) => this.hear(report), 'yxExChange_item')
    this.addStateLister(() => this.exchanged(), 'MsgActMakeItemRsp')
    this.follow(this.drawCount)
    this.slots = this.board.takeSlots(needed.length)
    for (const [at, slot] of this.slots.entries()) slot.initData(at, needed[at]!)
    this.follow(this.recount)
    zqx.Net.request(Proto_MAP.Activity.MsgActCountGetInfoReq)
  }

  private get satisfied(): SlotReport[] {
    return this.reports.filter(({ bool }) => bool)
  }

  /**
   * Worked out at each read: with slots 1, 2 and 4 satisfied, `recipeFor` is asked about [1, 2,
   * 4]. Callers have to cope with there being no recipe.
   */
  protected get recipe() {
    return recipeFor(this.satisfied.map(({ index }) => index))
  }

  protected hear(report: SlotReport): void {
    // Slot 1 goes to place 0. Storing comes first, since `recipe` reads these reports on the next
    // line.
    this.reports[report.index - 1] = report
    const [result] = amountsOf(this.recipe?.reward)
    // An unsatisfied slot keeps its place as undefined, so that the items stay in line with the
    // slots.
    const items = this.reports.map(({ bool, id }) => (bool ? id : undefined))
    this.board.show(items, result, () => this.clickEndRew())
  }

  private recount(): void {
    for (const slot of this.slots) slot.recount()
  }

  /**
   * While the count is unknown, `left` is undefined: the button is gold and no number is written.
   * With 10 allowed and 3 left, the line ends in 7 / 10.
   */
  private drawCount(): void {
    const [left, allowed] = [exchangesLeft(), exchangesAllowed()]
    this.part('btnChange', BtnFace).show((left ?? 1) > 0 ? 'gold' : 'grey')
    if (left !== undefined) this.write('txtMade', `${text(MADE)}${allowed - left} / ${allowed}`)
  }

  private exchanged(): void {
    // `splice(0)` empties `used` while handing over its entries, so a second answer doesn't
    // announce them again.
    for (const { id, needNum } of this.used.splice(0))
      zqx.ViewMgr.showConsumeItemTips([{ id, count: needNum }])
    // Switches the optional slots off again and redraws the required ones with what the bag now
    // holds.
    for (const slot of this.slots) slot.updateItemShow()
    zqx.Net.request(Proto_MAP.Activity.MsgActCountGetInfoReq)
  }

  /**
   * An unknown count doesn't hold the exchange back; only a known one of 0 or less does. `used` is
   * set only when `ask` returns a truthy value, and as a fresh array that later reports don't
   * change.
   */
  clickChange(): void {
    const { recipe } = this
    if (!recipe) {
      const lacking = this.reports.find(({ bool }) => !bool)
      tell(TOO_FEW, lacking ? itemName(lacking.id) : '')
    } else if ((exchangesLeft() ?? 1) <= 0) tell(NONE_LEFT)
    else if (this.exchanging.ask(Proto_MAP.Activity.MsgActMakeItemReq, { index: recipe.key }))
      this.used = this.satisfied
  }

  clickEndRew(): void {
    const [result] = amountsOf(this.recipe?.reward)
    if (result) showItemDetails(result.id)
  }

  clickDescView(): void {
    openRules(...this.rules)
  }
}
