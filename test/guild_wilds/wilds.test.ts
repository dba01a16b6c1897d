import { expect, test } from 'vitest'
import { campPlaces } from '../../sandbox/art/world/camp'
import { clock, DAY } from '../../sandbox/clock'
import { appoint, type Guild, guildOf, MEMBER, memberIn, release } from '../../sandbox/features/guild/guilds'
import { WILDS } from '../../sandbox/features/guild_wilds/areas'
import { fightsOf } from '../../sandbox/features/guild_wilds/hunt'
import { roleOf } from '../../sandbox/features/role/role'
import type { Player } from '../../sandbox/player'
import { HOME_SCENE } from '../../src/global'
import { zqx } from '../../src/zqx'
import { lit } from '../activity/events'
import { failOnce, fight } from '../battle/fighting'
import { enterCamp } from '../guild/camp'
import {
  asked,
  cell,
  count,
  drag,
  enter,
  expectError,
  inClient,
  inside,
  npc,
  onlyAsked,
  open,
  picture,
  play,
  player,
  reconnect,
  rows,
  seconds,
  sees,
  seesNo,
  skip,
  spoil,
  tap,
  tapOutside,
  textOf,
  told,
  until,
  views,
  walkTo,
} from '../play'

const FIGHT = 'AlliArea.MsgAlliAreaBattleReq'
const OPEN = 'AlliArea.MsgAlliAreaOpenReq'
const boss = (at: number) => cell('bosses', at)

async function enterWilds(prepare?: (player: Player) => void) {
  await play('veteran', prepare && { prepare })
  await enter(WILDS)
  await until(() => count('ndEntrance') === 4)
}

async function askToOpen(name: string) {
  await tap(inside('areas', name))
  await until('Open area')
  await tap('Open area')
}

async function fightThrough() {
  await until('Quit')
  if (!asked('Battle.MsgBattleSettingReq').length) await tap('Auto')
  await until('Damage dealt', 300)
}

test('the gate leads to the wilds, where locked areas say why, and back before the gate', async () => {
  await enterCamp()
  await walkTo({ x: 47, y: 28 })
  await tap(npc(19))
  await until(() => count('ndEntrance') === 4 && !views().includes('loading_map_sys'))
  await sees('From guild Lv.7')
  await picture('wilds')
  await tap('Rewards')
  await tap(inside(cell('guildCopy_reward_unit', 1), 'ndArrow'))
  await until(() => count('ndRewards') === 1)
  await picture('preview')
  await tapOutside()
  await tap('From guild Lv.7')
  await told('Your guild’s level is too low for this area')
  await tap('Leave')
  await until('Guild bag')
  await until(() => !views().includes('loading_map_sys'))
  const [x, y] = campPlaces.gate
  expect(zqx.SceneMgr.getCurMap()?.getMainRoleGrid()).toEqual({ x, y: y + 2 })
  expect(views()).not.toContain('guildCopy_sys')
})

test('a warm-up leaves the boss whole; its defeat brings the next and a place in the ranking', async () => {
  await enterWilds()
  await tap(inside('areas', 'Frostleaf'))
  await until('Open area')
  await picture('opening')
  await tap('Open area', { times: 2, force: true })
  await sees('Battles left: 3', 'Warm-ups left: 5', '????')
  await picture('area')
  const health = textOf(inside(boss(0), 'txtHealth'))
  await tap(inside(boss(1), 'Fight'))
  await tap(inside(boss(0), 'btnRanking'))
  await sees('Unranked', inside('own', /Vera$/))
  await tapOutside()

  await tap(inside(boss(0), 'Warm up'))
  await fightThrough()
  await until(() => !count('Damage dealt'))
  await sees('Warm-ups left: 4', inside(boss(0), health))

  await tap(inside(boss(0), 'Fight'), { times: 2, force: true })
  await fightThrough()
  await sees('Victory!', health.split('/')[0]!)
  await seesNo('Grandleek')
  await picture('result')
  await until(() => !count('Damage dealt'))
  await sees('Battles left: 2', inside(boss(0), 'Grandleek'), inside(boss(1), 'Boss 3'))
  await drag('bosses', { x: 0, y: -300 })
  await sees(inside(boss(2), 'Defeated'))
  await picture('next boss')
  await tap(inside(boss(2), 'Fight'))
  await told('This boss has been defeated')
  await tap(inside(boss(2), 'btnRanking'))
  await sees(inside(cell('places', 0), /Vera$/), inside('txtOwnRank', '1'))
  await picture('ranking')
  await skip(DAY)
  await sees('Nobody has landed a blow yet')
  expect([asked(OPEN).length, asked(FIGHT).map(({ type }) => type)]).toEqual([1, [2, 1]])
})

test('after a fight the next boss comes, also where the world tells of it only when it is asked', async () => {
  await enterWilds()
  await askToOpen('Frostleaf')
  onlyAsked('AlliArea.MsgAlliAreaDataRsp')
  await tap(inside(boss(0), 'Fight'))
  await fightThrough()
  await until(() => !count('Damage dealt'))
  await tap(inside('bosses', 'Grandleek'))
  await tap(inside(boss(0), 'Fight'))
  await until('Quit')
})

