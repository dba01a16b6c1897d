/*
 * Feeds rows to the item slot and the item icons and reads back what their nodes then show. Each
 * test builds a world with a few table rows, opens one layout through show(), and checks texts,
 * frame index, active marks or requested picture paths. Some tests go on with setData() on the
 * same slot, because a cell must drop what its former row left behind. The arrays and the clock
 * come from the world file and are reset by useWorld().
 */
import { beforeEach, expect, it } from 'vitest'
import { Label, Node, Sprite, SpriteState } from '#engine'
import { SpriteList } from '../../src/core/component/sprite_list'
import { lang } from '../../src/global'
import type { common_item_unit, ItemUnitRow } from '../../src/view/item/common_item_unit'
import { zqx } from '../../src/zqx'
import { frames } from '../common/world'
import { texts } from '../core/world'
import { clock, opened, show, useWorld } from './world'

/**
 * Item 7 is a CARDEQUIP whose grade comes from the cardequipment table and not from here. Id 99 is
 * left out on purpose of this table, so rows with it stand for an unknown item.
 */
const item = {
  5: { name: 'Stone', type: 'PROP', quality: 3 },
  6: { name: 'Voucher', type: 'PROP', effecttype: 'VOUCHER', quality: 4 },
  7: { name: 'Collar', type: 'CARDEQUIP', quality: 5 },
}

beforeEach(() => {
  lang.Million = '万'
  // The grade 3 and the text 1001774 together give the "3 gr." that the slot of item 7 shows in
  // place of its count.
  useWorld({ item, cardequipment: { 7: { grade: 3 } }, i18n: texts({ 1001774: ' gr.' }) })
})

/** The frame's quality, the texts and the marks that are seen. */
function look({ node }: { node: Node }) {
  // The part has to exist in the layout, else the lookup fails before any comparison is made.
  const text = (part: string) => node.parts!.component(part, Label).string
  const marks = ['ndLevel', 'ndUp', 'ndGreen', 'ndRed', 'spPoint', 'spZhe'].filter(
    (part) => node.parts!.get(part).active,
  )
  // The marks are spread at the end, so a row of the table lists just the names of the active
  // ones, in the order of the array above. A mark that is active but not listed makes the
  // comparison fail too.
  return [node.parts!.component('kzvBg', SpriteList).index, text('txtCount'), text('txtLevel'), ...marks]
}

// Large counts are cut to units of ten thousand: X2500000 becomes 250 and the sign set in
// lang.Million. A level of 0 is still written, while a count of 0 leaves the text empty. A row
// without an item, or with the unknown id 99, has frame 0 and neither texts nor marks, whatever
// else it asks for.
it.each<[ItemUnitRow, ...ReturnType<typeof look>]>([
  [{ item: { id: 5 }, count: 0 }, 3, '', ''],
  [{ item: { id: 5 }, count: 'X2500000' }, 3, 'X250万', ''],
  [{ item: { id: 5 }, level: 0, showLevel: true, showUp: true }, 3, '', '0', 'ndLevel', 'ndUp'],
  [{ item: { id: 5 }, level: 4, showLevel: true, outside: true }, 3, '', '4'],
  [{ item: { id: 5 }, showGreen: true, isuse: true }, 3, '', '', 'spPoint'],
  [{ item: { id: 7 }, count: 9 }, 5, '3 gr.', ''],
  [{ count: 3, showLevel: true, showRed: true, showUp: true, isuse: true }, 0, '', ''],
  [{ item: { id: 99 }, count: 3, showGreen: true }, 0, '', ''],
])('the slot %j', async (row, ...seen) => {
  expect(look(await show('common_item_unit', 0, row))).toEqual(seen)
})

it('a voucher that ends on screen turns grey, and the next item does not', async () => {
  // The clock starts at 1000, so this voucher has five seconds left and is shown in colour first.
  const slot = await show<common_item_unit>('common_item_unit', 0, { item: { id: 6, expire: 1005 } })
  const grey = () => slot.node.parts!.component('spItem', Sprite).getState() === SpriteState.grey
  expect([grey(), ...look(slot)]).toEqual([false, 4, '', ''])
  clock.now = 1005
  // One frame is enough for the slot to notice that the time is up; no new data is given to it.
  frames(1)
  expect([grey(), ...look(slot)]).toEqual([true, 0, '', '', 'spZhe'])
  // The same slot gets another item, so the grey state and the spZhe mark have to be taken back.
  slot.setData({ item: { id: 5 } })
  frames(1)
  expect([grey(), ...look(slot)]).toEqual([false, 3, '', ''])
})

