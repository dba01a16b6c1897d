import { test } from 'vitest'
import { changeRole } from '../../sandbox/features/role/role'
import { npc, open, play, scrollTo, sees, tap, tapOutside, until, walkTo } from '../play'

const [DAILY_TAB, CHALLENGE_TAB] = [85, 118]

test.each([
  ['Brannock Trial', CHALLENGE_TAB, 'Find a match'],
  ['Bicycle race', DAILY_TAB, 'Enter the race'],
])('the hub’s card "%s" leads into its mode', async (card, tab, button) => {
  await play('veteran')
  await open(tab)
  await scrollTo(card)
  await tap(card)
  await sees(button)
})

test('the hub’s card names the rank that a trainer lacks', async () => {
  await play('veteran', { prepare: (player) => changeRole(player, { trainerlv: 1 }) })
  await open(CHALLENGE_TAB)
  await scrollTo('Brannock Trial')
  await scrollTo('Unlocks at trainer rank 2')
  await sees('Unlocks at trainer rank 2')
})

test.each([
  [1311301, /^Anyone can raise/, 'Find a match'],
  [1312201, /^The riders are/, 'Enter the race'],
])('person %i of the city leads into a mode', async (person, line, button) => {
  await play('veteran')
  await walkTo(npc(person))
  await tap(npc(person))
  await until(line)
  await tapOutside()
  await sees(button)
})
