import { Btn, levelText } from '../../../core/kit'
import { refuse } from '../../../mgrs/code_base/say'
import { zqx } from '../../../zqx'
import { type BookItem, levelOfBook, TOP_BOOK_LEVEL } from './books'
import { type LineEntry, SkillLine, SkillLineLayout } from './skill_line'

export const layout = (
  <SkillLineLayout room={150} note={80}>
    <Btn
      as="small"
      width={128}
      text={['升级', 'Upgrade', '강화']}
      click="didClickUpgrade"
      right={14}
      top={22}
    />
  </SkillLineLayout>
)

const AT_THE_TOP = 1001962

interface BookSkill extends LineEntry {
  book: BookItem
  elvesUid: number
}

/** A skill of the book that a creature wears. */
export class elves_system_skill_down_skillHuge_unit extends SkillLine<BookSkill> {
  protected draw({ book }: BookSkill): string {
    return levelText(levelOfBook(book))
  }

  didClickUpgrade(): void {
    const { book, elvesUid } = this.entry
    if (levelOfBook(book) >= TOP_BOOK_LEVEL) refuse(AT_THE_TOP)
    else zqx.ViewMgr.showUI('elves_system_skill_huge_skill_upgrade_pop', null, 0, { uid: book.uid, elvesUid })
  }
}
