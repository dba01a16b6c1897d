import { enrol, guildOf, MEMBER, memberIn, newMember, release } from '../../sandbox/features/guild/guilds'
import { roleOf } from '../../sandbox/features/role/role'
import { makeVeteran } from '../../sandbox/features/role/veteran'
import { another, player } from '../play'

/** Another player leaves a guild of her own for that of the player. */
export function guildmate(name: string, position = MEMBER) {
  const mate = another(name, makeVeteran)
  const { roleId } = roleOf(mate.player)
  const own = guildOf(mate.player)!
  release(own, memberIn(own, roleId)!)
  enrol(guildOf(player)!, newMember(roleId, position))
  return mate
}
