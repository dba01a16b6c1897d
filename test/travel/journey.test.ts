import { describe, expect, onTestFinished, test } from 'vitest'
import { MINUTE } from '../../sandbox/clock'
import { dice } from '../../sandbox/dice'
import { creatureOf } from '../../sandbox/features/elves/roster'
import { addCount, countOf } from '../../sandbox/features/item/counts'
import { give, held } from '../../sandbox/features/item/goods'
import { REFRESHES, TICKET, TRIPS } from '../../sandbox/features/travel/agency'
import { agencyOf } from '../../sandbox/features/travel/trips'
import type { Player } from '../../sandbox/player'
import { DIAMONDS, rewards } from '../../sandbox/rewards'
import { Config } from '../../src/tables'
import { zqx } from '../../src/zqx'
import { lit } from '../activity/events'
import {
  answer,
  asked,
  cell,
  closeAll,
  command,
  drag,
  enter,
  inside,
  nodeOf,
  npc,
  open,
  picture,
  play,
  player,
  reconnect,
  seconds,
  sees,
  seesNo,
  skip,
  spoil,
  tap,
  tapOutside,
  textOf,
  tips,
  told,
  until,
  views,
  walkTo,
} from '../play'

const [KITE, HONEY_THIEF, HONEY] = [2, 4, 7020]
const SPEED_UP = 'VelkariTravel.MsgSpeedUpReq'
const BATTLE = 'VelkariTravel.MsgTravelBattelReq'

async function visit(prepare: (trainer: Player) => void = () => {}) {
  await play('veteran', { prepare })
  await open(108)
}

/** The first slot's creature is back from that event. */
const backFrom =
  (eventId: number, poolExp = 0) =>
  (trainer: Player) => {
    agencyOf(trainer).slots[0]!.eventId = eventId
    agencyOf(trainer).poolInfo.poolExp = poolExp
  }

const slot = (index: number, button: string) => inside(cell('slots', index), button)
const diamonds = () => held(player, DIAMONDS)

test('from the city to the agency: a lunch is packed, a creature leaves and comes back by itself', async () => {
  await play('veteran')
  await enter(20001)
  await walkTo(npc(1011501))
  await picture('the travel agent')
  await tap(npc(1011501))
  await until(/^Creatures like to see/)
  await tap(npc(1011501), { force: true })
  await until('Agency level 1')
  await picture('the agency')
  await tap(slot(2, 'Book'))
  await tap(cell('candidates', 1))
  const lunch = textOf('txtBento')
  await tap('btnBento')
  await seesNo(lunch)
  await picture('who is going')
  await tap('Set off')
  await sees(slot(2, 'Speed up'), 'Trips left: 2', /^0[34]:\d\d:\d\d to go/)
  expect(asked('VelkariTravel.MsgEnterForTravelingReq')).toMatchObject([{ pos: 3, velkariUid: 2 }])

  await tap('btnBuy')
  await tap(zqx.CodeBase.getI18nValue(1001019))
  await sees('Trips left: 3', 'All trips ready')
  await skip(121 * MINUTE)
  await sees(slot(2, 'Claim'))
})

test('the trips scroll by whatever of an offer the finger touches', async () => {
  await visit()
  await drag(cell('efforts', 0), { x: 0, y: -300 })
  await seesNo(cell('slots', 0))
})

test('a refresh is free, then takes a brochure, then diamonds', async () => {
  await visit((trainer) => addCount(trainer, REFRESHES, -1))
  const before = diamonds()
  const paid = []
  for (let taps = 0; taps < 4; taps++) {
    await tap('btnRefresh')
    await seconds(1)
    paid.push([held(player, TICKET), before - diamonds()])
  }
  expect(paid).toEqual([
    [2, 0],
    [1, 0],
    [0, 0],
    [0, 20],
  ])
})

test('the question before another trip names that trip’s own price', async () => {
  await visit((trainer) => void Object.assign(countOf(trainer, TRIPS), { today: 0, buy: 1 }))
  const row = Config('consume')![26]!
  const { consumeDefs } = row
  onTestFinished(() => void Object.assign(row, { consumeDefs }))
  row.consumeDefs = [rewards([DIAMONDS, 50]), rewards([DIAMONDS, 100])]
  await tap('btnBuy')
  await sees(/100 diamonds/)
})

test('speeding up costs what is left now, once, and is not announced when refused', async () => {
  await visit()
  await tap(slot(1, 'Speed up'))
  await sees(inside('btnFinish', '15'))
  await picture('hurry home')
  spoil(SPEED_UP, 'refused')
  await tap('−10 min')
  await seconds(1)
  expect(tips()).not.toContain('Sped up!')
  spoil(SPEED_UP, 'late')
  await tap('−10 min')
  await tap('−10 min')
  await answer()
  await sees(inside('btnFinish', '10'))
  expect(asked(SPEED_UP)).toHaveLength(2)

  await skip(6 * MINUTE)
  await command('roledata gold 5')
  await tap('Finish')
  await seesNo('Hurry home')
  await sees(slot(1, 'Claim'))
  expect(diamonds()).toBe(0)
})

