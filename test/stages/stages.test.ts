import { expect, onTestFinished, test, vi } from 'vitest'
import { roleOf } from '../../sandbox/features/role/role'
import { stagesOf } from '../../sandbox/features/stages/stages'
import { rewards } from '../../sandbox/rewards'
import { globals } from '../../src/global'
import type { RewardRow } from '../../src/mgrs/data/active/reward_rows'
import { stageRewards } from '../../src/view/stages/stage_rewards'
import { zqx } from '../../src/zqx'
import {
  asked,
  cell,
  closeAll,
  command,
  enter,
  entries,
  inClient,
  inside,
  picture,
  player,
  reconnect,
  rows,
  seconds,
  sees,
  seesNo,
  spoil,
  tap,
  told,
  until,
  views,
} from '../play'
import { battleCloses, battleOpens, CITY, FIELD, FIGHT, inTheField, openStage } from './road'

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
  expect(music).toHaveBeenLastCalledWith([1101])
  expect(asked(FIGHT)).toHaveLength(1)
  expect(roleOf(player)).toMatchObject({ lv: 3, exp: 10 })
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
  await sees('Defeat', 'Ways to get stronger')
  await battleCloses()
  await sees('Stage 61')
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
  await inTheField('veteran', 11)
  await tap('Auto')
  await picture('automatic or at once')
  await tap('Start auto')
  await picture('automatic')
  await until(() => stagesOf(player) === 13, 300)
  await battleCloses()
  await battleOpens()
  await tap('Quit')
  await battleCloses()
  await seconds(15)
  await sees('ndConfirm', 'Stage 14')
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
  [
    'the battle cannot be shown',
    async () => {
      spoil(FIGHT, 'lost')
      await until(() => globals.reqBatUI)
      Object.assign(globals, { reqBatUI: false, showNowBatUI: true })
      await inClient((zqx) => zqx.NewStore.triggerDesignListener('viewFailed', 'main_battle_sys'))
    },
  ],
])('when %s, the automatic challenge ends and a stage can be fought by hand', async (_, mishap) => {
  await inTheField('veteran')
  await switchAutoOn()
  await mishap()
  await seconds(15)
  await sees('ndConfirm')
  expect(views()).toEqual([])
  await openStage()
  await battleOpens()
})

test('after the last stage there is no button', async () => {
  await inTheField('veteran', 100)
  await seesNo('btnCheckPoint', 'Auto')
  await tap('Quick')
  expect(entries('rewards')).toBe(3)
})

test('a stage shows what events may still drop there', async () => {
  await inTheField('new')
  const rows: Record<number, RewardRow[]> = {
    10374: [
      { key: 1, cond: [1], reward: rewards([6022, 5], [6035, 5], [6036, 5]) },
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
