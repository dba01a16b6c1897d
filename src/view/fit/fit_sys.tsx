/*
 * Runs the fusion page: a recipe is chosen above, its slots are filled with creatures, and the
 * button hands them to `Fusions`. A tap on a slot arrives as `update-bottomItem` and opens the
 * pick list. The choice goes out as `update-fitConsume`, is passed on as `update-fit-btncurrency`
 * by the slot that awaits it, and ends in `pick`. `recipe`, `picks`, `slot` and `picking` are
 * plain fields, so a change to them shows only after a call of `draw`.
 */
import { lasting } from '../../core/component/grant'
import { amountsOf, Btn, heldAndNeeded, List, PieceBtn, painted, Stage, Txt } from '../../core/kit'
import { creatureOf } from '../../mgrs/code_base/creatures'
import { heldOf } from '../../mgrs/code_base/items'
import { tell } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import type { FitRow } from '../../tables/rows/cardfit'
import { zqx } from '../../zqx'
import { common_fragmen_item_unit } from '../bag'
import { view_base } from '../view_base'
import { fit_bottom_item_unit } from './fit_bottom_item_unit'
import { fit_top_item_unit, resultOf } from './fit_top_item_unit'
import { Fusions } from './fusions'

export const layout = (
  <node cover>
    <List
      name="recipes"
      cell="fit_top_item_unit"
      direction="horizontal"
      gap={0}
      left={0}
      right={0}
      top={0}
      height={120}
    />
    <Stage name="stage" land="dusk" left={0} right={0} top={126} bottom={448}>
      <PieceBtn name="btnRules" is="help" right={12} top={12} click="didClickRules" />
    </Stage>
    <node left={0} right={0} bottom={0} height={442} use={painted('card')}>
      <Txt
        text={['融合所需精灵', 'Creatures to fuse', '융합할 정령']}
        as="label"
        role="note"
        left={28}
        top={18}
      />
      <node left={16} right={16} top={54} height={184} use={painted('inset')}>
        <List
          name="slots"
          cell="fit_bottom_item_unit"
          direction="horizontal"
          gap={8}
          left={12}
          right={12}
          top={16}
          height={160}
        />
      </node>
      <Txt text={['所需材料', 'Materials', '필요 재료']} as="label" role="note" left={28} top={256} />
      <List
        name="costs"
        cell="common_fragmen_item_unit"
        direction="horizontal"
        left={24}
        right={320}
        top={298}
        height={104}
      />
      <Btn
        as="wide"
        width={288}
        kind="gold"
        text={['融合', 'Fuse', '융합']}
        right={20}
        top={304}
        click="didClickFit"
      />
    </node>
  </node>
)

const [ITEM_DETAIL, PICK_LIST, RULES] = [9, 35, 41]
const [SHORT, ENOUGH] = [5, 9]
/** The head of the page says how much of these is held; two such numbers don't fit a cell. */
const IN_THE_PURSE = [1, 2]

const SLOTS_EMPTY = 1001631
const ITEMS_SHORT = 1001632
const RULES_TEXT = 1001633
const RULES_TITLE = 1001661

/** Fuses several grown creatures into a new one, by recipe. */
export class fit_sys extends view_base {
  private recipe: FitRow | undefined
  /** The uid in each slot. */
  private picks: (number | undefined)[] = []
  /** The slot whose pick list was opened last. */
  private slot = 0
  /** That slot has not had its pick yet. */
  private picking = false

  override initWidget(): void {
    this.addStateLister((recipe) => this.begin(recipe), 'update-topItem')
    this.addStateLister((recipe) => this.showResult(recipe), 'update-fitRole')
    this.addStateLister(({ slot }) => this.tapSlot(slot), 'update-bottomItem')
    this.addStateLister(({ uid }) => this.pick(uid), 'update-fit-btncurrency')
    this.addStateLister(() => this.openPickList(), 'fit_openPY')
    // After this answer the same recipe starts over with empty slots.
    this.addStateLister(() => this.recipe && this.begin(this.recipe), 'MsgElfBodyRsp')
    this.follow(this.draw)
    const recipes = Object.values(Config('cardfit') ?? {})
    const [first] = recipes
    if (!first) return
    // Begun before the recipe list is filled, so that `isChosen` is true for the first cell from
    // the start.
    this.begin(first)
    this.showResult(first)
    this.list('recipes', fit_top_item_unit).showItem(
      recipes.map((recipe) => ({ recipe, isChosen: () => recipe === this.recipe })),
    )
  }

