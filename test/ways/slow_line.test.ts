import { expect, test } from 'vitest'
import { CAMP } from '../../sandbox/features/guild/camp'
import { held } from '../../sandbox/features/item/goods'
import { roleOf } from '../../sandbox/features/role/role'
import { descentOf } from '../../sandbox/features/underground/season'
import { allPlayers, type Player } from '../../sandbox/player'
import { globals } from '../../src/global'
import { heldOf } from '../../src/mgrs/code_base/items'
import { roleData } from '../../src/mgrs/code_base/role'
import { zqx } from '../../src/zqx'
import { win } from '../adventure/fights'
import {
  cell,
  closeAll,
  count,
  inside,
  picture,
  play,
  player,
  reconnect,
  relogin,
  scrollTo,
  seconds,
  sees,
  slow,
  type Target,
  tap,
  type,
  until,
  views,
} from '../play'

const [CITY, FIELD, TRAIL] = [20001, 10001, 11101]
const [WHETSTONE, DAWN_DEW] = [6022, 6038]
const LONGEST = 8

/** Client and world have the trainer in one scene, and no late answer leads on. */
async function arrives(sceneId?: number) {
  const places = () => [zqx.SceneMgr.getCurMapId(), roleOf(player).scene?.id]
  const goal = () => sceneId ?? places()[1]
  await until(() => places()[0] === goal() && !views().includes('loading_map_sys'), 10)
  await seconds(LONGEST)
  expect(places()).toEqual([goal(), goal()])
}

async function openChallenge(name: string) {
  await tap('Adventure')
  await tap('Challenges')
  await scrollTo(name)
  await tap(name)
}

/** Taps again while the answer is late; gives how many came. */
async function buy(goods: Target, item: number) {
  await tap(goods)
  await tap('Buy')
  const before = held(player, item)
  const button = inside('bigShop_t_pop', 'Buy')
  await tap(button)
  if (count(button)) await tap(button, { force: true })
  await until(() => !views().includes('bigShop_t_pop'), 10)
  await seconds(LONGEST)
  expect(heldOf(item)).toBe(held(player, item))
  return held(player, item) - before
}

const withoutReward = (player: Player) => void Object.assign(descentOf(player), { settlement: undefined })

test.each([
  ['kept', 0],
  ['kept', 3],
  ['kept', 7],
  ['beats', 4],
  ['each', 4],
] as const)(
  'order %s: the first hour goes as it should with answers that come %i s late',
  async (order, late) => {
    slow(late, { login: true, order })
    await play('veteran', { prepare: withoutReward })
    await arrives(CITY)
    await tap('Field')
    await arrives(FIELD)
    await reconnect()
    await arrives(FIELD)
    await relogin()
    await arrives(CITY)

    await openChallenge('Undercity')
    await sees('btnLeave')
    await arrives()
    await tap('Auto run')
    await win()
    await win()
    await tap('Stop')
    await arrives()
    await tap('btnLeave')
    await arrives(CITY)
    await closeAll()

    await openChallenge('Misty trails')
    await tap(inside(cell('instances', 0), 'Enter'))
    await arrives(TRAIL)
    await tap('btnLeave')
    await tap('OK')
    await arrives(CITY)
    await closeAll()

    await tap('Guild')
    await tap('To the camp')
    await arrives(CAMP)
    await tap('Field')
    await arrives(FIELD)
    await tap('City')
    await arrives(CITY)

    await tap('Shop')
    expect(await buy('Whetstone', WHETSTONE)).toBe(10)
    await tap('Guild & gym')
    expect(await buy('Dawn dew', DAWN_DEW)).toBe(10)
  },
)

test('who taps “Set out” again with another name becomes one trainer', async () => {
  await play('nobody')
  slow(5, { login: true })
  for (const name of ['Nico', 'Wren']) {
    await type('editName', name)
    await tap('Set out')
    await seconds(3)
    await sees(inside('btnCreate', 'common_whirl_unit'))
    await picture(`${name} waits`)
  }
  await until('main_sys', 30)
  await seconds(LONGEST)
  const world = allPlayers().filter(({ online }) => online)
  expect(world.map((each) => [roleOf(each).name, roleOf(each).roleId])).toEqual([['Nico', globals.RoleId]])
  expect(roleData().name).toBe('Nico')
})
