/*
 * Defines the festival's opening days and its items, and stocks a veteran with some of them. The
 * carnival, the fund, the kitchen and the notices take their ids and days from here, so what one
 * hands out is what another accepts as payment. The carnival's stall links the two chains: it
 * takes lanterns and gives ingredients.
 */
import type { Player } from '../../player'
import type { Tables } from '../../tables'
import { THIS_WEEK } from '../draws/draws'
import { give } from '../item/goods'
import { about, item } from '../item/items'

/** When the festival's events are open; "begins" is the world's day, less its first. */
export const FESTIVAL = { days: THIS_WEEK, begins: 11 }

/** The carnival's: what is made of paper, and what of diamonds. */
export const [PAPER, PAPER_LANTERN, STAR_LANTERN] = [1811601, 1811602, 1811603]
/** The kitchen's; the last two are the extras. */
export const [FLOUR, SYRUP, BERRIES, PETALS, MOON_SUGAR] = [1811701, 1811702, 1811703, 1811704, 1811705]

const FOR_THE_STALL = about(
  '可在嘉年华商店兑换奖励。',
  'The carnival’s stall takes these in trade.',
  '카니발 상점에서 교환할 수 있어요.',
)
/**
 * Shared by the three ingredients that each kitchen recipe takes, three of each at a time.
 */
const STAPLE = about(
  '节日厨房的必备食材，嘉年华商店有售。',
  'Every recipe of the festival kitchen needs it. The carnival’s stall has more.',
  '축제 주방의 필수 재료. 카니발 상점에서 구할 수 있어요.',
)
const EXTRA = about(
  '让节日厨房的奖励更好，嘉年华商店有售。',
  'An extra that makes a festival treat finer. The carnival’s stall has more.',
  '축제 요리를 더 좋게 해 주는 재료. 카니발 상점에서 구할 수 있어요.',
)

/**
 * The keys come from the constants above, so an item's row follows when its id is changed there.
 */
export const tables: Tables = {
  item: {
    [PAPER]: item(
      'PROP',
      2,
      'scroll-7',
      ['灯笼纸', 'Lantern paper', '등불 종이'],
      about(
        '在嘉年华做成灯笼。可从节日登录礼和基金获得。',
        'Folds into a lantern at the carnival. It comes with the festival’s gift and fund.',
        '카니발에서 등불로 만들어요. 축제 선물과 펀드에서 얻습니다.',
      ),
    ),
    [PAPER_LANTERN]: item('PROP', 3, 'lantern-7', ['纸灯笼', 'Paper lantern', '종이 등불'], FOR_THE_STALL),
    [STAR_LANTERN]: item('PROP', 4, 'lantern-5', ['星光灯笼', 'Star lantern', '별빛 등불'], FOR_THE_STALL),
    [FLOUR]: item('PROP', 2, 'sack-2', ['糯米粉', 'Rice flour', '찹쌀가루'], STAPLE),
    [SYRUP]: item('PROP', 2, 'honey-1', ['桂花糖浆', 'Amber syrup', '호박빛 시럽'], STAPLE),
    [BERRIES]: item('PROP', 2, 'berry-0', ['灯笼果', 'Lampberries', '등불 열매'], STAPLE),
    [PETALS]: item('PROP', 4, 'flower-2', ['金花瓣', 'Golden petals', '황금 꽃잎'], EXTRA),
    [MOON_SUGAR]: item('PROP', 4, 'moon-5', ['月光糖', 'Moon sugar', '달빛 설탕'], EXTRA),
  },
}

/**
 * Ten sheets of paper make five paper lanterns at two a piece.
 */
export function veteran(player: Player) {
  give(player, PAPER, 10)
  // Twenty of each cover six recipes at three a piece with two to spare, more than the five trades
  // the kitchen allows.
  for (const staple of [FLOUR, SYRUP, BERRIES]) give(player, staple, 20)
  // Together with the one moon sugar, this is enough for the recipe that needs both extras, and
  // then for one that needs petals alone.
  give(player, PETALS, 2)
  give(player, MOON_SUGAR, 1)
}
