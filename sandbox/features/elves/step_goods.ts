/*
 * Names the goods that creatures' growth uses up, and supplies item rows for some of them. Other
 * features build their prices and refunds from these ids, so a changed id has to match its item
 * row.
 */
import type { Player } from '../../player'
import { rewards } from '../../rewards'
import type { Tables } from '../../tables'
import { giveAll } from '../item/goods'
import { about, item } from '../item/items'

export const STARDUST = 6034
export const DAWN_DEW = 6038
export const COMET_ORE = 811501
/**
 * The star table asks for one at star 9 and two at star 10.
 */
export const STAR_HEART = 6075
export const RANK_CORE = 6036
export const EVOLUTION_LAMP = 6037
export const MOONSTONE = 6088
export const PRISM = 6033
export const MINT = 6035
/**
 * Raising a skill book costs these too: 5 from level 1 and 10 from level 2.
 */
export const TITAN_SEED = 812301
export const RELIC = 8014

/** By quality: what stands in for a creature. The first is for quality 1, which has none. */
export const STAND_INS = [0, 6041, 6042, 6043, 6044, 6045]

export const tables: Tables = {
  configvalue: {
    // The cards for awakenings and for breakthroughs, and how many candidates are listed.
    10215: { content: STAND_INS.join('|') },
    10216: { content: STAND_INS.join('|') },
    10322: { content: '60' },
  },
  // biome-ignore format: a table
  item: {
    6045: item('PROP', 6, 'feather-0', ['红羽替身', 'Red stand-in', '붉은 대역'],
      about('红色精灵觉醒或突破时，可代替一只同名精灵。', 'Takes the place of a copy when a red creature awakens or breaks through.', '빨간 정령이 각성하거나 돌파할 때 같은 정령 하나를 대신합니다.')),
    [COMET_ORE]: item('PROP', 4, 'ore-1', ['彗星石', 'Comet ore', '혜성석'],
      about('升到五星以上时需要。', 'Still warm from the sky. Needed from the fifth star on.', '5성부터 필요한 광석입니다.')),
    [STAR_HEART]: item('PROP', 6, 'star-0', ['星之心', 'Star heart', '별의 심장'],
      about('最后两颗星需要它，钻石无法代替。', 'Needed for the last two stars. No diamonds can buy it.', '마지막 두 성급에 필요하며 다이아로 대신할 수 없습니다.')),
    [MOONSTONE]: item('PROP', 5, 'moon-6', ['月光石', 'Moonstone', '월광석'],
      about('引导精灵走上另一条进化之路。', 'Leads a creature down its other path of evolution.', '정령을 다른 진화로 이끕니다.')),
    [TITAN_SEED]: item('PROP', 4, 'seed-3', ['巨灵种子', 'Titan seed', '거인 씨앗'],
      about('让精灵长成巨大的形态。', 'Makes a creature’s giant form grow.', '정령의 거대화를 키웁니다.')),
    [RELIC]: item('PROP', 6, 'fossil-2', ['远古遗物', 'Ancient relic', '고대 유물'],
      about('提升精灵的超远古等级。', 'Raises a creature’s ancient level.', '초고대 레벨을 올립니다.')),
  },
}

/**
 * The single star heart covers star 9 but not star 10, and the 4 comet ore fall short of the 6
 * that star 5 takes.
 */
export function veteran(player: Player) {
  giveAll(
    player,
    rewards(
      [COMET_ORE, 4],
      [STAR_HEART, 1],
      [EVOLUTION_LAMP, 30],
      [MOONSTONE, 1],
      [TITAN_SEED, 120],
      [RELIC, 8],
    ),
  )
  for (const standIn of STAND_INS.slice(1)) giveAll(player, rewards([standIn, 3]))
}
