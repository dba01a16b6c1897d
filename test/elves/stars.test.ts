import { expect, test } from 'vitest'
import { dice } from '../../sandbox/dice'
import { track } from '../../sandbox/features/elves/creature'
import { creaturesOf } from '../../sandbox/features/elves/roster'
import { COMET_ORE } from '../../sandbox/features/elves/step_goods'
import { bags, limitStacks, REMOVE } from '../../sandbox/features/item/bag'
import { held } from '../../sandbox/features/item/goods'
import { changeRole } from '../../sandbox/features/role/role'
import { COINS, DIAMONDS } from '../../sandbox/rewards'
import { Growth } from '../../src/rules/growth'
import { Config } from '../../src/tables'
import {
  answer,
  asked,
  cell,
  count,
  entries,
  inside,
  picture,
  play,
  player,
  scrollTo,
  seconds,
  sees,
  seesNo,
  slow,
  spoil,
  tap,
  textOf,
  texts,
  told,
  views,
} from '../play'
import {
  BLAZEFOX,
  dismiss,
  GRANDLEEK,
  leave,
  member,
  openTab,
  pick,
  promised,
  STAR_TAB,
  setGrowth,
  statsOf,
  subTab,
  THUNDERHARE,
  TIDEFIN,
} from './steps'

const grown = (slot: number, type: number) => track(member(slot), type)
const owned = (species: number) => creaturesOf(player).filter(({ id }) => id === species).length
const press = () => tap('btnPay')

async function starUp() {
  await press()
  await tap('OK')
}

test('coins that come light the point of the star that they pay for', async () => {
  await openTab(STAR_TAB, GRANDLEEK, (owner) => leave(owner, COINS, 0))
  await seesNo(inside('subTab0', 'ndRed'))
  changeRole(player, { coin: 900_000 })
  await sees(inside('subTab0', 'ndRed'))
})

test('a star is raised as previewed, and the red point goes with the last one that can be paid', async () => {
  await openTab(STAR_TAB, GRANDLEEK)
  await sees(inside('subTab0', 'ndRed'), '40/32', 'Has 9% more Defence and Ward.')
  await picture('stars')
  const [coins, stats] = [held(player, COINS), promised()]
  await starUp()
  await sees('A new star!')
  await seconds(1)
  expect(count(inside(inside('elves_system_elvesStar_pop', 'stars'), 'copy'))).toBe(4)
  await picture('a new star')
  await dismiss('A new star!')
  expect(statsOf(GRANDLEEK)).toEqual(stats)
  expect(held(player, COINS)).toBe(coins - 16000)
  await seesNo(inside('subTab0', 'ndRed'))
})

test('other news leave the stars where they were scrolled to', async () => {
  await openTab(STAR_TAB, GRANDLEEK)
  const first = cell('vwStars', 0)
  await seesNo(first)
  await scrollTo(first)
  setGrowth(player, BLAZEFOX, {})
  await seconds(1)
  expect(count(first)).toBe(1)
})

test('diamonds make up for items and coins, at the price that was shown', async () => {
  await openTab(STAR_TAB, BLAZEFOX, (owner) => leave(owner, COINS, 23500))
  await starUp()
  await told('Not enough resources')
  await tap('togMakeUp')
  // Two ores at 30, and two packs of coins at 1.
  expect(textOf('txtDiamonds')).toBe('62')
  await picture('make-up')
  const diamonds = held(player, DIAMONDS)
  await press()
  await sees(/a star\?.*62 diamonds/s)
  await picture('the price in the question')
  await tap('OK')
  await dismiss('A new star!')
  expect([DIAMONDS, COINS, COMET_ORE].map((id) => held(player, id))).toEqual([diamonds - 62, 0, 0])
  expect(grown(BLAZEFOX, Growth.STAR).value).toBe(5)
})

test.each([
  ['the level', THUNDERHARE, DIAMONDS, false, 'This creature’s level is too low'],
  ['diamonds', BLAZEFOX, DIAMONDS, true, 'Not enough diamonds'],
  ['coins', GRANDLEEK, COINS, false, undefined],
])('no star is asked for without %s', async (_, slot, gone, makeUp, tip) => {
  await openTab(STAR_TAB, slot, (owner) => leave(owner, gone, 0))
  if (makeUp) await tap('togMakeUp')
  await starUp()
  await (tip ? told(tip) : sees('Not enough coins. Go to the shop?'))
  expect(asked('Card.MsgCardUpStarReq')).toEqual([])
})

test('a refusal takes the success back, and a late answer is not asked for twice', async () => {
  await openTab(STAR_TAB, TIDEFIN)
  spoil('Card.MsgCardUpStarReq', 'refused')
  await starUp()
  await told('That isn’t possible right now')
  expect(views()).not.toContain('elves_system_elvesStar_pop')

  spoil('Card.MsgCardUpStarReq', 'late')
  await starUp()
  await dismiss('A new star!')
  await starUp()
  await answer()
  expect(asked('Card.MsgCardUpStarReq')).toHaveLength(2)
  expect(grown(TIDEFIN, Growth.STAR).value).toBe(3)
})

