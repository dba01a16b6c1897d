import { blank } from '../../blank'
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { allPlayers } from '../../player'
import { followersOf, teamsOf } from '../elves/roster'
import { roleOf } from '../role/role'
import { strollers } from './strollers'

const playerWith = (roleId: number) => allPlayers().find((player) => roleOf(player).roleId === roleId)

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
          power: stroller.lv * 120,
          group: [{ index: 1, info: stroller.look.follow }],
        }
    if (!known) return player.refuse(NOBODY)
    player.send('OtherPeople.MsgOtherPeopleDataRsp', {
      ...blank('OtherPeople.MsgOtherPeopleDataRsp'),
      ...known,
    })
  },
}
