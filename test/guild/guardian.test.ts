import { expect, onTestFinished, test } from 'vitest'
import { DAY } from '../../sandbox/clock'
import { fightOf } from '../../sandbox/features/battle/battle'
import { BOSS_FIGHTS, FOUGHT, MOLE_FIGHTS, watchOf } from '../../sandbox/features/guild/guardian'
import { WARDEN } from '../../sandbox/features/guild/guardian_texts'
import { guildOf } from '../../sandbox/features/guild/guilds'
import { addCount } from '../../sandbox/features/item/counts'
import { changeRole, roleOf } from '../../sandbox/features/role/role'
import { Config } from '../../src/tables'
import { zqx } from '../../src/zqx'
import { win } from '../adventure/fights'
import {
  asked,
  cell,
  closeAll,
  count,
  enter,
  entries,
  heard,
  inside,
  npc,
  nth,
  open,
  picture,
  play,
  player,
  rows,
  scrollTo,
  seconds,
  sees,
  seesNo,
  show,
  skip,
  spoil,
  tap,
  tapOutside,
  textOf,
  told,
  until,
  views,
  walkTo,
} from '../play'
import { enterCamp } from './camp'
import { guildmate } from './guildmate'

const MOLE_FIGHT = 'AllianceSweep.MsgBattleMurnikReq'
const DARE = /This patch is mine/
const watch = () => watchOf(guildOf(player)!)

async function approach(mole: number) {
  await tap(nth('ndMole', mole))
  await until(DARE)
}

async function askWarden() {
  await walkTo({ x: 32, y: 40 })
  await tap(npc(WARDEN))
  await until(/The moles are back/)
  await tapOutside()
}

async function lose(button = 'Auto') {
  await until('Quit')
  await tap(button)
  await until('Defeat')
  await tap(/^Close/)
}

test('a beaten mole is gone, and the warden counts it', async () => {
  await enterCamp()
  await until(() => count('ndMole') === 3)
  await picture('camp')
  await approach(0)
  await picture('a dare')
  await tapOutside()
  await win()
  await told('Mole fights today: 1')
  expect(count('ndMole')).toBe(2)
  await seesNo('ndTalk')
  await askWarden()
  await sees(/Moles 13\/10 +to wake Grovestag/)
  await picture('description')
  await skip(DAY)
  await seesNo(/Moles 13/)
})

test('the mole that wins gloats, and the tap that ends it asks for no fight', async () => {
  await enterCamp()
  await approach(2)
  await tapOutside()
  await lose('Quit')
  await sees(/Come back when/)
  await tapOutside()
  await seesNo('ndTalk')
  expect([asked(MOLE_FIGHT), zqx.ViewMgr.isShowMaskBtn()]).toEqual([[{ murnikPoint: 3 }], false])
})

test('after a refused fight no other tap sends one, and the mole can be fought', async () => {
  await enterCamp()
  spoil(MOLE_FIGHT, 'refused')
  await approach(0)
  await tapOutside()
  await told('That isn’t possible right now')
  await askWarden()
  await sees('Guild guardian')
  await closeAll()
  expect(asked(MOLE_FIGHT)).toHaveLength(1)
  await sees('Guild bag')
  await approach(0)
  await tapOutside()
  await until(() => !!fightOf(player))
})

test('moles that are replaced leave no mask, and nobody arrives at them', async () => {
  await enterCamp()
  const replace = () => player.send('AllianceSweep.MsgUpdateAllMurnik', { msg: watch().moles })
  await approach(0)
  replace()
  replace()
  await seconds(1)
  expect([count('ndMole'), zqx.ViewMgr.isShowMaskBtn()]).toEqual([3, false])
  await tap(nth('ndMole', 1))
  replace()
  await seconds(8)
  expect([count('ndTalk'), zqx.ViewMgr.isShowMaskBtn()]).toEqual([0, false])
})

test('a mole is not fought while a guildmate does, or without a fight left', async () => {
  await enterCamp()
  player.send('AllianceSweep.MsgUpdateOneMurnik', { msg: { ...watch().moles[0]!, murnikStatus: FOUGHT } })
  await sees('ndFighting')
  await tap(nth('ndMole', 0))
  await told('A guildmate is already fighting this one')
  addCount(player, MOLE_FIGHTS, -5)
  await tap(nth('ndMole', 1))
  await told('No mole fights left today')
})

test('the prizes of type 0 are those of a record that leaves its type out', async () => {
  await enterCamp()
  const rows = Object.values(Config('alliguardbossrwd')!)
  onTestFinished(() => rows.forEach((row) => void Object.assign(row, { type: 1 })))
  for (const row of rows) row.type = 0
  const { type: _, ...bossData } = heard('AllianceSweep.MsgGetBossDataRsp').at(-1)!.bossData
  player.send('AllianceSweep.MsgUpdateBossData', { bossData })
  await tap('ndGuardian')
  await tap('Prizes')
  await sees('4-10', 'Participation')
})