it('a glow stays for as long as it is wished, and there is only one', async () => {
  const made: Node[] = []
  // Each call adds a node to the list, which shows both how many glows were made and which of them
  // are still alive.
  zqx.ResMgr.createAnimById = () => {
    made.push(new Node())
    return made.at(-1)!
  }
  const slot = await show<common_item_unit>('common_item_unit', 0, { item: { id: 5 }, upAni: true })
  slot.setData({ item: { id: 6 }, upAni: true })
  // Two rows in a row wished for the glow, yet one node was made and it is still valid. The row
  // without upAni then destroys it.
  expect(made.map(({ isValid }) => isValid)).toEqual([true])
  slot.setData({ item: { id: 6 } })
  expect(made.map(({ isValid }) => isValid)).toEqual([false])
})

it('a tap goes to the callback, else to the view of the item if that is wished', async () => {
  const taps: unknown[] = []
  // Just the second argument is kept, which is the item of the row, or undefined for a row without
  // one.
  const click = (_cell: unknown, tapped: unknown) => taps.push(tapped)
  const rows: ItemUnitRow[] = [
    { click },
    { item: { id: 5 }, click },
    { item: { id: 5 } },
    {},
    { isClick: true },
  ]
  const slot = await show<common_item_unit>('common_item_unit', 0, {})
  for (const row of rows) {
    slot.setData(row)
    slot.didClickItem()
  }
  // Of the five rows the two with a callback are heard. The others open nothing, not even the one
  // with isClick, since it has no item to show.
  expect([taps, opened]).toEqual([[undefined, { id: 5 }], []])
  for (const id of [5, 7]) {
    // Item 7 has a callback besides isClick, and its view opens all the same. The view depends on
    // the item's type.
    slot.setData({ item: { id }, isClick: true, click: id === 7 ? click : undefined })
    slot.didClickItem()
  }
  expect(opened.map(([view]) => view)).toEqual(['item_detail_pop', 'elf_equipment_details_pop'])
})

// A single piece of equipment shows its grade and no count, two of them show the count and no
// grade. With isShowSymbol the count gets an x in front, so 250000 is written as x25 and the sign
// for ten thousand.
it.each([
  [{ id: 7, count: 1 }, '', 'Grade 3'],
  [{ id: 7, count: 2 }, '2', ''],
  [{ id: 5, count: 250000, isShowSymbol: true }, 'x25万', ''],
  [{ id: 99, count: 4 }, '', ''],
])('the icon %j has the count "%s" and the grade "%s"', async (row, count, grade) => {
  useWorld({ item, cardequipment: { 7: { grade: 3 } }, i18n: texts({ 1003201: 'Grade ${str0}' }) })
  const { node } = await show('common_itemicon_unit', 0, row)
  const text = (part: string) => node.parts!.component(part, Label).string
  expect([text('txtCount'), text('txtGrade')]).toEqual([count, grade])
})

it.each([
  ['common_item_unit', { item: { id: 11 } }, 'itemicon/egg'],
  ['common_item_unit', { item: { id: 12 } }, 'zuvohead/fox'],
  ['common_itemicon_unit', { id: 11 }, 'itemicon/egg'],
  ['common_itemicon_unit', { id: 12 }, 'zuvohead/fox'],
  ['common_itemicon_name_unit', { id: 11 }, 'zuvohead/fox'],
  ['common_itemicon_name_unit', { id: 12 }, 'itemicon/shard'],
  ['common_IconName_unit', { id: 12 }, 'itemicon/shard'],
  ['common_sumPreview_unit', { item: { id: 12 } }, 'itemicon/shard'],
])('%s shows %j as %s', async (cell, row, path) => {
  // The second effectvalue, 11, points to the card whose head is fox. The cells differ in whether
  // they follow it: for item 12 some show that head and others the shard's own icon.
  const shard = { type: 'CHIP', effecttype: 'CARDCHIP', effectvalue: [0, 11], icon: 'shard' }
  useWorld({ item: { 11: { type: 'CARD', icon: 'egg' }, 12: shard }, card: { 11: { head: 'fox' } } })
  const paths: string[] = []
  // The wanted path is noted and no picture is delivered. The void drops the number that push()
  // returns.
  zqx.ResMgr.getSpriteFrameFromNet = (wanted) => void paths.push(wanted)
  await show(cell, 0, row)
  frames(10)
  // The whole list is compared, so a second request for a picture would fail as well.
  expect(paths).toEqual([`art/${path}`])
})
