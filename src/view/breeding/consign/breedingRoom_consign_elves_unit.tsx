import { CreatureCard } from '../../../core/kit'

export const layout = CreatureCard.layout({})

/** A creature of the chosen egg group. */
export class breedingRoom_consign_elves_unit extends CreatureCard {
  setModelShow(show: boolean): void {
    this.showFigure(show)
  }
}
