import { expect, test } from 'vitest'
import { MERIT } from '../../sandbox/features/guild/donations'
import { piecesOf, TOP } from '../../sandbox/features/guild_research/fossil_suits'
import { fossilsOf } from '../../sandbox/features/guild_research/fossils'
import { RESEARCHER } from '../../sandbox/features/guild_research/researcher'
import { activate, plateOf } from '../../sandbox/features/guild_research/stone_plate'
import { RUNE_DUST, STONES, TOP_BADGE, TOP_RESEARCH } from '../../sandbox/features/guild_research/stones'
import { charge, give, held } from '../../sandbox/features/item/goods'
import { changeRole, roleOf } from '../../sandbox/features/role/role'
import type { Player } from '../../sandbox/player'
import { COINS, DIAMONDS, rewards } from '../../sandbox/rewards'
import { Config } from '../../src/tables'
import { zqx } from '../../src/zqx'
import { enterCamp } from '../guild/camp'
import {
  answer,
  asked,
  closeAll,
  count,
  heard,
  inside,
  npc,
  open,
  picture,
  play,
  player,
  reconnect,
  rows,
  seconds,
  sees,
  seesNo,
  slow,
  spoil,
  tap,
  tapOutside,
  textOf,
  told,
  until,
  walkTo,
} from '../play'
import { serve } from '../served'

const RAISE_PIECE = 'AlliArchaeology.MsgUpgradeFossilReq'
const ACTIVATE = 'AlliBurrstone.MsgActStoneReq'
const RESEARCH = 'AlliBurrstone.MsgUpgradeBurrstoneReq'
const RAISE_BADGE = 'AlliBurrstone.MsgUpgradeBadgeReq'
const RAISED = 'AlliBurrstone.MsgUpgradeBadgeRsp'
const REFUSED = 'That isn’t possible right now'
const [FOREST, DESERT, MOON] = ['stone82065', 'stone82070', 'stone82072']

async function visit(door: 'Fossils' | 'Stone plate', prepare?: (player: Player) => void) {
  await play('veteran', prepare && { prepare })
  await open(220)
  await tap(door)
}

const leave = (player: Player, id: number, left: number) =>
  charge(player, rewards([id, held(player, id) - left]))

test('the last fossil is placed, a piece is raised, and then the suit; the creatures gain by it', async () => {
  await enterCamp()
  await walkTo(npc(RESEARCHER))
  await tap(npc(RESEARCHER))
  await until('Dug up anything interesting?')
  await tapOutside()
  await sees('spFossilRed', 'spPlateRed')
  await picture('researcher')
  await tap('Fossils')
  await tap('Level up set')
  await told('Raise every fossil above the set’s level first')
  await picture('suit')
  await tap('piece9')
  await sees('Ridgeback plate', 'Affects positions 3 and 6')
  await picture('piece')
  await tap('Place', { times: 2 })
  await sees('Ridgeback · Level 1', 'spSuitRed')
  await tap('piece0')
  await tap('Upgrade')
  await sees('Ridgeback · Level 2', 'Affects positions 1, 2 and 3')
  expect(asked(RAISE_PIECE)).toHaveLength(2)
  await tap('piece1')
  await tap('Upgrade')
  await told('Not enough resources')

  const { power } = roleOf(player)
  await tap('ndSuit')
  await tap('Level up set')
  await until(() => textOf('txtSuitLevel') === 'Level 1')
  await seesNo('spSuitRed')
  expect(roleOf(player).power).toBeGreaterThan(power)
  for (const suit of ['Skywing', 'Deepfin']) {
    await tap(suit)
    await picture(suit)
  }
  await seesNo('piece6')
  await tap('Ridgeback')
  await sees('piece9')
  expect(textOf('txtSuitLevel')).toBe('Level 1')
})

test('a suit and its pieces end at their top level', async () => {
  await visit('Fossils', (player) => {
    fossilsOf(player).suits.set(4, TOP)
    for (const id of piecesOf(4)) fossilsOf(player).pieces.set(id, TOP)
  })
  await tap('Tusker')
  await sees('spSuitMax')
  await seesNo('Level up set', 'spLocked')
  await picture('top')
  await tap('piece2')
  await sees('spPieceMax', 'Affects positions 1 and 4')
  await seesNo('Upgrade')
})

test('a raise whose answer is lost is paid once, and shows after the new connection', async () => {
  await visit('Fossils')
  await tap('piece9')
  spoil(RAISE_PIECE, 'unanswered')
  await tap('Place')
  await reconnect()
  await sees('Ridgeback · Level 1')
  expect(held(player, piecesOf(1)[9]!)).toBe(2)
})

test('the costs and red points follow the guild bag', async () => {
  await visit('Fossils')
  await tap('piece9')
  await sees('spPieceRed', '3/1')
  leave(player, piecesOf(1)[9]!, 0)
  await seesNo('spPieceRed')
  await sees('0/1')
})

