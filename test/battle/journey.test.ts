import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { fightOf, messages } from '../../sandbox/features/battle/battle'
import { fightUnseen } from '../../sandbox/features/battle/course'
import { levelSkill } from '../../sandbox/features/battle/skills'
import { roleOf } from '../../sandbox/features/role/role'
import type { Player } from '../../sandbox/player'
import { globals } from '../../src/global'
import { Proto_MAP } from '../../src/protocol'
import { zqx } from '../../src/zqx'
import {
  answer,
  asked,
  closeAll,
  command,
  count,
  entries,
  forget,
  heard,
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
  slow,
  spoil,
  tap,
  texts,
  told,
  until,
  views,
} from '../play'
import { wire } from '../play/session'
import { ACT, FIRST_FOE, FIRST_OWN, fight, unit, VIEW } from './fighting'
import { FISH, FOX, LEEK, troop } from './troops'

beforeEach(() => play('veteran'))

const dropBattle = messages['Battle.MsgBattleQuitReq'] as (player: Player) => void
const closed = () => until(() => !views().includes(VIEW))
const watch = (hisId: number) => zqx.Net.request(Proto_MAP.Battle.MsgWatchHistoryReq, { hisId })

function hear(event: 'closeGameOver' | 'CloseResultWin' | 'batLose' | 'battleCalledOff') {
  const listener = vi.fn()
  zqx.NewStore.addStateLister(listener, event)
  return listener
}

test('the player picks a skill and a target, skips, and wins on auto', async () => {
  const [over, won] = [hear('closeGameOver'), hear('CloseResultWin')]
  const { coin } = roleOf(player)
  const ended = await fight({ foes: troop([LEEK, FISH], 15) })
  await sees('Ember Claw', /^Cloudy: /, '40/100')
  await picture('a turn')
  await tap('Fireball')
  await sees('Cost: 20 SP', 'Range: one', 'Power: 80')
  await tap(FIRST_OWN)
  await tap('21')
  expect(asked(ACT)).toEqual([{ uid: 1, skill: 2, tar: 3 }])
  await seesNo('Skip turn')
  await until('Skip turn')
  await sees('35/100')
  await tap('Skip turn', { times: 2 })
  expect(asked(ACT).slice(1)).toEqual([{ uid: 1, skill: -1 }])

  await tap('Auto')
  await until('Victory!')
  await sees(inside('Trainer EXP', '120'), inside('Coins', '500'), inside('Diamonds', '0'), 'Close (3s)')
  await picture('victory')
  expect([entries('svRewards'), roleOf(player).coin - coin]).toEqual([1, 500])
  await closed()
  expect([ended, over, won].map(({ mock }) => mock.calls.length)).toEqual([1, 1, 1])
  expect(over).toHaveBeenCalledWith(true)
  await sees('Mail')
})

test('through the whole show fight the client counts as the world does', { timeout: 120_000 }, async () => {
  await command('battlestart 2')
  await until('Skip turn')
  await picture('twelve and two pets')
  await tap('×1')
  await tap('×2')
  const world = fightOf(player)!
  const request = zqx.Net.request.bind(zqx.Net)
  const seen: unknown[] = []
  const meant: unknown[] = []
  const spy = vi.spyOn(zqx.Net, 'request').mockImplementation((entry, ...rest) => {
    if (entry === Proto_MAP.Battle.MsgUnitActionReq || entry === Proto_MAP.Battle.MsgBattleResultReq) {
      const rounds = (buffs: readonly { id: number; round: number }[]) =>
        buffs.map(({ id, round }) => [id, round])
      for (const each of world.units) {
        const shown = unit(each.uid)
        const { attr, id, skill } = each.record()
        meant.push(each.alive && [id, each.hp, attr, skill, rounds(each.buffs)])
        seen.push(
          !!shown && [
            shown._cardId,
            shown.HP,
            shown.parInfo.attr,
            shown.parInfo.skill,
            rounds(shown._nowBuffList),
          ],
        )
        expect(seen.at(-1), `unit ${each.uid}`).toEqual(meant.at(-1))
      }
    }
    return request(entry, ...rest)
  })
  onTestFinished(() => spy.mockRestore())
  await tap('Auto')
  await until(/^(Victory!|Defeat)$/, 400)
  expect(seen.length).toBeGreaterThan(200)
})

