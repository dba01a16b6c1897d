import { List } from '../../../core/kit'
import { NewPower, new_power } from '../steps/new_power'
import {
  BOOK,
  elves_system_evolution_down_hugeChange_skillBook_unit,
  giantBooks,
} from './elves_system_evolution_down_hugeChange_skillBook_unit'

export const layout = (
  <NewPower
    title={['巨化成功', 'Giant form!', '거대화 성공']}
    line={[
      '巨化的精灵可以装备其中一本技能书',
      'A giant can wear one of these skill books',
      '거대화한 정령은 이 스킬북 중 하나를 장착할 수 있습니다',
    ]}
  >
    <List
      name="vwBooks"
      cell="elves_system_evolution_down_hugeChange_skillBook_unit"
      columns={2}
      gap={8}
      width={2 * BOOK.width + 8}
      height={BOOK.height}
      maxLength={440}
    />
  </NewPower>
)

/** Shows the books that a giant can wear. */
export class elves_system_evolution_hugeChange_first_pop extends new_power {
  override initWidget(): void {
    super.initWidget()
    this.list('vwBooks', elves_system_evolution_down_hugeChange_skillBook_unit).showItem(giantBooks())
  }
}
