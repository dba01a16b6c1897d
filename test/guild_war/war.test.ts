import { expect, test } from 'vitest'
import { DAY, now } from '../../sandbox/clock'
import { dice } from '../../sandbox/dice'
import { guildOf, memberIn } from '../../sandbox/features/guild/guilds'
import { CHALLENGES, HERALD } from '../../sandbox/features/guild_war/rules'
import { starsLost, warOf } from '../../sandbox/features/guild_war/wars'
import { addCount, countOf } from '../../sandbox/features/item/counts'
import { held } from '../../sandbox/features/item/goods'
import { roleOf } from '../../sandbox/features/role/role'
import type { Player } from '../../sandbox/player'
import { DIAMONDS } from '../../sandbox/rewards'
import { zqx } from '../../src/zqx'
import { win } from '../adventure/fights'
import { enterCamp } from '../guild/camp'
import {
  answer,
  asked,
  cell,
  count,
  drag,
  entries,
  heard,
  inside,
  npc,
  nth,
  open,
  picture,
  play,
  player,
  reconnect,
  rows,
  scrollTo,
  seconds,
  sees,
  seesNo,
  setClock,
  skip,
  spoil,
  tap,
  tapOutside,
  textOf,
  texts,
  told,
  until,
  views,
  walkTo,
} from '../play'

const BATTLE = 'AlliFight.MsgAlliFightBattleReq'
const PICK = 'AlliFight.MsgGetAlliFightTreasureChestRwdReq'
const war = () => warOf(guildOf(player)!)
const stronghold = (pos: number) => nth('guild_hegemony_building_unit', pos - 1)
const difficulty = (type: number) => inside(cell('difficulties', type - 1), 'Attack')

async function enterWar(prepare?: (player: Player) => void) {
  await play('veteran', prepare && { prepare })
  await open(264)
  await sees('Lamplighters', 'Pairings')
}

async function scout(pos: number) {
  await tap('Targets')
  await tap(inside(cell('strongholds', pos - 1), 'Scout'))
}

test('the herald leads into the war', async () => {
  await enterCamp()
  await walkTo(npc(HERALD))
  await tap(npc(HERALD))
  await until(/The horns have sounded/)
  await picture('herald')
  await tapOutside()
  await sees('Pairings')
})

test('both sides, the buff and the pairings can be seen', async () => {
  await enterWar()
  await sees('Lantern Keep', 'Lamplighters', /^11:5\d:\d\d$/, /Sentry Copper/)
  await picture('their side')
  await tap('Buff')
  await sees('Guild buff Lv.2', '3%', '120')
  await picture('buff')
  await tap('ndBuffs')
  await tap('Our side')
  await sees('Their side', /Mirabel/)
  await drag('map', { x: 0, y: -500 })
  await picture('our side')
  await tap('Pairings')
  await sees(inside('first', 'Lantern Keep'), inside('pairs', 'Storm Chasers'))
  await picture('pairings')
})

test('the button walks to the herald', async () => {
  await play('veteran')
  await tap('ndMore')
  await scrollTo('Guild war')
  await tap('Guild war')
  await until(/The horns have sounded/)
  await tapOutside()
  await sees('Pairings')
})

test('a stronghold taken from the map loses stars, and ruins raided from the list raise the buff', async () => {
  await enterWar()
  const stars = Number(textOf('txtOurStars'))
  await tap(stronghold(1))
  await sees('Stronghold 1', '5/5', /130%/)
  await picture('challenge')
  await tap(difficulty(2), { times: 2, force: true })
  await win()
  await sees(inside('txtOurStars', String(stars + 2)))
  await tap('Targets')
  await sees('Attempts left: 4')
  await picture('targets')
  await tap(inside(cell('strongholds', 2), 'Scout'))
  await sees('EXP 130/300', '4.5%')
  await seesNo('Attack', 'ndBuffs')
  await picture('ruins')
  await tap('Raid ruins')
  await win()
  await sees('Attempts left: 3')
  await tap(inside(cell('strongholds', 2), 'Scout'))
  await sees('EXP 170/300', '2/3')
  expect(asked(BATTLE)).toEqual([
    { pos: 1, type: 2 },
    { pos: 3, type: 4 },
  ])
})

test('the buff panel stays shut when ruins ask for the buff', async () => {
  await enterWar()
  await tap('Buff')
  await tap('ndBuffs')
  await tap(stronghold(3))
  await sees('Raid ruins')
  await seesNo('ndBuffs')
})

test.each<[string, (player: Player) => void, string]>([
  [
    'a newcomer',
    (one) => Object.assign(memberIn(guildOf(one)!, roleOf(one).roleId)!, { since: now() - 60 }),
    'You haven’t been in this guild long enough',
  ],
  [
    'who has no challenge left',
    (one) => addCount(one, CHALLENGES, -countOf(one, CHALLENGES).today),
    'No attempts left today',
  ],
])('%s is refused at once', async (_, prepare, tip) => {
  await enterWar(prepare)
  await tap(stronghold(1))
  await tap(difficulty(1))
  await told(tip)
  expect(asked(BATTLE)).toEqual([])
})

