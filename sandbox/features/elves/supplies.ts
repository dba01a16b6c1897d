import type { Player } from '../../player'
import { tables } from '../../tables'
import type { Commands } from '../gm/commands'
import type { Goods } from '../item/goods'
import { addCreature } from './roster'
import { card } from './species'

export const goods: Goods = {
  creature: {
    is: (id) => id in tables.card,
    give(player, id, count) {
      for (let i = 0; i < count; i++) addCreature(player, id)
    },
  },
}

/** They come before all else that the veteran has, since other features build on them. */
export function veteranCreatures(player: Player) {
  for (const species of Object.keys(card)) addCreature(player, Number(species), 40)
}

export const commands: Commands = {
  addcard(player, id) {
    for (const species of Number(id) ? [id] : Object.keys(card)) addCreature(player, Number(species), 30)
  },
}
