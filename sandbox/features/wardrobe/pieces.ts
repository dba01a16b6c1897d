import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { type Tables, words } from '../../tables'
import { item } from '../item/items'
import { outfitsOf } from '../role/looks'
import { changeRole, roleOf } from '../role/role'

const NEEDED = 10
/** The outfits that are made of pieces, with the item of their pieces. */
const MADE = [9, 10, 11, 12]
const pieceOf = (outfit: number) => 8700 + outfit

export const tables: Tables = {
  item: Object.fromEntries(
    MADE.map((outfit) => [
      pieceOf(outfit),
      item('CHIP', 4, `coat-${outfit}`, ['服装碎片', 'Outfit piece'], {
        describe: words('十片合成一件服装', 'Ten of them make an outfit'),
        effecttype: 'WARDROBECHIP',
        effectvalue: [NEEDED, outfit],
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
    '${str0} × ${str1} and ${str2} universal pieces',
    '${str1} ${str0}개와 만능 조각 ${str2}개 소모',
  ],
  1001433: ['获得了新服装', 'You got a new outfit!', '새 의상을 얻었습니다'],
  1001434: ['已拥有该服装', 'You already own this outfit', '이미 보유한 의상입니다'],
}

const chipsOf = state(() =>
  MADE.map((outfit, i) => ({ uid: i + 1, id: pieceOf(outfit), count: 3 * (i + 1) })),
)

function compose(player: Player, id: number) {
  const chips = chipsOf(player)
  const chip = chips.find((one) => one.id === id)
  const outfit = id - pieceOf(0)
  const missing = Math.max(0, NEEDED - (chip?.count ?? 0))
  if (!chip || roleOf(player).fashion < missing) return player.refuse(12)
  if (missing) changeRole(player, { fashion: roleOf(player).fashion - missing })
  const spent = NEEDED - missing
  chip.count -= spent
  if (!chip.count) chips.splice(chips.indexOf(chip), 1)
  const change = chip.count ? { opt: 2, item: { ...chip, count: -spent } } : { opt: 3, item: chip }
  player.send('Bag.MsgChipItemDataUpdate', { list: [change] })
  if (outfitsOf(player).includes(outfit)) return
  outfitsOf(player).push(outfit)
  player.send('Wardrobe.MsgWardrobeUpdate', { list: [{ opt: 1, wardrobe: { id: outfit, dressed: false } }] })
}

export const messages: Handlers = {
  'Bag.MsgChipBagDataReq': (player) => player.send('Bag.MsgChipBagRsp', { list: chipsOf(player) }),
  'Bag.MsgComposeReq'(player, { formulaId = 0 }) {
    const known = MADE.includes(formulaId - pieceOf(0))
    if (known) compose(player, formulaId)
    player.send('Bag.MsgComposeRsp', { result: known })
  },
}
