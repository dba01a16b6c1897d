/*
 * Offers one button for each kind of attempt and opens the purchase through the same numbered way.
 * The buttons and the handler share OFFERS, whose positions tie a press to its entry.
 */
import { BaseComponent } from '../../core/component/base_component'
import { Btn, signs } from '../../core/kit'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { Attempt } from '../common/bicycleRace_buyBattleNum_pop'
import { Shelf, Specimens } from './shelf'

const BUY_ATTEMPT_WAY = 237
const OFFERS = [
  { name: 'Bicycle race', type: Attempt.race, countId: 39 },
  { name: 'Cross-server boss', type: Attempt.crossServerBoss, countId: 51 },
  { name: 'Bounty boss', type: Attempt.bountyBoss, countId: 53 },
]

export const layout = (
  <Shelf>
    <Specimens of="One more attempt">
      {OFFERS.map(({ name }, at) => (
        <Btn text={signs(name)} width={400} click={['offer', `${at}`]} />
      ))}
    </Specimens>
  </Shelf>
)

/** The purchase of an attempt, as each of its modes opens it. */
export class attempts_shelf extends BaseComponent {
  /**
   * The position arrives as text: "2" finds the bounty boss with count 53.
   */
  offer(_event: unknown, at: string): void {
    const { type, countId } = OFFERS[Number(at)]!
    // Stays undefined if the table or its row is missing.
    const consume = Config('globalcount')?.[countId]?.buyconsume
    zqx.CodeBase.openDesignatedUI(BUY_ATTEMPT_WAY, { type, countId, consume })
  }
}