  /** By slot; one that has left or joined a team meanwhile counts no more. */
  private get picked() {
    // Checked at every read instead of clearing `picks`, so a creature that leaves its team again
    // counts again.
    return this.picks.map((uid) => {
      const creature = creatureOf(uid)
      return creature?.enter ? undefined : creature
    })
  }

  private begin(recipe: FitRow): void {
    this.recipe = recipe
    // One empty place for each creature that the recipe asks; the length must match `cardcost`,
    // since both are read by slot number.
    this.picks = recipe.cardcost.map(() => undefined)
    this.picking = false
    this.draw()
  }

  private showResult(recipe: FitRow): void {
    this.part('stage', Stage).show(resultOf(recipe))
  }

  private draw(): void {
    // Copes with having no recipe, as `follow` is given `draw` before the first one begins.
    const { cardcost = [], cost } = this.recipe ?? {}
    const { picked } = this
    this.list('slots', fit_bottom_item_unit).showItem(
      cardcost.map(([species], slot) => ({
        species,
        picked: picked[slot],
        awaits: this.picking && slot === this.slot,
      })),
    )
    // Items 1 and 2 show only what is needed, yet their colour still tells whether enough is held:
    // 4000 held of 5000 gets `SHORT`.
    this.list('costs', common_fragmen_item_unit).showItem(
      amountsOf(cost).map(({ id, count }) => ({
        id,
        count: IN_THE_PURSE.includes(id)
          ? `${zqx.CodeBase.formatNumToBig(count)}`
          : heldAndNeeded({ id, count }),
        txtColor: heldOf(id) >= count ? ENOUGH : SHORT,
        callback: () => zqx.CodeBase.openDesignatedUI(ITEM_DETAIL, { item: { id, count: heldOf(id) } }),
      })),
    )
  }

  private tapSlot(slot: number): void {
    const needData = this.recipe?.cardcost[slot]
    if (!needData) return
    this.slot = slot
    // A species that isn't held leaves nothing to pick, so its demands are explained instead.
    if (heldOf(needData[0])) this.openPickList()
    else zqx.ViewMgr.showUI('fit_desc_unit', null, 0, { needData })
  }

  private openPickList(): void {
    const needData = this.recipe?.cardcost[this.slot]
    if (!needData) return
    this.picking = true
    // Drawn before the list opens, so that this slot's cell already awaits the choice; otherwise
    // it wouldn't pass the creature on to `pick`.
    this.draw()
    // `toSpliced` copies, so `picks` itself stays whole.
    zqx.CodeBase.openDesignatedUI(PICK_LIST, { needData, taken: this.picks.toSpliced(this.slot, 1) })
  }

  /**
   * Relies on `slot` still naming the one whose list was opened; with `picking` cleared, its cell
   * stops waiting.
   */
  private pick(uid: number): void {
    this.picks[this.slot] = uid
    this.picking = false
    this.draw()
  }

  didClickFit(): void {
    const { recipe } = this
    if (!recipe) return
    // Empty slots vanish here: 3 slots with one creature gone to a team give 2 uids, and the
    // fusion is refused with `SLOTS_EMPTY`.
    const uidList = this.picked.flatMap((creature) => creature?.uid ?? [])
    const [first] = amountsOf(recipe.cost)
    if (uidList.length < recipe.cardcost.length) tell(SLOTS_EMPTY)
    else if (first && heldOf(first.id) < first.count) tell(ITEMS_SHORT)
    else lasting(Fusions).fuse(recipe, uidList)
  }

  didClickRules(): void {
    zqx.CodeBase.openDesignatedUI(RULES, { i18Id: RULES_TEXT, titleId: RULES_TITLE })
  }
}
