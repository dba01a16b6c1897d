import { after } from '../../clock'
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
/** Seconds that a trainer of the world takes to say yes. */
const PONDERING = 1.5
/** How the one who invites, and the one who is invited, can stand. */
const Status = { free: 2, fighting: 1 }

const GONE = refusal('这个邀请已经失效', 'That invitation is no longer open', '만료된 초대입니다')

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
  },

  'Duel.MsgAcceptReq'(player, { otherId, isAccept }) {
    const partner = invitationsOf(player).get(otherId)
    if (!partner) return player.refuse(GONE)
    invitationsOf(player).delete(otherId)
    for (const told of [player, playerWith(otherId)]) if (told) tellInvitations(told)
    if (!isAccept) return
    if (roleOf(player).scene?.id === CITY) spar(player, partner)
    else player.refuse()
  },
}

export const commands: Commands = { duel: (player) => invite(player, strollingPartners().slice(0, 2)) }
