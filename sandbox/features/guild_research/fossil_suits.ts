/*
 * Defines the four fossil suits, their pieces as bag items, and what each level of a piece or suit
 * costs and gives. One list of suits is spread into a flat list of pieces, and the items and both
 * tables are generated from it. The ids depend on the order of suits and bones, so moving an entry
 * changes which fossil an id means.
 */
import type { BoneName } from '../../art/bones'
import type { Texts } from '../../features'
import { type Bonus, COINS, rewards, rows } from '../../rewards'
import { type Said, type Tables, words } from '../../tables'
import { about, item } from '../item/items'

const BONE_NAMES: Record<BoneName, Said> = {
  skull: ['头骨', 'skull', '머리뼈'],
  jaw: ['颌骨', 'jaw', '턱뼈'],
  fang: ['巨牙', 'fang', '송곳니'],
  spine: ['脊椎', 'spine', '등뼈'],
  ribs: ['肋骨', 'ribs', '갈비뼈'],
  hip: ['髋骨', 'hip', '골반뼈'],
  leg: ['腿骨', 'leg', '다리뼈'],
  claw: ['利爪', 'claw', '발톱'],
  tail: ['尾骨', 'tail', '꼬리뼈'],
  plate: ['背甲', 'plate', '등판'],
  wing: ['翼骨', 'wing', '날개뼈'],
  fin: ['鳍骨', 'fin', '지느러미'],
  tusk: ['长牙', 'tusk', '엄니'],
}

/** Its first attribute also grows by a share at each milestone. */
// biome-ignore format: a table
const SUITS: { name: Said; attributes: number[]; bones: BoneName[] }[] = [
  { name: ['棘背龙', 'Ridgeback', '가시등룡'], attributes: [2, 1, 4], bones: ['skull', 'jaw', 'fang', 'spine', 'ribs', 'hip', 'leg', 'claw', 'tail', 'plate'] },
  { name: ['苍翼龙', 'Skywing', '하늘날개'], attributes: [6, 3, 5], bones: ['skull', 'jaw', 'spine', 'ribs', 'wing', 'leg', 'claw', 'tail'] },
  { name: ['深渊鱼', 'Deepfin', '심해어'], attributes: [3, 1, 5], bones: ['skull', 'fang', 'spine', 'ribs', 'fin', 'tail'] },
  { name: ['巨牙象', 'Tusker', '큰엄니'], attributes: [1, 4, 5], bones: ['skull', 'jaw', 'tusk', 'spine', 'ribs', 'hip', 'leg', 'claw', 'tail', 'fang'] },
]

export const TOP = 15
const MILESTONE = 5
const [FIRST_PIECE, FIRST_NAME] = [1211600, 1003493]
/**
 * The places a piece strengthens, dealt out in turn by its position in the suit; the sixth bone
 * uses the first set again.
 */
const PLACES = [
  [1, 2, 3],
  [4, 5, 6],
  [1, 4],
  [2, 5],
  [3, 6],
]

/** So much of an attribute; health counts in larger numbers. */
export const gainOf = (attribute: number, points: number): Bonus => [
  attribute,
  points * (attribute === 1 ? 5 : 1),
]

/**
 * Each suit has a block of 20 ids: the first runs from 1211601 to 1211610 and the second starts at
 * 1211621. A suit with more than 20 bones would run into the next block.
 */
export const PIECES = SUITS.flatMap((suit, s) =>
  suit.bones.map((bone, at) => ({ id: FIRST_PIECE + 20 * s + at + 1, type: s + 1, at, bone, suit })),
)

export const piecesOf = (suit: number) => PIECES.filter(({ type }) => type === suit).map(({ id }) => id)

/** Of reaching that level. */
export const priceOf = (piece: number, lv: number) => rewards([piece, Math.ceil(lv / 3)], [COINS, 2000 * lv])

function fossilItem({ type, bone, suit: { name } }: (typeof PIECES)[number]) {
  const [zh, en, kr] = BONE_NAMES[bone]
  return item(
    'ALLIANCE',
    2 + type,
    `fossil/${bone}-${type}`,
    [name[0] + zh, `${name[1]} ${en}`, `${name[2]} ${kr}`],
    {
      ...about(
        `${name[0]}的一块化石。交给公会研究员吧。`,
        `A piece of the ${name[1]} skeleton. Take it to the guild’s professor.`,
        `${name[2]} 화석의 한 조각. 길드 연구원에게 가져가세요.`,
      ),
      getway: words(
        '公会营地寻宝、公会竞速',
        'Digs at the guild camp, and race chests',
        '길드 야영지 발굴, 경주 상자',
      ),
    },
  )
}

export const tables: Tables = {
  item: Object.fromEntries(PIECES.map((piece) => [piece.id, fossilItem(piece)])),
  alliancefossil: rows(PIECES.length * TOP, (row) => {
    // Fifteen rows to a piece: row 15 is the first piece at level 15, row 16 the second at level
    // 1. Each piece gives two neighbouring attributes of its suit, the third being paired with the
    // first again.
    const { id, at, suit } = PIECES[Math.floor((row - 1) / TOP)]!
    const lv = ((row - 1) % TOP) + 1
    return {
      itemid: id,
      lv,
      position: PLACES[at % PLACES.length]!,
      consume: priceOf(id, lv),
      attr: [at, at + 1].map((nth) => gainOf(suit.attributes[nth % 3]!, lv)),
    }
  }),
  alliancefossilsuit: rows(SUITS.length * TOP, (row) => {
    const [type, lv] = [Math.ceil(row / TOP), ((row - 1) % TOP) + 1]
    const { attributes } = SUITS[type - 1]!
    // Only the row of the present level counts, so it holds the milestones before it.
    const passed = Math.floor((lv - 1) / MILESTONE)
    // At level 5 passed is still 0 and the share stands in extraattr; from level 6 it moves into
    // attr. Level 11 has two shares in attr, and level 15 has those two and a third in extraattr.
    // Zero gives an empty list instead of an empty bonus.
    const share = (percent: number): Bonus[] => (percent ? [[attributes[0]!, 100 * percent, 1]] : [])
    return {
      type,
      lv,
      suit: piecesOf(type),
      attr: [...attributes.map((attribute) => gainOf(attribute, 6 * lv)), ...share(passed)],
      ...(lv % MILESTONE === 0 && { extraattr: share(1) }),
    }
  }),
}

export const i18n: Texts = {
  ...Object.fromEntries(SUITS.map(({ name }, at) => [FIRST_NAME + at, name])),
  1003499: ['${str0}级：${str1}+${str2}', 'Lv.${str0}: ${str1} +${str2}', 'Lv.${str0}: ${str1} +${str2}'],
  1003714: [
    '先把所有化石升到高于套装的等级',
    'Raise every fossil above the set’s level first',
    '먼저 모든 화석을 세트보다 높게 올리세요',
  ],
}
