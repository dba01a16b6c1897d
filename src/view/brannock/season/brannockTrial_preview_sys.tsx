/*
 * Lists the rows of the tier table in three columns; nothing is asked of the server.
 */
import { List, Pop } from '../../../core/kit'
import { Config } from '../../../tables'
import { view_base } from '../../view_base'
import { brannockTrial_preview_pop_unit } from './brannockTrial_preview_pop_unit'

export const layout = (
  <Pop width={688} title={['段位一览', 'All tiers', '전체 티어']}>
    <List
      name="tiers"
      cell="brannockTrial_preview_pop_unit"
      columns={3}
      width={612}
      height={492}
      maxLength={800}
    />
  </Pop>
)

/** The tiers of the trial, from the lowest. */
export class brannockTrial_preview_sys extends view_base {
  override initWidget(): void {
    // Object.values gives whole-number keys in ascending order, which puts the lowest tier first.
    // Without the table the list is empty.
    this.list('tiers', brannockTrial_preview_pop_unit).showItem(Object.values(Config('brannockrank') ?? {}))
  }
}
