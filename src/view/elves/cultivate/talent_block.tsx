import type { NodeProps, NodeRecord } from '#engine'
import { Pending } from '../../../core/component/pending'
import { type Amount, CostBtn, lacking, Txt } from '../../../core/kit'
import { DIAMONDS } from '../../../global'
import { refuse, text } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import { configNumbers } from '../../../tables/config_value'
import { zqx } from '../../../zqx'
import type { Creature } from '../creature_panel'
import { TOO_FEW_DIAMONDS, TOO_FEW_ITEMS } from '../steps/step_cost'
import { Block } from './block'
import { elves_system_cultivate_individual_unit } from './elves_system_cultivate_individual_unit'
import { remembered } from './remembered'
import { SIX, SixPlaces } from './six_places'

const REROLL_ITEM = 6033
const CAPS = 10196
/** Prices by the number of locks. */
const IN_ITEMS = 10198
const IN_DIAMONDS = 10226
const MOST_LOCKS = 5

const TOTAL = 1001248
const TOO_MANY_LOCKS = 1001731

const priceOfReroll = (costgold: boolean): Amount => ({
  id: costgold ? DIAMONDS : REROLL_ITEM,
  count: configNumbers(costgold ? IN_DIAMONDS : IN_ITEMS)[remembered.individual.size] ?? 0,
})

/** Individual values, which are rerolled together; each lock raises the price. */
export class TalentBlock extends Block {
  static layout(props: NodeProps): NodeRecord {
    const reroll = ['洗练', 'Reroll', '재설정'] as const
    return (
      <node {...props}>
        <SixPlaces cell="elves_system_cultivate_individual_unit" />
        <Txt name="txtTotal" as="rowTitle" left={8} top={306} />
        <Txt
          text={['点击锁定想保留的属性', 'Lock the ones you want to keep', '유지할 능력치를 잠그세요']}
          as="note"
          role="note"
          right={8}
          top={312}
        />
        <row left={0} right={0} bottom={0} height={84} gap={12} share>
          <CostBtn name="btnDiamonds" text={reroll} />
          <CostBtn name="btnPrisms" kind="gold" text={reroll} held />
        </row>
      </node>
    )
  }

  protected override guard(): Pending {
    return new Pending(this).untilRolled('selfAttr', ({ costgold }) => priceOfReroll(!!costgold).id)
  }

  protected draw(creature: Creature): void {
    const locks = remembered.individual
    const maxValue = configNumbers(CAPS)[(Config('card')?.[creature.id]?.quality ?? 1) - 1] ?? 0
    let total = 0
    for (const at of SIX) {
      const { type = at + 1, value = 0 } = creature.selfAttr[at] ?? {}
      const talent = { type, value, maxValue, locked: locks.has(type), tap: () => this.toggle(type) }
      this.part(`stat${at}`, elves_system_cultivate_individual_unit).setData(talent)
      total += value
    }
    this.write('txtTotal', text(TOTAL) + total)
    for (const costgold of [false, true]) {
      const reroll = () => this.reroll(costgold)
      this.part(costgold ? 'btnDiamonds' : 'btnPrisms', CostBtn).show(priceOfReroll(costgold), reroll, reroll)
    }
  }

  private toggle(type: number): void {
    const locks = remembered.individual
    if (!locks.has(type) && locks.size >= MOST_LOCKS) return refuse(TOO_MANY_LOCKS)
    if (!locks.delete(type)) locks.add(type)
    this.redraw()
  }

  reroll(costgold: boolean): void {
    if (!this.creature) return
    const price = priceOfReroll(costgold)
    if (lacking(price)) return refuse(costgold ? TOO_FEW_DIAMONDS : TOO_FEW_ITEMS)
    const request = { uid: this.creature.uid, list: [...remembered.individual], costgold }
    if (this.step.ask(Proto_MAP.Card.MsgClearSelfAttrReq, request) && !costgold)
      zqx.ViewMgr.showConsumeItemTips([price])
  }
}
