import type { Friend } from '../../../src/protocol'
import { after } from '../../clock'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { words } from '../../tables'
import { type Counts, useCount } from '../item/counts'
import { give } from '../item/goods'
import { playerWith, roleOf, trainers } from '../role/role'
import { everybody, personOf } from './people'

const ADD = 1
const CHANGE = 2
const REMOVE = 3

const CAN_GIVE = 1
const CAN_COLLECT = 2
const DONE = 3

const GIFTS = 5
const FRIENDSHIP = 7
/** Seconds that a trainer takes to answer. */
const ANSWER = 2.5
const SHOWN = 6

export const counts: Counts = {
  [GIFTS]: { name: words('友情赠礼', 'friendship gifts', '우정 선물'), daily: 20 },
}

/** Who has come far has friends, and is known. */
const circleOf = state((player) => {
  const known = roleOf(player).lv >= 20 ? everybody().filter(({ roleId }) => !playerWith(roleId)) : []
  return {
    friends: known
      .slice(0, 7)
      .map((friend, i) => ({ ...friend, friendPoint: i % 3 === 1 ? CAN_COLLECT : CAN_GIVE })),
    applications: known.slice(9, 11),
    asked: new Set<number>(),
    /** Who has had today's point. */
    given: new Set<number>(),
  }
})

type Circle = ReturnType<typeof circleOf>

export function caughtUp(player: Player) {
  circleOf(player).applications = []
}

const without = (people: Friend.FriendData[], roleId: number) => people.filter((one) => one.roleId !== roleId)

function befriend(player: Player, role: Friend.FriendData) {
  const circle = circleOf(player)
  const friend = { ...role, friendPoint: CAN_GIVE }
  circle.friends = [...without(circle.friends, role.roleId), friend] as Circle['friends']
  circle.asked.delete(role.roleId)
  player.send('Friend.MsgFriendListUpdate', { list: [{ opt: ADD, role: friend }] })
  // Both may have asked.
  withdraw(player, role.roleId)
}

/** An application that may be there is none any more. */
function withdraw(player: Player, applicant: number) {
  const isThere = circleOf(player).applications.some(({ roleId }) => roleId === applicant)
  if (isThere) settle(player, applicant, 0, false)
}

/** Ends applications: all of them, or one. */
function settle(player: Player, roleId: number | undefined, all: number, accepted: boolean) {
  const circle = circleOf(player)
  const settled = circle.applications.filter((one) => all || one.roleId === roleId)
  circle.applications = circle.applications.filter((one) => !settled.includes(one))
  for (const role of settled) {
    const other = playerWith(role.roleId)
    if (other) circleOf(other).asked.delete(roleOf(player).roleId)
    if (!accepted) continue
    befriend(player, other ? personOf(other) : role)
    if (other) befriend(other, personOf(player))
  }
  player.send('Friend.MsgApplyListUpdate', { list: settled.map((role) => ({ opt: REMOVE, role })) })
}

function part(player: Player, roleId: number) {
  const circle = circleOf(player)
  const role = circle.friends.find((one) => one.roleId === roleId)
  circle.friends = circle.friends.filter((one) => one !== role)
  if (role) player.send('Friend.MsgFriendListUpdate', { list: [{ opt: REMOVE, role }] })
}

/** Friends see who comes and goes, and under which name. */
export function tellFriends(player: Player) {
  const person = personOf(player)
  for (const other of trainers()) {
    const friend = circleOf(other).friends.find(({ roleId }) => roleId === person.roleId)
    if (!friend) continue
    const role = Object.assign(friend, person)
    other.send('Friend.MsgFriendListUpdate', { list: [{ opt: CHANGE, role }] })
  }
}
export const joined = tellFriends
export const left = tellFriends

export function deleted(player: Player) {
  const { roleId } = roleOf(player)
  for (const other of trainers()) {
    part(other, roleId)
    withdraw(other, roleId)
  }
}

function setPoint(player: Player, roleId: number, status: number) {
  const friend = circleOf(player).friends.find((one) => one.roleId === roleId)
  if (!friend) return
  friend.friendPoint = status
  player.send('Friend.MsgUpdatePointStatusRsp', { roleId, status })
}

