/*
 * Holds the portraits, outfits and titles of trainers: their tables and the messages to list,
 * unlock and wear them. Positions in OUTFITS and TITLES are the ids, counted from 1, and an
 * outfit's parity has to match the sex in its figure's first letter. What is worn stands in the
 * record behind roleOf, while unlocked portraits and seen titles have a state of their own. Title
 * records are worked out from the level on demand, so settled has to run after a level change for
 * the client to hear of it.
 */
import { imageRow } from '../../art/figures'
import { TITLES } from '../../art/titles'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { onAll, rewards, rows } from '../../rewards'
import { type Tables, words } from '../../tables'
import type { StatSources } from '../elves/stats'
import { charge } from '../item/goods'
import { about, item } from '../item/items'
import { changeRole, roleOf } from './role'

/** Odd ones are worn by boys, even ones by girls; each has a portrait of its own. */
const OUTFITS: [figure: string, zh: string, en: string][] = [
  ['m1', '旅行装', 'Travel clothes'],
  ['f2', '旅行装', 'Travel clothes'],
  ['m3', '学徒袍', 'Apprentice’s robe'],
  ['f4', '花店围裙', 'Florist’s apron'],
  ['m5', '河岸短衫', 'Riverside shirt'],
  ['f6', '见习护士服', 'Nurse’s uniform'],
  ['m7', '挑战者夹克', 'Challenger’s jacket'],
  ['f8', '星夜斗篷', 'Starry cloak'],
  ['m9', '馆主外套', 'Gym leader’s coat'],
  ['f10', '书卷长裙', 'Scholar’s gown'],
  ['m11', '提灯人制服', 'Lamplighter’s suit'],
  ['f12', '灯会礼服', 'Festival dress'],
]

/** Portraits and outfits that everybody has. */
const GIVEN = 8
/** The level at which a title is won. */
const levelFor = (title: number) => 20 * (title - 1) || 1

const outfits = <Row>(row: (figure: string, zh: string, en: string) => Row) =>
  rows(OUTFITS.length, (id) => row(...OUTFITS[id - 1]!))

export const tables: Tables = {
  // Stands for every title where one is a reward.
  item: {
    2600059: item('TITLEITEM', 5, 'medal-0', ['称号', 'Title', '칭호'], {
      effectvalue: [4],
      ...about('戴在头顶的荣誉。', 'An honour to wear above your name.'),
    }),
  },
  head: rows(OUTFITS.length, (id) => {
    // Portraits up to GIVEN have an empty price, which the unlock handler takes as not for sale;
    // number 9 costs 90 of item 6034.
    const [icon, ...name] = OUTFITS[id - 1]!
    return {
      icon,
      name: words(...name),
      getway:
        id > GIVEN
          ? words('用星砂解锁', 'Unlock it with stardust')
          : words('每位训练师都有', 'Every trainer starts with it'),
      gender: icon.startsWith('m') ? 1 : 2,
      consume: id > GIVEN ? rewards([6034, 10 * id]) : [],
    }
  }),
  image: outfits(imageRow),
  wardrobe: rows(OUTFITS.length, (id) => {
    const [figure, ...name] = OUTFITS[id - 1]!
    const sex = figure.startsWith('m') ? 1 : 2
    const word = words('用碎片合成', 'Craft it from its pieces')
    return { name: words(...name), word, sex, sourse: id, attr1: [...onAll(5 * id), [1, 100 * id, 1]] }
  }),
  title: rows(TITLES.length, (id) => {
    const [zh, en, kr] = TITLES[id - 1]!
    return {
      name: words(zh, en, kr),
      word: words(`等级达到${levelFor(id)}`, `Reach level ${levelFor(id)}`, `${levelFor(id)}레벨 달성`),
      get_data: levelFor(id),
      sourse: en.replaceAll(' ', '_'),
      attr: [...onAll(5 * id), [5, 125, 1]],
    }
  }),
}

const CHANGE = 2

/** The portraits that a trainer has. */
const headsOf = state(() => Array.from({ length: GIVEN }, (_, i) => i + 1))

/** New titles that the trainer has looked at. */
const seenOf = state(() => new Set<number>())

/**
 * Reads the role afresh, so a caller has to store a new title, or mark it as seen, before asking
 * for the record.
 */
