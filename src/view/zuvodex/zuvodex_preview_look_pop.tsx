import { List, Pop, Txt } from '../../core/kit'
import { view_base } from '../view_base'
import type { SetBonus } from './collection'
import { zuvodex_attribute_unit } from './zuvodex_attribute_unit'

export const layout = (
  <Pop title={['加成总览', 'Set bonuses', '세트 효과']} width={688} gap={16}>
    <Txt
      text={['对所有精灵生效', 'Every creature of yours gets these', '모든 정령에게 적용됩니다']}
      as="label"
      role="note"
    />
    <List name="totals" cell="zuvodex_attribute_unit" columns={2} gap={6} width={598} height={442} />
  </Pop>
)

/** What all complete sets give together. */
export class zuvodex_preview_look_pop extends view_base {
  private totals: readonly SetBonus[] = []

  override initData(totals: readonly SetBonus[] = []): void {
    this.totals = totals
  }

  override initWidget(): void {
    this.list('totals', zuvodex_attribute_unit).showItem(this.totals)
  }
}
