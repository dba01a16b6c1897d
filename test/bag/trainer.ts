import { bags } from '../../sandbox/features/item/bag'
import { give, held } from '../../sandbox/features/item/goods'
import type { Player } from '../../sandbox/player'
import { heldOf } from '../../src/mgrs/code_base/items'
import { common_item_unit } from '../../src/view/item/common_item_unit'
import { count, nodeOf, play, player, seconds, tap, texts } from '../play'

/** What the world says that the player has. */
export const has = (id: number) => held(player, id)

/** What the client says. */
export { heldOf as counted }

/** The veteran at the bag, which holds only what he wears, what is `kept`, and what `prepare` adds. */
export async function atTheBag(kept: number[], prepare?: (player: Player) => void): Promise<void> {
  await play('veteran', {
    prepare(player) {
      for (const entry of [...bags.mapBag.of(player)])
        if (!entry.enter && !kept.includes(entry.id)) bags.mapBag.take(player, entry)
      prepare?.(player)
    },
  })
  await tap('Bag')
}

export const stock = (player: Player, id: number, count: number) => give(player, id, count - held(player, id))

/** What is said to be spent, where one notice follows the other. */
export async function spent(): Promise<string> {
  const said = new Set<string>()
  for (let waited = 0; waited < 8; waited++) {
    await seconds(0.4)
    if (count('main_consume_tips')) said.add(texts('main_consume_tips').join(' '))
  }
  return [...said].join(' ').trim()
}

/** Taps the first cell of an item in a part of the screen. */
export async function tapItem(id: number, within = 'pages'): Promise<void> {
  const found = nodeOf(within).find((node) => node.getComponent(common_item_unit)?._data?.item?.id === id)
  if (!found) throw new Error(`No cell of ${within} shows the item ${id}`)
  await tap(found)
}
