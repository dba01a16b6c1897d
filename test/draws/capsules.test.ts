import { expect, onTestFinished, test, vi } from 'vitest'
import { Sprite } from '#engine'
import { clock, DAY } from '../../sandbox/clock'
import { dice } from '../../sandbox/dice'
import { creaturesOf } from '../../sandbox/features/elves/roster'
import { lineupOf, membersOf } from '../../sandbox/features/formation/teams'
import { give } from '../../sandbox/features/item/goods'
import { changeRole } from '../../sandbox/features/role/role'
import { Proto_MAP } from '../../src/protocol'
import { rosterRoom } from '../../src/view/mail'
import { zqx } from '../../src/zqx'
import { held, lit, tapButton, turnTo } from '../activity/events'
import {
  answer,
  asked,
  closeAll,
  count,
  forget,
  heard,
  inClient,
  inside,
  nodeOf,
  open,
  picture,
  play,
  player,
  reconnect,
  scrollTo,
  seconds,
  sees,
  seesNo,
  skip,
  slow,
  spoil,
  tap,
  tapOutside,
  tips,
  told,
  until,
  views,
} from '../play'
import { takeRewards } from './draws'

const TICKET = 8057
const [NORMAL, SENIOR] = ['Activity.MsgNormalDrawReq', 'Activity.MsgSeniorDrawReq'] as const

const playWith = (role: Parameters<typeof changeRole>[1], tickets = 0) =>
  play('new', {
    prepare(trainer) {
      changeRole(trainer, { lv: 12, friendpoint: 0, ...role })
      give(trainer, TICKET, tickets)
    },
  })

test('the free capsule opens, cools down and comes back, until the day has none left', async () => {
  await playWith({})
  let lit = false
  zqx.RPMgr.addRPListener(1010, (_, on) => {
    lit = !!on
  })
  await until(() => lit, 20)
  await tapButton('Capsules')
  await sees('Top prize within 50 draws')
  await picture('the machines')
  await tap('Grand capsule')
  await tap('Draw 1')
  await takeRewards()
  await tap('btnBack')
  await tap('Daily capsule')
  await sees('Free draws left today: 5')
  expect(views()).not.toContain('common_uibase_sys')
  await tap('Draw 1')
  await seconds(1.8)
  await picture('open', 0)
  await takeRewards()
  await until(() => !lit, 20)
  await sees('On cooldown', 'Free draws left today: 4')
  await picture('cooling down')
  await tap('Draw 1')
  await told('Wait for the cooldown to end')

  await until('A free capsule is ready', 60)
  await until(() => lit, 20)
  for (let left = 4; left > 0; left--) {
    await tap('Draw 1')
    await takeRewards()
    await skip(60)
  }
  await tap('Draw 1')
  await told('No free draws left today')
  expect(asked(NORMAL)).toHaveLength(5)
  await skip(DAY)
  await sees('Free draws left today: 5')
})

test('the open capsule is there as soon as the closed one has gone', async () => {
  await play('new')
  await open(37, { type: 1 })
  await seconds(1)
  vi.stubGlobal('createImageBitmap', async () => ({ width: 0, height: 0, close() {} }))
  onTestFinished(() => void vi.unstubAllGlobals())
  const opened = nodeOf('closed').parent!.child('opened')!
  const { texture } = opened.getComponent(Sprite)!.spriteFrame!
  await texture.read(new Blob())
  // As after a while in which nobody has seen it.
  texture.rest()
  await tap('Draw 1')
  await until(() => opened.active)
  expect(texture.image).toBeDefined()
})

test('the free grand capsule of a day that began during a break is marked', async () => {
  await play('new', { prepare: (trainer) => changeRole(trainer, { friendpoint: 0 }) })
  await open(37, { type: 2 })
  await tap('Draw 1')
  await takeRewards()
  await closeAll()
  await until(() => !lit('getGashaponPoint'))
  await reconnect(() => clock.skip(DAY))
  await until(() => lit('getGashaponPoint'))
})

