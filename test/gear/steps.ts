import { creaturesOf } from '../../sandbox/features/elves/roster'
import { type Bag, bags } from '../../sandbox/features/item/bag'
import type { Player } from '../../sandbox/player'
import { ScrollView } from '../../src/core/component/scroll_view'
import { cell, inside, nodeOf, play, player, scrollTo, sees, tap } from '../play'

/** The veteran's creatures in their order: the first team, the second, those in none. */
export const [BLAZEFOX, TIDEFIN, THUNDERHARE, SECOND_LEADER, IDLE] = [0, 1, 3, 6, 9]
export const creature = (at: number, owner: Player = player) => creaturesOf(owner)[at]!

const firstOf = (bag: Bag) => (id: number) => bag.of(player).find((entry) => entry.id === id)!
export const piece = firstOf(bags.mapBag)
export const stone = firstOf(bags.stoneBag)

/** From the creature screen, for the first creature of the first team. */
export async function openGear(door: 'gear' | 'Stones', prepare: (owner: Player) => void = () => {}) {
  await play('veteran', { prepare })
  await tap('Creatures')
  await tap('tab0')
  await tap(door)
  await sees(door === 'gear' ? 'Creature gear' : 'Power stones')
}

type Listed = { gear?: { id: number }; cfg?: { id: number } }

/** The items in a list of gear, also those out of sight. */
export function idsIn(list: string): number[] {
  const listed: readonly Listed[] = Reflect.get(nodeOf(list).getComponent(ScrollView)!, '_dataList')
  return listed.map(({ gear, cfg }) => (gear ?? cfg)!.id)
}

/** Taps the first entry of an item in a list. */
export async function tapItem(list: string, id: number) {
  const target = cell(list, idsIn(list).indexOf(id))
  await scrollTo(target)
  await tap(target)
}

export const slot = (view: string, at: number) => inside(view, `slot${at}`)
