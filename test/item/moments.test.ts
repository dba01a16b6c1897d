/*
 * Plays the scenes in which rewards, new friends and evolutions are revealed, and compares
 * pictures and texts at chosen moments. Each test loads the veteran's state, opens one view with
 * its data and then moves on by waiting or tapping. The order of the steps matters, since a tap
 * during the reveal skips it while a later one closes the view.
 */
import { expect, test } from 'vitest'
import { inside, picture, play, seconds, sees, seesNo, show, tap, tapOutside, until, views } from '../play'

const LAMPFOX = 1012
const [STAG, DRAKE, PEBBLE, MOTH] = [1091, 1083, 1051, 1073]
const [DIAMONDS, COINS, FRIEND_POINTS, TICKET] = [1, 2, 7, 8057]
const REWARDS = 'common_reward_sys'

const one = (id: number, count = 1) => ({ id, count })

/** Faster than anybody can see what the first tap has brought. */
const tapTwice = () => tap(inside(REWARDS, 'maskNode'), { times: 2, apart: 0.1, force: true })

test('a new friend comes out of what was shut; the first tap brings it at once, the next one closes', async () => {
  await play('veteran')
  // With shut the friend is hidden at first, so its name may not be seen before the first tap.
  await show(REWARDS, { data: [one(STAG)], shut: true })
  await picture('shut', 0)
  await picture('light', 0.4)
  await seesNo('Grovestag')
  // The second tap follows so quickly that it must not close what the first has just revealed; the
  // next line still expects the view.
  await tapTwice()
  await sees('A new friend!', 'Grovestag', 'Leaf')
  await picture('a new friend')
  await tapOutside()
  expect(views()).not.toContain(REWARDS)
})

test('prizes come one after the other, and then stand together', async () => {
  await play('veteran')
  const things = [one(DIAMONDS, 50), one(COINS, 5000), one(TICKET, 3), one(FRIEND_POINTS, 20)]
  const creatures = [STAG, PEBBLE, DRAKE, MOTH].map((id) => one(id))
  // Ten entries: one thing, four creatures, the three other things, and then coins and tickets a
  // second time. Creatures and things are mixed so that both kinds of reveal follow each other.
  const data = [things[0]!, ...creatures, ...things.slice(1), one(COINS, 500), one(TICKET)]
  await show(REWARDS, { data })
  await picture('the second', 0.1)
  // The heading belongs to the final state where all prizes stand together, so it must be missing
  // while they still come singly.
  await seesNo('Rewards!')
  await seconds(3.5)
  await sees('Rewards!', 'Grovestag', 'Nightdrake', 'Pebblin', 'Dawnmoth', 'x5000')
  await picture('all ten')
  await tapOutside()
  expect(views()).not.toContain(REWARDS)
  // Four, four and two things make ten again, this time without a creature.
  await show(REWARDS, { data: [...things, ...things, ...things.slice(2)] })
  await tapTwice()
  await sees('Rewards!', 'x50')
  await picture('only things')
  await tapOutside()
  await show(REWARDS, { data: [one(TICKET, 3)] })
  await seconds(0.4)
  // A tap this early leaves the view open even though there is just one thing to show; the later
  // tap outside closes it.
  await tap(inside(REWARDS, 'maskNode'), { force: true })
  expect(views()).toContain(REWARDS)
  await picture('a single thing')
  await tapOutside()
  expect(views()).not.toContain(REWARDS)
})

test.each([
  ['a single thing', 'common_get_sys', { itemList: [one(TICKET)] }],
  ['a new friend', REWARDS, { data: [one(STAG)] }],
  ['several prizes', REWARDS, { data: [one(STAG), one(TICKET), one(COINS)] }],
] as const)('"Tap to close" comes once a tap closes %s', async (_, view, prizes) => {
  await play('veteran')
  await show(view, prizes)
  // The hint is a promise: as soon as it can be read, a single tap has to close the view. If it
  // came too early, the tap below would leave the view open.
  await until('Tap to close', 5)
  await tap('Tap to close', { force: true })
  expect(views()).toEqual([])
})

test('one species turns into another, whose old form stays as a shadow', async () => {
  await play('veteran')
  await show('elves_system_elvesStar_pop', { uid: 0, type: 2, lv: 9, direction: 0, cardId: LAMPFOX })
  await picture('the old form', 0)
  // Neither the heading nor the new name may be given away before the flash.
  await seesNo('Evolved!', 'Blazefox')
  await picture('light', 0.3)
  await picture('the flash', 0.3)
  // Both names are expected now, as the old form stays beside the new one.
  await sees('Evolved!', 'Blazefox', 'Lampfox')
  await picture('the new form', 1)
})