test('the first capsule of each kind holds a creature', async () => {
  await playWith({ friendpoint: 200, gold: 200 })
  const creatures = creaturesOf(player).length
  const requests = [
    ['MsgNormalDrawReq', 1],
    ['MsgSeniorDrawReq', 2],
    ['MsgNormalDrawReq', 3],
  ] as const
  for (const [request, id] of requests)
    for (let opened = 0; opened < 2; opened++) {
      dice.load(0.999)
      await inClient(({ Net }, ...sent) => Net.request(...sent), Proto_MAP.Activity[request], { id })
      await skip(60)
    }
  expect(creaturesOf(player).length - creatures).toBe(3)
})

test('a creature joins the team by itself only as the first of its kind', async () => {
  await play('new')
  changeRole(player, { lv: 10 })
  const [wickit, blazefox, sparkhop] = [1011, 1012, 1041]
  for (const species of [blazefox, sparkhop]) give(player, species, 1)
  expect(membersOf(lineupOf(player)!).map(({ id }) => id)).toEqual([wickit, sparkhop])
})

test('a new companion is seen before the team’s power is told', async () => {
  await play('new')
  await open(37, { type: 1 })
  await tap('Draw 1')
  await seconds(2)
  expect(tips()).toEqual([])
  await sees('A new friend!')
  await told(/^Power \+/)
})

test('grand capsules are drawn free, then for tickets, then for diamonds', async () => {
  await playWith({ gold: 2500 }, 11)
  await open(37, { type: 2 })
  await sees(inside('btnOne', /Free/), inside('btnTen', '11/10'), 'Guaranteed within 50 draws')
  await picture('the grand capsule')
  await tap('Draw 1')
  await tap('Draw 1')
  await takeRewards()
  expect(held(TICKET)).toBe(11)

  await tap('Draw 10')
  await sees('Spent', 'X10')
  await until('Rewards!')
  await seconds(4)
  await picture('ten rewards')
  await tapOutside()
  await tap('Draw 1')
  await takeRewards()
  expect([held(TICKET), held(1)]).toEqual([0, 2500])
  await tap('Draw 10')
  await takeRewards()
  expect(held(1)).toBe(700)
  await tap('Draw 10')
  expect(asked(SENIOR).map(({ id }) => id)).toEqual([2, 4, 2, 4])
})

test('a machine whose prices are on their way says so', async () => {
  await playWith({ gold: 2500 })
  slow(4)
  await open(37, { type: 2 })
  await sees(inside('draws', 'common_whirl_unit'))
  await picture('on its way')
  await until(inside('btnOne', /Free/))
  await seesNo(inside('draws', 'common_whirl_unit'))
})

/** The grand capsule is paid for, and its answer late. */
async function leaveDrawing() {
  await playWith({ gold: 2500 }, 11)
  await open(37, { type: 2 })
  await sees('Guaranteed within 50 draws')
  spoil(SENIOR, 'late')
  await tap('Draw 1')
  await closeAll()
}

test('who leaves the machine before the answer sees the prize all the same, once', async () => {
  await leaveDrawing()
  await answer()
  await until('common_reward_sys')
  await closeAll()
  await open(37, { type: 2 })
  await seconds(5)
  expect([views(), asked(SENIOR).length]).toEqual([['gashapon_next_sys'], 1])
})

test('a prize that is due comes out though its player stands at another machine', async () => {
  await leaveDrawing()
  await open(37, { type: 1 })
  await tap(inside('gashapon_next_sys', 'Draw 1'))
  await takeRewards()
  await answer()
  await until('common_reward_sys')
})

