/*
 * Fuses several creatures into a new one, by recipes that name the species and the least growth
 * for each slot. The request goes from cheap checks to lasting changes: the right creatures, none
 * of them busy, each fit for its slot, and then the cost. Once that is paid, the creatures are
 * dismissed and the reward is given.
 */
import { Growth } from '../../../src/rules/growth'
import type { FitNeed } from '../../../src/tables/rows/cardfit'
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { refusal } from '../../refusals'
import { COINS, type RewardList, rewards } from '../../rewards'
import type { Tables } from '../../tables'
import { type Creature, track } from '../elves/creature'
import { NOT_READY } from '../elves/fodder'
import { creatureOf, dismiss } from '../elves/roster'
import { charge, giveAll } from '../item/goods'

const [STARDUST, LAMP] = [6034, 6037]

// biome-ignore format: a table
const RECIPES: Record<number, { reward: RewardList; cardcost: FitNeed[]; cost: RewardList }> = {
  1: { reward: rewards([1111, 1]), cardcost: [[1041, 1, 0, 0, 0, 30], [1041, 1, 0, 0, 0, 30], [1051, 2, 0, 0, 0, 30]], cost: rewards([COINS, 100_000], [STARDUST, 10]) },
  2: { reward: rewards([1074, 1]), cardcost: [[1071, 20, 1, 0, 0, 40], [1082, 20, 1, 0, 0, 40]], cost: rewards([LAMP, 2], [STARDUST, 20]) },
  3: { reward: rewards([1091, 1]), cardcost: [[1033, 30, 2, 1, 0, 50], [1032, 25, 1, 0, 0, 50], [1063, 30, 2, 0, 0, 50]], cost: rewards([LAMP, 4], [STARDUST, 30]) },
  4: { reward: rewards([1101, 1]), cardcost: [[1023, 30, 2, 1, 0, 50], [1022, 25, 1, 0, 0, 50], [1053, 30, 2, 0, 0, 50]], cost: rewards([LAMP, 4], [STARDUST, 30]) },
  5: { reward: rewards([1121, 1]), cardcost: [[1083, 40, 3, 2, 1, 70], [1074, 40, 3, 2, 0, 70], [1091, 30, 3, 1, 0, 50], [1101, 30, 3, 1, 0, 50]], cost: rewards([LAMP, 8], [STARDUST, 80]) },
}

/**
 * The table and the handler share one object, so the needs that are shown are those that are
 * checked.
 */
export const tables: Tables = { cardfit: RECIPES }

export const i18n: Texts = {
  1001629: ['去培养', 'Raise it', '육성하기'],
  1001631: ['请先放入全部精灵', 'Fill every slot first', '모든 칸을 먼저 채워 주세요'],
  1001632: ['材料不足', 'Not enough materials', '재료가 부족합니다'],
  1001633: [
    '1. 选择配方，为每个位置放入达到要求的精灵。\n2. 上阵或锁定的精灵不能参与融合。\n3. 放入的精灵和材料会被消耗，新精灵从1级开始。',
    '1. Choose a recipe and fill each slot with a creature that meets its needs.\n2. Creatures that are locked or in a team can’t be fused.\n3. The creatures and materials are used up. The new creature starts at level 1.',
    '1. 조합을 고르고 각 칸에 조건을 갖춘 정령을 넣으세요.\n2. 팀에 있거나 잠긴 정령은 융합할 수 없습니다.\n3. 넣은 정령과 재료는 사라지며 새 정령은 1레벨부터 시작합니다.',
  ],
  1001661: ['融合规则', 'How fusion works', '융합 규칙'],
}

const BUSY = refusal(
  '上阵或锁定的精灵不能融合',
  'A creature that’s locked or in a team can’t be fused',
  '팀에 있거나 잠긴 정령은 융합할 수 없습니다',
)

/**
 * A need lists species, level, star, awakening, evolution and talent, in that order. [1033, 30, 2,
 * 1, 0, 50] asks for species 1033 at level 30, star 2, awakening 1 and a talent of 50, with no
 * demand on evolution.
 */
function fits(creature: Creature, [species, ...least]: FitNeed) {
  // The order must match that of the need, as the values are compared by place.
  const grown = [Growth.LEVEL, Growth.STAR, Growth.AWAKENING, Growth.EVOLUTION].map(
    (type) => track(creature, type).value,
  )
  // Talent is the sum over the creature's own attributes. One without a value counts as 0, and an
  // empty list gives 0.
  const talent = creature.selfAttr.reduce((sum, { value = 0 }) => sum + value, 0)
  // The species must be the same, while the other values may be higher: 30 passes a need of 30,
  // and 29 fails it.
  return creature.id === species && [...grown, talent].every((value, at) => value >= least[at]!)
}

export const messages: Handlers = {
  'Card.MsgElfBodyReq'(player, { id, uidList }) {
    const recipe = RECIPES[id]
    // A repeated uid is counted once and an unknown one drops out, so either leaves the list too
    // short and the next check refuses it. The first recipe shows why this matters: it wants two
    // creatures of species 1041, and one sent twice must not fill both slots.
    const given = [...new Set(uidList)].flatMap((uid) => creatureOf(player, uid) ?? [])
    if (!recipe || given.length !== recipe.cardcost.length) return player.refuse()
    if (given.some(({ enter, lock }) => enter || lock)) return player.refuse(BUSY)
    // Creatures are matched to slots in the order they were sent, which the Set keeps. For recipe
    // 2, species 1071 must come before 1082.
    if (!given.every((creature, at) => fits(creature, recipe.cardcost[at]!))) return player.refuse(NOT_READY)
    // The last step that can stop the fusion. Creatures are dismissed after it, so a player who
    // can't pay keeps them.
    if (!charge(player, recipe.cost)) return
    dismiss(player, given)
    giveAll(player, recipe.reward)
    player.send('Card.MsgElfBodyRsp', {})
  },
}
