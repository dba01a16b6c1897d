import { List, Pop } from '../../../core/kit'
import { view_base } from '../../view_base'
import { SkillSheet } from '../skill/skill_pieces'
import { elves_system_giant_moves_unit, rangeOfMove } from './elves_system_giant_moves_unit'

export const layout = (
  <Pop title={['巨化招式', 'Giant moves', '거대 스킬']} width={688} gap={12}>
    <SkillSheet name="face" width={600} />
    <List
      name="vwMoves"
      cell="elves_system_giant_moves_unit"
      width={608}
      height={230}
      gap={8}
      maxLength={640}
    />
  </Pop>
)

/** The moves of a giant skill book; the first is its face. */
export class elves_system_giant_moves_sys extends view_base {
  private moves: readonly number[] = []

  override initData(moves: readonly number[]): void {
    this.moves = moves
  }

  override initWidget(): void {
    const [face, ...others] = this.moves
    if (face) this.part('face', SkillSheet).show({ id: face }, { range: rangeOfMove(face) })
    this.shown('vwMoves', others.length > 0)
    this.list('vwMoves', elves_system_giant_moves_unit).showItem(others.map((id) => ({ ability: { id } })))
  }
}
