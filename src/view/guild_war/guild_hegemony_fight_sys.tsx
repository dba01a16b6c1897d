/*
 * Lists the strongholds that the map shows, with the number of challenges left below. The list and
 * the count are followed separately, so each can be written without the other.
 */
import { List, Pop, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { view_base } from '../view_base'
import { guild_hegemony_fight_unit } from './guild_hegemony_fight_unit'
import { CHALLENGES_LEFT, challengesLeft, shownStrongholds } from './war'

export const layout = (
  <Pop title={1003661} width={688} gap={14}>
    <List
      name="strongholds"
      cell="guild_hegemony_fight_unit"
      gap={8}
      width={608}
      height={760}
      emptyIcon="icon-map"
    />
    <Txt name="txtLeft" as="label" />
  </Pop>
)

/** The strongholds of the map, as a list. */
export class guild_hegemony_fight_sys extends view_base {
  override initWidget(): void {
    this.follow(this.draw)
    this.follow(() => this.write('txtLeft', text(CHALLENGES_LEFT, challengesLeft())))
  }

  /**
   * Each stronghold is wrapped as { alli }, the shape that the unit's initData unpacks.
   */
  private draw(): void {
    this.list('strongholds', guild_hegemony_fight_unit).showItem(shownStrongholds().map((alli) => ({ alli })))
  }
}