test('a claim brings a postcard, effort and a new level; the album’s dot goes; the traveller rests', async () => {
  await visit(backFrom(KITE, 19))
  const { level, attrRwd } = agencyOf(player).slots[0]!
  const { attrId, count } = attrRwd[0]!
  const effort = () => creatureOf(player, 5)!.effortAttr[attrId - 1]!.value ?? 0
  const before = effort()
  await tap(slot(0, 'Claim'))
  await sees('Agency level up!', 'Glimmoth', 'Clangbeetle')
  await picture('a new level')
  await tapOutside()
  await sees('Dear Vera,', 'Souvenir', new RegExp(`\\+${count}$`))
  await picture('the postcard')
  expect(effort()).toBe(before + count)
  await tap('ndCloseBtn')
  await sees('Agency level 2', 'ndAlbumDot', `${level - 1} / 60`)
  await tap('Album')
  await sees('1/4')
  await picture('the album')
  await tap('Firefly Meadows')
  await sees('The runaway kite')
  await picture('an area')
  await seesNo('ndAlbumDot')
  await tapOutside()
  await tapOutside()

  await tap(slot(0, 'Book'))
  const offered = () => zqx.NewStore.getData('VelkariTravelData').velkariStatus?.filter(({ rest }) => rest)
  expect(offered()).toHaveLength(1)
  await skip(31 * MINUTE)
  expect(offered()).toEqual([])
})

test.each([
  ['won by waiting', 0, undefined, 'Souvenir', 3],
  ['lost', 0.99, 'Fight', /^Battle lost/, 0],
] as const)('an ambush that is %s', async (_, luck, button, shown, honey) => {
  await visit(backFrom(HONEY_THIEF))
  const before = held(player, HONEY)
  await tap(slot(0, 'Claim'))
  await sees(/^A wild Volthare/)
  await seesNo('Souvenir')
  await picture('an ambush')
  dice.load(luck)
  if (button) await tap(button)
  await until(shown)
  await seconds(7)
  expect(asked(BATTLE)).toEqual([{ eventId: HONEY_THIEF }])
  expect(held(player, HONEY)).toBe(before + honey)
})

test('walking away from an ambush asks for nothing', async () => {
  await visit(backFrom(HONEY_THIEF))
  await tap(slot(0, 'Claim'))
  await tap('Walk away')
  await seconds(7)
  await sees('Dear Vera,')
  await seesNo('Souvenir')
  expect(asked(BATTLE)).toEqual([])
})

test('who travels is not offered, who rests is refused, and the red point goes with the last trip', async () => {
  await play('new', {
    prepare(trainer) {
      give(trainer, DIAMONDS, 500)
      addCount(trainer, TRIPS, -1)
    },
  })
  await command('roledata lv 20')
  await open(108)
  await tap(slot(0, 'Book'))
  await tap('Set off')
  await tap(slot(1, 'Book'))
  await sees('No creature is at home', '0/50')
  await picture('nobody at home')
  await tapOutside()
  await skip(121 * MINUTE)
  Object.assign(agencyOf(player).slots[0]!, { eventId: KITE, cardRwd: undefined })
  await tap(slot(0, 'Claim'))
  await tap('ndCloseBtn')
  await tap(slot(1, 'Book'))
  await tap('Set off')
  await told('This creature is resting after its trip')
  await skip(31 * MINUTE)
  expect(lit('getEvlesTravelRed')).toBeTruthy()
  await tap('Set off')
  await sees('Trips left: 0')
  expect(lit('getEvlesTravelRed')).toBeFalsy()
})

test('a chat link without a slot opens nothing', async () => {
  await play('veteran')
  await open(110, { uid: 1 })
  expect(views()).not.toContain('elves_travel_agreement_pop')
})

test.each([
  ['VelkariTravel.MsgUpdateTravelAgencyReq', undefined, 'btnRefresh'],
  ['VelkariTravel.MsgUpdateTravelBentoReq', slot(2, 'Book'), 'btnBento'],
  [SPEED_UP, slot(1, 'Speed up'), '−10 min'],
] as const)(
  '%s is not sent again when its answer is lost, and its button is free',
  async (request, door, button) => {
    await visit()
    if (door) await tap(door)
    spoil(request, 'unanswered')
    await tap(button)
    await reconnect()
    await seconds(2)
    expect(asked(request)).toHaveLength(1)
    if (button === 'btnBento')
      await sees(
        zqx.CodeBase.getConfigRealStr(Config('travelItem')![agencyOf(player).slots[2]!.bentoId], 'name'),
      )
    await tap(button)
    expect(asked(request)).toHaveLength(2)
  },
)

