import { expect, test } from 'vitest'
import { undercityPlaces } from '../../sandbox/art/world/undercity'
import { DAY, now } from '../../sandbox/clock'
import { addCount, countOf } from '../../sandbox/features/item/counts'
import { reward } from '../../sandbox/features/item/goods'
import { roleOf } from '../../sandbox/features/role/role'
import { FIGHTS } from '../../sandbox/features/underground/descent'
import { FLOORS } from '../../sandbox/features/underground/floors'
import { descentOf, seasonBounds } from '../../sandbox/features/underground/season'
import { rewards } from '../../sandbox/rewards'
import { zqx } from '../../src/zqx'
import { win } from '../adventure/fights'
import {
  answer,
  asked,
  cell,
  closeAll,
  count,
  forget,
  heard,
  inside,
  open,
  picture,
  play,
  player,
  reconnect,
  relogin,
  scrollTo,
  seconds,
  sees,
  seesNo,
  setOut,
  show,
  skip,
  spoil,
  tap,
  tapOutside,
  told,
  until,
  views,
  walkTo,
} from '../play'
import { curtainLifts, goBelow } from './below'

const FIGHT = 'Dungeons.MsgFightReq'
const FLOOR = 'Dungeons.MsgGetDungeonsInfoReq'
const [x, y] = undercityPlaces.folk.monster

async function meetMonster() {
  await setOut({ x, y })
  await sees('Fight')
}

test('the season reward is taken, the monster beaten by hand, and the portal leads to the next', async () => {
  await play('veteran')
  await tap('Adventure')
  await tap('Challenges')
  await scrollTo('Undercity')
  spoil('Dungeons.MsgSendRwdByPlayerReq', 'late')
  await tap('Undercity')
  await sees('btnLeave')
  await curtainLifts()
  await answer()
  await sees(/you cleared 16 floors/)
  await picture('settlement')
  const diamonds = roleOf(player).gold
  await tap('Claim')
  await until(() => roleOf(player).gold === diamonds + 400)
  await closeAll()
  await sees('Floor 8', 'Duskmoth', '23.3% explored', '260/400')
  await picture('a floor')
  await meetMonster()
  await picture('foes')
  await tap('Fight')
  await win()
  await sees('btnPortal', '296/400', 'Fights left today: 9')
  await seesNo('Duskmoth')
  await picture('cleared')
  await tap('btnPortal')
  await sees('Floor 9', 'Boulderon')
  await curtainLifts()

  // The last fight was won, but not this floor's.
  forget()
  await tap('Auto run')
  await until(() => asked(FIGHT).length === 1)
  expect(asked(FLOOR)).toEqual([])
})

test('the auto run descends, waits out the wheel, and goes on until it is stopped', async () => {
  await goBelow({ floor: 2 })
  await tap('Auto run')
  await win()
  await sees('Floor 3')
  await win()
  await sees('Spins left: 3', 'Closes by itself', '(8s)')
  await picture('the wheel after a fight')
  expect(descentOf(player).floor).toBe(3)
  await until('Floor 4')
  await curtainLifts()
  await tap('Stop')
  await told('Auto run stopped')
  await seconds(5)
  expect(asked(FIGHT)).toHaveLength(2)
  await meetMonster()
})

test('a run whose attempts have ended can be stopped', async () => {
  await goBelow({ floor: 2 }, (player) => addCount(player, FIGHTS, 1 - countOf(player, FIGHTS).today))
  await tap('Auto run')
  await win()
  await told('No attempts left')
  await tap('Stop')
  await told('Auto run stopped')
  await tap('Auto run')
  await told('No attempts left')
})

test('a wheel that was opened on the way takes the new draw in, and lets the run go on', async () => {
  await goBelow({ floor: 10, draws: 1 })
  await tap('Auto run')
  await tap('Wheel')
  expect(views()).toContain('undergroundCity_fateWheel_pop')
  await win()
  await sees('Spins left: 2', /^Clear floor 20/, '(8s)')
  await until('Floor 11')
})

test('a spin ends the run, and the next start walks to the exit first', async () => {
  await goBelow({ floor: 3 })
  await tap('Auto run')
  await win()
  await tap('Spin')
  await until('Fate smiles!')
  await closeAll()
  await seconds(4)
  await sees('Floor 3')
  await tap('Auto run')
  await until(() => asked(FIGHT).length === 2)
  expect(descentOf(player).floor).toBe(4)
})

