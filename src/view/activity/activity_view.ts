import { ActivityPage } from '../../core/kit'
import { view_base } from '../view_base'
import { type GoalLine, limitActivities_onceRecharge_unit } from './limitActivities_onceRecharge_unit'

/** A panel of the activity host whose layout is an `ActivityPage` named "page". */
export abstract class ActivityView extends view_base {
  protected readonly page = this.part('page', ActivityPage)

  /** For a page whose cell is `limitActivities_onceRecharge_unit`. */
  protected showLines(lines: readonly GoalLine[]): void {
    this.page.show(limitActivities_onceRecharge_unit, lines)
  }
}
