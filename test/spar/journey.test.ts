import { beforeEach, expect, test } from 'vitest'
import { CITY, strollers } from '../../sandbox/features/map/strollers'
import { roleOf } from '../../sandbox/features/role/role'
import { makeVeteran } from '../../sandbox/features/role/veteran'
import { fight } from '../battle/fighting'
import {
  another,
  asked,
  command,
  enter,
  entries,
  inClient,
  inside,
  picture,
  play,
  player,
  seconds,
  sees,
  seesNo,
  slow,
  spoil,
  tap,
  tips,
  told,
  until,
  views,
} from '../play'

const ANSWER = 'Duel.MsgAcceptReq'
const [MIRABEL, CHEN] = strollers.map(({ look }) => look.roleId) as [number, number]
const answer = (otherId: number, yes: boolean) => ({ otherId, isAccept: yes, isDuel: yes })

beforeEach(() => play('veteran'))

async function openInvitations() {
  await command('duel')
  await sees(inside('ndBattle', '2'))
  await picture('two invitations wait')
  await tap('Spar')
}

test('in the city one invitation is refused, and the other is fought against the clock', async () => {
  await openInvitations()
  await picture('the invitations')
  await tap(inside('老陈', 'Decline'))
  await until(() => entries('invitations') === 1)
  await tap('Accept', { times: 2 })
  expect(asked(ANSWER)).toEqual([answer(CHEN, false), answer(MIRABEL, true)])
  await until('Skip turn')
  await sees(/Your turn/)
  await picture('a spar')
  await tap('Auto')
  await until('Victory!', 300)
  await until(() => !views().length)
  await seesNo('Spar')
}, 120_000)

test('in a field an invitation cannot be accepted; the rest are refused together', async () => {
  await enter(10001)
  await openInvitations()
  await tap(inside('Mirabel', 'Accept'))
  await told('You can’t spar here')
  expect(views()).toEqual([])
  await tap('Spar')
  await tap('Decline all')
  await seesNo('Spar')
  expect(asked(ANSWER)).toEqual([answer(MIRABEL, false), answer(CHEN, false)])
})

test('who invites a player hears of it, and of the answer', async () => {
  const { player: mila, ask } = another('Mila', makeVeteran)
  const { roleId } = roleOf(mila)
  await inClient((zqx, roleId) => zqx.CodeBase.reqRoleInfo(roleId), roleId)
  await tap('ndBattle')
  await sees('You’ve invited Mila to spar')
  Object.assign(roleOf(mila), { scene: { id: CITY, x: 1, y: 1 } })
  ask(ANSWER, answer(roleOf(player).roleId, true))
  await until('Mila accepts, and is up against your team')
})

test('a trainer of the city accepts an invitation', async () => {
  await inClient((zqx) => zqx.CodeBase.reqRoleInfo(900_001))
  await tap('ndBattle')
  await until('Skip turn')
})

test('who declines the first invitation can accept the second at once', async () => {
  await openInvitations()
  await tap(inside('Mirabel', 'Decline'))
  await until(() => entries('invitations') === 1)
  await tap(inside('老陈', 'Accept'))
  expect(asked(ANSWER)).toEqual([answer(MIRABEL, false), answer(CHEN, true)])
})

test('a spar answers who has accepted it, though the list of invitations stays', async () => {
  await openInvitations()
  spoil(ANSWER, 'lost')
  await tap('Accept')
  await fight()
  await until('Skip turn')
  await seconds(22)
  expect(tips()).toEqual([])
})

test('on a slow line each answer ends its own refusal', async () => {
  await openInvitations()
  slow(3)
  await tap(inside('Mirabel', 'Decline'))
  await tap('Decline all')
  await seconds(8)
  await seesNo('Spar')
})