test('on a slow line a second choice is none for the next turn; after a refusal the player chooses again', async () => {
  await fight({ foes: troop([FISH], 25) })
  await until('Skip turn')
  spoil(ACT, 'refused')
  await tap('Skip turn')
  await told('That isn’t possible right now')
  await sees('circleAnim')
  spoil(ACT, 'late')
  for (const choice of [FIRST_FOE, FIRST_FOE, 'Skip turn']) {
    await tap(choice)
    await seconds(1.2)
  }
  await answer()
  expect(asked(ACT)).toEqual([
    { uid: 1, skill: -1 },
    { uid: 1, skill: 1, tar: 2 },
  ])
  await until('Skip turn')
  await tap(FIRST_FOE)
  expect(asked(ACT)).toHaveLength(3)
})

test('what the server refuses to do for the player is asked for again, or is the player’s without “Auto”', async () => {
  await fight({ foes: troop([FISH], 25) })
  await until('Skip turn')
  await tap('Auto')
  spoil(ACT, 'refused')
  await told('That isn’t possible right now')
  await tap('Auto')
  await until('Skip turn')
  await tap(FIRST_FOE)
  await until('Skip turn')
  await tap('Auto')
  spoil(ACT, 'refused')
  await until('Victory!')
})

test('who is refused twice on “Auto” can choose', async () => {
  await fight({ foes: troop([FISH], 25) })
  await until('Skip turn')
  wire.whim = (name) => (name === ACT ? 'refused' : undefined)
  onTestFinished(() => {
    wire.whim = undefined
  })
  await tap('Auto')
  await seconds(8)
  await sees('Skip turn')
  expect(asked(ACT)).toHaveLength(2)
})

test('a refused result is asked for again', async () => {
  spoil('Battle.MsgBattleResultReq', 'refused')
  await fight({ auto: true, foes: troop([LEEK], 5) })
  await until('Victory!', 20)
  expect(asked('Battle.MsgBattleResultReq')).toHaveLength(2)
})

test('a skill that costs too much is refused, and stays chosen in another tab', async () => {
  const team = troop([FOX], 30)
  Object.assign(team.fighters[0]!, { sp: 19, skills: [levelSkill(1, 1), levelSkill(1, 2)] })
  await fight({ team, foes: troop([FISH], 28) })
  await tap('Fireball')
  await seesNo('Tackle')
  await tap(FIRST_FOE)
  await told('Not enough SP')
  await tap('Awakened')
  await sees('No skills of this kind', /^Fireball: /, 'Cost: 20 SP', 'kzvArrow')
  expect(asked(ACT)).toEqual([])
})

test('who quits has lost, and a hint closes the defeat', async () => {
  const [over, lost] = [hear('closeGameOver'), hear('batLose')]
  const ended = await fight({ type: 10 })
  await tap('Quit')
  await sees('Defeat')
  await picture('defeat')
  await until(() => !!zqx.ViewMgr.getUIByName(VIEW)?.find(({ name }) => name === 'entity_monster'), 2)
  await seconds(0.2)
  expect(texts(VIEW), 'play never starts after the result').not.toContain('Ember Claw')
  await tap('Level up your creatures')
  expect(views()).not.toContain(VIEW)
  expect(ended.mock.calls).toMatchObject([[{ won: false, quit: true }]])
  expect([over.mock.calls, lost.mock.calls.length]).toEqual([[[false]], 1])
})

test('a list of battles is shown in order, at speed 3 and without buttons', async () => {
  await fight({ foes: [troop([LEEK], 5), troop([LEEK, LEEK], 5, { boss: true })] })
  await seesNo('Quit')
  expect(zqx.SkillMgr._nowSpeed).toBe(3)
  await until(/^BOSS /)
  await picture('a boss', 0)
  await until('Victory!')
  expect([asked('Battle.MsgMultiBattleResultReq'), asked('Battle.MsgBattleResultReq')]).toEqual([[{}], []])
})

test('a defender stands below, and wins as side 2', async () => {
  await fight({ attacker: 7, auto: true, foes: troop([LEEK], 5) })
  await until(() => !!unit(2))
  expect([unit(1)!.realSide, unit(2)!.realSide, unit(2)!.node.y < 0]).toEqual([2, 1, true])
  await until('Victory!')
})

test('a replay asks for nothing, closes by itself or by its button, and the map’s music returns', async () => {
  const over = hear('closeGameOver')
  const music = vi.spyOn(zqx.SoundMgr, 'playMusicList')
  const { hisId } = fightUnseen({ type: 1, team: troop([FOX], 30), foes: troop([LEEK], 20) })
  watch(hisId)
  await sees('Quit')
  await closed()
  watch(hisId)
  await tap('Quit')
  await seconds(2)
  expect(views()).not.toContain(VIEW)
  expect([ACT, 'Battle.MsgBattleResultReq', 'Battle.MsgBattleQuitReq'].flatMap(asked as never)).toEqual([])
  expect(over).not.toHaveBeenCalled()
  expect(music.mock.calls.map(([[first]]) => first === 1121)).toEqual([true, false, true, false])
})

