import { describe, expect, test } from 'vitest'
import type { Player } from '../../sandbox/player'
import {
  answer,
  asked,
  closeAll,
  command,
  drag,
  inside,
  play,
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
  views,
} from '../play'
import { BLAZEFOX, GRANDLEEK, openTab, pick, setGrowth, subTab, THUNDERHARE, TIDEFIN } from './steps'

interface Purchase {
  request: Parameters<typeof spoil>[0]
  /** Leads to its button. */
  reach(): Promise<unknown>
  press(): Promise<unknown>
}

const at =
  (tab: number, slot: number, sub: number, prepare?: (player: Player) => void) => async (): Promise<void> => {
    await openTab(`tab${tab}`, slot, prepare)
    await subTab(sub)
  }
const taps =
  (...targets: string[]) =>
  async (): Promise<void> => {
    for (const target of targets) await tap(target)
  }
const steps =
  (...all: (() => Promise<unknown>)[]) =>
  async (): Promise<void> => {
    for (const step of all) await step()
  }
const roster = steps(at(1, BLAZEFOX, 0), taps('btnRoster'))
const result = () => views().find((view) => /Star_pop|success_pop|first_pop|activate_pop/.test(view))

// biome-ignore format: a table
const PURCHASES: Record<string, Purchase> = {
  room: { request: 'Bag.MsgBuyGridReq', reach: roster, press: taps('btnRoom', 'OK') },
  intimacy: { request: 'Card.MsgRelationReq', reach: at(1, BLAZEFOX, 1), press: taps('Fill up') },
  effort: { request: 'Card.MsgEffortAttrReq', reach: steps(at(1, BLAZEFOX, 2), taps('stat0')), press: taps('Use 10') },
  talent: { request: 'Card.MsgClearSelfAttrReq', reach: at(1, BLAZEFOX, 3), press: taps('btnDiamonds') },
  release: { request: 'Bag.MsgSellReq', reach: steps(roster, taps('Release', 'Pick the weakest')), press: taps('btnRelease') },
  rebirth: { request: 'Card.MsgCardRebornReq', reach: steps(roster, taps('Release', 'Rebirth')), press: taps('ordinary') },
  awakening: { request: 'Card.MsgCardAwakenReq', reach: steps(at(3, GRANDLEEK, 1), () => pick(0, 1)), press: taps('btnPay') },
  injection: { request: 'Card.MsgCardRankReq', reach: at(3, BLAZEFOX, 2), press: steps(() => pick(0), taps('btnPay')) },
  evolution: { request: 'Card.MsgEvolutionReq', reach: at(4, TIDEFIN, 0), press: taps('btnPay', 'OK') },
  'giant form': { request: 'Card.MsgCardBiggerReq', reach: steps(at(4, GRANDLEEK, 1), taps('Guard')), press: taps('btnPay') },
  'a book': { request: 'Card.MsgHugeSkillBookPutReq', reach: steps(at(2, BLAZEFOX, 3), taps('Book')), press: taps('Equip') },
  forgetting: { request: 'Card.MsgCardBiggerForgetReq', reach: at(4, BLAZEFOX, 1), press: taps('Forget', 'OK') },
}

describe.each(Object.entries(PURCHASES))('%s', (_, { request, reach, press }) => {
  test('a refusal shows no success and locks nothing; while an answer is late nothing more is asked', async () => {
    await reach()
    spoil(request, 'refused')
    await press()
    await seconds(1)
    expect(result()).toBeUndefined()

    // What is chosen stays.
    setGrowth(player, THUNDERHARE, {})
    spoil(request, 'late')
    await press()
    await seconds(1)
    if (result()) await tap('Tap to close')
    await press()
    await seconds(1)
    await answer()
    expect(asked(request)).toHaveLength(2)
  })
})

// biome-ignore format: a table
test.each<[Purchase['request'], tab: number, slot: number, sub: number, ...buttons: string[]]>([
  ['Card.MsgCardUpLvReq', 1, BLAZEFOX, 0, 'btn_upgrade1'],
  ['Card.MsgClearSelfAttrReq', 1, BLAZEFOX, 3, 'btnDiamonds'],
  ['Card.MsgCardUpStarReq', 3, GRANDLEEK, 0, 'togMakeUp', 'btnPay', 'OK'],
])('%s is not asked for again by a screen that is opened anew before the answer', async (request, tab, slot, sub, ...buttons) => {
  await play('veteran')
  slow(6)
  for (const _ of [1, 2]) {
    await taps('Creatures', `tab${tab}`, `slot${slot}`, `subTab${sub}`, ...buttons)()
    await seconds(1)
    await closeAll()
  }
  await seconds(12)
  expect(asked(request)).toHaveLength(1)
  await taps('Creatures', `tab${tab}`, `slot${slot}`, `subTab${sub}`, ...buttons)()
  expect(asked(request)).toHaveLength(2)
})

