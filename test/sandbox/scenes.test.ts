import { afterAll, beforeAll, expect, test } from 'vitest'
import { city } from '../../sandbox/art/world/city'
import { clock, HOUR, secondOfDay } from '../../sandbox/clock'
import { addCreature } from '../../sandbox/features/elves/roster'
import { STARTERS } from '../../sandbox/features/elves/species'
import { strollersIn } from '../../sandbox/features/map/strolling'
import { weatherIn } from '../../sandbox/features/map/weather'
import { createRole, roleOf } from '../../sandbox/features/role/role'
import { playerOf } from '../../sandbox/player'
import { fileAt } from '../../sandbox/resources'
import { tables } from '../../sandbox/tables'
import { type Line, logIn, startWorld } from './client'

const CITY = 20001
const MEADOWS = 10001
const [ENTER, LEAVE, MOVE] = [1, 2, 3]

let world: Awaited<ReturnType<typeof startWorld>>

beforeAll(async () => {
  world = await startWorld()
})
afterAll(() => world.stop())

/** A trainer who stands in the city. */
async function visit(account: string) {
  if (!roleOf(playerOf(account)).roleId) createRole(playerOf(account), account, 1)
  const line = await logIn(world.host, account)
  line.send('Scene.MsgEnterSceneReq', { sceneId: CITY })
  const scene = await line.hear('Scene.MsgEnterSceneRsp')
  return { line, scene, roleId: roleOf(playerOf(account)).roleId }
}

/** The next thing that this trainer does in the sight of the player. */
async function seen(line: Line, roleId: number) {
  for (;;) {
    const { list } = await line.hear('Scene.MsgRoleStateUpdate')
    const state = list.find(({ role }) => role.roleId === roleId)
    if (state) return [state.opt, state.role.x, state.role.y]
  }
}

test('whoever comes first finds nobody hidden by a passer', async () => {
  const { scene } = await visit('first')
  const people = Object.values(tables.npc).filter(({ mapID }) => mapID === CITY)
  const hidden = people.filter(({ location: [at, behind] = [0, 0] }) =>
    scene.roleList.some(({ x, y }) => Math.abs(x - at) < 3 && y >= behind && y < behind + 5),
  )
  expect([people.length > 10, hidden.map(({ name }) => name)]).toEqual([true, []])
})

test('trainers see each other come, walk and go, and a lost connection changes nothing else', async () => {
  const anna = await visit('anna')
  const bert = await visit('bert')
  expect(bert.scene.roleList.map(({ roleId }) => roleId)).toContain(anna.roleId)
  expect(await seen(anna.line, bert.roleId)).toEqual([ENTER, ...city.places.born])

  anna.line.send('OtherPeople.MsgOtherPeopleSceneLookReq', { roleId: bert.roleId })
  expect(await anna.line.hear('OtherPeople.MsgOtherPeopleSceneLookRsp')).toMatchObject({ name: 'bert' })

  bert.line.send('Scene.MsgUpdatePositionReq', { sceneId: CITY, x: 44, y: 51 })
  expect(await seen(anna.line, bert.roleId)).toEqual([MOVE, 44, 51])

  bert.line.socket.close()
  expect(await seen(anna.line, bert.roleId)).toEqual([LEAVE, 44, 51])
  const again = await logIn(world.host, 'bert')
  expect(await seen(anna.line, bert.roleId)).toEqual([ENTER, 44, 51])
  const { roleList } = await again.hear('Scene.MsgEnterSceneRsp')
  expect(roleList.map(({ roleId }) => roleId)).toContain(anna.roleId)

  again.send('Scene.MsgEnterSceneReq', { sceneId: MEADOWS })
  expect((await again.hear('Scene.MsgEnterSceneRsp')).eventList.length).toBeGreaterThan(0)
  expect((await seen(anna.line, bert.roleId))[0]).toBe(LEAVE)
  again.send('Scene.MsgEnterSceneReq', { sceneId: 9 })
  expect(await again.hear('System.MsgError')).toMatchObject({ errorId: 12 })
  expect(roleOf(playerOf('bert')).scene?.id).toBe(MEADOWS)
})

