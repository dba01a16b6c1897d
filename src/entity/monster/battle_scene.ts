import type { Node, Vec2 } from '#engine'
import type { Battle } from '../../protocol'

/** The sides as the player sees them: below, and above. */
export const OWN = 1
export const FOE = 2
export const opposite = (side: number) => (side === OWN ? FOE : OWN)

/** The `robType` of a boss. */
export const BOSS = 2
/** How much larger its figure is. */
export const BOSS_SCALE = 1.4

/** A unit's feet are so far below its own place. */
export const FEET = -30

/** The places of a unit's values in its list of attributes, from 1. */
export const Attr = {
  hp: 2,
  maxHp: 3,
  types: 4,
  shield: 5,
  sp: 6,
  maxSp: 7,
  sex: 8,
  rageLevel: 136,
  rage: 137,
  maxRage: 138,
} as const

/** What happens to one unit. */
export type Entry = Battle.FlowTargetData

/** A creature of a battle; its values are kept as they change. */
export interface UnitRecord extends Battle.UnitData {
  uid: number
  realSide: number
  /** Its health is also on the boss bar. */
  isBoss: boolean
}

export const attrOf = ({ attr }: Pick<UnitRecord, 'attr'>, id: number) => attr[id - 1] ?? 0

/** How fast figures move at a speed of the battle, in percent. */
export const paceAt = (speed: number) => 120 + 100 * (speed - 1)

/** What the playback and the units ask of the battle's view. A side is a real one. */
export interface BattleScene {
  readonly isValid: boolean
  /** The ground, which shakes. */
  readonly spBatBg: Node
  /** Where the field ends below the bars at the top. */
  readonly ceiling: number

  setNextUnit(uid: number): void
  showNextBat(): void
  selectTar(uid: number): void
  _refreshTopUnit(queue: readonly number[]): void
  deletQueueBuyUid(uid: number): void

  changeMonSkill(entry: Pick<Entry, 'uid' | 'skill'>): void
  changeSelf(entry: Entry): void
  setBossBloodInfo(hp: number, most: number): void
  setBossAllBloodInfo(): void
  _setWeather(id?: number): void

  addAnimDie(record: UnitRecord): void
  showLight(light: readonly number[]): void
  showDark(dark: readonly number[]): void
  /** Where an effect on a whole side plays. */
  middleOf(side: number): Vec2

  /** All three mean the pet opposite the side. */
  getPetNd(side: number): Node
  _petFight(side: number, done?: () => void, point?: Vec2): void
  _refreshPetBlood(attr: readonly number[], side: number): void
}
