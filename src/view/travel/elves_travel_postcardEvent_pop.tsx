import { List, Pop, Txt } from '../../core/kit'
import type { TravelEventRow } from '../../tables/rows/travelevent'
import { view_base } from '../view_base'
import { elves_travel_event_unit } from './elves_travel_event_unit'

export const layout = (
  <Pop width={688} gap={12}>
    <row gap={10}>
      <Txt text={['已收集', 'Collected', '수집']} as="label" role="note" />
      <Txt name="txtCount" as="number" role="stressed" />
    </row>
    <List name="postcards" cell="elves_travel_event_unit " width={608} height={512} columns={2} />
  </Pop>
)

interface Area {
  name: string
  item: readonly TravelEventRow[]
  /** The events that were collected. */
  postcardId?: readonly number[]
  count: string
}

/** The postcards of one area. */
export class elves_travel_postcardEvent_pop extends view_base {
  private area!: Area

  override initData(area: Area): void {
    this.area = area
  }

  override initWidget(): void {
    const { name, item, postcardId = [], count } = this.area
    this.write('txtTitle', name)
    this.write('txtCount', count)
    const postcards = item.map((cfg) => ({ cfg, collected: postcardId.includes(cfg.id) }))
    this.list('postcards', elves_travel_event_unit).showItem(postcards)
  }
}
