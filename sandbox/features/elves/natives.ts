import { words } from '../../tables'
import { card, type Species } from './species'

/** Who is met in one place only and joins nobody: by the picture, a species of the same might, and the name. */
// biome-ignore format: a table
const NATIVES = {
  'world-boss': [1111, '灯塔寄居蟹', 'Lamp Hermit', '등대 소라게'],
  'realm-boss': [1013, '火山三首龙', 'The Three of the Crater', '분화구의 세 머리'],
  'mole-1': [1051, '鼹鼠宝宝', 'Mole child', '아기 두더지'],
  'mole-2': [1052, '鼹鼠矿工', 'Mole miner', '광부 두더지'],
  'mole-3': [1053, '鼹鼠王', 'Mole king', '두더지 왕'],
  rockjaw: [1053, '碎岩老大', 'Old Rockjaw', '바위턱 영감'],
  quickfoot: [1043, '快脚雷兔', 'Quickfoot', '날쌘발'],
  'storm-thief': [1063, '风暴大盗', 'Storm Thief', '폭풍 도적'],
  'iron-bully': [1111, '铁甲恶霸', 'Iron Bully', '철갑 악당'],
  'lamp-eater': [1083, '吞灯者', 'Lamp Eater', '등불 포식자'],
  'dusk-queen': [1121, '幽影女王', 'Dusk Queen', '그늘 여왕'],
  aries: [1012, '白羊宫', 'Aries', '백양궁'],
  taurus: [1053, '金牛宫', 'Taurus', '금우궁'],
  gemini: [1043, '双子宫', 'Gemini', '쌍자궁'],
  cancer: [1101, '巨蟹宫', 'Cancer', '거해궁'],
  leo: [1013, '狮子宫', 'Leo', '사자궁'],
  virgo: [1033, '处女宫', 'Virgo', '처녀궁'],
  libra: [1073, '天秤宫', 'Libra', '천칭궁'],
  scorpio: [1111, '天蝎宫', 'Scorpio', '천갈궁'],
  sagittarius: [1063, '射手宫', 'Sagittarius', '인마궁'],
  capricorn: [1091, '摩羯宫', 'Capricorn', '마갈궁'],
  aquarius: [1121, '水瓶宫', 'Aquarius', '보병궁'],
  pisces: [1023, '双鱼宫', 'Pisces', '쌍어궁'],
} satisfies Record<string, [like: number, zh: string, en: string, kr: string]>

const [GIANT, FIRST] = [500, 1901]
const PICTURES = Object.keys(NATIVES)

export const native = (picture: keyof typeof NATIVES) => FIRST + PICTURES.indexOf(picture)

/** A species in the form of "+1", in which it guards a place. */
export const giantOf = (species: number) => species + GIANT
/** What joins the trainer who catches it. */
export const tameOf = (id: number) => (id in card ? id : id - GIANT)

/** No list of species offers it, and it never evolves. */
const apart = (id: number, like: number, head: string): Species => ({
  ...card[like]!,
  ...{ image: id, model: id, head, cardid: [], block: 1 },
})

/** All who can stand in a battle. */
export const beings: Readonly<Record<number, Species>> = {
  ...card,
  ...Object.fromEntries(
    Object.entries(card).map(([id, { head }]) => {
      const giant = giantOf(Number(id))
      return [giant, apart(giant, Number(id), head.includes('-') ? `${head}p` : `${head}-2p`)]
    }),
  ),
  ...Object.fromEntries(
    Object.entries(NATIVES).map(([picture, [like, ...name]], at) => [
      FIRST + at,
      { ...apart(FIRST + at, like, picture), name: words(...name) },
    ]),
  ),
}
