/*
 * Shows one ingredient of an exchange and reports how it stands. Changes go through `turn` or
 * straight to `draw`, which reads the bag, repaints the cell and sends a `yxExChange_item` event;
 * the exchange view learns of a slot's state from these events and doesn't ask the slot.
 * `initData` has to come first, since the slot number, the ingredient and the required or optional
 * role hang on it.
 */
import { Sprite, SpriteState } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { getIconPath } from '../../core/component/picture_paths'
import { AnimHolder, Piece, pressable, squeeze, Txt } from '../../core/kit'
import { heldOf, itemName } from '../../mgrs/code_base/items'
import { tell } from '../../mgrs/code_base/say'
import { textColor } from '../../skin/look'
import { zqx } from '../../zqx'
import { showItemDetails } from './item_details'
import { type Ingredient, REQUIRED_SLOTS } from './recipes'

/** Room for an ingredient over the edge of its shelf. */
const THING = 104

export const layout = (
  <node width={128} height={THING + 20} use={pressable('clickOpenView')}>
    <node name="ndMirror">
      <AnimHolder name="ndFlow" hidden />
    </node>
    <Piece name="ndGlow" is="glow" width={150} height={150} />
    <sprite name="spItem" width={THING} height={THING} y={6} />
    <Piece name="ndTick" is="tick" width={40} height={40} x={38} y={44} />
    <Piece name="ndPlus" is="plus" width={52} height={52} x={38} y={44} />
    <Piece is="pill" width={112} height={38} y={-58}>
      <Txt name="txtHeld" as="count" size={22} y={1} />
    </Piece>
    <Txt
      name="txtName"
      as="mapName"
      dark
      y={-112}
      width={132}
      height={52}
      align="center"
      valign="center"
      overflow="shrink"
    />
    <AnimHolder name="ndFlash" />
  </node>
)

/** How a slot stands; `bagNum` is 0 for an optional one that is off, and `bool` says that it is satisfied. */
export interface SlotReport {
  id: number
  index: number
  bagNum: number
  bool: boolean
  needNum: number
}

/**
 * Adds the event to the store's event map, so that the sender here and the listener in the
 * exchange view are both checked against `SlotReport`.
 */
declare module '../../newStore' {
  interface DesignEvents {
    yxExChange_item: SlotReport
  }
}

const LACKING = 1004005

/** A slot of the exchange. A required one tells of its item at a tap, an optional one is a switch. */
export class yxExchange_item_unit extends BaseComponent {
  /** From 1. */
  protected slot = 0
  private ingredient: Ingredient = { id: 0, num: 0 }
  private on = false
  /**
   * The held number at the last draw, against which `recount` compares.
   */
  private counted = 0

  protected get optional(): boolean {
    return this.slot > REQUIRED_SLOTS
  }

  protected get satisfied(): boolean {
    return this.on && heldOf(this.ingredient.id) >= this.ingredient.num
  }

  /**
   * Positions count from 0 and slots from 1: position 3 becomes slot 4. The slot is set before the
   * last call, because `optional` depends on it.
   */
  initData(position: number, ingredient: Ingredient): void {
    this.slot = position + 1
    this.ingredient = ingredient
    this.picture('spItem', getIconPath(ingredient.id))
    this.write('txtName', itemName(ingredient.id))
    this.updateItemShow()
  }

  /** As at the beginning. */
  updateItemShow(): void {
    // Required slots begin switched on, optional ones off.
    this.turn(!this.optional)
  }

  /** Looks into the bag again; a switch stays as it is. */
  recount(): void {
    // An unchanged count sends no new report. Going through `turn` rather than `draw` lets a
    // subclass react, too.
    if (heldOf(this.ingredient.id) !== this.counted) this.turn(this.on)
  }

  clickOpenView(): void {
    const { id, num } = this.ingredient
    if (!this.optional) {
      this.draw()
      return showItemDetails(id)
    }
    // The message doesn't stop the switch: with 2 held of 3 needed the slot still goes on and
    // reads 2 / 3, but stays unsatisfied.
    if (heldOf(id) < num) tell(LACKING, itemName(id))
    this.turn(!this.on)
  }

  protected turn(on: boolean): void {
    this.on = on
    this.draw()
  }

  private draw(): void {
    const { slot: index, satisfied: bool, on } = this
    const { id, num: needNum } = this.ingredient
    this.counted = heldOf(id)
    const bagNum = on ? this.counted : 0
    this.shown('ndPlus', this.optional && !bool)
    this.shown('ndTick', bool)
    this.shown('ndGlow', bool)
    this.part('spItem', Sprite).setState(on ? SpriteState.normal : SpriteState.grey)
    this.write('txtHeld', `${bagNum} / ${needNum}`)
    // With 3 needed and 5 held, an optional slot reads 0 / 3 in the normal colour while off, and 5
    // / 3 in the enough colour once on.
    this.part('txtHeld').color = textColor.onDark[bool ? 'enough' : on ? 'short' : 'normal']
    squeeze(this.part('txtHeld'), 104)
    zqx.NewStore.triggerDesignListener('yxExChange_item', { id, index, bagNum, bool, needNum })
  }
}
