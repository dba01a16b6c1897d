/*
 * Raises a creature's level, intimacy, effort, individual values and nature. The formulas at the
 * top feed both the published tables and the handlers, so a change to one shifts what is shown and
 * what is charged together. Each handler finds the creature, refuses what is out of range,
 * charges, and only then changes the creature inside grow. Level-ups draw on the exp pool; the
 * other steps use goods, and diamonds can replace several of them.
 */
import { EFFORT_STONE, effortCap, Growth, levelsWithin } from '../../../src/rules/growth'
import { dice } from '../../dice'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { refusal } from '../../refusals'
import { COINS, DIAMONDS, rewards, rows } from '../../rewards'
import { tables as all, type Columns, constant, type Said, type Tables, words } from '../../tables'
import { charge, giveAll, held } from '../item/goods'
import { item } from '../item/items'
import { roleOf } from '../role/role'
import { ATTRIBUTES, type Creature, track } from './creature'
import { diamondsFor } from './make_up'
import { NATURE_COUNT } from './natures'
import { creatureOf, grow } from './roster'
import { BISCUIT, card, TREATS } from './species'
import { servedTables } from './stats'
import { MINT, PRISM } from './step_goods'

/**
 * The item id under which the exp for level-ups is held.
 */
export const POOL = 4

const TOP_LEVEL = 100
/** By quality. Grey creatures have no ranks, and each of the six ranks lets the others go ten levels further. */
const TOP_INTIMACY = [10, 70, 70, 70, 70, 70, 70]
/**
 * The highest individual value that a reroll can give, at index quality - 1: 22 for quality 3.
 */
const TOP_TALENT = [16, 19, 22, 25, 28, 31, 31]
/** By the number of locked attributes. */
const PRISMS = [1, 2, 4, 6, 9, 12]
/** Intimacy for one, and the coins that it costs to give it. */
const BISCUIT_VALUE = [10, 100] as const
const TREAT_VALUE = [30, 200] as const

const expAt = (level: number) => 100 + 10 * level * level
/**
 * Intimacy needed to leave a level: 80 at level 3.
 */
const intimacyAt = (level: number) => 20 + 20 * level
/**
 * The coins for filling a whole level with biscuits: at level 3, 80 / 10 * 100 = 800.
 */
const coinsAt = (level: number) => (intimacyAt(level) / BISCUIT_VALUE[0]) * BISCUIT_VALUE[1]
/**
 * Adds up the levels before this one, so level 1 gives 0 and level 3 gives of(1) + of(2).
 */
const sumBelow = (level: number, of: (level: number) => number) =>
  Array.from({ length: level - 1 }, (_, i) => of(i + 1)).reduce((sum, part) => sum + part, 0)

/**
 * Each name covers twenty levels: 1 to 20 is the first, and 21 begins the second.
 */
const GRADES = [
  words('凡', 'Novice', '초보'),
  words('良', 'Adept', '숙련'),
  words('优', 'Expert', '전문'),
  words('珍', 'Master', '달인'),
  words('传', 'Legend', '전설'),
]

/**
 * The order in effectvalue matters: intimacy first, coins second. The intimacy handler reads them
 * by these positions.
 */
const treat = (quality: number, icon: string, name: Said, [gain, coins]: readonly number[]) =>
  item('PROP', quality, icon, name, {
    effectvalue: [gain!, coins!],
    affect: words(`亲密度+${gain}`, `Friendship +${gain}`, `친밀도 +${gain}`),
    describe: words(
      '精灵爱吃的点心，能提升亲密度。',
      'A snack that wins a creature’s heart.',
      '친밀도를 올려 주는 간식.',
    ),
  })

