import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Piece, painted } from '../../core/kit'
import type { Card } from '../../protocol'
import { textColor } from '../../skin/look'
import { zqx } from '../../zqx'
import {
  type Carried,
  type Creature,
  carriedItem,
  GOLDEN_SLOTS,
  goldenCells,
  ORDINARY_SLOTS,
  ordinaryOf,
} from './carried'
import { carryOn_item_unit } from './carryOn_item_unit'
import { spin } from './roulette'

export const SLOTS_HEIGHT = 248

const ORDINARY = 1
const REPLACED = 107

interface Owner {
  readonly creature: Creature
  showItem(item: Carried): void
}

/** What a creature carries: nine ordinary slots, over which a new item's roulette runs, and three golden ones. */
export class CarrySlots extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node height={SLOTS_HEIGHT} {...props} use={painted('card')}>
        <Piece is="row-on" x={165} y={-52} width={340} height={122} color={textColor.onDark.stressed} />
        <grid centerX={0} top={12} columns={6} gap={[6, 8]}>
          {ORDINARY_SLOTS.map((slot) => (
            <prefab is="carryOn_item_unit" name={`ordinary${slot}`} />
          ))}
          {GOLDEN_SLOTS.map((slot) => (
            <prefab is="carryOn_item_unit" name={`golden${slot}`} />
          ))}
        </grid>
      </node>
    )
  }

  private owner!: Owner
  /** The ordinary items on show. They lag behind the store until the roulette has stopped. */
  private ordinary: Carried[] = []
  private landing: Card.MsgAddCarryItemRsp | undefined

  /** Once. */
  serve(owner: Owner): void {
    this.owner = owner
    this.addStateLister((reply) => this.carried(reply), 'MsgAddCarryItemRsp')
    for (const news of ['MsgCarryBagItemDataUpdate', 'MsgUpdateCardBagRsp'] as const)
      this.addStateLister(() => this.draw(), news)
    this.nowAndAt(this.catchUp, 'MsgBagDataRsp')
  }

  /** Shows what the creature carries now, without a roulette. */
  catchUp(): void {
    this.land()
    this.ordinary = ordinaryOf(this.owner.creature)
    this.draw()
  }

  private draw(): void {
    const { ordinary, owner } = this
    for (const [at, slot] of ORDINARY_SLOTS.entries()) {
      const gear = carriedItem(ordinary[at]?.uid) ?? ordinary[at]
      // An item that is being replaced is carried no more.
      const tap = () => gear?.enter && owner.showItem(gear)
      this.cell(`ordinary${slot}`).setData({ gear, closed: at > ordinary.length, tap })
    }
    const golden = goldenCells(owner.creature, ordinary.length, (item) => owner.showItem(item))
    for (const [at, entry] of golden.entries()) this.cell(`golden${at + 1}`).setData(entry)
  }

  private carried(reply: Card.MsgAddCarryItemRsp): void {
    if (reply.type !== ORDINARY) return this.draw()
    // The answer for another creature may be late.
    const asked = zqx.Net.requests.answered?.payload as Card.MsgAddCarryItemReq | undefined
    const carrier = reply.new.owner || asked?.uid
    if (carrier && carrier !== this.owner.creature.uid) return
    this.land()
    if (this.ordinary[reply.pos - 1]?.uid === reply.new.uid) return
    this.landing = reply
    const { steps, end } = spin(Math.min(ORDINARY_SLOTS.length, this.ordinary.length + 1), reply.pos)
    if (!steps.length) return this.land()
    for (const { slot, at } of steps) this.scheduleOnce(() => this.light(slot), at)
    this.scheduleOnce(() => this.land(), end)
  }

  /** Ends the roulette, if one is turning. */
  land(): void {
    const { landing } = this
    if (!landing) return
    this.landing = undefined
    this.unscheduleAll()
    const at = Math.min(landing.pos - 1, this.ordinary.length)
    const [old] = this.ordinary.splice(at, 1, { ...landing.new, uid: landing.new.uid ?? 0 })
    this.light(0)
    this.draw()
    if (old) zqx.CodeBase.openDesignatedUI(REPLACED, { ...landing, old })
  }

  private light(lit: number): void {
    for (const slot of ORDINARY_SLOTS) this.cell(`ordinary${slot}`).mark(slot === lit)
  }

  private cell(name: string) {
    return this.part(name, carryOn_item_unit)
  }
}
