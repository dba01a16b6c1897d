import { expect, onTestFinished, test, vi } from 'vitest'
import { DAY, now } from '../../sandbox/clock'
import { total } from '../../sandbox/deeds'
import { dice } from '../../sandbox/dice'
import { addCount } from '../../sandbox/features/item/counts'
import { changeRole, roleOf } from '../../sandbox/features/role/role'
import { cardsOf } from '../../sandbox/features/welfare/cards'
import { zqx } from '../../src/zqx'
import {
  answer,
  asked,
  command,
  inside,
  picture,
  player,
  seconds,
  sees,
  seesNo,
  skip,
  slow,
  spoil,
  tap,
  told,
  until,
  views,
} from '../play'
import { inTheField } from './road'

const CLEAR = 'MainPass.MsgQuickPassReq'
const QUICK = 'MainPass.MsgFastbattleReq'
const [GEAR, NO_GEAR] = [0, 0.99]
const [MONTH, LIFELONG] = [1, 4]

test('stages are cleared at once, for one price, and count as fights', async () => {
  await inTheField('veteran')
  const { gold } = roleOf(player)
  await tap('Auto')
  await tap('btnQuick', { times: 2 })
  await sees('2/3')
  await picture('cleared')
  await tap('ndCloseBtn')
  await sees('Stage 66')
  expect([gold - roleOf(player).gold, total(player, 'MainPass.MsgMainPassFightReq')]).toEqual([30, 5])
})

test('on a slow line, too, who has both cards clears stages at once', async () => {
  await inTheField('veteran')
  slow(1)
  await tap('Auto')
  await tap('btnQuick')
  expect(asked(CLEAR)).toHaveLength(1)
})

test('on a slow line the next stage opens only when a quick clear has told which one it is', async () => {
  await inTheField('veteran')
  await until('ndCharged', 11)
  slow(1)
  await tap('Auto')
  await tap('btnQuick')
  await tap('ndCloseBtn')
  await tap('btnCheckPoint')
  await told('Not so fast')
  expect(views()).toEqual([])
})

test.each<[string, () => unknown]>([
  ['You need the lifetime card too', () => cardsOf(player).delete(LIFELONG)],
  ['You need the monthly card and the lifetime card', () => cardsOf(player).set(MONTH, now() - 1)],
  ['Not enough diamonds', () => changeRole(player, { gold: 29 })],
  ['No attempts left today', () => addCount(player, 6, -3)],
])('a quick clear is refused: %s', async (tip, spoilt) => {
  await inTheField('veteran')
  spoilt()
  await tap('Auto')
  await tap('btnQuick')
  await told(tip)
  expect(asked(CLEAR)).toEqual([])
})

test('gear from a quick battle is offered once, though the world says late that it is worn', async () => {
  await inTheField('new')
  await command('setrolelv 10')
  await tap('Quick')
  slow(1)
  dice.load(GEAR)
  await tap('btnBattle')
  await tap('Equip')
  await seconds(3)
  await seesNo('Better gear!')
})

test('quick battles get dearer until none is left, and come back the next day', async () => {
  await inTheField('veteran')
  const { gold, coin } = roleOf(player)
  await tap('Quick')
  await sees(inside('btnBattle', 'Free'), '6/6', inside('rewards', '72000'))
  await picture('a quick battle')
  dice.load(NO_GEAR)
  spoil(QUICK, 'late')
  await tap('btnBattle')
  await tap('btnBattle')
  await answer()
  await sees(inside('btnBattle', '20'), '5/6')
  expect([roleOf(player).gold - gold, roleOf(player).coin - coin]).toEqual([0, 72_000])

  await command('roledata fastbattle 7')
  await sees(inside('btnBattle', '80'), '0/6')
  await tap('btnBattle')
  await told('None left for now')
  await skip(DAY)
  await sees('6/6')
})

test('gear from a quick battle is offered to wear', async () => {
  await inTheField('new')
  await command('setrolelv 10')
  await tap('Quick')
  const opened = vi.spyOn(zqx.ViewMgr, 'showUI').mockImplementation(() => {})
  onTestFinished(() => opened.mockRestore())
  dice.load(GEAR)
  await tap('btnBattle')
  const offers = opened.mock.calls.filter(([name]) => name === 'item_getEquip_pop')
  expect(offers.map((call) => call[3])).toMatchObject([[{ count: 'Lv.1', showUp: true }]])
})

test('a new trainer hears what unlocks both', async () => {
  await inTheField('new')
  await tap('Quick')
  await told('Unlocks at level 10')
  await tap('Auto')
  await told('Unlocks after stage 20')
  expect(views()).toEqual([])
})
