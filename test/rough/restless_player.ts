import { vi } from 'vitest'
import { Button, EditBox, type Node, stage, type Vec2 } from '#engine'
import { Dice } from '../../sandbox/art/dice'
import { clock } from '../../sandbox/clock'
import { hits, touchable } from '../../src/engine/touch/hit'
import { globals } from '../../src/global'
import { Config } from '../../src/tables'
import { zqx } from '../../src/zqx'
import { relogin } from '../play'
import { sceneView, sheet } from '../play/acts'
import { middleOf, pathOf } from '../play/places'
import { coverOf, isInView, nameOf, textsIn, viewRoots, views } from '../play/screen'
import { act, pass, settle, wire, word } from '../play/session'
import { disagreements } from './agreement'
import { BadLine } from './bad_line'
import { type Door, doors, openDoor } from './doors'
import { newWish } from './purse'
import { screens } from './screens'
import { strangerAtHome, Watch } from './watch'

const WORDS = ['', '7', '999999999', 'Wren', '<b>&amp;</b>', '가나다 라마', '  ', '-3']
const EXIT = /back|close|quit|exit|leave|return|cancel|skip/i
/** What takes a price, or gives something. */
const DEAL =
  /buy|pay|draw|spin|hit|claim|take|use|exchange|trade|upgrade|advance|challenge|fight|^btn(One|Ten|OK)/i
const YES = /^(OK|Leave|Quit|Close|Continue|Done|Skip|Finish)/

const FAVOURITES = 10
/** Steps without a new view. */
const BORING = 12
const STEPS_TO_HOME = 60
const TRIES_TO_HOME = 200

/** The index of a weight, the heavier the likelier. */
function heavy(weights: number[], roll: number): number {
  let rest = roll * weights.reduce((sum, weight) => sum + weight, 0)
  return weights.findIndex((weight) => {
    rest -= weight
    return rest < 0
  })
}

/** Touches whatever can be touched, the less known first; the same seed always does the same. */
export class RestlessPlayer {
  readonly watch: Watch
  /** In seconds of the game. */
  played = 0
  private line: BadLine | undefined
  private readonly dice: Dice
  /** How much he likes to be somewhere else, and to tap again what hasn't answered. */
  private readonly wandering: number
  private readonly impatience: number
  private last: Node | undefined
  private step = 0
  /** How often each thing has been touched. */
  private readonly known = new Map<string, number>()
  private readonly seen = new Set<string>()
  private lastNews = 0
  /** Ways taken again and again, other ones for each seed: so deep screens are reached. */
  private favourites: number[] | undefined

  constructor(
    seed: number,
    /** On a good one he is alone to blame. */
    line: 'good' | 'bad' = 'good',
    /** Sought again and again. */
    private readonly door?: Door,
  ) {
    this.dice = new Dice(seed)
    // Node has no clipboard.
    vi.stubGlobal('navigator', { clipboard: { writeText: async () => {} } })
    this.wandering = this.dice.pick([0, 0, 0.2])
    this.impatience = this.dice.pick([0, 0.2, 0.5])
    this.watch = new Watch(`Seed ${seed}`)
    if (line === 'bad') this.line = new BadLine(new Dice(-seed), (what) => this.note(what))
  }

  /** Some moments of play. */
  readonly turn = word(async () => {
    this.step += 1
    await this.doSomething()
    this.watch.look(this.played)
    for (const view of views()) {
      if (!this.seen.has(view)) this.lastNews = this.step
      this.seen.add(view)
    }
    if (this.step % STEPS_TO_HOME === 0) await this.goHome()
  })

  /** For so many seconds of the game. */
  async play(seconds: number): Promise<void> {
    for (const end = this.played + seconds; this.played < end; ) {
      await this.turn()
      if (!this.isOut) continue
      this.line?.clear()
      await relogin({ popUps: true })
    }
  }

  /** The line is good again, he goes home, and tells what he has seen and where client and world differ. */
  readonly end = word(async () => {
    this.line?.end()
    this.line = undefined
    await this.goHome()
    this.watch.look(this.played)
    if (!this.isWaiting)
      for (const each of await disagreements()) this.watch.fault(`Client and world differ: ${each}`)
    else if (!this.isAtLogin) this.watch.fault('The good line leads nobody back')
    return [...this.watch.faults.values()].join('\n\n')
  })

