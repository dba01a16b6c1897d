import { blank } from '../../blank'
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { allPlayers } from '../../player'
import { followersOf } from '../elves/roster'
import { teamsOf } from '../formation/teams'
import { roleOf } from '../role/role'
import { lastLogoutOf, strollers } from './strollers'

const playerWith = (roleId: number) => allPlayers().find((player) => roleOf(player).roleId === roleId)

const PIECES = [1, 2, 3, 4, 5, 6]

/** The best set that a trainer of that level can wear; beginners lack some pieces. */
const gearOf = (lv: number) =>
  PIECES.slice(0, 3 + lv / 8).map((piece) => ({
    id: 8100 + 100 * Math.floor((lv - 1) / 20) + piece,
    count: 1,
  }))

const NOBODY = 13
export const refusals: Texts = {
  [NOBODY]: ['找不到这位训练师', 'Trainer not found', '트레이너를 찾을 수 없습니다'],
}

export const messages: Handlers = {
  'OtherPeople.MsgOtherPeopleSceneLookReq'(player, { roleId }) {
    const other = playerWith(roleId)
    const look = other
      ? { ...roleOf(other), follow: followersOf(other) }
      : strollers.find((stroller) => stroller.look.roleId === roleId)?.look
    // Who has left meanwhile is not missed.
    if (look) player.send('OtherPeople.MsgOtherPeopleSceneLookRsp', look)
  },

  'OtherPeople.MsgOtherPeopleDataReq'(player, { roleId }) {
    const other = playerWith(roleId)
    const stroller = strollers.find(({ look }) => look.roleId === roleId)
    const known = other
      ? { ...roleOf(other), lastlogout: other.online ? 0 : other.lastLogout, group: teamsOf(other) }
      : stroller && {
          ...stroller.look,
          lv: stroller.lv,
          vip: stroller.vip,
          power: stroller.power,
          lastlogout: lastLogoutOf(stroller),
          equip: gearOf(stroller.lv),
          equiplv: PIECES.map((piece) => Math.max(0, stroller.lv - 3 * piece)),
          group: [{ index: 1, info: stroller.team }],
        }
    if (!known) return player.refuse(NOBODY)
    player.send('OtherPeople.MsgOtherPeopleDataRsp', {
      ...blank('OtherPeople.MsgOtherPeopleDataRsp'),
      ...known,
    })
  },
}
