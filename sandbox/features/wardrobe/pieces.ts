import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { DIAMONDS, rewards } from '../../rewards'
import { type Tables, words } from '../../tables'
import { bags } from '../item/bag'
import { charge, type Goods, give, held, stackedIn } from '../item/goods'
import { item } from '../item/items'
import type { Wares } from '../shop/mall'
import { shelf } from '../shop/shelves'
import { addOutfit, fits, UNIVERSAL } from './outfits'

const NEEDED = 10
const STORE = 1
/** The outfits that are made of pieces: what those show, and their names. */
const PIECES: Record<number, [icon: string, zh: string, en: string, kr: string]> = {
  9: ['leadercoat', '馆主外套碎片', 'Coat piece', '관장 코트 조각'],
  10: ['gown', '书卷长裙碎片', 'Gown piece', '학자 가운 조각'],
  11: ['lampsuit', '提灯人制服碎片', 'Suit piece', '등불지기 제복 조각'],
  12: ['festdress', '灯会礼服碎片', 'Dress piece', '축제 드레스 조각'],
}
const MADE = Object.keys(PIECES).map(Number)
export const pieceOf = (outfit: number) => 8700 + outfit

export const tables: Tables = {
  item: Object.fromEntries(
    Object.entries(PIECES).map(([outfit, [icon, ...name]]) => [
      pieceOf(Number(outfit)),
      item('CHIP', 4, icon, name, {
        describe: words(
          '十片合成一件服装',
          'Collect ten to craft an outfit.',
          '열 개를 모으면 의상을 제작할 수 있습니다.',
        ),
        effecttype: 'WARDROBECHIP',
        effectvalue: [NEEDED, Number(outfit)],
      }),
    ]),
  ),
}

/** What the wardrobe and the titles say. */
export const i18n: Texts = {
  1001124: ['合成', 'Craft', '제작'],
  1001128: ['穿戴', 'Wear', '입기'],
  1001157: ['没有穿戴服装', 'No outfit on', '입고 있는 의상이 없습니다'],
  1001158: ['暂无属性加成', 'No bonus yet', '능력치 보너스가 없습니다'],
  1001166: ['佩戴', 'Wear', '장착'],
  1001167: ['卸下', 'Take off', '해제'],
  1001432: [
    '消耗${str0}个${str1}和${str2}个通用碎片',
    'Uses ${str0} × ${str1}\nand ${str2} × Universal piece',
    '${str1} ${str0}개와 만능 조각 ${str2}개 소모',
  ],
  1001433: ['获得了新服装', 'You got a new outfit!', '새 의상을 얻었습니다'],
  1001434: [
    '已拥有该服装，转化为通用碎片',
    'You own this outfit, so it became universal pieces',
    '이미 보유한 의상이라 만능 조각으로 바뀌었습니다',
  ],
}

const isPiece = (id: number) => MADE.includes(id - pieceOf(0))

export const goods: Goods = { outfitPiece: stackedIn(bags.chipBag, isPiece) }

export function newcomer(player: Player) {
  for (const [i, outfit] of MADE.entries())
    if (fits(player, outfit)) give(player, pieceOf(outfit), 3 * (i + 1))
}

export const veteran = (player: Player) => give(player, UNIVERSAL, 8)

export const wares: Wares = shelf(STORE, 1110211, [[UNIVERSAL, 1, DIAMONDS, 60]])

export const messages: Handlers = {
  'Bag.MsgComposeReq': {
    when: ({ formulaId = 0 }) => isPiece(formulaId),
    answer(player, { formulaId: piece = 0 }) {
      const own = Math.min(NEEDED, held(player, piece))
      if (own === 0 || !fits(player, piece - pieceOf(0))) return player.refuse()
      if (!charge(player, rewards([UNIVERSAL, NEEDED - own], [piece, own]))) return
      addOutfit(player, piece - pieceOf(0))
      player.send('Bag.MsgComposeRsp', { result: true })
    },
  },
}
