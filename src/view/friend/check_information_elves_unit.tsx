import { BaseComponent } from '../../core/component/base_component'
import { getSignPath } from '../../core/component/picture_paths'
import { Awakenings, CREATURE_CARD, CreatureCard, factsOf, Piece, Txt } from '../../core/kit'
import { Growth, growthOf } from '../../mgrs/code_base/creatures'
import type { BaseType, OtherPeople } from '../../protocol'
import { zqx } from '../../zqx'

export const layout = (
  <node width={CREATURE_CARD.width} height={CREATURE_CARD.height + 32}>
    <CreatureCard name="card" top={0}>
      <sprite name="spRank" right={2} top={8} width={56} height={32} />
      <Awakenings name="awakenings" size={30} bottom={76} />
    </CreatureCard>
    <row bottom={0} gap={4}>
      <Piece is="icon-battle" width={28} height={28} />
      <Txt name="txtPower" as="label" />
    </row>
  </node>
)

export interface TeamCreature {
  cfg: BaseType.CardInfo
  /** What the trainer's creatures carry and wear, and the whole profile. */
  other?: BaseType.BagData[]
  equip?: OtherPeople.CardEquip[]
  all?: Partial<OtherPeople.MsgOtherPeopleDataRsp>
}

/** A creature in another trainer's team. */
export class check_information_elves_unit extends BaseComponent {
  initData(_index: number, data: TeamCreature): void {
    const { cfg } = data
    const grade = factsOf(cfg)?.card.assess
    this.part('card', CreatureCard).show(cfg, {
      tap: () => zqx.ViewMgr.showUI('check_information_elves_details_pop', null, 0, data, true),
    })
    this.write('txtPower', cfg.power)
    this.picture('spRank', grade ? getSignPath(`pingji/${grade}`) : undefined)
    this.part('awakenings', Awakenings).show(growthOf(cfg, Growth.AWAKENING).value)
  }
}