test('who has closed the screen just before the answer can ask for the same again after it', async () => {
  await play('veteran')
  slow(6)
  const train = taps('Creatures', 'tab1', `slot${BLAZEFOX}`, 'subTab0', 'btn_upgrade1')
  await train()
  await seconds(5)
  await closeAll()
  await seconds(2)
  await train()
  expect(asked('Card.MsgCardUpLvReq')).toHaveLength(2)
})

test('a level is paid for once by who looks at another creature before the answer', async () => {
  await openTab('tab1', BLAZEFOX)
  slow(6)
  await taps('+1 level', `slot${TIDEFIN}`, `slot${BLAZEFOX}`, '+1 level')()
  await seconds(10)
  expect(asked('Card.MsgCardUpLvReq')).toHaveLength(1)
})

test('a success whose request was lost is taken back with the new connection', async () => {
  await at(3, GRANDLEEK, 0)()
  spoil('Card.MsgCardUpStarReq', 'lost')
  await taps('btnPay', 'OK')()
  await sees('A new star!')
  await reconnect()
  await seesNo('A new star!')
})

test('what the server did before the line broke shows after the new connection', async () => {
  const lose = async (request: Parameters<typeof spoil>[0], step: () => Promise<unknown>) => {
    spoil(request, 'unanswered')
    await step()
    await reconnect()
  }
  await openTab('tab1', BLAZEFOX)
  await lose('Card.MsgCardUpLvReq', taps('+1 level'))
  await sees(inside('slot0', '41'))
  await tap('tab0')
  const nature = () => textOf(inside('ndLower', 'txtNature'))
  const before = nature()
  await tap('btnNature')
  await lose('Card.MsgClearCharacterReq', taps('Reroll', 'OK'))
  await tap(inside('elves_system_washs_sys', 'btnBack'))
  expect(nature()).not.toBe(before)
  await tap('btnRoster')
  await lose('CardTeam.MsgReplaceCardReq', () => drag('cell0', 'area1'))
  await sees(inside('slot1', '20'))
})

test('a doubled answer removes the fodder once', async () => {
  await at(3, GRANDLEEK, 1)()
  await pick(0, 1)
  spoil('Card.MsgCardAwakenReq', 'doubled')
  await taps('btnPay', 'Awakened!')()
  await sees('Awakening 2', '(25/100)')
})

test('room is not bought at a price that a late answer has raised', async () => {
  await roster()
  spoil('Bag.MsgBuyGridReq', 'late')
  await taps('btnRoom', 'OK', 'btnRoom')()
  await answer()
  await tap('OK')
  await sees('Slots 27/110')
  expect(asked('Bag.MsgBuyGridReq')).toHaveLength(1)
})

test('the window that raises a book ends with a late answer, and raises it once', async () => {
  await at(2, BLAZEFOX, 3)()
  await taps('Book', 'Equip')()
  await tap(inside('bookSkills', 'Upgrade'))
  spoil('Bag.MsgUpLevelReq', 'late')
  await tap(inside('elves_system_skill_huge_skill_upgrade_pop', 'Upgrade'), { times: 2 })
  await answer()
  await seesNo('elves_system_skill_huge_skill_upgrade_pop')
  await sees(inside('bookSkills', 'Lv.2'))
  expect(asked('Bag.MsgUpLevelReq')).toHaveLength(1)
})

test('a new trainer can open every tab, and is told what a step lacks', async () => {
  await play('new')
  await command('setrolelv 42')
  await taps('Creatures', 'tab0', 'btnNature', 'Reroll', 'OK')()
  await seconds(6)
  await tap(inside('elves_system_washs_sys', 'btnBack'))
  for (const [tab, subs] of [
    [1, 4],
    [2, 4],
    [3, 3],
    [4, 2],
  ] as const) {
    await tap(`tab${tab}`)
    for (let sub = 0; sub < subs; sub++) await subTab(sub)
  }
  await taps('tab3', 'subTab1', 'ndFodder')()
  await told('You have no spare copy or stand-in for it')
})

test('on a slow line one creature can be locked right after another', async () => {
  await roster()
  slow(3)
  for (const step of ['cell0', 'btnLock', 'cell1', 'btnLock']) await tap(step)
  expect(asked('Bag.MsgLockReq')).toHaveLength(2)
})
