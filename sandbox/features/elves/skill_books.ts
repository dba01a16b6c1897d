/*
 * Lets creatures wear books that lend them a giant skill, and lets players choose which learned
 * skills are equipped. A book is an entry of `mapBag`: `enter` and `owner` say who wears it, and
 * its level sits in `cultureAttr`. The skill on the creature is derived from that entry by
 * `readBook`, so it has to be read again after a book is put on, taken off or raised. Handlers
 * change the bag entry first and then pass through `grow`, which sends the creature to the client.
 */
import { Growth } from '../../../src/rules/growth'
import type { Handlers } from '../../game'
import type { Player } from '../../player'
import { refusal } from '../../refusals'
import { COINS, DIAMONDS, rewards } from '../../rewards'
import { type Tables, words } from '../../tables'
import { giantSkill, SKILLS } from '../battle/skills'
import { bags, type Entry } from '../item/bag'
import { charge, type Goods, giveAll, reward, singlyIn } from '../item/goods'
import { about, item } from '../item/items'
import { type Creature, equipped, learned, SKILL_SLOTS, SkillType, track } from './creature'
import { creatureOf, grow } from './roster'
import { TITAN_SEED } from './step_goods'

const ITEM_BAG = 2
/**
 * The `type` of the `cultureAttr` record that holds a book's level. `goods` gives it to new books,
 * and `levelOf` counts on finding it.
 */
const BOOK_LEVEL = 2
/**
 * Has to run from 1 without gaps: its length is the highest level, and `level - 1` picks the gate.
 * A further level needs a further gate.
 */
const LEVELS = [1, 2, 3]
/** The giant level that a book of each level asks of its wearer. */
const GATES = [1, 5, 10]
const INK = 813021

/** One for each of these elements. */
export const BOOKS = [1, 2, 4, 8].map((element, i) => ({
  id: 813001 + i,
  piece: 813011 + i,
  element,
  quality: i < 2 ? 5 : 4,
  name: SKILLS[giantSkill(element)]!.name,
}))
type Book = (typeof BOOKS)[number]

/**
 * Also serves as the test for whether an id is a book, so an undefined or foreign id simply gives
 * undefined.
 */
const bookOf = (id: number | undefined) => BOOKS.find((book) => book.id === id)
/**
 * Both the charge and the book's `effectvalue` come from this list, which keeps the shown recipe
 * and the real price the same.
 */
const recipeOf = ({ piece }: Book): [number, number][] => [
  [piece, 20],
  [INK, 5],
  [DIAMONDS, 100],
]
/**
 * The price of going from `lv` to the next level: 10 pages, 5 ink and 5 seeds at level 1, twice
 * that at level 2. The table has a row for level 3 as well, but the handler refuses before
 * charging it.
 */
const costOf = ({ piece }: Book, lv: number) => rewards([piece, 10 * lv], [INK, 5 * lv], [TITAN_SEED, 5 * lv])
/**
 * Returns the record rather than the number, so that an upgrade can write the new level into it.
 * The entry must be a book.
 */
const levelOf = (entry: Entry) => entry.cultureAttr.find(({ type }) => type === BOOK_LEVEL)!

/**
 * The two rows point at each other: the book's `effectvalue` lists its recipe flat, the page's
 * names the book that it makes.
 */
function itemsOf(book: Book) {
  const { id, piece, element, quality, name } = book
  const whole = item(
    'HUSKBOOK',
    quality,
    `book-${element}`,
    [`${name.zh}之书`, `${name.en} book`, `${name.kr}의 서`],
    {
      ...about(
        '巨化的精灵装备后可以使用其中的技能。',
        'A giant that carries it can use its skill.',
        '거대화한 정령이 장착하면 스킬을 쓸 수 있습니다.',
      ),
      effectvalue: recipeOf(book).flat(),
    },
  )
  const page = item(
    'HUSKBOOKPI',
    quality,
    `scroll-${element}`,
    [`${name.zh}残页`, `${name.en} page`, `${name.kr} 낱장`],
    {
      ...about(
        '集齐20张可以合成技能书。',
        'Twenty of these make a whole book.',
        '20장을 모으면 스킬북이 됩니다.',
      ),
      effectvalue: [id],
      sellreturn: rewards([COINS, 500]),
    },
  )
  return { [id]: whole, [piece]: page }
}

/**
 * A `cardgiantbook` key is the book's id followed by the level, so 813001 at level 2 is 8130012.
 * This holds while levels have one digit.
 */
export const tables: Tables = {
  item: {
    ...Object.assign({}, ...BOOKS.map(itemsOf)),
    [INK]: item(
      'PROP',
      4,
      'flask-8',
      ['巨灵墨水', 'Giant’s ink', '거인의 잉크'],
      about(
        '用来抄写巨化技能书。',
        'Giant skill books are written with it.',
        '거대 스킬북을 쓸 때 필요합니다.',
      ),
    ),
  },
  cardgiantbook: Object.fromEntries(
    BOOKS.flatMap((book) =>
      LEVELS.map((lv) => [
        book.id * 10 + lv,
        {
          itemid: book.id,
          lv,
          name: words(`${book.name.zh}之书`, `${book.name.en} book`, `${book.name.kr}의 서`),
          type: 1,
          skill: [giantSkill(book.element, lv)],
          skillicon: `${giantSkill(book.element, lv)}`,
          cost: costOf(book, lv),
        },
      ]),
    ),
  ),
  configvalue: { 10302: { content: GATES.join('|') } },
}

/**
 * Wearer and level belong to the single book. Levels are changed in place, so the function has to
 * build a new array each time instead of sharing one.
 */
