import { Growth } from '../../../src/rules/growth'
import type { Player } from '../../player'
import { tables } from '../../tables'
import { enlist, lineupOf, membersOf } from '../formation/teams'
import type { Commands } from '../gm/commands'
import type { Goods } from '../item/goods'
import { roleOf } from '../role/role'
import type { Grown } from './creature'
import { addCreature, creaturesOf } from './roster'
import { card } from './species'
import { PLACE_LEVELS } from './texts'

/** A team has one of a kind. */
function teamHasPlaceFor(player: Player, species: number): boolean {
  const members = membersOf(lineupOf(player)!)
  const lineOf = (id: number) => card[id]?.sameId?.[0]
  return (
    roleOf(player).lv >= (PLACE_LEVELS[members.length] ?? Infinity) &&
    members.every(({ id }) => lineOf(id) !== lineOf(species))
  )
}

export const goods: Goods = {
  creature: {
    is: (id) => id in tables.card,
    give(player, id, count) {
      for (let i = 0; i < count; i++) addCreature(player, id, 1, undefined, teamHasPlaceFor(player, id))
    },
  },
}

const { INTIMACY, STAR, AWAKENING, RANK, EVOLUTION, GIANT } = Growth
type Owned = [species: number, level: number, grown?: Grown]

/** One of a kind each, and each ready for some step of growth. */
const FIRST_TEAM: Owned[] = [
  [1013, 40, { [INTIMACY]: 6, [STAR]: 4, [AWAKENING]: 1, [EVOLUTION]: 1, [GIANT]: [1, 9] }],
  [1022, 40, { [INTIMACY]: 5, [STAR]: 2 }],
  [1033, 40, { [INTIMACY]: 4, [STAR]: 3, [AWAKENING]: 1, [EVOLUTION]: 1 }],
  [1043, 40, { [INTIMACY]: 10, [STAR]: 5, [AWAKENING]: 3, [RANK]: [1, 3] }],
  [1072, 40, { [INTIMACY]: 8, [STAR]: 1, [EVOLUTION]: 1 }],
  [1083, 40, { [STAR]: 2, [EVOLUTION]: 1, [GIANT]: [2, 3] }],
]
const SECOND_TEAM: Owned[] = [
  [1053, 38],
  [1063, 36],
  [1111, 35],
]
/** Lakeshell is locked; Grovestag has grown in every way that a rebirth takes back. */
const LOCKED = 1101
const OTHERS: Owned[] = [
  [1121, 20],
  [LOCKED, 1],
  [1091, 30, { [INTIMACY]: 5, [STAR]: 3, [AWAKENING]: 1, [RANK]: [1, 2] }],
]
/** Copies of the first team, and fodder of the lower qualities. */
const SPARES = [
  1013, 1013, 1022, 1022, 1033, 1033, 1043, 1043, 1072, 1083, 1011, 1011, 1021, 1021, 1031, 1031,
]
const COMMONS = [1041, 1041, 1051, 1051, 1061, 1061, 1071, 1081]

/** They come before all else that the veteran has, since other features build on them. */
export function veteranCreatures(player: Player) {
  for (const owned of FIRST_TEAM) addCreature(player, ...owned)
  for (const owned of SECOND_TEAM) enlist(player, addCreature(player, ...owned), 2)
  for (const owned of OTHERS) addCreature(player, ...owned).lock = Number(owned[0] === LOCKED)
  for (const species of [...SPARES, ...COMMONS]) addCreature(player, species)
  roleOf(player).follow = [creaturesOf(player)[0]!.uid, 0, 0]
}

export const commands: Commands = {
  /** 0 for one of each. */
  addcard(player, id = '') {
    const species = Object.keys(card).filter((each) => id === '0' || each === id)
    for (const each of species) addCreature(player, Number(each), 30)
    if (!species.length) player.refuse()
  },
}
