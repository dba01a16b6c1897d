import { Pop } from '../../core/kit'
import { view_base } from '../view_base'
import { GOAL } from './sliding'
import { TileBoard } from './tile_board'

export const layout = (
  <Pop width={688} title={['完整的壁画', 'The whole mural', '완성된 벽화']}>
    <node width={600} height={600}>
      <TileBoard name="goal" scale={0.93} />
    </node>
  </Pop>
)

/** The sliding puzzle as it is to look in the end. */
export class ancientRuins_desert_game_YL_pop extends view_base {
  override initWidget(): void {
    const goal = this.part('goal', TileBoard)
    goal.show(GOAL)
    goal.takeNoTaps()
  }
}
