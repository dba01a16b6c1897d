import { component } from '#engine'
import { Choice } from '../../../core/component/choice'
import { ToPageEdges } from '../../../core/component/page_edges'
import { FullView, Piece, pressable, RoundBtn, spoken } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import { nextHalo, PET_BAG, type Pet, petStars } from '../../../rules/pet'
import { color } from '../../../skin/look'
import { zqx } from '../../../zqx'
import { openRules } from '../../common/open_rules'
import { undecidedRoll } from '../../common/rolls'
import { view_base } from '../../view_base'
import { PetStage } from '../pet_stage'
import type { Placing } from '../placing'
import { petOf } from '../record'
import { PetSkillSheet } from '../skill_sheet'
import { HaloTab } from './halo_tab'
import { InfoTab } from './info_tab'
import { pet_system_pet_details_down_btn } from './pet_system_pet_details_down_btn'
import { TeamBar } from './team_bar'
import { UpgradeTab } from './upgrade_tab'

const TABS = [
  { part: 'ndInfo', page: InfoTab, name: 1002415 },
  { part: 'ndUpgrade', page: UpgradeTab, name: 1002416 },
  { part: 'ndHalo', page: HaloTab, name: 1002417 },
] as const

const [FOOT, CARD] = [130, 546]
const ON_CARD = { left: 16, right: 16, top: 84, bottom: 22 }

export const layout = (
  <FullView
    title={['宠物详情', 'Pet details', '펫 정보']}
    help="didClickBz"
    beside={[
      <TeamBar name="teams" />,
      <node name="ndBlackBoard" cover hidden use={[pressable('hideBoard'), component(ToPageEdges)]}>
        <sprite
          frame="skin/mask-bg"
          color={color.ink}
          opacity={180}
          left={-60}
          right={-60}
          top={-60}
          bottom={-60}
        />
        <PetSkillSheet name="sheet" width={632} />
      </node>,
    ]}
  >
    <PetStage name="stage" left={0} right={0} top={0} bottom={FOOT + CARD + 6}>
      <column left={18} bottom={22} gap={6}>
        <RoundBtn size={76} icon="icon-battle" text={['克制', 'Types', '상성']} click="didClickKz" />
        <RoundBtn size={76} icon="icon-book" text={['图鉴', 'Codex', '도감']} click="didClickTj" />
      </column>
      <RoundBtn
        size={76}
        icon="icon-pet"
        text={['宠物房', 'Pet room', '펫 룸']}
        right={26}
        bottom={22}
        click="didClickGoHome"
      />
    </PetStage>
    <node left={0} right={0} bottom={FOOT} height={CARD}>
      <Piece is="card" left={0} right={0} top={68} bottom={0} />
      <row left={14} right={14} top={0} height={76} gap={6} align="start" share>
        {TABS.map((_, at) => (
          <prefab is="pet_system_pet_details_down_btn" name={`tab${at}`} />
        ))}
      </row>
      <InfoTab name="ndInfo" {...ON_CARD} />
      <UpgradeTab name="ndUpgrade" {...ON_CARD} hidden />
      <HaloTab name="ndHalo" {...ON_CARD} hidden />
    </node>
  </FullView>
)

const RULES = [
  '每支队伍可以带一只宠物，它会在战斗中助阵。生病的宠物不能上阵，请到宠物房治疗。\n升级需要足够的亲密度。到达等级上限后，用同种宠物进阶，可获得一颗星并解锁一个光环。',
  'Each team can take one pet along to help in battle. A sick pet can’t join a team: cure it in the pet room first.\n\nLevelling up takes enough friendship. At its level cap, advance a pet with others of its kind to earn a star and unlock an aura.',
  '팀마다 펫을 한 마리 데려가 전투에서 도움을 받을 수 있습니다. 아픈 펫은 출전할 수 없으니 펫 룸에서 치료하세요.\n레벨 업에는 친밀도가 필요합니다. 레벨 한도에서 같은 종류의 펫으로 승급하면 별과 오라를 얻습니다.',
] as const

/** One pet: its place in the teams, its growth, its talents and halos. */
export class pet_system_pet_details_sys extends view_base {
  /** As it was last found in the bag. */
  private pet!: Pet
  private placing!: Placing
  private readonly tabs = new Choice(
    TABS.map((_, at) => this.part(`tab${at}`, pet_system_pet_details_down_btn)),
    { chosen: () => this.drawTab() },
  )

  override initData({ pet, type = 0, teamCount = 0 }: Partial<Placing> & { pet: Pet }): void {
    if (!pet) throw new Error('There is no pet to show')
    this.pet = pet
    this.placing = { type, teamCount }
  }

  override initWidget(): void {
    this.tabs.show(TABS.map(({ name }) => ({ name: text(name) })))
    this.tabs.mark(0)
    this.addStateLister(({ data }) => {
      this.shown('ndBlackBoard', true)
      this.part('sheet', PetSkillSheet).show(data)
    }, 'petLookSkill')
    this.follow(this.draw)
    zqx.NewStore.triggerDesignListener('closeMainPetView', false)
    const roll = undecidedRoll(PET_BAG, this.pet)
    if (roll) zqx.ViewMgr.showUI('pet_system_pet_details_advance_selece_pop', null, 0, roll)
  }

  /** However it was closed. */
  override onDestroy(): void {
    super.onDestroy()
    zqx.NewStore.triggerDesignListener('closeMainPetView', true)
  }

  private draw(): void {
    const before = this.pet
    this.pet = petOf(before.uid) ?? before
    if (this.pet !== before) this.hideBoard()
    this.part('stage', PetStage).showPet(this.pet)
    this.part('teams', TeamBar).show(this.pet, this.placing)
    this.drawTab()
    const won = petStars(this.pet) > petStars(before) && nextHalo(before)
    if (won) zqx.ViewMgr.showUI('pet_system_pet_details_advance_ani_pop', null, 0, won.id)
  }

  private drawTab(): void {
    for (const [at, { part }] of TABS.entries()) this.shown(part, at === this.tabs.index)
    const { part, page } = TABS[this.tabs.index]!
    this.part<InfoTab | UpgradeTab | HaloTab>(part, page).show(this.pet)
  }

  hideBoard(): void {
    this.shown('ndBlackBoard', false)
  }

  didClickKz(): void {
    zqx.ViewMgr.showUI('pet_system_pet_details_restraint_pop')
  }
  didClickTj(): void {
    zqx.ViewMgr.showUI('pet_system_pet_preview_pop')
  }
  didClickBz(): void {
    openRules(1002423, spoken(RULES), { title: 1001422 })
  }
  didClickGoHome(): void {
    zqx.ViewMgr.showUI('breedingRoom_pet_sys', null, 0, { uid: this.pet.uid ?? 0, type: 1 })
  }
}
