import { expect, type RunnerTask, vi } from 'vitest'
import { plainText } from '#engine'
import { clock } from '../../sandbox/clock'
import { dice } from '../../sandbox/dice'
import { calendar } from '../../sandbox/features/activity/activities'
import { addCreature } from '../../sandbox/features/elves/roster'
import { STARTERS } from '../../sandbox/features/elves/species'
import { createRole } from '../../sandbox/features/role/role'
import { makeVeteran } from '../../sandbox/features/role/veteran'
import { forgetPlayers, type Player, playerOf } from '../../sandbox/player'
import { NOT_POSSIBLE } from '../../sandbox/refusals'
import { type Settings, settings } from '../../src/config'
import { globals } from '../../src/global'
import type { DataOf } from '../../src/layouts/names'
import type { OpenData } from '../../src/mgrs/code_base/navigation'
import { Proto_MAP } from '../../src/protocol'
import { eventfunc } from '../../src/view/main/eventfunc'
import { zqx } from '../../src/zqx'
import { sceneView } from './acts'
import { ends } from './ends'
import './judge'
import { heard, shoot } from './looking'
import { isNoise } from './noise'
import { seen, views } from './screen'
import { navigation, type Outage, outages, serveInMemory } from './servers'
import { act, checkAwaited, device, fail, film, pass, settle, tipsGiven, wait, wire, word } from './session'
import { MOMENT, tapOn } from './touching'
import { heldBack } from './unasked'
import type { Mishap, Name, Order } from './wire'

/** Who plays, as the stand-in world knows them. */
export let player: Player
/** The test changes the client by itself. */
export let isByHand = false

export interface Wishes {
  /** Changes the player in the world before the login. */
  prepare?(player: Player): void
  /** Leaves the pop-ups open that wait after a login. Only then do the festivals' come at all. */
  popUps?: boolean
  /** Seconds that the device's clock is ahead of the world's. */
  deviceAhead?: number
  /** As with `npm start`: events begin one after the other, and the veteran has taken what waited for her. */
  usual?: boolean
  /** The test changes the client by itself: a page could not play it again, so no pictures are taken. */
  offCamera?: boolean
  /** Of the host page. The guides are off unless `OpenGuide` is set here. */
  settings?: Partial<Settings>
}

let accounts = 0
/** What the last player's wishes have replaced. */
let replaced: Partial<Settings> = {}

const holdTime = () =>
  vi.useFakeTimers({
    toFake: ['Date', 'setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'],
  })

async function start(): Promise<void> {
  serveInMemory()
  await act('start')
  await settle()
  const showTips = zqx.ViewMgr.showTips.bind(zqx.ViewMgr)
  zqx.ViewMgr.showTips = (text, ...rest) => {
    if (text && !isNoise(plainText(text))) tipsGiven.push(plainText(text))
    showTips(text, ...rest)
  }
}

async function logOut(): Promise<void> {
  act('logOut')
  await settle()
}

/** Until none has come for a second. */
async function closePopUps(): Promise<void> {
  for (let calm = 0, round = 0; calm < 3; round++) {
    if (round > 60) fail('The pop-ups after the login do not end')
    act('festivalPopUps', false)
    const hub = zqx.ViewMgr.getUIJsByName('main_sys')?.getComponent(eventfunc)
    // On the map of a mode the queue waits.
    const more = !sceneView() && hub?.popUps.isEmpty === false
    calm = more || views().some((view) => view !== sceneView()) ? 0 : calm + 1
    if (!calm) act('closeAll')
    await pass(0.5)
  }
}

/** Whether the journey wants to see what opens by itself. */
let withPopUps = false

async function logIn(popUps = false): Promise<void> {
  withPopUps = popUps
  act('festivalPopUps', popUps)
  act('logIn', player.account)
  await wait(
    () => seen('ndLoginBtn').length > 0,
    () => 'The login offers no server',
  )
  await pass(MOMENT)
  act('closeAll')
  await tapOn('ndLoginBtn')
  await wait(
    () => zqx.Game._loadFinish || views().includes('role_create'),
    () => 'The login does not lead into the game',
  )
  if (zqx.Game._loadFinish && !popUps) await closePopUps()
}

