import { Festival, Host } from '../../core/kit'
import { CALENDARS, LoginCalendar } from './login_calendar'
import { LoginRiver } from './login_river'

export const layout = (
  <Festival
    land="fest-dusk"
    title={['连续登录', 'Login Streak', '연속 출석']}
    line={['一天也别落下！', 'Don’t miss a day!', '하루도 빠지지 마세요!']}
    doors={[]}
    height={780}
  >
    <LoginRiver name="river" />
    <Host is="sprout" size={190} x={40} y={-350} />
  </Festival>
)

/** Gifts for coming back day after day. */
export class limitActivities_continuousLogin_sys extends LoginCalendar {
  protected readonly calendar = CALENDARS.continuous
}
