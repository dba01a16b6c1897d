import { dayToSec } from '../../global'
import { type AccountRole, type Server, type ServerList, ServerState } from './navigation'

/** The list with what is missing; some services send numbers as texts. A server whose time has come is open. */
export const readServers = (
  { white, serverlist, accounlist }: Partial<ServerList>,
  now: number,
): ServerList => ({
  white: Number(white) || 0,
  serverlist: (serverlist ?? []).map((server) => {
    const { state, ...ids } = numbers(server, 'id', 'servid', 'state')
    return { ...server, ...ids, state: state > 0 && state <= now ? ServerState.smooth : state }
  }),
  accounlist: (accounlist ?? []).map((role) =>
    numbers(role, 'serverid', 'roleid', 'lastlogin', 'lastlogout'),
  ),
})

const numbers = <Key extends string>(record: Record<Key, unknown>, ...keys: Key[]) =>
  Object.fromEntries(keys.map((key) => [key, Number(record[key]) || 0])) as Record<Key, number>

/** Open servers have a state below this; the others tell when they open. */
const SCHEDULED = 3

const greatest = (servers: Server[]): Server | undefined =>
  servers.reduce<Server | undefined>(
    (best, one) => (best && best.servid >= one.servid ? best : one),
    undefined,
  )

/** The open server with the greatest number; while none is open, the one that opens last. */
export function newestServer(servers: Server[]): Server | undefined {
  const open = servers.filter(({ state }) => state < SCHEDULED)
  return greatest(open.length ? open : servers)
}

/** Nobody of the account has played for so many days. */
export function longAway(roles: AccountRole[], days: number, now: number): boolean {
  const last = Math.max(0, ...roles.map(({ lastlogout }) => Math.floor(lastlogout) || 0))
  return last === 0 || now - last > dayToSec(days)
}

export type Refusal = 'scheduled' | 'maintenance' | 'full'

/** Why the server may not be entered; nothing when it may. */
export function whyNot(
  { id, state }: Server,
  { white, home, notLimited }: { white: boolean; home: number[]; notLimited: boolean },
): Refusal | undefined {
  if (white) return undefined
  if (state > 0) return 'scheduled'
  if (state === ServerState.maintenance) return 'maintenance'
  if (state === ServerState.full && !home.includes(id) && !notLimited) return 'full'
  return undefined
}
