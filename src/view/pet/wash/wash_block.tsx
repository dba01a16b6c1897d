import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { Pending } from '../../../core/component/pending'
import { Btn, costsOf, Piece, PieceBtn, pressable, Txt } from '../../../core/kit'
import { itemName } from '../../../mgrs/code_base/items'
import { remaining } from '../../../mgrs/code_base/limits'
import { refuse } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { PET_BAG, type Pet, PetGrowth, petGrowth } from '../../../rules/pet'
import { configNumbers } from '../../../tables/config_value'
import { zqx } from '../../../zqx'
import { openRules } from '../../common/open_rules'
import { confirm } from '../confirm'
import { CostLine, checkItems, firstShort } from '../costs'
import { MaterialSlot } from '../material_slot'
import { pet_system_pet_details_prop_unit } from '../pet_system_pet_details_prop_unit'

/** Rows of `consume`. */
const Price = { count: 37, wash: 38 } as const
/** Its third value is the most washes that can be bought for a pet. */
const WASH_LIMITS = 10297
const Refusal = { noMaterial: 1001935, boughtOut: 1002437, short: 1001126 } as const
const [NOTICE, BUY_ONE, RULES] = [1002412, 1002424, 1002428]

/** The wash in a pet's details: material, cost, and the washes that are left. */
export class WashBlock extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node height={250} {...props}>
        <Piece is="line" left={0} right={0} top={0} height={2} />
        <row left={4} top={8} height={48}>
          <Txt as="rowTitle" text={['洗练', 'Reroll', '재설정']} />
          <PieceBtn name="btnWashRules" is="help" scale={0.66} click="didClickBathBz" />
        </row>
        <row left={0} bottom={0} gap={2}>
          <row use={pressable('didClickBath')}>
            <MaterialSlot name="slot" />
          </row>
          <CostLine name="svCosts" most={226} />
        </row>
        <column right={0} bottom={40} gap={4}>
          <row gap={6}>
            <Txt as="label" role="note" text={['剩余次数', 'Rerolls left', '남은 횟수']} />
            <Txt name="txtWashes" as="label" />
            <PieceBtn name="btnBuyCount" is="plus" scale={0.7} click="didClickBuyCount" />
          </row>
          <Btn
            name="btnWash"
            kind="gold"
            width={280}
            text={['洗练', 'Reroll', '재설정']}
            click="didClickBathBtn"
          />
        </column>
      </node>
    )
  }

  private pet!: Pet
  private readonly slot = this.part('slot', MaterialSlot)
  private readonly buying = new Pending(this)

  show(pet: Pet): void {
    const { exp, value } = petGrowth(pet, PetGrowth.washes)
    this.pet = pet
    this.slot.show(pet, 1)
    this.list('svCosts', pet_system_pet_details_prop_unit).showItem(costsOf(Price.wash))
    this.write('txtWashes', `(${exp}/${value})`)
    this.part('btnBuyCount').opacity = exp < value ? 255 : 90
  }

  didClickBath(): void {
    this.slot.choose()
  }

  didClickBathBtn(): void {
    const [other] = this.slot.chosen
    if (other === undefined) return refuse(Refusal.noMaterial)
    if (checkItems(costsOf(Price.wash)))
      zqx.ViewMgr.showUI('pet_system_pet_details_baptize_pop', null, 0, { own: this.pet, other })
  }

  didClickBathBz(): void {
    openRules(1002423, RULES, { title: 1001422 })
  }

  didClickBuyCount(): void {
    const { exp, value, itemAdd } = petGrowth(this.pet, PetGrowth.washes)
    if (value <= exp || this.buying.waiting) return
    if (!remaining(configNumbers(WASH_LIMITS)[2] ?? 0, itemAdd)) return refuse(Refusal.boughtOut)
    confirm(NOTICE, BUY_ONE, () => {
      const short = firstShort(costsOf(Price.count))
      if (short) refuse(Refusal.short, itemName(short.id))
      else this.buying.ask(Proto_MAP.Bag.MsgBuyPracticeCountReq, { bagType: PET_BAG, uid: this.pet.uid ?? 0 })
    })
  }
}
