import { expect, test } from 'vitest'
import { landOf } from '../../sandbox/art/world/lands'
import { DAY } from '../../sandbox/clock'
import { fightOf } from '../../sandbox/features/battle/battle'
import { creaturesOf } from '../../sandbox/features/elves/roster'
import { FAKE, REAL, runOf } from '../../sandbox/features/gym/gym'
import { addCount, countOf } from '../../sandbox/features/item/counts'
import { changeRole } from '../../sandbox/features/role/role'
import type { Player } from '../../sandbox/player'
import { tables } from '../../sandbox/tables'
import { gymRun } from '../../src/mgrs/code_base/gyms'
import { zqx } from '../../src/zqx'
import { lit } from '../activity/events'
import { win } from '../adventure/fights'
import {
  asked,
  closeAll,
  count,
  drag,
  enter,
  inClient,
  inside,
  nodeOf,
  onlyAsked,
  picture,
  play,
  player,
  relogin,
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
import { arrivedIn, BLOSSOM_ROW, CITY, enterStreet, MAPLE_RISE, map, standing, tapGround } from './gyms'

const BATTLE = 'Budokan.MsgStartBattleReq'
const NOTICE = /^Practice battles leave/

const trainers = () => [...map()._otherObjects.values()].map(({ node }) => node.active)

async function meetTrainer() {
  await tapGround()
  await until(NOTICE)
  await tap('OK')
  await until('Real battle')
}

const allAt = (health: number) => (player: Player) => {
  for (const { uid } of creaturesOf(player).slice(0, 6)) runOf(player).health.set(uid, health)
}

/** Each member's health: in percent at the start, and what is left. The team may well heal more than it loses. */
async function fight(button: string) {
  await tap(button)
  await until(() => fightOf(player))
  const team = fightOf(player)!.units.filter(({ side }) => side === 1)
  await win()
  return team.map(({ hp, fighter: { maxHp, hp: start = maxHp } }) => ({
    began: Math.round((100 * start) / maxHp),
    left: Math.ceil((10_000 * hp) / maxHp),
  }))
}

test('only a real win removes a trainer, and the team keeps its wounds', async () => {
  await enterStreet(allAt(6000))
  await sees('Grove Gym', 'Mostly leaf creatures', 'Stage EXP +20%')
  expect(lit('getDaoguanRed')).toBe(true)
  await picture('street')
  await tap('To the gym')
  await until(NOTICE)
  await seconds(3)
  await tap('OK')
  await until('Practice')
  await picture('trainer')
  const practice = await fight('Practice')
  await until('Real battle')
  expect([trainers(), gymRun().curHp?.[0]]).toEqual([[true, true, true], 6000])

  const real = await fight('Real battle')
  await until(/^Not bad at all/)
  await tap('ndCloseBtn')
  await picture('hall')
  expect(trainers()).toEqual([false, true, true])
  expect(count('ndFight')).toBe(1)
  expect(asked(BATTLE)).toEqual([true, false].map((fake) => ({ budokanId: 1001, fake })))
  expect(gymRun().curHp).toEqual([...runOf(player).health.values()])
  expect([practice, real].map((team) => team[0]!.began)).toEqual([100, 60])
  expect(gymRun().curHp?.slice(0, real.length)).toEqual(real.map(({ left }) => left))
})

test('wounds stay with who has them, so others can take over', async () => {
  await enterStreet(allAt(0))
  await meetTrainer()
  await tap('Real battle')
  await told('Nobody in your team can fight')
  await tap('btnLeave')
  await arrivedIn(BLOSSOM_ROW)
  await tap('Seize')
  await tap('Gym team')
  await drag(inside(nodeOf('bench'), 'Umbrelle'), 'slot1')
  await tap('Confirm')
  await tap('btnBack')
  expect(gymRun().curHp).toEqual([0, 10_000, 0, 0, 0, 0])
  await tap('To the gym')
  await until('Real battle')
  await tap('Real battle')
  await until('Skip turn')
})

test('the gym goes on where the world tells its state only when it is asked', async () => {
  await enterStreet(standing(1002, 1, [1001]))
  onlyAsked('Budokan.MsgEnterBudokanRsp', 'Budokan.MsgGetAllPassBudokanIdRsp')
  await meetTrainer()
  for (const beaten of [2, 3]) {
    await tap('Real battle')
    await win()
    await until(() => trainers().filter((stands) => !stands).length === beaten)
    if (beaten < 3) await until('Real battle')
  }
  await arrivedIn(BLOSSOM_ROW)
  await until('Real battle')
  await sees('Ember Gym')
  expect(zqx.NewStore.getData('AllPassData').pass).toEqual([1001, 1002])
})

test('who reloads in the middle of a gym’s last fight and wins it goes on in the next gym', async () => {
  await enterStreet(standing(1001, 2, []))
  onlyAsked('Budokan.MsgEnterBudokanRsp', 'Budokan.MsgGetAllPassBudokanIdRsp')
  await meetTrainer()
  await tap('Real battle')
  await until('Quit')
  await relogin({ popUps: true })
  await win()
  await enter(BLOSSOM_ROW)
  await until(() => gymRun().budokanId === 1002)
  expect(zqx.NewStore.getData('AllPassData').pass).toEqual([1001])
  await tapGround()
  await until('Real battle')
})

test('after a win the player goes on, however slow the line is and whatever becomes of a question', async () => {
  await enterStreet()
  await meetTrainer()
  slow(5)
  await tap('Real battle')
  await win()
  await seconds(1)
  expect(count('Real battle')).toBe(1)
  slow(0)
  onlyAsked('Budokan.MsgEnterBudokanRsp')
  spoil('Budokan.MsgEnterBudokanReq', 'lost')
  await tap('Real battle')
  await win()
  await until('Real battle', 20)
})

test('a trainer who has won still stands, and the next tap leads to them again', async () => {
  await enterStreet()
  await meetTrainer()
  await tap('Real battle')
  await until('Quit')
  await tap('Quit')
  if (count('OK')) await tap('OK')
  await until(() => !views().includes('main_battle_sys'))
  await closeAll()
  await seconds(2)
  expect([trainers(), views()]).toEqual([[true, true, true], ['daoguan_mapin_sys']])
  await tapGround()
  await until('Real battle')
})

test('a trainer who has just unlocked the gyms meets the first opponent', async () => {
  await play('new', {
    prepare: (player) => changeRole(player, { lv: Number(tables.buttonsort[1099]!.key![0]) }),
  })
  await tap('Adventure')
  await tap('Challenges')
  await tap('Gyms')
  await arrivedIn(BLOSSOM_ROW)
  await meetTrainer()
  await tap('Practice')
  await until('Quit')
})

test('after the leader the player walks on by themselves, through the gate and into the next gym', async () => {
  await enterStreet(standing(1003, 2, [1001, 1002]))
  await meetTrainer()
  await picture('leader')
  await tap('Real battle')
  await win()
  expect(trainers()).toEqual([false, false, false])
  await arrivedIn(BLOSSOM_ROW)
  await sees('Ember Gym is beaten!')
  await picture('won')
  await arrivedIn(MAPLE_RISE)
  await until('Real battle')
  await sees('Thunder Gym')
  await seesNo(NOTICE)
  expect(zqx.NewStore.getData('AllPassData').pass).toEqual([1001, 1002, 1003])
})

test('when the last gym is empty the player returns to the street, and nothing is left to do', async () => {
  await enterStreet(standing(1006, 2), MAPLE_RISE)
  await meetTrainer()
  await tap('ndCloseBtn')
  runOf(player).beaten = 3
  player.send('Budokan.MsgEnterBudokanRsp', { budokanId: 1006, allCount: 3, robotId: [], status: true })
  await seconds(0.5)
  await tapGround()
  await seconds(2)
  expect(views()).not.toContain('daoguan_battle_sys')
  await inClient((zqx) => zqx.NewStore.triggerDesignListener('CloseResultWin'))
  await arrivedIn(MAPLE_RISE)
  await tapGround()
  await told('You’ve beaten every gym')
})

test('each kind of battle has its own count; the team is locked while real ones are left', async () => {
  await enterStreet((player) => addCount(player, FAKE, -countOf(player, FAKE).today))
  await meetTrainer()
  await tap('Practice')
  await told('No attempts left today')
  spoil(BATTLE, 'refused')
  await tap('Real battle')
  await tap('Edit team')
  await told(/^While you have real battles left/)
  expect(asked(BATTLE)).toEqual([{ budokanId: 1001, fake: false }])

  addCount(player, REAL, -countOf(player, REAL).today)
  await seconds(2)
  expect(lit('getDaoguanRed')).toBe(false)
  await tap('Edit team')
  await tap(inside(nodeOf('daoguan_setView_sys'), 'ndCloseBtn'))
  await skip(DAY)
  await inClient((zqx) => zqx.ViewMgr.closeAllUI())
  await meetTrainer()
  await tap('ndCloseBtn')
  await tap('Leave')
  await arrivedIn(BLOSSOM_ROW)
  expect(views()).not.toContain('daoguan_mapin_sys')
})

test('nothing stands where the role has to', async () => {
  await play('new')
  const blocked = Object.values(tables.pavilion).flatMap(({ sceneid, litsceneid, pos, nextdoor, npcpos }) => {
    const [street, hall] = [sceneid, litsceneid].map((id) => landOf(tables.map[id]!.res))
    return [
      ...[pos, [pos[0], pos[1] + 2] as const, nextdoor ?? pos].filter(([x, y]) => street!.isBlocked(x, y)),
      ...npcpos.filter(([x, y]) => hall!.isBlocked(x, y + 4)),
    ]
  })
  expect(blocked).toEqual([])
})

test('after a win no tap leads back to the beaten trainer, before the next one is known', async () => {
  await enterStreet()
  await meetTrainer()
  onlyAsked('Budokan.MsgEnterBudokanRsp')
  slow(3)
  await tap('Real battle')
  await win()
  await seconds(0.5)
  await tapGround()
  await until('Real battle', 20)
  await sees(inside('daoguan_battle_sys', 'Coach'))
})

test('who goes elsewhere after the last win is not led to the next gym', async () => {
  await enterStreet(standing(1001, 2))
  await meetTrainer()
  onlyAsked('Budokan.MsgEnterBudokanRsp')
  slow(3)
  await tap('Real battle')
  await win()
  await inClient((client) => client.SceneMgr.enterScene(20001))
  await arrivedIn(CITY)
  await seconds(5)
  expect(map().sceneId).toBe(CITY)
})
