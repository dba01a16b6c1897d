/*
 * Checks the rules of the mail views against small made-up tables and a store given to `useWorld`,
 * without a server. A test opens a view with `show`, calls its method directly, and then reads
 * `told` for refusals and `asked` for requests. Most cases turn on whether the gifts fit in the
 * bags before a request goes out. The last two cover the order of the list and the days a letter
 * has left.
 */
import { expect, it, vi } from 'vitest'
import { Label } from '#engine'
import { ScrollView } from '../../src/core/component/scroll_view'
import type { emal_get_sys } from '../../src/view/mail/emal_get_sys'
import type { emal_sys } from '../../src/view/mail/emal_sys'
import type { emal_unit } from '../../src/view/mail/emal_unit'
import { texts } from '../core/world'
import { asked, clock, show, told, useWorld } from '../item/world'

const [STONE, GLOVE, CREATURE, PET, FRAGMENT, COIN] = [111, 112, 113, 114, 115, 2]
const BAG_FULL = 'the bag is full'
const CREATURES_FULL = 'too many creatures'
const PETS_FULL = 'too many pets'

/**
 * The limits are small, so that the cases can pass them by one. Gloves stack by two: six fit and
 * the seventh is refused. Four pets fit, and a fifth is refused.
 */
const tables = {
  i18n: texts({
    1001506: '',
    1001508: 'new',
    1001509: 'read',
    1001515: '${str0} days',
    1001516: CREATURES_FULL,
    1001518: BAG_FULL,
    1003557: PETS_FULL,
    7: 'Parcel',
    8: 'Dear ${player0}',
  }),
  item: {
    [COIN]: { type: 'SMALLITEM', quality: 1 },
    [STONE]: { type: 'PROP', quality: 1, overLimit: 99 },
    [GLOVE]: { type: 'CARRYITEM', quality: 1, overLimit: 2 },
    [CREATURE]: { type: 'CARD', quality: 1 },
    [PET]: { type: 'PET', quality: 1 },
    [FRAGMENT]: { type: 'CHIP', quality: 1 },
  },
  configvalue: {
    10005: { content: '2' },
    10006: { content: '1' },
    10037: { content: '50' },
    10221: { content: '102|0|1' },
    10262: { content: '3' },
    10372: { content: '4' },
  },
}

/**
 * By default a letter is new and its gifts are untaken: `status` 1 means read, `state` 2 means
 * taken. Fields in `more` win over the defaults.
 */
const mail = (mailId: number, more: object = {}) => ({
  mailId,
  id: mailId,
  status: 0,
  state: 1,
  titleId: 7,
  titleStr: '',
  txtId: 8,
  str: ['Ann'],
  attach: [] as { id: number; count: number }[],
  time: 1000,
  ...more,
})

const things = (count: number) => Array.from({ length: count }, (_, uid) => ({ uid, id: 1, count: 1 }))

/**
 * With these bought places the 100 creatures can become 102 but not 103, so the general limit is
 * reached before the nine places are used up.
 */
const GRIDS = [{ type: 1, count: 9 }]

/** Two cells for items of which one is taken, a hundred and two places for creatures. */
const bag = { mapBag: things(1), cardBag: things(100), carryBag: [], petBag: [] }

// Stones stack by 99. With one free cell 99 fit, and 100 would need a second. With both cells
// taken, 80 + 10 stays within the stack, while 95 + 10 begins another. 5000 stones fill fifty
// stacks of 99 and leave 50 in the next, so one more fits; 198 fill two exactly, so one more is
// refused. Two parcels of 40 are added up before they are measured. Of four items three are worn
// and take no cell.
it.each<[what: string, attach: [number, number][], bag: object, refusal?: string]>([
  ['a full stack', [[STONE, 99]], {}],
  ['more than a stack', [[STONE, 100]], {}, BAG_FULL],
  ['what fits on the stack there is', [[STONE, 10]], { countMgr: { [STONE]: 80 }, mapBag: things(2) }],
  ['what begins another stack', [[STONE, 10]], { countMgr: { [STONE]: 95 }, mapBag: things(2) }, BAG_FULL],
  ['one more beside fifty stacks', [[STONE, 1]], { countMgr: { [STONE]: 5000 }, mapBag: things(2) }],
  ['what begins the third stack', [[STONE, 1]], { countMgr: { [STONE]: 198 }, mapBag: things(2) }, BAG_FULL],
  ['two parcels that share a stack', [40, 40].map((count) => [STONE, count]), {}],
  [
    'an item beside worn ones',
    [[STONE, 1]],
    { mapBag: things(4).map((one) => ({ ...one, enter: one.uid > 0 })) },
  ],
  ['an item, however many creatures there are', [[STONE, 1]], { cardBag: things(200) }],
  ['six carried items', [[GLOVE, 6]], {}],
  ['seven carried items', [[GLOVE, 7]], {}, BAG_FULL],
  ['a creature', [[CREATURE, 1]], {}, CREATURES_FULL],
  ['two creatures in bought places', [[CREATURE, 2]], { buygridcount: GRIDS }],
  ['more creatures than anybody may have', [[CREATURE, 3]], { buygridcount: GRIDS }, CREATURES_FULL],
  ['pets, each entry one', [1, 1, 1, 5].map((count) => [PET, count]), {}],
  ['one pet too many', [[PET, 1]], { petBag: things(4) }, PETS_FULL],
  ['fragments and coins', [FRAGMENT, COIN].map((id) => [id, 5000]), { mapBag: things(2) }],
])('collects %s only if there is room', async (_, attach, held, refusal) => {
  const letter = mail(5, { attach: attach.map(([id, count]) => ({ id, count })) })
  // A case replaces whole bags: what it doesn't name keeps the content of `bag`.
  useWorld(tables, { bagInfo: { ...bag, ...held } })
  const view = await show<emal_get_sys>('emal_get_sys', { emalUnitInfo: letter })
  view.collect()
  // Either the refusal is told or the request goes out, not both.
  expect(told).toEqual(refusal ? [refusal] : [])
  expect(asked).toEqual(refusal ? [] : [['MsgGetAttachmentReq', { mailId: 5 }]])
})

