import { vi } from 'vitest'
import { clock, now } from '../../sandbox/clock'
import { zqx } from '../../src/zqx'
import { type Acts, acts, TICK } from './acts'
import { Film } from './film'
import { describeScreen } from './screen'
import { navigation } from './servers'
import { turn, Wire } from './wire'

/** There while pictures are wanted. */
export const film = process.env.PICTURES ? new Film() : undefined

export function act<Name extends keyof Acts>(name: Name, ...args: Parameters<Acts[Name]>): unknown {
  film?.add(name, args)
  return Reflect.apply(acts[name], undefined, args)
}

export const wire = new Wire((what) => act('arrive', what))

/** The tips that the player was given and no `told` has asked for yet. */
export const tipsGiven: string[] = []

/** Until nothing is loading and nothing is on the wire. No time passes. */
export async function settle(): Promise<void> {
  for (let round = 0; round < 200; round++) {
    await vi.dynamicImportSettled()
    await turn()
    if (!(await wire.carry())) return
  }
  fail('Client and world never stop talking')
}

/** The player's device, whose clock follows the world's jumps. */
export const device = { ahead: 0 }

/** What can change at any time, so that each screen which has read it is drawn again: `STIR=1`. */
const STIRRED = process.env.STIR && ['roleInfo', 'bagInfo', 'countInfo', 'teamInfo']
const STIR_EVERY = 6

/** Time passes for both, in frames. */
export async function pass(seconds: number): Promise<void> {
  for (let left = Math.round(seconds / TICK); left > 0; left--) {
    vi.advanceTimersByTime(TICK * 1000)
    clock.pass(TICK)
    if (Math.abs(Date.now() / 1000 - device.ahead - now()) > 1)
      vi.setSystemTime((now() + device.ahead) * 1000)
    wire.pass(TICK)
    act('tick', Date.now())
    if (STIRRED && left % STIR_EVERY === 0 && zqx.Game?._loadFinish)
      zqx.NewStore.dispatchEvent('storeChanged', STIRRED)
    await settle()
  }
}

/** Seconds of the game that a word waits for what it needs. */
export const PATIENCE = 10
/** Answers for which it also waits on a slow line. */
const LATE_ANSWERS = 4

/** Lets time pass until something is so. */
export async function wait<T>(
  look: () => T | false | undefined,
  complaint: () => string,
  seconds = PATIENCE,
): Promise<T> {
  await settle()
  const patience = seconds + LATE_ANSWERS * (wire.delay + navigation.delay)
  for (let waited = 0; waited < patience; waited += TICK) {
    const found = look()
    if (found) return found
    await pass(TICK)
  }
  return look() || fail(`${complaint()} (waited ${patience} s)`)
}

const CHATTER = /MsgTick|Position|RoleStateUpdate|SceneLook/

export function fail(complaint: string): never {
  const last = (messages: Wire['asked']) =>
    messages
      .filter(({ name }) => !CHATTER.test(name))
      .slice(-6)
      .map(({ name, record }) => `\n  ${name} ${JSON.stringify(record).slice(0, 100)}`)
      .join('')
  const lines = [
    complaint,
    describeScreen(),
    `Tips: ${JSON.stringify(tipsGiven)}`,
    `Last asked:${last(wire.asked)}`,
    `Last heard:${last(wire.heard)}`,
  ]
  throw new Error(lines.join('\n'))
}

let speaking: Error | undefined

/** Throws when the last word has not ended. */
export function checkAwaited(): void {
  const running = speaking
  speaking = undefined
  if (running) throw Object.assign(running, { message: 'This word was not awaited' })
}

/** Makes a word of a test: it fails at the test's own line, and the client's chatter stays out of the report. */
export function word<Args extends unknown[], Result>(run: (...args: Args) => Promise<Result>) {
  return async function spoken(...args: Args): Promise<Result> {
    checkAwaited()
    const here = new Error()
    Error.captureStackTrace(here, spoken)
    speaking = here
    const { log } = console
    console.log = () => {}
    try {
      return await run(...args)
    } catch (error) {
      if (error instanceof Error && error.message.includes('On the screen')) {
        error.stack = here.stack?.replace(/^.*/, () => `Error: ${error.message}`)
      }
      throw error
    } finally {
      console.log = log
      speaking = undefined
    }
  }
}