/** Every day friends can give each other a point again. */
export function midnight(player: Player) {
  circleOf(player).given.clear()
  for (const { roleId, friendPoint } of circleOf(player).friends)
    if (friendPoint === DONE) setPoint(player, roleId, CAN_GIVE)
}

const pointOf = (player: Player, roleId: number) =>
  circleOf(player).friends.find((one) => one.roleId === roleId)?.friendPoint

/** As the player sees them: asked already, or a friend. */
function seenBy(player: Player, people: Friend.FriendData[]): Friend.FriendData[] {
  const { friends, asked } = circleOf(player)
  return people.map((one) => {
    if (friends.some(({ roleId }) => roleId === one.roleId)) return { ...one, applyRes: 2 }
    return asked.has(one.roleId) ? { ...one, applyRes: 1 } : one
  })
}

function apply(player: Player, roleId: number) {
  circleOf(player).asked.add(roleId)
  const other = playerWith(roleId)
  if (other) {
    const role = personOf(player)
    const circle = circleOf(other)
    circle.applications = [...without(circle.applications, role.roleId), role]
    return other.send('Friend.MsgApplyListUpdate', { list: [{ opt: ADD, role }] })
  }
  const trainer = everybody().find((one) => one.roleId === roleId)
  if (trainer) after(ANSWER, () => befriend(player, trainer))
}

export const messages: Handlers = {
  'Friend.MsgFriendListReq': (player) =>
    player.send('Friend.MsgFriendListRsp', { list: circleOf(player).friends }),
  'Friend.MsgApplyListReq': (player) =>
    player.send('Friend.MsgApplyListRsp', { list: circleOf(player).applications }),

  'Friend.MsgCommendFriendListReq'(player) {
    const own = roleOf(player).roleId
    const strangers = seenBy(player, everybody()).filter((one) => one.roleId !== own && !one.applyRes)
    player.send('Friend.MsgCommendFriendListRsp', { list: strangers.slice(0, SHOWN) })
  },
  'Friend.MsgSearchRoleReq'(player, { roleName }) {
    const found = everybody().filter(({ name, roleId }) => name === roleName || String(roleId) === roleName)
    player.send('Friend.MsgCommendFriendListRsp', { list: seenBy(player, found) })
  },

  'Friend.MsgAddApplyReq'(player, { roleId }) {
    const known = circleOf(player).friends.map((friend) => friend.roleId)
    for (const id of roleId) if (!known.includes(id)) apply(player, id)
    player.send('Friend.MsgAddApplyRsp', { result: true, roleId })
  },
  'Friend.MsgAddFriendReq'(player, { roleId, onekey }) {
    settle(player, roleId, onekey, true)
    player.send('Friend.MsgAddFriendRsp', { result: true })
  },
  'Friend.MsgRemoveApplyReq'(player, { roleId, onekey }) {
    settle(player, roleId, onekey, false)
    player.send('Friend.MsgRemoveApplyRsp', { result: true })
  },
  'Friend.MsgRemoveFriendReq'(player, { roleId }) {
    part(player, roleId)
    const other = playerWith(roleId)
    if (other) part(other, roleOf(player).roleId)
    player.send('Friend.MsgRemoveFriendRsp', { result: true })
  },

  'Friend.MsgGiveFriendPointReq'(player, { roleId }) {
    if (pointOf(player, roleId) !== CAN_GIVE || !useCount(player, GIFTS)) return
    circleOf(player).given.add(roleId)
    setPoint(player, roleId, DONE)
    const other = playerWith(roleId)
    if (other) setPoint(other, roleOf(player).roleId, CAN_COLLECT)
  },
  'Friend.MsgGetFriendPointReq'(player, { roleId }) {
    if (pointOf(player, roleId) !== CAN_COLLECT) return
    setPoint(player, roleId, circleOf(player).given.has(roleId) ? DONE : CAN_GIVE)
    give(player, FRIENDSHIP, 1)
  },
}