  /** Only a new login leads on. */
  private get isOut(): boolean {
    return this.watch.lasts('out', !zqx.Game._loadFinish, this.played)
  }

  private note(deed: string): void {
    this.watch.note(this.step, deed)
  }

  private async wait(seconds: number): Promise<void> {
    this.played += seconds
    this.line?.pass(seconds)
    await settle()
    await pass(seconds)
  }

  private async doSomething(): Promise<void> {
    const { dice } = this
    const luck = dice.roll()
    if (views().includes('loading_map_sys') && luck > 0.3) return this.wait(0.5)
    if (sheet.open) {
      this.note('pay')
      act('closeSheet', dice.roll() < 0.7)
    } else if (this.door && luck < 0.5 && !views().length && zqx.Game._loadFinish) this.travel()
    else if (luck < this.wandering && zqx.Game._loadFinish) this.wander()
    else if (zqx.Game._loadFinish && (luck > 0.995 || (luck > 0.8 && this.step - this.lastNews > BORING))) {
      if (dice.roll() < 0.5) await this.goHome()
      this.travel()
    } else if (luck > 0.98) {
      const time = [dice.below(7), `${dice.below(24)}:${dice.pick(['00', '29', '59'])}`] as const
      this.note(`clock ${time}`)
      clock.set(...time)
    } else await this.touch()
    await this.wait(dice.pick([0.1, 0.1, 0.2, 0.3, 0.3, 0.5, 1.5]))
  }

  /** Opens a screen as a function button would, or visits somebody on a map. */
  private travel(): void {
    const { dice } = this
    if (dice.roll() < (this.door ? 0.8 : 0.15)) {
      const door = this.door ?? dice.pick(Object.keys(doors) as Door[])
      this.note(`door ${door}`)
      openDoor(door)
      return
    }
    if (dice.roll() < 0.8) {
      this.favourites ??= Array.from({ length: FAVOURITES }, () => dice.pick(screens()))
      const way = dice.pick(dice.roll() < 0.8 ? this.favourites : screens())
      this.note(`way ${way}`)
      act('open', way)
      return
    }
    this.wander()
  }

  private wander(): void {
    const { dice } = this
    const people = Object.entries(Config('npc') ?? {})
    const neighbours = (scene: string) =>
      people.filter(([, { map }]) => map === Config('map')?.[scene]?.group)
    const scene = dice.pick(Object.keys(Config('map') ?? {}).filter((each) => neighbours(each).length))
    const [npc] = dice.pick(neighbours(scene))
    this.note(`NPC ${npc} in scene ${scene}`)
    zqx.SceneMgr.enterScene(Number(scene), { npcId: Number(npc) })
  }

  private async touch(): Promise<void> {
    const { dice } = this
    const again = this.last?.activeInHierarchy && dice.roll() < this.impatience
    const node = again ? this.last : this.choose()
    this.last = node
    const point = node ? middleOf(node) : this.anywhere()
    const what = node ? `${nameOf(node)} "${textsIn(node)[0]?.slice(0, 20) ?? ''}"` : JSON.stringify(point)
    const luck = dice.roll()
    this.press(point)
    if (luck < 0.05) {
      this.note(`hold ${what}`)
      await this.wait(dice.between(0.3, 1.5))
    } else if (luck < 0.13) {
      this.note(`drag ${what}`)
      const way = { x: dice.between(-500, 500), y: dice.between(-500, 500) }
      for (let quarter = 0; quarter < 4; quarter++) {
        act('move', way, 1 / 4)
        await this.wait(0.1)
      }
    } else if (luck < 0.2) {
      this.note(`double tap ${what}`)
      act('lift')
      act('press')
    } else this.note(`tap ${what}`)
    act('lift')
    this.type()
  }

  private type(): void {
    const field = stage.scene.find((node) => !!node.getComponent(EditBox)?.isFocused)
    if (!field) return
    const place = { path: pathOf(field) }
    const text = this.dice.pick(WORDS)
    this.note(`type "${text}"`)
    act('type', place, text)
    act('endTyping', place, this.dice.roll() < 0.5)
  }

