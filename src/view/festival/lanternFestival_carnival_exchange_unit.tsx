/*
 * Draws one offer of the stall, costs on the left and goods on the right, and trades it on a tap.
 * The row keeps the entry it was last filled with, because the tap comes later and needs its costs
 * and id. A trade is refused here when one of the checked costs is short; otherwise the request
 * goes out through the row's own Pending.
 */
import { BaseComponent } from '../../core/component/base_component'
import { Pending } from '../../core/component/pending'
import { Btn, BtnFace, Piece, Rewards, Txt } from '../../core/kit'
import { heldOf, refuseWithout } from '../../mgrs/code_base/items'
import { text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { costsOfExchange, type ExchangeEntry } from './carnival'

const CELLS = { cell: 'activity_itemicon_unit', size: 88, most: 184 }

export const layout = (
  <Piece is="row" width={624} height={132}>
    <row left={18} centerY={3} gap={10}>
      <Rewards name="costs" {...CELLS} />
      <Piece is="stat-arrow" width={36} height={36} />
      <Rewards name="goods" {...CELLS} />
    </row>
    <column right={16} centerY={2} gap={6}>
      <Txt name="txtLeft" as="note" role="note" />
      <Btn name="btnDh" as="small" text={['兑换', 'Trade', '교환']} pays click="didClickDh" />
    </column>
  </Piece>
)

const LEFT = 1004009
/** Further costs are for the server to check. */
const CHECKED_COSTS = 2

/** An offer of the carnival's stall. */
export class lanternFestival_carnival_exchange_unit extends BaseComponent {
  private readonly trading = new Pending(this)
  private entry: ExchangeEntry | undefined

  initData(_index: number, entry: ExchangeEntry): void {
    this.entry = entry
    this.part('costs', Rewards).show(
      costsOfExchange(entry).map((cost) => ({ ...cost, meet: heldOf(cost.id) < cost.count })),
    )
    this.part('goods', Rewards).show(entry.reward)
    // With 3 trades left and a fifth condition of 10 this gives "3/10"; a missing condition counts
    // as 0.
    this.write('txtLeft', text(LEFT, `${entry.count}/${entry.cond[4] ?? 0}`))
    this.part('btnDh', BtnFace).show(entry.count > 0 ? 'blue' : 'grey')
  }

  didClickDh(): void {
    if (!this.entry) return
    // Finds the first cost that is short, so the refusal names a single item. Holding 5 and 1
    // against costs of 5 and 2 is refused for the second item.
    const short = costsOfExchange(this.entry)
      .slice(0, CHECKED_COSTS)
      .find(({ id, count }) => heldOf(id) < count)
    if (short) refuseWithout(short.id)
    else this.trading.ask(Proto_MAP.Activity.MsgGetActYXCrazeShopRwdReq, { id: this.entry.id })
  }
}
