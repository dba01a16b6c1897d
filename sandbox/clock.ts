import { tellFeatures } from './feature'

export const MINUTE = 60
export const HOUR = 3600
export const DAY = 86_400

/** Where a restarted clock begins, by the world's own time: noon of a Wednesday. */
const RESTART = Date.parse('2026-03-04T12:00:00Z')

interface Timer {
  due: number
  run(): void
}

// All in milliseconds.
let ahead = 0
let held: number | undefined
/** By their time; those of one time in the order in which they were set. */
let timers: Timer[] = []
let alarm: NodeJS.Timeout | undefined

/** Midnight of the world's first day, and of the last one that the features have heard of. */
let days: { first: number; told: number } | undefined

const time = () => held ?? Date.now() + ahead
const zone = () => clock.zone * HOUR

/** The world's time in seconds. Not for use at import. */
export const now = () => Math.floor(time() / 1000)

export const secondOfDay = (at = now()) => (at + zone()) % DAY
/** The midnight with which a day began. */
export const dayStart = (at = now()) => at - secondOfDay(at)
/** Sunday is 0. */
export const weekday = (at = now()) => new Date((at + zone()) * 1000).getUTCDay()
/** Monday, 00:00. */
export const weekStart = (at = now()) => dayStart(at) - ((weekday(at) + 6) % 7) * DAY

const calendar = () => (days ??= { first: dayStart(), told: dayStart() })

/** The midnight with which a day of the world begins; it was opened on day 0. */
export const startOfDay = (day: number) => calendar().first + day * DAY
/** The number of this day. */
export const today = () => (dayStart() - startOfDay(0)) / DAY

const nextMidnight = () => (calendar().told + DAY) * 1000
const nextEvent = () => Math.min(timers[0]?.due ?? Infinity, nextMidnight())

function moveTo(target: number) {
  if (held === undefined) ahead = target - Date.now()
  else held = target
}

function runDue() {
  while (nextEvent() <= time()) {
    if (nextEvent() === nextMidnight()) {
      calendar().told += DAY
      tellFeatures('newDay')
      continue
    }
    try {
      timers.shift()!.run()
    } catch (error) {
      console.error('A timer of the stand-in world fails:', error)
    }
  }
  wind()
}

function wind() {
  clearTimeout(alarm)
  if (held === undefined) alarm = setTimeout(runDue, nextEvent() - time()).unref()
}

/** Does something later, by the world's clock; what it returns calls that off. */
export function after(seconds: number, run: () => void): () => void {
  const timer = { due: time() + seconds * 1000, run }
  timers.splice(timers.findLastIndex(({ due }) => due <= timer.due) + 1, 0, timer)
  wind()
  return () => {
    timers = timers.filter((other) => other !== timer)
  }
}

/** Goes on in steps, each to the time that `next` names. */
function advance(seconds: number, next: () => number, arrived?: () => void) {
  const end = time() + seconds * 1000
  do {
    moveTo(Math.max(time(), Math.min(next(), end)))
    arrived?.()
    runDue()
  } while (time() < end)
}

/** The hands of the clock, for tests and the console. Only a restart turns them back. */
export const clock = {
  /** Hours by which the world lies east of Greenwich. It is set before anybody comes. */
  zone: 8,

  /** Keeps midnight coming; whoever opens a door to the world calls it. */
  wind,

  /** Lets time go by at once: every timer runs at its own time. */
  pass: (seconds: number) => advance(seconds, nextEvent),

  /** Jumps, with a stop at each midnight; timers run late, once for each stop. */
  skip: (seconds: number) => advance(seconds, nextMidnight, () => tellFeatures('clockSet')),

  /** Jumps on to the next such time of such a weekday, as in `set(0, '20:30')`. */
  set(day: number, at: string) {
    const [hours = 0, minutes = 0] = at.split(':').map(Number)
    const target = dayStart() + (day - weekday()) * DAY + hours * HOUR + minutes * MINUTE
    clock.skip((target - now() + 7 * DAY) % (7 * DAY))
  },

  /** The world begins anew on a Wednesday at noon, always the same one. */
  restart() {
    const noon = RESTART - zone() * 1000
    const shift = noon - time()
    for (const timer of timers) timer.due += shift
    moveTo(noon)
    days = undefined
    calendar()
    wind()
  },

  /** Restarts, and from then on moves only by hand. */
  hold() {
    held = time()
    clock.restart()
  },
}
