import type { Payload, Battle as Wire } from '../../../src/protocol'
import { dice } from '../../dice'
import { weatherIn } from '../map/weather'
import { type Choice, Fight, type Round, type Rules } from './fight'
import type { Team } from './teams'

/** Who fights whom. */
export interface Match {
  /** The mode that it belongs to. */
  type: number
  /** The player's side. */
  team: Team
  /** Several are fought in a row, automatically, until one wins; wounds stay. */
  foes: Team | Team[]
  /** The player's teams for the second and further foes: each pair fights afresh, and most wins decide. */
  reserves?: Team[]
  /** The player only watches. */
  auto?: boolean
  /** The world's own unless set. */
  weather?: number
  seed?: number
  rules?: Rules
  /** The role id of another who attacks: the player defends. */
  attacker?: number
}

export interface Outcome {
  won: boolean
  quit: boolean
  /** The HP that the foes have lost. */
  damage: number
  /** The teams as they came out of it, every fighter with the `hp` it has left. */
  team: Team
  foes: Team[]
  /** Asks for the replay. */
  hisId: number
}

export type Script = Payload<Wire.MsgBattleDataUpdate> & { action: Round[] }

/** The fights of a match, each with its script from the beginning. */
export class Course {
  readonly bouts: { fight: Fight; script: Script }[] = []
  readonly side: number
  readonly foes: Team[]
  readonly auto: boolean

  constructor(readonly match: Match) {
    this.side = match.attacker ? 2 : 1
    this.foes = [match.foes].flat()
    this.auto = !!match.auto || this.foes.length > 1
    this.begin(match.team)
    if (!this.auto) return
    this.playWhile(() => true)
    while (this.isOpen && this.bouts.length < this.foes.length) {
      this.begin(match.reserves?.[this.bouts.length - 1] ?? survivors(match.team, this.fight, this.side))
      this.playWhile(() => true)
    }
  }

  get fight(): Fight {
    return this.bouts.at(-1)!.fight
  }

  get won(): boolean {
    return this.fight.winner === this.side
  }

  /** Whether a further fight could change who wins. */
  private get isOpen(): boolean {
    if (!this.match.reserves) return this.won
    const wins = this.bouts.filter(({ fight }) => fight.winner === this.side).length
    return Math.max(wins, this.bouts.length - wins) <= this.foes.length / 2
  }

  /** The player has a choice to make. */
  get asks(): boolean {
    const { next } = this.fight
    return next?.side === this.side && !next.held
  }

  /** For a client that comes late: the field as it is now, or all of what is decided. */
  standing(): Script[] {
    const scripts = this.bouts.map(({ script }) => script)
    return this.fight.next ? [{ ...scripts[0]!, ...this.fight.state(), action: [] }] : scripts
  }

  play(choice?: Choice): Round {
    const { fight, script } = this.bouts.at(-1)!
    const round = fight.turn(choice)
    script.action.push(round)
    script.nextUnit = round.nextUnit
    return round
  }

  playWhile(goesOn: () => boolean): Round[] {
    const rounds: Round[] = []
    while (this.fight.next && goesOn()) rounds.push(this.play())
    return rounds
  }

  /** Also keeps the replay. */
  outcome(quit = false): Outcome {
    const other = 3 - this.side
    return {
      won: this.won && !quit,
      quit,
      damage: this.bouts.reduce((sum, { fight }) => sum + fight.taken[other - 1]!, 0),
      team: survivors(this.match.team, this.fight, this.side),
      foes: this.foes.map((team, i) => (this.bouts[i] ? survivors(team, this.bouts[i].fight, other) : team)),
      hisId: keep(this.bouts.map(({ script }) => script)),
    }
  }

  private begin(team: Team): void {
    const { type, attacker, seed = dice.below(2 ** 30), weather = weatherIn(), rules } = this.match
    const foes = this.foes[this.bouts.length]!
    const teams = attacker ? ([foes, team] as const) : ([team, foes] as const)
    const fight = new Fight(teams, weather, seed + this.bouts.length, rules)
    const script = { type, auto: this.auto, ...(attacker && { attacker }), ...fight.state(), action: [] }
    this.bouts.push({ fight, script })
  }
}

function survivors(team: Team, fight: Fight, side: number): Team {
  const units = fight.units.filter((unit) => unit.side === side)
  return { ...team, fighters: units.map(({ fighter, hp }) => ({ ...fighter, hp })) }
}

// Replays

const KEPT_REPLAYS = 200
export const replays = new Map<number, Script[]>()
let lastReplay = 0

/** A replay has its buttons, so that it can be left; a battle that was given up ends with its last round. */
function keep(scripts: Script[]): number {
  const ending = <T>(record: T) => ({ ...record, nextUnit: -1 })
  const closed = scripts.map(({ action, ...script }) => ({
    ...ending(script),
    auto: false,
    action: [...action.slice(0, -1), ...action.slice(-1).map(ending)],
  }))
  lastReplay += 1
  replays.set(lastReplay, closed)
  replays.delete(lastReplay - KEPT_REPLAYS)
  return lastReplay
}

/** Fights a match that nobody sees, for its outcome and its replay. */
export const fightUnseen = (match: Match): Outcome => new Course({ ...match, auto: true }).outcome()