test('a fight takes health from the guardian and ranks the player, who is paid when the day ends', async () => {
  await enterCamp()
  await tap('ndGuardian')
  player.send('AllianceSweep.MsgUpdateBossData', heard('AllianceSweep.MsgGetBossDataRsp').at(-1)!)
  await sees('Unranked', 'Attempts left: 3', 'Mirabel')
  expect(entries('places')).toBe(10)
  await picture('guardian')
  await tap('Prizes')
  await sees('4-10', 'Participation')
  await picture('prizes')
  await tapOutside()
  await tap('btnGo', { times: 2 })
  await lose()
  await sees('Attempts left: 2')
  await seesNo('Unranked')
  const damage = watch().damage.get(roleOf(player).roleId)!
  expect(damage).toBeGreaterThan(0)
  expect(textOf(inside('guildGuardian_boss_pop', 'txtHealth'))).toBe(`${485_250 - damage}/600000`)
  expect(asked('AllianceSweep.MsgBattleBossReq')).toHaveLength(1)
  await picture('ranked')
  await skip(DAY)
  const titles = heard('Mail.MsgMailUpdate').flatMap(({ list }) => list.map(({ mail }) => mail?.titleId))
  expect(titles).toContain(1210701)
})

test('the ranking stays where it was scrolled to while others fight', async () => {
  await enterCamp()
  await tap('ndGuardian')
  await scrollTo(cell('places', 9))
  const seen = rows('places')
  player.send('AllianceSweep.MsgUpdateBossData', heard('AllianceSweep.MsgGetBossDataRsp').at(-1)!)
  await seconds(1)
  expect(rows('places')).toEqual(seen)
})

function leaveOneBlow(one = player) {
  const { damage } = watchOf(guildOf(one)!)
  const [first] = damage.keys()
  damage.clear()
  damage.set(first!, 599_999)
}

test('the last blow fells the guardian, and its prizes come at once', async () => {
  await enterCamp(leaveOneBlow)
  await tap('ndGuardian')
  await tap('btnGo')
  await win()
  await seesNo('btnGo', 'ndGuardian')
  await show('guildGuardian_boss_pop')
  await seesNo('guildGuardian_boss_pop')
  const titles = heard('Mail.MsgMailUpdate').flatMap(({ list }) => list.map(({ mail }) => mail?.titleId))
  expect(titles).toContain(1210701)
})

test.each([
  ['a guildmate', 'Mila', () => guildmate('Mila').fight('AllianceSweep.MsgBattleBossReq', {})],
  ['the player', 'Vera', () => tap('Auto')],
])('who fights the guardian when %s fells it has won', async (_, name, fell) => {
  await enterCamp()
  await tap('ndGuardian')
  await tap('btnGo')
  await until('Quit')
  leaveOneBlow()
  await fell()
  await until('Victory!')
  await sees(`${name} has felled the guardian!`, 'Guild merit')
  await picture('felled')
  await tap(/^Close/)
  await seesNo('btnGo', 'ndGuardian')
})

test('who has fought the guardian before is not called away from a mole when it falls', async () => {
  await enterCamp()
  await tap('ndGuardian')
  await tap('btnGo')
  await lose('Quit')
  await closeAll()
  await approach(0)
  await tapOutside()
  await until('Quit')
  leaveOneBlow()
  guildmate('Mila').fight('AllianceSweep.MsgBattleBossReq', {})
  await seconds(1)
  expect([watch().paid, asked('Battle.MsgBattleQuitReq').length]).toEqual([true, 1])
})

test('a bubble that is up when the scene changes leaves no mask', async () => {
  await enterCamp()
  await approach(0)
  await enter(20001)
  expect(zqx.ViewMgr.isShowMaskBtn()).toBe(false)
})

test('from elsewhere the guardian’s button leads before it; when its time is over it and its window go', async () => {
  await play('veteran')
  await tap('ndMore')
  await scrollTo('Guardian')
  await tap('Guardian')
  await tap('Go')
  await until('ndGuardian')
  await until(() => !views().includes('loading_map_sys'))
  expect(zqx.SceneMgr.getCurMap()?.getMainRoleGrid()).toEqual({ x: 32, y: 37 })
  addCount(player, BOSS_FIGHTS, -3)
  await tap('ndGuardian')
  await tap('btnGo')
  await told('No attempts left')
  const { bossData } = heard('AllianceSweep.MsgGetBossDataRsp').at(-1)!
  const endTime = zqx.CodeBase.getServTime() + 3
  player.send('AllianceSweep.MsgUpdateBossData', { bossData: { ...bossData, endTime } })
  await seconds(5)
  await seesNo('btnGo', 'ndGuardian')
})

test('a trainer without a guild reads of the guardian, but stays outside', async () => {
  await play('new', { prepare: (player) => changeRole(player, { lv: 20 }) })
  await open(247)
  await sees(/Moles 0\/10/)
  await tap('To the camp')
  await told('Only guild members may enter the camp')
})
