/*
 * Works out the bosses of four areas, each with a chain of three, and writes the tables for the
 * map, areas, bosses and opening hours. Level, health, power and spoils all follow from a boss's
 * area and its place in the chain, so the area list needs only species and names. BOSSES keeps
 * level and spoils as well, which the boss table leaves out.
 */
import { wildsPlaces } from '../../art/world/wilds'
import { COINS, DIAMONDS, rewards, rows } from '../../rewards'
import { type Said, type Tables, words } from '../../tables'
import { wildTeam } from '../battle/teams'
import { giantOf } from '../elves/natives'
import { hatch } from '../elves/roster'
import { DETECTOR, TREASURE_MAP } from '../guild/digging'
import { MERIT } from '../guild/donations'
import { button, level, NOWHERE } from '../main/button'
import { scene } from '../map/maps'
import { everyDay, minutes } from '../schedule/hours'

export const WILDS = 30002
export const OPENING_HOURS = 12
/**
 * Also sent out as text in the tables below, so a change here reaches both.
 */
export const LEAST_ACTIVITY = 300

// biome-ignore format: a table
const AREAS: [icon: string, unlock: number, species: number[], ...name: Said][] = [
  ['herb-4', 1, [1032, 1033, 1091], '霜叶林', 'Frostleaf', '서리잎 숲'],
  ['ore-1', 3, [1052, 1053, 1111], '裂谷', 'The Rift', '갈라진 계곡'],
  ['crystal-5', 5, [1022, 1023, 1101], '冰湖', 'Ice Lake', '얼음 호수'],
  ['moon-6', 7, [1082, 1083, 1121], '旧哨塔', 'Old Tower', '옛 감시탑'],
]
/** How many of its kind's health each boss of a chain has. */
const HARDINESS = [8, 25, 60]

/** By their rows: 23 is the third of area 2. */
export const BOSSES = Object.fromEntries(
  AREAS.flatMap(([, , chain], area) =>
    chain.map((species, at) => {
      // Area and place count from 0 in this block. The last boss of a chain is the giant of its
      // species.
      const card = at < 2 ? species : giantOf(species)
      // Boss 23 has area 1 and place 2: level 16 + 10 + 16 = 42, share 4, and so 400 merit, 40
      // diamonds and one treasure map in place of detectors.
      const lv = 16 + 10 * area + 8 * at
      const share = 1 + area + at
      // The health is that of a wild creature of this card and level, times 8, 25 or 60. HARDINESS
      // has three entries, so a longer chain would need more.
      const hp = wildTeam([card], lv).fighters[0]!.maxHp * HARDINESS[at]!
      const power = hatch(1, card, lv).power * (3 + at)
      const spoils = rewards(
        [MERIT, 100 * share],
        [DIAMONDS, 10 * share],
        at < 2 ? [DETECTOR, 3 * share] : [TREASURE_MAP, 1],
      )
      // The area rows below build the same ids again for their `boss` lists, there from an id that
      // already starts at 1; change both formulas together. The single final digit allows nine
      // bosses to an area.
      return [10 * (area + 1) + at + 1, { card, lv, hp, power, spoils }]
    }),
  ),
)

export const tables: Tables = {
  map: { [WILDS]: { ...scene(302, ['公会秘境', 'Guild Wilds', '길드 비경'], 'wilds'), ground: 'snow-2' } },
  alliancearea: rows(AREAS.length, (id) => {
    const [icon, unlock, chain, ...name] = AREAS[id - 1]!
    return {
      name: words(...name),
      icon,
      unlock,
      quality: id + 1,
      location: wildsPlaces.wild[id - 1]!,
      boss: chain.map((_, at) => 10 * id + at + 1),
      rewardshow: rewards([MERIT, 1], [DIAMONDS, 1], [COINS, 1], [DETECTOR, 1], [TREASURE_MAP, 1]),
    }
  }),
  allianceareaboss: Object.fromEntries(
    Object.entries(BOSSES).map(([id, { card, hp, power }]) => [id, { card, hp, power }]),
  ),
  limitedtimeactive: { [OPENING_HOURS]: everyDay(minutes(10)) },
  refreshlist: { 18: { time: [0] } },
  configvalue: { 10338: { content: String(LEAST_ACTIVITY) } },
  buttonsort: {
    1136: button(NOWHERE, 0, 'herb-3', ['公会秘境', 'Guild wilds', '길드 비경'], level(20), 202),
  },
}