it('collects a letter that holds nothing without looking at the bags', async () => {
  // Nine items in two cells would refuse any stone, so the request shows that an empty letter
  // skips the check.
  useWorld(tables, { bagInfo: { ...bag, mapBag: things(9) } })
  const view = await show<emal_get_sys>('emal_get_sys', { emalUnitInfo: mail(5) })
  view.collect()
  expect(asked).toEqual([['MsgGetAttachmentReq', { mailId: 5 }]])
})

it('offers no gifts that were taken', async () => {
  useWorld(tables, { bagInfo: bag })
  const emalUnitInfo = mail(5, { state: 2, attach: [{ id: STONE, count: 1 }] })
  const view = await show<emal_get_sys>('emal_get_sys', { emalUnitInfo })
  expect(view.node.find(({ name }) => name === 'ndAttachments')?.active).toBe(false)
  // Called although the gifts are hidden: the method itself has to refuse, not just the screen.
  view.collect()
  expect(asked).toEqual([])
})

it('collects everything only when there is room for creatures', async () => {
  const store = { mailInfo: { list: [mail(1)] }, bagInfo: { ...bag, cardBag: things(101) } }
  useWorld(tables, store)
  const view = await show<emal_sys>('emal_sys')
  view.collectAll()
  expect(told).toEqual([CREATURES_FULL])
  // The view reads the same store object, so the change counts without opening it again. With 101
  // creatures the first press was refused; with 100 it asks; with an empty list the third asks
  // nothing. That leaves one request.
  store.bagInfo = bag
  view.collectAll()
  store.mailInfo.list = []
  view.collectAll()
  expect(asked).toEqual([['MsgGetAllRwdReq', undefined]])
})

it('needs no room for what was collected long ago', async () => {
  // 999 stones would need eleven stacks where one cell is free. They must not count, since this
  // letter's gifts are taken.
  const old = mail(1, { state: 2, attach: [{ id: STONE, count: 999 }] })
  useWorld(tables, {
    mailInfo: { list: [old, mail(2, { attach: [{ id: STONE, count: 1 }] })] },
    bagInfo: bag,
  })
  const view = await show<emal_sys>('emal_sys')
  view.collectAll()
  expect([told, asked]).toEqual([[], [['MsgGetAllRwdReq', undefined]]])
})

it('lists new mail first, the latest before the others', async () => {
  const list = [
    mail(1, { status: 1, time: 900 }),
    mail(4, { time: 10 }),
    mail(3, { time: 10 }),
    mail(2, { time: 20 }),
  ]
  useWorld(tables, { mailInfo: { list } })
  const { node } = await show<emal_sys>('emal_sys')
  const shown = node.parts!.component<ScrollView<{ mailId: number }>>('mails', ScrollView)
  // Letter 1 is the latest but read, so it comes last. Of the new ones 2 leads with time 20; 3 and
  // 4 share time 10, and 3 goes first although the list has it second.
  await vi.waitFor(() => expect(shown.entries.map(({ mailId }) => mailId)).toEqual([2, 3, 4, 1]))
})

const DAY = 86400

// Letters stay thirty days, and a begun day counts whole: at 29 days and a second, 86399 seconds
// are left, which reads as one day. At thirty days the text is empty.
it.each([
  [0, '30 days'],
  [29 * DAY + 1, '1 days'],
  [30 * DAY, ''],
])('a mail %i seconds old says how long it stays: %s', async (age, text) => {
  useWorld(tables)
  const row = await show<emal_unit>('emal_unit', 0, mail(1, { time: clock.now - age }))
  expect(row.node.parts!.component('txtLeft', Label).string).toBe(text)
})
