import { expect, onTestFinished, test, vi } from 'vitest'
import { HOUR } from '../../sandbox/clock'
import { inBattle } from '../../sandbox/features/battle/battle'
import { reward } from '../../sandbox/features/item/goods'
import { EXPERIENCE } from '../../sandbox/features/role/levels'
import { roleOf } from '../../sandbox/features/role/role'
import { buffed } from '../../sandbox/features/stages/buffs'
import { stagesOf } from '../../sandbox/features/stages/stages'
import { COINS, rewards } from '../../sandbox/rewards'
import { globals } from '../../src/global'
import type { RewardRow } from '../../src/mgrs/data/active/reward_rows'
import { stageRewards } from '../../src/view/stages/stage_rewards'
import { zqx } from '../../src/zqx'
import { failOnce } from '../battle/fighting'
import {
  answer,
  asked,
  cell,
  closeAll,
  command,
  enter,
  entries,
  expectError,
  inClient,
  inside,
  open,
  picture,
  player,
  reconnect,
  rows,
  seconds,
  sees,
  seesNo,
  skip,
  spoil,
  tap,
  tapOutside,
  told,
  until,
  views,
} from '../play'
import { BATTLE, battleCloses, battleOpens, CITY, FIELD, FIGHT, inTheField, openStage } from './road'

vi.setConfig({ testTimeout: 120_000 })

async function switchAutoOn() {
  await tap('Auto')
  await tap('Start auto')
}

test('a new trainer waits for the charge, wins the first stage and rises', async () => {
  await inTheField('new')
  await command('setmainpass 0')
  await tap('btnCheckPoint')
  await told('Not fully charged yet')
  await picture('charging')
  await openStage()
  await seconds(5)
  expect(asked(FIGHT), 'the first stages wait for the player').toEqual([])
  await picture('the first stage')
  await tap('btnFight', { times: 2 })
  await until('Skip turn')
  await picture('the first fight')
  await tap('Auto')
  await until('Victory!')
  await picture('won')
  const music = vi.spyOn(zqx.SoundMgr, 'playMusicList')
  onTestFinished(() => music.mockRestore())
  await battleCloses()
  await sees('Stage 2')
  expect(music).toHaveBeenLastCalledWith([1102])
  expect(asked(FIGHT)).toHaveLength(1)
  expect(roleOf(player)).toMatchObject({ lv: 3, exp: 20 })
})

test('later stages start by themselves, but not while the ranking is open; who quits stays', async () => {
  await inTheField('veteran')
  await openStage()
  await tap('Ranking')
  await sees(inside('own', 'Vera'), inside('own', 'Stage 60'))
  await picture('the ranking')
  expect(rows('places')[0]).toContainEqual(expect.stringMatching(/^Stage \d+$/))
  await tap('Rank rewards')
  await sees(cell('places', 3), /4–10/)
  await picture('its rewards')
  await tap('ndCloseBtn')
  await seconds(4)
  expect(asked(FIGHT)).toEqual([])
  await tap('ndCloseBtn')
  await sees('Fight (1)')
  await tap('Quit')
  await sees('Defeat', 'Don’t give up! Try these')
  await battleCloses()
  await sees('Stage 61')
})

test('a stage doesn’t start while somebody new is being met', async () => {
  await inTheField('veteran')
  await openStage()
  reward(player, rewards([1012, 1]))
  await sees('A new friend!')
  await seconds(4)
  expect(asked(FIGHT)).toEqual([])
  await tapOutside()
  await battleOpens()
})

test('the automatic challenge goes on though somebody new waits to be met', async () => {
  await inTheField('veteran', 21)
  await switchAutoOn()
  await until('btnFight')
  reward(player, rewards([1012, 1]))
  await sees('A new friend!')
  await battleOpens()
})

test('the boss of stage 70 guards a new field; beyond it the trainer needs a higher rank', async () => {
  await inTheField('veteran', 69)
  await until('ndBossModel')
  await picture('a boss waits')
  await switchAutoOn()
  await battleOpens()
  await battleCloses()
  await until(() => zqx.SceneMgr.getCurMapId() === 10006)
  await sees(/Stage 70 cleared.*Starfall Heights/)
  await picture('the new field')
  await until(() => !globals.isAutomatic, 20)
  await told('This stage needs trainer Rank 3')
  expect(asked(FIGHT)).toHaveLength(1)
})

