/*
 * Turns creatures back into goods, either by letting them go for good or by setting one back to
 * level 1. Both handlers check the request before they touch anything, work out the refund with
 * the shared rules through `ledger`, and hand it over in `pay`. The roster then does the rest:
 * `dismiss` takes creatures out, `grow` applies the reset, and both tell the client. The refund is
 * worked out from the creature as it stands, so it has to be paid before the reset.
 */
import {
  type Amount,
  canBeReborn,
  EXPERIENCE,
  type Ledger,
  rebirthMaterials,
  rebirthResources,
  releaseRefund,
  summed,
} from '../../../src/rules/refunds'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { amountsOf, COINS, type RewardList, rewards } from '../../rewards'
import type { Columns, Tables } from '../../tables'
import { charge, giveAll, reward } from '../item/goods'
import { about, item } from '../item/items'
import { hatch } from './creature'
import { CREATURES, creatureOf, dismiss, grow } from './roster'
import { takeOffBook } from './skill_books'
import { BISCUIT, card } from './species'
import { servedTables } from './stats'
import { COMET_ORE, DAWN_DEW, RELIC, STAR_HEART, STARDUST } from './step_goods'

/**
 * The config rows 10239 and 10240 quote one stone as the price, and the rebirth handler charges
 * one by itself, so a new price has to be set in both places.
 */
const STONE = 811101
const PERFECT_STONE = 811102
/** Its `sellreturn` names the kinds of refund. */
const TEMPLATE = 11001

/**
 * Grows in step with quality: quality 3 gives 1500 coins, 600 experience, 3 biscuits and 3
 * stardust.
 */
const refundOf = (quality: number) =>
  rewards([COINS, 500 * quality], [EXPERIENCE, 200 * quality], [BISCUIT, quality], [STARDUST, quality])

export const tables: Tables = {
  configvalue: {
    // The percentages that a release or an ordinary rebirth returns, and a perfect one.
    10163: { content: '70|100' },
    10239: { content: `${STONE}|1` },
    10240: { content: `${PERFECT_STONE}|1` },
    10397: {
      content: [EXPERIENCE, BISCUIT, STARDUST, DAWN_DEW, COMET_ORE, STAR_HEART, RELIC].join('|'),
    },
  },
  item: {
    [STONE]: item(
      'PROP',
      3,
      'hourglass-2',
      ['重生沙漏', 'Hourglass', '환생 모래시계'],
      about(
        '让精灵重生，返还大部分材料。',
        'Lets a creature start over and returns most materials.',
        '정령을 환생시키고 재료 대부분을 돌려줍니다.',
      ),
    ),
    [PERFECT_STONE]: item(
      'PROP',
      5,
      'hourglass',
      ['黄金沙漏', 'Golden hourglass', '황금 모래시계'],
      about(
        '让精灵重生，返还全部材料。',
        'Lets a creature start over and returns all materials.',
        '정령을 환생시키고 재료를 모두 돌려줍니다.',
      ),
    ),
    [TEMPLATE]: item('PROP', 1, 'sack', ['临别礼物', 'Parting gift', '작별 선물'], {
      ...about(
        '精灵离开时留下的礼物。',
        'What a creature leaves you when it goes.',
        '정령이 떠나며 남긴 선물입니다.',
      ),
      sellreturn: refundOf(1),
    }),
  },
}

export const columns: Columns = {
  // Only ids that are also species get a refund here; for others this gives undefined. The quality
  // is that of the form, so 1011 counts as 2 and its next form 1012 as 3.
  item: (_, id) => card[id] && { sellreturn: refundOf(card[id].quality) },
}

export const veteran = (player: Player) => giveAll(player, rewards([STONE, 3], [PERFECT_STONE, 1]))

/**
 * An absent reward list counts as an empty one.
 */
const ledger: Ledger = { tables: servedTables, amountsOf: (list = []) => amountsOf(list as RewardList) }

/**
 * The filter looks at the totals, not at the single amounts, so a good whose sum is zero or less
 * is left out of the reward.
 */
const pay = (player: Player, amounts: Amount[]) =>
  reward(
    player,
    summed(amounts).flatMap(({ id, count }) => (count > 0 ? rewards([id, count]) : [])),
  )

export const messages: Handlers = {
  'Bag.MsgSellReq': {
    when: ({ type }) => type === CREATURES,
    answer(player, { uidList }) {
      // The set drops repeated uids and the empty array drops unknown ones, so `gone` holds each
      // creature once.
      const gone = [...new Set(uidList)].flatMap((uid) => creatureOf(player, uid) ?? [])
      const free = gone.every(({ enter, lock }) => !enter && !lock)
      // All or nothing: for [5, 5, 9] at most two creatures are found, which is fewer than three,
      // and the whole request is refused. The check for an empty list is needed because `every` is
      // true for one.
      if (!free || gone.length === 0 || gone.length < uidList.length) return player.refuse()
      pay(
        player,
        gone.flatMap((creature) => releaseRefund(ledger, creature)),
      )
      dismiss(player, gone)
    },
  },

  // It keeps its species, its nature and its individual values.
  'Card.MsgCardRebornReq'(player, { uid, perfect }) {
    const creature = creatureOf(player, uid)
    if (!creature || !canBeReborn(creature)) return player.refuse()
    // Nothing has changed up to here, so a failed charge leaves the creature as it was.
    if (!charge(player, rewards([perfect ? PERFECT_STONE : STONE, 1]))) return
    // Frees the book while the creature still has its old skills; otherwise the bag entry would go
    // on naming it as owner after the reset.
    takeOffBook(player, creature)
    pay(player, [
      ...rebirthResources(ledger, creature, perfect),
      ...rebirthMaterials(ledger, creature, perfect),
    ])
    // A fresh level 1 creature of the same species serves as the pattern. Just these three fields
    // are copied onto the existing object, so lists and teams that hold it stay valid.
    const { cultureAttr, effortAttr, skill } = hatch(uid, creature.id, 1)
    grow(player, creature, () => Object.assign(creature, { cultureAttr, effortAttr, skill }))
  },
}