test('a battle has its sounds at hand from its beginning to its end', async () => {
  const held = () =>
    ['skills/fire.wav', 'skills/fire-shot.wav', 'skills/leaf.wav', 'won.mp3', 'lost.mp3'].map((name) =>
      zqx.CountMgr.users('Sound', `sound/${name}`),
    )
  await fight()
  expect(held()).toEqual([1, 1, 1, 1, 1])
  await tap('Quit')
  await closed()
  expect(held()).toEqual([0, 0, 0, 0, 0])
})

test('a spar goes on though the other trainer moved before its view was there', async () => {
  await fight({ type: 6, team: troop([FOX], 30), foes: troop([FISH], 19) })
  await until('Your turn')
  await tap('Skip turn')
  slow(1, { login: true })
  const send = player.send.bind(player)
  const twice = vi.spyOn(player, 'send').mockImplementation((...said) => {
    send(...said)
    if (said[0] === 'Battle.MsgBattleActionUpdate') send(...said)
  })
  onTestFinished(() => twice.mockRestore())
  await relogin({ popUps: true })
  await until('Your turn')
  await sees(`${fightOf(player)!.units[0]!.sp}/100`)
})

test('a spar runs against the clock, at speed 1', async () => {
  await fight({ type: 6, foes: troop([FISH], 19) })
  await sees('Your turn')
  await picture('a spar')
  await seesNo('×1')
  await seconds(8.5)
  expect(asked(ACT)).toEqual([])
  await until(() => asked(ACT).length > 0, 2)
  expect(asked(ACT)).toEqual([{ uid: 1 }])
  await seesNo('Your turn')
  await until('Your turn', 15)
  expect(unit(1)!.HP, 'the other side has answered').toBe(fightOf(player)!.units[0]!.hp)
  expect(unit(1)!.HP).toBeLessThan(unit(1)!.HPPP)
})

test('the ladder tells the rank, but not to one who has left', async () => {
  await fight({ type: 8, auto: true })
  await until('You climb to rank 5')
  await picture('the ladder')
  await seesNo('Coins')
  await closed()
  await fight({ type: 8 })
  await tap('Quit')
  await sees('Defeat')
  await seesNo('Your rank stays the same', 'Level up your creatures')
  await closed()
  await fight({ type: 16, auto: true, foes: troop([FISH], 90) })
  await until('Your rank stays the same')
})

test('special types: no auto, only damage, one bar for all, a boss that vanishes', async () => {
  await fight({ type: 24 })
  await tap('Auto')
  await told(/can’t be played on auto/)
  await tap('Quit')
  await closed()

  const over = hear('closeGameOver')
  const foes = troop([FOX, FOX], 5, { boss: true })
  const all = foes.fighters.reduce((sum, { maxHp }) => sum + maxHp, 0)
  await fight({ type: 26, auto: true, foes })
  await closed()
  expect(over.mock.calls).toEqual([[{ damage: all, result: true }]])
  await seesNo('Victory!')

  await fight({ type: 30, foes })
  await sees('Total boss HP', `${all}/${all}`)
  await tap('Quit')
  await closed()
  await closeAll()

  await fight({ type: 22 })
  player.send('AllianceSweep.MsgBossDisappear', { status: true })
  await sees('Defeat')
})

test('a new connection asks again for what is open, but never while rounds play', async () => {
  await fight({ team: troop([FOX], 20), foes: troop([FISH], 19) })
  await until('Skip turn')
  spoil(ACT, 'lost')
  await tap('Auto')
  await reconnect()
  await until(() => zqx.SkillMgr.playing)
  forget()
  await inClient(({ NewStore }) => NewStore.triggerDesignListener('NetReconnected'))
  expect(asked(ACT)).toEqual([])

  spoil('Battle.MsgBattleResultReq', 'lost')
  await until(() => globals.ReqResult)
  await reconnect()
  await sees('Defeat')
  expect([count('Defeat'), globals.ReqResult]).toEqual([1, false])
})

