import { LongText, Pop } from '../../core/kit'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { type PetSkill, PetSkillKind, skillIcon } from './check_information_pop_pet_unit'

export const layout = (
  <Pop width={576}>
    <sprite name="spIcon" width={96} height={96} />
    <LongText name="rtWord" width={496} most={400} />
  </Pop>
)

/** Tells what a talent or a halo of a pet does. */
export class check_information_skill_pop extends view_base {
  private skill: PetSkill | undefined

  override initData(skill: PetSkill): void {
    this.skill = skill
  }

  override initWidget(): void {
    const { type = PetSkillKind.talent, cfg } = this.skill ?? {}
    const isHalo = type === PetSkillKind.halo
    const row = cfg && Config(isHalo ? 'pethalo' : 'pettalent')?.[cfg.id]
    if (!row) return
    const { getConfigRealStr } = zqx.CodeBase
    this.write('txtTitle', getConfigRealStr(row, 'name'))
    this.write('rtWord', getConfigRealStr(row, 'word'))
    this.picture('spIcon', skillIcon(type, (isHalo && row.icon) || cfg.id))
  }
}
