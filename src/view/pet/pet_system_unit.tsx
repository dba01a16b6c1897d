import { BaseComponent } from '../../core/component/base_component'
import { painted, pressable, Strip, spoken, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { aptitudeOf, teamOfPet } from '../../rules/pet'
import { nameColor, textColor } from '../../skin/look'
import { zqx } from '../../zqx'
import { PetPortrait } from './pet_portrait'
import { pet_system_type_unit } from './pet_system_type_unit'
import { BATTLE_TEAMS, isUnfit, type Placing } from './placing'
import { aptitudeName, petName, petOf, petQuality } from './record'
import { CellLine } from './skill_cell'

const LINE = {
  left: 12,
  right: 12,
  height: 32,
  align: 'center',
  valign: 'center',
  overflow: 'shrink',
} as const

export const layout = (
  <node width={212} height={292} use={[painted('row'), pressable('didClick')]}>
    <PetPortrait name="portrait" left={8} right={8} top={8} />
    <Strip name="ndTeam" is="pill" right={12} top={14} height={40} padding={{ left: 14, right: 14 }} hidden>
      <Txt name="txtTeam" as="badge" role="stressed" dark />
    </Strip>
    <CellLine
      name="svModes"
      cell="pet_system_type_unit"
      gap={0}
      right={12}
      top={58}
      width={36}
      height={36}
      maxLength={180}
    />
    <Txt name="txtName" as="rowTitle" top={210} {...LINE} />
    <Txt name="txtNote" as="note" top={242} {...LINE} />
  </node>
)

const IN_TEAM = 1002514

type Entry = Placing & { uid: number | undefined }

/** A pet in the list, with the teams that it sits in. */
export class pet_system_unit extends BaseComponent {
  private entry!: Entry

  initData(_index: number, entry: Entry): void {
    this.entry = entry
    const pet = petOf(entry.uid)
    if (!pet) return
    const team = teamOfPet(pet, BATTLE_TEAMS)
    const sick = isUnfit(pet)
    this.part('portrait', PetPortrait).show(pet)
    this.write('txtName', petName(pet))
    this.part('txtName').color = nameColor('onPage', petQuality(pet))
    this.write('txtNote', sick ? spoken(['生病了', 'Sick', '아픔']) : aptitudeName(aptitudeOf(pet)))
    this.part('txtNote').color = textColor.onPage[sick ? 'short' : 'note']
    this.shown('ndTeam', team > 0)
    this.write('txtTeam', team ? text(IN_TEAM + team - 1) : '')
    const modes = (pet.team?.index ?? []).flatMap((value, type) => (type && value > 0 ? { type, value } : []))
    this.shown('svModes', modes.length > 0)
    this.list('svModes', pet_system_type_unit).showItem(modes)
  }

  didClick(): void {
    const { uid, type, teamCount } = this.entry
    const pet = petOf(uid)
    if (pet) zqx.ViewMgr.showUI('pet_system_pet_details_sys', null, 0, { type, teamCount, pet })
  }
}
