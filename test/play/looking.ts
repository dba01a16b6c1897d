import { expect } from 'vitest'
import { type Component, type ComponentClass, type Node, stage } from '#engine'
import type { Messages } from '../../src/protocol'
import { TICK } from './acts'
import type { Reason } from './film'
import { isNoise } from './noise'
import {
  finderOf,
  inFront,
  isInView,
  listsNamed,
  seen,
  type Target,
  textOn,
  textsIn,
  viewRoots,
  views,
} from './screen'
import { fail, film, pass, tipsGiven, wait, wire, word } from './session'
import type { Name, Wire } from './wire'

const says = (target: Target) => finderOf(target).says

/** Waits until all of them are seen at once. */
export const sees = word(async (...targets: [Target, ...Target[]]) => {
  const missing = () => targets.filter((target) => !seen(target).length)
  await wait(
    () => !missing().length,
    () => `The player does not see ${missing().map(says).join(', ')}`,
  )
})

/** Waits until none of them is seen. */
export const seesNo = word(async (...targets: [Target, ...Target[]]) => {
  const there = () => targets.filter((target) => seen(target).length)
  await wait(
    () => !there().length,
    () => `The player still sees ${there().map(says).join(', ')}`,
  )
})

/** Waits for a tip that no earlier `told` has taken. */
export const told = word(async (tip: string | RegExp) => {
  const fits = (given: string) => (typeof tip === 'string' ? given === tip : tip.test(given))
  await wait(
    () => tipsGiven.some(fits),
    () => `The player was not told ${says(tip)}`,
  )
  tipsGiven.splice(tipsGiven.findIndex(fits), 1)
})

/** Lets time pass until something is so, or a target is seen: for what takes long, such as a battle. */
export const until = word(async (what: Target | (() => unknown), seconds: number = 120) => {
  await wait(
    typeof what === 'function' ? what : () => seen(what).length > 0,
    () => `It never came to ${typeof what === 'function' ? what : says(what)}`,
    seconds,
  )
})

// What is so now

/** The tips of this test that no `told` has taken. */
export const tips = () => [...tipsGiven]

export const count = (target: Target) => seen(target).length

/** The first that is seen, in the topmost view that has one. */
export function nodeOf(target: Target): Node {
  const found = seen(target)
  const top = viewRoots().findLast((root) => found.some((node) => node === root || root.holds(node)))
  return (
    found.find((node) => !top || node === top || top.holds(node)) ??
    fail(`The player does not see ${says(target)}`)
  )
}

/** The texts within a target in reading order, or all that are seen. */
export const texts = (within?: Target) =>
  within ? textsIn(nodeOf(within)) : inFront().filter(isInView).map(textOn).filter(Boolean)

export const textOf = (target: Target) => texts(target).join(' ')

/** The topmost component of that class that is shown. */
export function shown<T extends Component>(type: ComponentClass<T>): T {
  const node = inFront().findLast((each) => each.getComponent(type))
  return node?.getComponent(type) ?? fail(`No ${type.name} is shown`)
}

/** The topmost list, named by its node or by the layout of its cells. */
export const listNamed = (name: string) => listsNamed(name).at(-1) ?? fail(`No list is called "${name}"`)

/** How many entries a list has, in view or not. */
export const entries = (list: string) => listNamed(list).getItemLength()

/** The texts of each cell in view. */
export function rows(name: string): string[][] {
  const list = listNamed(name)
  return Array.from({ length: list.getItemLength() }, (_, index) => list.getItem(index) ?? [])
    .flat()
    .filter(isInView)
    .map(textsIn)
}

const records = <N extends Name>(messages: Wire['asked'], wanted: N) =>
  messages
    .filter((message) => message.name === wanted && !isNoise(message))
    .map(({ record }) => record as Messages[N])

/** The requests of that name that the client has sent in this test. */
export const asked = <N extends Name>(name: N) => records(wire.asked, name)

/** The messages of that name that have reached it. */
export const heard = <N extends Name>(name: N) =>
  records(
    wire.heard.filter((message) => !isNoise(message)),
    name,
  )

// Pictures

export function shoot(caption: string, reason: Reason = 'marked'): void {
  const test = expect.getState().currentTestName?.split(' > ').at(-1) ?? ''
  film?.shoot({ caption, test, views: views() }, reason)
}

/** What is celebrated has only just come: there is still room where the player will read that a tap closes it. */
const awaitsHint = () =>
  !!stage.scene.find(
    ({ name, activeInHierarchy, opacity }) => name === 'closeHint' && activeInHierarchy && !opacity,
  )

/** Marks a screen for `npm run pictures`, once it has had the time to come to rest. */
export const picture = word(async (caption: string = '', after: number = 0.5) => {
  await pass(after)
  while (film && after && awaitsHint()) await pass(TICK)
  shoot(caption)
})