test('a gain of tickets is not announced as spent; refusals and a full roster leave the panel free', async () => {
  await playWith({ gold: 5000 })
  await open(37, { type: 2 })
  give(player, TICKET, 2)
  await seconds(0.5)
  await seesNo('Spent')
  spoil(SENIOR, 'refused')
  await tap('Draw 10')
  const { held: creatures, room } = rosterRoom()
  give(player, 1041, room - creatures - 3)
  await seconds(1)
  await tap('Draw 10')
  await told('Your roster is full')
  await tap('Draw 1')
  await takeRewards()
  expect(asked(SENIOR)).toHaveLength(2)
})

test('friend points buy a capsule; odds and preview tell what it holds', async () => {
  await playWith({ friendpoint: 150 })
  await open(36)
  await tap('Friend capsule')
  await tap('Draw 1')
  await takeRewards()
  await tap('Draw 1')
  await told('Not enough friend points')
  expect(held(7)).toBe(50)
  await picture('the friends’ machine')
  await tap('Odds')
  await sees(/A creature: 54%/)
  await picture('odds')
  await tap('ndCloseBtn')
  await tap('Preview')
  await sees('Dawn dew')
  await tap('Creatures')
  await seesNo('Dawn dew')
  await picture('preview')
  await tap('ndCloseBtn')
  await tap('btnBack')
  await sees('Daily capsule')
})

test('a low level locks the daily machine, and an event that is over has none', async () => {
  await playWith({ lv: 1 })
  await skip(8 * DAY)
  await open(36)
  await tap('pool1')
  await told('Unlocks as you complete more tasks')
  expect(count('Grand capsule')).toBe(0)
  await picture('locked')
})

test('tickets are sold no longer than their machine stands', async () => {
  await playWith({ gold: 320 })
  await open(71)
  await scrollTo('Capsule ticket')
  await tap('Capsule ticket')
  await tap('Buy')
  await tap(inside('bigShop_t_pop', 'Buy'))
  await until(() => held(TICKET) === 1)
  await closeAll()
  await skip(7 * DAY)
  await open(71)
  await scrollTo('Capsule ticket')
  await tap('Capsule ticket')
  await tap('Buy')
  await tap(inside('bigShop_t_pop', 'Buy'))
  await told('This event isn’t running')
  expect(held(TICKET)).toBe(1)
})

test('the super egg re-rolls the grand prize at a rising price, and leads to the draw', async () => {
  await playWith({ gold: 100 })
  await open(194)
  await turnTo('Super egg')
  await sees('Umbrelle', inside('btnUpdate', '20'))
  await picture('the super egg')
  forget()
  await tap('Re-roll')
  await sees(inside('btnUpdate', '40'))
  await seesNo('Umbrelle')
  expect(held(1)).toBe(80)
  const [rolled] = heard('Activity.MsgSeniorDrawInfoRsp')
  await tap('Go and draw')
  await sees('Grand capsule')
  expect(views()).not.toContain('common_actlist_base')
  expect(heard('Activity.MsgSeniorDrawInfoRsp').at(-1)?.bitRwd).toBe(rolled?.bitRwd)
})

test('among several that were drawn nobody stands under another’s name while a figure is late', async () => {
  await play('veteran')
  const { getAnimFile } = zqx.ResMgr
  const late = vi.spyOn(zqx.ResMgr, 'getAnimFile').mockImplementation((...request) => {
    if (request[0].includes('fox')) getAnimFile.apply(zqx.ResMgr, request)
  })
  onTestFinished(() => late.mockRestore())
  const [fox, hare] = [1012, 1042]
  zqx.CodeBase.openDesignatedUI(40, { data: [fox, fox, hare].map((id) => ({ id, count: 1 })) })
  const figure = () =>
    nodeOf('figure')
      .find(({ name }) => name === 'ani')
      ?.getComponent(Sprite)?.alpha
  await until(() => figure() === 1, 1)
  await until('Volthare')
  expect(figure()).toBe(0)
})

test('a veteran has room for ten creatures', async () => {
  await play('veteran')
  await open(37, { type: 2 })
  await tap('Draw 10')
  await until('Rewards!')
})
