/*
 * Supplies the fixed data of the travel agency: prices, agency levels, lunches, daily counts, the
 * brochure and its place in the shop, the agent on the map and the entry among the modes. Prices
 * and lunch bonus are declared once, then both written into the tables and imported by trips.ts,
 * which charges and rewards by them, so the tables state what is really charged.
 */
import { HOUR } from '../../clock'
import { DIAMONDS, rewards } from '../../rewards'
import { type Tables, words } from '../../tables'
import { DAILY, type Modes } from '../adventure/modes'
import type { Counts } from '../item/counts'
import { about, item } from '../item/items'
import type { People } from '../map/npcs'
import type { Wares } from '../shop/mall'
import { shelf } from '../shop/shelves'

/**
 * Keys of the counts below, which trips.ts hands to countOf and useCount. They must differ, or one
 * entry of that object would replace another.
 */
export const [REFRESHES, TRIPS, BENTOS] = [21, 22, 23]
export const TICKET = 6062
/**
 * The price of ten minutes is a bare number because trips.ts multiplies it before making a reward
 * list of it: 3 steps cost 15 diamonds.
 */
export const PRICES = { refresh: rewards([DIAMONDS, 20]), bento: rewards([DIAMONDS, 10]), tenMinutes: 5 }
/** Effort on top of each reward, from quality 2. */
export const BENTO_BONUS = [1, 2, 4]

const bento = (
  quality: number,
  icon: string,
  name: [string, string, string],
  told: [string, string, string],
) => ({
  ...{ quality, icon, name: words(...name), describe: words(...told) },
})

/**
 * A level of travelcard is left once num points are gathered, and its reward is given at that
 * moment. The levels must be numbered from 1 without a gap, since trips.ts looks for the next one
 * under the current number plus one.
 */
export const tables: Tables = {
  travelcard: {
    1: { vip: 0, num: 20, reward: [1071] },
    2: { vip: 0, num: 60, reward: [1111] },
    3: { vip: 0, num: 120, reward: [1101] },
    4: { vip: 0, num: 240, reward: [1091] },
  },
  // biome-ignore format: a table
  travelItem: {
    1: bento(1, 'apple-3', ['青苹果', 'Green apple', '풋사과'], ['有点酸，但总比饿肚子强。', 'A bit sour, but better than an empty stomach.', '조금 시지만 굶는 것보단 나아요.']),
    2: bento(2, 'mushroom-1', ['烤蘑菇', 'Grilled mushrooms', '구운 버섯'], ['还热乎着，够走完一段山路。', 'Still warm, and good for a long climb.', '아직 따뜻해서 산길도 거뜬해요.']),
    3: bento(3, 'fish-1', ['熏鱼便当', 'Smoked fish box', '훈제 생선 도시락'], ['香味能飘到下一个村子。', 'They can smell it in the next village.', '옆 마을까지 냄새가 퍼져요.']),
    4: bento(4, 'cake-7', ['野餐盛宴', 'Picnic feast', '소풍 만찬'], ['三层点心，走到天边也不累。', 'Three tiers of treats. No road is too long after this.', '삼단 간식이면 어떤 길도 문제없어요.']),
  },
  consume: { 25: { consumeDefs: PRICES.refresh }, 27: { consumeDefs: PRICES.bento } },
  configvalue: { 10258: { content: String(PRICES.tenMinutes) }, 10259: { content: BENTO_BONUS.join('|') } },
  item: {
    [TICKET]: item(
      'PROP',
      3,
      'ticket-4',
      ['旅行传单', 'Travel brochure', '여행 전단'],
      about(
        '在旅行社刷新一次旅行。',
        'Brings new offers at the travel agency.',
        '여행사의 여행 상품을 갱신합니다.',
      ),
    ),
  },
}

export const wares: Wares = shelf(1, 9011501, [[TICKET, 1, DIAMONDS, 15]], { daily: 5 })

/**
 * Only journeys can be bought as counts. When the other two run out, trips.ts charges a brochure
 * or diamonds instead.
 */
export const counts: Counts = {
  [REFRESHES]: { name: words('免费刷新', 'free refreshes', '무료 갱신'), daily: 2, buyable: 0 },
  [TRIPS]: {
    name: words('派遣旅行', 'journeys', '파견 여행'),
    ...{ daily: 3, buyable: 3, prices: [50], recovers: 4 * HOUR },
    pricesIn: ['consume', 26],
  },
  [BENTOS]: { name: words('更换便当', 'free lunches', '도시락 교체'), daily: 2, buyable: 0 },
}

export const people: People = {
  1011501: {
    scene: 20001,
    name: ['旅行社的蒂莉', 'Tilly the travel agent', '여행사 직원 틸리'],
    figure: 'f14',
    at: [8, 47],
    line: [
      '精灵也想看看世界。便当我来准备！',
      'Creatures like to see the world too. I’ll pack the lunch!',
      '정령도 세상 구경을 좋아해요. 도시락은 제가 쌀게요!',
    ],
    way: 108,
  },
}

export const modes: Modes = {
  5: {
    tab: DAILY,
    button: 1042,
    name: ['派遣旅行', 'Journeys', '파견 여행'],
    line: [
      '派精灵出门，带回礼物。',
      'Send creatures out. They come back with gifts.',
      '정령을 보내면 선물을 들고 돌아옵니다.',
    ],
    rules: [
      '派出精灵旅行，它们会带回努力值、新朋友和明信片。回来后需要休息半小时。',
      'Send creatures on a trip. They come home with effort, a new friend and a postcard, then rest for half an hour.',
      '여행을 보낸 정령은 노력치와 새 친구, 엽서를 가져오고 30분 동안 쉽니다.',
    ],
    picture: 'sunset_tent_bird',
    count: TRIPS,
  },
}
