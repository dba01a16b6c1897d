import { imageRow } from '../../art/figures'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { onAll } from '../../rewards'
import { type Tables, words } from '../../tables'
import type { StatSources } from '../elves/stats'
import { type Goods, give } from '../item/goods'
import { about, item } from '../item/items'
import { roleOf } from '../role/role'

type Look = [figure: string, zh: string, en: string, kr: string]

/** By their ids from 1. Odd ones are worn by boys, even ones by girls; each has a portrait of its own. */
export const LOOKS: Look[] = [
  ['m1', '旅行装', 'Travel clothes', '여행복'],
  ['f2', '旅行装', 'Travel clothes', '여행복'],
  ['m3', '学徒袍', 'Apprentice’s robe', '견습생 로브'],
  ['f4', '花店围裙', 'Florist’s apron', '꽃집 앞치마'],
  ['m5', '河岸短衫', 'Riverside shirt', '강변 셔츠'],
  ['f6', '见习护士服', 'Nurse’s uniform', '간호사 제복'],
  ['m7', '挑战者夹克', 'Challenger’s jacket', '도전자 재킷'],
  ['f8', '星夜斗篷', 'Starry cloak', '별밤 망토'],
  ['m9', '馆主外套', 'Gym leader’s coat', '관장 코트'],
  ['f10', '书卷长裙', 'Scholar’s gown', '학자 가운'],
  ['m11', '提灯人制服', 'Lamplighter’s suit', '등불지기 제복'],
  ['f12', '灯会礼服', 'Festival dress', '축제 드레스'],
]
/** So many of them everybody has. */
export const GIVEN = 8

/** An outfit that comes as an item, of the same id. */
export const COURIER = 1110201
const COURIER_NAME: [string, string, string] = ['邮差制服', 'Courier’s kit', '집배원 제복']

/** The currency that stands in for missing pieces, and how much of it an outfit that is owned already becomes. */
export const UNIVERSAL = 6
const FOR_A_DOUBLE = 10

const ADD = 1
const CHANGE = 2

export const sexOf = (figure: string) => (figure.startsWith('m') ? 1 : 2)

const CRAFTED = words('用碎片合成', 'Craft it from its pieces', '조각으로 제작')
const POSTED = words('邮局寄给老朋友的礼物', 'A gift from the post office', '우체국에서 보내는 선물')

const outfits = [
  ...LOOKS.map((look, at) => ({ id: at + 1, look, worth: at + 1, word: CRAFTED })),
  { id: COURIER, look: ['f26', ...COURIER_NAME] satisfies Look, worth: 4, word: POSTED },
]

export const tables: Tables = {
  image: Object.fromEntries(outfits.map(({ id, look: [figure] }) => [id, imageRow(figure)])),
  wardrobe: Object.fromEntries(
    outfits.map(({ id, look: [figure, ...name], worth, word }) => [
      id,
      {
        name: words(...name),
        word,
        sex: sexOf(figure),
        sourse: id,
        attr1: [...onAll(5 * worth), [1, 100 * worth, 1]],
      },
    ]),
  ),
  item: {
    [COURIER]: item(
      'WARDROBE',
      5,
      'coat-9',
      COURIER_NAME,
      about('一套可以穿上的服装。', 'An outfit for your wardrobe.', '옷장에 들어가는 의상입니다.'),
    ),
  },
}

export const fits = (player: Player, outfit: number) => tables.wardrobe![outfit]?.sex === roleOf(player).sex

export const outfitsOf = state((player) =>
  outfits.flatMap(({ id }) => (id <= GIVEN && fits(player, id) ? id : [])),
)

export function addOutfit(player: Player, id: number) {
  if (outfitsOf(player).includes(id)) return give(player, UNIVERSAL, FOR_A_DOUBLE)
  outfitsOf(player).push(id)
  player.send('Wardrobe.MsgWardrobeUpdate', { list: [{ opt: ADD, wardrobe: { id, dressed: false } }] })
}

export const goods: Goods = { outfit: { is: (id) => id === COURIER, give: addOutfit } }

const recordsOf = (player: Player) =>
  outfitsOf(player).map((id) => ({ id, dressed: id === roleOf(player).wardrobe }))

export const statSources: StatSources = { wardrobeInfo: (player) => ({ list: recordsOf(player) }) }

export const messages: Handlers = {
  'Wardrobe.MsgWardrobeReq': (player) =>
    player.send('Wardrobe.MsgWardrobeRsp', { wardrobeList: recordsOf(player) }),

  // What is worn already is taken off.
  'Wardrobe.MsgWardrobeDressReq'(player, { id }) {
    if (!outfitsOf(player).includes(id)) return player.refuse()
    const before = roleOf(player).wardrobe
    roleOf(player).wardrobe = id === before ? 0 : id
    const changed = recordsOf(player).filter((record) => [before, id].includes(record.id))
    player.send('Wardrobe.MsgWardrobeUpdate', {
      list: changed.map((wardrobe) => ({ opt: CHANGE, wardrobe })),
    })
  },
}
