import { Plinth } from '../../core/kit'

export const layout = Plinth.layout({ size: 176 })

/** A foe of the floor, or its empty place. */
export class undergroundCity_battle_unit extends Plinth {
  setData({ cardId }: { cardId: number | undefined }): void {
    this.show(cardId)
  }
}
