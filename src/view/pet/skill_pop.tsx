import { Pop } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { view_base } from '../view_base'
import { PetSkillSheet } from './skill_sheet'
import { type PetSkill, PetSkillKind } from './skills'

export const SKILL_POP = (
  <Pop>
    <PetSkillSheet name="sheet" />
  </Pop>
)

const TITLES = { [PetSkillKind.talent]: 1002410, [PetSkillKind.halo]: 1002417 }

/** Tells what a talent or a halo does. */
export class PetSkillPop extends view_base {
  private skill: PetSkill = { type: PetSkillKind.talent }

  override initData(skill: PetSkill): void {
    this.skill = skill ?? this.skill
  }

  override initWidget(): void {
    this.write('txtTitle', text(TITLES[this.skill.type]))
    this.part('sheet', PetSkillSheet).show(this.skill)
  }
}
