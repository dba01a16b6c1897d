import { expect, test } from 'vitest'
import { clock } from '../../sandbox/clock'
import { allGuilds, enrol, guildOf, MEMBER, newMember, release } from '../../sandbox/features/guild/guilds'
import { roleOf } from '../../sandbox/features/role/role'
import { guildmate } from '../guild/guildmate'
import { count, nodeOf, picture, play, player, reconnect, relogin, sees, seesNo, tap } from '../play'

async function openGuildTalk() {
  await tap('ndAddchat')
  const [, dot] = nodeOf('spBtnGuild').children
  expect(dot!.active).toBe(false)
  await tap('spBtnGuild')
}

test('what the guild has said meanwhile is told once, to who was and is a member', async () => {
  await play('veteran')
  const [keep, other] = [guildOf(player)!, allGuilds()[0]!]
  const mila = guildmate('Mila')
  const says = (msg: string) => mila.ask('Chat.MsgSendAMReq', { msg })
  const moveTo = (guild: typeof keep) => {
    const { roleId } = roleOf(player)
    release(guildOf(player)!, guildOf(player)!.members.find((one) => one.roleId === roleId)!)
    enrol(guild, newMember(roleId, MEMBER))
  }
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