test('a defeat ends the run and leaves the monster there', async () => {
  await goBelow({ floor: FLOORS })
  await tap('Auto run')
  await until('Quit')
  await tap('Auto')
  await until('Defeat')
  await until(() => !views().includes('main_battle_sys'))
  await sees('Auto run', 'Umbrelle')
  await picture('the last floor')
  await meetMonster()
  await picture('six foes')
})

test('a stop while the trainer steps back, and a tap on the map, leave the map alive', async () => {
  await goBelow()
  await tap('Auto run')
  await walkTo({ x: x + 3, y: y + 9 })
  await sees('Auto run')
  await tap('Auto run')
  await until(() => zqx.SceneMgr.getCurMap()!._moveStop)
  await tap('Stop', { force: true })
  await walkTo({ x, y: y + 8 })
  expect(asked(FIGHT)).toEqual([])
})

test('a run whose request was lost goes on after the reconnect', async () => {
  await goBelow({ floor: 2 })
  await tap('Auto run')
  await win()
  await sees('Floor 3')
  spoil(FIGHT, 'lost')
  await until(() => asked(FIGHT).length === 2)
  await reconnect()
  await until('Quit')
})

test('floor 1 has no auto run, and no fight begins without attempts', async () => {
  await goBelow({ floor: 1 }, (player) => addCount(player, FIGHTS, -countOf(player, FIGHTS).today))
  expect(count('btnAuto')).toBe(0)
  await picture('the first floor')
  await tap('Bonus')
  await sees('Clear a floor to earn a bonus')
  await picture('no bonus')
  await closeAll()
  await meetMonster()
  await tap('Fight')
  await told('No attempts left')
  expect(asked(FIGHT)).toEqual([])
})

test('with every floor cleared there is no monster and no run', async () => {
  await goBelow({ floor: FLOORS, won: true })
  await tap('Auto run')
  await told('You’ve cleared every floor')
  await walkTo({ x, y })
  await tap('Leave')
  await sees('Adventure')
  expect(views()).not.toContain('undergroundCity_sys')
})

test('the last minutes of a season refuse fights; the next begins on floor 1 with a reward', async () => {
  await goBelow()
  await skip(seasonBounds().end - now() - 300)
  await sees(/2026\.03\.12$/)
  await closeAll()
  await tap('Auto run')
  await told('This season is over')
  expect(asked(FIGHT)).toEqual([])
  await skip(DAY / 24)
  await closeAll()
  await sees('Floor 1', 'Duskoil')
  await curtainLifts()
  await closeAll()
  await tap('Leave')
  await sees('Adventure')
  await curtainLifts()
  await scrollTo('Undercity')
  await tap('Undercity')
  await sees(/you cleared 7 floors/)
})

test('ranking, season rewards, bonus and the team with that bonus', async () => {
  await goBelow()
  await tap('Ranking')
  await sees('Vera', 'Rank 7', 'Floor 7')
  await picture('ranking')
  await tap('Barnaby')
  await until(() => asked('OtherPeople.MsgOtherPeopleDataReq').length === 1, 10)
  await closeAll()
  await tap('Ranking')
  await tap('Season rewards')
  await sees('Umbrelle', 'Rank 4', 'Top 50%')
  await picture('season rewards')
  await tap('showcase')
  await until(() => views().includes('elves_system_details_sys'))
  await closeAll()
  await tap('Bonus')
  await sees('HP:', '70')
  await picture('bonus')
  await tap('See creatures')
  const health = (slot: number) => zqx.CodeBase.getTeamFunc(1, 0)![slot]!.attrList[0]!.value
  await sees('Blazefox+1', `${health(0) + 70}`)
  await picture('the team')
  await tap('slot3')
  await sees('Thunderhare', `${health(3) + 70}`)
  await tap('gear')
  await sees('Creature gear')
  forget()
  await tap(cell('pieces', 1))
  await tap('Wear')
  await tap(inside('elf_equipment_sys', 'btnBack'))
  expect(asked('Dungeons.MsgGetDungeonsAttrDataReq')).toHaveLength(1)
  await sees('Undercity team', `${health(3) + 70}`)
})

