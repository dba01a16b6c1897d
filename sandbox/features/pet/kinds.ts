import { type Tables, words } from '../../tables'
import { about, item } from '../item/items'

export const FIRST_PET = 9001
const FIRST_ANIMATION = 11601

type Told = [zh: string, en: string, kr: string]

/** One pet of each type. */
const PETS: [quality: number, name: Told, nature: Told][] = [
  [
    5,
    ['团团', 'Puffet', '몽실이'],
    ['哪里暖和就在哪里打盹。', 'It naps wherever it’s warm.', '따뜻한 곳이면 어디서든 졸아요.'],
  ],
  [
    4,
    ['啾啾', 'Chirrup', '짹짹이'],
    ['一下雨就唱歌。', 'It sings whenever it rains.', '비가 오면 노래해요.'],
  ],
  [
    4,
    ['泡泡', 'Bobble', '방울이'],
    ['整天追着云跑。', 'It chases clouds all day.', '하루 종일 구름을 쫓아요.'],
  ],
  [
    3,
    ['豆豆', 'Nibbin', '콩이'],
    ['把种子藏得到处都是。', 'It hides seeds everywhere.', '씨앗을 여기저기 숨겨요.'],
  ],
  [
    3,
    ['绒绒', 'Tuftle', '보송이'],
    ['喜欢收集亮晶晶的石子。', 'It collects shiny pebbles.', '반짝이는 돌을 모아요.'],
  ],
  [
    5,
    ['点点', 'Speckle', '점박이'],
    ['只在星空下出来玩。', 'It only plays by starlight.', '별빛 아래서만 놀아요.'],
  ],
]

export const isPet = (id: number) => id >= FIRST_PET && id < FIRST_PET + PETS.length

const byKind = <Row>(row: (pet: (typeof PETS)[number], id: number, at: number) => Row, first = FIRST_PET) =>
  Object.fromEntries(PETS.map((pet, at) => [first + at, row(pet, FIRST_PET + at, at)]))

export const tables: Tables = {
  pet: byKind(([, name], id, at) => ({
    name: words(...name),
    type: at + 1,
    batanimapathid: FIRST_ANIMATION + at,
    animpathid: FIRST_ANIMATION + at,
    icon: String(id),
    eggicon: `egg${at + 1}`,
  })),
  item: byKind(([quality, name, nature], id) => item('PET', quality, `pet/${id}`, name, about(...nature))),
  animpath: byKind((_, id) => ({ type: 1, path: `pet/${id}` }), FIRST_ANIMATION),
}
