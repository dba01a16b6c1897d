import { expect, test } from 'vitest'
import { charge } from '../../sandbox/features/item/goods'
import { rewards } from '../../sandbox/rewards'
import { Config } from '../../src/tables'
import {
  answer,
  asked,
  entries,
  inside,
  nodeOf,
  picture,
  player,
  reconnect,
  seconds,
  sees,
  seesNo,
  slow,
  spoil,
  tap,
  textOf,
  told,
  until,
} from '../play'
import { keepArrivalsAway } from '../scene/arrivals'
import { BLAZEFOX, setGrowth, TIDEFIN } from './steps'
import { held, mine, openTab } from './veteran'

const FOX = 1013
const MINT = 6035
const REROLL = 'Card.MsgClearCharacterReq'
const VIEW = 'elves_system_washs_sys'

const natureName = () => Config('character')![mine(FOX).character]!.name_en!
const middleOf = (target: Parameters<typeof nodeOf>[0]) => {
  const { y, height } = nodeOf(target).worldBox
  return y + height / 2
}

async function openReroll() {
  await openTab(0)
  await tap('btnNature')
  await sees(VIEW)
}

async function reroll() {
  await tap('Reroll')
  await tap('OK')
}

test('the reel lands on the new nature, and the tab shows it', async () => {
  await openReroll()
  await picture('before')
  for (const left of [2, 1]) {
    const old = natureName()
    await reroll()
    await seconds(1)
    await tap('Reroll')
    await told('The reel is still turning')
    expect(textOf(inside(VIEW, 'txtNature'))).toBe(old)
    await until(() => textOf(inside(VIEW, 'txtNature')) !== old, 6)
    expect([textOf(inside(VIEW, 'txtNature')), held(MINT)]).toEqual([natureName(), left])
    expect(Math.abs(middleOf(inside('reel', natureName())) - middleOf('reel'))).toBeLessThan(10)
  }
  await picture('landed')
  await tap(inside(VIEW, 'btnBack'))
  await sees(inside('elves_system_attribute_down', natureName()), 'slot0')
})

test.each(['refused', 'unanswered'] as const)(
  'after a request that is %s the way back is open',
  async (how) => {
    await openReroll()
    spoil(REROLL, how)
    await reroll()
    if (how === 'unanswered') await reconnect()
    await tap(inside(VIEW, 'btnBack'))
    await seesNo(VIEW)
    expect(asked(REROLL)).toHaveLength(1)
  },
)

test('the reel turns for no other news, but for an answer that nobody awaits any more', async () => {
  await openReroll()
  const old = natureName()
  const rows = entries('natures')
  setGrowth(player, TIDEFIN, {})
  setGrowth(player, BLAZEFOX, {})
  await seconds(1)
  expect(entries('natures')).toBe(rows)
  spoil(REROLL, 'late')
  await reroll()
  await seconds(15)
  await told(/^No answer came/)
  await answer()
  await until(() => textOf(inside(VIEW, 'txtNature')) !== old, 12)
  expect(textOf(inside(VIEW, 'txtNature'))).toBe(natureName())
})

test('a reroll that waits for another step of the creature leaves the way back open', async () => {
  await openTab(1)
  slow(3)
  await tap('+1 level')
  await tap('tab0')
  await tap('btnNature')
  await reroll()
  await told('Not so fast')
  await tap(inside(VIEW, 'btnBack'))
  await seesNo(VIEW)
  expect(asked(REROLL)).toEqual([])
})

test('other news of a creature sell no second reroll while the answer is late', async () => {
  await openReroll()
  spoil(REROLL, 'late')
  await reroll()
  setGrowth(player, TIDEFIN, {})
  await seconds(6)
  await tap('Reroll')
  await told('The reel is still turning')
  expect(asked(REROLL)).toHaveLength(1)
  await answer()
  await seconds(6)
  expect(textOf(inside(VIEW, 'txtNature'))).toBe(natureName())
  await tap(inside(VIEW, 'btnBack'))
  await seesNo(VIEW)
})

test('the same nature again and a price that is told of only after the reel leave nothing locked', async () => {
  await openReroll()
  slow(0)
  spoil(REROLL, 'lost')
  await reroll()
  setGrowth(player, BLAZEFOX, {})
  await seconds(6)
  keepArrivalsAway()
  charge(player, rewards([MINT, 1]))
  await seconds(6)
  await reroll()
  expect(asked(REROLL)).toHaveLength(2)
})
