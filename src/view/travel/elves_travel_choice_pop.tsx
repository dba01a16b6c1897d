import { List, Pop } from '../../core/kit'
import { Config } from '../../tables'
import type { TravelEventRow } from '../../tables/rows/travelevent'
import { view_base } from '../view_base'
import { elves_travel_choice_unit } from './elves_travel_choice_unit'

export const layout = (
  <Pop title={['旅行相册', 'Postcard album', '엽서 앨범']} width={688}>
    <List name="areas" cell="elves_travel_choice_unit" width={608} height={544} columns={2} />
  </Pop>
)

/** The events by area. A later run of one area takes the place of an earlier one. */
function areas(): TravelEventRow[][] {
  const runs: TravelEventRow[][] = []
  let last: number | undefined
  for (const event of Object.values(Config('travelevent') ?? {})) {
    if (event.type !== last) runs[event.type - 1] = []
    runs[event.type - 1]!.push(event)
    last = event.type
  }
  return runs.filter(Boolean)
}

/** The areas that postcards come from. */
export class elves_travel_choice_pop extends view_base {
  override initWidget(): void {
    this.follow(this.draw)
  }

  private draw(): void {
    this.list('areas', elves_travel_choice_unit).showItem(areas())
  }
}