test('the own side cannot be attacked, and the war opens on the other side again', async () => {
  await enterWar()
  await tap('Our side')
  await tap(stronghold(2))
  await tap(difficulty(1))
  await told('You can’t attack your own guild')
  await tap('Records')
  expect(asked('AlliFight.MsgStrongHoldDefenseDataReq')).toEqual([{ weOrEnemy: 1, pos: 2 }])
  await sees('Nobody has attacked here yet')
  await tapOutside()
  await tapOutside()
  await tap('btnBack')
  await open(264)
  await sees('Our side')
})

test.each(['refused', 'lost'] as const)('after a %s challenge another can be made', async (how) => {
  await enterWar()
  spoil(BATTLE, how)
  await tap(stronghold(1))
  await tap(difficulty(1))
  await (how === 'lost' ? reconnect() : told('That isn’t possible right now'))
  await tap(stronghold(1))
  await tap(difficulty(1))
  await until('Quit')
})

test('a stronghold that guildmates attack stays open, and shows what they have done', async () => {
  await enterWar()
  const { otherAlli, weAlli } = zqx.NewStore.getData('AlliFightData')
  const attack = (weOrEnemy: number, change: object) => {
    const side = weOrEnemy === 1 ? weAlli! : otherAlli!
    const strongHold = { ...side.strongHoldData.find(({ pos }) => pos === 1)!, ...change }
    player.send('AlliFight.MsgUpdateStrongHold', { weOrEnemy, strongHold, allStars: side.stars })
  }
  await tap(stronghold(1))
  await sees('Stronghold 1', /130%/)
  attack(1, { defenseCount: 88 })
  attack(2, { defenseCount: 77 })
  await sees('Stronghold 1', /77/)
  await seesNo(/88/)
  attack(2, { stars: 3, ruinsCount: 2 })
  await sees('Raid ruins', '2/3')
  await seesNo(/130%/)
})

test('the war keeps its hours, and pays at their end', async () => {
  await enterWar()
  await setClock(4, '00:05')
  expect(
    heard('Mail.MsgMailUpdate')
      .flatMap(({ list }) => list)
      .some(({ mail }) => mail?.titleId === 1211103),
  ).toBe(true)
  await tap('btnBack')
  await open(264)
  await seconds(1)
  expect(views()).not.toContain('guild_hegemony_sys')
  await setClock(4, '00:19')
  await open(264)
  await sees('00:00:00')
  await tap(stronghold(1))
  await told('The guild war hasn’t started yet')
  await skip(90)
  await sees(/^23:39:/)
  await tap(stronghold(1))
  await sees('Stronghold 1')
})

test('an empty place in an attacker’s team is no creature', async () => {
  await enterWar()
  const [attack] = war().theirs.holds[2]!.attacks
  const { info } = attack!.battleData
  const nobody = { ...info[0]!, uid: 0, id: 0, cultureAttr: [] }
  attack!.battleData = { ...attack!.battleData, info: [nobody, ...info] }
  await scout(3)
  await tap('Records')
  await sees('Attacker: Tobin')
  expect(entries('team')).toBe(info.length)
})

test('a defence record is replayed, and robots have no profile', async () => {
  await enterWar()
  await scout(3)
  await tap('Records')
  await sees('Attacker: Tobin', 'Hard: broke through', /^\d{4}-\d\d-\d\d {2}\d\d:\d\d:\d\d$/)
  await picture('records')
  await tap('Replay')
  await until(() => views().includes('main_battle_sys'))
  await until(() => !views().includes('main_battle_sys') && count('Replay') > 0, 300)
  await tap('btnAttacker')
  await until(() => views().includes('check_information_pop'))
  await tapOutside()
  await tapOutside()
  await tapOutside()
  const robot = war().theirs.holds.find(({ defender }) => defender.robot)!
  await tap(inside(cell('strongholds', robot.pos - 1), 'Scout'))
  await tap('Profile')
  await told('Hired guards have no profile')
})

test('the first ball is free, the second is paid once, and the chest is then gone for the day', async () => {
  await enterWar()
  // Merit, diamonds and a map lie in balls 1 to 3.
  dice.load(0, 0, 0)
  await tap('Chest')
  await until('Open all')
  const diamonds = held(player, DIAMONDS)
  spoil(PICK, 'late')
  await tap('ball2')
  await tap('ball1')
  await answer()
  await sees('Done')
  // One that was meant to be free.
  await tap('ball1', { force: true })
  await tap('ball2', { force: true })
  await seconds(1)
  await tap('ball3')
  await picture('two balls')
  expect(asked(PICK)).toEqual([{ pos: [2] }, { pos: [3] }])
  const won = heard('AlliFight.MsgGetAlliFightTreasureChestRwdRsp').flatMap(({ rwdInfo }) => rwdInfo)
  expect(held(player, DIAMONDS)).toBe(diamonds - 20 + (won.find(({ id }) => id === DIAMONDS)?.count ?? 0))
  await tap('Done')
  await tap('Chest')
  await told('You’ve already opened today’s chest')
  await skip(DAY)
  await tap('Chest')
  await until('Open all')
  await tap('Open all')
  await sees('Done')
  expect(asked(PICK).at(-1)).toEqual({ pos: [1, 2, 3] })
})

