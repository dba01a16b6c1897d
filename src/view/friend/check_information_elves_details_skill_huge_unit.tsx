import { levelText } from '../../core/kit'
import { type LineEntry, SkillLine, SkillLineLayout } from '../elves'

export const layout = <SkillLineLayout note={80} click="didOpenDes" />

interface Entry extends LineEntry {
  /** The book's. */
  level: number
}

/** A skill of the book that another trainer's creature wears. */
export class check_information_elves_details_skill_huge_unit extends SkillLine<Entry> {
  protected draw({ level }: Entry): string {
    return levelText(level)
  }

  didOpenDes(): void {
    this.didClickLine()
  }
}
