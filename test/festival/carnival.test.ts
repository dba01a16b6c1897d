/*
 * Plays the carnival page: making lanterns, claiming the boxes that their points reach, trading at
 * the stall and looking at the ranking. The dice are loaded before a make whose outcome matters,
 * because a critical one doubles the yield. Costs are checked through what is held before and
 * after, and repeated taps through the number of requests. Late, refused and lost answers must
 * neither charge twice nor leave old counts on the page or in the stall.
 */
import { expect, test, vi } from 'vitest'
import { dice } from '../../sandbox/dice'
import { PAPER, PAPER_LANTERN, PETALS, STAR_LANTERN } from '../../sandbox/features/festival/goods'
import { give } from '../../sandbox/features/item/goods'
import { changeRole } from '../../sandbox/features/role/role'
import { ClaimStatus } from '../../src/core/kit'
import { FairWheel } from '../../src/view/festival/fair_wheel'
import { held, lit, tapButton, turnTo } from '../activity/events'
import {
  answer,
  asked,
  cell,
  entries,
  inside,
  nodeOf,
  open,
  picture,
  play,
  player,
  reconnect,
  seconds,
  sees,
  seesNo,
  spoil,
  tap,
  told,
  views,
} from '../play'

const MAKE = 'Activity.MsgMakepActYXCrazePropReq'
const TRADE = 'Activity.MsgGetActYXCrazeShopRwdReq'
const STALL = 'lanternFestival_carnival_exchange_pop'
/**
 * The page has two Make buttons with the same text, so the card is needed to tell them apart.
 */
const make = (card: 'withMaterial' | 'withDiamonds') => tap(inside(card, 'Make'))

test('lanterns are made both ways, and their points open a box', async () => {
  await play('veteran')
  await tapButton('Events')
  await turnTo('Carnival')
  await tap('30')
  await sees('Rewards inside')
  await tap('ndCloseBtn')

  const diamonds = held(1)
  // A roll of 0.9 is no critical and a roll of 0 is one. The plain make gives one paper lantern
  // and 10 points; the critical one costs 50 diamonds, gives two star lanterns and lifts the
  // points to 50.
  dice.load(0.9)
  await make('withMaterial')
  await sees(inside('withMaterial', 'x8'))
  await seesNo(/Critical/)
  dice.load(0)
  await make('withDiamonds')
  await sees('Lucky ×2', inside('txtPoints', '50'))
  await picture('critical')
  await seconds(2)
  await seesNo(/Critical/)
  expect([diamonds - held(1), held(PAPER_LANTERN), held(STAR_LANTERN)]).toEqual([50, 1, 2])

  expect(lit('_getCarnivalRedPoint')).toBe(true)
  await seconds(2)
  await picture('a box is ready')
  // With 50 points the box at 30 is reached, so the tap that showed its contents at the start now
  // claims it and puts the mark out.
  await tap('30')
  await sees('tick')
  expect(lit('_getCarnivalRedPoint')).toBe(false)
  await turnTo('Sweet fair')
  await seconds(4)
  await picture('the other dress')
  await tap('Rules')
  await sees('The sweet fair')
})

test('nothing is made without the means, and nothing twice', async () => {
  // One diamond short of the 50 that a star lantern costs, so the last make below sends nothing.
  await play('new', { prepare: (trainer) => changeRole(trainer, { lv: 30, gold: 49 }) })
  await open(318)
  await make('withMaterial')
  await told('Not enough Lantern paper')
  give(player, PAPER, 6)
  spoil(MAKE, 'refused')
  await make('withMaterial')
  spoil(MAKE, 'late')
  await make('withMaterial')
  await make('withMaterial')
  await answer()
  await make('withDiamonds')
  // The refused make takes no paper, the late one takes 2 of the 6, and the tap during the wait is
  // not sent: two requests and 4 sheets left.
  expect([asked(MAKE), held(PAPER)]).toEqual([[{ type: 2 }, { type: 2 }], 4])
})

test('the stall checks both costs, and keeps up with a trade', async () => {
  await play('veteran', { prepare: (trainer) => give(trainer, PAPER_LANTERN, 5) })
  await open(318)
  await tap('Stall')
  await tap(inside(cell('offers', 4), 'Trade'))
  await told('Not enough Star lantern')
  await seconds(2)
  await picture('the stall')
  spoil(TRADE, 'late')
  await tap(inside(cell('offers', 2), 'Trade'))
  await tap(inside(cell('offers', 2), 'Trade'))
  await answer()
  // One trade costs 2 of the 5 paper lanterns and gives 3 petals, although the button was tapped
  // twice.
  await sees(inside(cell('offers', 2), 'Left: 4/5'), inside('purses', 'x3'))
  expect([asked(TRADE).length, held(PETALS)]).toEqual([1, 3])
  // The new list replaces the old offers, and an id that the stall cannot show adds no entry
  // instead of breaking it.
  player.send('Activity.MsgGetActYXCrazeShopRsp', { list: [{ id: 999, count: 1 }] })
  await seconds(0.5)
  expect(entries('offers')).toBe(0)
})

