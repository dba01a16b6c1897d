import { imageRow } from '../../art/figures'
import type { Handlers } from '../../game'
import type { Tables } from '../../tables'

declare module '../../tables' {
  interface Rows {
    /** The portraits to choose from. */
    head: { icon: string }
  }
}

const TRAINERS = ['m1', 'f2', 'm3', 'f4', 'm5', 'f6']

const trainerRows = <Row>(row: (trainer: string) => Row): Record<number, Row> =>
  Object.fromEntries(TRAINERS.map((trainer, i) => [i + 1, row(trainer)]))

export const tables: Tables = {
  head: trainerRows((icon) => ({ icon })),
  image: trainerRows(imageRow),
}

export const messages: Handlers = {
  'RoleHead.MsgHeadListInfoReq': (player) =>
    player.send('RoleHead.MsgHeadListRsp', { headlist: Object.keys(tables.head!).map(Number) }),

  'Wardrobe.MsgWardrobeReq': (player) =>
    player.send('Wardrobe.MsgWardrobeRsp', { wardrobeList: [{ id: 1, dressed: true }] }),

  'Title.MsgTitleReq': (player) =>
    player.send('Title.MsgTitleRsp', { titlelist: [{ id: 1, condition: 0, red: false, dressed: true }] }),
}
