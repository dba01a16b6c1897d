import type { BaseComponent } from '../../core/component/base_component'
import { Pending } from '../../core/component/pending'
import type { Events } from '../../newStore'

/** The moves of a game that the server hasn't answered; the player needn't wait for it. */
export class Moves {
  private open = 0
  private readonly guard: Pending

  constructor(owner: BaseComponent, answer: keyof Events, refused: () => void) {
    this.guard = new Pending(owner, [], (how) => {
      this.open = 0
      if (how === 'refused') refused()
    })
    owner.addStateLister(() => {
      this.open -= 1
      if (this.open <= 0) this.guard.end()
    }, answer)
  }

  add(): void {
    this.guard.begin()
    this.open += 1
  }
}