/**
 * Logs a trainer in whom the world has never seen, and forgets those before: `veteran` has played for long,
 * `new` is at level 1 with a first creature, `nobody` is asked for a name. It is Wednesday noon.
 */
export const play = word(async (who: 'veteran' | 'new' | 'nobody' = 'veteran', wishes: Wishes = {}) => {
  if (!vi.isFakeTimers()) holdTime()
  if (film) film.rolling = true
  await (accounts ? logOut() : start())
  isByHand = !!wishes.offCamera
  if (film) film.rolling = !isByHand
  forgetPlayers()
  clock.hold()
  device.ahead = wishes.deviceAhead ?? 0
  dice.seed(1)
  calendar.full = !wishes.usual
  act('set', { ...replaced, OpenGuide: false })
  replaced = Object.fromEntries(
    Object.keys(wishes.settings ?? {}).map((name) => [name, Reflect.get(settings, name) ?? null]),
  )
  act('set', wishes.settings ?? {})
  accounts += 1
  player = playerOf(`${who}${accounts}`, who === 'nobody' ? NEWEST_SERVER : 1)
  if (who === 'veteran') makeVeteran(player, 'Vera', { caughtUp: wishes.usual })
  else if (who === 'new') {
    createRole(player, 'Nino', 1)
    addCreature(player, STARTERS[0]!, 1)
  }
  wishes.prepare?.(player)
  await logIn(wishes.popUps)
  if (!wishes.popUps) forget()
  if (late) slow(Number(late), { order: order as Order })
  return player
})

/** Where the login sends who has no trainer yet. */
const NEWEST_SERVER = 21

/** The same player comes back, as after a reload: the client's full reset, then a login. */
export const relogin = word(async ({ popUps, away }: { popUps?: boolean; away?(): void } = {}) => {
  await logOut()
  away?.()
  await logIn(popUps)
})

/** The connection breaks, and the client finds back by itself. `away` happens in the world meanwhile. */
export const reconnect = word(async (away?: () => void) => {
  wire.cut()
  away?.()
  await settle()
  await wait(
    () => zqx.Net.online,
    () => 'The client does not find back',
  )
  await pass(MOMENT)
})

export const seconds = word(pass)

/** A word that does one thing, and gives the screen a moment. */
const deed = <Args extends unknown[]>(run: (...args: Args) => unknown) =>
  word(async (...args: Args) => {
    run(...args)
    await settle()
    await pass(MOMENT)
  })

/** The same for one that may bring a new day, at which the sign-in opens by itself. */
const leap = <Args extends unknown[]>(run: (...args: Args) => unknown) =>
  word(async (...args: Args) => {
    const signInOpen = () => !!zqx.ViewMgr.isUIExit('welfare_dailyAttendance')
    const wasOpen = signInOpen()
    await run(...args)
    await settle()
    await pass(MOMENT)
    if (withPopUps || wasOpen || !signInOpen()) return
    act('run', (client) => client.ViewMgr.closeUI('welfare_dailyAttendance'))
    await pass(MOMENT)
  })

/** The world's clock jumps on by seconds, over midnights too. */
export const skip = leap(clock.skip)

/** It jumps on to the next such time, as in `setClock(0, '20:30')`; Sunday is 0. */
export const setClock = leap(clock.set)

/** Opens a way, as a button would. */
export const open = deed((way: number, data?: OpenData) => act('open', way, data))

/** Opens a view by its name. */
export const show = deed(<Name extends string>(name: Name, data?: DataOf<Name>) => act('show', name, data))

/** Shows a cell once for each entry, in the list "cells". */
export const showCells = deed((name: string, entries: readonly unknown[]) => act('showCells', name, entries))

export const closeAll = deed(() => act('closeAll'))

