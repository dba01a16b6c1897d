import { ActivityPage } from '../../core/kit'
import { CALENDARS, LoginCalendar } from './login_calendar'
import { STANDING, StandingBar } from './standing_bar'

export const layout = (
  <ActivityPage
    name="page"
    cell="limitActivities_onceRecharge_unit"
    wash="fire"
    hero="sprout"
    things={['candle', 'star']}
    title={['连续登录', 'Login Streak', '연속 출석']}
    line={['一天也别落下！', 'Don’t miss a day!', '하루도 빠지지 마세요!']}
    between={STANDING}
  >
    <StandingBar name="standing" />
  </ActivityPage>
)

/** Gifts for coming back day after day. */
export class limitActivities_continuousLogin_sys extends LoginCalendar {
  protected readonly calendar = CALENDARS.continuous
}
