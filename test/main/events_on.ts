import { DAY, now } from '../../sandbox/clock'
import { tables } from '../../sandbox/tables'
import { player, seconds } from '../play'

/** These events are on, whether the world has them or not; all that have a button unless told. */
export async function eventsOn(
  ids = Object.values(tables.buttonsort).flatMap(({ activityId }) => activityId ?? []),
): Promise<void> {
  const [start, end] = [now() - DAY, now() + 3 * DAY]
  const times = { openTimeS: start, openTimeE: end, showTimeS: start, showTimeE: end, timeType: 1 }
  player.send('Activity.MsgActListRsp', {
    list: [...new Set(ids)].map((id) => ({ actId: id, uid: id, ...times })),
  })
  await seconds(3)
}