test('a research and a badge whose answers are lost are paid once, and the next can follow', async () => {
  await visit('Stone plate', (player) => activate(player, STONES))
  spoil(RESEARCH, 'unanswered')
  await tap('Research')
  await reconnect()
  await until(() => textOf('txtLevel') === '1')
  await tap('Research')
  await until(() => textOf('txtLevel') === '2')
  await tap(FOREST)
  await tap('3')
  spoil(RAISE_BADGE, 'unanswered')
  await tap('Upgrade')
  await reconnect()
  await until(() => textOf('txtBadgeLevel') === 'Lv.2')
  await tap('Upgrade')
  await until(() => textOf('txtBadgeLevel') === 'Lv.3')
  expect([asked(RESEARCH).length, asked(RAISE_BADGE).length]).toEqual([2, 2])
})

test('below their levels the doors stay shut and the plate has no red point', async () => {
  await visit('Fossils', (player) => changeRole(player, { lv: 20 }))
  await told('Unlocks at level 24')
  await tap('Stone plate')
  await told('Unlocks at level 26')
  await seesNo('spPlateRed')
})

test('the last stones complete the plate; it is researched, and the lowest badge lights a trait', async () => {
  await visit('Stone plate')
  await sees('Activate all eight stones to complete the plate')
  await picture('plate')
  await tap(FOREST)
  await seesNo('Badge map', 'Research')
  spoil(ACTIVATE, 'late')
  await tap(DESERT, { times: 2 })
  spoil(ACTIVATE, 'late')
  await tap(MOON)
  await answer()
  await told('The heart of the plate stirs')
  await sees('Tap a stone to see its badges')
  expect(asked(ACTIVATE).map(({ stoneId }) => stoneId)).toEqual([82070, 82072])
  expect(rows('gains')).toHaveLength(6)

  const merit = held(player, MERIT)
  await tap('Research', { times: 2 })
  await sees('spTips', '60')
  expect([textOf('txtLevel'), held(player, MERIT)]).toEqual(['1', merit - 200])
  await picture('complete')

  await tap(FOREST)
  await sees('Forest stone')
  expect([textOf('txtStoneLevel'), count('spReached')]).toEqual(['Lv.1', 0])
  await picture('map')
  await tap('3')
  await sees('Hero badge', 'Affects position 2')
  await picture('badge')
  await tap('Upgrade')
  await until(() => textOf('txtBadgeLevel') === 'Lv.2')
  await tap('ndBackground')
  await sees('spReached')
  expect([textOf('txtStoneLevel'), count('spReached')]).toEqual(['Lv.2', 1])
})

test('a plate whose stones all glow is researched, and its runes come back after the first level', async () => {
  await visit('Stone plate', (player) => activate(player, STONES))
  await sees('spFw')
  const { burrInfo, stoneInfo = [] } = zqx.NewStore.getData('Burrstone')
  const glowing = stoneInfo.map((stone) => ({ ...stone, stoneStatus: 3 }))
  player.send('AlliBurrstone.MsgBurrstoneInfoRsp', { burrInfo: burrInfo!, stoneInfo: glowing })
  await seconds(0.5)
  await tap('Research')
  await until(() => textOf('txtLevel') === '1')
  await seesNo('spFw')
  await seconds(2)
  await tap('Research')
  await sees('spFw')
  await picture('runes')
})

test('research needs more than its price, outlasts a refusal and has an end', async () => {
  await visit('Stone plate', (player) => {
    activate(player, STONES)
    plateOf(player).research = TOP_RESEARCH - 1
    changeRole(player, { allipay: 1800 })
  })
  await tap('Research')
  await told('Not enough Guild merit')
  changeRole(player, { allipay: 1801 })
  spoil(RESEARCH, 'refused')
  await seconds(1)
  await tap('Research')
  await told(REFUSED)
  await tap('Research')
  await sees('The plate has no secrets left.')
  await seesNo('Research')
})

test('a badge outlasts a refusal and an answer that comes after the player has looked away', async () => {
  await visit('Stone plate', (player) => {
    activate(player, STONES)
    plateOf(player).active.set(82072, [1, TOP_BADGE, 1, 1])
    leave(player, RUNE_DUST, 9)
  })
  await tap(MOON)
  await tap('1')
  spoil(RAISE_BADGE, 'refused')
  await tap('Upgrade')
  await told(REFUSED)
  spoil(RAISE_BADGE, 'late')
  await tap('Upgrade')
  await tap('ndBackground')
  await answer()
  await sees(inside('1', 'Lv.2'))
  await tap('2')
  await sees('Rearguard badge', 'spMax')
  await seesNo('Upgrade')
  await picture('top badge')
  await tap('4')
  await sees('Affects all positions')
  await tap('Upgrade')
  await told('Not enough Rune dust')
})