test('a settlement waits for an open wheel after a fight', async () => {
  await goBelow({ floor: 3 })
  await meetMonster()
  await tap('Fight')
  await win()
  await sees('Spin')
  player.send('Dungeons.MsgSendRwdByPlayerRsp', { beforePassIdCount: 16, season: 3, rewardId: 4 })
  await seconds(1)
  await seesNo('Season results')
  await tap('ndCloseBtn')
  await sees('Season results')
})

test('a floor whose answer is lost at the exit is reached after the reconnect, and the run goes on', async () => {
  await goBelow({ floor: 2 })
  await tap('Auto run')
  spoil(FLOOR, 'unanswered')
  await win()
  await until(() => descentOf(player).floor === 3)
  await reconnect()
  await until('Quit', 30)
  expect([asked(FIGHT).length, descentOf(player).floor]).toEqual([2, 3])
})

test('a floor that is told after the map has come has its monster, and last season’s reward is offered', async () => {
  await goBelow({ settlement: { floors: 16, row: 4 } })
  await closeAll()
  spoil(FLOOR, 'late')
  await relogin()
  await curtainLifts()
  await seconds(2)
  await answer()
  await sees(/you cleared 16 floors/)
  await closeAll()
  await sees('Floor 8', 'Duskmoth')
  await meetMonster()
})

test('who reloads in the middle of a fight and wins it finds the portal', async () => {
  await goBelow({ floor: 1 })
  await meetMonster()
  await tap('Fight')
  await until('Quit')
  await relogin({ popUps: true })
  await win()
  await seconds(2)
  await closeAll()
  await tap('btnPortal')
  await sees('Floor 2')
})

test('the wheel after a fight waits for who reads about a prize', async () => {
  await goBelow({ floor: 3 })
  await tap('Auto run')
  await win()
  await sees('Closes by itself')
  await tap(inside('slot1', 'ndItem'))
  await seconds(12)
  await tapOutside()
  await sees('Closes by itself')
})

test('the auto run goes on though somebody new waits to be met', async () => {
  await goBelow({ floor: 3 })
  await tap('Auto run')
  await win()
  await sees('Closes by itself')
  reward(player, rewards([1012, 1]))
  await sees('A new friend!')
  await until(() => descentOf(player).floor === 4, 90)
})

test.each([
  'undergroundCity_rank_sys',
  'undergroundCity_elves_info_sys',
  'undergroundCity_treasure_pop',
  'undergroundCity_fateWheel_pop',
] as const)('%s bears a new account', async (view) => {
  await play('new')
  await show(view)
  await seconds(1)
  expect(views()).toContain(view)
  await picture('a new account')
})

test('a fight that is answered without a battle can be asked for again', async () => {
  await goBelow()
  await meetMonster()
  spoil(FIGHT, 'lost')
  await tap('Fight')
  player.send('Dungeons.MsgBattleResRsp', { res: false, getFateCount: false, passAll: false })
  await seconds(5)
  await meetMonster()
  await tap('Fight')
  await until(() => asked(FIGHT).length === 2)
})

test('a run goes on after a fight that was won without a battle, and waits for its wheel', async () => {
  await goBelow({ floor: 3 })
  spoil(FIGHT, 'lost')
  await tap('Auto run')
  await until(() => asked(FIGHT).length === 1)
  Object.assign(descentOf(player), { won: true, draws: 1 })
  player.send('Dungeons.MsgBattleResRsp', { res: true, getFateCount: true, passAll: false })
  await sees('Closes by itself')
  await until('Floor 4', 30)
  await until(() => asked(FIGHT).length === 2)
})

test('a creature’s trait can be read however many attributes the city tells', async () => {
  await play('veteran')
  await open(155)
  const { cardUidData } = zqx.NewStore.getData('bagInfo')
  const { msg } = heard('Dungeons.MsgGetDungeonsAttrDataRsp').at(-1)!
  player.send('Dungeons.MsgGetDungeonsAttrDataRsp', {
    msg: msg.map((one) => ({ ...one, attrList: cardUidData![one.uid]!.attrList })),
  })
  await sees('Speed', 'Trait')
  await seesNo('Accuracy')
})
