import { call, moveTo, type NodeRecord, wait } from '#engine'
import { type Amount, heldOf, ItemCell, Piece, pressable } from '../../core/kit'
import { refuseWithout } from '../../mgrs/code_base/items'
import { tell } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import { openItem } from '../common/open_ways'
import { cardArtPath, TurningCard } from '../common/turning_card'
import { common_itemicon_unit } from '../item/common_itemicon_unit'
import { CARDS, CHOOSE_FIRST, type Edition } from './editions'

const SIZE = { width: 120, height: 116 }
const [COLUMNS, ROWS, GAP] = [5, 4, 8]
const TURN_TIME = 0.7

/** Shows a prize in an item cell, whose tap tells of the item. */
export function showPrize(cell: common_itemicon_unit, { id, count }: Amount): void {
  cell.setData({
    id,
    count,
    isShowSymbol: true,
    click: () => openItem({ id }),
  })
}

export const pumpkinCardLayout: NodeRecord = (
  <node {...SIZE}>
    <sprite name="ndBack" {...SIZE} use={pressable('clickOpenRwd')} />
    <Piece name="ndFace" is="row-on" {...SIZE} hidden>
      <ItemCell name="ndPrize" y={3} scale={0.86} />
    </Piece>
  </node>
)

/** One of the twenty cards of a pumpkin game. */
export abstract class PumpkinCard extends TurningCard {
  protected abstract readonly edition: Edition
  /** From 1. */
  protected position = 0
  /** It is on the pile, or on its way from there. */
  protected moving = true
  /** Its turn was asked for. */
  protected waiting = false
  /** What it holds, once the server has said so. */
  protected prize: Amount | undefined

  override initWidget(): void {
    this.picture('ndBack', cardArtPath(this.edition.cardBack))
  }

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
    const x = ((at % COLUMNS) - (COLUMNS - 1) / 2) * (SIZE.width + GAP)
    const y = ((ROWS - 1) / 2 - Math.floor(at / COLUMNS)) * (SIZE.height + GAP)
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
    this.prize = prize
    if (how === 'hidden' || (prize && this.turning)) return
    if (prize && how === 'turning') return this.turn(prize)
    if (prize) showPrize(this.part('ndPrize', common_itemicon_unit), prize)
    this.initShow(!!prize)
  }

  protected turn(prize: Amount, halfway?: () => void, ended?: () => void): void {
    this.prize = prize
    showPrize(this.part('ndPrize', common_itemicon_unit), prize)
    this.turnOver(TURN_TIME, halfway, ended)
  }

  protected get locked(): boolean {
    return this.moving || !!this.prize
  }

  protected ask(): void {
    this.waiting = true
    this.edition.turn(this.position)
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