test('who stays where they are sees the weather turn', async () => {
  const { line } = await visit('hugo')
  const weather = async () => (await line.hear('Scene.MsgWeatherInfoRsp')).id
  const before = await weather()
  clock.skip(HOUR / 2)
  expect(await weather()).not.toBe(before)
})

test('it is dark under the open sky by night, and by day it is not', () => {
  const wrong: number[] = []
  for (let spell = 0; spell < 48; spell++) {
    clock.skip(HOUR / 2)
    const hour = secondOfDay() / HOUR
    const isDark = tables.weather[weatherIn(MEADOWS)]!.background === 'dusk'
    if (isDark !== (hour < 6 || hour >= 18)) wrong.push(hour)
  }
  expect(wrong).toEqual([])
})

test('battles are fought by lantern light at night', async () => {
  const groundAt = async (time: string) => {
    clock.set(4, time)
    return Buffer.from((await fileAt('art/background/field.png'))!.body)
  }
  expect((await groundAt('12:00')).equals(await groundAt('23:00'))).toBe(false)
})

test('a new name comes with a new figure', async () => {
  const [cleo, dan] = [await visit('cleo'), await visit('dan')]
  expect((await seen(cleo.line, dan.roleId))[0]).toBe(ENTER)
  dan.line.send('Role.MsgChangeNameReq', { name: 'Danny' })
  expect((await seen(cleo.line, dan.roleId))[0]).toBe(LEAVE)
  expect((await seen(cleo.line, dan.roleId))[0]).toBe(ENTER)
})

test.each([
  ['a homeland meets nobody', 16001, [7, 7], 0],
  ['the camp, of another guild, meets nobody', 30001, [7, 8], 0],
  ['the camp, of the same guild, meets the first', 30001, [9, 9], 1],
])('the second trainer in %s', async (place, sceneId, guilds, company) => {
  const met = []
  for (const [at, aid] of guilds.entries()) {
    const account = `${at} in ${place}`
    const { line } = await visit(account)
    Object.assign(roleOf(playerOf(account)), { aid })
    line.send('Scene.MsgEnterSceneReq', { sceneId })
    met.push((await line.hear('Scene.MsgEnterSceneRsp')).roleList.length)
  }
  expect(met).toEqual([0, company])
})

test('a wild creature is free again when its opponent’s line breaks', async () => {
  const [eve, finn] = [await visit('eve'), await visit('finn')]
  addCreature(playerOf('eve'), STARTERS[0]!, 5)
  const field = { sceneId: MEADOWS }
  for (const { line } of [eve, finn]) line.send('Scene.MsgEnterSceneReq', field)
  const { eventList } = await finn.line.hear('Scene.MsgEnterSceneRsp')
  const { key } = eventList.find(({ eventId }) => eventId > 10)!
  eve.line.send('Scene.MsgMapEventReq', { ...field, key })
  const status = async () => (await finn.line.hear('Scene.MsgMapOneEventUpdate')).event.status
  expect(await status()).toBe(1)
  eve.line.socket.close()
  expect(await status()).toBe(0)
})

test('the people of the city stroll over free cells, a few at a time', async () => {
  const { line, scene } = await visit('watcher')
  const cells = new Map(scene.roleList.map(({ roleId, x, y }) => [roleId, [x, y] as const]))
  let steps = 0
  while (steps < 12) {
    const { list } = await line.hear('Scene.MsgRoleStateUpdate')
    for (const { opt, role } of list) {
      const [x, y] = cells.get(role.roleId) ?? [role.x, role.y]
      if (opt === MOVE) expect(Math.abs(role.x - x) + Math.abs(role.y - y)).toBeLessThanOrEqual(4)
      expect(city.isBlocked(role.x, role.y)).toBe(false)
      cells.set(role.roleId, [role.x, role.y])
      steps++
    }
  }
}, 20_000)

test('who has left through the gate comes back to stay', async () => {
  const { scene } = await visit('regular')
  const strolling = () => strollersIn(CITY).length
  clock.pass(HOUR / 3)
  expect(strolling()).toBeGreaterThan(scene.roleList.length / 2)
})
