import { text } from '../../../mgrs/code_base/say'
import { type Lesson, unlockText } from '../skill/abilities'
import { type LineEntry, SkillLine, SkillLineLayout } from '../skill/skill_line'

export const layout = <SkillLineLayout />

interface Entry extends LineEntry {
  ability: Lesson
}

/** Something that a species learns, and when. */
export class elves_system_details_skill_unit extends SkillLine<Entry> {
  protected draw({ ability }: Entry): string {
    return text(unlockText(ability), ability.from)
  }
}
