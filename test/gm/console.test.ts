import { beforeEach, expect, it } from 'vitest'
import { offered } from '../../sandbox/feature'
import { roleOf } from '../../sandbox/features/role/role'
import { Config } from '../../src/tables'
import { gmCommands } from '../../src/view/gm/commands'
import { zqx } from '../../src/zqx'
import { asked, command, heard, play, player, relogin, scrollTo, show, tap, told, type } from '../play'

beforeEach(() => play('veteran'))

async function press(button: string) {
  await scrollTo(button)
  await tap(button)
}

const kindsInBag = () =>
  (zqx.NewStore.getData('bagInfo').mapBag ?? [])
    .filter(({ enter }) => !enter)
    .map(({ id }) => Config('item')![id]!.type)
const mails = () => zqx.NewStore.getData('mailInfo').list ?? []

it('has a command in the world for every button that sends one', () => {
  const words = gmCommands.flatMap(({ gmStr }) => gmStr?.trim().split(' ')[0] ?? [])
  expect(words.filter((word) => !offered('commands')[word])).toEqual([])
})

it('fills the bag, takes the equipment out, and empties it', async () => {
  await show('gm_sys')
  const before = kindsInBag().length
  await press('所有道具')
  expect(kindsInBag().length).toBeGreaterThan(before)
  await press('清除装备')
  expect(kindsInBag()).toContain('PROP')
  expect(kindsInBag()).not.toContain('EQUIPMENT')
  await press('清理背包')
  expect(kindsInBag()).toEqual([])
  await relogin()
  expect(kindsInBag()).toEqual([])
  expect(heard('System.MsgError')).toEqual([])
})

it('empties the mailbox and sends letters that can be told apart', async () => {
  await show('gm_sys')
  await press('清理邮件')
  expect(mails()).toEqual([])
  await press('发邮件')
  await press('发邮件')
  const letter = { titleId: 1041001, txtId: 1041002, attach: [{ id: 1, count: 1 }] }
  expect(mails()).toMatchObject([letter, letter])
  expect(mails()[0]!.mailId).not.toBe(mails()[1]!.mailId)
})

it('passes a stage, but only one that is a number', async () => {
  await command('setmainpass 12')
  await show('gm_sys')
  await press('通过指定关卡')
  expect(heard('System.MsgError')).toHaveLength(1)
  expect(zqx.NewStore.getData('PassLv').passLv).toBe(12)
})

it('raises the trainer’s rank by one, up to the last', async () => {
  await show('gm_sys')
  await press('角色升一阶')
  expect(roleOf(player).trainerlv).toBe(3)
  await press('角色升一阶')
  expect(roleOf(player).trainerlv).toBe(3)
})

it('takes no goods and no level from an empty line', async () => {
  await show('gm_sys')
  await press('添加多个道具')
  await told('Try [[item id, count], …]')
  await press('主角指定等级')
  expect(heard('System.MsgError')).toHaveLength(1)
  expect(roleOf(player).lv).toBeGreaterThan(1)
})

it('asks for a replay by all digits of its number', async () => {
  await show('gm_sys')
  await type('editBox', '9007199254740993')
  await press('回看战斗')
  expect(asked('Battle.MsgWatchHistoryReq').map(({ hisId }) => `${hisId}`)).toEqual(['9007199254740993'])
})
