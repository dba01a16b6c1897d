import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { Pending } from '../../../core/component/pending'
import { CostBtn, Piece, QUICK, Stat, spoken, Txt } from '../../../core/kit'
import { refuse } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { PET_BAG, type Pet, PetGrowth, petGrowth, petLevel, petStars } from '../../../rules/pet'
import { textColor } from '../../../skin/look'
import type { PetLevelRow } from '../../../tables/rows/petlevel'
import { zqx } from '../../../zqx'
import { CostLine, checkCoins, checkItems, coinsOf, itemsOf } from '../costs'
import { pet_system_pet_details_prop_unit } from '../pet_system_pet_details_prop_unit'
import { hpTile, levelRow, petOf } from '../record'

const Caption = { levelUp: 1001227, advance: 1001578 } as const
const Refusal = { top: 1002780, intimacy: 1002513 } as const
const HINTS = {
  levelUp: [
    '每升一级，宠物的生命都会提升。',
    'Every level gives your pet more HP.',
    '레벨이 오를 때마다 펫의 체력이 늘어납니다.',
  ],
  advance: [
    '已到等级上限，进阶后才能继续升级。',
    'It’s at its level cap. Advance it to keep growing.',
    '레벨 한도입니다. 승급하면 더 성장할 수 있습니다.',
  ],
  top: ['它已经完全长大了。', 'It’s fully grown.', '완전히 성장했습니다.'],
} as const

const intimacyOf = (pet: Pet) => petGrowth(pet, PetGrowth.intimacy).value

/** The next level of a pet, or the advance that must come before it. */
export class UpgradeTab extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node {...props}>
        <row left={0} right={0} top={0} height={58} gap={8} share>
          <Stat name="level" />
          <Stat name="hp" />
        </row>
        <Stat name="intimacy" bar left={0} right={0} top={62} />
        <Piece is="inset" left={0} right={0} top={158} bottom={0} />
        <Txt
          name="txtStep"
          left={20}
          right={20}
          top={170}
          height={76}
          align="center"
          valign="center"
          overflow="shrink"
        />
        <CostLine name="svCosts" most={340} left={14} bottom={0} />
        <CostBtn
          name="btnUpgrade"
          pays={false}
          clickDelay={QUICK}
          kind="gold"
          text={Caption.levelUp}
          width={330}
          right={14}
          bottom={76}
        />
      </node>
    )
  }

  /** A meal changes its growth, too. */
  private readonly levelling = new Pending(this).untilDiffers(({ uid }) => {
    const pet = petOf(uid)
    return pet && petLevel(pet)
  })

  show(pet: Pet): void {
    const row = levelRow(pet)
    const above = levelRow(pet, 1)
    const next = above ?? row
    const advance = next && petStars(pet) < next.star ? next : undefined
    const cost = advance ? advance.starcost : row?.cost
    const level = petLevel(pet)
    const ahead = advance ? undefined : above
    this.part('level', Stat).show({
      name: spoken(['等级', 'Level', '레벨']),
      icon: 'cur-exp',
      value: level,
      next: ahead && level + 1,
    })
    this.part('hp', Stat).show(hpTile(row?.hp), { next: ahead?.hp })
    this.showIntimacy(intimacyOf(pet), next?.intimacy ?? 0)
    this.write('txtStep', spoken(advance ? HINTS.advance : above ? HINTS.levelUp : HINTS.top))
    const twins = advance ? [{ id: pet.id, count: advance.costpet, closed: true }] : []
    this.list('svCosts', pet_system_pet_details_prop_unit).showItem([...twins, ...itemsOf(cost)])
    const button = this.part('btnUpgrade', CostBtn)
    const tapped = () => (advance ? this.advance(pet, advance) : this.levelUp(pet))
    button.face.show(above ? 'gold' : 'grey', advance ? Caption.advance : Caption.levelUp)
    button.showRest(coinsOf(cost), tapped, tapped)
  }

  private showIntimacy(value: number, max: number): void {
    const color = textColor.onPage[value < max ? 'short' : 'enough']
    const name = spoken(['亲密度等级', 'Friendship level', '친밀도 레벨'])
    this.part('intimacy', Stat).show({ name, icon: 'cur-friend', value, max, color })
  }

  private advance(pet: Pet, upgrade: PetLevelRow): void {
    zqx.ViewMgr.showUI('pet_system_pet_details_advance_pop', null, 0, { pet, upgrade })
  }

  private levelUp(pet: Pet): void {
    const next = levelRow(pet, 1)
    const cost = levelRow(pet)?.cost
    if (!next) return refuse(Refusal.top)
    if (!checkCoins(cost)) return
    if (intimacyOf(pet) < next.intimacy) return refuse(Refusal.intimacy)
    if (!checkItems(itemsOf(cost))) return
    this.levelling.ask(Proto_MAP.Bag.MsgUpLevelReq, { bagType: PET_BAG, uid: pet.uid ?? 0 })
  }
}
