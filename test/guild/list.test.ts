import { expect, test } from 'vitest'
import { MINUTE } from '../../sandbox/clock'
import { allGuilds, guildOf } from '../../sandbox/features/guild/guilds'
import { give } from '../../sandbox/features/item/goods'
import { changeRole, roleOf } from '../../sandbox/features/role/role'
import { Config } from '../../src/tables'
import { withinBudget } from '../../src/view/guild/guild_words'
import {
  answer,
  asked,
  closeAll,
  entries,
  inside,
  picture,
  play,
  player,
  reconnect,
  scrollTo,
  seconds,
  sees,
  seesNo,
  skip,
  slow,
  spoil,
  tap,
  told,
  type,
  until,
  views,
} from '../play'
import { serve } from '../served'

const JOIN = 'Alliance.MsgJoinAllianceReq'
const FOUND = 'Alliance.MsgNewAllianceReq'

async function openList() {
  await play('new', { prepare: (player) => changeRole(player, { lv: 20 }) })
  await tap('Guild')
  await sees('Lamplighters', '1/2')
}

async function search(words: string) {
  await type('search', words)
  await tap('btnSearch')
}

async function apply(guild: string, caption = 'Apply') {
  await scrollTo(guild)
  await tap(inside(guild, caption))
}

test('the list is paged and searched, and stays when the coins change', async () => {
  await openList()
  await picture('guilds')
  await tap('btnRight')
  await sees('2/2')
  expect(entries('guilds')).toBe(2)
  await seesNo('btnRight')
  await tap('btnSearch')
  await told('Type a name to search for')
  await search('Owl')
  await seesNo('1/1')
  await apply('Night Owls', 'Full')
  await told('This guild has no room left')
  await search('owl')
  await told('No guild by that name')
  await picture('no hit')
  await type('search', '')
  give(player, 2, 5)
  await seconds(1)
  await sees('Lamplighters', '1/2')
})

test('a guild is found by its name as its founder typed it', async () => {
  await openList()
  for (const [at, name] of ['O`Fox', "O'Hare"].entries()) allGuilds()[at]!.name = name
  await closeAll()
  await tap('Guild')
  await search("O'")
  await sees('O`Fox', "O'Hare")
  await seesNo('Lamplighters')
})

test('while the guilds are on their way the list says so', async () => {
  await play('new', { prepare: (player) => changeRole(player, { lv: 20 }) })
  slow(4)
  await tap('Guild')
  await until('awaited')
  await picture('on their way')
  await until('Lamplighters')
  await seesNo('awaited')
})

test('a list whose question was refused doesn’t wait for ever', async () => {
  await play('new', { prepare: (player) => changeRole(player, { lv: 20 }) })
  spoil('Alliance.MsgAllianceListReq', 'refused')
  await tap('Guild')
  await until('awaited')
  await seconds(10)
  await seesNo('awaited')
  await picture('refused')
})

test('an application is remembered over paging, a refused one is not, and three are the most', async () => {
  await openList()
  spoil(JOIN, 'refused')
  await apply('Lamplighters')
  await told('That isn’t possible right now')
  player.send('Alliance.MsgJoinAllianceRsp', { result: false })
  await seconds(1)
  spoil(JOIN, 'doubled')
  await apply('Lamplighters')
  await tap('btnRight')
  await apply('Pebble Club')
  await tap('btnLeft')
  await apply('Lamplighters', 'Sent')
  await told('You’ve already applied to this guild')
  await apply('Storm Chasers')
  await apply('Open Hearth')
  await told('You can apply to three guilds at a time')
  expect(asked(JOIN)).toHaveLength(4)
})

test('a guild with auto-accept takes the player, and its hall opens', async () => {
  await openList()
  await apply('Open Hearth')
  await sees('Guild hall', 'Open Hearth', '10 / 20')
  expect(views()).not.toContain('common_uibase_sys')
  await tap('All guilds')
  await seesNo(/^Join a guild/)
  await apply('Lamplighters')
  await told('Leave your guild first')
  await tap('btnBack')
  await sees('Guild hall')
})

test('a guild is founded once under a name of its own, and dismissed', async () => {
  await openList()
  await tap('Create a guild')
  await tap('Create')
  await told('Enter a guild name')
  await type('boxName', '  Lamplighters')
  await tap('Create')
  await told('That name is taken')
  await type('boxName', "Nino's 灯灯灯灯")
  await picture('founding')
  player.send('Alliance.MsgNewAllianceRsp', { result: false })
  const { gold } = roleOf(player)
  spoil(FOUND, 'late')
  await tap('Create')
  await tap('Create')
  await answer()
  await sees('Guild hall', '1 / 10')
  await seesNo('Create a guild')
  expect(asked(FOUND)).toEqual([{ name: 'Nino`s 灯灯灯', declar: 'Every trainer is welcome!' }])
  expect(roleOf(player).gold).toBe(gold - 300)
  await tap(inside('titles', 'Members'))
  await picture('alone')
  await tap('Hall')
  const founded = guildOf(player)
  await tap('Leave')
  await tap('Confirm')
  await told('You’ve left the guild')
  await seesNo('Guild hall')
  expect(allGuilds()).not.toContain(founded)
})

test('the price of a guild may name its currency by a word', async () => {
  await openList()
  serve([Config('configvalue')![10174]!], { content: 'coin|2500' })
  await tap('Create a guild')
  await sees(inside('btnFound', '2500'))
})

test('an application that is accepted later opens the hall, even while the player founds a guild', async () => {
  await openList()
  await apply('Lamplighters')
  await tap('Create a guild')
  await skip(6 * MINUTE)
  await sees('Guild hall', 'Lamplighters')
  expect(views()).toEqual(['guild_hall_pop'])
})

test('a name that the word filter refuses founds nothing', async () => {
  await openList()
  await tap('Create a guild')
  await type('boxName', 'Admins')
  await tap('Create')
  await told('Some of those words aren’t allowed')
  expect(asked(FOUND)).toEqual([])
})

test.each(['unanswered', 'lost'] as const)(
  'a founding that is %s ends in the hall, paid once',
  async (how) => {
    await openList()
    const { gold } = roleOf(player)
    await tap('Create a guild')
    await type('boxName', 'Diggers')
    spoil(FOUND, how)
    await tap('Create')
    await reconnect()
    if (how === 'lost') await tap('Create')
    await sees('Guild hall', 'Diggers')
    await seesNo('Create a guild')
    expect(roleOf(player).gold).toBe(gold - 300)
  },
)

test.each([
  ['ab', 'ab'],
  ['灯灯灯a', '灯灯灯a'],
  ['灯灯灯灯a', '灯灯灯'],
  ['길드 é!?#😀xyz', '길드 é!?#😀xy'],
])('a budget of 10 keeps of "%s" "%s"', (words, kept) => {
  expect(withinBudget(words, 10)).toBe(kept)
})
