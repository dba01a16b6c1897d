import { expect, test } from 'vitest'
import { clock } from '../../sandbox/clock'
import {
  allGuilds,
  appoint,
  enrol,
  type Guild,
  guildOf,
  MEMBER,
  memberIn,
  newMember,
  release,
} from '../../sandbox/features/guild/guilds'
import { roleOf } from '../../sandbox/features/role/role'
import { guildId } from '../../src/mgrs/code_base/guild'
import { guildmate } from '../guild/guildmate'
import {
  count,
  nodeOf,
  open,
  picture,
  play,
  player,
  reconnect,
  relogin,
  sees,
  seesNo,
  tap,
  told,
  until,
} from '../play'

const GUILD_HALL = 125

async function openGuildTalk() {
  await tap('ndAddchat')
  const [, dot] = nodeOf('spBtnGuild').children
  expect(dot!.active).toBe(false)
  await tap('spBtnGuild')
}

const me = (of = player) => memberIn(guildOf(of)!, roleOf(of).roleId)!
const remove = () => release(guildOf(player)!, me())
const join = (guild: Guild) => enrol(guild, newMember(roleOf(player).roleId, MEMBER))

function moveTo(guild: Guild) {
  remove()
  join(guild)
}

test('what the guild has said meanwhile is told once, to who was and is a member', async () => {
  await play('veteran')
  const [keep, other] = [guildOf(player)!, allGuilds()[0]!]
  const mila = guildmate('Mila')
  const says = (msg: string) => mila.ask('Chat.MsgSendAMReq', { msg })
  await openGuildTalk()
  says('Anybody here?')
  await sees('Anybody here?')
  await reconnect(() => says('Hello?'))
  // At once, not with the next line.
  expect([count('Anybody here?'), count('Hello?')]).toEqual([1, 1])

  await relogin({
    away() {
      says('Good night')
      clock.skip(5)
    },
  })
  await openGuildTalk()
  await sees('Anybody here?', 'Hello?', 'Good night')
  await picture('what was missed')

  await relogin({ away: () => moveTo(other) })
  await openGuildTalk()
  await seesNo('Good night')
  await relogin({
    away() {
      says('Vera has left us')
      clock.skip(5)
      moveTo(keep)
    },
  })
  await openGuildTalk()
  await sees('Good night')
  await seesNo('Vera has left us')
})

test('after a new connection the chat bar shows what the guild has said last', async () => {
  await play('veteran')
  const mila = guildmate('Mila')
  await reconnect(() => mila.ask('Chat.MsgSendAMReq', { msg: 'Hello?' }))
  await sees('Mila: Hello?')
})

async function leave() {
  await open(GUILD_HALL)
  await tap('Leave')
  await tap('Confirm')
  await told('You’ve left the guild')
}

test.each([
  ['leaves the guild', leave],
  ['is removed while the line is broken', () => reconnect(remove)],
])('who %s reads nothing of its talk in the next one', async (_, go) => {
  await play('veteran', { prepare: (player) => appoint(guildOf(player)!, me(player), MEMBER) })
  guildmate('Mila').ask('Chat.MsgSendAMReq', { msg: 'Anybody here?' })
  await sees('Mila: Anybody here?')
  await go()
  const [next] = allGuilds()
  join(next!)
  await until(() => guildId() === next!.id)
  await openGuildTalk()
  await seesNo('Anybody here?')
})
