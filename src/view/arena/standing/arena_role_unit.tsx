import { getTitlePath } from '../../../core/component/picture_paths'
import type { ZuvoArena } from '../../../protocol'
import { zqx } from '../../../zqx'
import { Opponent, OpponentLayout } from './opponents'

export const layout = (
  <OpponentLayout>
    <sprite name="spTitle" width={150} height={60} />
  </OpponentLayout>
)

/** The ladder tells nothing of its trainers' looks. */
const TRAINER = 1

/** An opponent on the ladder. */
export class arena_role_unit extends Opponent<ZuvoArena.LadderOpponent> {
  protected draw({ title }: ZuvoArena.LadderOpponent): void {
    this.picture('spTitle', getTitlePath(title))
    this.plinth.showImage(TRAINER, 'trainer')
  }

  challenge(): void {
    zqx.NewStore.triggerDesignListener('arena_ladder_battle', this.place)
  }
}
