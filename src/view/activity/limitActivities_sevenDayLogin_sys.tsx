import { ActivityPage } from '../../core/kit'
import { CALENDARS, LoginCalendar } from './login_calendar'
import { STANDING, StandingBar } from './standing_bar'

export const layout = (
  <ActivityPage
    name="page"
    cell="limitActivities_onceRecharge_unit"
    wash="spark"
    hero="hare"
    things={['moon', 'gift-5']}
    title={['七日登录', 'Seven Days', '7일 출석']}
    line={['每次回来都有礼物。', 'A gift for every visit.', '올 때마다 선물을 드려요.']}
    between={STANDING}
  >
    <StandingBar name="standing" />
  </ActivityPage>
)

/** Gifts for the first seven days on which the player comes. */
export class limitActivities_sevenDayLogin_sys extends LoginCalendar {
  protected readonly calendar = CALENDARS.sevenDays
}
