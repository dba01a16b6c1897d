import { CALENDARS, LoginCalendar } from './login_calendar'
import { LoginPage } from './login_river'

export const layout = (
  <LoginPage
    land="fest-river"
    host="fox-1"
    title={['七日登录', '7-day Login', '7일 출석']}
    line={['每次回来都有礼物。', 'A gift for every visit.', '올 때마다 선물을 드려요.']}
  />
)

/** Gifts for the first seven days on which the player comes. */
export class limitActivities_sevenDayLogin_sys extends LoginCalendar {
  protected readonly calendar = CALENDARS.sevenDays
}
