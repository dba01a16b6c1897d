import { ChoiceCell } from '../../core/component/choice'
import { CreatureCell, RingedHead } from '../../core/kit'
import { Config } from '../../tables'
import { openSpecies } from '../common/open_ways'
import { isRegistered, isVeiled } from './collection'

export const layout = <RingedHead />

/** A species, grey until it is registered. In a set, where nothing is chosen, a tap opens its details. */
export class zuvodex_elves_unit extends ChoiceCell<number> {
  protected draw(species: number): void {
    const card = Config('card')?.[species]
    const locked = !!card && isVeiled(card)
    const unknown = !locked && !isRegistered(species)
    const tap = () => (this.choice ? this.didClick() : openSpecies(species))
    this.part('head', CreatureCell).show(species, {
      locked,
      missing: unknown ? 'grey' : undefined,
      level: unknown ? '?' : undefined,
      tap: locked ? undefined : tap,
    })
  }
}
