/*
 * Calls the handlers behind links in rich text and checks which tips, server requests and views
 * come of them. useRole() builds a world with a role and a list of guilds and puts a fresh
 * RichTextEvents on a node; the tests then call its methods directly, as a tapped link would. The
 * results are read from told, asked and opened, and from the local count of closeAllUI calls.
 */
import { beforeEach, expect, it } from 'vitest'
import { type FingerEvent, Node } from '#engine'
import { RichTextEvents } from '../../src/core/component/rich_text_events'
import { zqx } from '../../src/zqx'
import { texts } from '../core/world'
import { asked, opened, told, useWorld } from './world'

/**
 * The access ids 28 and 29 lead to the link values 8 and 9. A guild of level 2 has room for 20
 * members, and other levels have no row.
 */
const tables = {
  i18n: texts({
    1006124: 'in a guild',
    1006125: 'asked',
    1006126: 'no such guild',
    1006127: 'asked before',
    1006130: 'full',
    1011043: 'had it',
  }),
  access: Object.fromEntries([28, 29].map((id) => [id, { link: [{ key: 1, value: id - 20 }] }])),
  alliancelevelup: { 2: { limit: 20 } },
}
/**
 * With 5 of 20 places taken this guild can be joined; each case below changes one or two of its
 * fields.
 */
const guild = { id: 6, lv: 2, num: 5 }

let links: RichTextEvents
let closed: number
const event = {} as FingerEvent

function useRole(roleData: object, guilds: object[] = []) {
  useWorld(tables, { roleInfo: { roleData }, allianceListinfo: { list: guilds } })
  // This must follow useWorld(), which puts a new DataMgr in place and would drop the override.
  zqx.DataMgr.getDataInst('Role').getButtonOpenOrClose = () => true
  closed = 0
  zqx.ViewMgr.closeAllUI = () => {
    closed += 1
  }
  links = new Node().addComponent(RichTextEvents)
}

beforeEach(() => useRole({ lv: 10 }))

// The guild with 20 members is full at level 2, but at level 3 no limit is found and the request
// goes out. A rule value of 11 is above the role's level 10 and is answered as if the guild did
// not exist. A guild with auto is asked without a tip.
it.each([
  [{}, {}, 'asked', true],
  [{}, { auto: true }, undefined, true],
  [{}, { isreq: true }, 'asked before', false],
  [{}, { num: 20 }, 'full', false],
  [{}, { num: 20, lv: 3 }, 'asked', true],
  [{}, { rule: { value: 11 } }, 'no such guild', false],
  [{}, { id: 7 }, 'no such guild', false],
  [{ aid: 3 }, {}, 'in a guild', false],
])('with the role %j a link to the guild %j says "%s"; asks: %s', (role, other, says, asks) => {
  useRole({ lv: 10, ...role }, [{ ...guild, ...other }])
  // The id has to be set before the click, which takes no argument of its own.
  links.setAliId(6)
  links.enterAliClick()
  expect(told).toEqual(says ? [says] : [])
  expect(asked).toEqual(asks ? [['MsgJoinAllianceReq', { allianceId: 6 }]] : [])
})

it('leads to the ways that the tables name', () => {
  links.handler88()
  links.access(event, '28')
  expect([closed, opened.map(([view]) => view)]).toEqual([1, ['item_detail_pop', 'equip_detail_pop']])
})

it('a role that has recharged only hears so, others see the gift for it', () => {
  links.UI_OPEN_28()
  expect([closed, told, opened.map(([view]) => view)]).toEqual([1, [], ['common_actlist_base']])
  // The new world also empties told and opened and sets closed back to 0.
  useRole({ isrecharge: 1 })
  links.UI_OPEN_28()
  expect([closed, told]).toEqual([0, ['had it']])
})

it('a banquet opens over a battle', () => {
  links.shareBanquet()
  // From here on a battle counts as shown, so the second call must not add to closed.
  zqx.ViewMgr.isUIShow = (name) => name === 'battle_scene_sys'
  links.shareBanquet()
  expect(closed).toBe(1)
})

it('what a text is about has to be said first', () => {
  for (const call of ['handlerHisTest', 'didClickName', 'enterAliClick', 'clickCity'] as const) links[call]()
  // The id "0" counts as none, like an id that was not set at all.
  links.handlerTest(event, '0')
  expect([asked, told, opened]).toEqual([[], [], []])
  links.setTxtRoleId(9)
  links.didClickName()
  expect(asked).toEqual([['MsgOtherPeopleDataReq', { roleId: 9 }]])
})
