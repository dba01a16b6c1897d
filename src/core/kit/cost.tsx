import { Label, type NodeProps, type NodeRecord } from '#engine'
import { heldOf } from '../../mgrs/code_base/items'
import { refuse } from '../../mgrs/code_base/say'
import { setAgainst } from '../../mgrs/code_base/texts'
import { textColor } from '../../skin/look'
import { zqx } from '../../zqx'
import { BaseComponent } from '../component/base_component'
import { getRewardPath } from '../component/picture_paths'
import { tagPrice } from '../component/prices'
import { type Amount, amountsOf, type Goods } from './goods'
import { Strip } from './pieces'
import { Txt } from './texts'
import { type Words, worded } from './words'

/** What a tap does when the player has too little: a red tip, or a call with the first thing that is short. */
export type Shortage = Words | ((missing: Amount) => void)

const PLACES = ['cost', 'more'] as const
/** Who pays with nothing else may do so as fast as they like. */
const COINS = 2
const FREE: Words = ['免费', 'Free', '무료']

/** How many the player still needs. */
export const lacking = ({ id, count }: Amount) => Math.max(0, count - heldOf(id))

/** "46/40" */
export const heldAndNeeded = ({ id, count }: Amount) => setAgainst(heldOf(id), count)

/** The base of what shows a cost: it knows what is short, and draws again when the player's goods change. */
export abstract class Priced extends BaseComponent {
  protected costs: Amount[] = []
  /** How many the player has: for what doesn't lie in the bag a page sets its own. */
  heldOf = heldOf

  override initWidget(): void {
    this.follow(this.draw)
  }

  protected abstract draw(): void

  protected setCosts(goods: Goods): void {
    const costs = amountsOf(goods)
    const price = costs.map(({ id, count }) => `${id}:${count}`).join()
    const paid = costs.filter(({ count }) => count > 0)
    const pays = paid.some(({ id }) => id !== COINS)
    tagPrice(this.node, pays, price, paid.length > 0)
    this.costs = costs
    this.draw()
  }

  /** What the player has too little of, with all that is needed of it. */
  get missing(): Amount[] {
    const sums = new Map<number, number>()
    for (const { id, count } of this.costs) sums.set(id, count + (sums.get(id) ?? 0))
    return [...sums].flatMap(([id, count]) => (this.heldOf(id) < count ? { id, count } : []))
  }

  get enough(): boolean {
    return !this.missing.length
  }

  /** The same, and a shortage is explained: by the game's own prompts unless `short` is given. */
  check(short?: Shortage): boolean {
    const [missing] = this.missing
    if (!missing) return true
    if (typeof short === 'function') short(missing)
    else if (short !== undefined) refuse(worded(short))
    else zqx.CodeBase.itemEnough({ ...missing, showpop: true })
    return false
  }
}

export interface CostProps extends NodeProps {
  /** Without the pill: on a page, or on plum and pictures. */
  bare?: 'page' | 'dark'
  /** Writes what the player holds before what is needed. */
  held?: boolean
  /** Only what is short is coloured: for many prices beside each other. */
  calm?: boolean
  /** Shows two things of a list. */
  both?: boolean
}

/** A price: picture and amount, coloured by whether the player has it. Of a list it shows the first and checks all. */
export class Cost extends Priced {
  static layout({ bare, held = false, calm, both = false, ...props }: CostProps): NodeRecord {
    const parts = (both ? PLACES : PLACES.slice(0, 1)).flatMap((place) => [
      <sprite name={`${place}Icon`} width={40} height={40} />,
      <Txt name={`${place}Amount`} as="count" size={26} dark={bare === 'dark'} />,
    ])
    const line = {
      height: 48,
      gap: 8,
      ...props,
      fields: { held, calm, both, ground: bare === 'page' ? 'onPage' : 'onDark' },
    }
    if (bare) return <row {...line}>{parts}</row>
    return (
      <Strip is="pill" padding={{ left: 6, right: 16 }} {...line}>
        {parts}
      </Strip>
    )
  }

  /** Counts from the next showing on. */
  held = false
  private calm = false
  private both = false
  private ground: keyof typeof textColor = 'onDark'
  private told = false

  /** Nothing, or an amount of 0, is "Free". */
  show(cost: Goods): void {
    this.told = true
    this.setCosts(cost)
  }

  protected draw(): void {
    if (!this.told) return
    const [cost, more] = this.costs.filter(({ count }) => count > 0)
    this.drawOne('cost', cost)
    if (!this.both) return
    this.shown('moreAmount', !!more)
    this.drawOne('more', more)
  }

  private drawOne(place: (typeof PLACES)[number], cost: Amount | undefined): void {
    const amount = this.part(`${place}Amount`, Label)
    this.shown(`${place}Icon`, !!cost)
    if (cost) this.picture(`${place}Icon`, getRewardPath(cost.id))
    if (!cost) amount.string = `  ${worded(FREE)}`
    else amount.string = this.held ? heldAndNeeded(cost) : zqx.CodeBase.formatNumToBig(cost.count)
    const short = this.missing.some(({ id }) => id === cost?.id)
    amount.node.color = textColor[this.ground][short ? 'short' : this.calm ? 'normal' : 'enough']
  }
}