export const tables: Tables = {
  cardlevel: rows(TOP_LEVEL, (lv) => ({
    exp: expAt(lv),
    qmexp: intimacyAt(lv),
    qmcoin: { Coin: coinsAt(lv) },
    qmneedrank: Math.floor(lv / 10),
    returnexp: sumBelow(lv, expAt),
    returnqm: rewards([BISCUIT, sumBelow(lv, intimacyAt) / BISCUIT_VALUE[0]]),
    name: GRADES[Math.floor((lv - 1) / 20)]!,
    color: Math.floor((lv - 1) / 20) + 1,
  })),
  configvalue: {
    10166: constant(TOP_LEVEL),
    10167: constant(...TOP_INTIMACY),
    10186: constant(MINT, 1, DIAMONDS, diamondsFor(MINT, 1)),
    // The cap of effort values before stars and ranks.
    10192: constant(100, 252),
    10196: constant(...TOP_TALENT),
    10197: constant(diamondsFor(BISCUIT, 1)),
    10198: constant(...PRISMS),
    10226: constant(...PRISMS.map((count) => diamondsFor(PRISM, count))),
    // The role's least level for level, intimacy, effort and individual values.
    10313: constant(1, 3, 10, 15),
  },
  item: {
    [PRISM]: item('PROP', 4, 'prism', ['个体棱镜', 'Potential prism', '개체값 프리즘'], {
      describe: words(
        '重新洗练精灵的个体值。',
        'Rerolls a creature’s potential.',
        '정령의 개체값을 다시 정합니다.',
      ),
    }),
    [MINT]: item('PROP', 4, 'herb', ['性格薄荷', 'Mood mint', '성격 민트'], {
      describe: words('改变精灵的性格。', 'Gives a creature a new nature.', '정령의 성격을 바꿉니다.'),
    }),
    [BISCUIT]: treat(2, 'cake', ['小蛋糕', 'Cupcake', '컵케이크'], BISCUIT_VALUE),
    [TREATS[0]!]: treat(3, 'honey', ['花蜜', 'Wild honey', '들꽃 꿀'], TREAT_VALUE),
    [TREATS[1]!]: treat(3, 'berry', ['甜莓', 'Sweetberry', '달콤 열매'], TREAT_VALUE),
    [TREATS[2]!]: treat(3, 'candy', ['星星糖', 'Star candy', '별사탕'], TREAT_VALUE),
  },
}

export const columns: Columns = {
  // Adds the effect text to the six effort stones, whose ids follow each other in the order of the
  // attributes. Other items get nothing.
  item: (_, id) =>
    ATTRIBUTES.includes(id - EFFORT_STONE + 1)
      ? { affect: words('努力值+1', 'Effort +1', '노력치 +1') }
      : undefined,
}

export function veteran(player: Player) {
  giveAll(
    player,
    rewards([POOL, 800_000], [PRISM, 30], [MINT, 3], [BISCUIT, 40], [TREATS[0]!, 8], [TREATS[1]!, 8]),
  )
  // Fewer stones for later attributes: 200 for the first, 160 for the second, and 0 for the sixth.
  for (const type of ATTRIBUTES) giveAll(player, rewards([EFFORT_STONE + type - 1, 240 - 40 * type]))
}

const AT_THE_TOP = refusal('已达到上限', 'It can’t go any higher', '더 올릴 수 없습니다')
const RANK_TOO_LOW = refusal('请先突破', 'It needs a breakthrough first', '먼저 돌파해야 합니다')

const byQuality = (values: number[], { id }: Creature) => values[card[id]!.quality - 1]!

/** As many as the rest of the level takes, or as there are. */
function biscuitsFor(player: Player, creature: Creature) {
  // With 35 intimacy left in the level it takes 4 biscuits, or fewer if the player holds fewer.
  const { value, exp } = track(creature, Growth.INTIMACY)
  const count = Math.min(held(player, BISCUIT), Math.ceil((intimacyAt(value) - exp) / BISCUIT_VALUE[0]))
  return count > 0 ? [{ id: BISCUIT, count }] : []
}

