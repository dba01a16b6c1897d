import { offered } from '../../feature'
import { DIAMONDS } from '../../rewards'
import { type Columns, type Rows, type Tables, type Words, words } from '../../tables'
import { isInTrips } from '../adventure/daily_trips'

const [TOP_UP, CAPSULES, HUNTING, QUICK_BATTLE, ADVENTURES, DUNGEONS, FRIENDS] = [1, 2, 3, 4, 5, 6, 7]
const FUSING = 8
const FRIEND_POINTS = 7

/** The tab of the shop, from its way, and what the shop is called. */
const SHOPS: Record<number, [way: number, name: Words]> = {
  1: [71, words('杂货铺', 'General store', '잡화점')],
  4: [71, words('公会与道馆商店', 'Guild & gym shop', '길드·도장 상점')],
  7: [73, words('裁缝铺', 'Tailor', '양복점')],
  9: [71, words('竞技场商店', 'Arena shop', '투기장 상점')],
  16: [72, words('集市', 'Market', '장터')],
  17: [72, words('力量石商店', 'Stone shop', '힘의 돌 상점')],
  18: [72, words('星座商店', 'Zodiac shop', '별자리 상점')],
}

const source = (way: number, name: Words, param = {}): Rows['access'] => ({
  name,
  link: [{ key: 1, value: way }],
  superrule: [],
  param,
})

export const tables: Tables = {
  access: {
    [TOP_UP]: source(18, words('充值', 'Diamond shop', '다이아 상점')),
    [CAPSULES]: source(36, words('扭蛋', 'Capsules', '캡슐')),
    [HUNTING]: source(84, words('猎场', 'Hunting grounds', '사냥터')),
    [QUICK_BATTLE]: source(32, words('快速战斗', 'Quick battle', '빠른 전투')),
    [ADVENTURES]: source(85, words('冒险', 'Adventures', '모험')),
    [DUNGEONS]: source(101, words('每日副本', 'Daily dungeons', '일일 던전')),
    [FRIENDS]: source(24, words('好友', 'Friends', '친구')),
    [FUSING]: source(77, words('携带物融合', 'Fuse held items', '소지품 융합')),
  },
}

/** A way to each of the shops' wares, by its id. */
export function derivedTables(): Tables {
  const wares = Object.entries(offered('wares')).flatMap(([id, { shop }]) => {
    const [way, name] = SHOPS[shop] ?? []
    return way && name ? [[id, source(way, name, { openType: shop, goods: Number(id) })]] : []
  })
  return { access: Object.fromEntries(wares) }
}

function foundIn({ type }: Rows['item'], id: number): number[] {
  if (id === DIAMONDS) return [TOP_UP]
  if (id === FRIEND_POINTS) return [FRIENDS]
  if (type === 'CARD') return [CAPSULES, HUNTING]
  if (type === 'CARRYITEM') return [FUSING]
  return [type === 'EQUIPMENT' ? QUICK_BATTLE : ADVENTURES]
}

/** The first in each shop that sells it. */
function waresWith(item: number): number[] {
  const selling = Object.entries(offered('wares')).filter(([, { gives }]) =>
    gives.some(({ value }) => value.startsWith(`${item}:`)),
  )
  return Object.keys(SHOPS).flatMap((type) => {
    const ware = selling.find(([, { shop }]) => shop === Number(type))
    return ware ? [Number(ware[0])] : []
  })
}

/** The shops and the dungeons that have it, else where else it turns up. */
export const columns: Columns = {
  item(row, id) {
    const known = [...waresWith(id), ...(isInTrips(id) ? [DUNGEONS] : [])]
    return { way: known.length ? known : foundIn(row, id) }
  },
}
