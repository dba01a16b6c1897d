import { describe, expect, onTestFinished, test, vi } from 'vitest'
import { Sprite } from '#engine'
import { DAY } from '../../sandbox/clock'
import { dice } from '../../sandbox/dice'
import { creaturesOf } from '../../sandbox/features/elves/roster'
import { BALL, EVENT_TICKET, FINE_BALL, MEADOW_TICKET } from '../../sandbox/features/hunting/gear'
import { huntOf } from '../../sandbox/features/hunting/grounds'
import { charge, give, held } from '../../sandbox/features/item/goods'
import { DIAMONDS, rewards } from '../../sandbox/rewards'
import { Proto_MAP } from '../../src/protocol'
import { Config } from '../../src/tables'
import { hunting_catch_sys } from '../../src/view/hunting/hunting_catch_sys'
import { zqx } from '../../src/zqx'
import { turnTo } from '../activity/events'
import {
  answer,
  asked,
  cell,
  closeAll,
  count,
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
  shown,
  skip,
  slow,
  spoil,
  tap,
  textOf,
  tips,
  told,
  until,
  views,
} from '../play'

const REROLL = 'Hunting.MsgHuntingChangeReq'
const THROW = 'Hunting.MsgHuntingCatchReq'
const FINISH = 'Hunting.MsgHuntingFinishReq'
const CATCH_SCREEN = 'hunting_catch_sys'
/** Rolls that bring the first and the last creature of a pool, and that catch and miss. */
const [FIRST, LAST] = [0, 0.999]
const [CATCHES, MISSES] = [0, 0.999]
/** Longer than a marquee over the meadow and its settling. */
const ONE_REROLL = 5

async function hunt(ground: string, goods: Record<number, number> = {}, offered = 0) {
  await play('veteran', {
    prepare(player) {
      for (const [key, wanted] of Object.entries(goods)) {
        const [id, more] = [Number(key), wanted - held(player, Number(key))]
        if (more > 0) give(player, id, more)
        if (more < 0) charge(player, rewards([id, -more]))
      }
      huntOf(player).list[0]!.cardId = offered
    },
  })
  await open(84)
  await tap(ground)
  await sees('btnSearch')
}

async function lookFor(name: string) {
  await tap('Auto')
  await tap(name)
  await tap('Start')
}

const litCells = () => [0, 1, 2, 3, 4, 5, 6].filter((at) => count(inside(cell('cells', at), 'ndSelect')))

test('a creature is found, breaks free of one ball and is caught with the next', async () => {
  await play('veteran')
  await open(84)
  await sees('Open meadow', '20/1', 'Opens at VIP 6', 'Moonlit wood')
  await picture('the grounds')
  await tap('Golden grove')
  await told('Your VIP level is too low')
  await tap('Open meadow')
  await sees('Search for a wild creature')
  await picture('an empty meadow')
  await tap(cell('balls', 0))
  await told('Search for a creature first')

  await tap('Search', { times: 2 })
  await seconds(1)
  await picture('the marquee', 0)
  await tap(cell('balls', 0))
  await until(() => shown(hunting_catch_sys).isChangFinish())
  const [{ cardId: species = 0 } = {}] = huntOf(player).list
  expect(litCells()).toHaveLength(1)
  expect([asked(REROLL).length, asked(THROW).length, held(player, MEADOW_TICKET)]).toEqual([1, 0, 19])
  await seconds(1)
  await picture('a creature')

  const owned = () => creaturesOf(player).filter(({ id }) => id === species).length
  const before = owned()
  dice.load(MISSES)
  await tap(cell('balls', 0), { times: 2 })
  await seconds(0.4)
  await picture('the ball', 0)
  await sees('It broke free!')
  await picture('a miss', 0)
  await seesNo('It broke free!')
  dice.load(CATCHES)
  await tap(cell('balls', 0))
  await until(() => shown(hunting_catch_sys).isCatchFinish())
  await sees('Search for a wild creature', 'X18')
  expect(owned()).toBe(before + 1)
  await tap('Caught')
  await sees(inside('caught', 'X1'))
  await picture('caught')
  await tap('ndBagMask', { off: { x: 0, y: 450 } })
  await tap('btnBack')
  await until(() => !zqx.NewStore.getData('HuntingData').list?.[0]?.rwdList.length)
  expect(views()).not.toContain(CATCH_SCREEN)
})

test('a creature that comes with the catch of the last one can be caught at once', async () => {
  await hunt('Open meadow', {}, 1011)
  spoil(THROW, 'lost')
  await tap(cell('balls', 0))
  const [ground] = huntOf(player).list
  player.send('Hunting.MsgHuntingCatchRsp', { ...ground!, result: true, cardId: ground!.cardList[0]! })
  await until(() => shown(hunting_catch_sys).isCatchFinish())
  await tap(cell('balls', 0))
  expect(asked(THROW)).toHaveLength(2)
})