/** What no other word does. Pages run it too, so it may use nothing but its arguments: the client and plain facts. */
export const inClient = deed(
  <Facts extends unknown[]>(step: (client: typeof zqx, ...facts: Facts) => void, ...facts: Facts) =>
    act('run', step as (client: typeof zqx, ...facts: unknown[]) => void, ...facts),
)

export const enter = word(async (sceneId: number) => {
  act('enter', sceneId)
  await wait(
    () => zqx.SceneMgr.getCurMapId() === sceneId && !globals.Loading && !views().includes('loading_map_sys'),
    () => `The trainer does not arrive in scene ${sceneId}`,
  )
  await pass(MOMENT)
})

/** A line for the developers' console. */
export const command = leap(async (gmcmd: string) => {
  const errors = heard('System.MsgError').length
  zqx.Net.request(Proto_MAP.System.MsgGmReq, { gmcmd })
  await settle()
  if (heard('System.MsgError').length > errors) fail(`The world refuses "${gmcmd}"`)
})

/** The next request of that name goes wrong. The test fails when there is none. */
export function spoil(request: Name, how: Mishap, errorId = NOT_POSSIBLE): void {
  wire.mishaps.set(request, { how, errorId })
}

/** Until the test ends, what is fetched from an address with this part in it goes wrong. */
export function spoilFetch(part: string, outage: Outage): void {
  outages.set(part, { ...outage })
}

/**
 * Until the test ends, everything that the world says arrives so many seconds late, and the words wait longer for it.
 * `order`: whether it keeps the order of the requests. `login`: what the navigation service says is late, too.
 */
export function slow(seconds: number, { login = false, order = 'kept' as Order } = {}): void {
  wire.delay = seconds
  wire.order = order
  navigation.delay = login ? seconds : 0
}

/** Until the test ends, the world's answers lack each optional field that is zero or repeats the request. */
export function bare(on = true): void {
  wire.bare = on || !!process.env.BARE
}

/** Until the test ends, the world answers each request before it tells what has changed. */
export function answerFirst(on = true): void {
  wire.answerFirst = on || !!process.env.ANSWER_FIRST
}

/**
 * Until the test ends, the world sends these answers only to who has asked. Without a name: all but those that
 * SERVERS.md promises.
 */
export function onlyAsked(...answers: Name[]): void {
  if (answers.length) heldBack.these = answers
  else heldBack.all = true
}

/** `LATE=beats:4`: all journeys are played so. */
const [order, late] = (process.env.LATE ?? '').split(':')

/** The late answers arrive. */
export const answer = deed(() => (wire.held.length ? wire.release() : fail('No answer is late')))

/** `asked`, `heard` and `tips` begin anew. */
export function forget(): void {
  wire.asked = []
  wire.heard = []
  tipsGiven.length = 0
}

/** Takes back all that holds until the test ends. */
export function asUsual(): void {
  wire.mishaps.clear()
  outages.clear()
  slow(0)
  bare(false)
  answerFirst(false)
  Object.assign(heldBack, { these: [], all: !!process.env.ONLY_ASKED })
}

ends.test = async (task: RunnerTask) => {
  // Another file in this process has played.
  if (!accounts || !vi.isFakeTimers()) return
  const unspoiled = [...wire.mishaps.keys()]
  const failed = task.result?.state === 'fail'
  asUsual()
  checkAwaited()
  if (film && !failed) await seconds(0.5)
  shoot(failed ? 'FAILED here' : 'at the end', failed ? 'failed' : 'last')
  wire.release()
  await closeAll()
  forget()
  if (unspoiled.length && !failed)
    throw new Error(`${unspoiled.join(', ')} was to go wrong, but was never sent`)
}

ends.file = async () => {
  // The next file may ask the world without playing.
  clock.restart()
  const shots = film?.cut() ?? []
  if (!shots.length) return
  vi.useRealTimers()
  const name = expect
    .getState()
    .testPath!.replace(/^.*\btest[\\/]|\.test\.tsx?$/g, '')
    .replace(/[\\/]/g, '-')
  const { photograph } = await import('./photograph')
  await photograph(name, shots, JSON.parse(process.env.PICTURES!))
}
