import { call, component, moveTo, type NodeProps, type NodeRecord, wait } from '#engine'
import { type Ending, Pending } from '../../core/component/pending'
import { type Amount, ItemCell, OutOfItsCell, Piece, pressable } from '../../core/kit'
import { heldOf, refuseWithout } from '../../mgrs/code_base/items'
import { tell } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import { openItem } from '../common/open_ways'
import { TurningCard } from '../common/turning_card'
import { common_itemicon_unit } from '../item/common_itemicon_unit'
import { CARDS, CHOOSE_FIRST, type Edition } from './editions'

const SIZE = { width: 140, height: 128 }
const COLUMNS = 5
/** From the farthest row to the nearest: the height of its ground, and the width of its pumpkins. */
const ROWS: readonly [y: number, width: number][] = [
  [114, 106],
  [12, 115],
  [-92, 124],
  [-202, 133],
]
const TURN_TIME = 0.7

/** Shows a prize in an item cell, whose tap tells of the item. */
export function showPrize(cell: common_itemicon_unit, { id, count }: Amount, isBig = false): void {
  cell.setData({
    id,
    count,
    isShowSymbol: true,
    isBig,
    click: () => openItem({ id }),
  })
}

/** What lies in a pumpkin, in its light. */
export const Prize = ({ name, hidden, ...place }: NodeProps): NodeRecord => (
  <node {...place} use={component(OutOfItsCell)}>
    <ItemCell {...{ name, hidden }} />
  </node>
)

export const pumpkinCardLayout: NodeRecord = (
  <node {...SIZE}>
    <Piece name="ndBack" is="pumpkin" use={pressable('clickOpenRwd', { pays: true })} />
    <node name="ndFace" {...SIZE} hidden>
      <Piece is="pumpkin-open" />
      <Piece is="glow" width={150} height={150} y={26} />
      <Prize name="ndPrize" y={22} scale={0.74} />
    </node>
  </node>
)

/** One of the twenty pumpkins of a field; as a card it is dealt, and turns over. */
export abstract class PumpkinCard extends TurningCard {
  protected abstract readonly edition: Edition
  /** From 1. */
  protected position = 0
  /** It is on the pile, or on its way from there. */
  protected moving = true
  /** Its turn was asked for, and the player has not seen what came of it. */
  protected waiting = false
  protected readonly asking = new Pending(this, (how) => this.askingEnded(how))
  /** What it holds, once the server has said so. */
  protected prize: Amount | undefined

  /** Lays it on the pile, unseen. */
  initData(index: number): void {
    this.position = index + 1
    this.moving = true
    this.waiting = false
    this.prize = undefined
    this.initShow(false)
    this.node.stopAllActions()
    this.node.setPosition(0, 0)
    this.node.active = false
  }

  deal(): void {
    const at = this.position - 1
    const [y, width] = ROWS[Math.floor(at / COLUMNS)]!
    const x = ((at % COLUMNS) - (COLUMNS - 1) / 2) * (width + 5)
    this.node.setScale(width / SIZE.width)
    this.node.active = true
    this.node.runAction(
      wait((1.5 + at) / 20),
      moveTo(0.1, x, y),
      call(() => {
        this.arrived()
        if (this.position === CARDS) zqx.NewStore.triggerDesignListener('pumpkin_startAni_end')
      }),
    )
  }

  protected arrived(): void {
    this.moving = false
  }

  /** Takes what the server says it holds; "hidden" keeps it to itself for the deal's end. */
  know(prize: Amount | undefined, how: 'hidden' | 'turning' | 'at once'): void {
    // It may have been tapped before the deal's end.
    if (how === 'turning' && this.faceUp) return
    // The answer to its tap was lost.
    if (how === 'at once' && this.waiting && prize) return this.revealLate(prize)
    if (!this.asking.waiting) this.waiting = false
    this.prize = prize
    if (how === 'hidden' || (prize && this.turning)) return
    if (prize && how === 'turning') return this.turn(prize)
    if (prize) showPrize(this.part('ndPrize', common_itemicon_unit), prize, true)
    this.initShow(!!prize)
  }

  private revealLate(prize: Amount): void {
    this.reveal(prize, this.edition.level().found === this.position - 1, true)
  }

  /** What the player has paid for turns up; `late` when nobody has told of it. */
  protected abstract reveal(prize: Amount, isBig: boolean, late?: boolean): void

  protected askingEnded(how: Ending): void {
    if (how === 'refused') this.waiting = false
  }

  protected turn(prize: Amount, halfway?: () => void, ended?: () => void): void {
    this.prize = prize
    showPrize(this.part('ndPrize', common_itemicon_unit), prize, true)
    this.turnOver(TURN_TIME, halfway, ended)
  }

  protected get locked(): boolean {
    return this.moving || this.asking.waiting || !!this.prize
  }

  protected ask(): void {
    this.waiting = true
    this.asking.guard(this.edition.turn(this.position))
  }

  protected tellSpent(): void {
    const price = this.edition.price()
    if (price) zqx.ViewMgr.showConsumeItemTips([price])
  }

  clickOpenRwd(): void {
    const price = this.edition.price()
    if (!this.edition.level().chosen) return tell(CHOOSE_FIRST)
    if (this.locked || !price) return
    if (heldOf(price.id) < price.count) refuseWithout(price.id)
    else this.ask()
  }
}
