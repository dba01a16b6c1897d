import { expect, test } from 'vitest'
import { BOX_TAKEN, BOX_WAITS, CHALLENGES, climbOf } from '../../sandbox/features/cave/cave'
import { track } from '../../sandbox/features/elves/creature'
import { creaturesOf, grow } from '../../sandbox/features/elves/roster'
import { addCount } from '../../sandbox/features/item/counts'
import { changeRole, roleOf } from '../../sandbox/features/role/role'
import type { Player } from '../../sandbox/player'
import { getTeamFunc } from '../../src/mgrs/code_base/creatures'
import { Growth } from '../../src/rules/growth'
import { placeReward } from '../../src/view/cave/rank_rewards'
import { zqx } from '../../src/zqx'
import { win } from '../adventure/fights'
import {
  answer,
  asked,
  closeAll,
  count,
  enter,
  entries,
  inClient,
  inside,
  picture,
  play,
  player,
  reconnect,
  relogin,
  seconds,
  sees,
  seesNo,
  skip,
  spoil,
  tap,
  textOf,
  told,
  until,
  views,
  walkTo,
} from '../play'

const BATTLE = 'Spelunk.MsgSpelunkBattleReq'
const BOX = 'Spelunk.MsgSpelunkGetExtraRewardReq'
const REROLL = 'Spelunk.MsgSpelunkRefreshBuffReq'
const CLIMB = 'Spelunk.MsgSpelunkNextFloorReq'

async function tapCard(climb: Partial<ReturnType<typeof climbOf>> = {}, more?: (player: Player) => void) {
  await play('veteran', {
    prepare(player) {
      Object.assign(climbOf(player), climb)
      more?.(player)
    },
  })
  await tap('Adventure')
  await tap('Challenges')
  await tap('Echo cave')
}

async function enterCave(...start: Parameters<typeof tapCard>) {
  await tapCard(...start)
  await sees('btnChallenge')
  await until(() => !views().includes('loading_map_sys'))
}

async function chooseTeam(place: number) {
  await tap('btnFold')
  await tap(`number${place}`)
}

test('the guardian is beaten, its box opened, and the portal leads to a new guardian', async () => {
  await enterCave()
  await sees('Floor 6', 'Clangbeetle', 'Cleared by 6')
  await picture('a floor')
  await tap('Prizes')
  expect(entries('places')).toBe(10)
  await picture('prizes')
  await tap('ndCloseBtn')
  await chooseTeam(1)
  await picture('teams')
  await tap('Challenge')
  await win()
  await sees('Move on', 'Cleared by 7', 'ndBox')
  await picture('cleared')
  await tap('btnPortal')
  await told('Open the chest first')
  const diamonds = roleOf(player).gold
  await tap('ndBox')
  await sees('ndOpening')
  await picture('opening')
  await until(() => roleOf(player).gold > diamonds)
  await closeAll()
  await sees('ndOpened')
  expect(count('btnPortal')).toBe(1)
  await tap('btnPortal')
  await sees('Floor 7', 'Gloamdrake')
  await seesNo('btnPortal')
  await tap('ndGuardian')
  await until(() => asked(BATTLE).length === 2)
  expect(asked(BATTLE)).toEqual([{ teamIdx: 2 }, { teamIdx: 2 }])
})

test('a tap on the map stops the opening of the box', async () => {
  await enterCave({ pass: true, getex: BOX_WAITS })
  await tap('Move on')
  await sees('ndOpening')
  await walkTo({ x: 25, y: 29 })
  await seconds(3)
  expect([asked(BOX), count('ndOpening')]).toEqual([[], 0])
  spoil(BOX, 'refused')
  await tap('Move on')
  await told('That isn’t possible right now')
  await tap('Move on')
  await until(() => climbOf(player).getex === BOX_TAKEN)
})

test('rerolls are free twice, then cost diamonds; a spent buff is replaced by one request', async () => {
  await enterCave()
  const diamonds = roleOf(player).gold
  await tap('Free refresh X2')
  await tap('Free refresh X1')
  spoil(REROLL, 'late')
  await tap('Refresh', { times: 2 })
  await answer()
  expect(roleOf(player).gold).toBe(diamonds - 20)
  await picture('a reroll costs')
  spoil('Spelunk.MsgSpelunkBuffOutReq', 'late')
  await skip(2 * 3600)
  await seconds(3)
  await answer()
  await sees(/^01:59:/)
  expect(asked('Spelunk.MsgSpelunkBuffOutReq')).toHaveLength(1)
})

