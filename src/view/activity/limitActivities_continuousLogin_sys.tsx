import { CALENDARS, LoginCalendar } from './login_calendar'
import { LoginPage } from './login_river'

export const layout = (
  <LoginPage
    land="fest-dusk"
    host="sprout"
    title={['连续登录', 'Login Streak', '연속 출석']}
    line={['一天也别落下！', 'Don’t miss a day!', '하루도 빠지지 마세요!']}
  />
)

/** Gifts for coming back day after day. */
export class limitActivities_continuousLogin_sys extends LoginCalendar {
  protected readonly calendar = CALENDARS.continuous
}