test('stones glow once the dust for a badge has come', async () => {
  await visit('Stone plate', (player) => {
    activate(player, STONES)
    leave(player, RUNE_DUST, 0)
  })
  await seesNo(inside(FOREST, 'spGlow'))
  give(player, RUNE_DUST, 500)
  await sees(inside(FOREST, 'spGlow'))
})

test.each([
  [DESERT, '1'],
  [FOREST, '2'],
])('the late answer of one badge does not free the button of another, %s %s', async (stone, badge) => {
  await visit('Stone plate', (player) => activate(player, STONES))
  await tap(FOREST)
  await tap('1')
  slow(5)
  await tap('Upgrade')
  await tap('btnBack')
  await tap(stone)
  await tap(badge)
  await seconds(2)
  await tap('Upgrade')
  await until(() => heard(RAISED).length > 0)
  await seconds(1.5)
  await tap('Upgrade')
  await until(() => heard(RAISED).length > 1)
  expect(asked(RAISE_BADGE)).toHaveLength(2)
})

test('a badge is raised once, though its stone was opened anew', async () => {
  await visit('Stone plate', (player) => activate(player, STONES))
  await tap(FOREST)
  await tap('1')
  slow(3)
  await tap('Upgrade')
  await tap('btnBack')
  await tap(FOREST)
  await tap('2')
  await until(() => heard(RAISED).length > 0)
  await tap('Upgrade')
  await seconds(0.8)
  await tap('Upgrade', { force: true })
  expect(asked(RAISE_BADGE)).toHaveLength(2)
})

test('a badge is raised once for each tap, though its stone was opened anew meanwhile', async () => {
  await visit('Stone plate', (player) => activate(player, STONES))
  await tap(FOREST)
  await tap('1')
  slow(3)
  await tap('Upgrade')
  await tap('btnBack')
  for (const step of [FOREST, '1', 'Upgrade']) await tap(step)
  await until(() => heard(RAISED).length > 0)
  await tap('Upgrade')
  await seconds(0.8)
  await tap('Upgrade', { force: true })
  expect(asked(RAISE_BADGE)).toHaveLength(2)
})

test('a badge can be raised though the last answer came while its stone’s map was unrolling', async () => {
  await visit('Stone plate', (player) => activate(player, STONES))
  for (const step of [FOREST, '1']) await tap(step)
  slow(0.87)
  for (const step of ['Upgrade', 'btnBack', FOREST]) await tap(step)
  await seconds(2)
  for (const step of ['1', 'Upgrade']) await tap(step)
  expect(asked(RAISE_BADGE)).toHaveLength(2)
})

test('a badge rises with each tap, once an earlier one that never got its answer is given up', async () => {
  await visit('Stone plate', (player) => activate(player, STONES))
  spoil(RAISE_BADGE, 'unanswered')
  for (const step of [FOREST, '1', 'Upgrade', 'btnBack', FOREST, '2']) await tap(step)
  await tap('Upgrade')
  await told('Not so fast')
  await seconds(20)
  await tap('Upgrade')
  await seconds(2)
  await tap('Upgrade')
  expect(asked(RAISE_BADGE)).toHaveLength(3)
})

test('the plate is researched once, though it was opened anew', async () => {
  await visit('Stone plate', (player) => {
    activate(player, STONES)
    give(player, MERIT, 90_000)
    plateOf(player).research = 2
  })
  await seconds(1)
  slow(3)
  await tap('Research')
  await closeAll()
  await open(220)
  await tap('Stone plate')
  await until(() => heard('AlliBurrstone.MsgUpgradeBurrstoneRsp').length > 0)
  await tap('Research')
  await seconds(1.5)
  await tap('Research', { force: true })
  expect(asked(RESEARCH)).toHaveLength(2)
})

test('the stones of a bare plate become ready as the guild grows', async () => {
  await visit('Stone plate', (player) => {
    plateOf(player).active.clear()
    changeRole(player, { allilv: 1 })
  })
  await seesNo('ndBottom')
  await picture('bare')
  await tap(MOON)
  expect(asked(ACTIVATE)).toEqual([])
  changeRole(player, { allilv: 5 })
  await seconds(1)
  await tap(MOON)
  await sees('ndBottom')
})

test('a fossil names both its coins and its diamonds', async () => {
  await visit('Fossils')
  serve(Object.values(Config('alliancefossil')!), { consume: rewards([COINS, 2000], [DIAMONDS, 500]) })
  await tap('piece9')
  await sees(inside('btnRaisePiece', '2000'), inside('btnRaisePiece', '500'))
})

test('research without a price needs no merit', async () => {
  await play('veteran', {
    prepare(player) {
      activate(player, STONES)
      changeRole(player, { allipay: 0 })
    },
  })
  serve([Config('alliburrstonelvup')![1]!], { research: [] })
  await open(262)
  await tap('Research')
  await until(() => asked(RESEARCH).length === 1)
})