export const messages: Handlers = {
  // As many levels as the pool pays, up to the trainer's own.
  'Card.MsgCardUpLvReq'(player, { uid, lv }) {
    const creature = creatureOf(player, uid)
    if (!creature || lv < 1) return player.refuse()
    const level = track(creature, Growth.LEVEL)
    // A request for 5 levels at level 28 by a trainer of level 30 ends at 30.
    const top = Math.min(level.value + lv, roleOf(player).lv, TOP_LEVEL)
    if (level.value >= top) return player.refuse(AT_THE_TOP)
    const reached = levelsWithin(servedTables, level.value, top, held(player, POOL))
    if (charge(player, rewards([POOL, reached.price])))
      grow(player, creature, () => (level.value = reached.level))
  },

  // With diamonds the level is filled, whatever is missing. `lv` asks for that at the level's fixed price in coins.
  'Card.MsgRelationReq'(player, { uid, lv, ...offer }) {
    const creature = creatureOf(player, uid)
    const { list, costgold } =
      lv && creature ? { list: biscuitsFor(player, creature), costgold: true } : offer
    // Runs only once the creature is known to exist, because the check below tests that first. A
    // count below 1 is turned down, since it would lower the price.
    const liked = ({ id, count }: (typeof list)[number]) =>
      count > 0 && card[creature!.id]!.loveitem!.includes(id)
    // An empty list is fine only when diamonds are to fill the level.
    if (!creature || !list.every(liked) || (!list.length && !costgold)) return player.refuse()
    const intimacy = track(creature, Growth.INTIMACY)
    const top = byQuality(TOP_INTIMACY, creature)
    // Reads the current level at each call, so the loop below asks again after each rise. Leaving
    // level 10 needs rank 1.
    const mayRise = () => track(creature, Growth.RANK).value >= all.cardlevel[intimacy.value]!.qmneedrank!
    if (intimacy.value >= top) return player.refuse(AT_THE_TOP)
    if (!mayRise()) return player.refuse(RANK_TOO_LOW)

    const total = (at: number) =>
      list.reduce((sum, { id, count }) => sum + count * all.item[id]!.effectvalue![at]!, 0)
    // At level 3 with 15 exp and two biscuits given, 80 - 15 - 20 leaves 45. That buys 5 more
    // biscuits, and the coins come to 200 + 500 = 700.
    const rest = intimacyAt(intimacy.value) - intimacy.exp - total(0)
    // Snacks may already overfill the level, which makes the rest negative; nothing is bought
    // then.
    const bought = costgold ? Math.max(0, Math.ceil(rest / BISCUIT_VALUE[0])) : 0
    const coins = lv ? coinsAt(intimacy.value) : total(1) + bought * BISCUIT_VALUE[1]
    const lacking = costgold ? Math.max(0, coins - held(player, COINS)) : 0
    // Five bought biscuits cost 20 diamonds. If 500 of the 700 coins are lacking, 1 more diamond
    // covers them, as coins are sold by the thousand.
    const diamonds = diamondsFor(BISCUIT, bought) + diamondsFor(COINS, lacking)
    const snacks = list.map(({ id, count }): [number, number] => [id, count])
    if (!charge(player, rewards([DIAMONDS, diamonds], [COINS, coins - lacking], ...snacks))) return
    grow(player, creature, () => {
      intimacy.exp += total(0) + bought * BISCUIT_VALUE[0]
      // What is left over carries on: 15 + 20 + 50 = 85 becomes level 4 with 5 exp. At the top, or
      // where a rank is lacking, the surplus stays in exp.
      while (intimacy.value < top && mayRise() && intimacy.exp >= intimacyAt(intimacy.value))
        intimacy.exp -= intimacyAt(intimacy.value++)
    })
  },

  // Stones beyond the cap stay in the bag.
  'Card.MsgEffortAttrReq'(player, { uid, list: [stones] }) {
    const creature = creatureOf(player, uid)
    // The stone's id picks the entry by position, so effortAttr has to stay in attribute order. An
    // id outside the six finds no entry and is refused.
    const effort = stones && creature?.effortAttr[stones.id - EFFORT_STONE]
    if (!creature || !effort || stones.count < 1) return player.refuse()
    const { type, value = 0, itemAdd = 0 } = effort
    // With a cap of 100 and a value of 95, 5 out of 8 stones are used and charged.
    const used = Math.min(stones.count, effortCap(servedTables, creature, type) - value)
    if (used < 1) return player.refuse(AT_THE_TOP)
    if (charge(player, rewards([stones.id, used])))
      grow(player, creature, () => Object.assign(effort, { value: value + used, itemAdd: itemAdd + used }))
  },

  'Card.MsgClearSelfAttrReq'(player, { uid, list, costgold }) {
    const creature = creatureOf(player, uid)
    // The number of locked attributes is the index: none costs 1 prism, five cost 12. Locking all
    // six finds no price and is refused.
    const prisms = PRISMS[list.length]
    if (!creature || !prisms) return player.refuse()
    const price = costgold ? rewards([DIAMONDS, diamondsFor(PRISM, prisms)]) : rewards([PRISM, prisms])
    if (!charge(player, price)) return
    grow(player, creature, () => {
      for (const talent of creature.selfAttr)
        if (!list.includes(talent.type)) talent.value = 1 + dice.below(byQuality(TOP_TALENT, creature))
    })
  },

  // Never the same nature again.
  'Card.MsgClearCharacterReq'(player, { uid }) {
    const creature = creatureOf(player, uid)
    if (!creature) return player.refuse()
    // A mint in the bag goes first; diamonds are taken only when there is none.
    if (!charge(player, rewards(held(player, MINT) ? [MINT, 1] : [DIAMONDS, diamondsFor(MINT, 1)]))) return
    grow(player, creature, () => {
      // The sum leaves out the + 1, so a roll of 0 already moves on by one. From nature 5 of 12,
      // rolls of 0 to 10 give 6 to 12 and then 1 to 4.
      creature.character = 1 + ((creature.character + dice.below(NATURE_COUNT - 1)) % NATURE_COUNT)
    })
  },
}
