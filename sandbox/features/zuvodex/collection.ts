/*
 * Keeps the species that a player has ever had and tells which of them belong to each set.
 * `register` takes in a new species and informs the client; the whole collection goes out on
 * request and is also offered as a source of stats. The `atlas` table and the updates both number
 * the sets by their place in `SETS`, beginning with 1, so reordering the sets renumbers them.
 */
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import type { Bonus } from '../../rewards'
import { type Said, type Tables, words } from '../../tables'
import { LINEAGES } from '../elves/species'
import type { StatSources } from '../elves/stats'

const line = (at: number) => LINEAGES[at]!

// biome-ignore format: a table
const SETS: [name: Said, species: number[], bonuses: Bonus[]][] = [
  [['灯火之路', 'Lantern bearers', '등불의 길'], line(0), [[2, 12], [3, 12], [2, 100, 1]]],
  [['潮起潮落', 'Rising tide', '밀물과 썰물'], line(1), [[1, 60], [5, 10], [1, 100, 1]]],
  [['菜园一家', 'Kitchen garden', '텃밭 가족'], line(2), [[1, 60], [4, 10], [4, 100, 1]]],
  [['雷雨将至', 'Gathering storm', '다가오는 뇌우'], line(3), [[6, 8], [3, 10]]],
  [['滚石', 'Rolling stones', '구르는 돌'], line(4), [[4, 14], [1, 40]]],
  [['乘风', 'On the wing', '바람을 타고'], line(5), [[6, 8], [2, 10]]],
  [['晨昏之蛾', 'Dawn and dusk', '새벽과 황혼'], line(6), [[3, 18], [5, 14], [3, 150, 1], [5, 100, 1]]],
  [['长夜', 'The long night', '긴 밤'], line(7), [[2, 18], [6, 10], [2, 150, 1]]],
  [['灯谷守护者', 'Keepers of the valley', '골짜기의 수호자'], LINEAGES.slice(8).flat(), [[1, 20], [2, 4], [3, 4], [4, 50, 1]]],
]

const MASTERY = words('精通', 'Mastery', '숙련')

export const tables: Tables = {
  atlas: Object.fromEntries(
    SETS.map(([name, combination, property], at) => [
      at + 1,
      { name: words(...name), combination, property },
    ]),
  ),
  attribute: {
    63: { value: MASTERY, value1: MASTERY, word: MASTERY },
  },
  configvalue: { 10431: { content: '0' } },
}

/** Every species that the player has ever had. */
export const registeredOf = state((): number[] => [])

function collectionOf(player: Player) {
  const list = registeredOf(player)
  // Every set keeps its place, with an empty `info` if the player has none of its species, since
  // the entries carry no id of their own.
  return { list, atlasList: SETS.map(([, species]) => ({ info: species.filter((id) => list.includes(id)) })) }
}

export function register(player: Player, cardId: number) {
  // A repeated species stops here, so the list holds no duplicates and the client is told once.
  if (registeredOf(player).includes(cardId)) return
  registeredOf(player).push(cardId)
  // A species of `line(2)` yields 3, the key of that set in the `atlas` table; one that is in no
  // set gives an empty list.
  const idList = SETS.flatMap(([, species], at) => (species.includes(cardId) ? at + 1 : []))
  player.send('CardAtlas.MsgAtlasUpdateListRsp', { atlasUpdateData: [{ cardId, idList }] })
  player.send('CardAtlas.MsgAtlasUpdateRsp', {})
  player.send('Card.MsgUpdateBookletRsp', { list: [cardId] })
}

export const statSources: StatSources = { AtlasData: collectionOf }

export const messages: Handlers = {
  'CardAtlas.MsgCardAtlasInfoReq': (player) => player.send('CardAtlas.MsgAtlasInfoRsp', collectionOf(player)),
}