test('neither a double tap on the last free reroll nor a lost answer pays', async () => {
  await enterCave()
  const diamonds = roleOf(player).gold
  await tap('Free refresh X2')
  await tap('Free refresh X1')
  // The answer is quicker than the second tap.
  await tap('Refresh', { force: true })
  expect([asked(REROLL).length, roleOf(player).gold]).toEqual([2, diamonds])
  spoil(REROLL, 'unanswered')
  await tap('Refresh')
  await reconnect()
  expect(roleOf(player).gold).toBe(diamonds - 20)
  await tap('Refresh')
  await until(() => roleOf(player).gold === diamonds - 40)
})

test('nobody fights under an effect that has not been seen yet', async () => {
  await enterCave()
  spoil(REROLL, 'late')
  await tap('Free refresh X2')
  await tap('Challenge')
  await told('Not so fast')
  await answer()
  await tap('Challenge')
  await until(() => asked(BATTLE).length)
})

test('a blessing that was paid for lasts for its time, not only for its floor', async () => {
  await enterCave({ floor: 7, pass: true })
  for (const button of ['Free refresh X2', 'Free refresh X1', 'Refresh']) await tap(button)
  const blessing = () => ['txtBuff', 'txtEffect'].map((part) => textOf(part))
  const [bought, until] = [blessing(), climbOf(player).buff?.time]
  await tap('Move on')
  await sees('Floor 8')
  expect([blessing(), climbOf(player).buff?.time]).toEqual([bought, until])
})

test('on the next floor the team is shown as it is now', async () => {
  await enterCave({ floor: 7, pass: true })
  const creature = creaturesOf(player).find(({ uid }) => uid === getTeamFunc(1, 0)![0]!.uid)!
  grow(player, creature, () => {
    track(creature, Growth.LEVEL).value = 55
  })
  await tap('Move on')
  await sees('Floor 8', inside('member0', 'Lv.55'))
})

test('a climb whose answer was lost leads up after a new connection', async () => {
  await enterCave({ floor: 7, pass: true })
  spoil(CLIMB, 'unanswered')
  await tap('Move on')
  await until(() => asked(CLIMB).length)
  await reconnect()
  await sees('Floor 8', 'Boulderon')
  await seesNo('btnPortal')
})

test('a player’s name and words in the chat line are no markup', async () => {
  await enterCave()
  const msg = { roleId: 5, name: '<b>Eve', txtId: '0', str: ['<size=90>Hi'], expired: 2e9 }
  player.send('Chat.MsgWorldChatUpdate', { msgList: [{ channel: 1, msg }] })
  await sees(inside('cave_challenge_sys', /<b>Eve.*<size=90>Hi/))
})

test('an empty team can’t be chosen, and is no default', async () => {
  await enterCave({}, (player) => changeRole(player, { defaultteam: 3 }))
  await chooseTeam(2)
  await told('That team has no creatures')
  await tap('Challenge')
  await until(() => asked(BATTLE).length)
  expect(asked(BATTLE)).toEqual([{ teamIdx: 1 }])
})

test('a team of which only empty places are told is no default either', async () => {
  await play('veteran', { prepare: (player) => void changeRole(player, { defaultteam: 3 }) })
  const nobody = { uid: 0, id: 0, count: 0, power: 0, clCount: 0, character: 0, sex: 0 }
  const team = { teamType: 1, index: 3, info: Array(6).fill(nobody) }
  player.send('CardTeam.MsgUpdateOneCardDataRsp', { team })
  for (const button of ['Adventure', 'Challenges', 'Echo cave', 'Challenge']) await tap(button)
  await until(() => asked(BATTLE).length)
  expect(asked(BATTLE)).toEqual([{ teamIdx: 1 }])
})

test('the hub skips a floor with nothing left on it', async () => {
  await enterCave({ pass: true, getex: BOX_TAKEN })
  await sees('Floor 7')
  expect([asked(CLIMB).length, views()]).toEqual([1, ['cave_challenge_sys']])
})