test('a trade that is answered late leaves a closed stall closed', async () => {
  await play('veteran', { prepare: (trainer) => give(trainer, PAPER_LANTERN, 5) })
  await open(318)
  await tap('Stall')
  spoil(TRADE, 'late')
  await tap(inside(cell('offers', 2), 'Trade'))
  await tap('ndCloseBtn')
  await answer()
  // The goods arrive although the stall was closed, but the answer must not bring its window back.
  // Opened again, it shows the trade.
  expect([held(PETALS), views()]).toEqual([3, expect.not.arrayContaining([STALL])])
  await tap('Stall')
  await sees(inside(cell('offers', 2), 'Left: 4/5'))
})

test('only its own ranking opens, and leads to the others’ profiles', async () => {
  await play('veteran', { prepare: (trainer) => changeRole(trainer, { yuanxiaopoint: 420 }) })
  await open(318)
  // A ranking list that the page did not ask for must not open its window.
  player.send('RankList.MsgGetRankListRsp', { type: 105, list: [] })
  await seconds(1)
  expect(views()).not.toContain('lanternFestival_carnival_rank_pop')
  await tap('Ranking')
  await sees('My points: 420', 'Rank: 2', 'Points: 450')
  await picture('the ranking')
  await tap(inside('places', 'Vera'))
  await told('That’s you!')
  await tap('Points: 450')
  // The player's own name asks for no profile, so the single request comes from the other row.
  expect(asked('OtherPeople.MsgOtherPeopleDataReq')).toHaveLength(1)
})

test('after lost answers the page and the stall catch up, and nothing is paid again', async () => {
  await play('veteran')
  await open(318)
  dice.load(0.9)
  spoil(MAKE, 'unanswered')
  await make('withMaterial')
  await reconnect()
  await sees(inside('withMaterial', 'x8'), inside('txtPoints', '10'))
  dice.load(0.9)
  await make('withMaterial')
  await tap('Stall')
  spoil(TRADE, 'unanswered')
  await tap(inside(cell('offers', 0), 'Trade'))
  await reconnect()
  // Two plain makes gave two paper lanterns and this trade took one. The next tap spends the last,
  // and that is a new request by the player, not a repeat by the connection.
  await sees(inside(cell('offers', 0), 'Left: 4/5'), inside('purses', 'x1'))
  await tap(inside(cell('offers', 0), 'Trade'))
  await sees(inside(cell('offers', 0), 'Left: 3/5'))
  expect([asked(MAKE).length, asked(TRADE).length]).toEqual([2, 2])
})

test('thirteen boxes hang on three turns of the wheel', async () => {
  await play('veteran', { offCamera: true })
  await open(318)
  const claim = vi.fn()
  // Goals run from 100 to 1300. Six boxes fit on a turn, so the last one hangs alone on the third,
  // and the turn before it shows 700 to 1200.
  const boxes = Array.from({ length: 13 }, (_, at) => ({
    goal: 100 * (at + 1),
    status: at === 12 ? ClaimStatus.ready : ClaimStatus.claimed,
    rewards: [],
  }))
  const wheel = nodeOf('boxes').getComponent(FairWheel)!
  wheel.show({ value: 1300, boxes, claim })
  // The wheel starts at the turn with the box that is ready, not at the first.
  await sees('1300', '3/3')
  await tap('1300')
  expect(claim).toHaveBeenCalledExactlyOnceWith(boxes[12], 0)
  await tap(inside('pages', 'back'))
  await sees('700', '1200')
  await seesNo('600')
})

test('the stall shows what is held, also when the bag tells of it after the answer', async () => {
  await play('veteran', { prepare: (trainer) => give(trainer, PAPER_LANTERN, 3) })
  await open(318)
  await tap('Stall')
  await sees(inside('purses', 'x3'))
  // No trade is under way here: the open stall has to react to the bag itself, from 3 to 7.
  give(player, PAPER_LANTERN, 4)
  await sees(inside('purses', 'x7'))
})
