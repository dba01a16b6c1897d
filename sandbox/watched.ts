import { type Player, state } from './player'

/** A record that the client asks for once, and of whose changes it then hears. */
export function watched<Record>(
  read: (player: Player) => Record,
  push: (player: Player, record: Record, before: Record) => void,
) {
  const toldOf = state((): { record?: Record } => ({}))
  return {
    /** For the answer to the client's request. */
    asked(player: Player): Record {
      const record = read(player)
      toldOf(player).record = record
      return record
    },
    settled(player: Player) {
      const before = toldOf(player).record
      if (!before) return
      const record = read(player)
      toldOf(player).record = record
      if (differ(record, before)) push(player, record, before)
    },
  }
}

export const differ = (a: unknown, b: unknown) => JSON.stringify(a) !== JSON.stringify(b)
