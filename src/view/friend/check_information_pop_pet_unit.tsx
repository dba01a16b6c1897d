import { BaseComponent } from '../../core/component/base_component'
import { Piece, pressable } from '../../core/kit'
import { globals } from '../../global'
import type { BaseType } from '../../protocol'
import { zqx } from '../../zqx'

export const layout = (
  <node width={88} height={88} use={pressable('showSkill')}>
    <Piece is="cell-0" cover />
    <sprite name="spIcon" width={68} height={68} />
  </node>
)

export enum PetSkillKind {
  talent = 1,
  halo,
}

export interface PetSkill {
  type: PetSkillKind
  /** Nothing for an empty place. */
  cfg?: BaseType.EquipData | undefined
}

const FOLDERS = { [PetSkillKind.talent]: 'pettalent', [PetSkillKind.halo]: 'pethalo' }

export const skillIcon = (type: PetSkillKind, picture: number | string) =>
  `${globals.ResNetPath}pet/${FOLDERS[type]}/${picture}`

/** A talent or halo of another trainer's pet; a tap tells more about it. */
export class check_information_pop_pet_unit extends BaseComponent {
  private skill: PetSkill | undefined

  setData(skill: PetSkill): void {
    this.skill = skill
    const { type, cfg } = skill
    this.picture('spIcon', cfg && skillIcon(type, cfg.id))
  }

  showSkill(): void {
    if (this.skill?.cfg) zqx.ViewMgr.showUI('check_information_skill_pop', null, 0, this.skill)
  }
}