test.each([
  ['by hand', 'Battle.MsgBattleQuitReq'],
  ['on its own', 'Battle.MsgBattleResultReq'],
] as const)('a battle %s that the server no longer has is left when %s is refused', async (how, request) => {
  const calledOff = hear('battleCalledOff')
  const byHand = how === 'by hand'
  await fight({ auto: !byHand, foes: troop([FISH], 25) })
  if (byHand) {
    await until('Skip turn')
    spoil(request, 'refused')
    await tap('Quit')
    await seconds(1)
    await sees('Skip turn')
  }
  // The world drops it while nobody hears.
  await reconnect(() => player.quietly(() => dropBattle(player)))
  expect(views()).toContain(VIEW)
  spoil(request, 'refused')
  if (byHand) await tap('Quit')
  await closed()
  await sees('Mail')
  expect([zqx.NewStore.getData('BattleData').info, calledOff.mock.calls.length]).toEqual([undefined, 1])
})

test('a refusal that may have meant “Quit” calls no battle off while the line is broken', async () => {
  const calledOff = hear('battleCalledOff')
  await fight({ foes: troop([FISH], 25) })
  await until('Skip turn')
  slow(6, { login: true })
  await seconds(7)
  spoil('Battle.MsgBattleQuitReq', 'lost')
  spoil('Mail.MsgGetAllRwdReq', 'refused')
  await tap('Quit')
  await inClient(({ Net }, message) => Net.request(message), Proto_MAP.Mail.MsgGetAllRwdReq)
  await until(() => heard('System.MsgError').length > 0)
  await reconnect()
  await seconds(10)
  await sees('Skip turn')
  expect(calledOff).not.toHaveBeenCalled()
})

test('a fight that waits for the server says so', async () => {
  await fight({ foes: troop([FISH], 25) })
  await until('Skip turn')
  slow(4)
  await tap(FIRST_FOE)
  await until(inside('turn', 'common_whirl_unit'))
  await picture('the server thinks')
  await seconds(3)
  await seesNo(inside('turn', 'common_whirl_unit'))
})

test('who changes the speed before the first automatic turn sees no spinner for the rest of the fight', async () => {
  await fight({ team: troop([FOX, LEEK], 30), foes: troop([FISH, FISH], 30) })
  await until('Skip turn')
  slow(1)
  await tap('Auto')
  await seconds(0.5)
  await tap('×1')
  await until(() => heard('Battle.MsgBattleActionUpdate').length > 0)
  slow(0)
  await seconds(3)
  await seesNo('common_whirl_unit')
})

test.each(['Skip turn', 'Auto'])(
  'a battle that was decided while the line was broken ends with its result after “%s”',
  async (button) => {
    await fight({ foes: troop([LEEK], 1) })
    await until('Skip turn')
    spoil(ACT, 'unanswered')
    await tap(FIRST_FOE)
    await reconnect()
    await tap(button)
    await until('Victory!')
  },
)

test('a result that comes unasked after a broken line ends the battle', async () => {
  await fight({ foes: troop([LEEK], 1) })
  await until('Skip turn')
  spoil(ACT, 'unanswered')
  await tap(FIRST_FOE)
  await reconnect()
  await sees('Skip turn')
  player.send('Battle.MsgBattleResultRsp', { type: 1, winSide: 1, reward: [] })
  await sees('Victory!')
})

test('rounds that were lost with the connection are caught up with', async () => {
  await fight({ team: troop([FOX, FOX], 30) })
  await until('Skip turn')
  spoil(ACT, 'unanswered')
  await tap(FIRST_FOE)
  await reconnect()
  await seesNo('Skip turn')
  await sees('Skip turn')
  expect(unit(3)!.HP).toBe(fightOf(player)!.units[2]!.hp)
  await tap('Skip turn')
  // Which of the two is faster is chance.
  expect(
    asked(ACT)
      .map(({ uid }) => uid)
      .sort(),
  ).toEqual([1, 2])
})

test('a running battle is sent again at the login, and a decided one is settled when the player leaves', async () => {
  const running = await fight({ foes: troop([FISH], 25) })
  await until('Skip turn')
  await tap(FIRST_FOE)
  await relogin({ popUps: true })
  const standing = heard('Battle.MsgBattleDataUpdate').at(-1)!
  expect([standing.action, standing.info.units[1]!.attr[1]]).toEqual([[], fightOf(player)!.units[1]!.hp])
  await sees('Skip turn')
  await tap('Quit')
  await closed()
  expect(running).toHaveBeenCalledOnce()

  const decided = await fight({ auto: true })
  await relogin()
  expect(decided.mock.calls).toMatchObject([[{ won: true }]])
})

test('a second battle is refused, and a closed view leaves no playback behind', async () => {
  await command('battleautostart 2')
  await until(() => zqx.SkillMgr.playing)
  await fight()
  await told('You’re already in a battle')
  await closeAll()
  await seconds(5)
  expect([zqx.SkillMgr.playing, zqx.SkillMgr.rotateNode, views()]).toEqual([false, undefined, []])
  await reconnect()
})
