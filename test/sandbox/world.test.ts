import { unzipSync } from 'fflate'
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import { creaturesOf } from '../../sandbox/features/elves/roster'
import { STARTERS } from '../../sandbox/features/elves/species'
import { createRole, roleOf } from '../../sandbox/features/role/role'
import { tasks as journey } from '../../sandbox/features/tasks/journey'
import { playerOf } from '../../sandbox/player'
import { packFrame } from '../../src/protocol'
import { ask, Line, logIn, startWorld } from './client'

let world: Awaited<ReturnType<typeof startWorld>>

beforeAll(async () => {
  world = await startWorld()
})
afterAll(() => world.stop())

test('a new account gets a trainer, and finds it again', async () => {
  const rolesOf = async (account: string) =>
    (await ask(world.host, { module: 'Auth', func: 'GetServer', account })).accounlist
  expect(await rolesOf('anna')).toEqual([])
  const line = await logIn(world.host, 'anna')
  expect(await line.hear('Login.MsgLoginRsp')).toEqual({ roleId: 0 })
  line.send('Login.MsgCreateRoleReq', { name: 'Anna', sex: 2 })
  const { msg: roleId } = await line.hear('Login.MsgCreateRoleRsp')
  expect(roleId).toBeGreaterThan(0)

  expect(await rolesOf('anna')).toMatchObject([{ serverid: 1, roleid: roleId }])
  const again = await logIn(world.host, 'anna')
  expect(await again.hear('Login.MsgLoginRsp')).toEqual({ roleId })
  expect(await line.hear('System.MsgError')).toMatchObject({ errorId: 7 })
})

test('a registration tells the band of the player’s age', async () => {
  const bandAt = async (age: number) => {
    const id_card = `110101${new Date().getFullYear() - age}0101001X`
    const query = { module: 'Notice', func: 'getValidationInfo', account: 'kim', id_card }
    return (await ask(world.host, query)).data.old
  }
  expect(await Promise.all([7, 8, 15, 16, 17, 18].map(bandAt))).toEqual([1, 2, 2, 3, 3, 4])
})

test('a batch is answered request by request, whatever has no feature with an empty reply', async () => {
  const anna = playerOf('batch')
  createRole(anna, 'Batch', 1)
  roleOf(anna).lv = 30
  const line = await logIn(world.host, 'batch')
  line.sendAll([
    ['Role.MsgRoleDataReq', { roleId: 1 }],
    ['Bag.MsgBagDataReq', { roleId: 1 }],
    ['AlliArea.MsgAlliAreaDataReq'],
    ['Budokan.MsgEnterBudokanReq'],
  ])
  expect(await line.hear('Role.MsgRoleDataRsp')).toMatchObject({ name: 'Batch', lv: 30 })
  expect((await line.hear('Bag.MsgBagDataRsp')).mapBag.length).toBeGreaterThan(0)
  await line.hear('AlliArea.MsgAlliAreaDataRsp')
  expect((await line.hear('Budokan.MsgEnterBudokanRsp')).budokanId).not.toBe(0)
})

test('a newcomer gets one first friend, and the journey goes on with it', async () => {
  const nell = playerOf('nell')
  createRole(nell, 'Nell', 2)
  const line = await logIn(world.host, 'nell')
  line.send('Task.MsgTaskListReq', { roleid: 1 })
  const step = (await line.hear('Task.MsgTaskListRsp')).list.find(({ id }) => id in journey)!
  expect(step.value).toBe(0)

  for (const index of [2, 3]) {
    line.send('Setting.MsgGuideAddCardReq', { id: 2, index })
    await line.hear('Setting.MsgGuideAddCardRsp')
  }
  expect(creaturesOf(nell).map(({ id }) => id)).toEqual([STARTERS[1]])
  const changed = (await line.hear('Task.MsgTaskUpdate')).list.map(({ data }) => data)
  expect(changed).toContainEqual({ id: step.id, value: 1 })

  const { coin } = roleOf(nell)
  line.send('Task.MsgFinishTaskReq', { id: step.id })
  await line.hear('Task.MsgFinishTaskRsp')
  expect(roleOf(nell).coin).toBeGreaterThan(coin)
  line.send('Task.MsgTaskListReq', { roleid: 1 })
  expect((await line.hear('Task.MsgTaskListRsp')).list.find(({ id }) => id in journey)?.id).toBe(step.id + 1)
})

test('damaged frames and strangers are refused, and the game goes on', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const line = await logIn(world.host, 'hardy')
  await line.hear('Login.MsgLoginRsp')
  const frame = packFrame({ id: 201, name: 'System.MsgTickReq', record: { roleId: 9 } })
  for (const i of frame.keys()) {
    line.socket.send(frame.subarray(0, i))
    line.socket.send(frame.map((byte, at) => (at === i ? byte ^ 0xff : byte)))
  }
  line.send('System.MsgTickReq', { roleId: 0 })
  expect((await line.hear('System.MsgTickRsp')).servtime).toBeGreaterThan(0)

  const stranger = await Line.open(`${world.host}/game/1`)
  stranger.send('Login.MsgLoginReq', {
    accountId: 'hardy',
    token: 'guessed',
    serverId: 1,
    platform: '',
    subplat: '',
  })
  expect(await stranger.hear('System.MsgError')).toMatchObject({ errorId: 1 })
})

test('the archives hold the tables with every text in three languages', async () => {
  const load = async (name: string) => {
    const answer = await fetch(`http://${world.host}/resources/1/${name}`)
    const files = unzipSync(new Uint8Array(await answer.arrayBuffer()))
    return (table: string) => JSON.parse(new TextDecoder().decode(files[`${table}.json`]))
  }
  const all = await load('coma.tif')
  expect(all('item')[2]).toMatchObject({
    id: 2,
    name: '金币',
    name_en: 'Coins',
    name_kr: expect.stringMatching(/^[가-힣]+$/),
  })
  const early = await load('comb.tif')
  expect(early('err')[7].content_en).toMatch(/^".+"$/)
  expect(early('randomrolename')[10000].qMalename).toBeGreaterThan(0)
  expect(early('sound')[1100].wedPath).toBeTruthy()
})

test.each(['constructor', '__proto__', 'resources/1/constructor', 'resources/1/toString'])(
  '/%s is not found',
  async (path) => {
    expect((await fetch(`http://${world.host}/${path}`)).status).toBe(404)
  },
)
