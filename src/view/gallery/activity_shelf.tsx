/*
 * Fills an event page with sample reward rows and a running countdown. The rows come from the
 * shared samples, plus one made here to test a title of two lines.
 */
import { BaseComponent } from '../../core/component/base_component'
import { ActivityPage, inClaimOrder, signs } from '../../core/kit'
import { zqx } from '../../zqx'
import { reward_row_unit } from '../common/reward_row_unit'
import { heard, someGoods, someLines } from './samples'

export const layout = (
  <ActivityPage
    name="page"
    wash="fire"
    things={[1, 'gift']}
    title={signs('Daily Top-up')}
    line={signs('New gifts every day!')}
  />
)

/** An event's page with a row in each state. */
export class activity_shelf extends BaseComponent {
  override initWidget(): void {
    const page = this.part('page', ActivityPage)
    // Server time counts in seconds, so this leaves 3 days, 5 hours, 46 minutes and 40 seconds.
    page.time.until(zqx.CodeBase.getServTime() + 280_000, { text: 'Ends in' })
    const long = {
      title: 'A goal whose words are so many that they need a second line',
      rewards: someGoods(1),
      status: 0,
      note: '2 left',
      texts: ['Exchange'],
      go: heard('Exchange'),
    }
    // The long row is handed in last, but inClaimOrder settles its place.
    page.show(reward_row_unit, inClaimOrder([...someLines((goal) => `Top up ${goal} diamonds today`), long]))
  }
}