test('the automatic challenge goes on until a loss', async () => {
  await inTheField('veteran', 21)
  await tap('Auto')
  await picture('automatic or at once')
  await tap('Start auto')
  await picture('automatic')
  await until(() => stagesOf(player) === 23, 300)
  await battleCloses()
  await battleOpens()
  await tap('Quit')
  await battleCloses()
  await seconds(15)
  await sees('ndConfirm', 'Stage 24')
  expect(asked(FIGHT)).toHaveLength(3)
})

test.each([
  ['the player closes the stage', () => until('btnFight').then(() => tap('ndCloseBtn'))],
  ['everything is closed', () => until('btnFight').then(() => closeAll())],
  ['the player visits the city', () => enter(CITY).then(() => enter(FIELD))],
  ['the fight is refused', async () => spoil(FIGHT, 'refused')],
  [
    'the request is lost',
    async () => {
      spoil(FIGHT, 'lost')
      await until(() => globals.reqBatUI)
      await reconnect()
    },
  ],
])('when %s, the automatic challenge ends and a stage can be fought by hand', async (_, mishap) => {
  await inTheField('veteran')
  await switchAutoOn()
  await mishap()
  await seconds(15)
  await sees('ndConfirm')
  expect([views(), globals.isAutomatic]).toEqual([[], false])
  await openStage()
  await battleOpens()
})

test('a battle whose view cannot be loaded ends the automatic challenge, and goes on at the next try', async () => {
  expectError('showUI ERROR')
  await inTheField('veteran')
  failOnce(BATTLE)
  await switchAutoOn()
  await until(() => inBattle(player), 20)
  await sees('ndConfirm')
  await openStage()
  await until('Victory!', 300)
  expect(stagesOf(player)).toBe(61)
})

test('while the battle is on its way the stage does not open again', async () => {
  await inTheField('new')
  await openStage()
  spoil(FIGHT, 'late')
  await tap('btnFight')
  await tap('btnCheckPoint')
  await answer()
  await battleOpens()
  expect(views()).toEqual([BATTLE])
})

test('the place in the ranking is rewarded by mail at midnight', async () => {
  await inTheField('veteran', 100)
  const { gold } = roleOf(player)
  await command('cleanmail')
  await command('zerorefresh')
  await tap('Mail')
  await tap(/Stage ranking reward/)
  await sees(/at rank 1 on the road/)
  await picture('a letter')
  await tap('Collect')
  expect(roleOf(player).gold - gold).toBe(350)
})

test('a buff adds to the experience of stages until it runs out', async () => {
  await inTheField('veteran')
  const prize = rewards([EXPERIENCE, 100], [COINS, 100])
  expect(buffed(player, prize)).toEqual(rewards([EXPERIENCE, 120], [COINS, 100]))
  await skip(7 * HOUR)
  await tap('ndBuffQiu')
  expect([buffed(player, prize), entries('vwBuffList')]).toEqual([prize, 1])
})

test('after the last stage there is no button, and a task leads to no next one', async () => {
  await inTheField('veteran', 100)
  await seesNo('btnCheckPoint', 'Auto')
  await open(31)
  await told('You’ve cleared every stage')
  await seconds(5)
  expect([views(), asked(FIGHT)]).toEqual([[], []])
  await tap('Quick')
  expect(entries('rewards')).toBe(3)
})

test('a stage shows what events may still drop there', async () => {
  await inTheField('new')
  const rows: Record<number, RewardRow[]> = {
    10374: [
      { key: 1, cond: [1], reward: rewards([6022, 5], [6038, 5], [6036, 5]) },
      { key: 2, cond: [2], reward: rewards([6037, 5]) },
    ],
    10378: [
      { key: 1, cond: [3, 1, 6041], reward: [] },
      { key: 2, cond: [3, 2, 6042], reward: [] },
    ],
  }
  const cached = vi
    .spyOn(zqx.DataMgr.getDataInst('Active'), 'getActCacheCfgsById')
    .mockImplementation((id) => ({ result: true, data: rows[id] ?? [] }))
  onTestFinished(() => cached.mockRestore())
  const list = [4, 5].map((count, at) => ({ actId: 10374, type: at + 1, count }))
  player.send('Activity.MsgActCountGetInfoRsp', { list })
  await seconds(0.1)
  expect(stageRewards(1).slice(4)).toEqual([6022, 6041].map((id) => ({ id, count: 1 })))
})

test('the first battle of the guide brings the bars back', async () => {
  await inTheField('new')
  await inClient((zqx) => zqx.ViewMgr.getUIJsByName('main_sys')?.showOrHideAllBtn(false))
  await seesNo('Bag')
  await command('battlestart 1 28')
  await battleOpens()
  await closeAll()
  await sees('Bag', 'Mail')
})
