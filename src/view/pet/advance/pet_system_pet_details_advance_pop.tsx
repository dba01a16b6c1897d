import { CostBtn, Pop, pressable, Stat, Strip, spoken, Txt } from '../../../core/kit'
import { refuse } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { nextHalo, PET_BAG, type Pet, petStars } from '../../../rules/pet'
import type { PetLevelRow } from '../../../tables/rows/petlevel'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { CostLine, checkCoins, checkItems, coinsOf, itemsOf } from '../costs'
import { MaterialSlot } from '../material_slot'
import { PetStage } from '../pet_stage'
import { pet_system_pet_details_prop_unit } from '../pet_system_pet_details_prop_unit'
import { levelRow } from '../record'
import { factsOfSkill, PetSkillKind, skillIcon } from '../skills'

const ADVANCE = 1001578

export const layout = (
  <Pop title={['宠物进阶', 'Advance pet', '펫 승급']} gap={12}>
    <PetStage name="stage" land="dusk" width={560} height={280} />
    <column gap={4}>
      <row gap={8}>
        <Stat name="stars" width={250} />
        <Stat name="cap" width={302} />
      </row>
      <Strip
        name="ndHalo"
        is="row-on"
        width={560}
        height={100}
        gap={14}
        padding={{ left: 16, right: 16, bottom: 6 }}
      >
        <sprite name="spHalo" width={72} height={72} />
        <column align="start" width={440}>
          <Txt as="note" role="note" text={['解锁光环', 'Unlocks the aura', '오라 개방']} />
          <Txt name="txtHalo" as="rowTitle" />
        </column>
      </Strip>
    </column>
    <row gap={2}>
      <row use={pressable('didClickBtn')}>
        <MaterialSlot name="slot" />
      </row>
      <CostLine name="svCosts" most={440} />
    </row>
    <CostBtn name="btnAdvance" as="wide" kind="gold" pays text={ADVANCE} />
  </Pop>
)

const Refusal = { none: 1001937, tooFew: 1003906 } as const

interface Advance {
  pet: Pet
  /** The row of the level that needs another star. */
  upgrade: PetLevelRow
}

/** Gives a pet its next star, for others of its kind. The details present the halo when the star has come. */
export class pet_system_pet_details_advance_pop extends view_base {
  private step!: Advance
  private everChosen = false

  override initData(step: Advance): void {
    if (!step?.pet || !step.upgrade) throw new Error('There is no pet to advance')
    this.step = step
  }

  override initWidget(): void {
    const { pet, upgrade } = this.step
    const cfg = nextHalo(pet)
    this.addStateLister(({ data }) => {
      this.everChosen ||= data.length > 0
    }, 'advanceSelectBack')
    this.part('stage', PetStage).showPet(pet)
    this.part('stars', Stat).show({
      name: spoken(['星级', 'Stars', '별']),
      icon: 'star-gold',
      value: petStars(pet),
      next: upgrade.star,
    })
    this.part('cap', Stat).show({
      name: spoken(['等级上限', 'Level cap', '레벨 한도']),
      icon: 'cur-exp',
      value: levelRow(pet)?.lvlimit,
      next: upgrade.lvlimit,
    })
    this.shown('ndHalo', !!cfg)
    this.picture('spHalo', cfg && skillIcon(PetSkillKind.halo, cfg.id))
    this.write('txtHalo', factsOfSkill({ type: PetSkillKind.halo, cfg })?.name)
    this.part('slot', MaterialSlot).show(pet, upgrade.costpet)
    this.list('svCosts', pet_system_pet_details_prop_unit).showItem(itemsOf(upgrade.starcost))
    const tapped = () => this.didBtn()
    this.part('btnAdvance', CostBtn).showRest(coinsOf(upgrade.starcost), tapped, tapped)
  }

  didClickBtn(): void {
    this.part('slot', MaterialSlot).choose()
  }

  didBtn(): void {
    const { pet, upgrade } = this.step
    const uidList = this.part('slot', MaterialSlot).chosen
    if (upgrade.costpet && !this.everChosen) return refuse(Refusal.none)
    if (!checkCoins(upgrade.starcost) || !checkItems(itemsOf(upgrade.starcost))) return
    if (uidList.length < upgrade.costpet) return refuse(Refusal.tooFew)
    zqx.Net.request(Proto_MAP.Bag.MsgUpStarReq, { bagType: PET_BAG, uid: pet.uid ?? 0, uidList })
    this.close()
  }
}
