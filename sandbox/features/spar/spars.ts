import { after, now } from '../../clock'
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { refusal } from '../../refusals'
import { inBattle, startBattle } from '../battle/battle'
import { type Team, teamOf, wildTeam } from '../battle/teams'
import type { Commands } from '../gm/commands'
import { CITY, strollers } from '../map/strollers'
import { playerWith, roleOf, trainers } from '../role/role'
import { speciesAt } from '../stages/foes'

const SPAR = 6
const NEWS = 5
/** Seconds that a trainer of the world takes to say yes. */
const PONDERING = 1.5
/** How the one who invites, and the one who is invited, can stand. */
const Status = { free: 2, fighting: 1 }

const GONE = refusal('这个邀请已经失效', 'That invitation is no longer open', '만료된 초대입니다')

const [INVITED, ACCEPTED] = [1002595, 1002596]
export const i18n: Texts = {
  [INVITED]: ['已邀请${str0}切磋', 'You’ve invited ${str0} to spar', '${str0} 님을 대련에 초대했습니다'],
  [ACCEPTED]: [
    '${str0}接受了邀请，正在挑战你的队伍',
    '${str0} accepts, and is up against your team',
    '${str0} 님이 초대를 수락하고 당신의 팀에 도전합니다',
  ],
}

/** A notice for one player. */
function tellNews(player: Player, txtId: number, name: string) {
  const msg = { roleId: 0, name: '', txtId: String(txtId), str: [name], expired: now() }
  player.send('Chat.MsgWorldChatUpdate', { msgList: [{ channel: NEWS, msg }] })
}

interface Partner {
  roleId: number
  roleName: string
  team(): Team
}

const asPartner = (player: Player): Partner => ({
  roleId: roleOf(player).roleId,
  roleName: roleOf(player).name,
  team: () => teamOf(player),
})

const strollingPartners = () =>
  strollers.map(
    ({ look, lv }): Partner => ({
      roleId: look.roleId,
      roleName: look.name,
      team: () => wildTeam([...look.follow.map(({ id }) => id), ...speciesAt(lv)], lv),
    }),
  )

const invitationsOf = state(() => new Map<number, Partner>())

function tellInvitations(player: Player) {
  const { roleId } = roleOf(player)
  const named = ({ roleId, roleName }: Partner) => ({ roleId, roleName })
  const invited = trainers().filter((other) => invitationsOf(other).has(roleId))
  player.send('Duel.MsgDuelListUpdate', {
    duelList: [...invitationsOf(player).values()].map(named),
    list: invited.map(asPartner).map(named),
  })
}

function invite(player: Player, partners: Partner[]) {
  for (const partner of partners) invitationsOf(player).set(partner.roleId, partner)
  tellInvitations(player)
  player.send('Duel.MsgGetInviteRsp', {})
}

/** The world plays the other side, also for a trainer who has a player. */
const spar = (player: Player, partner: Partner) =>
  startBattle(player, {
    type: SPAR,
    team: teamOf(player),
    foes: partner.team(),
    ended: (_, result) => result(),
  })

export const messages: Handlers = {
  'Duel.MsgInviteReq'(player, { otherId }) {
    const other = playerWith(otherId)
    const stroller = strollingPartners().find(({ roleId }) => roleId === otherId)
    const isOnline = !!stroller || (!!other?.online && other !== player)
    player.send('Duel.MsgCheckIsOnlineUpdate', { isOnline })
    if (!isOnline) return
    const statusOf = (who?: Player) => Status[who && inBattle(who) ? 'fighting' : 'free']
    const [selfStatus, otherStatus] = [statusOf(player), statusOf(other)]
    player.send('Duel.MsgDuelStatusUpdate', { selfStatus, otherStatus })
    if (selfStatus !== Status.free || otherStatus !== Status.free) return
    if (stroller) after(PONDERING, () => player.online && !inBattle(player) && spar(player, stroller))
    if (!other) return
    invite(other, [asPartner(player)])
    tellInvitations(player)
    tellNews(player, INVITED, roleOf(other).name)
  },

  'Duel.MsgAcceptReq'(player, { otherId, isAccept }) {
    const partner = invitationsOf(player).get(otherId)
    if (!partner) return player.refuse(GONE)
    invitationsOf(player).delete(otherId)
    for (const told of [player, playerWith(otherId)]) if (told) tellInvitations(told)
    if (!isAccept) return
    if (roleOf(player).scene?.id !== CITY) return player.refuse()
    const other = playerWith(otherId)
    if (spar(player, partner) && other) tellNews(other, ACCEPTED, roleOf(player).name)
  },
}

export const commands: Commands = { duel: (player) => invite(player, strollingPartners().slice(0, 2)) }
