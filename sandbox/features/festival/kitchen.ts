/*
 * Trades ingredients for treats, by fixed recipes and a limited number of times. Each recipe takes
 * the same three staples, and its extras decide which treat comes out. The number of trades left
 * is kept for each player and shared by all recipes. The same recipes fill the activity's rows and
 * price the requests, so what is shown and what is charged agree.
 */
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { refusal } from '../../refusals'
import { rewards } from '../../rewards'
import { type Activities, admit } from '../activity/activities'
import { type Prizes, prizes } from '../activity/prizes'
import { charge, reward } from '../item/goods'
import { BERRIES, FESTIVAL, FLOUR, MOON_SUGAR, PETALS, SYRUP } from './goods'

const EXCHANGE = 10378
const [RECIPE, LIMIT] = [1, 2]
const ALLOWED = 5

/**
 * Takes 3 of each staple and 1 of each extra. With PETALS alone the costs are flour 3, syrup 3,
 * berries 3, petals 1. The maps name their pair type because TypeScript would otherwise read each
 * pair as a plain list of numbers.
 */
function recipe(treat: Prizes, ...extras: number[]) {
  const costs = [
    ...[FLOUR, SYRUP, BERRIES].map((id): [number, number] => [id, 3]),
    ...extras.map((id): [number, number] => [id, 1]),
  ]
  return { costs, treat: prizes(treat) }
}

/** The client knows them by their places. */
const RECIPES = [
  recipe({ goldStandIn: 1 }, PETALS, MOON_SUGAR),
  recipe({ purpleStandIn: 1 }, MOON_SUGAR),
  recipe({ core: 3 }, PETALS),
  recipe({ largeTonic: 3 }),
]

/**
 * Counts down from 5, and nothing here raises it again.
 */
const kitchenOf = state(() => ({ left: ALLOWED }))

/**
 * Costs are flattened behind the kind: the plain recipe becomes [1, 1811701, 3, 1811702, 3,
 * 1811703, 3]. The last row carries the limit and no reward.
 */
export const activities: Activities = {
  [EXCHANGE]: {
    ...FESTIVAL,
    rows: [
      ...RECIPES.map(({ costs, treat }) => ({ cond: [RECIPE, ...costs.flat()], reward: treat })),
      { cond: [LIMIT, ALLOWED], reward: [] },
    ],
  },
}

const NONE_LEFT = refusal('兑换次数已用完', 'You’ve used up your trades', '교환 횟수를 모두 사용했습니다')

/**
 * The reply to a query and the update after a trade both send this list, so they have the same
 * form.
 */
const countsOf = (player: Player) => [{ actId: EXCHANGE, type: 1, count: kitchenOf(player).left }]

export const messages: Handlers = {
  'Activity.MsgActCountGetInfoReq': (player) =>
    player.send('Activity.MsgActCountGetInfoRsp', { list: countsOf(player) }),

  'Activity.MsgActMakeItemReq'(player, { index }) {
    // Places start at 1, so an index of 0 finds no recipe and is refused.
    const wanted = RECIPES[index - 1]
    if (!wanted) return player.refuse()
    // Checked before the charge, so a player without trades left keeps the ingredients.
    if (!kitchenOf(player).left) return player.refuse(NONE_LEFT)
    if (!admit(player, EXCHANGE) || !charge(player, rewards(...wanted.costs))) return
    // A failed payment has returned by now and costs no trade. The count drops before the update
    // is sent, which therefore shows the new number.
    kitchenOf(player).left -= 1
    player.send('Activity.MsgActCountUpdate', { list: countsOf(player) })
    reward(player, wanted.treat)
    player.send('Activity.MsgActMakeItemRsp', {})
  },
}

const RULES: Texts[number] = [
  '上方三种食材是每个配方都需要的。\n点击下方的配料可加入或取出，奖励随之改变。\n活动期间的兑换次数有限。食材可在嘉年华商店获得。',
  'Every recipe needs the three ingredients at the top.\nTap an extra below to add it or take it out: the reward changes with it.\nYou have only so many trades for the whole festival. The carnival’s stall sells ingredients.',
  '위쪽 세 가지 재료는 모든 요리에 필요합니다.\n아래쪽 추가 재료를 눌러 넣거나 빼면 보상이 바뀝니다.\n축제 기간의 교환 횟수는 정해져 있습니다. 재료는 카니발 상점에서 구하세요.',
]

export const i18n: Texts = {
  1004001: ['已兑换：', 'Traded: ', '교환 횟수: '],
  1004003: RULES,
  1004005: ['${str0}不足，无法加入', 'You need more ${str0} to add it', '재료가 부족합니다: ${str0}'],
  1004017: ['灯会厨房', 'The fair’s kitchen', '축제 주방'],
  1004048: RULES,
  1004049: ['欢乐厨房', 'The merry kitchen', '행복 주방'],
  1004085: ['花语厨房', 'The flower kitchen', '꽃말 주방'],
}
