import { expect, test, vi } from 'vitest'
import { DAY } from '../../sandbox/clock'
import { changeRole, createRole, roleOf } from '../../sandbox/features/role/role'
import { STAR_SAND } from '../../sandbox/features/stages/stages'
import { playerOf } from '../../sandbox/player'
import { DIAMONDS } from '../../sandbox/rewards'
import { globals, Setting } from '../../src/global'
import { Proto_MAP } from '../../src/protocol'
import { common_delete_pop } from '../../src/view/trainer/common_delete_pop'
import { zqx } from '../../src/zqx'
import { lit } from '../activity/events'
import { has, spent } from '../bag/trainer'
import {
  answer,
  asked,
  cell,
  closeAll,
  forget,
  inClient,
  inside,
  open,
  picture,
  play,
  player,
  reconnect,
  seconds,
  sees,
  seesNo,
  show,
  shown,
  skip,
  slow,
  spoil,
  tap,
  told,
  type,
} from '../play'
import { Socket } from '../play/socket'

async function atTheCard(who: 'new' | 'veteran') {
  await play(who)
  await tap('spRoleHead')
}

test('the sound is switched, and a second rename is paid once', async () => {
  await atTheCard('veteran')
  await picture('the card')
  await tap('Sounds')
  expect(Setting[13]).toBe(0)
  await tap('Sounds')
  expect(Setting[13]).toBe(1)
  const diamonds = has(DIAMONDS)
  for (const name of ['Verity', 'Violet']) {
    await tap('Rename')
    // Phone keyboards end a word with a space.
    await type('editName', `${name} `)
    await picture('a new name')
    await tap(inside('common_changename_pop', 'btnRename'), { times: 2 })
    await sees(inside('role_detail_sys', name))
  }
  expect([diamonds - has(DIAMONDS), roleOf(player).changecount]).toEqual([100, 2])
  await tap('Language')
  await picture('languages')
})

test('the window of the news comes with its text', async () => {
  await atTheCard('new')
  slow(0.5, { login: true })
  await tap('News')
  await seesNo('Welcome to Lantern Valley')
  await sees('Welcome to Lantern Valley', /looking for trainers/)
})

test('a rename that was confirmed twice while the word check was out is paid once', async () => {
  await play('new', { prepare: (player) => changeRole(player, { gold: 1000, changecount: 1 }) })
  await open(3)
  await type('editName', 'Nico')
  const checking = vi.spyOn(zqx.SdkMgr, 'checkComments').mockImplementation(() => {})
  for (const _ of [0, 1]) await tap('btnRename')
  expect(checking).toHaveBeenCalledTimes(2)
  for (const [, , , answered] of checking.mock.calls) answered({ result: true })
  checking.mockRestore()
  await seconds(1)
  expect([roleOf(player).name, has(DIAMONDS)]).toEqual(['Nico', 900])
})

test('a name that is taken costs nothing, be it the own one, and another can follow', async () => {
  await play('new', {
    prepare(player) {
      changeRole(player, { gold: 1000, changecount: 1 })
      createRole(playerOf('nico'), 'Nico', 1)
    },
  })
  await open(3)
  for (const name of ['Nico', 'Nino']) {
    forget()
    await type('editName', name)
    await tap('btnRename')
    await told('That name is taken')
  }
  await picture('a taken name', 0)
  expect(has(DIAMONDS)).toBe(1000)
  await type('editName', 'Nils')
  await tap('btnRename')
  await seesNo('common_changename_pop')
  expect([roleOf(player).name, has(DIAMONDS)]).toEqual(['Nils', 900])
})

test('a rename is not repeated while its answer is late', async () => {
  await play('new', { prepare: (player) => changeRole(player, { gold: 1000 }) })
  spoil('Role.MsgChangeNameReq', 'late')
  for (const _ of [0, 1]) {
    await open(3)
    await type('editName', 'Nico')
    await tap('btnRename')
  }
  await answer()
  await seesNo('common_changename_pop')
  expect([roleOf(player).name, has(DIAMONDS), roleOf(player).changecount]).toEqual(['Nico', 1000, 1])
})

