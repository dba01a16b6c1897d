import type { Player } from '../../player'
import { addCreature } from '../elves/roster'
import { card } from '../elves/species'
import { give } from '../item/bag'
import { passStages } from '../stages/stages'
import { changeRole, createRole, roleOf } from './role'

/** Makes a trainer who has come far: level 42, all creatures, stage 60, and money. */
export function makeVeteran(player: Player, name: string) {
  if (roleOf(player).roleId > 0) return
  createRole(player, name, 2)
  changeRole(player, { lv: 42, vip: 5, viplv: 5, trainerlv: 2, lastfield: 10001 })
  for (const species of Object.keys(card)) addCreature(player, Number(species), 40)
  passStages(player, 60)
  for (const [id, count] of [
    [1, 20_000],
    [2, 5_000_000],
    [6022, 500],
    [6034, 300],
    [6035, 200],
    [6036, 100],
    [6051, 99],
    ...[8102, 8103, 8204, 8205, 8206, 8301, 8302, 6062, 6081].map((id) => [id, 1] as const),
  ] as const)
    give(player, id, count)
}
