/*
 * Shows one trial team with its number, total power, members and pet mark, and opens the pet and
 * formation views for it. The team view calls initData to choose the team and to redraw it, and it
 * uses slots and memberOn for dragging. All lookups depend on the stored index, which counts from
 * 0 here but from 1 in some of the calls made with it.
 */
import { BaseComponent } from '../../../core/component/base_component'
import { Piece, RoundBtn, Txt } from '../../../core/kit'
import { roleData } from '../../../mgrs/code_base/role'
import { text } from '../../../mgrs/code_base/say'
import { SLOTS } from '../../../mgrs/code_base/teams'
import { teamOfPet } from '../../../rules/pet'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { allPets } from '../../pet'
import { TRIAL_TEAM } from '../trial'
import { brannockTrial_team_show_elves_unit } from './brannockTrial_team_show_elves_unit'

export const layout = (
  <Piece is="card" width={688} height={224}>
    <column left={26} top={16} align="start" gap={-4}>
      <Txt name="txtTeam" as="number" />
      <Txt name="txtPower" as="label" role="stressed" />
    </column>
    <row right={24} top={8} gap={32}>
      <RoundBtn
        name="btnPet"
        size={72}
        icon="icon-pet"
        text={['宠物', 'Pet', '펫']}
        click="didClickOpenPetFunc"
      >
        <Piece name="ndHasPet" is="tick" right={-12} top={-2} />
      </RoundBtn>
      <RoundBtn
        size={72}
        icon="icon-formation"
        text={['布阵', 'Formation', '진형']}
        click="didClickOpenBzFunc"
      />
      <node width={0} />
    </row>
    <row centerX={0} bottom={22} gap={8}>
      {SLOTS.map((slot) => (
        <prefab is="brannockTrial_team_show_elves_unit" name={`slot${slot}`} />
      ))}
    </row>
  </Piece>
)

const [FIRST_TEAM, POWER] = [1002316, 1003007]
const [PETS_WAY, FORMATION_WAY] = [119, 175]
const PETS_BUTTON = 1096

/** A trial team in the editor, with the doors to its pet and its formation. */
export class brannockTrial_team_show_unit extends BaseComponent {
  /**
   * Public because the team view joins the slots of its teams into one list of drop targets.
   */
  readonly slots = SLOTS.map((slot) => this.part(`slot${slot}`, brannockTrial_team_show_elves_unit))
  /** From 0. */
  private index = 0

  override initWidget(): void {
    this.follow(this.showPet)
  }

  initData(_at: number, { index }: { index: number }): void {
    // Has to be set before the members are read, since memberOn looks them up by this index.
    this.index = index
    const members = SLOTS.map((slot) => this.memberOn(slot))
    // An empty slot adds 0, so powers of 1200 and 800 beside an empty slot give 2000.
    const power = members.reduce((sum, member) => sum + (member?.power ?? 0), 0)
    // The first key of the button's row is the level from which the pet button shows. Without that
    // row it is 0, and the button shows at any level.
    const petsFrom = Number(Config('buttonsort')?.[PETS_BUTTON]?.key?.[0] ?? 0)
    for (const [at, slot] of this.slots.entries()) slot.show(members[at], { plus: true })
    // Indexes 0, 1 and 2 take texts 1002316, 1002317 and 1002318.
    this.write('txtTeam', text(FIRST_TEAM + index))
    this.write('txtPower', text(POWER, power))
    this.shown('btnPet', (roleData().lv ?? 0) >= petsFrom)
    // The tick depends on the index, so it must be brought up to date whenever the index is set.
    this.showPet()
  }

  /**
   * teamOfPet is compared with index + 1, so index 0 looks for a pet of team 1. One such pet is
   * enough for the tick.
   */
  private showPet(): void {
    this.shown(
      'ndHasPet',
      allPets().some((pet) => teamOfPet(pet, TRIAL_TEAM) === this.index + 1),
    )
  }

  /**
   * Takes the uid on the slot from the Spirit data, then finds the team member with that uid. The
   * result is undefined when there is no such team or member, and callers have to allow for that.
   */
  memberOn(slot: number) {
    const uid = zqx.DataMgr.getDataInst('Spirit').getBrannockUidFunc(this.index, slot)
    return zqx.CodeBase.getTeamFunc(TRIAL_TEAM, this.index)?.find((member) => member?.uid === uid)
  }

  didClickOpenPetFunc(): void {
    // The pet view is given the index from 0, whereas the formation view below gets it from 1.
    zqx.CodeBase.openDesignatedUI(PETS_WAY, { type: TRIAL_TEAM, teamCount: this.index })
  }

  didClickOpenBzFunc(): void {
    zqx.CodeBase.openDesignatedUI(FORMATION_WAY, { teamType: TRIAL_TEAM, index: this.index + 1 })
  }
}
