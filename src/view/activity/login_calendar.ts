import { Pending } from '../../core/component/pending'
import { ClaimStatus, TimeLeft, type Words, worded } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import type { RewardRow } from '../../mgrs/data/active/reward_rows'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { type LoginDay, LoginRiver } from './login_river'
import { rowsOf } from './rows'

export const CALENDARS = {
  sevenDays: {
    actId: 10354,
    record: 'ActWeekLogin',
    request: 'MsgWeekLoginRwdReq',
  },
  continuous: {
    actId: 10406,
    record: 'ActWeekLogin2',
    request: 'MsgWeekLogin2RwdReq',
  },
} as const

const DAYS: Words = ['已登录天数：${str0}', 'Days logged in: ${str0}', '접속한 날: ${str0}일']

/** A reward for each day on which the player came. Its layout has a `LoginRiver` named "river". */
export abstract class LoginCalendar extends view_base {
  protected abstract readonly calendar: (typeof CALENDARS)[keyof typeof CALENDARS]
  private readonly claiming = new Pending(this)
  private days = 0

  override initWidget(): void {
    const rows = rowsOf(this.calendar.actId) ?? []
    this.follow(() => this.draw(rows))
  }

  private draw(rows: readonly RewardRow[]): void {
    const { record, request } = this.calendar
    const { weekInfo = [] } = zqx.NewStore.getData(record)
    this.days = weekInfo.findLast(({ status }) => status !== ClaimStatus.unreached)?.day ?? this.days
    this.part('time', TimeLeft).say(worded(DAYS, this.days))
    const days = rows.map(({ key, reward }): LoginDay => {
      const { day, status } = weekInfo[key - 1] ?? { day: key, status: ClaimStatus.unreached }
      const claim = () => this.claiming.ask(Proto_MAP.Activity[request], { day })
      return { name: text(1002206, day), rewards: reward, status, claim }
    })
    this.part('river', LoginRiver).show(days)
  }
}