test('nobody else jumps out of the lantern while the figure of the one that was found is late', async () => {
  await hunt('Open meadow')
  dice.load(FIRST)
  await tap('Search')
  await until('creature')
  await seconds(1)
  const figure = nodeOf('creature')
    .find(({ name }) => name === 'ani')!
    .getComponent(Sprite)!
  expect(figure.alpha).toBe(1)
  const arrivals: (() => void)[] = []
  const { getAnimFile } = zqx.ResMgr
  const late = vi.spyOn(zqx.ResMgr, 'getAnimFile').mockImplementation((...request) => {
    arrivals.push(() => getAnimFile.apply(zqx.ResMgr, request))
  })
  onTestFinished(() => late.mockRestore())
  dice.load(LAST)
  await tap('Search')
  await seesNo('quarry')
  await sees('quarry')
  expect(figure.alpha).toBe(0)
  for (const arrive of arrivals) arrive()
  await seconds(1)
  expect(figure.alpha).toBe(1)
})

describe('an automatic run', () => {
  test('goes on until the chosen creature is offered, and holds the other controls back', async () => {
    await hunt('Open meadow')
    await tap('Auto')
    await tap('Start')
    await told('Pick a creature first')
    await tap('Glimmoth')
    await picture('whom to look for')
    dice.load(FIRST)
    await tap('Start')
    await tap('Auto')
    await sees('Stop')
    expect(litCells()).toEqual([3])
    await tap(cell('balls', 0))
    await told('Auto search is running')
    dice.load(LAST)
    await until(() => tips().includes('Auto search has ended'))
    await sees('Auto')
    expect(litCells()).toEqual([6])
    await seconds(ONE_REROLL)
    expect(asked(REROLL)).toHaveLength(2)
  })

  test('ends when it is stopped, also after a doubled answer', async () => {
    await hunt('Open meadow')
    spoil(REROLL, 'doubled')
    dice.load(FIRST, FIRST)
    await lookFor('Glimmoth')
    await until(() => asked(REROLL).length > 1)
    await tap('Stop')
    await seconds(2 * ONE_REROLL)
    expect(asked(REROLL)).toHaveLength(2)
    await sees('Auto')
  })

  // While the light runs, and while the creature appears.
  test.each([0.5, 2.7])('that is stopped after %s s shows whom it has found first', async (wait) => {
    await hunt('Open meadow')
    dice.load(FIRST, LAST)
    await lookFor('Glimmoth')
    await until(() => asked(REROLL).length > 1)
    await seconds(wait)
    await tap('Stop')
    for (let taps = 0; taps < 9 && !count('quarry'); taps++) await tap('Search')
    await sees('quarry')
    expect(asked(REROLL)).toHaveLength(2)
  })

  test('that is stopped on a slow line says that its last search is still under way', async () => {
    await hunt('Open meadow')
    dice.load(FIRST, LAST)
    await lookFor('Glimmoth')
    await sees('Stop')
    slow(3)
    await until(() => asked(REROLL).length > 1)
    await tap('Stop')
    await tap('Search')
    await told('Not so fast')
  })

  test('that began on tickets never turns to diamonds; a reroll by hand does', async () => {
    await hunt('Open meadow', { [MEADOW_TICKET]: 1, [DIAMONDS]: 100 })
    dice.load(FIRST)
    await lookFor('Glimmoth')
    await told('You’re out of tickets')
    await told('Auto search has ended')
    expect([held(player, DIAMONDS), textOf('txtPrice')]).toEqual([100, 'X20'])
    await tap('Search')
    await until(() => held(player, DIAMONDS) === 80)
  })

  test('that began on diamonds ends with them', async () => {
    await hunt('Open meadow', { [MEADOW_TICKET]: 0, [DIAMONDS]: 50 })
    dice.load(FIRST, FIRST)
    await lookFor('Glimmoth')
    await until('Not enough diamonds. Get more?')
    expect([asked(REROLL).length, held(player, DIAMONDS)]).toEqual([2, 10])
  })
})

test('a ground without a condition is open', async () => {
  await play('veteran')
  const ground = Config('hunting')![101]!
  const { unlock } = ground
  onTestFinished(() => void Object.assign(ground, { unlock }))
  delete ground.unlock
  await open(84)
  await sees(inside(cell('grounds', 0), 'Open meadow'), inside(cell('grounds', 0), '20/1'))
})

test('the event’s ground takes only its tickets', async () => {
  await hunt('Moonlit wood', { [EVENT_TICKET]: 0 })
  await sees('X0')
  await tap('Search')
  await told('You’re out of tickets')
  await lookFor('Umbrelle')
  await told('You’re out of tickets')
  expect(asked(REROLL)).toEqual([])
})

test('a ball that is missing leads to its purchase, if it can be bought', async () => {
  await hunt('Open meadow', { [DIAMONDS]: 100 }, 1011)
  await tap(cell('balls', 2))
  await told('You’re out of this kind of ball')
  await tap(cell('balls', 1))
  await tap('Buy')
  await until(() => held(player, FINE_BALL) === 1)
  await sees(inside(cell('balls', 1), 'X1'))
})

