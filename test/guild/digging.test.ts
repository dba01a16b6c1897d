import { expect, test } from 'vitest'
import { DETECTOR, digOf, TREASURE_MAP } from '../../sandbox/features/guild/digging'
import { charge, held } from '../../sandbox/features/item/goods'
import { changeRole } from '../../sandbox/features/role/role'
import { rewards } from '../../sandbox/rewards'
import { hintAt } from '../../src/view/guild/digging/dig'
import { zqx } from '../../src/zqx'
import {
  asked,
  cell,
  closeAll,
  count,
  onlyAsked,
  picture,
  player,
  reconnect,
  relogin,
  seconds,
  sees,
  seesNo,
  setOut,
  slow,
  spoil,
  tap,
  tapOutside,
  textOf,
  told,
  until,
  walkTo,
} from '../play'
import { enterCamp } from './camp'

const USE_MAP = 'AlliArchaeology.MsgUseTreasureMapReq'
const DETECT = 'AlliArchaeology.MsgDetectTreasureReq'

async function useMap() {
  await tap(cell('things', 0))
  await sees('Treasure map')
  await tap('Use')
}

test('a map begins a dig, the detectors lead to the find, and then they go', async () => {
  await enterCamp()
  await seesNo('detector0')
  await tap('Guild bag')
  await sees('things')
  await picture('bag')
  await tap(cell('things', 0))
  await picture('map')
  await tap('Use')
  await sees('detector0')
  await useMap()
  await told('Find the last map’s treasure first')
  expect(held(player, TREASURE_MAP)).toBe(2)
  await closeAll()
  digOf(player).treasure = [32, 23]
  await picture('detectors')
  await tap('detector0')
  await picture('searching', 0.5)
  await told('Nothing. It must be far away')
  await walkTo({ x: 32, y: 27 })
  await tap('detector0')
  await told('It’s beeping like mad. You’re close!')
  await tap('detector2')
  await sees('Treasure!', 'Guild merit')
  await picture('found')
  await tapOutside()
  await seesNo('detector0')
  expect(asked(DETECT).at(-1)).toEqual({ pos: [32, 27], detectorId: DETECTOR + 2 })
  expect(held(player, DETECTOR)).toBe(38)
})

test('after a find the next map can be used, also where the world tells of its end only when it is asked', async () => {
  await enterCamp((player) => {
    digOf(player).treasure = [32, 23]
  })
  onlyAsked('AlliArchaeology.MsgUseTreasureMapRsp')
  const { x, y } = zqx.SceneMgr.getCurMap()!.getMainRoleGrid()!
  digOf(player).treasure = [x, y]
  await tap('detector0')
  await sees('Treasure!')
  await tapOutside()
  await seesNo('detector0')
  await tap('Guild bag')
  await useMap()
  await sees('detector0')
})

test('who taps on at a detector searches the same spot once', async () => {
  await enterCamp((player) => {
    digOf(player).treasure = [32, 23]
  })
  await tap('detector0', { times: 6, apart: 0.7 })
  expect(asked(DETECT)).toHaveLength(1)
  await told('Nothing. It must be far away')
  await told('Not so fast')
})

test('a dig outlasts a login; a search needs a detector and a trainer who stands, and a refusal locks nothing', async () => {
  await enterCamp((player) => {
    digOf(player).treasure = [32, 23]
    charge(player, rewards([DETECTOR + 1, held(player, DETECTOR + 1)]))
  })
  await relogin()
  await tap('detector1')
  await told('You don’t have a Silver detector')
  spoil(DETECT, 'refused')
  await tap('detector0')
  await told('That isn’t possible right now')
  await tap('detector0')
  await told('Nothing. It must be far away')
  await setOut({ x: 17, y: 39 })
  await tap('detector0')
  await told('Stand still to search')
  expect(asked(DETECT)).toHaveLength(2)
})

test('no second map is spent while the first one’s answer is late', async () => {
  await enterCamp()
  await tap('Guild bag')
  slow(9)
  await useMap()
  await seconds(2)
  await useMap()
  await told('Not so fast')
  await seconds(2)
  expect(count('Spent')).toBe(0)
})

test('a map whose answer is lost is not sent again, and the dig shows after the new connection', async () => {
  await enterCamp()
  await tap('Guild bag')
  spoil(USE_MAP, 'unanswered')
  await useMap()
  await reconnect()
  await sees('detector0')
  await until(() => textOf(cell('things', 0)) === '2')
  expect(asked(USE_MAP)).toHaveLength(1)
})

test('a map waits for its level', async () => {
  await enterCamp((player) => changeRole(player, { lv: 15 }))
  await tap('Guild bag')
  await useMap()
  await told(/^Unlocks at level/)
  expect(asked(USE_MAP)).toEqual([])
})

test('the hints change beyond 14, 7 and 1 cells', () => {
  expect([15, 14, 8, 7, 2, 1].map(hintAt)).toEqual([1003512, 1003513, 1003513, 1003514, 1003514, undefined])
})
