/*
 * Gives a creature one of three giant directions, raises it level by level and takes it away
 * again. The whole state is its Growth.GIANT entry: value is the direction, counted from 1 with 0
 * for none, and exp is the level from 0 to the cap. The published tables and the handlers share
 * the same prices. Each handler checks first, then charges, and changes the creature only if the
 * charge went through.
 */
import { Growth } from '../../../src/rules/growth'
import type { Handlers } from '../../game'
import { refusal } from '../../refusals'
import { type Bonus, DIAMONDS, rewards, rows } from '../../rewards'
import { type Tables, words } from '../../tables'
import { charge } from '../item/goods'
import { equipped, SkillType, track } from './creature'
import { NOT_READY } from './fodder'
import { creatureOf, grow } from './roster'
import { card } from './species'
import { DAWN_DEW, TITAN_SEED } from './step_goods'

/**
 * Level 0 has a table row as well, so a direction takes CAP + 1 = 11 rows.
 */
const CAP = 10
/**
 * The directions' traits are numbered from here in order: 1004, 1005 and 1006.
 */
const FIRST_TRAIT = 1004

/** For each level: the attributes that a direction changes, in ten-thousandths. At the cap comes its trait. */
// biome-ignore format: a table
const DIRECTIONS = [
  {
    changes: { 2: 200, 3: 200, 6: -50 }, icon: 'sword-1',
    name: words('碾压', 'Crushing blow', '짓누르기'),
    des: words('巨化时，攻击无视对手20%的防御。', 'As a giant, it ignores 20% of its foe’s defence.', '거대화 중 상대 방어를 20% 무시합니다.'),
  },
  {
    changes: { 1: 200, 4: 150, 5: 150 }, icon: 'helmet-5',
    name: words('山岳', 'Mountain', '태산'),
    des: words('巨化时，受到的伤害降低15%。', 'As a giant, it takes 15% less damage.', '거대화 중 받는 피해가 15% 줄어듭니다.'),
  },
  {
    changes: { 6: 250, 2: 100, 4: -50 }, icon: 'boots-3',
    name: words('巨步', 'Long stride', '큰 걸음'),
    des: words('巨化后立即再行动一次。', 'Acts again right after it turns giant.', '거대화 직후 한 번 더 행동합니다.'),
  },
]

const FORGETTING = rewards([DIAMONDS, 200])
/** Each step takes the same materials: a rebirth counts the steps, not what each has cost. */
const MATERIALS = rewards([TITAN_SEED, 10], [DAWN_DEW, 5])
/**
 * Paid for choosing a direction, which starts at level 0.
 */
const FIRST_STEP = [...rewards([DIAMONDS, 100]), ...MATERIALS]
/**
 * The price of reaching a level: for level 3 that is 60 diamonds and the materials.
 */
const priceOf = (lv: number) => [...rewards([DIAMONDS, 20 * lv]), ...MATERIALS]

export const tables: Tables = {
  configvalue: { 10312: { content: `${CAP}` } },
  consume: { 14: { consumeDefs: DIRECTIONS.map(() => FIRST_STEP) }, 15: { consumeDefs: FORGETTING } },
  cardcharacter: Object.fromEntries(
    DIRECTIONS.map(({ name, des, icon }, at) => [FIRST_TRAIT + at, { name, des, describe: des, icon }]),
  ),
  cardgiant: rows(DIRECTIONS.length * (CAP + 1), (id) => {
    // Row 14 gives at = 1 and lv = 2: the second direction at level 2, where its 200 for attribute
    // 1 becomes 400.
    const [at, lv] = [Math.floor((id - 1) / (CAP + 1)), (id - 1) % (CAP + 1)]
    const { changes, icon } = DIRECTIONS[at]!
    const attribute = Object.entries(changes).map(([type, each]): Bonus => [Number(type), each * lv, 1])
    return {
      type: at + 1,
      lv,
      attribute: lv ? attribute : [],
      cost: lv ? priceOf(lv) : FIRST_STEP,
      ...(lv === CAP && { character: [FIRST_TRAIT + at], charactericon: icon }),
    }
  }),
}

const WEARS_A_BOOK = refusal('请先卸下技能书', 'Take off its skill book first', '먼저 스킬북을 해제하세요')

export const messages: Handlers = {
  'Card.MsgCardBiggerReq'(player, { uid, type }) {
    const creature = creatureOf(player, uid)
    if (!creature || !DIRECTIONS[type - 1]) return player.refuse()
    const { cangiant, maxevolution } = card[creature.id]!
    const giant = track(creature, Growth.GIANT)
    // A second direction can't replace the first, which has to be forgotten before. The creature
    // must also have finished the evolutions of its species, and have at least one behind it.
    if (!cangiant || giant.value || track(creature, Growth.EVOLUTION).value < Math.max(1, maxevolution))
      return player.refuse(NOT_READY)
    if (charge(player, FIRST_STEP)) grow(player, creature, () => (giant.value = type))
  },

  'Card.MsgCardBiggerRankReq'(player, { uid }) {
    const creature = creatureOf(player, uid)
    const giant = creature && track(creature, Growth.GIANT)
    if (!giant?.value || giant.exp >= CAP) return player.refuse()
    // The price is that of the level to come, so going from 0 to 1 costs 20 diamonds and the
    // materials.
    if (charge(player, priceOf(giant.exp + 1))) grow(player, creature!, () => giant.exp++)
  },

  'Card.MsgCardBiggerForgetReq'(player, { uid }) {
    const creature = creatureOf(player, uid)
    const giant = creature && track(creature, Growth.GIANT)
    if (!creature || !giant?.value) return player.refuse()
    // Forgetting takes the level away as well, so an equipped book has to come off first.
    if (equipped(creature, SkillType.book).length > 0) return player.refuse(WEARS_A_BOOK)
    if (charge(player, FORGETTING)) grow(player, creature, () => Object.assign(giant, { value: 0, exp: 0 }))
  },
}
