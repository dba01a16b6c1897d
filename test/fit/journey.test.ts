/*
 * Plays the fusion of three creatures into one, starting each test in the fusion window. The
 * player taps a slot, chooses a candidate for it and fuses once all are filled; the new creature
 * is then presented in a reward window. It must appear exactly once, whether the answer is late or
 * lost, the window is closed, or the gain is also told of by another message.
 */
import { beforeEach, expect, test } from 'vitest'
import { track } from '../../sandbox/features/elves/creature'
import { creaturesOf, grow } from '../../sandbox/features/elves/roster'
import { Growth } from '../../src/rules/growth'
import {
  answer,
  asked,
  cell,
  closeAll,
  count,
  entries,
  inside,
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
  until,
} from '../play'

const owned = (species: number) => creaturesOf(player).filter(({ id }) => id === species).length
const slot = (at: number) => inside(cell('slots', at), 'head')

beforeEach(async () => {
  await play('veteran')
  await tap('Field')
  await until('Fusion')
  await tap('Fusion')
})

test('two of a kind fill two slots, a weak one is raised on the way, and all become one', async () => {
  const before = [1041, 1051, 1111].map(owned)
  await picture('recipe')
  await tap(slot(0))
  await tap(inside(cell('candidates', 0), 'Choose'))
  await tap('Fuse')
  await told('Fill every slot first')
  await tap(slot(1))
  await sees('Choose')
  // The creature in the first slot is no longer offered for the second, so it cannot be used
  // twice.
  expect(entries('candidates')).toBe(1)
  await tap('Choose')

  await tap(slot(2))
  await picture('too weak')
  await tap(inside(cell('candidates', 0), 'Raise it'))
  await tap('+1 level')
  await tap(inside('elves_system_sys', 'btnBack'))
  // The level is raised in another window. Back here the candidate must show its new level, as it
  // can be chosen only now.
  await sees('2/2')
  await picture('raised')
  await tap('Choose')
  await picture('filled')

  spoil('Card.MsgElfBodyReq', 'refused')
  await tap('Fuse')
  await seesNo('common_reward_sys')
  await tap('Fuse')
  await sees(inside('common_reward_sys', 'Clangbeetle'))
  await picture('fused')
  // The second request is the one after the refusal. Three different uids show that the slots were
  // kept and no creature fills two of them.
  expect(new Set(asked('Card.MsgElfBodyReq')[1]!.uidList).size).toBe(3)
  // Two of 1041 and one of 1051 are used up, and one 1111 is gained.
  expect([1041, 1051, 1111].map((species, at) => owned(species) - before[at]!)).toEqual([-2, -1, 1])
})

/** Fills the slots of the first recipe. */
async function fill() {
  const weak = creaturesOf(player).find(({ id }) => id === 1051)!
  grow(player, weak, () => {
    // Raises the weak creature in the sandbox, so that its candidate offers "Choose" instead of
    // "Raise it".
    track(weak, Growth.LEVEL).value = 2
  })
  for (const at of [0, 1, 2]) {
    await tap(slot(at))
    await tap(inside(cell('candidates', 0), 'Choose'))
  }
}

test('a fusion whose answer is lost is made once, and shown after the reconnect', async () => {
  await fill()
  spoil('Card.MsgElfBodyReq', 'unanswered')
  await tap('Fuse')
  await reconnect()
  await sees(inside('common_reward_sys', 'Clangbeetle'))
  // The creatures in the slots are gone after the fusion, so the slots must be empty again
  // although the answer never came.
  for (const at of [0, 1, 2]) await sees(inside(cell('slots', at), 'ndAdd'))
  expect(asked('Card.MsgElfBodyReq')).toHaveLength(1)
})

test('who leaves before the answer still meets the new creature', async () => {
  await fill()
  spoil('Card.MsgElfBodyReq', 'late')
  await tap('Fuse')
  // The answer arrives with the fusion window closed, so the presentation cannot depend on that
  // window.
  await closeAll()
  await answer()
  await sees(inside('common_reward_sys', 'Clangbeetle'))
})

test('a new creature that is also told of as a gain is met once', async () => {
  await fill()
  spoil('Card.MsgElfBodyReq', 'late')
  await tap('Fuse')
  // The gain is told before the answer, and both name the same creature. After the first
  // presentation is closed, a second must not follow.
  player.send('Bag.MsgRewardUpdate', { list: [{ id: 1111, count: 1 }] })
  await sees(inside('common_reward_sys', 'Clangbeetle'))
  await answer()
  await tap('Tap to close')
  await seconds(1)
  await seesNo('common_reward_sys')
})

test('another recipe empties the slots; a species that is not owned shows its needs', async () => {
  await sees(inside('stage', 'Clangbeetle'))
  await tap(slot(0))
  await tap(inside(cell('candidates', 0), 'Choose'))
  await tap(inside(cell('recipes', 1), 'head'))
  // The chosen creature belonged to the first recipe and may not stay in a slot of the second.
  await sees(inside(cell('slots', 0), 'ndAdd'))
  await seesNo(inside('stage', 'Clangbeetle'))
  expect([0, 1].map((at) => count(inside(cell('recipes', at), 'ndSelect')))).toEqual([0, 1])
  await tap(slot(1))
  await sees('fit_desc_unit', 'Potential', '40')
  await picture('needs')
})
