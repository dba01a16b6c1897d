import { PodiumStep, type RankPlace } from '../../core/kit'
import { nextProfile } from '../friend'

export const layout = PodiumStep.layout({})

/** One of the first three of a ranking list. Their profile offers no duel. */
export class rank_list_role_unit extends PodiumStep {
  private isOther = false

  override initData(step: number, entry: RankPlace | undefined): void {
    this.isOther = !!entry && !entry.own
    super.initData(step, entry)
  }

  override tap(): void {
    if (this.isOther) nextProfile.duel = true
    super.tap()
  }
}
