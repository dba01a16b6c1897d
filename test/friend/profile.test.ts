import { expect, it } from 'vitest'
import { Label } from '#engine'
import { Chip } from '../../src/core/kit'
import { globals } from '../../src/global'
import { NewStore } from '../../src/newStore'
import { common_btn_unit } from '../../src/view/common/common_btn_unit'
import type { check_information_pop } from '../../src/view/friend/check_information_pop'
import { nextProfile } from '../../src/view/friend/next_profile'
import { zqx } from '../../src/zqx'
import { texts, useManagers } from '../core/world'
import { asked, show, told, useWorld } from '../item/world'

const ids = [
  1001003, 1001195, 1001255, 1001256, 1001257, 1001501, 1001503, 1002170, 1002173, 1002390, 1002391, 1002392,
  1002393, 1002396, 1002402, 1002403, 1002577, 1002578, 1002593, 1002660, 1002937, 1004044,
]
const tables = {
  i18n: texts({ ...Object.fromEntries(ids.map((id) => [id, `${id}`])), 1002165: 'sum ${str0}' }),
  configvalue: { 10179: { content: '2|9' } },
  buttonsort: { 1091: { key: [10] } },
  pet: { 7: { name: 'Dot', type: 1 } },
  petlevel: { 3: { hp: 33 } },
  title: {},
  roleimage: {},
  wardrobe: {},
}
const creature = (power: number) => ({ uid: 1, id: 1, power, cultureAttr: [] })
const other = {
  roleId: 5,
  name: 'Ann',
  lv: 9,
  vip: 0,
  power: 1,
  title: 0,
  wardrobe: 0,
  sex: 1,
  lastlogout: 0,
}

async function open(more: object = {}, { lv = 20, store = {}, scene = 1 } = {}) {
  zqx.NewStore = new NewStore()
  useWorld(tables, { roleInfo: { roleData: { lv } }, ...store })
  useManagers({ RPMgr: { addRPListener: () => 1, removeRPListener() {}, getRPData: () => false } })
  globals.checkType = scene
  const view = await show<check_information_pop>('check_information_pop', { other: { ...other, ...more } })
  asked.length = 0
  return view
}

it.each<[why: string, more: object, world: object, answer: string | undefined]>([
  ['a low level', {}, { lv: 9 }, '1002660'],
  ['somebody who has left', { lastlogout: 5 }, {}, '1002578'],
  ['the fields', {}, { scene: 2 }, '1002577'],
  ['a second invitation', {}, { store: { Duel: { list: [{ roleId: 5 }] } } }, '1002593'],
  ['nothing else', {}, {}, undefined],
])('a duel is refused for %s', async (_, more, world, answer) => {
  const view = await open(more, world)
  view.didClickBtn1()
  expect(told).toEqual(answer ? [answer] : [])
  expect(asked).toEqual(answer ? [] : [['MsgInviteReq', { otherId: 5 }]])
})

it.each([
  ['a friend', { friendInfo: { list: [{ roleId: 5 }] } }, '1002937'],
  ['one too many', { friendInfo: { list: [{ roleId: 1 }, { roleId: 2 }] } }, '1001503'],
  ['somebody who has applied', { applyFriends: { list: [{ roleId: 5 }] } }, '1004044'],
  ['a stranger', {}, '1001501'],
])('asks %s to be a friend', async (_, store, answer) => {
  const view = await open({}, { store })
  view.didClickBtn2()
  expect(told).toEqual([answer])
  expect(asked).toEqual(answer === '1001501' ? [['MsgAddApplyReq', { roleId: [5] }]] : [])
})

it('offers no duel once after a podium was tapped', async () => {
  nextProfile.duel = true
  expect((await open()).node.parts!.get('ndBattle').active).toBe(false)
  expect((await open()).node.parts!.get('ndBattle').active).toBe(true)
  expect((await open({}, { scene: 0 })).node.parts!.get('ndBattle').active).toBe(false)
})

it('shows the power of a team, and the pets if there are any', async () => {
  const group = [{ index: 2, info: [creature(3), creature(4)] }]
  const view = await open({ group })
  const { parts } = view.node
  const total = () => parts!.component('txtTotal', Label).string
  expect(total()).toBe('sum 0')
  parts!.get('teams').parts!.get('chipLine').children[1]!.getComponent(Chip)!.tapped()
  expect(total()).toBe('sum 7')
  parts!.component('tabPets', common_btn_unit).didClickThisBtn()
  expect([told, parts!.get('ndPerson').active]).toEqual([['1002170'], true])

  const pet = {
    id: 7,
    cultureAttr: [{ type: 2, value: 3 }],
    equipdata: [{ type: 1, id: 1 }],
    team: { index: [1] },
  }
  const trainer = await open({ petList: [pet] })
  trainer.node.parts!.component('tabPets', common_btn_unit).didClickThisBtn()
  expect(trainer.node.parts!.get('ndPerson').active).toBe(false)
})
