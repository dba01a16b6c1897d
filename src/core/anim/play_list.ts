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
  let playing: TrackEntry | undefined

  const started = (entry: TrackEntry | undefined) => {
    const { start } = movements[at]!
    playing = entry
    if (start && entry) node.emit(start, entry)
  }
  const begin = () => {
    const { name, loop } = movements[0]!
    at = 0
    started(skeleton.queue(name, loop, TRACK, delay))
  }
  node.on('movement-passed', (entry) => {
    if (entry !== playing) return
    const { end } = movements[at]!
    if (end) node.emit(end, entry)
    at += 1
    const next = movements[at]
    if (next) {
      started(skeleton.play(next.name, next.loop, TRACK))
      return
    }
    begin()
    passed()
  })
  begin()
  return true
}
