import type { Dice } from '../../sandbox/art/dice'
import { ruleOf } from '../../src/protocol'
import { zqx } from '../../src/zqx'
import { noise } from '../play/noise'
import { navigation } from '../play/servers'
import { wire } from '../play/session'
import type { Order } from '../play/wire'

/** Without these there is no way into the game. */
const SPARED = /^(Login|System)\./
const MAP_FILE = /\.tmx$/

/** Seconds until a dead line is noticed, if the client's heartbeats don't find out before. */
const UNNOTICED = 14

/** What a line does to its player, each from never to often. */
interface Habits {
  /** Seconds for which the worst answers are under way. */
  late: number
  /** Shares of the requests that are refused, and whose answers come twice. */
  refused: number
  doubled: number
  /** Share of the spells in which the line dies. */
  cuts: number
  /** Share of the maps that can't be had. */
  lostMaps: number
  /** In which order late answers come. */
  order: Order
}

/** The same for all lines, by hand: `ORDER=each`. */
const { ORDER } = process.env

const habitsOf = (dice: Dice): Habits => ({
  late: dice.pick([0, 1, 3, 5, 8]),
  refused: dice.pick([0, 0, 0.05, 0.2]),
  doubled: dice.pick([0, 0, 0.1]),
  cuts: dice.pick([0, 0.2, 0.5]),
  lostMaps: dice.pick([0, 0, 0.3]),
  order: (ORDER as Order) || dice.pick(['kept', 'beats', 'each']),
})

/** A line with habits of its own and spells of bad weather; the same dice always make the same line. */
export class BadLine {
  private readonly habits: Habits
  /** Seconds that are left of the weather. */
  private spell = 0
  private readonly fetch = globalThis.fetch

  constructor(
    private readonly dice: Dice,
    private readonly note: (what: string) => void,
  ) {
    this.habits = habitsOf(dice)
    const { refused, doubled, lostMaps, order } = this.habits
    wire.order = order
    noise.on = true
    wire.whim = (name) => {
      if (SPARED.test(name) || ruleOf(name).kind === 'tells' || !zqx.Game._loadFinish) return undefined
      const luck = dice.roll()
      return luck < refused ? 'refused' : luck < refused + doubled ? 'doubled' : undefined
    }
    globalThis.fetch = async (...request) => {
      if (!zqx.Game._loadFinish || !MAP_FILE.test(String(request[0]))) return this.fetch(...request)
      const isLost = dice.roll() < lostMaps
      await new Promise((done) => setTimeout(done, wire.delay * 1000))
      return isLost ? new Response(null, { status: 503 }) : this.fetch(...request)
    }
    note(`a line with ${JSON.stringify(this.habits)}`)
  }

  /** Time passes, and the weather may change. */
  pass(seconds: number): void {
    this.spell -= seconds
    if (this.spell > 0) return
    const { dice, habits } = this
    const { dead } = wire
    if (dead) {
      this.note('the line breaks')
      this.clear()
      wire.cut()
    }
    if (!dead && zqx.Game._loadFinish && dice.roll() < habits.cuts) {
      this.spell = dice.roll() * UNNOTICED
      wire.dead = true
      return this.note('the line is dead')
    }
    this.spell = dice.between(2, 20)
    wire.delay = navigation.delay = dice.pick([0, 0.2, 1]) * habits.late
    this.note(`answers take ${wire.delay} s`)
  }

  /** For now nothing is wrong. */
  clear(): void {
    wire.dead = false
    wire.delay = navigation.delay = 0
  }

  /** It is a good line from now on; what came twice was counted twice, until a new login. */
  end(): void {
    const { dead } = wire
    this.clear()
    noise.on = false
    wire.order = 'kept'
    if (dead || this.habits.doubled) wire.cut()
    wire.whim = undefined
    globalThis.fetch = this.fetch
  }
}
