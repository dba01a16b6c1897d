import type { BaseType, OtherPeople } from '../../../src/protocol'
import { blank } from '../../blank'
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { tables } from '../../tables'
import { slotsOf, wornBy } from '../equip/worn'
import { teamsOf } from '../formation/teams'
import { bags } from '../item/bag'
import { strollers } from '../map/strollers'
import { playerWith, roleOf } from '../role/role'
import { strangerProfile } from './stranger_profile'

export type Profile = Partial<OtherPeople.MsgOtherPeopleDataRsp>

function playerProfile(player: Player): Profile {
  const group = teamsOf(player)
  const worn = bags.mapBag.of(player).filter(({ enter }) => enter)
  const ofType = (wanted: string) => worn.filter(({ id }) => tables.item[id]?.type === wanted)
  const { roleId, name, lv, vip, power, title, wardrobe, sex } = roleOf(player)
  return {
    ...{ roleId, name, lv, vip, power, title, wardrobe, sex },
    lastlogout: player.online ? 0 : player.lastLogout,
    equip: wornBy(player),
    equiplv: slotsOf(player).map(({ value }) => value),
    group,
    carryList: bags.carryBag.of(player).filter(({ enter }) => enter),
    cardequip: ofType('CARDEQUIP').map((piece) => ({ uid: piece.owner ?? 0, list: [piece] })),
    hugeSkillBook: ofType('HUSKBOOK'),
    petList: group.flatMap(({ pet }): BaseType.BagData[] => (pet ? [pet] : [])),
  }
}

const NOBODY = 13
export const refusals: Texts = {
  [NOBODY]: ['找不到这位训练师', 'Trainer not found', '트레이너를 찾을 수 없습니다'],
}

export const messages: Handlers = {
  'OtherPeople.MsgOtherPeopleDataReq'(player, { roleId }) {
    const other = playerWith(roleId)
    const stroller = strollers.find(({ look }) => look.roleId === roleId)
    const known = other ? playerProfile(other) : stroller && strangerProfile(stroller)
    if (!known) return player.refuse(NOBODY)
    player.send('OtherPeople.MsgOtherPeopleDataRsp', {
      ...blank('OtherPeople.MsgOtherPeopleDataRsp'),
      ...known,
    })
  },
}
