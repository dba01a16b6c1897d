import type { SpriteFrame } from '#engine'
import { ServerState } from '../../mgrs/login_mgr/navigation'
import { skinAtlas } from '../../skin/atlas'

const LAMPS: Record<number, string> = {
  [ServerState.busy]: 'server-busy',
  [ServerState.full]: 'server-full',
  [ServerState.smooth]: 'server-new',
  [ServerState.maintenance]: 'server-closed',
}

/** The lamp beside a server's name; `other` is for servers in no special state. */
export function serverLamp(state: number, other: 'busy' | 'new'): SpriteFrame | null {
  return skinAtlas.getSpriteFrame(LAMPS[Math.floor(state)] ?? `server-${other}`)
}
