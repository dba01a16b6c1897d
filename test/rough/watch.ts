import { stage } from '#engine'
import { Pending } from '../../src/core/component/pending'
import { aimedAt } from '../../src/engine/touch/hit'
import { globals } from '../../src/global'
import { view_base } from '../../src/view/view_base'
import { zqx } from '../../src/zqx'
import { sceneView } from '../play/acts'
import { lineage, middleOf } from '../play/places'
import { describeScreen, nameOf, views } from '../play/screen'
import { slips } from '../play/slips'
import { record } from './journal'
import { paidTwice } from './purse'

/** Seconds after which a state that should pass has stayed. */
const TOO_LONG = 40
const CIRCLE = 'login_reconnect_pop'
/** Said where `makeTrouble` has taken the file away. */
const LOST_MAP = /^console.error: The map [\w-]+ cannot be shown/
/** What comes late, the world may pass over. */
const TOO_LATE = /^The world answers \S+ with nothing/

/** The views and panels that have opened, in this file or this journey. */
export const opened = new Set<string>()
const { onLoad } = view_base.prototype
view_base.prototype.onLoad = function (this: view_base) {
  opened.add(this.node.name)
  onLoad.call(this)
}

/** The guards of requests that wait for an answer now. */
const waiting = new Set<Pending>()
const { begin, end } = Pending.prototype
Pending.prototype.begin = function (this: Pending, thing) {
  waiting.add(this)
  return begin.call(this, thing)
}
Pending.prototype.end = function (this: Pending, how) {
  waiting.delete(this)
  end.call(this, how)
}

/** The class that a guard belongs to, while that is in the scene. */
function ownerOf(guard: Pending): string | undefined {
  const part = stage.scene
    .find((node) => node.components.some((each) => Object.values(each).includes(guard)))
    ?.components.find((each) => Object.values(each).includes(guard))
  return part?.constructor.name
}

/** Who takes a tap on the middle that is meant for the map. */
export function strangerAtHome(): string | undefined {
  const taker = aimedAt(stage.scene, middleOf(stage.scene)).find((node) => !node.passTouches)
  const isFree = lineage(taker ?? null).some(
    (node) =>
      [zqx.Game.ndMap, zqx.ViewMgr.getUIByName('main_sys')].includes(node) ||
      /_tips$|^guide_sys$/.test(node.name) ||
      node.name === sceneView(),
  )
  return isFree ? undefined : taker ? nameOf(taker) : 'nobody'
}

const isGuided = () => !!stage.scene.find(({ name }) => name === 'guide_sys')

/** Looks for what must not be, and keeps the last deeds to tell how it came. */
export class Watch {
  readonly faults = new Map<string, string>()
  private readonly deeds: string[] = []
  /** In seconds of the game, since when a state lasts that should pass. */
  private readonly since = new Map<string | Pending, number>()

  /** `player`: the seed and all else that leads to the same play again. */
  constructor(private readonly player: string) {}

  note(step: number, deed: string): void {
    record(deed)
    this.deeds.push(`${step}: ${deed}`)
    if (this.deeds.length > 25) this.deeds.shift()
  }

  fault(what: string): void {
    if (this.faults.has(what)) return
    this.faults.set(what, [`${this.player}: ${what}`, ...this.deeds, describeScreen()].join('\n  '))
  }

  look(now: number): void {
    for (const slip of slips.take()) if (!LOST_MAP.test(slip) && !TOO_LATE.test(slip)) this.fault(slip)
    for (const request of paidTwice.splice(0)) this.fault(`Paid twice: ${request}`)
    const { ViewMgr, SceneMgr, Game, Net } = zqx
    const entering = !Game._loadFinish && !Game.ndLogin.active && !views().includes('role_create')
    for (const [what, so] of [
      ['The touch mask stays', ViewMgr.isShowMaskBtn()],
      ['The loading circle stays', views().includes(CIRCLE) && Net.online],
      ['Touches are stopped', globals.StopTouch],
      ['The map takes no taps', Game._loadFinish && SceneMgr._stopClickMap && !isGuided()],
      ['A battle is awaited', globals.reqBatUI],
      ['The way into the game has no end', entering],
      ['There is no map', Game._loadFinish && !SceneMgr.getCurMap()?.isValid],
    ] as const)
      if (this.lasts(what, so, now)) this.fault(what)
    for (const guard of waiting) {
      if (!this.lasts(guard, Net.online, now)) continue
      const owner = ownerOf(guard)
      if (owner) this.fault(`${owner} waits for an answer`)
      waiting.delete(guard)
    }
    for (const what of this.since.keys())
      if (typeof what !== 'string' && !waiting.has(what)) this.since.delete(what)
  }

  lasts(what: string | Pending, so: boolean, now: number): boolean {
    if (!so) this.since.delete(what)
    else if (!this.since.has(what)) this.since.set(what, now)
    return so && now - this.since.get(what)! > TOO_LONG
  }

  /** Nothing is open: map and main screen stand, and a tap reaches them. A map that was lost comes again by itself. */
  lookAtHome(): void {
    const map = zqx.SceneMgr.getCurMap()
    const main = zqx.ViewMgr.getUIByName('main_sys')
    if (!map?.isValid) return
    if (!main?.active) this.fault('At home the main screen is missing')
    if (!map.node.children.some(({ name, active }) => name === 'Obj' && active))
      this.fault('At home the map is empty')
    const taker = strangerAtHome()
    if (taker) this.fault(`At home touches are taken by ${taker}`)
  }
}
