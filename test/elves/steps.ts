import { onTestFinished, vi } from 'vitest'
import { type Grown, track } from '../../sandbox/features/elves/creature'
import { creaturesOf, grow } from '../../sandbox/features/elves/roster'
import { charge, held } from '../../sandbox/features/item/goods'
import type { Player } from '../../sandbox/player'
import { rewards } from '../../sandbox/rewards'
import type { Messages } from '../../src/protocol'
import { cell, expectError, inside, play, player, seconds, seesNo, tap, texts, until } from '../play'

/** The veteran's first team by slots. */
export const [BLAZEFOX, TIDEFIN, GRANDLEEK, THUNDERHARE, SHINEMOTH, NIGHTDRAKE] = [0, 1, 2, 3, 4, 5]
export const [STAR_TAB, EVOLUTION_TAB] = ['tab3', 'tab4']

export const member = (slot: number, owner: Player = player) => creaturesOf(owner)[slot]!

/** Sets growth values of a member of the team, and tells the client. */
export function setGrowth(owner: Player, slot: number, grown: Grown): void {
  const creature = member(slot, owner)
  grow(owner, creature, () => {
    for (const [type, values] of Object.entries(grown)) {
      const [value = 0, exp = 0] = [values].flat()
      Object.assign(track(creature, Number(type)), { value, exp })
    }
  })
}

/** Leaves the player so many of an item or a currency. */
export const leave = (owner: Player, id: number, count: number) =>
  charge(owner, rewards([id, held(owner, id) - count]))

export async function openTab(tab: string, slot: number, prepare: (owner: Player) => void = () => {}) {
  await play('veteran', { prepare })
  await tap('Creatures')
  await tap(tab)
  await tap(`slot${slot}`)
}

export const subTab = (at: number) => tap(`subTab${at}`)

/** Opens the choice of fodder, taps these of its cells and closes it. */
export async function pick(...cells: number[]): Promise<void> {
  await tap('ndFodder')
  for (const at of cells) await tap(cell('offers', at))
  await tap('Done')
}

/** Waits for a result view and taps it away. */
export async function dismiss(title: string): Promise<void> {
  await until(title, 5)
  // What has just come takes no tap.
  await seconds(0.3)
  await tap(title)
  await seesNo(title)
}

/** The basic attributes that the tiles promise. */
export const promised = () =>
  texts(inside('ndLower', 'stats'))
    .filter((_, at) => at % 3 === 2)
    .map(Number)

export const statsOf = (slot: number) =>
  member(slot)
    .attrList.slice(0, 6)
    .map(({ value }) => value)

/** Until the test ends, the world leaves out these answers: its news tell enough. */
export function withhold(...answers: (keyof Messages)[]): void {
  const { send } = player
  const sending = vi.spyOn(player, 'send').mockImplementation((...told) => {
    if (!answers.includes(told[0])) send.apply(player, told)
  })
  onTestFinished(() => sending.mockRestore())
  for (const answer of answers) expectError(`not with ${answer}`)
}