const titleRecord = (player: Player, id: number) => {
  const { lv, title } = roleOf(player)
  const acitived = lv >= levelFor(id)
  // Title 1 is worn from the start and so never counts as news.
  const red = acitived && id > 1 && !seenOf(player).has(id)
  return { id, condition: lv, red, acitived, dressed: id === title }
}

/** The outfits of the trainer's own sex, but for those that are made of pieces. */
export const outfitsOf = state((player) => {
  const { sex } = roleOf(player)
  // Sex 2 and the even ids both leave 0, sex 1 and the odd ids 1; a girl gets 2, 4, 6 and 8.
  return Object.keys(tables.wardrobe!)
    .map(Number)
    .filter((id) => id % 2 === sex % 2 && id <= GIVEN)
})

/**
 * The level at which settled last compared, so that a title isn't told twice.
 */
const toldOf = state((player) => ({ lv: roleOf(player).lv }))

/** A title is told as soon as a level has won it. */
export function settled(player: Player) {
  const [before, { lv }] = [toldOf(player).lv, roleOf(player)]
  if (lv === before) return
  toldOf(player).lv = lv
  // Keeps the titles whose threshold lies between the two levels, whichever is higher: from 19 to
  // 41 these are titles 2 and 3, won at 20 and 40.
  const list = Object.keys(tables.title!)
    .map(Number)
    .filter((id) => before >= levelFor(id) !== lv >= levelFor(id))
    .map((id) => ({ opt: CHANGE, title: titleRecord(player, id) }))
  if (list.length > 0) player.send('Title.MsgTitleUpdate', { list })
}

export const statSources: StatSources = {
  wardrobeInfo: (player) => ({ list: outfitsOf(player).map((id) => ({ id, dressed: false })) }),
  titleInfo: (player) => ({ list: Object.keys(tables.title!).map((id) => titleRecord(player, Number(id))) }),
}

export const messages: Handlers = {
  'RoleHead.MsgHeadListInfoReq': (player) =>
    player.send('RoleHead.MsgHeadListRsp', { headlist: headsOf(player) }),
  'RoleHead.MsgChangeHeadReq': (player, { id }) => changeRole(player, { head: id }),
  'RoleHead.MsgUnlockHeadReq'(player, { id }) {
    const price = tables.head?.[id]?.consume
    // Missing ids and free portraits have no price to pay, and an owned one must not be paid for
    // twice.
    if (!price?.length || headsOf(player).includes(id)) return player.refuse()
    if (!charge(player, price)) return
    headsOf(player).push(id)
    player.send('RoleHead.MsgUpdateListRsp', { id })
  },

  'Wardrobe.MsgWardrobeReq'(player) {
    const { wardrobe } = roleOf(player)
    const wardrobeList = outfitsOf(player).map((id) => ({ id, dressed: id === wardrobe }))
    player.send('Wardrobe.MsgWardrobeRsp', { wardrobeList })
  },
  // What is worn already is taken off.
  'Wardrobe.MsgWardrobeDressReq'(player, { id }) {
    const { wardrobe } = roleOf(player)
    const now = id === wardrobe ? 0 : id
    roleOf(player).wardrobe = now
    // Tells of the outfit that comes off and the one that goes on; 0 is dropped, as it is no
    // outfit.
    const list = [wardrobe, id]
      .filter((one) => one > 0)
      .map((one) => ({ opt: CHANGE, wardrobe: { id: one, dressed: one === now } }))
    player.send('Wardrobe.MsgWardrobeUpdate', { list })
  },

  'Title.MsgTitleReq'(player) {
    const titlelist = Object.keys(tables.title!).map((id) => titleRecord(player, Number(id)))
    player.send('Title.MsgTitleRsp', { titlelist })
  },
  'Title.MsgRemoveRedReq'(player, { id }) {
    // Has to come before the record is made, or it would still carry the red mark.
    seenOf(player).add(id)
    player.send('Title.MsgTitleUpdate', { list: [{ opt: CHANGE, title: titleRecord(player, id) }] })
  },
  'Title.MsgTitleDress'(player, { id }) {
    const { title } = roleOf(player)
    roleOf(player).title = id === title ? 0 : id
    // Taking off names the same title twice, and the set leaves one record; the role is already
    // changed, so dressed comes out right for both.
    const list = [...new Set([title, id])].filter((one) => one > 0)
    player.send('Title.MsgTitleUpdate', {
      list: list.map((one) => ({ opt: CHANGE, title: titleRecord(player, one) })),
    })
  },
}
