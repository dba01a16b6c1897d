import { fadeIn, type NodeProps, type NodeRecord, wait } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { AnimHolder, Piece, Txt } from '../../core/kit'
import { textColor } from '../../skin/look'
import { cellsIn } from '../common/turning_card'
import { BEST, FULL_HAND } from './blackjack'
import { CARD, casino_item_unit } from './casino_item_unit'

const STEP = 88
const GLOW = 14010

/** The cards of one side of the table, with their total. */
export class Hand extends BaseComponent {
  /** `inwards` is 1 where the table's middle lies above the cards, -1 where below. */
  static layout({ inwards, ...props }: NodeProps & { inwards: 1 | -1 }): NodeRecord {
    const width = CARD.width + (FULL_HAND - 1) * STEP
    return (
      <node {...props} needs={['casino_item_unit']}>
        <Piece is="pill" width={width + 24} height={CARD.height + 20} opacity={80} />
        <node name="cards" x={(CARD.width - width) / 2} />
        <Piece name="total" is="tooltip" width={96} height={64} x={-184} y={inwards * 122} hidden>
          <Txt name="txtTotal" as="count" size={34} dark y={2} />
        </Piece>
        <node y={-40}>
          <AnimHolder name="glow" scale={2} />
          <Piece name="fiveCards" is="ribbon" width={340} hidden>
            <Txt text={['五小龙', 'Five cards!', '파이브 카드']} as="button" dark y={8} />
          </Piece>
        </node>
      </node>
    )
  }

  cards: casino_item_unit[] = []

  /** The card has its place, but is unseen until it has flown there. */
  reserve(id: number, faceUp = true): casino_item_unit {
    const at = this.cards.length
    this.cards = cellsIn(this.part('cards'), casino_item_unit, at + 1)
    const card = this.cards[at]!
    card.node.x = at * STEP
    card.node.opacity = 0
    card.initData(at, { id })
    card.initShow(faceUp)
    return card
  }

  showTotal(total: number): void {
    this.shown('total', true)
    this.write('txtTotal', total)
    this.part('txtTotal').color =
      textColor.onDark[total > BEST ? 'short' : total < BEST ? 'normal' : 'stressed']
  }

  markFiveCards(after: number): void {
    const mark = this.part('fiveCards')
    mark.active = true
    mark.opacity = 0
    mark.runAction(wait(after), fadeIn(0))
    this.part('glow', AnimHolder).play(GLOW, 1)
  }

  clear(): void {
    this.cards = cellsIn(this.part('cards'), casino_item_unit, 0)
    this.shown('total', false)
    this.shown('fiveCards', false)
  }
}
