import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { type Amount, amountsOf, type Caption, CostBtn, type Goods, Piece } from '../../core/kit'

const ONCE: Caption = ['抽 1 次', 'Draw 1', '1회 뽑기']
const TEN_TIMES: Caption = ['抽 10 次', 'Draw 10', '10회 뽑기']
const [ONE_WIDTH, TEN_WIDTH] = [320, 352]
/** What the ten draws take of the other button's width when they have two prices. */
const SECOND_PRICE = 48

export interface DrawButtonsProps {
  one?: Caption | undefined
  ten?: Caption | undefined
}

/** What a draw takes: when it `buys` the missing tickets, their price stands beside those that there are. */
export function wholePrice(tickets: Amount, held: number, buys: boolean, ticketPrice?: Amount): Amount[] {
  const missing = buys && ticketPrice?.count ? Math.max(0, tickets.count - held) : 0
  if (!missing || !ticketPrice) return [tickets]
  const bought = { id: ticketPrice.id, count: ticketPrice.count * missing }
  return [{ ...tickets, count: tickets.count - missing }, bought]
}

/** A price, and what a tap does whether the player can pay it or not. */
type Offer = [price: Goods, draw: () => void]

/** The buttons "btnOne" and "btnTen", with their prices. They are unseen until they have them. */
export class DrawButtons extends BaseComponent {
  static layout({ one = ONCE, ten = TEN_TIMES, ...props }: DrawButtonsProps & NodeProps): NodeRecord {
    return (
      <row gap={16} height={96} {...props}>
        <CostBtn name="btnOne" as="wide" width={ONE_WIDTH} text={one} both hidden>
          <Piece name="dot" is="dot" right={-2} top={-8} hidden />
        </CostBtn>
        <CostBtn name="btnTen" as="wide" width={TEN_WIDTH} kind="gold" text={ten} both hidden>
          <Piece name="tenDot" is="dot" right={-2} top={-8} hidden />
        </CostBtn>
      </row>
    )
  }

  readonly one = this.part('btnOne', CostBtn)
  readonly ten = this.part('btnTen', CostBtn)

  show(one: Offer, ten?: Offer): void {
    for (const [button, offer] of [[this.one, one] as const, [this.ten, ten] as const]) {
      button.node.active = !!offer
      if (offer) button.show(offer[0], offer[1], offer[1])
    }
    const second = amountsOf(ten?.[0]).filter(({ count }) => count > 0).length > 1 ? SECOND_PRICE : 0
    this.one.node.width = ONE_WIDTH - second
    this.ten.node.width = TEN_WIDTH + second
  }

  /** The red dot of the single draw. */
  set dot(on: boolean) {
    this.shown('dot', on)
  }

  set tenDot(on: boolean) {
    this.shown('tenDot', on)
  }
}
