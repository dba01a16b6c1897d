import type { Scene } from '../../../src/protocol'
import { allPlayers, type Player } from '../../player'
import { tables } from '../../tables'
import { roleOf } from '../role/role'

export const ENTER = 1
export const LEAVE = 2
export const MOVE = 3

/** The players of a server who stand in a scene with a client at hand. */
export const audience = (server: number, sceneId: number) =>
  allPlayers().filter(
    (player) => player.online && player.server === server && roleOf(player).scene?.id === sceneId,
  )

/** Groups of `map`: the homeland with its nursery, and a guild's camp and wilds. */
const OWN = [161, 171]
const GUILDS = [301, 302]

/** In a homeland everybody is alone, and in a guild's places among its members. */
export function meet(one: Player, other: Player, sceneId: number) {
  const { group = 0 } = tables.map[sceneId] ?? {}
  const together = !GUILDS.includes(group) || roleOf(one).aid === roleOf(other).aid
  return one !== other && together && !OWN.includes(group)
}

export function placeOf(player: Player): Scene.SceneRole {
  const { roleId, scene } = roleOf(player)
  return { roleId, x: scene?.x ?? 0, y: scene?.y ?? 0, follow: [] }
}

/** Tells the others in the player's scene what the player does. */
export function tellOthers(player: Player, opt: number) {
  const sceneId = roleOf(player).scene?.id
  if (!sceneId) return
  const list = [{ opt, sceneId, role: placeOf(player) }]
  for (const other of audience(player.server, sceneId))
    if (opt === LEAVE ? other !== player : meet(player, other, sceneId))
      other.send('Scene.MsgRoleStateUpdate', { list })
}

/** The others ask for the look of who has just come. */
export function reappear(player: Player) {
  tellOthers(player, LEAVE)
  tellOthers(player, ENTER)
}
