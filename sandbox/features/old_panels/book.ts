import type { Texts } from '../../features'
import type { Player } from '../../player'
import { type Columns, type Said, type Tables, words } from '../../tables'
import { about, item } from '../item/items'
import { registeredOf } from '../zuvodex/collection'

type Piece = [icon: string, name: Said]

/** What the four books of curios hold, from quality 2 up. */
// biome-ignore format: a table
const CURIOS: Record<'specialty' | 'weapon' | 'mount' | 'jewely', Piece[]> = {
  specialty: [['mushroom-7', ['谷地香菇', 'Valley mushroom', '계곡 버섯']], ['fish-7', ['熏鲑鱼', 'Smoked trout', '훈제 송어']], ['honey-6', ['石楠蜜', 'Heather honey', '헤더 꿀']], ['cake-1', ['灯节糕', 'Festival cake', '축제 케이크']]],
  weapon: [['hammer-3', ['木槌', 'Mallet', '나무망치']], ['bow-5', ['柳木弓', 'Willow bow', '버드나무 활']], ['sword-6', ['暮色剑', 'Dusk blade', '황혼의 검']], ['sword-2', ['晨光剑', 'Dawn blade', '새벽의 검']]],
  mount: [['bicycle-3', ['邮差单车', 'Post bike', '우편 자전거']], ['kite-7', ['滑翔鸢', 'Glider', '글라이더']], ['balloon-6', ['热气球', 'Sky balloon', '열기구']], ['feather-1', ['飞羽', 'Flying plume', '비행 깃털']]],
  jewely: [['ring-3', ['翠玉戒', 'Jade ring', '비취 반지']], ['pearl-4', ['河珠', 'River pearl', '강 진주']], ['amulet-7', ['暮光坠', 'Dusk pendant', '황혼 펜던트']], ['crown-1', ['琥珀冠', 'Amber tiara', '호박 티아라']]],
}
const FIRST_CURIO = 1111601

const curios = Object.entries(CURIOS).flatMap(([book, pieces], b) =>
  pieces.map(([icon, name], at) => ({ book, id: FIRST_CURIO + 10 * b + at, quality: 2 + at, icon, name })),
)
const KEEPSAKE: Said = ['收藏册里的珍品。', 'A keepsake for the collection book.', '수집 도감에 실린 진품.']

const rowsOf = (wanted: keyof typeof CURIOS) =>
  Object.fromEntries(
    curios
      .filter(({ book }) => book === wanted)
      .map(({ id, quality }) => [id, { quality, describe: words(...KEEPSAKE) }]),
  )

const CURIO_QUALITIES = { content: '0|2|3|4|5' }

export const tables: Tables = {
  item: Object.fromEntries(
    curios.map(({ id, quality, icon, name }) => [id, item('PROP', quality, icon, name, about(...KEEPSAKE))]),
  ),
  specialty: rowsOf('specialty'),
  weapon: rowsOf('weapon'),
  mount: rowsOf('mount'),
  jewely: rowsOf('jewely'),
  configvalue: {
    10230: { content: '0|1|2|3|4|5|6' },
    10231: CURIO_QUALITIES,
    10232: CURIO_QUALITIES,
    10234: CURIO_QUALITIES,
  },
}

/** Land, water, sky or spirit, by the first element. */
const GROUPS = [1, 2, 1, 3, 1, 3, 4, 4]

export const columns: Columns = {
  card: ({ block = 0, attribute, egg }) => ({
    lead: block,
    type: GROUPS[(attribute?.[0] ?? 1) - 1],
    group: egg,
  }),
}

export const i18n: Texts = {
  1001625: ['水域', 'Water', '물가'],
  1001626: ['天空', 'Sky', '하늘'],
  1001627: ['幻灵', 'Spirit', '환령'],
  1002077: ['已收集：', 'Collected: ', '수집: '],
}

export function joined(player: Player) {
  player.send('Card.MsgUpdateBookletRsp', { list: registeredOf(player) })
}
