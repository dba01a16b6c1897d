import { describe, expect, test } from 'vitest'
import { DAY, now } from '../../sandbox/clock'
import { charge } from '../../sandbox/features/item/goods'
import { changeRole, roleOf } from '../../sandbox/features/role/role'
import { DIAMONDS, rewards } from '../../sandbox/rewards'
import { Proto_MAP } from '../../src/protocol'
import { protoMap } from '../../src/protocol/generated/protoMap.json'
import { zqx } from '../../src/zqx'
import {
  asked,
  cell,
  closeAll,
  command,
  count,
  drag,
  enter,
  entries,
  heard,
  inside,
  npc,
  nth,
  onlyAsked,
  open,
  play,
  player,
  relogin,
  rows,
  scrollTo,
  seconds,
  sees,
  seesNo,
  setClock,
  showCells,
  skip,
  slow,
  spoil,
  tap,
  tapOutside,
  type,
  until,
  views,
  walkTo,
} from '../play'
import { promised } from './unasked'

const MAILBOX = 25
const POSTWOMAN = 8

describe('a journey fails', () => {
  test('at a button under a pop-up, and tells what is on the screen', async () => {
    await play('new')
    await open(MAILBOX)
    await tap(cell('mails', 0))
    await expect(tap('Collect all')).rejects.toThrow(
      /is covered by emal_get_sys[\s\S]*"Collect"[\s\S]*MsgMailDataReq/,
    )
    expect(asked('Mail.MsgGetAllRwdReq')).toEqual([])
    await tapOutside()
    expect(views()).toEqual(['emal_sys'])
  })

  test('at what lies behind a full view or is scrolled away', async () => {
    await play('veteran')
    await scrollTo('Rankings')
    await tap('Rankings')
    await expect(sees('Guild')).rejects.toThrow('does not see "Guild"')
    await expect(sees('18')).rejects.toThrow('does not see "18"')
    await scrollTo('18')
    await sees('18')
  })
})

test('somebody without a trainer types a name', async () => {
  await play('nobody')
  await type('editName', 'Wren')
  await tap('Set out')
  await sees('Wren', 'Creatures')
})

test('a creature is dragged out of the team', async () => {
  await play('veteran')
  await tap('Creatures')
  await tap('btnRoster')
  const members = count('40')
  await drag('area1', 'cell0')
  await until(() => count('40') === members - 1, 1)
})

test('a row is found by its text, and its button by the row', async () => {
  await play('veteran')
  await tap('Friends')
  const gifts = () => rows('friends').filter((row) => row.includes('Gift'))
  const before = gifts().length
  await tap(inside('Mirabel', 'Gift'))
  await seesNo(inside('Mirabel', 'Gift'))
  expect(gifts()).toHaveLength(before - 1)
  await drag(nth('Online', 3), { x: 0, y: -400 })
  await sees(cell('friends', entries('friends') - 1))
})

test('a quick second tap is not sent, and a doubled answer arrives twice', async () => {
  await play('veteran')
  await open(MAILBOX)
  spoil('Mail.MsgGetAllRwdReq', 'doubled')
  await tap('Collect all', { times: 2 })
  expect([asked('Mail.MsgGetAllRwdReq').length, heard('Mail.MsgMailUpdate').length]).toEqual([1, 2])
})

test('on a slow line what the world says comes late, but in order; a quick one brings the rest at once', async () => {
  slow(7)
  await play('new')
  await open(MAILBOX)
  await tap('Collect all')
  const got = () => heard('Mail.MsgMailUpdate').length
  await seconds(6)
  expect([asked('Mail.MsgGetAllRwdReq').length, got()]).toEqual([1, 0])
  await seconds(1)
  expect(got()).toBe(1)
  await closeAll()
  await command('additem 2 111')
  await sees('25000')
  slow(0)
  await sees('25111')
})

test('answers come unasked as SERVERS.md promises, or not at all; a test says what it likes', async () => {
  const known = Object.values(protoMap).flatMap((pack) => Object.keys(pack))
  expect([...promised()].filter((answer) => !known.includes(answer))).toEqual([])
  await play('veteran')
  const SPENT = 'Activity.MsgGetMyCostRsp'
  const afterSpending = async () => {
    charge(player, rewards([DIAMONDS, 5]))
    await seconds(0.1)
    return heard(SPENT).length
  }
  onlyAsked()
  expect(await afterSpending()).toBe(1)
  onlyAsked(SPENT)
  expect(await afterSpending()).toBe(1)
  zqx.Net.request(Proto_MAP.Activity.MsgGetMyCostReq)
  await seconds(0.1)
  expect(heard(SPENT)).toHaveLength(2)
  player.send(SPENT, { costGlodCount: 7 })
  await seconds(0.1)
  expect(heard(SPENT)).toHaveLength(3)
})

test('the trainer walks up to somebody, and travels on', async () => {
  await play('veteran')
  await expect(sees(npc(POSTWOMAN))).rejects.toThrow()
  await walkTo(npc(POSTWOMAN))
  await tap(npc(POSTWOMAN))
  await sees('ndTalk')
  await tapOutside()
  await sees('Collect all')
  await closeAll()
  await enter(10001)
  expect(roleOf(player).scene?.id).toBe(10001)
  await sees('Vera')
})

test('the client follows the clock and the console, and sees after a relogin what happened meanwhile', async () => {
  await play('new')
  await setClock(5, '20:30')
  await skip(DAY)
  await sees(/8:30 PM/)
  expect(Math.abs(zqx.CodeBase.getServTime() - now())).toBeLessThan(2)
  await command('additem 2 111')
  await sees('20111')
  await expect(command('nonsense')).rejects.toThrow('refuses')
  await relogin({ away: () => changeRole(player, { coin: 777 }) })
  await sees('777')
})

test('cells are shown by themselves', async () => {
  await play('new')
  await showCells('common_item_unit', [
    { id: 6022, count: 3 },
    { id: 6034, count: 4 },
  ])
  expect(rows('cells')).toHaveLength(2)
})
