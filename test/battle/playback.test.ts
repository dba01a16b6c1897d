import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { type Node, Sprite, stage } from '#engine'
import { levelSkill } from '../../sandbox/features/battle/skills'
import { type Battle, BattleTag, type Payload } from '../../src/protocol'
import { Config } from '../../src/tables'
import type { main_battle_sys } from '../../src/view/battle/main_battle_sys'
import { zqx } from '../../src/zqx'
import {
  asked,
  closeAll,
  expectError,
  play,
  player,
  reconnect,
  seconds,
  sees,
  seesNo,
  tap,
  told,
  until,
  views,
} from '../play'
import { ACT, failOnce, unit, VIEW } from './fighting'
import { FOX } from './troops'

// Battles written by hand, with what the stand-in world never sends.

type Step = Payload<Battle.FlowData>
type Entry = Payload<Battle.FlowTargetData>
type Message = Payload<Battle.MsgBattleDataUpdate>

const CLAW = levelSkill(1, 1)
const FIREBALL = levelSkill(1, 2)
const CHAIN = levelSkill(4, 3)
const HP = 2

/** 50 of 100 HP, 20 of 60 SP. */
const fighter = (side: number, pos: number, more = {}) => ({
  id: FOX,
  side,
  pos,
  attr: [0, 50, 100, 1, 0, 20, 60, 1],
  skill: [{ id: CLAW, count: 9 }],
  ...more,
})

const round = (flows: Step[], more = {}) => ({
  nowUnit: 1,
  nextUnit: 1,
  queue: [1, 2, 3],
  nextQueue: [1, 2, 3],
  flows,
  ...more,
})
const effects = (...tar: Entry[]): Step => ({ uid: 1, type: 2, id: 0, tar })

/** Unit 1 against 2 and 3; without weather, formations or a setting. */
function begin(message: Partial<Message> = {}) {
  const info = { units: [fighter(1, 2), fighter(2, 2), fighter(2, 3)] }
  player.send('Battle.MsgBattleDataUpdate', {
    type: 1,
    auto: false,
    info,
    queue: [1, 2, 3],
    nextUnit: 1,
    ...message,
  })
}

/** Plays the steps until the player is asked; gives the numbers that rose. */
async function played(...flows: Step[]) {
  const numbers = vi.spyOn(zqx.SkillMgr, 'addLaySpr')
  begin({ action: [round(flows)] })
  await until('Skip turn', 15)
  await seconds(1.5)
  return numbers.mock.calls.map(([value, digits, words]) => [...words, digits, value].join(' '))
}

const figureOf = (uid: number) => unit(uid)!.node.find(({ name }) => name === 'ani')!

beforeEach(() => play('veteran'))
afterEach(() => vi.restoreAllMocks())

test.each([[[]], [[12]]])(
  'a creature whose place the table tells only as %j stands on the field',
  async (place) => {
    const row = Config('image')![Config('card')![FOX]!.image]!
    const { location } = row
    onTestFinished(() => void Object.assign(row, { location }))
    Object.assign(row, { location: place })
    begin()
    await until('Skip turn', 15)
    const isNowhere = ({ worldBox: { x, y } }: Node) => Number.isNaN(x + y)
    expect(isNowhere(figureOf(1))).toBe(false)
    expect(stage.scene.find((node) => node.name === 'ani' && isNowhere(node))).toBeUndefined()
  },
)

test.each<[string, Partial<Entry>, string[], number | undefined]>([
  ['a miss', { tag: BattleTag.Miss }, ['icon_sb_yw icon_hsz 0'], 50],
  ['a last blow shows its whole damage', { val: 80, attr: [HP, 0] }, ['icon_hsz -80'], undefined],
  [
    'a critical one what was left',
    { tag: BattleTag.Crit, val: 80, attr: [HP, 0] },
    ['icon_bj_yw icon_hsz -50'],
    undefined,
  ],
  ['a heal without its tag', { attr: [HP, 70] }, [], 70],
  ['a heal', { tag: BattleTag.Heal, val: 20, attr: [HP, 70] }, ['icon_lsz 20'], 70],
  ['more than the most', { attr: [HP, 150] }, [], 50],
  ['a new maximum before its HP', { attr: [3, 200, HP, 150] }, [], 150],
  ['a curse', { tag: BattleTag.Curse, attr: [HP, 45] }, ['icon_zz_yw icon_zsz -5'], 45],
  ['an elemental hit', { tag: BattleTag.Element, attr: [HP, 41] }, ['icon_jj_sz -9'], 41],
  ['lost SP', { tag: BattleTag.AddSp, val: -5, attr: [6, 15] }, ['icon_js_yw icon_spjs icon_zsz -5'], 50],
  ['an entry under one for nobody', { uid: 9, tar: [{ uid: 2, attr: [HP, 40] }] }, ['icon_hsz -10'], 40],
  ['an entry for a pet', { pet: true, attr: [HP, 1] }, [], 50],
])('entries: %s', async (_, entry, numbers, hp) => {
  expect(await played(effects({ uid: 2, ...entry }))).toEqual(numbers)
  expect(unit(2)?.HP).toBe(hp)
})