test.each([
  ['by the end of the time', 'unanswered', () => until(() => !count('Pick a ball'))],
  ['by the end of the time', 'lost', () => until(() => !count('Pick a ball'))],
  ['by "Done"', 'lost', () => tap('Done').then(() => sees(inside('ball2', 'ndLight')))],
  ['by "Done"', 'unanswered', () => tap('Done')],
] as const)('the free ball is asked for again %s when it was %s', async (_, mishap, then) => {
  await enterWar()
  await tap('Chest')
  await until('Open all')
  const diamonds = held(player, DIAMONDS)
  spoil(PICK, mishap)
  await tap('ball2')
  await reconnect()
  await sees(inside('ball1', '20'), 'Done')
  await then()
  await seconds(1)
  if (count('Done')) await tap('Done')
  await seesNo('Pick a ball')
  expect(asked(PICK)).toEqual([{ pos: [2] }, { pos: [2] }])
  expect(held(player, DIAMONDS)).toBeGreaterThanOrEqual(diamonds)
  await tap('Chest')
  await told('You’ve already opened today’s chest')
})

test('a challenge earns a box, which goes to the end once claimed', async () => {
  await enterWar()
  await seesNo('ndWaiting')
  await tap(stronghold(1))
  await tap(difficulty(1))
  await win()
  await sees(inside(cell('menu', 5), 'ndWaiting'))
  await picture('a reward waits')
  await tap('Rewards')
  await sees('Challenges today: 1', 'Claim')
  await picture('boxes')
  await tap('Claim', { times: 2, force: true })
  await until(() => rows('boxes').at(-1)?.includes('Claimed') === true)
  await seesNo('ndWaiting')
  expect(asked('AlliFight.MsgGetAlliFightCountRwdReq')).toEqual([{ pos: 1 }])
  await skip(DAY)
  await sees('Challenges today: 0')
})

test('the ranking has the season, its champions and its prizes', async () => {
  await enterWar()
  await tap('Ranking')
  await sees(inside('own', 'Lantern Keep'))
  const { list } = heard('RankList.MsgAllianceRankListRsp')[0]!
  const place = 1 + list.findIndex(({ name }) => name === 'Lantern Keep')
  expect(texts('own')).toEqual([
    'Lantern Keep',
    String(place),
    String(starsLost(war().theirs)),
    '100',
    String(list[place - 1]!.rankValue[0]),
    'Server 1',
  ])
  await picture('season')
  await tap('Champions')
  await sees('Season 2', inside('winners', 'Lamplighters'), inside('seasons', 'Season 1'))
  await picture('champions')
  spoil('RankList.MsgGetRankListReq', 'late')
  await tap('This season')
  await tap('Prizes')
  await answer()
  await sees('Rank 1', 'Ranks 4–6')
  await seesNo('ndSeason')
  await picture('prizes')
})

test('after a win the own line of the ranking agrees with the list', async () => {
  await enterWar()
  await tap(stronghold(1))
  await tap(difficulty(2))
  await win()
  await tap('Ranking')
  await sees(inside('own', 'Lantern Keep'))
  const { list } = heard('RankList.MsgAllianceRankListRsp')[0]!
  const { rankValue } = list.find(({ name }) => name === 'Lantern Keep')!
  expect(texts('own')).toEqual(expect.arrayContaining(rankValue.map(String)))
})

test('without a place or past seasons the ranking says so', async () => {
  await enterWar()
  spoil('AlliFight.MsgGetAlliFightHistoryReq', 'unanswered')
  await tap('Ranking')
  player.send('RankList.MsgAllianceRankListRsp', { list: [] })
  await sees(inside('own', / · Unranked$/))
  await tap('Champions')
  await told('No season has ended yet')
  await sees('ndSeason')
})

test('the log names robots, keeps names from being markup, and can be narrowed to the own attacks', async () => {
  await enterWar()
  const args = ['<b>Keep</b>', '<color=#f00>Eve', 'unused', '0', '7', '0', '4', '2', '1']
  war().log.unshift({ selfLog: 0, time: now(), logId: war().log[0]!.logId, args })
  await tap('War log')
  await sees(/^<color=#f00>Eve of <b>Keep<\/b> attacked Ranger Tess at stronghold 7 and lost/)
  await picture('log')
  await tap('Our attacks')
  await seesNo(/Eve/)
  expect(entries('log')).toBe(war().log.filter(({ selfLog }) => selfLog).length)
})
