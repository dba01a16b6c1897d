import type { Content, NodeRecord } from '#engine'
import { Pending } from '../../core/component/pending'
import { type Amount, Btn, type Caption, Panel, Pop, Txt } from '../../core/kit'
import { refuse } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { GearHead, starsOf } from '../gear'
import { view_base } from '../view_base'
import {
  type Carried,
  type Creature,
  canPay,
  carriedItem,
  describe,
  effectOf,
  isGolden,
  MOST_STARS,
} from './carried'

export const ItemLayout = ({ title, children }: { title: Caption; children: Content }): NodeRecord => (
  <Pop title={title} gap={18}>
    <GearHead name="head" />
    <Panel is="inset" width={552} padding={22}>
      <Txt name="txtDesc" width={508} align="center" overflow="resizeHeight" />
    </Panel>
    {children}
  </Pop>
)

export const GOLDEN_TITLE: Caption = ['金色携带物', 'Golden item', '황금 소지품']
export const SourcesBtn = ({ name }: { name: string }): NodeRecord => (
  <Btn name={name} text={['获取', 'Sources', '획득처']} width={220} click="didClickGetWay" />
)
export const StarBtn = (): NodeRecord => (
  <Btn name="btnSX" text={['升星', 'Star up', '별 올리기']} width={220} click="clickOpenRisingStarFunc" />
)

export const CARRY = 1001789
const ALREADY_CARRIED = 1001831
const ALL_STARS = 1001881
const RISING_STAR = 78

interface Opened {
  data: Carried
  parent: { readonly creature: Creature }
}

/** A window about one carried item. It closes when the item has been put on or taken off. */
export abstract class ItemPop extends view_base {
  /** After a lost answer the screen beneath shows where the item is. */
  private readonly carrying = new Pending(this, (how) => how === 'reconnected' && this.close())
  private opened!: Opened
  private price: readonly Amount[] = []

  protected abstract drawActions(item: Carried): void

  override initData(opened: Opened): void {
    if (!opened?.data || !opened.parent) throw new Error('There is no carried item to show')
    this.opened = opened
  }

  override initWidget(): void {
    this.follow(this.draw)
    this.addStateLister(({ new: { uid } }) => {
      // The answer for another item may be late.
      if (uid && uid !== this.item.uid) return
      if (this.price.length) zqx.ViewMgr.showConsumeItemTips(this.price)
      this.close()
    }, 'MsgAddCarryItemRsp')
  }

  protected get item(): Carried {
    return carriedItem(this.opened.data.uid) ?? this.opened.data
  }

  protected get creature(): Creature {
    return this.opened.parent.creature
  }

  protected draw(): void {
    const { item } = this
    this.part('head', GearHead).show(item, zqx.CodeBase.getConfigRealStr(Config('item')?.[item.id], 'affect'))
    this.write('txtDesc', isGolden(item) ? effectOf(item) : describe(item.id))
    this.drawActions(item)
  }

  /** Puts the item on or takes it off, unless one of `beside` is of its kind. */
  protected carry({
    beside = [],
    price = [],
    pos,
  }: {
    beside?: (Carried | undefined)[]
    price?: Amount[]
    pos?: number
  }): void {
    const { id, uid: carryUid } = this.item
    if (beside.some((other) => other?.id === id)) return refuse(ALREADY_CARRIED)
    const request = { uid: this.creature.uid, carryUid, ...(pos ? { pos } : {}) }
    if (canPay(price) && this.carrying.ask(Proto_MAP.Card.MsgAddCarryItemReq, request)) this.price = price
  }

  didClickGetWay(): void {
    zqx.ViewMgr.showGetWay(this.item.id)
  }

  clickOpenRisingStarFunc(): void {
    if (starsOf(this.item) >= MOST_STARS) refuse(ALL_STARS)
    else zqx.CodeBase.openDesignatedUI(RISING_STAR, { data: this.item })
  }
}
