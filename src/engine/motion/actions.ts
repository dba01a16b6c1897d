import type { Node } from '../scene/node'
import { type Easing, linear } from './easing'

/** Moves on by `dt` seconds. Answers a negative number while under way, then the seconds left over. */
export type Run = (dt: number) => number

/** A change of a node over time; it takes the node as it finds it when its turn comes. */
export type Action = (node: Node) => Run

const UNDER_WAY = -1
/** Sums of frame times fall short of round seconds by less than this. */
const GRAIN = 1e-6

/** The base of all changes that take time: `begin` answers what shows a share of the way. */
export function over(
  seconds: number,
  begin: (node: Node) => (share: number) => void,
  easing: Easing = linear,
): Action {
  return (node) => {
    const show = begin(node)
    let time = 0
    return (dt) => {
      time += dt
      if (time + GRAIN < seconds) {
        show(easing(time / seconds))
        return UNDER_WAY
      }
      show(1)
      return Math.max(0, time - seconds)
    }
  }
}

/** From the present values of some number fields to others. */
function to<K extends NumberField>(
  seconds: number,
  end: Partial<Record<K, number>>,
  easing?: Easing,
): Action {
  const fields = Object.keys(end) as K[]
  return over(
    seconds,
    (node) => {
      const start = fields.map((field) => node[field])
      return (share) => {
        for (let i = 0; i < fields.length; i++) {
          const field = fields[i]!
          node[field] = share === 1 ? end[field]! : start[i]! + (end[field]! - start[i]!) * share
        }
      }
    },
    easing,
  )
}

/** Adds a share in every frame, so several at once add up. */
function by<K extends NumberField>(
  seconds: number,
  way: Partial<Record<K, number>>,
  easing?: Easing,
): Action {
  const fields = Object.keys(way) as K[]
  return over(
    seconds,
    (node) => {
      let gone = 0
      return (share) => {
        for (const field of fields) node[field] += way[field]! * (share - gone)
        gone = share
      }
    },
    easing,
  )
}

type NumberField =
  'x' | 'y' | 'width' | 'height' | 'scaleX' | 'scaleY' | 'angle' | 'skewX' | 'skewY' | 'opacity'

export const moveTo = (seconds: number, x: number, y: number, easing?: Easing): Action =>
  to(seconds, { x, y }, easing)
export const moveBy = (seconds: number, x: number, y: number, easing?: Easing): Action =>
  by(seconds, { x, y }, easing)

/** Degrees, clockwise; the whole way, however many turns. */
export const rotateTo = (seconds: number, degrees: number, easing?: Easing): Action =>
  to(seconds, { angle: -degrees }, easing)
export const rotateBy = (seconds: number, degrees: number, easing?: Easing): Action =>
  by(seconds, { angle: -degrees }, easing)

export const scaleTo = (seconds: number, x: number, y = x, easing?: Easing): Action =>
  to(seconds, { scaleX: x, scaleY: y }, easing)
/** To a multiple of the present scale. */
export const scaleBy =
  (seconds: number, x: number, y = x, easing?: Easing): Action =>
  (node) =>
    scaleTo(seconds, node.scaleX * x, node.scaleY * y, easing)(node)

export const fadeTo = (seconds: number, opacity: number): Action => to(seconds, { opacity })
export const fadeIn = (seconds: number): Action => fadeTo(seconds, 255)
export const fadeOut = (seconds: number): Action => fadeTo(seconds, 0)

/** Vanishes and comes back so many times; hidden at the end. */
export const blink = (seconds: number, times: number): Action =>
  over(seconds, (node) => {
    const opacity = node.opacity
    return (share) => {
      node.opacity = share < 1 && (share * times) % 1 >= 0.5 ? opacity : 0
    }
  })

export const wait = (seconds: number): Action => over(seconds, () => () => {})

/** Acts at once, in its turn. */
export const call =
  (callback: (node: Node) => void): Action =>
  (node) =>
  (dt) => {
    callback(node)
    return dt
  }

export const place = (x: number, y: number): Action => call((node) => node.setPosition(x, y))

/** One after the other. */
export const sequence =
  (...actions: Action[]): Action =>
  (node) => {
    let next = 0
    let run: Run | undefined
    return (dt) => {
      let left = dt
      while (run || next < actions.length) {
        run ??= actions[next++]!(node)
        left = run(left)
        if (left < 0) return UNDER_WAY
        run = undefined
      }
      return left
    }
  }

/** Side by side; ends with the longest. */
export const together =
  (...actions: Action[]): Action =>
  (node) => {
    let runs = actions.map((action) => action(node))
    return (dt) => {
      let left = dt
      runs = runs.filter((run) => {
        const over = run(dt)
        if (over >= 0) left = Math.min(left, over)
        return over < 0
      })
      return runs.length ? UNDER_WAY : left
    }
  }

export const repeat =
  (times: number, action: Action): Action =>
  (node) => {
    let done = 0
    let run: Run | undefined
    return (dt) => {
      let left = dt
      while (done < times) {
        run ??= action(node)
        const before = left
        left = run(left)
        if (left < 0) return UNDER_WAY
        run = undefined
        done += 1
        // A round that takes no time waits for the next frame, or an endless one would never come back.
        if (left === before) return done < times ? UNDER_WAY : left
      }
      return left
    }
  }

export const forever = (action: Action): Action => repeat(Number.POSITIVE_INFINITY, action)
