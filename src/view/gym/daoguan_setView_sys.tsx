import { Bench, Btn, type Drop, Landscape, Piece, Pop, pressable, TeamGrip, Txt } from '../../core/kit'
import { getCurTimestamp } from '../../mgrs/code_base/clock'
import { creatureOf, getTeamFunc, teamsOf } from '../../mgrs/code_base/creatures'
import { roleData } from '../../mgrs/code_base/role'
import { refuse, text } from '../../mgrs/code_base/say'
import { SLOTS } from '../../mgrs/code_base/teams'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { byQuality } from '../formation'
import { petHeadPath } from '../pet'
import { view_base } from '../view_base'
import { daoguan_setView_middle_item_unit } from './daoguan_setView_middle_item_unit'
import { type Creature, TeamDraft } from './team_draft'

const GYM_TEAM = { teamType: 3, index: 1 }
const BATTLE_TEAM = 1
const [PET_WAY, LINEUP_WAY] = [119, 159]
const PET_BUTTON = 1140
const [LAST_MEMBER, SAME_KIND, WITH_PET, NO_PET] = [1001735, 1002191, 1003236, 1002806]
const REACH = 44
/** Milliseconds between two redraws for the server's news. */
const CALM = 100
const WIDTH = 620

// The slots stay above the middle of the view: a drop below it takes a member out.
export const layout = (
  <Pop
    title={['道馆队伍', 'Gym team', '도장 팀']}
    width={688}
    gap={12}
    beside={<TeamGrip name="grip" screen="daoguan" />}
  >
    <Landscape land="arena" width={WIDTH} height={236}>
      <Txt name="txtName" as="rowTitle" dark centerX={0} top={22} />
      <row centerX={0} top={76} gap={5}>
        {SLOTS.map((at) => (
          <prefab is="daoguan_setView_middle_item_unit" name={`slot${at}`} />
        ))}
      </row>
    </Landscape>
    <Piece name="btnPet" is="row" width={WIDTH} height={92} use={pressable('didClickPet')}>
      <Piece is="cell-0" left={14} centerY={2} width={68} height={68}>
        <Piece name="ndNoPet" is="icon-pet" width={48} height={48} opacity={150} />
        <sprite name="spPet" width={60} height={60} />
      </Piece>
      <Txt name="txtPet" as="label" left={98} centerY={2} />
      <Piece is="arrow-right" right={18} centerY={2} scale={0.72} />
    </Piece>
    <Bench
      name="bench"
      cell="daoguan_setView_backpack_item_unit"
      columns={3}
      width={WIDTH}
      hint={['拖动精灵上阵或下阵', 'Drag creatures in or out', '정령을 끌어 넣거나 빼세요']}
      empty={['所有精灵都已上阵', 'All your creatures are on the team', '모든 정령이 팀에 있습니다']}
    />
    <row gap={28}>
      <Btn text={['布阵', 'Formation', '진형']} width={260} click="didClickLineup" />
      <Btn text={['确定', 'Confirm', '확인']} kind="gold" width={260} click="didClickSure" />
    </row>
  </Pop>
)

const gymTeam = () => teamsOf(GYM_TEAM.teamType).at(-1)
const present = (slots: readonly (Creature | undefined)[] = []) => slots.filter((each) => each !== undefined)

/** Edits the gym team; the server hears of it when the player confirms. */
export class daoguan_setView_sys extends view_base {
  draft = new TeamDraft([])
  private readonly bench = this.part('bench', Bench)
  private readonly slots = SLOTS.map((at) => this.part(`slot${at}`, daoguan_setView_middle_item_unit))
  private drawnAt = 0

  override initWidget(): void {
    const { name, lv = 0 } = roleData()
    const petLevel = Config('buttonsort')?.[PET_BUTTON]?.key?.[0]
    this.write('txtName', name)
    this.shown('btnPet', petLevel !== undefined && Number(petLevel) <= lv)
    this.takeTeam()
    this.hearFinger()
    this.refresh()
    this.addStateLister(({ team }) => {
      if (team?.teamType === GYM_TEAM.teamType && getCurTimestamp() - this.drawnAt >= CALM) this.refresh()
    }, 'MsgUpdateOneCardDataRsp')
  }

  didClickPet(): void {
    zqx.CodeBase.openDesignatedUI(PET_WAY, { type: GYM_TEAM.teamType, teamCount: 0 })
  }

  didClickLineup(): void {
    zqx.CodeBase.openDesignatedUI(LINEUP_WAY, { self: this, data: this.draft.members })
  }

  didClickSure(): void {
    const { members, slots, form } = this.draft
    const { CardTeam } = Proto_MAP
    if (!members.length) return refuse(LAST_MEMBER)
    zqx.Net.request(CardTeam.MsgReplaceCardListReq, { ...GYM_TEAM, uidInPos: slots })
    zqx.Net.request(CardTeam.MsgChangeFormationReq, { ...GYM_TEAM, formId: form.formId })
    zqx.Net.request(CardTeam.MsgChangeFormPosListReq, { ...GYM_TEAM, uidInPos: form.stand })
    this.close()
  }

  /** Who has no gym team gets a copy of the default battle team, at once. */
  private takeTeam(): void {
    const members = present(gymTeam()?.info)
    if (members.length > 0) {
      this.draft = new TeamDraft(members, gymTeam()?.form)
      return
    }
    this.draft = new TeamDraft(present(getTeamFunc(BATTLE_TEAM, (roleData().defaultteam || 1) - 1)))
    const uidInPos = this.draft.slots.filter(Boolean)
    // Before the teams have come there is nobody to copy, and a saved team to lose.
    if (uidInPos.length) zqx.Net.request(Proto_MAP.CardTeam.MsgReplaceCardListReq, { ...GYM_TEAM, uidInPos })
  }

  private hearFinger(): void {
    const drag = this.part('grip', TeamGrip)
    this.bench.obey({ drag })
    for (const slot of this.slots) slot.initData(drag)
    this.addStateLister(({ data, drop }) => drop && this.drop(data, drop), 'daoguan_btnEnd_bag')
  }

  private drop(creature: Creature, { below, near }: Drop): void {
    const { draft } = this
    const from = draft.slotOf(creature)
    if (from >= 0 && below) {
      if (draft.members.length === 1) return refuse(LAST_MEMBER)
      draft.remove(creature)
      return this.drawTeam()
    }
    const to = near(
      this.slots.map(({ node }, at) => (at === from ? undefined : node)),
      REACH,
    )
    if (to < 0) return
    const { getSameElvesFunc } = zqx.DataMgr.getDataInst('Spirit')
    if (from >= 0 || draft.members.some(({ id }) => getSameElvesFunc(id, creature.id)))
      return refuse(SAME_KIND)
    draft.put(creature, to)
    this.drawTeam()
  }

  private refresh(): void {
    const pet = gymTeam()?.pet
    this.drawnAt = getCurTimestamp()
    this.picture('spPet', pet && petHeadPath(pet.id))
    this.shown('ndNoPet', !pet)
    this.write('txtPet', text(pet ? WITH_PET : NO_PET))
    this.drawTeam()
  }

  private drawTeam(): void {
    const { draft } = this
    for (const [at, slot] of this.slots.entries())
      slot.showView(at, creatureOf(draft.members[at]?.uid) ?? draft.members[at])
    this.bench.show(byQuality((creature) => draft.slotOf(creature) < 0))
  }
}
