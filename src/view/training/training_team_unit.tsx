import { ChoiceCell } from '../../core/component/choice'
import { CreatureCell, factsOf, RingedHead, spoken } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import type { BaseType } from '../../protocol'

export const layout = <RingedHead />

export const INJURED = ['受伤', 'Injured', '부상'] as const
const LEVEL = 1001195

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
      level: creature && text(LEVEL) + (factsOf(creature)?.level ?? 1),
      tap: creature && (() => this.didClick()),
    })
  }
}