test.each([
  ['a refusal', () => spoil(REROLL, 'refused'), async () => {}],
  ['a lost answer', () => spoil(REROLL, 'unanswered'), reconnect],
  [
    'an answer without a creature',
    () => spoil(REROLL, 'lost'),
    async () => player.send('Hunting.MsgHuntingChangeRsp', { idx: 1, result: false, cardId: 0, lucky: 0 }),
  ],
])('%s ends an automatic run and frees the controls', async (_, before, after) => {
  await hunt('Open meadow')
  before()
  await lookFor('Glimmoth')
  await after()
  await seconds(ONE_REROLL)
  expect(asked(REROLL)).toHaveLength(1)
  await tap('Search')
  await seconds(2 * ONE_REROLL)
  expect(asked(REROLL)).toHaveLength(2)
})

test('a ground that the line cut off is entered after all, and a lost catch shows with its ball', async () => {
  await play('veteran')
  await open(84)
  spoil('Hunting.MsgHuntingEnterReq', 'lost')
  await tap('Open meadow')
  await reconnect()
  await tap('Search')
  await until(() => !!huntOf(player).list[0]?.cardId)
  await until(() => shown(hunting_catch_sys).isChangFinish())
  await seconds(2)
  spoil(THROW, 'unanswered')
  dice.load(CATCHES)
  await tap(cell('balls', 0))
  await reconnect()
  await sees('Search for a wild creature', inside(cell('balls', 0), 'X19'))
  await tap('Caught')
  await sees(inside('caught', 'X1'))
})

test('after a refused throw the next goes out, and a late answer finds the screen closed', async () => {
  await hunt('Open meadow', { [BALL]: 2 }, 1011)
  spoil(THROW, 'refused')
  await tap(cell('balls', 0))
  await told('That isn’t possible right now')
  await seconds(1)
  spoil(THROW, 'late')
  await tap(cell('balls', 0))
  await tap('btnBack')
  await answer()
  await seconds(3)
  expect([asked(THROW).length, held(player, BALL)]).toEqual([2, 1])
})

test('a throw that fails while a late search is shown leaves nothing locked', async () => {
  await hunt('Open meadow', {}, 1011)
  dice.load(LAST, MISSES)
  spoil(REROLL, 'late')
  await tap('Search')
  // Meant for something else, it frees the controls.
  player.refuse()
  await seconds(1)
  spoil(THROW, 'late')
  await tap(cell('balls', 0))
  await answer()
  await sees('It broke free!')
  await seconds(ONE_REROLL)
  await tap('Search')
  expect([asked(REROLL).length, asked(THROW).length]).toEqual([2, 1])
})

test('the guide can keep the screen open', async () => {
  await hunt('Open meadow')
  await inClient(({ ViewMgr }) =>
    (ViewMgr.getUIJsByName('hunting_catch_sys') as hunting_catch_sys).closeBack(),
  )
  await tap('btnBack')
  expect(asked(FINISH)).toEqual([])
  await inClient(({ ViewMgr }) =>
    (ViewMgr.getUIJsByName('hunting_catch_sys') as hunting_catch_sys).recoverClose(),
  )
  await tap('btnBack')
  expect(asked(FINISH)).toHaveLength(1)
})

test('the event’s page leads into its ground, which closes with the event and is then locked', async () => {
  await play('veteran')
  await scrollTo('Events')
  await tap('Events')
  await turnTo('Great hunt')
  await tap('Go hunting')
  await sees('Moonlit wood')
  dice.load(LAST)
  await tap('Search')
  await until(() => shown(hunting_catch_sys).isChangFinish())
  await picture('the event’s ground')
  expect(asked('Hunting.MsgHuntingEnterReq')).toEqual([{ idx: 3 }])
  expect(held(player, EVENT_TICKET)).toBe(4)
  await skip(11 * DAY)
  await until(() => !views().includes(CATCH_SCREEN))
  expect(asked(FINISH)).toHaveLength(1)
  await closeAll()
  await open(84)
  await tap('Moonlit wood')
  await told('Open only during the Great Hunt')
})

test('only a refused entry closes the screen, and an answer for another ground frees the search', async () => {
  await play('veteran')
  await open(84)
  spoil('Hunting.MsgHuntingEnterReq', 'refused')
  await tap('Open meadow')
  await told('That isn’t possible right now')
  await until(() => !views().includes(CATCH_SCREEN), 3)
  await tap('Open meadow')
  await seconds(7)
  player.refuse()
  await seconds(1)
  expect(views()).toContain(CATCH_SCREEN)
  spoil('Role.MsgChangeNameReq', 'refused')
  zqx.Net.request(Proto_MAP.Role.MsgChangeNameReq, { name: 'Ann' })
  await seconds(1)
  spoil(REROLL, 'lost')
  await tap('Search')
  player.send('Hunting.MsgHuntingChangeRsp', { idx: 2, result: true, cardId: 1012, lucky: 0 })
  await seconds(1)
  await tap('Search')
  await until(() => held(player, MEADOW_TICKET) === 19)
})
