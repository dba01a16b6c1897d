import type { Scene } from '../../../src/protocol'
import { allPlayers, type Player } from '../../player'
import { roleOf } from '../role/role'

export const ENTER = 1
export const LEAVE = 2
export const MOVE = 3

/** The players of a server who stand in a scene with a client at hand. */
export const audience = (server: number, sceneId: number) =>
  allPlayers().filter(
    (player) => player.online && player.server === server && roleOf(player).scene?.id === sceneId,
  )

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
    if (other !== player) other.send('Scene.MsgRoleStateUpdate', { list })
}