export const goods: Goods = {
  skillBook: singlyIn(
    bags.mapBag,
    (id) => !!bookOf(id),
    () => ({ cultureAttr: [{ type: BOOK_LEVEL, value: 1 }] }),
  ),
}

export function veteran(player: Player) {
  // Goes by the order of `BOOKS`. The 55 fire pages are enough for two books with 15 left over,
  // and the 12 spark pages cover the first upgrade of the book given here.
  const [fire, water, spark] = BOOKS as [Book, Book, Book]
  giveAll(player, rewards([spark.id, 1], [fire.piece, 55], [water.piece, 24], [spark.piece, 12], [INK, 40]))
}

/**
 * The `bookOf` test passes over other things that the creature may wear from this bag. The first
 * match counts, so a creature must not wear two books.
 */
const wornBy = (player: Player, { uid }: Creature) =>
  bags.mapBag.of(player).find(({ id, enter, owner }) => enter && owner === uid && bookOf(id))

/** Gives a creature the skill of the book that it wears now. */
function readBook(player: Player, creature: Creature) {
  const entry = wornBy(player, creature)
  // Without a book the list is empty, and the splice below then just clears the slots.
  const skills = entry ? [giantSkill(bookOf(entry.id)!.element, levelOf(entry).value)] : []
  equipped(creature, SkillType.book).splice(0, SKILL_SLOTS, ...skills)
}

/** Its book goes back into the bag. */
export function takeOffBook(player: Player, creature: Creature) {
  const entry = wornBy(player, creature)
  if (entry) bags.mapBag.changed(player, Object.assign(entry, { enter: false, owner: 0 }))
  // Has to follow the release of the entry, so that `wornBy` finds nothing and the skill goes. The
  // creature itself is not sent here; callers do that with `grow`.
  readBook(player, creature)
}

const SLOTS_FULL = refusal(
  '最多装备四个技能',
  'Only four skills fit: take one off first',
  '스킬은 4개까지 장착할 수 있습니다',
)
const GIANT_TOO_LOW = refusal('巨化等级不足', 'Its giant level is too low', '거대화 레벨이 부족합니다')

/**
 * Compares the `exp` of the giant track, not its `value`: a level 2 book asks for 5.
 */
const mayWear = (creature: Creature, level: number) => track(creature, Growth.GIANT).exp >= GATES[level - 1]!

export const messages: Handlers = {
  'Card.MsgReplaceSkillReq'(player, { uid, skillId, replace, type }) {
    const creature = creatureOf(player, uid)
    const lesson = creature && learned(creature).find((each) => each.id === skillId && each.type === type)
    if (!creature || !lesson || lesson.fixed) return player.refuse()
    const slots = equipped(creature, type)
    // The skill is removed first and then added at the end if wanted, so equipping it twice moves
    // it instead of doubling it: [a, b] with a becomes [b, a].
    const next = [...slots.filter((id) => id !== skillId), ...(replace ? [skillId] : [])]
    if (next.length > SKILL_SLOTS) return player.refuse(SLOTS_FULL)
    // At least one skill of this type has to stay equipped; other types may be emptied.
    if (next.length === 0 && type === SkillType.level) return player.refuse()
    grow(player, creature, () => slots.splice(0, slots.length, ...next))
  },

  // The book that is worn already is taken off.
  'Card.MsgHugeSkillBookPutReq'(player, { uid, euid }) {
    const creature = creatureOf(player, uid)
    const entry = bags.mapBag.find(player, euid)
    // A book on another creature is refused, not pulled off it.
    if (!creature || !entry || !bookOf(entry.id) || (entry.enter && entry.owner !== uid))
      return player.refuse()
    // Has to be read before `takeOffBook`, which clears `enter` on this same entry if the creature
    // wears it.
    const wearing = !entry.enter
    if (wearing && !mayWear(creature, levelOf(entry).value!)) return player.refuse(GIANT_TOO_LOW)
    // Runs in both cases: it takes off the requested book, or frees the place of a different one.
    takeOffBook(player, creature)
    if (wearing) bags.mapBag.changed(player, Object.assign(entry, { enter: true, owner: uid }))
    grow(player, creature, () => readBook(player, creature))
  },

  'Bag.MsgComposeReq': {
    when: ({ type, formulaId }) => type === ITEM_BAG && !!bookOf(formulaId),
    answer(player, { formulaId }) {
      const book = bookOf(formulaId)!
      if (!charge(player, rewards(...recipeOf(book)))) return
      reward(player, rewards([book.id, 1]))
      player.send('Bag.MsgComposeRsp', { result: true, list: [] })
    },
  },

  'Bag.MsgUpLevelReq': {
    // The request carries just a uid, so the entry is looked up here; this is what lets `answer`
    // take it for granted.
    when: ({ bagType, uid }, player) => bagType === ITEM_BAG && !!bookOf(bags.mapBag.find(player, uid)?.id),
    answer(player, { uid }) {
      const entry = bags.mapBag.find(player, uid)!
      const lv = levelOf(entry).value!
      const wearer = entry.enter ? creatureOf(player, entry.owner!) : undefined
      if (lv >= LEVELS.length) return player.refuse()
      // The gate is that of the next level, and it applies to a worn book only. One in the bag may
      // be raised freely and is checked when it is put on.
      if (wearer && !mayWear(wearer, lv + 1)) return player.refuse(GIANT_TOO_LOW)
      if (!charge(player, costOf(bookOf(entry.id)!, lv))) return
      levelOf(entry).value = lv + 1
      bags.mapBag.changed(player, entry)
      player.send('Bag.MsgUpLevelRsp', { result: true })
      // The creature still has the skill of the old level until the book is read again.
      if (wearer) grow(player, wearer, () => readBook(player, wearer))
    },
  },
}
