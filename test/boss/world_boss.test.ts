import { expect, onTestFinished, test } from 'vitest'
import { HOUR } from '../../sandbox/clock'
import { WORLD, WORLD_RAID, worldBoss } from '../../sandbox/features/boss/world_boss'
import { addCount } from '../../sandbox/features/item/counts'
import { makeVeteran } from '../../sandbox/features/role/veteran'
import { Proto_MAP } from '../../src/protocol'
import { zqx } from '../../src/zqx'
import {
  another,
  asked,
  closeAll,
  count,
  enter,
  entries,
  forget,
  nodeOf,
  onlyAsked,
  open,
  picture,
  play,
  player,
  rows,
  scrollTo,
  seconds,
  sees,
  seesNo,
  setClock,
  skip,
  tap,
  tapOutside,
  textOf,
  texts,
  told,
  until,
  views,
} from '../play'
import { fightItOut } from './fights'

const FIGHT = 'WorldBoss.MsgBossBattleReq'
const QUESTION = 'WorldBoss.MsgWorldBossInfoReq'
/** A button that new trainers don’t have yet. */
const ADVENTURE = 1007
const health = () => `${worldBoss().raid.hp} / ${WORLD_RAID.maxHp}`

test('from another map the button leads to the boss, whose bar falls with the fight', async () => {
  await play('veteran')
  await setClock(3, '20:05')
  await enter(10001)
  await tap('Adventure')
  await tap('Limited')
  await scrollTo('World boss')
  await picture('cards')
  await tap('World boss')
  await tap('Go')
  await until(() => zqx.SceneMgr.getCurMapId() === 20001 && views().includes('bossBattle_pop'))
  await sees('Unranked', /^Time left: /)
  await picture('boss')
  await tap('btnPrizes')
  await sees('4-10')
  await picture('prizes')
  await tap('ndCloseBtn')

  const before = health()
  await tap('btnAttack')
  await until('Skip turn')
  await picture('the fight')
  await fightItOut()
  expect(health()).not.toBe(before)
  await sees(health())
  await picture('city')
  // After a defeat the boss's bubble takes the first tap.
  if (count('ndTalk')) await tapOutside()
  await tap(nodeOf(health()).parent!.parent!.parent!)
  await sees('Attempts left: 2')
  await until(() => texts('own').includes(String(worldBoss().raid.damage.get(player))))
  await picture('ranked')
})

test('whoever looks at the boss sees another’s fight wear it down', async () => {
  await play('veteran')
  await setClock(3, '20:05')
  const mila = another('Mila', makeVeteran)
  await open(121)
  const before = health()
  await sees(before)
  mila.fight(FIGHT, { id: 1 })
  expect(health()).not.toBe(before)
  await sees(health(), 'Unranked', 'Mila')
})

test('the ranking is the boss’s own, ten places long', async () => {
  await play('veteran')
  await open(121)
  const entry = { roleId: 5, name: 'Ada', head: 1, sex: 1, lv: 1, rankValue: [70] }
  await sees('Unranked')
  player.send('RankList.MsgGetRankListRsp', { type: WORLD, list: [entry] })
  player.send('RankList.MsgGetRankListRsp', { type: 101, list: [{ ...entry, name: 'Bo' }] })
  await seconds(1)
  expect(entries('places')).toBe(10)
  expect(rows('places').slice(0, 2)).toEqual([
    expect.arrayContaining(['Ada', '70']),
    expect.arrayContaining(['None', '0']),
  ])
})

test('the attack is refused without attempts and after the window; then the prize comes, and the next boss', async () => {
  await play('veteran')
  await setClock(3, '20:30')
  const { raid, turn } = worldBoss()
  raid.damage.set(player, 90_000)
  addCount(player, WORLD_RAID.fights, -3)
  await open(121)
  await tap('btnAttack')
  await told('No attempts left today')
  await skip(HOUR)
  await sees('This event has ended')
  await tap('btnAttack')
  await told('This event has ended')
  expect(asked(FIGHT)).toEqual([])

  await setClock(4, '12:01')
  await until(() => textOf('txtHealth') === health())
  expect(worldBoss().turn).not.toBe(turn)
  await closeAll()
  await tap('Mail')
  await sees(/Your world boss prize/)
})

test('a server that only answers is asked how the boss stands after a fight, and when the next one comes', async () => {
  await play('veteran')
  await setClock(3, '12:10')
  onlyAsked('WorldBoss.MsgWorldBossInfoRsp')
  await open(121)
  const before = health()
  await sees(before)
  await tap('btnAttack')
  await fightItOut()
  expect(health()).not.toBe(before)
  await open(121)
  await sees(health())
  await closeAll()
  worldBoss().raid.damage.set(player, 90_000)
  for (const time of ['13:00', '20:05']) {
    const questions = asked(QUESTION).length
    await setClock(3, time)
    await until(() => asked(QUESTION).length > questions)
  }
  await open(121)
  await sees(health())
  await seesNo('Defeated')
})

test('who may not fight the boss yet hears nothing of its hours', async () => {
  await play('new', { offCamera: true })
  const question = Proto_MAP.WorldBoss.MsgWorldBossInfoReq
  const { btnId } = question
  onTestFinished(() => void Object.assign(question, { btnId }))
  Object.assign(question, { btnId: ADVENTURE })
  await setClock(5, '11:59')
  await seconds(3)
  forget()
  await seconds(65)
  expect(asked(QUESTION)).toEqual([])
})