test('a creature awakens with a copy and a stand-in; of an earlier choice only the stand-in comes back', async () => {
  await openTab(STAR_TAB, GRANDLEEK)
  await subTab(1)
  await sees('Awakening 1', '0/2')
  await picture('awakening')
  await press()
  await told('You haven’t picked enough creatures')

  await tap('ndFodder')
  await tap(cell('offers', 1))
  await tap(cell('offers', 2))
  await tap(cell('offers', 0))
  await told('You’ve picked enough')
  expect(entries('offers')).toBe(2 + 3)
  await picture('fodder')
  await tap('Done')
  await tap('ndFodder')
  expect(textOf(inside('window', 'txtCount'))).toBe('1/2')
  await tap(cell('offers', 0))
  await tap('Done')

  const stats = promised()
  await press()
  await seconds(1)
  await picture('awakened')
  await dismiss('Awakened!')
  await sees('Awakening 2', '0/2')
  expect([owned(1033), held(player, 6043)]).toEqual([2, 2])
  expect(statsOf(GRANDLEEK)).toEqual(stats)
  await picture('a trait comes next')
  await tap('ndSkill')
  await sees('Next awakening')
  await picture('the trait')
})

test('a creature awakens with stand-ins of several stacks', async () => {
  await openTab(STAR_TAB, GRANDLEEK, (owner) => limitStacks(owner, 1))
  await subTab(1)
  // After two copies of its own.
  await pick(2, 3)
  await sees('2/2')
  await press()
  await sees('Awakened!')
  expect(held(player, 6043)).toBe(1)
})

test('injections fill the gauge, one of them fails, and the breakthrough raises the rank', async () => {
  await openTab(STAR_TAB, BLAZEFOX)
  await subTab(2)
  await sees('80%', 'Any green creature')
  await picture('injection')
  await tap('ndFodder')
  await tap(cell('offers', 0))
  await sees('Chance: 80%(+10%)')
  await picture('kin')
  await tap('Done')
  await sees('90%')

  for (const [at, roll] of [0, 0.99, 0, 0].entries()) {
    if (at) await pick(0)
    dice.load(roll)
    await press()
    await told(roll ? 'The infusion failed' : 'Infusion complete!')
    expect(grown(BLAZEFOX, Growth.RANK).exp).toBe([1, 1, 2, 3][at])
  }
  await sees('Go beyond', 'Blazefox x1')
  await pick(0)
  await picture('ready')
  await press()
  await seconds(1)
  await picture('breakthrough')
  await dismiss('Breakthrough!')
  expect(grown(BLAZEFOX, Growth.RANK)).toMatchObject({ value: 1, exp: 0 })
  expect(owned(1013)).toBe(2)
  await sees('Infuse')
})

test('after a failed injection the next one goes out, whichever number tells of the failure', async () => {
  await openTab(STAR_TAB, BLAZEFOX)
  await subTab(2)
  spoil('Card.MsgCardRankReq', 'lost')
  await pick(0)
  await press()
  player.send('Card.MsgCardRankRsp', { result: 2 })
  await told('The infusion failed')
  await pick(0)
  await press()
  expect(asked('Card.MsgCardRankReq')).toHaveLength(2)
})

test('a breakthrough brings at least what its page says, however far the creature has grown', async () => {
  await play('veteran')
  const said = Object.values(Config('cardrank')!).flatMap(({ change, shdj = 0 }) => (change ? shdj : []))
  for (const slot of [BLAZEFOX, GRANDLEEK, THUNDERHARE]) {
    for (const [star, awakening] of [
      [1, 0],
      [10, 5],
    ] as const) {
      const statsAt = (...rank: [number, number]) => {
        setGrowth(player, slot, { [Growth.STAR]: star, [Growth.AWAKENING]: awakening, [Growth.RANK]: rank })
        return statsOf(slot)
      }
      for (let rank = 0; rank < 6; rank++) {
        const [before, after] = [statsAt(rank, 3), statsAt(rank + 1, 0)]
        const gains = after.map((value = 0, at) => (100 * value) / before[at]! - 100)
        expect(Math.min(...gains)).toBeGreaterThanOrEqual(said[rank]!)
      }
    }
  }
})

test.each<[step: [number, number], species: number, first: number, last: number]>([
  [[1, 3], 1013, 1, 6],
  [[2, 0], 1013, 2, 6],
  [[2, 3], 1013, 3, 6],
  [[0, 0], 1011, 1, 4],
])(
  'at step %j the pages of species %i open on rank %i and end with %i',
  async (step, species, first, last) => {
    await openTab(STAR_TAB, BLAZEFOX, (owner) => {
      member(BLAZEFOX, owner).id = species
      setGrowth(owner, BLAZEFOX, { [Growth.RANK]: step })
    })
    await subTab(2)
    await sees(`At rank ${first}`)
    for (let rank = first; rank < last; rank++) await tap(inside('pages', 'btnRight'))
    // News of others turn no page back.
    setGrowth(player, TIDEFIN, {})
    await seconds(1)
    await sees(`At rank ${last}`)
    await seesNo(inside('pages', 'btnRight'))
  },
)

