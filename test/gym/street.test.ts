import { expect, test } from 'vitest'
import { DAY, HOUR, now } from '../../sandbox/clock'
import { GYM_POINTS, PROTECTION } from '../../sandbox/features/gym/gyms'
import { SEIZES } from '../../sandbox/features/gym/holders'
import { addCount, countOf } from '../../sandbox/features/item/counts'
import { give, held } from '../../sandbox/features/item/goods'
import { roleOf } from '../../sandbox/features/role/role'
import { gymRun } from '../../src/mgrs/code_base/gyms'
import { zqx } from '../../src/zqx'
import { win } from '../adventure/fights'
import {
  answer,
  asked,
  cell,
  enter,
  inside,
  nodeOf,
  onlyAsked,
  picture,
  player,
  reconnect,
  seconds,
  sees,
  seesNo,
  skip,
  spoil,
  tap,
  textOf,
  texts,
  tips,
  told,
  until,
} from '../play'
import { arrivedIn, BLOSSOM_ROW, CITY, enterStreet, MAPLE_RISE, map, standing, tapGround } from './gyms'

const SWEEP = 'Budokan.MsgBudokanMopUpReq'
const SEIZE = 'Budokan.MsgVieReq'

const swept = () => asked(SWEEP).map(({ budokanId }) => budokanId)
const gym = (index: number, part: string) => inside(cell('gyms', index), part)

test('a sweep runs through the gate and stops at the first gym never passed; then one can change streets', async () => {
  await enterStreet()
  await tap('Skip beaten gyms')
  await sees('Stop', /^Skipping/)
  await until(() => swept().length === 2)
  await picture('sweeping', 0.4)
  await until(() => swept().length === 4)
  await told('You haven’t beaten this gym yet')
  await sees('Skip beaten gyms', 'Crag Gym')
  expect([swept(), map().sceneId, map().mainRole?.RUNSPEED]).toEqual([
    [1001, 1002, 1003, 1004],
    MAPLE_RISE,
    130,
  ])

  await tap('btnArea')
  await sees('To Blossom Row')
  await picture('second street')
  await tap('Go')
  await arrivedIn(BLOSSOM_ROW)
  await seconds(3)
  expect([map().sceneId, map().getMainRoleGrid()]).toEqual([BLOSSOM_ROW, { x: 23, y: 28 }])
  await picture('a gym with a holder')

  await skip(DAY)
  await arrivedIn(CITY)
})

test('a sweep goes on where the world tells its state only when it is asked', async () => {
  await enterStreet(standing(1001, 0, [1001, 1002]))
  onlyAsked('Budokan.MsgEnterBudokanRsp')
  await tap('Skip beaten gyms')
  await told('You haven’t beaten this gym yet')
  expect([swept(), gymRun().budokanId]).toEqual([[1001, 1002], 1003])
})

test('a sweep waits for what the street has asked, so that no late answer takes it back', async () => {
  await enterStreet(standing(1001, 0, [1001]))
  await tap('Leave')
  await arrivedIn(CITY)
  spoil('Budokan.MsgEnterBudokanReq', 'late')
  await enter(BLOSSOM_ROW)
  await tap('Skip beaten gyms')
  await seconds(2)
  await answer()
  await told('You haven’t beaten this gym yet')
  await seconds(2)
  expect([swept(), gymRun().budokanId, map().sceneId]).toEqual([[1001], 1002, BLOSSOM_ROW])
})

test('the trainer’s name and title don’t lie on the plate of a gym’s holder', async () => {
  await enterStreet(standing(1003))
  await sees('ndTopOwner')
  const role = map().mainRole!
  const seenAt = (x: number, y: number) => {
    role.node.setPosition(x, y)
    return [role.nameTag, role.titleTag].map(({ opacity }) => opacity > 0)
  }
  const { x, y } = nodeOf('ndTopOwner').pointIn(map().node)
  expect([seenAt(x, y - role.node.height), seenAt(x, y - 400)]).toEqual([
    [false, false],
    [true, true],
  ])
})

test.each([{}, { startTime: 0 }])(
  'nothing is told of a holder’s power and time where the world doesn’t say them: %j',
  async (since) => {
    await enterStreet()
    const { roleId, name } = roleOf(player)
    const data = [{ budokanId: 1001, occupierId: roleId, name, ...since }]
    player.send('Budokan.MsgUpdateOccupiersData', { data })
    await sees(inside('ndTopOwner', name))
    await seesNo(inside('ndTopOwner', 'swords'))
    expect(texts('ndTopOwner').slice(2)).toEqual([])
    await picture('a gym')
    await tap('Seize')
    await sees(gym(0, 'Yours'))
    await seesNo(/\d{4}d /)
    expect(textOf('txtHeldTime')).toBe('')
    await picture('the list')
  },
)

test('a refused sweep ends, and a late answer is not asked for twice', async () => {
  await enterStreet(standing(1001, 0, [1001]))
  spoil(SWEEP, 'refused')
  await tap('Skip beaten gyms')
  await until(() => swept().length === 1)
  await seconds(2)
  expect([swept(), textOf('btnSweep'), map().mainRole?.node.active]).toEqual([
    [1001],
    'Skip beaten gyms',
    true,
  ])
  spoil(SWEEP, 'late')
  await tap('Skip beaten gyms')
  await seconds(2)
  await answer()
  await told('You haven’t beaten this gym yet')
  expect([swept(), gymRun().budokanId]).toEqual([[1001, 1001], 1002])
})

