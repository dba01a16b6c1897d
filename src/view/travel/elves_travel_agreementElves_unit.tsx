import { ChoiceCell } from '../../core/component/choice'
import { CreatureCell, factsOf, RingedHead, spoken } from '../../core/kit'
import type { Candidate } from './candidates'

export const layout = <RingedHead />

export const RESTING = ['休息中', 'Resting', '휴식 중'] as const

/** A creature that could be sent on a trip. */
export class elves_travel_agreementElves_unit extends ChoiceCell<Candidate> {
  protected draw({ item, teamId, rest }: Candidate): void {
    this.part('head', CreatureCell).show(item, {
      tag: teamId,
      level: `Lv${factsOf(item)?.level ?? 1}`,
      dimmed: rest !== 0 && spoken(RESTING),
      tap: () => this.didClick(),
    })
  }
}
