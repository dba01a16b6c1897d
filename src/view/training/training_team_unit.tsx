import { ChoiceCell } from '../../core/component/choice'
import { CreatureCell, factsOf, levelText, RingedHead, spoken } from '../../core/kit'
import type { BaseType } from '../../protocol'

export const layout = <RingedHead />

export const INJURED = ['受伤', 'Injured', '부상'] as const

export interface Trainee {
  /** None in an empty place. */
  creature: BaseType.CardInfo | undefined
  injured: boolean
}

/** A place of the team that trains. */
export class training_team_unit extends ChoiceCell<Trainee> {
  protected draw({ creature, injured }: Trainee): void {
    this.part('head', CreatureCell).show(creature, {
      dimmed: injured && spoken(INJURED),
      level: levelText(factsOf(creature)?.level),
      tap: creature && (() => this.didClick()),
    })
  }
}
