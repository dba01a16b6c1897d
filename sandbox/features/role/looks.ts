import { imageRow } from '../../art/figures'
import type { Handlers } from '../../game'
import { type Bonus, onAll, rows } from '../../rewards'
import { type Tables, words } from '../../tables'
import { changeRole, roleOf } from './role'

declare module '../../tables' {
  interface Rows {
    /** The portraits to choose from. */
    head: { icon: string }
    /** Outfits; `sourse` is the row of `image`. */
    wardrobe: { name: Words; sourse: number; attr1: Bonus[] }
    /** Titles; `sourse` is the picture. */
    title: { name: Words; sourse: string; attr: Bonus[] }
  }
}

/** Odd ones are worn by boys, even ones by girls; each has a portrait of its own. */
const OUTFITS: [figure: string, zh: string, en: string][] = [
  ['m1', '旅行装', 'Travel clothes'],
  ['f2', '旅行装', 'Travel clothes'],
  ['m3', '学徒袍', "Apprentice's robe"],
  ['f4', '花店围裙', "Florist's apron"],
  ['m5', '河岸短衫', 'Riverside shirt'],
  ['f6', '见习护士服', "Nurse's dress"],
  ['m7', '挑战者夹克', "Challenger's jacket"],
  ['f8', '星夜斗篷', 'Starry cloak'],
  ['m9', '馆主外套', "Gym leader's coat"],
  ['f10', '书卷长裙', "Reader's gown"],
  ['m11', '提灯人制服', "Lamplighter's suit"],
  ['f12', '灯会礼服', 'Festival dress'],
]

const TITLES: [zh: string, en: string][] = [
  ['初来乍到', 'Newcomer'],
  ['提灯人', 'Lamplighter'],
  ['草甸行者', 'Meadow walker'],
  ['灯会之星', 'Star of the fair'],
]

const outfits = <Row>(row: (figure: string, zh: string, en: string) => Row) =>
  rows(OUTFITS.length, (id) => row(...OUTFITS[id - 1]!))

export const tables: Tables = {
  head: outfits((icon) => ({ icon })),
  image: outfits(imageRow),
  wardrobe: rows(OUTFITS.length, (id) => {
    const [, ...name] = OUTFITS[id - 1]!
    return { name: words(...name), sourse: id, attr1: onAll(5 * id) }
  }),
  title: rows(TITLES.length, (id) => {
    const [zh, en] = TITLES[id - 1]!
    return { name: words(zh, en), sourse: en.replaceAll(' ', '_'), attr: onAll(5 * id) }
  }),
}

const CHANGE = 2

/** Everybody has won every title. */
const titleRecord = (id: number, worn: number) => ({
  id,
  condition: 0,
  red: false,
  acitived: true,
  dressed: id === worn,
})

export const messages: Handlers = {
  'RoleHead.MsgHeadListInfoReq': (player) =>
    player.send('RoleHead.MsgHeadListRsp', { headlist: Object.keys(tables.head!).map(Number) }),
  'RoleHead.MsgChangeHeadReq': (player, { id }) => changeRole(player, { head: id }),

  // Everybody has the outfits of their own sex, and all titles.
  'Wardrobe.MsgWardrobeReq'(player) {
    const { sex, wardrobe } = roleOf(player)
    const own = Object.keys(tables.wardrobe!).map(Number)
    const wardrobeList = own
      .filter((id) => id % 2 === sex % 2)
      .map((id) => ({ id, dressed: id === wardrobe }))
    player.send('Wardrobe.MsgWardrobeRsp', { wardrobeList })
  },
  'Wardrobe.MsgWardrobeDressReq'(player, { id }) {
    const { wardrobe } = roleOf(player)
    roleOf(player).wardrobe = id
    const list = [
      { opt: CHANGE, wardrobe: { id: wardrobe, dressed: false } },
      { opt: CHANGE, wardrobe: { id, dressed: true } },
    ]
    player.send('Wardrobe.MsgWardrobeUpdate', { list })
  },

  'Title.MsgTitleReq'(player) {
    const { title } = roleOf(player)
    const titlelist = Object.keys(tables.title!).map((id) => titleRecord(Number(id), title))
    player.send('Title.MsgTitleRsp', { titlelist })
  },
  'Title.MsgTitleDress'(player, { id }) {
    const { title } = roleOf(player)
    roleOf(player).title = id
    const list = [title, id].flatMap((one) => (one > 0 ? [{ opt: CHANGE, title: titleRecord(one, id) }] : []))
    player.send('Title.MsgTitleUpdate', { list })
  },
}
