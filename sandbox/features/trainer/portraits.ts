import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { rewards, rows } from '../../rewards'
import { type Tables, words } from '../../tables'
import { creaturesOf } from '../elves/roster'
import { card } from '../elves/species'
import { charge } from '../item/goods'
import { changeRole, roleOf } from '../role/role'
import { STAR_SAND } from '../stages/stages'
import { GIVEN, LOOKS, sexOf } from '../wardrobe/outfits'

/** Creatures are portraits only for the older window: no trainer is of this sex, so the list leaves them out. */
const NOBODY = 3

export const tables: Tables = {
  head: {
    ...rows(LOOKS.length, (id) => {
      const [icon, ...name] = LOOKS[id - 1]!
      return {
        icon,
        name: words(...name),
        getway:
          id > GIVEN
            ? words('用星砂解锁', 'Unlock it with stardust', '별모래로 해금')
            : words('每位训练师都有', 'Every trainer starts with it', '모든 트레이너가 가지고 있습니다'),
        gender: sexOf(icon),
        consume: id > GIVEN ? rewards([STAR_SAND, 10 * id]) : [],
      }
    }),
    ...Object.fromEntries(
      Object.entries(card).map(([id, { head, name }]) => [
        id,
        {
          icon: head,
          name,
          getway: words('拥有这只精灵', 'Own this creature', '이 정령 보유'),
          gender: NOBODY,
        },
      ]),
    ),
  },
}

const unlockedOf = state((): number[] => [])

/** The portraits that a trainer has. The client marks some of them as new, so it must list them all. */
const headsOf = (player: Player) => [
  ...LOOKS.slice(0, GIVEN).flatMap(([icon], at) => (sexOf(icon) === roleOf(player).sex ? at + 1 : [])),
  ...unlockedOf(player),
]

export const messages: Handlers = {
  'RoleHead.MsgHeadListInfoReq': (player) =>
    player.send('RoleHead.MsgHeadListRsp', { headlist: headsOf(player) }),

  'RoleHead.MsgChangeHeadReq': (player, { id }) =>
    headsOf(player).includes(id) ? changeRole(player, { head: id }) : player.refuse(),

  'Role.MsgChangeHeadReq': (player, { id }) =>
    creaturesOf(player).some((owned) => owned.id === id) ? changeRole(player, { head: id }) : player.refuse(),

  'RoleHead.MsgUnlockHeadReq'(player, { id }) {
    const price = tables.head?.[id]?.consume
    if (!price?.length || headsOf(player).includes(id)) return player.refuse()
    if (!charge(player, price)) return
    unlockedOf(player).push(id)
    player.send('RoleHead.MsgUpdateListRsp', { id })
  },
}