test('a sweep that is stopped at the gate stays on this street', async () => {
  await enterStreet(standing(1003))
  await tap('Skip beaten gyms')
  await until(() => map().getMainRoleGrid()?.y === 13)
  await tap('Stop')
  await seconds(3)
  expect([map().sceneId, swept()]).toEqual([BLOSSOM_ROW, [1003]])
})

test('who has passed no gym can neither sweep, change streets nor seize', async () => {
  await enterStreet(standing(1001, 0, []))
  expect(zqx.RPMgr.getRPData(10003)).toBeFalsy()
  await tap('Skip beaten gyms')
  await told('You haven’t beaten this gym yet')
  await tap('btnArea')
  await tap('Go')
  await told('Beat a gym in the next area first')
  await tap('Seize')
  await tap(gym(2, 'Challenge'))
  await told('Beat this gym first')
  await tap('btnBack')
  await tap('Shop')
  await sees('bigShop_sys')
  await picture('shop')
  await tap('btnBack')
  await tap('Leave')
  await arrivedIn(CITY)
})

test('who stands before the first gym stays there when the line breaks', async () => {
  await enterStreet()
  await reconnect()
  await seconds(3)
  expect(map().sceneId).toBe(BLOSSOM_ROW)
})

test('opening the list ends a walk into the gym', async () => {
  await enterStreet(standing(1004), MAPLE_RISE)
  await tap('btnArea')
  await tap('Go')
  await arrivedIn(BLOSSOM_ROW)
  await tapGround()
  await tap('Seize')
  await seconds(8)
  expect(map().sceneId).toBe(BLOSSOM_ROW)
  await tap('btnBack')
  await tapGround()
  await arrivedIn(MAPLE_RISE)
})

test('a seized gym bears the player’s name, and seizing another frees it', async () => {
  await enterStreet()
  expect(zqx.RPMgr.getRPData(10003)).toBe(true)
  await tap('Seize')
  await tap(gym(2, 'Challenge'))
  await told('This gym is still protected')
  spoil(SEIZE, 'late')
  await tap(gym(0, 'Seize'), { times: 2 })
  await tap(gym(1, 'Challenge'))
  await answer()
  await sees(gym(0, 'Yours'), 'Attempts: 2')
  await tap(gym(1, 'btnMore'))
  await sees(/60 gym points a day/)
  await picture('list')
  expect([asked(SEIZE), textOf('txtHeld')]).toEqual([[{ budokanId: 1001 }], 'Grove Gym'])
  await tap('btnBack')
  await sees(inside('ndTopOwner', 'Vera'), 'Gym HP +10%')
  await picture('held')
  expect(zqx.RPMgr.getRPData(10003)).toBeFalsy()

  await tap('Seize')
  await tap(gym(1, 'Challenge'))
  await win()
  await sees(gym(1, 'Yours'), gym(0, 'Seize'))
  await tap('btnAreas')
  await picture('areas')
  await tap('btnArea2')
  await sees('Dusk Gym')
  await tap('btnBack')
  await sees('Gym Ward +10%')
  await seesNo('Gym HP +10%')
  const points = held(player, GYM_POINTS)
  await skip(13 * HOUR)
  expect(held(player, GYM_POINTS)).toBe(points + 60)
})

test('who comes to the shop sees at once what gym points buy, and pays what its shelf says', async () => {
  await enterStreet((player) => give(player, GYM_POINTS, 100))
  await tap('Shop')
  await tap('Stardust')
  await sees(inside('btnBuy', '64'), inside('third', '100'))
  await tap('Buy')
  await tap(inside('bigShop_t_pop', 'Buy'))
  await seesNo('bigShop_t_pop')
  expect(held(player, GYM_POINTS)).toBe(36)
})

test('a gym that was seized without a count has been seized', async () => {
  await enterStreet()
  await tap('Seize')
  spoil(SEIZE, 'lost')
  await tap(gym(0, 'Seize'))
  const own = { occupierId: roleOf(player).roleId, startTime: now() }
  player.send('Budokan.MsgUpdateOccupiersData', { data: [{ budokanId: 1001, ...own }] })
  await sees(gym(0, 'Yours'))
  await tap(gym(1, 'Challenge'))
  await until('Quit')
  expect(tips()).toEqual([])
})

test('protection runs out, and attempts can be bought', async () => {
  await enterStreet((player) => addCount(player, SEIZES, -countOf(player, SEIZES).today))
  await tap('Seize')
  await sees(gym(2, 'Protected'))
  await skip(PROTECTION)
  await seesNo('Protected')
  await tap(gym(2, 'Challenge'))
  await told('No attempts left today')
  await tap('btnBuy')
  await sees('Buy another attempt for 20 diamonds?')
  spoil('Count.MsgCountBuyReq', 'late')
  await tap('OK')
  await tap('btnBuy')
  await told('Not so fast')
  await answer()
  await sees('Attempts: 1')
  expect(asked('Count.MsgCountBuyReq')).toHaveLength(1)
  await tap('btnHelp')
  await sees('Seizing a gym')
})