test.each<[string, Partial<Step>, string?]>([
  ['an unknown type', { type: 9 }, 'unknown type 9'],
  ['an unknown skill', { id: 77 }, 'unknown skill 77'],
  ['a projectile without a target', { id: FIREBALL, tar: [{ uid: 2, spSkill: 10, attr: [HP, 40] }] }],
])('the playback goes on after %s', async (_, step, error) => {
  if (error) expectError(error)
  await played({ uid: 1, type: 1, id: CLAW, tar: [{ uid: 2, attr: [HP, 40] }], ...step })
  expect(unit(2)!.HP).toBe(40)
})

test('an unknown act attacks without a wind-up', async () => {
  expectError('unknown act 9')
  vi.spyOn(Config('skill')![CLAW]!, 'act', 'get').mockReturnValue(9)
  expect(await played({ uid: 1, type: 1, id: CLAW, tar: [{ uid: 2, attr: [HP, 40] }] })).toEqual([
    'icon_hsz -10',
  ])
})

test('a chain applies every entry once, also when it kills its user', async () => {
  const tar = [
    { uid: 2, tag: BattleTag.Crit, attr: [HP, 40] },
    { uid: 3, spSkill: 10, tag: BattleTag.Heal, val: 5, attr: [HP, 55] },
    { uid: 1, val: 50, attr: [HP, 0] },
  ]
  expect(await played({ uid: 1, type: 1, id: CHAIN, tar })).toEqual([
    'icon_bj_yw icon_hsz -10',
    'icon_lsz 5',
    'icon_hsz -50',
  ])
  // The fallen creature is on turn: its record serves.
  await sees('Ember Claw')
  await seesNo('circleAnim')
})

test('a transformed creature keeps its skills unless new ones are sent', async () => {
  await played(effects({ uid: 1, tag: BattleTag.Transform, val: 1012 }))
  expect(unit(1)!._cardId).toBe(1012)
  await sees('Ember Claw')
})

const later = (...action: ReturnType<typeof round>[]) =>
  player.send('Battle.MsgBattleActionUpdate', { action })

test('rounds that come during play wait their turn, and each boundary counts once', async () => {
  const buff = [{ id: 7, round: 3, value: [2, 10, 2, -10, 4, -5] }]
  begin({ action: [round([effects({ uid: 1, buffChange: true, buff })])] })
  await until(() => zqx.SkillMgr.playing)
  later(round([effects({ uid: 2, attr: [HP, 1] })]))
  await sees('Skip turn', 'Attack', 'Defence', '50/60')
  expect([unit(2)!.HP, unit(1)!._nowBuffList[0]!.round]).toEqual([1, 1])

  later()
  await seconds(1)
  await sees('Skip turn', '50/60')
  later(round([]))
  await sees('60/60')
  await seesNo('Attack')
})

test('an answer that comes twice is played once', async () => {
  begin()
  await until('Skip turn')
  const blow = round([effects({ uid: 2, attr: [HP, 0] })])
  later(blow)
  later(blow)
  await until('35/60')
  await seconds(3)
  await sees('Skip turn', '35/60')
})

test('on auto, a new connection acts for nobody before the server has told whose turn it is', async () => {
  begin({ setting: { autoBattle: 2 } })
  await until(() => asked(ACT).length === 1)
  await reconnect()
  await seconds(1)
  begin({ setting: { autoBattle: 2 }, nextUnit: 2 })
  await until(() => asked(ACT).length > 1)
  expect(asked(ACT)).toEqual([{ uid: 1 }, { uid: 2 }])
})

test('a skill without uses is refused', async () => {
  begin({
    info: { units: [fighter(1, 2, { skill: [{ id: CLAW, count: 0 }] }), fighter(2, 2)] },
    queue: [1, 2],
  })
  await until('Skip turn')
  await tap('22')
  await told('That skill has no uses left')
  expect(asked(ACT)).toEqual([])
})

test.each([
  ['binds while the taunter stands', 3, false],
  ['binds nobody once the taunter has fallen', 0, true],
])('a taunt %s', async (_, health, free) => {
  const taunted = fighter(1, 2, { buff: [{ id: 26, round: 3, value: [3, 1] }] })
  begin({ info: { units: [taunted, fighter(2, 2), fighter(2, 3, { attr: [0, health, 100] })] } })
  await until('Skip turn')
  await tap('22')
  expect(asked(ACT)).toEqual(free ? [{ uid: 1, skill: 1, tar: 2 }] : [])
})

