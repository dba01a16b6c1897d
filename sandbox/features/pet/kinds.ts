/*
 * Builds the pet kinds and their table rows from six families, each in three coats. A kind's id
 * follows from its place in KINDS, where all families in the first coat come before any in the
 * second. That makes 18 kinds, from 9001 to 9018. The pet, item and animation tables are all made
 * from the same list, so their rows match by place.
 */
import { type Said, type Tables, words } from '../../tables'
import { about, item } from '../item/items'

/**
 * Ids depend on the order of the families, so moving or inserting one changes which pet an id
 * stands for.
 */
export const FIRST_PET = 9001
const FIRST_ANIMATION = 11601

/** One family for each type: its first kind, and what the two others are called after. */
const PETS: [quality: number, name: Said, nature: Said, ...others: Said[]][] = [
  [
    5,
    ['团团', 'Puffet', '몽실이'],
    ['哪里暖和就在哪里打盹。', 'It naps wherever it’s warm.', '따뜻한 곳이면 어디서든 졸아요.'],
    ['玫瑰', 'Rose', '장미'],
    ['薄荷', 'Mint', '민트'],
  ],
  [
    4,
    ['啾啾', 'Chirrup', '짹짹이'],
    ['一下雨就唱歌。', 'It sings whenever it rains.', '비가 오면 노래해요.'],
    ['蓝', 'Blue', '파랑'],
    ['红', 'Red', '빨강'],
  ],
  [
    4,
    ['泡泡', 'Bobble', '방울이'],
    ['整天追着云跑。', 'It chases clouds all day.', '하루 종일 구름을 쫓아요.'],
    ['青', 'Teal', '청록'],
    ['紫', 'Violet', '보라'],
  ],
  [
    3,
    ['豆豆', 'Nibbin', '콩이'],
    ['把种子藏得到处都是。', 'It hides seeds everywhere.', '씨앗을 여기저기 숨겨요.'],
    ['蓝', 'Blue', '파랑'],
    ['紫', 'Violet', '보라'],
  ],
  [
    3,
    ['绒绒', 'Tuftle', '보송이'],
    ['喜欢收集亮晶晶的石子。', 'It collects shiny pebbles.', '반짝이는 돌을 모아요.'],
    ['蓝', 'Blue', '파랑'],
    ['青', 'Teal', '청록'],
  ],
  [
    5,
    ['点点', 'Speckle', '점박이'],
    ['只在星空下出来玩。', 'It only plays by starlight.', '별빛 아래서만 놀아요.'],
    ['玫瑰', 'Rose', '장미'],
    ['蓝', 'Blue', '파랑'],
  ],
]

/** Each family three times, in its three coats. */
const KINDS = [0, 1, 2].flatMap((coat) =>
  PETS.map(([quality, name, nature, ...others], at) => {
    const [zh, en, kr] = name
    // The first coat looks up place -1, finds nothing and keeps the plain family name.
    const after = others[coat - 1]
    return {
      ...{ quality, nature, type: at + 1 },
      name: after ? ([after[0] + zh, `${after[1]} ${en}`, `${after[2]} ${kr}`] satisfies Said) : name,
    }
  }),
)

export const isPet = (id: number) => id >= FIRST_PET && id < FIRST_PET + KINDS.length

/** A kind of the family of that type, in any of its coats. */
export const kindOf = (type: number, coat = 0) => FIRST_PET + type - 1 + PETS.length * (coat % 3)

/**
 * Only the keys start at first; row is still given the pet's id. Animation 11608 therefore has the
 * path of pet 9008, and the pet row points back to it by the same place.
 */
const byKind = <Row>(row: (kind: (typeof KINDS)[number], id: number, at: number) => Row, first = FIRST_PET) =>
  Object.fromEntries(KINDS.map((kind, at) => [first + at, row(kind, FIRST_PET + at, at)]))

export const tables: Tables = {
  pet: byKind(({ name, type }, id, at) => ({
    name: words(...name),
    type,
    batanimapathid: FIRST_ANIMATION + at,
    animpathid: FIRST_ANIMATION + at,
    icon: String(id),
    eggicon: `egg${type}`,
  })),
  item: byKind(({ quality, name, nature }, id) => item('PET', quality, `pet/${id}`, name, about(...nature))),
  animpath: byKind((_, id) => ({ type: 1, path: `pet/${id}` }), FIRST_ANIMATION),
}
