import { Config } from '../../../tables'
import { skillOf } from '../skill/abilities'
import { type LineEntry, SkillLine, SkillLineLayout } from '../skill/skill_line'
import { SkillNumbers } from '../skill/skill_pieces'

export const layout = <SkillLineLayout />

const [SINGLE, SEVERAL] = [2, 3]

/** A giant move's range is told by how many it reaches. */
export const rangeOfMove = (id: number) => (Config('skill')?.[id]?.num === 1 ? SINGLE : SEVERAL)

/** A move of a giant skill book; a tap opens or closes its description. */
export class elves_system_giant_moves_unit extends SkillLine<LineEntry> {
  protected draw({ ability }: LineEntry): string {
    const skill = skillOf(ability)
    this.part('numbers', SkillNumbers).show(skill && { ...skill, type: rangeOfMove(ability.id) })
    return ''
  }

  didOpenDesFunc(): void {
    this.didClickLine()
  }
}