test.each(['refused', 'doubled'] as const)(
  'a climb that is %s ends on the next floor all the same',
  async (mishap) => {
    await enterCave({ floor: 7, pass: true })
    spoil(CLIMB, mishap)
    await tap('Move on')
    if (mishap === 'refused') {
      await told('That isn’t possible right now')
      await tap('Move on')
    }
    await sees('Floor 8', 'Boulderon')
    await until(() => !views().includes('loading_map_sys'))
    expect(views()).toEqual(['cave_challenge_sys'])
  },
)

test('a trainer who has just unlocked it begins on the first floor', async () => {
  await play('new', { prepare: (player) => changeRole(player, { lv: 18 }) })
  await tap('Adventure')
  await tap('Challenges')
  await picture('the challenges')
  await tap('Echo cave')
  await sees('Floor 1', 'Pebblin')
  await picture('a beginner', 2)
})

test('the card tells of a chest that waits, and opens for it without attempts', async () => {
  await play('veteran', {
    prepare(player) {
      Object.assign(climbOf(player), { floor: 20, pass: true, getex: BOX_WAITS })
      addCount(player, CHALLENGES, -5)
    },
  })
  await tap('Adventure')
  await tap('Challenges')
  await sees('A chest still waits for you')
  await picture('a chest waits')
  await tap('Echo cave')
  await tap('Move on')
  await until(() => climbOf(player).getex === BOX_TAKEN)
  await seconds(3)
  await tap('Leave')
  await tap('OK')
  await until(() => !views().includes('loading_map_sys'))
  await tap('Adventure')
  await tap('Challenges')
  await sees('You’ve reached the top floor')
  await picture('a cave that is done')
})

test('without attempts the card refuses', async () => {
  await tapCard({}, (player) => addCount(player, CHALLENGES, -5))
  await told('No attempts left')
  expect(zqx.RPMgr.getRPData(1082)).toBeFalsy()
})

test('the top floor has no portal, and nobody was there first', async () => {
  await enterCave({ floor: 20, pass: true })
  await tap('Move on')
  await told('You’ve reached the top floor')
  await seesNo('btnPortal', 'ndGuardian', 'First to clear')
  expect([7, 10, 11, 500].map((place) => placeReward(20, place)?.count)).toEqual([50, 20, 10, 10])
})

test('the view outlasts a closing of all views and a login, and goes with the cave by any road', async () => {
  await enterCave()
  await inClient((zqx) => zqx.ViewMgr.closeAllUI())
  await sees('Floor 6')
  await relogin()
  await sees('Floor 6', 'ndGuardian')
  await enter(10001)
  await seesNo('Floor 6')
  await inClient((zqx) => zqx.ViewMgr.closeAllUI())
  await enter(70001)
  await tap('Leave')
  await tap('OK')
  await until(() => !views().includes('cave_challenge_sys'))
  expect(zqx.SceneMgr.getCurMapId()).toBe(20001)
})

test('who reloads in the middle of a fight and wins it finds the box and the portal', async () => {
  await enterCave()
  await tap('Challenge')
  await until('Quit')
  await relogin({ popUps: true })
  await win()
  await seconds(2)
  await closeAll()
  await sees('ndBox', 'btnPortal')
  await seesNo('ndGuardian')
})

test('teams that are told after the map are shown', async () => {
  await enterCave()
  spoil('CardTeam.MsgGetAllFormationInfoReq', 'late')
  await relogin()
  await sees('btnChallenge')
  await answer()
  await sees(inside('member0', /^Lv/))
})

test('a fight that is answered without a battle can be asked for again', async () => {
  await enterCave()
  spoil(BATTLE, 'lost')
  await tap('Challenge')
  await until(() => asked(BATTLE).length)
  player.send('Spelunk.MsgSpelunkBattleRsp', { data: zqx.NewStore.getData('SpelunkData').data! })
  await seconds(5)
  await tap('Challenge')
  await until(() => asked(BATTLE).length === 2)
})

test('a spent buff whose end the server refuses is reported again after a minute, whatever others do', async () => {
  await enterCave()
  spoil('Spelunk.MsgSpelunkBuffOutReq', 'refused')
  await skip(2 * 3600 + 5)
  await told('That isn’t possible right now')
  player.send('Spelunk.MsgSpelunkPassNumUpdate', { passNum: 9 })
  await seconds(30)
  expect(asked('Spelunk.MsgSpelunkBuffOutReq')).toHaveLength(1)
  await seconds(35)
  await sees(/^01:5\d:/)
})
