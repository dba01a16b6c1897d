import { List, Pop } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { view_base } from '../view_base'
import { ancientRuins_YL_list_unit } from './ancientRuins_YL_list_unit'
import { DESERT, GAMES, tiersOf } from './games'

export const layout = (
  <Pop>
    <List name="tiers" cell="ancientRuins_YL_list_unit" width={552} height={520} maxLength={760} />
  </Pop>
)

/** The reward tiers of one game. */
export class ancientRuins_YL_pop extends view_base {
  private game = DESERT

  override initData({ type }: { type: number }): void {
    this.game = GAMES[type] ?? DESERT
  }

  override initWidget(): void {
    const { game } = this
    this.write('txtTitle', text(game.title))
    this.list('tiers', ancientRuins_YL_list_unit).showItem(
      tiersOf(game).map(({ time, reward }) => ({ bound: `${time[1]}${game.unit}`, reward })),
    )
  }
}
