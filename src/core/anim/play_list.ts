import type { NodeEvents, Skeleton, TrackEntry } from '#engine'

/** Events that hand over a movement. */
type MovementSign = {
  [K in keyof NodeEvents]: NodeEvents[K] extends [entry: TrackEntry] ? K : never
}[keyof NodeEvents]

export interface ListedMovement {
  name: string
  loop?: boolean
  /** Events that the skeleton's node sends when the movement begins and ends. */
  start?: MovementSign
  end?: MovementSign
}

const TRACK = 1

/** Plays movements one after the other, again and again; `passed` comes after each round. False when there are none. */
export function playList(
  skeleton: Skeleton,
  list: readonly ListedMovement[],
  delay: number | undefined,
  passed: () => void,
): boolean {
  const movements = list.filter(({ name }) => skeleton.data?.movements.has(name))
  if (!movements.length) return false
  const { node } = skeleton
  let at = 0

  const tell = (sign: MovementSign | undefined, entry: TrackEntry | undefined) => {
    if (sign && entry) node.emit(sign, entry)
  }
  const begin = () => {
    const { name, loop, start } = movements[0]!
    at = 0
    tell(start, skeleton.queue(name, loop, TRACK, delay))
  }
  node.on('movement-passed', (entry) => {
    tell(movements[at]!.end, entry)
    const next = movements[at + 1]
    if (next) {
      at += 1
      tell(next.start, skeleton.play(next.name, next.loop, TRACK))
      return
    }
    begin()
    passed()
  })
  begin()
  return true
}
