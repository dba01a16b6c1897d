import type { BaseComponent } from '../../core/component/base_component'
import type { Sent } from '../../mgrs/requests'

/** The moves of a game that the server hasn't answered; the player needn't wait for it. */
export class Moves {
  private readonly open = new Set<Sent | undefined>()

  constructor(owner: BaseComponent, refused: () => void) {
    owner.addStateLister((sent) => {
      if (!this.open.delete(sent) || sent.fate === 'answered') return
      this.open.clear()
      refused()
    }, 'requestEnded')
  }

  add(sent: Sent | undefined): void {
    this.open.add(sent)
  }
}
