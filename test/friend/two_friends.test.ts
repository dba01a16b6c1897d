import { afterAll, beforeAll, expect, test } from 'vitest'
import {
  allGuilds,
  enrol,
  guildOf,
  LEADER,
  MEMBER,
  newGuild,
  newMember,
} from '../../sandbox/features/guild/guilds'
import { createRole, roleOf } from '../../sandbox/features/role/role'
import { playerOf } from '../../sandbox/player'
import { ask, logIn, startWorld } from '../sandbox/client'

const [CHANGE, REMOVE] = [2, 3]
const [CAN_GIVE, CAN_COLLECT, DONE] = [1, 2, 3]

let world: Awaited<ReturnType<typeof startWorld>>

beforeAll(async () => {
  world = await startWorld()
})
afterAll(() => world.stop())

async function trainer(name: string) {
  const player = playerOf(name)
  createRole(player, name, 1)
  const line = await logIn(world.host, name)
  await line.hear('Login.MsgLoginRsp')
  return { player, line, roleId: roleOf(player).roleId }
}
type Trainer = Awaited<ReturnType<typeof trainer>>

async function friends(one: string, other: string) {
  const [ann, ben] = [await trainer(one), await trainer(other)]
  ann.line.send('Friend.MsgAddApplyReq', { roleId: [ben.roleId] })
  await ben.line.hear('Friend.MsgApplyListUpdate')
  ben.line.send('Friend.MsgAddFriendReq', { roleId: ann.roleId, onekey: 0 })
  for (const { line } of [ann, ben]) await line.hear('Friend.MsgFriendListUpdate')
  return [ann, ben] as const
}

test('both friends give each other a point on the same day', async () => {
  const [ann, ben] = await friends('Ann', 'Ben')
  const step = async (by: Trainer, deed: 'Give' | 'Get', to: Trainer) => {
    by.line.send(`Friend.Msg${deed}FriendPointReq`, { roleId: to.roleId })
    return (await by.line.hear('Friend.MsgUpdatePointStatusRsp')).status
  }
  expect(await step(ann, 'Give', ben)).toBe(DONE)
  expect((await ben.line.hear('Friend.MsgUpdatePointStatusRsp')).status).toBe(CAN_COLLECT)
  expect(await step(ben, 'Get', ann)).toBe(CAN_GIVE)
  expect(await step(ben, 'Give', ann)).toBe(DONE)
  await ann.line.hear('Friend.MsgUpdatePointStatusRsp')
  expect(await step(ann, 'Get', ben)).toBe(DONE)
})

test('who have asked each other are friends with one answer, and can ask again after the end', async () => {
  const [cleo, dan] = [await trainer('Cleo'), await trainer('Dan')]
  cleo.line.send('Friend.MsgAddApplyReq', { roleId: [dan.roleId] })
  dan.line.send('Friend.MsgAddApplyReq', { roleId: [cleo.roleId] })
  for (const { line } of [cleo, dan]) await line.hear('Friend.MsgApplyListUpdate')
  cleo.line.send('Friend.MsgAddFriendReq', { roleId: dan.roleId, onekey: 0 })
  expect((await dan.line.hear('Friend.MsgApplyListUpdate')).list).toMatchObject([{ opt: REMOVE }])
  cleo.line.send('Friend.MsgRemoveFriendReq', { roleId: dan.roleId })
  cleo.line.send('Friend.MsgSearchRoleReq', { roleName: 'Dan' })
  const { list } = await cleo.line.hear('Friend.MsgCommendFriendListRsp')
  expect(list.map(({ applyRes }) => applyRes ?? 0)).toEqual([0])
})

test('a friend’s record follows the friend, and what was written meanwhile waits', async () => {
  const [eve, finn] = await friends('Eve', 'Finn')
  const news = async () => (await eve.line.hear('Friend.MsgFriendListUpdate')).list[0]!
  finn.line.send('Role.MsgChangeNameReq', { name: 'Flynn' })
  expect(await news()).toMatchObject({ opt: CHANGE, role: { name: 'Flynn', lastlogout: 0 } })
  finn.line.socket.close()
  expect((await news()).role.lastlogout).toBeGreaterThan(0)
  eve.line.send('Chat.MsgSendPMReq', { roleId: finn.roleId, msg: 'Where are you?' })
  await eve.line.hear('Chat.MsgPMUpdate')
  const back = await logIn(world.host, 'Finn')
  expect(await back.hear('Chat.MsgPMUpdate')).toMatchObject({ roleId: eve.roleId, msg: 'Where are you?' })
  expect((await news()).role.lastlogout).toBe(0)
  back.send('Role.MsgDelMyAccountReq', {})
  expect(await news()).toMatchObject({ opt: REMOVE, role: { roleId: finn.roleId } })
})

test('a request goes with the account of who has sent it, and the account begins anew', async () => {
  const [ida, jon] = [await trainer('Ida'), await trainer('Jon')]
  ida.line.send('Friend.MsgAddApplyReq', { roleId: [jon.roleId] })
  await jon.line.hear('Friend.MsgApplyListUpdate')
  ida.line.send('Role.MsgDelMyAccountReq', {})
  expect((await jon.line.hear('Friend.MsgApplyListUpdate')).list).toMatchObject([{ opt: REMOVE }])
  expect(playerOf('Ida')).not.toBe(ida.player)
})

test('the guild of a leader who deletes the account goes on under the next', async () => {
  const [gil, hope] = [await trainer('Gil'), await trainer('Hope')]
  const guild = newGuild({ name: 'Heirs', declar: '' })
  allGuilds().push(guild)
  enrol(guild, newMember(gil.roleId, LEADER))
  enrol(guild, newMember(hope.roleId, MEMBER))
  gil.line.send('Role.MsgDelMyAccountReq', {})
  await expect.poll(() => guild.members.length).toBe(1)
  hope.line.send('Alliance.MsgAllianceListReq', { roleId: hope.roleId })
  const { list } = await hope.line.hear('Alliance.MsgAllianceListRsp')
  expect(list.find(({ id }) => id === guildOf(hope.player)?.id)).toMatchObject({ owner: 'Hope', num: 1 })
})

test('the veteran is on the server to which new players are sent', async () => {
  await ask(world.host, { module: 'Auth', func: 'Login', account: 'veteran' })
  const query = { module: 'Auth', func: 'GetServer', account: 'veteran' }
  const { serverlist, accounlist } = await ask(world.host, query)
  const NEW = -3
  const newest = serverlist.find(({ state }: { state: number }) => state === NEW)
  expect(accounlist).toMatchObject([{ serverid: newest.id }])
})
