import type { BaseComponent } from '../../core/component/base_component'
import type { Events } from '../../newStore'
import { zqx } from '../../zqx'

/** The moves of a game that the server hasn't answered; the player needn't wait for it. */
export class Moves {
  /** For each, the heartbeats that had gone out before it. */
  private open: number[] = []
  /** An error may have refused one of them; the next answer to a heartbeat tells. */
  private inDoubt = false

  constructor(
    owner: BaseComponent,
    answer: keyof Events,
    private readonly refused: () => void,
  ) {
    owner.addStateLister(() => this.open.shift(), answer)
    owner.addStateLister(() => {
      this.inDoubt = true
      if (!zqx.Net.refusedOneOfMany) this.decide(Infinity)
    }, 'MsgError')
    owner.addStateLister(() => this.inDoubt && this.decide(zqx.Net.answeredBeats), 'MsgTickRsp')
  }

  add(): void {
    this.open.push(zqx.Net.beats)
  }

  /** The server has dealt with all that went out before that heartbeat. */
  private decide(beat: number): void {
    const [first = beat] = this.open
    this.inDoubt = false
    if (first >= beat) return
    this.open = []
    this.refused()
  }
}
