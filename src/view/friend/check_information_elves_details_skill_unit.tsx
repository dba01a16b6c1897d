import { Piece } from '../../core/kit'
import { growthOf } from '../../mgrs/code_base/creatures'
import { text } from '../../mgrs/code_base/say'
import type { BaseType } from '../../protocol'
import { type Lesson, type LineEntry, SkillLine, SkillLineLayout, unlockText } from '../elves'

export const layout = (
  <SkillLineLayout room={76} note={240} click="didClickShowFunc">
    <Piece name="ndBox" is="check-off" right={16} top={28} />
    <Piece name="ndTick" is="check-on" right={16} top={28} />
    <Piece name="ndLock" is="lock" width={40} height={40} left={68} top={64} />
  </SkillLineLayout>
)

const UNLOCKED = 1001258

interface Entry extends LineEntry {
  ability: Lesson
  info: BaseType.CardInfo
}

/** A skill or trait of another trainer's creature: whether it has learned it, and uses it. */
export class check_information_elves_details_skill_unit extends SkillLine<Entry> {
  protected draw({ ability, info }: Entry): string {
    const reached = growthOf(info, ability.growth).value >= ability.from
    const free = reached && !ability.byItself
    this.shown('ndLock', !free)
    this.shown('ndBox', free)
    this.shown(
      'ndTick',
      info.skill.some(({ skillId }) => skillId.includes(ability.id)),
    )
    return reached ? text(UNLOCKED) : text(unlockText(ability), ability.from)
  }

  didClickShowFunc(): void {
    this.didClickLine()
  }
}
