import { Festival, Host } from '../../core/kit'
import { CALENDARS, LoginCalendar } from './login_calendar'
import { LoginRiver } from './login_river'

export const layout = (
  <Festival
    land="fest-river"
    title={['七日登录', 'Seven Days', '7일 출석']}
    line={['每次回来都有礼物。', 'A gift for every visit.', '올 때마다 선물을 드려요.']}
    doors={[]}
    height={780}
  >
    <LoginRiver name="river" />
    <Host is="fox-1" size={190} x={40} y={-350} />
  </Festival>
)

/** Gifts for the first seven days on which the player comes. */
export class limitActivities_sevenDayLogin_sys extends LoginCalendar {
  protected readonly calendar = CALENDARS.sevenDays
}