test('an unlocked portrait lights the avatar until it was seen', async () => {
  await atTheCard('veteran')
  await tap('avatar')
  await tap(cell('svHeads', 4))
  await picture('portraits')
  await tap('Unlock')
  await picture('unlocking')
  const sand = has(STAR_SAND)
  spoil('RoleHead.MsgUnlockHeadReq', 'refused')
  await tap(inside('change_headopen_sys', 'Unlock'))
  expect(await spent()).toBe('')
  forget()
  await tap(inside('change_headopen_sys', 'Unlock'), { times: 2 })
  expect([sand - has(STAR_SAND), asked('RoleHead.MsgUnlockHeadReq').length, lit('getHeadPoint')]).toEqual([
    100,
    1,
    true,
  ])
  await closeAll()
  await picture('the red point')
  await tap('spRoleHead')
  await sees(inside(inside('role_detail_sys', 'portraitPoint'), 'rpNode'))
  await picture('on the card')
  await tap('avatar')
  await tap(cell('svHeads', 4))
  expect(lit('getHeadPoint')).toBe(false)
  await tap('Use')
  expect(roleOf(player).head).toBe(10)
})

test.each([1, 2])('a new trainer of sex %i can look at every portrait that is marked as new', async (sex) => {
  await play('new', { prepare: (player) => changeRole(player, { sex }) })
  globals.HeadPointNew = true
  await inClient(({ Net }, message) => Net.request(message), Proto_MAP.RoleHead.MsgHeadListInfoReq)
  await seconds(1)
  expect(lit('getHeadPoint')).toBe(true)
  await tap('spRoleHead')
  await tap('avatar')
  for (const at of [1, 2, 3, 0]) await tap(cell('svHeads', at))
  expect(lit('getHeadPoint')).toBe(false)
})

test('a new trainer can’t afford a portrait', async () => {
  await atTheCard('new')
  await tap('avatar')
  await tap(cell('svHeads', 4))
  await tap('Unlock')
  await tap(inside('change_headopen_sys', 'Unlock'))
  await told('Not enough Stardust')
  expect(asked('RoleHead.MsgUnlockHeadReq')).toEqual([])
})

test('short of diamonds, the offer of more can be switched off for the day', async () => {
  await play('new', { prepare: (player) => changeRole(player, { gold: 0, changecount: 1 }) })
  await open(3)
  await type('editName', 'Nico')
  await tap('btnRename')
  await tap('togTips')
  await picture('short of diamonds')
  await tap(inside('role_putin_pop', 'ndCloseBtn'))
  await tap('btnRename')
  await sees('Go')
  await seesNo('Monthly card')
  await tap('ndCloseBtn')
  await skip(DAY)
  await tap('btnRename')
  await sees('Monthly card')
})

test('with the link down an account is not deleted, and the player stays', async () => {
  await play('new')
  await show('common_delete_pop')
  await type('editBox', 'delete me')
  await picture('deleting')
  const leaving = vi.spyOn(zqx.SdkMgr, 'switchAccount')
  const socket = Socket.last!
  socket.readyState = Socket.CONNECTING
  shown(common_delete_pop).didClickDelete()
  socket.readyState = Socket.OPEN
  await told(/There’s no connection/)
  await seconds(1)
  expect([leaving.mock.calls, asked('Role.MsgDelMyAccountReq')]).toEqual([[], []])
  leaving.mockRestore()
})

test('who may not delete the account learns why and stays, also on a slow line; who may is logged out', async () => {
  await play('new')
  slow(0.4)
  await show('common_delete_pop')
  await type('editBox', 'delete me')
  spoil('Role.MsgDelMyAccountReq', 'refused')
  await tap('Delete')
  await told('That isn’t possible right now')
  await seconds(3)
  slow(0)
  spoil('Role.MsgDelMyAccountReq', 'lost')
  await tap('Delete')
  await reconnect()
  await told(/^No answer came/)
  await tap('Delete', { times: 2 })
  await sees('Sign in')
  expect(asked('Role.MsgDelMyAccountReq')).toHaveLength(3)
})

test('the older window makes a creature the portrait; the gallery leads to it', async () => {
  await play('veteran')
  await show('kit_gallery', { shelf: 'trainer' })
  await sees(inside('flag', 'Vera'))
  await picture('the shelf')
  await tap('Portraits')
  await tap(cell('svHeads', 1))
  await picture('creatures as portraits')
  await tap('Use')
  expect(roleOf(player).head).toBe(1013)
  await tap('A piece')
  await sees('Better gear!')
  await closeAll()
  await tap('spRoleHead')
  await picture('a creature on the card')
  await tap('avatar')
  await sees('Travel clothes', 'Use')
})
