import { beforeEach, describe, expect, it, vi } from 'vitest'
import { EditBox, Label } from '#engine'
import { globals, Setting } from '../../src/global'
import type { common_changename_pop } from '../../src/view/trainer/common_changename_pop'
import type { common_delete_pop } from '../../src/view/trainer/common_delete_pop'
import type { language_change_pop } from '../../src/view/trainer/language_change_pop'
import { portraits, seenPortrait } from '../../src/view/trainer/portraits'
import type { role_detail_sys } from '../../src/view/trainer/role_detail_sys'
import { zqx } from '../../src/zqx'
import { texts, useManagers } from '../core/world'
import { asked, show, told, useWorld } from '../item/world'

const i18n = texts({
  1001042: 'left ',
  1001044: 'too long',
  1001046: 'no more',
  1004012: 'delete me',
  1004019: 'wrong',
})

const RPMgr = { addRPListener: () => 1, removeRPListener() {}, getRPData: () => false }

beforeEach(() => {
  globals.LanguageIndex = 0
  globals.RoleNameLength = { MIN: 2, MAX: 7 }
})

describe('a new name', () => {
  const configvalue = { 10001: { content: '3' }, 10002: { content: 'gold|0|100|200' } }

  async function rename(name: string, changecount: number, gold = 1000) {
    useWorld({ i18n, configvalue }, { roleInfo: { roleData: { changecount, gold } } })
    useManagers({ SdkMgr: { checkComments: (_text, _channel, _kind, answer) => answer({ result: true }) } })
    const pop = await show<common_changename_pop>('common_changename_pop')
    const price = pop.node
      .find(({ name }) => name === 'costAmount')
      ?.getComponent(Label)
      ?.string.trim()
    pop.node.parts!.component('editName', EditBox).string = name
    pop.clickSure()
    return [price, told[0] ?? asked[0]?.[0]]
  }

  it.each<[string, number, string, string]>([
    ['Juniper', 0, '免费', 'MsgChangeNameReq'],
    ['Juniper', 1, '100', 'MsgChangeNameReq'],
    ['Junipers', 0, '免费', 'too long'],
    ['小灯笼', 2, '200', 'too long'],
    ['Juniper', 3, '200', 'no more'],
  ])('%s after %i renames costs %s: %s', async (name, changes, ...seen) => {
    expect(await rename(name, changes)).toEqual(seen)
  })
})

it('a switch asks for the other state, and shows what the server says', async () => {
  useWorld({ i18n })
  useManagers({ LoginMgr: {}, RPMgr })
  const card = await show<role_detail_sys>('role_detail_sys')
  Object.assign(Setting, { 11: 1, 16: 0 })
  card.didClickMusic()
  card.didClickdirection()
  expect(asked.map(([, fields]) => fields)).toEqual([
    { list: [{ id: 11, value: 0 }] },
    { list: [{ id: 16, value: 1 }] },
  ])
})

it('an account is deleted only with the right text', async () => {
  useWorld({ i18n })
  const scheduleOnce = vi.fn()
  useManagers({ Game: { scheduleOnce, canTouch: vi.fn() }, RPMgr })
  Object.assign(zqx.Net, { linked: true, requests: { patience: 0 } })
  const pop = await show<common_delete_pop>('common_delete_pop')
  const box = pop.node.parts!.component('editBox', EditBox)
  for (const text of ['delete me ', 'delete me']) {
    box.string = text
    pop.didClickDelete()
  }
  expect([told, asked.length, scheduleOnce.mock.calls.length]).toEqual([['wrong'], 1, 1])
  globals.DeleteNow = false
})

it.each([
  ['1', 1],
  ['0', -1],
])('the language %s is kept as %i, and leads back to the login', async (choice, stored) => {
  useWorld({ i18n })
  globals.LanguageIndex = choice === '0' ? 1 : 0
  const [switchLanguage, switchAccount] = [vi.fn(), vi.fn()]
  useManagers({ Game: { ...zqx.Game, switchLanguage }, SdkMgr: { switchAccount } })
  vi.spyOn(zqx.ViewMgr, 'showAlert').mockImplementation(({ sureCallback }) => sureCallback?.())
  const pop = await show<language_change_pop>('language_change_pop')
  pop.choose(undefined, choice)
  pop.didClickSure()
  expect(zqx.CodeBase.getStorageAccInfo('LanguageNum')).toBe(stored)
  expect([switchLanguage, switchAccount].map(({ mock }) => mock.calls.length)).toEqual([1, 1])
})

it('portraits: the own ones first, and a new one is new until it was looked at', () => {
  const redlist = [4]
  const head = { 1: { id: 1 }, 2: { id: 2, gender: 2 }, 3: { id: 3, gender: 1 }, 4: { id: 4, gender: 0 } }
  useWorld({ head }, { HeadInfo: { headlist: [4], redlist }, roleInfo: { roleData: { sex: 1 } } })
  expect(portraits().map(({ cfg, have, red }) => [cfg.id, have, red])).toEqual([
    [4, true, true],
    [1, false, false],
    [3, false, false],
  ])
  seenPortrait(4)
  seenPortrait(4)
  expect(redlist).toEqual([])
})