  private press({ x, y }: Vec2): void {
    newWish()
    const middle = middleOf(stage.scene)
    const off = { x: (x - middle.x) / globals.ViewScaleSmall, y: (y - middle.y) / globals.ViewScaleSmall }
    act('press', { path: [], off })
  }

  private anywhere(): Vec2 {
    const { x, y, width, height } = stage.visible
    return { x: x + this.dice.roll() * width, y: y + this.dice.roll() * height }
  }

  /** Something that takes a tap, rather a new button on top; now and then nothing. */
  private choose(): Node | undefined {
    const { dice, known } = this
    if (dice.roll() < 0.06) return undefined
    // A guide may let nothing through but what its hand points at.
    const hand = stage.scene.find(({ name }) => name === 'ndHand')
    if (hand?.activeInHierarchy && dice.roll() < 0.5) return hand
    const top = viewRoots().at(-1)
    const takers = touchable(stage.scene).filter((node) => !node.passTouches)
    const nodes = takers.filter(isInView)
    const keys = nodes.map((node) => `${nameOf(node)} ${textsIn(node)[0]}`)
    const weights = nodes.map((node, index) => {
      const isDeal = DEAL.test(keys[index]!.replace(/^.* > /, ''))
      const isExit = views().length > 0 && EXIT.test(node.name)
      const promise = !node.getComponent(Button) ? 0.1 : isExit ? 0.3 : isDeal ? 4 : 1
      return (promise * (top?.holds(node) ? 5 : 1)) / (1 + (known.get(keys[index]!) ?? 0)) ** (isDeal ? 1 : 2)
    })
    for (const _ of nodes) {
      const at = heavy(weights, dice.roll())
      const node = nodes[at]
      if (!node) return undefined
      weights[at] = 0
      const taker = takers.find((each) => hits(each, middleOf(node)))
      if (!taker || !(node === taker || node.holds(taker))) continue
      known.set(keys[at]!, (known.get(keys[at]!) ?? 0) + 1)
      return node
    }
    return undefined
  }

  // The way back

  private get isHome(): boolean {
    return views().every((view) => view === sceneView())
  }

  private get isWaiting(): boolean {
    return !zqx.Game._loadFinish || !zqx.Net.online || globals.Loading || zqx.SceneMgr.isLoading
  }

  private get isAtLogin(): boolean {
    return zqx.Game.ndLogin.active || views().includes('role_create')
  }

  private async goHome(): Promise<void> {
    if (sheet.open) act('closeSheet', false)
    for (let tries = 0; tries < TRIES_TO_HOME && !(tries && this.isHome && !this.isWaiting); tries++) {
      wire.release()
      if (!this.isWaiting) this.leave(tries)
      else if (this.isAtLogin && tries > 20) return
      else if (views().includes('login_reconnect_pop') && tries % 10 === 9) this.leave(tries)
      await this.wait(views().includes('main_battle_sys') ? 5 : 1)
    }
    if (this.isWaiting) return
    if (!this.isHome) {
      this.watch.fault(`No way back from ${views().at(-1)}`)
      act('closeAll')
      return this.wait(1)
    }
    // The guide keeps touches away for some frames, somebody on the map may talk until the next tap, and a broken line
    // covers him.
    await this.wait(1)
    for (let talks = 0; talks < 10 && strangerAtHome(); talks++) {
      this.press(middleOf(stage.scene))
      act('lift')
      await this.wait(1)
    }
    if (this.isHome && !this.isWaiting) this.watch.lookAtHome()
  }

  /** By a button that looks like an exit; where there is none, by any. */
  private leave(tries: number): void {
    const root = viewRoots().findLast(({ name }) => views().includes(name) && name !== sceneView())
    const exits = touchable(root ?? stage.scene).filter(
      (node) =>
        (EXIT.test(node.name) || YES.test(textsIn(node)[0] ?? '')) &&
        isInView(node) &&
        !coverOf(node, middleOf(node)),
    )
    const exit = exits.length && tries % 4 < 3 ? this.dice.pick(exits) : this.choose()
    this.press(exit ? middleOf(exit) : { x: 10, y: 40 })
    act('lift')
    this.note(`home by ${exit ? nameOf(exit) : 'a tap outside'}`)
  }
}
