import { factsOf, Txt } from '../../../core/kit'
import { refuse } from '../../../mgrs/code_base/say'
import type { ZuvoArena } from '../../../protocol'
import { nameColor } from '../../../skin/look'
import { zqx } from '../../../zqx'
import { duelTeam } from '../contests'
import { Opponent, OpponentLayout } from './opponents'

export const layout = (
  <OpponentLayout>
    <Txt name="txtCreature" as="label" dark y={-8} />
  </OpponentLayout>
)

const NO_DUELLIST = 1002433

/** An opponent's creature in the single duel. */
export class arena_challenge_elves_unit extends Opponent<ZuvoArena.SingleOpponent> {
  protected draw({ cardId }: ZuvoArena.SingleOpponent): void {
    const facts = factsOf(cardId)
    this.write('txtCreature', facts?.name)
    this.part('txtCreature').color = nameColor('onDark', facts?.card.quality)
    this.plinth.show(cardId)
  }

  challenge(): void {
    if (duelTeam()[0]) zqx.NewStore.triggerDesignListener('arena_challenge_battle', this.place)
    else refuse(NO_DUELLIST)
  }
}