test('what was chosen for a step that has ended meanwhile isn’t kept for the next one', async () => {
  await openTab(STAR_TAB, BLAZEFOX, (owner) => setGrowth(owner, BLAZEFOX, { [Growth.RANK]: [0, 2] }))
  await subTab(2)
  await pick(0)
  slow(2)
  dice.load(0)
  await press()
  await tap('ndFodder')
  await tap(cell('offers', 0))
  await sees('Go beyond')
  await tap('Done')
  await press()
  await told('You haven’t picked enough creatures')
  expect(asked('Card.MsgCardRankReq')).toHaveLength(1)
})

const ROSTER = 'elves_system_backpack_sys'

test.each([
  ['raised', [inside(ROSTER, 'Raise'), 'btnPay', 'OK', 'A new star!']],
  ['locked', [inside(ROSTER, 'btnLock'), inside(ROSTER, 'btnBack')]],
])('a copy that was %s since it was chosen is not used up', async (_, steps) => {
  await openTab(STAR_TAB, GRANDLEEK, (owner) => {
    const copy = creaturesOf(owner).find(({ id, enter }) => id === 1033 && !enter)!
    track(copy, Growth.LEVEL).value = 20
  })
  await subTab(1)
  await pick(0, 1)
  await tap('btnRoster')
  for (const step of [inside(ROSTER, 'Grandleek'), ...steps, `slot${GRANDLEEK}`]) await tap(step)
  await subTab(1)
  await sees('1/2')
  await press()
  await told('You haven’t picked enough creatures')
})

test('a species without awakenings and ranks says so', async () => {
  await openTab(STAR_TAB, THUNDERHARE, (owner) => {
    member(THUNDERHARE, owner).id = 1041
    setGrowth(owner, THUNDERHARE, { [Growth.AWAKENING]: 0, [Growth.RANK]: 0 })
  })
  await subTab(1)
  await sees('This species can’t awaken')
  await picture('no awakening')
  await subTab(2)
  await sees('This species has no ranks to break through')
  await seesNo('btnPay')
})

test('another creature begins on the stars, and a young one can’t open the breakthrough', async () => {
  await openTab(STAR_TAB, BLAZEFOX, (owner) => setGrowth(owner, TIDEFIN, { [Growth.LEVEL]: 19 }))
  await subTab(2)
  await tap(`slot${TIDEFIN}`)
  await sees('Star up')
  await subTab(2)
  await told('Unlocks at level 20')
  await sees('Star up')
})

test('at the top nothing is offered', async () => {
  const top = { [Growth.STAR]: 10, [Growth.AWAKENING]: 5, [Growth.RANK]: 6 }
  await openTab(STAR_TAB, BLAZEFOX, (owner) => setGrowth(owner, BLAZEFOX, top))
  for (const [at, words] of [
    'It has all its stars',
    'Fully awakened',
    'It has reached the highest rank',
  ].entries()) {
    await subTab(at)
    await sees(words)
    await seesNo('btnPay')
    await picture(words)
  }
})

test('the panel of a creature that is gone keeps its drawing and asks for nothing', async () => {
  await openTab(STAR_TAB, GRANDLEEK)
  const drawn = texts('ndLower')
  player.send('Bag.MsgUpdateCardBagRsp', { list: [{ opt: REMOVE, item: member(GRANDLEEK) }] })
  await seconds(1)
  await press()
  await subTab(1)
  await seesNo('OK')
  expect(texts('ndLower')).toEqual(drawn)
})

test('diamonds can’t stand in for a star heart, and their tick goes', async () => {
  await openTab(STAR_TAB, BLAZEFOX)
  await tap('togMakeUp')
  setGrowth(player, BLAZEFOX, { [Growth.STAR]: 8, [Growth.LEVEL]: 72 })
  await sees('Star heart')
  await seesNo('togMakeUp')
  await picture('a star heart')
  await starUp()
  await told('Not enough resources')
})

test('a locked copy is refused as fodder; one that is used up leaves its book behind', async () => {
  const copies = (owner = player) => creaturesOf(owner).filter(({ id, enter }) => id === 1033 && !enter)
  const book = (owner = player) => bags.mapBag.of(owner).find(({ id }) => id === 813003)!
  await openTab(STAR_TAB, GRANDLEEK, (owner) => {
    copies(owner)[0]!.lock = 1
    Object.assign(book(owner), { enter: true, owner: copies(owner)[1]!.uid })
  })
  await subTab(1)
  await pick(0, 1)
  await press()
  await told('One of those creatures is locked')
  await pick(1, 2)
  await press()
  await dismiss('Awakened!')
  expect([copies().length, book().enter]).toEqual([1, false])
})