test('a claim and a battle that are answered twice bring one ambush and one postcard', async () => {
  await visit(backFrom(HONEY_THIEF))
  spoil('VelkariTravel.MsgTravelRwdReq', 'doubled')
  spoil(BATTLE, 'doubled')
  await tap(slot(0, 'Claim'))
  await sees(/^A wild Volthare/)
  await seconds(8)
  expect(asked(BATTLE)).toHaveLength(1)
  expect(views().filter((name) => /postcard|war/.test(name))).toEqual(['elves_travel_postcard_sys'])
})

describe('a trip is seen through', () => {
  const CLAIM = 'VelkariTravel.MsgTravelRwdReq'
  const late = () => closeAll().then(answer)

  const mishaps = [
    ['the agency is closed before the answer', 'late', late],
    ['the answer is lost', 'unanswered', reconnect],
    ['the answer is lost and the agency closed', 'unanswered', () => closeAll().then(() => reconnect())],
    ['the request is lost', 'lost', reconnect],
  ] as const
  // A login repeats a lost request only if the served map names its answer.
  const mended = mishaps.filter(([, how]) => how !== 'lost' || !process.env.NO_BACK)

  test.each(mended)('to its ambush and its souvenir when %s', async (_, mishap, then) => {
    await visit(backFrom(HONEY_THIEF))
    const before = held(player, HONEY)
    spoil(CLAIM, mishap)
    await tap(slot(0, 'Claim'))
    await then()
    await sees(/^A wild Volthare/)
    dice.load(0)
    spoil(BATTLE, mishap === 'late' ? 'late' : 'unanswered')
    await tap('Fight')
    await then()
    await sees('Souvenir', 'Dear Vera,')
    await seconds(8)
    expect([asked(BATTLE).length, held(player, HONEY)]).toEqual([1, before + 3])
  })

  test('but a battle that nobody has heard of waits for the player', async () => {
    await visit(backFrom(HONEY_THIEF))
    await tap(slot(0, 'Claim'))
    spoil(BATTLE, 'lost')
    await tap('Fight')
    await reconnect()
    await sees(/^A wild Volthare/)
    await seconds(8)
    await picture('once more')
    expect(asked(BATTLE)).toHaveLength(1)
    dice.load(0)
    await tap('Fight')
    await sees('Souvenir')
  })

  test('before the next traveller is welcomed, whose ambush would stay unseen', async () => {
    await visit((trainer) => {
      backFrom(HONEY_THIEF)(trainer)
      Object.assign(agencyOf(trainer).slots[1]!, { status: 2, eventId: HONEY_THIEF })
    })
    await tap(slot(0, 'Claim'))
    spoil(BATTLE, 'late')
    await tap('Fight')
    await tap(slot(1, 'Claim'))
    await told('Not so fast')
    await answer()
    await tap('ndCloseBtn')
    await tap(slot(1, 'Claim'))
    await sees(/^A wild Volthare/)
  })

  test('and a refused claim or battle comes back with no later connection', async () => {
    await visit(backFrom(HONEY_THIEF))
    spoil(CLAIM, 'refused')
    await tap(slot(0, 'Claim'))
    await told('That isn’t possible right now')
    await tap(slot(0, 'Claim'))
    spoil(BATTLE, 'refused')
    await tap('Fight')
    await told('That isn’t possible right now')
    await reconnect()
    await seconds(2)
    expect(views().filter((name) => /postcard|war/.test(name))).toEqual([])
  })
})

test('a tap on somebody who stands beside the suitcase is meant for them', async () => {
  await play('veteran')
  const map = zqx.SceneMgr.getCurMap()!
  const somebody = map.node.find(
    (node) => node.name === 'entity_cityPlayer' && node.active && node !== map.mainRole!.node,
  )!
  const { x, y } = nodeOf('spTravel').worldBox
  const place = somebody.parent!.fromWorld({ x: x - 15, y: y - 36 })
  somebody.setPosition(place.x, place.y)
  await tap('spTravel', { off: { x: -39, y: 0 }, force: true })
  await sees(inside('main_sceneBtn_sys', 'ndHead'))
  expect(views()).toEqual([])
})

test('without a limit on purchases another trip can be bought', async () => {
  await visit((trainer) => void Object.assign(countOf(trainer, TRIPS), { today: 0, costcount: -1 }))
  await tap('btnBuy')
  await tap('OK')
  await until(() => asked('Count.MsgCountBuyReq').length === 1)
})
