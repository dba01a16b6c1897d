/*
 * Defines three items and what becomes of them. Notes are used up in tens to draw a gift,
 * splinters are composed into a chest, and the kit points to a fixed reward. The handlers read
 * amounts and products from the item table, so a change of effectvalue there changes the rule as
 * well.
 */
import { dice } from '../../dice'
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { amountsOf, COINS, rewards } from '../../rewards'
import { tables as all, type Tables } from '../../tables'
import { charge, giveAll, reward } from '../item/goods'
import { about, item } from '../item/items'
import type { Uses } from '../item/using'

export const WHISTLE = 1110701
export const SPLINTER = 1110801
export const TIMBER = 7028
const CHEST = 6061
const HOME_COINS = 8
const PIECES = 3

/**
 * One entry of these is drawn for each call.
 */
const CALLED = rewards([1011, 1], [1021, 1], [1031, 1], [1041, 1])

export const tables: Tables = {
  item: {
    [WHISTLE]: item('PROP', 4, 'music-4', ['唤灵音符', 'Calling note', '부름의 음표'], {
      ...about(
        '集齐10个可召唤一只精灵。',
        'Ten of them make a tune that calls a creature to you.',
        '10개를 모으면 정령 하나를 소환합니다.',
      ),
      effecttype: 'SUMMONITEM',
      effectvalue: [10],
      isuse: [5, 12],
    }),
    [SPLINTER]: item('PROP', 3, 'shard-1', ['宝箱碎片', 'Chest splinter', '상자 조각'], {
      ...about(
        '10个可合成一个旅人宝箱。',
        'Ten of them make a Traveller’s chest.',
        '10개로 여행자의 상자를 만듭니다.',
      ),
      effecttype: 'CHIP',
      effectvalue: [10, CHEST],
    }),
    [TIMBER]: item('PROP', 2, 'hammer-2', ['建材包', 'Builder’s kit', '건축 꾸러미'], {
      ...about('打开可得50家园币。', 'Open it for 50 home coins.', '열면 홈 코인 50개를 얻습니다.'),
      effecttype: 'REWARD',
      effectvalue: [2],
      isuse: [3, 2, 13, 1],
      sellreturn: rewards([COINS, 200]),
    }),
  },
  reward: { [WHISTLE]: { rewardDefs: CALLED }, [TIMBER]: { rewardDefs: rewards([HOME_COINS, 50]) } },
}

export const i18n: Texts = { 1001113: ['请先选择一项', 'Choose a gift first', '먼저 선물을 고르세요'] }

/**
 * Enough for one call with 4 notes left over, and for three chests with 5 splinters left over.
 */
export const veteran = (player: Player) =>
  giveAll(player, rewards([WHISTLE, 14], [SPLINTER, 35], [TIMBER, 30]))

export const uses: Uses = {
  SUMMONITEM(player, { id }, count) {
    // The count must match the table exactly: 10 notes make a call, 20 at once do not.
    if (count !== all.item[id]?.effectvalue?.[0]) return false
    const called = [dice.pick(all.reward[id]!.rewardDefs)]
    giveAll(player, called)
    return { list: amountsOf(called).map((gift) => ({ ...gift, equipdata: [], cultureAttr: [] })) }
  },
}

/**
 * Gives the pair of pieces needed and product id, or undefined when the id is unknown or the item
 * is no set of pieces.
 */
const recipeOf = (id = 0) => {
  const { type, effecttype, effectvalue } = all.item[id] ?? {}
  return type === 'PROP' && effecttype === 'CHIP' ? effectvalue : undefined
}

export const messages: Handlers = {
  'Bag.MsgComposeReq': {
    // Takes only requests for pieces that have a recipe, which is why answer may rely on finding
    // one.
    when: ({ type, formulaId }) => type === PIECES && !!recipeOf(formulaId),
    answer(player, { formulaId = 0, count = 1 }) {
      const [need = 1, product = 0] = recipeOf(formulaId)!
      // The pieces are charged first, and a failed charge ends it with no product. For a count of
      // 3, the price of 10 splinters is charged three times and three chests are given.
      if (!charge(player, rewards([formulaId, need]), count)) return
      reward(player, rewards([product, count]))
      player.send('Bag.MsgComposeRsp', { result: true })
    },
  },
}