test('what the others do during a warm-up shows after it', async () => {
  await enterWilds()
  await askToOpen('Frostleaf')
  await tap(inside(boss(0), 'Warm up'))
  await until('Quit')
  const chain = [0, 9].map((hp, at) => ({ id: 11 + at, idx: at + 1, hp, rwdList: [] }))
  player.send('AlliArea.MsgAlliAreaDataRsp', { battle: 3, simulate: 4, list: [{ id: 1, boss: chain }] })
  await fightThrough()
  await until(() => !count('Damage dealt'))
  await sees(inside(boss(0), 'Grandleek'))
})

test.each<[string, (guild: Guild, player: Player) => void, string]>([
  [
    'a member',
    (guild, one) => appoint(guild, memberIn(guild, roleOf(one).roleId)!, MEMBER),
    'Only the leader or a deputy can open an area',
  ],
  ['an idle guild', (guild) => Object.assign(guild, { active: 299 }), 'Your guild needs more activity'],
  ['the small hours', () => clock.set(4, '00:01'), 'Not open yet'],
])('no area opens for %s', async (_, prepare, tip) => {
  await enterWilds((one) => prepare(guildOf(one)!, one))
  await askToOpen('Ice Lake')
  await told(tip)
  expect(asked(OPEN)).toEqual([])
})

test('a refused opening can be repeated; a second area stays shut until midnight has closed the first', async () => {
  await enterWilds()
  spoil(OPEN, 'refused')
  await askToOpen('Ice Lake')
  await told('That isn’t possible right now')
  player.send('AlliArea.MsgAlliAreaOpenRsp', { list: [] })
  await tap('Open area')
  await sees('Boss 1')
  await tapOutside()
  await picture('one area open')
  await askToOpen('The Rift')
  await told('Another area is already open')
  await tapOutside()
  await tap(inside('areas', 'Ice Lake'))
  await until('Boss 1')
  await skip(DAY)
  await seesNo('Boss 1', 'Open')
})

test('lost answers to an opening and a fight are not asked again, and lock nothing', async () => {
  await enterWilds()
  spoil(OPEN, 'unanswered')
  await askToOpen('Frostleaf')
  await reconnect()
  await sees('Leekling')
  spoil(FIGHT, 'lost')
  await tap(inside(boss(0), 'Fight'))
  await reconnect()
  await sees('Battles left: 3')
  await tap(inside(boss(0), 'Fight'))
  await until('Quit')
  expect([asked(OPEN).length, fightsOf(player).battle]).toEqual([1, 2])
})

test('an area that is opened while the trainer walks to it is entered', async () => {
  await enterWilds()
  await tap(inside('areas', 'The Rift'))
  await seesNo('Open area')
  player.send('AlliArea.MsgAlliAreaDataRsp', { battle: 3, simulate: 5, list: [{ id: 2, boss: [] }] })
  await until('Boss 1')
  expect(asked('Alliance.MsgAllianceListReq')).toEqual([])
})

test('an area that has left the list shows its bosses locked', async () => {
  await enterWilds()
  await askToOpen('Frostleaf')
  await sees('Leekling')
  player.send('AlliArea.MsgAlliAreaDataRsp', { battle: 3, simulate: 5, list: [] })
  await seesNo('Leekling')
  expect(rows('bosses').filter((row) => row.includes('????'))).toHaveLength(3)
})

test('a lost fight shows its damage, and with the last fight the red point goes', async () => {
  await enterWilds((one) => Object.assign(fightsOf(one), { battle: 1, simulate: 0 }))
  await askToOpen('Frostleaf')
  expect(lit('getGuildCopyPoint')).toBe(true)
  await tap(inside(boss(0), 'Warm up'))
  await told('No warm-ups left')
  await tap(inside(boss(0), 'Fight'))
  await until('Quit')
  await tap('Quit')
  await until('Battle over')
  await picture('given up')
  await tapOutside()
  await tap(inside(boss(0), 'Fight'))
  await told('No attempts left')
  expect(lit('getGuildCopyPoint')).toBe(false)
})

test('who is removed from the guild during a fight sees its result, and is then in the city', async () => {
  await enterWilds()
  await askToOpen('Frostleaf')
  await tap(inside(boss(0), 'Warm up'))
  await until('Quit')
  release(guildOf(player)!, memberIn(guildOf(player)!, roleOf(player).roleId)!)
  await fightThrough()
  await until(() => zqx.SceneMgr.getCurMapId() === HOME_SCENE)
  await seesNo('Damage dealt', 'Frostleaf')
})

test.each<[string, () => Promise<unknown>]>([
  ['a spar over the area', () => fight({ type: 6 })],
  [
    'a fight whose result can’t be loaded',
    () => {
      expectError('guildCopy_battleResult_pop')
      failOnce('guildCopy_battleResult_pop')
      return tap(inside(boss(0), 'Warm up'))
    },
  ],
])('who is removed from the guild during %s is in the city after it', async (_, begin) => {
  await enterWilds()
  await askToOpen('Frostleaf')
  await begin()
  await until('Quit')
  release(guildOf(player)!, memberIn(guildOf(player)!, roleOf(player).roleId)!)
  await tap('Quit')
  await until(() => zqx.SceneMgr.getCurMapId() === HOME_SCENE)
})

test('another mode’s battle opens no result', async () => {
  await enterWilds()
  await open(205, { id: 1 })
  await inClient((zqx) => zqx.NewStore.triggerDesignListener('closeGameOver', true))
  await seconds(1)
  await seesNo('Damage dealt')
})
