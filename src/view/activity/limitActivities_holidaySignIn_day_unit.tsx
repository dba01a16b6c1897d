import { ClaimStatus } from '../../core/kit'
import type { Activity } from '../../protocol'
import { DayCell } from '../common/day_unit'

export { layout } from '../common/day_unit'

/** A day of the holiday. */
export class limitActivities_holidaySignIn_day_unit extends DayCell<Activity.HolidayData> {
  protected draw({ day, isOpen, taskList }: Activity.HolidayData): void {
    const has = (status: number) => taskList.some((task) => task.status === status)
    this.showDay({ day, isOpen, dot: has(ClaimStatus.ready), tick: has(ClaimStatus.claimed) })
  }
}