test('a trait without a name in the player’s language puts no empty plate under its unit', async () => {
  const trait = Config('cardcharacter')![11]!
  const name = trait.des2_en
  onTestFinished(() => void Object.assign(trait, { des2_en: name }))
  const plates = vi.spyOn(zqx.EntityMgr, 'createCharacter')
  await played(effects({ uid: 2, tag: BattleTag.TriggerSpSkill, val: 11 }))
  expect(plates).toHaveBeenCalledOnce()
  Object.assign(trait, { des2_en: '' })
  await closeAll()
  await played(effects({ uid: 2, tag: BattleTag.TriggerSpSkill, val: 11 }))
  expect(plates).toHaveBeenCalledOnce()
})

test('units without health or without their layout don’t keep the battle from starting', async () => {
  expectError('entity_monster could not be loaded')
  const units = [fighter(1, 1, { attr: [0, 0, 0] }), fighter(2, 2), fighter(1, 2)]
  failOnce('entity_monster')
  begin({ info: { units }, queue: [], nextUnit: 3 })
  await until('Skip turn')
  expect([1, 2, 3].map((uid) => !!unit(uid))).toEqual([false, false, true])
})

test('a creature that the page doesn’t know yet stands there, and can be aimed at', async () => {
  expectError('There is no model for the creature 5')
  begin({ info: { units: [fighter(1, 2), fighter(2, 2, { id: 5 })] }, queue: [] })
  await until('Skip turn')
  await tap('22')
  expect(asked(ACT)).toEqual([{ uid: 1, skill: 1, tar: 2 }])
})

test('a result screen that can’t be loaded ends the battle at once', async () => {
  expectError('showUI ERROR')
  const over = vi.fn()
  zqx.NewStore.addStateLister(over, 'closeGameOver')
  await played()
  failOnce('result_win_sys')
  player.send('Battle.MsgBattleResultRsp', { type: 1, winSide: 1 })
  await seconds(0.3)
  expect([views().includes(VIEW), over.mock.calls]).toEqual([false, [[true]]])
})

test('the guide can lock the auto button and hide the way out', async () => {
  begin({ type: 28, setting: { speed: 3 } })
  await tap('Auto')
  expect(asked('Battle.MsgBattleSettingReq')).toEqual([])
  const view = zqx.ViewMgr.getUIJsByName(VIEW) as main_battle_sys
  expect([view.setAutoClose(), view.resetAuto(), view.hideBackNd()]).toEqual([true, true, true])
  await sees('×1')
  await seesNo('Quit')
  await tap('Auto')
  expect(asked('Battle.MsgBattleSettingReq')).toEqual([{ setting: { autoBattle: 2 } }])
})

test('a miss leaves its target unhurt in colour too', async () => {
  const tar = [
    { uid: 2, tag: BattleTag.Miss },
    { uid: 3, attr: [HP, 40] },
  ]
  begin({ action: [round([{ uid: 1, type: 1, id: CLAW, tar }])] })
  await until(() => unit(3)?.HP === 40)
  await seconds(0.1)
  expect([2, 3].map((uid) => figureOf(uid).color === 0xffffff)).toEqual([true, false])
})

test('a boss is as large after its wind-up as before, and a sleeper stays still at another speed', async () => {
  const sleep = [{ id: 20, round: 2 }]
  const units = [fighter(1, 2), fighter(2, 2, { robType: 2 }), fighter(2, 3, { buff: sleep })]
  const flare = { uid: 2, type: 1, id: levelSkill(1, 3), tar: [{ uid: 1, attr: [HP, 40] }] }
  begin({ info: { units }, action: [round([flare], { nowUnit: 2 })] })
  await until('Skip turn', 15)
  await tap('×1')
  await sees('×2')
  expect(unit(2)!.rotatePar.scale).toBeCloseTo(1.4)
  const frames = [new Set(), new Set()]
  for (let look = 0; look < 10; look++) {
    await seconds(0.1)
    for (const [at, seen] of frames.entries()) seen.add(figureOf(at + 2).getComponent(Sprite)!.spriteFrame)
  }
  expect(frames.map(({ size }) => size > 1)).toEqual([true, false])
})

test('a replay that was left is no unfinished battle', async () => {
  begin({ isHis: true })
  await tap('Quit')
  player.send('Alliance.MsgUpdateCheckListRsp', { roleId: 7, opt: 1 })
  await seconds(0.3)
  expect(views()).toEqual([])
})
