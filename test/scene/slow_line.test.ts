/*
 * Plays ways between scenes while answers come late, twice, as a refusal or not at all, and checks
 * that client and server agree on the place in the end. The tests first spoil or slow the line,
 * then act, then let standsIn wait and look again. Those about trails also compare the runs left
 * before and after, so that one entry costs exactly one run.
 */
import { expect, onTestFinished, test } from 'vitest'
import { houseOf } from '../../sandbox/features/breeding/house'
import { RUNS } from '../../sandbox/features/instance/trails'
import { addCount } from '../../sandbox/features/item/counts'
import { roleOf } from '../../sandbox/features/role/role'
import { descentOf } from '../../sandbox/features/underground/season'
import { usesLeft } from '../../src/mgrs/code_base/counts'
import { curPass } from '../../src/mgrs/code_base/instance'
import { zqx } from '../../src/zqx'
import { win } from '../adventure/fights'
import {
  asked,
  cell,
  closeAll,
  enter,
  inClient,
  inside,
  open,
  play,
  player,
  reconnect,
  relogin,
  scrollTo,
  seconds,
  sees,
  slow,
  spoil,
  tap,
  told,
  until,
  views,
} from '../play'
import { wire } from '../play/session'
import { goBelow } from '../underground/below'

const [CITY, FIELD, CAMP, MINE, TRAIL, CAVE, ISLE] = [20001, 10001, 30001, 40001, 11101, 70001, 15101]

/**
 * The client's place and the server's are read apart, because a lost or late answer can make them
 * differ.
 */
const place = () => zqx.SceneMgr.getCurMapId()
const serverPlace = () => roleOf(player).scene?.id

/** The trainer stands there, for the server too. */
async function standsIn(sceneId: number) {
  await until(() => place() === sceneId && !views().includes('loading_map_sys'))
  // Being there once isn't enough: a late answer could still pull the trainer elsewhere or bring
  // the curtain back, so all three are checked again after 15 seconds.
  await seconds(15)
  expect([place(), serverPlace(), views().includes('loading_map_sys')]).toEqual([sceneId, sceneId, false])
}

/** This answer of the login comes some seconds after all others. */
async function logInLate(request: Parameters<typeof spoil>[0]) {
  spoil(request, 'late')
  // The timer has to start before relogin is awaited, since the held answer must come while the
  // login is still going on. It is cleared even if the test fails.
  const telling = setInterval(() => wire.release(), 4000)
  onTestFinished(() => clearInterval(telling))
  await relogin()
}

async function openTrails() {
  await play('veteran')
  await tap('Adventure')
  await tap('Challenges')
  await scrollTo('Misty trails')
  await tap('Misty trails')
}

test.each([0, 3, 5, 7])('the way to the field and back with answers %i seconds late', async (late) => {
  await play('veteran')
  slow(late)
  await tap('toField')
  // A player without a last field is expected in FIELD.
  await standsIn(roleOf(player).lastfield || FIELD)
  await tap('toCity')
  await standsIn(CITY)
  await sees('toField')
})

test('of two scenes that are wanted at once the last one is entered', async () => {
  await play('veteran')
  await inClient(
    ({ SceneMgr }, ...scenes) => {
      // Both calls are made in one go, so the second wish comes before the first can be answered.
      for (const scene of scenes) SceneMgr.enterScene(scene)
    },
    FIELD,
    CAMP,
  )
  await standsIn(CAMP)
})

test.each([CAMP, MINE, TRAIL])('a slow login leads back to the scene %i', async (sceneId) => {
  await openTrails()
  if (sceneId === TRAIL) await tap(inside(cell('instances', 0), 'Enter'))
  else await enter(sceneId)
  await until(() => place() === sceneId)
  // The answers turn slow only within the relogin, so the way into the scene before it runs at
  // normal speed.
  await relogin({ away: () => slow(7) })
  await standsIn(sceneId)
})

test('a login leads back into the cave though its floor is told late', async () => {
  await play('veteran')
  await enter(CAVE)
  await logInLate('Spelunk.MsgSpelunkDataReq')
  expect(place()).toBe(CAVE)
})

test('a login leads back to a lantern isle though the trip is told late', async () => {
  await play('veteran', { prepare: (player) => Object.assign(houseOf(player), { lv: 2, mood: 100 }) })
  await open(254)
  await tap('btnProbe')
  await until(() => place() === ISLE)
  await logInLate('VarrowenIsland.MsgVarrowenIslandDataReq')
  expect(place()).toBe(ISLE)
})

test('who has left a trail that was answered twice pays for the next run', async () => {
  await openTrails()
  const enterTrail = inside(cell('instances', 0), 'Enter')
  // The second copy of the answer must not leave a run behind that could be entered for nothing
  // after leaving.
  spoil('SinglePass.MsgCurPassDataReq', 'doubled')
  await tap(enterTrail)
  await standsIn(TRAIL)
  await tap('Leave')
  await tap('OK')
  await standsIn(CITY)
  // Takes away all runs that are left. The next tap could then succeed only if the client still
  // believed in the old run.
  addCount(player, RUNS, -usesLeft(RUNS))
  await open(138)
  await tap(enterTrail)
  await told('No attempts left today')
  await standsIn(CITY)
})

test('a trainer who can’t wait for a trail stays in the field that was chosen instead, and loses no run', async () => {
  await openTrails()
  const left = usesLeft(RUNS)
  slow(7)
  await tap(inside(cell('instances', 0), 'Enter'))
  // After three of the seven seconds the trail's answer is still on its way when the trainer
  // chooses the field.
  await seconds(3)
  await closeAll()
  await tap('toField')
  await standsIn(FIELD)
  await open(138)
  await tap(inside(cell('instances', 0), 'Enter'))
  await standsIn(TRAIL)
  // The trail was asked for twice, but the run of the first request is taken up again, so only one
  // is paid.
  expect(usesLeft(RUNS)).toBe(left - 1)
})

test('a run whose answer was lost is entered after the reconnect, and paid once', async () => {
  await openTrails()
  const left = usesLeft(RUNS)
  spoil('SinglePass.MsgCurPassDataReq', 'unanswered')
  await tap(inside(cell('instances', 0), 'Enter'))
  await reconnect()
  await standsIn(TRAIL)
  await sees('Leave')
  // The server took the request though its answer was lost, so a repeat after the reconnect must
  // not take a second run.
  expect([usesLeft(RUNS), curPass()?.passId]).toEqual([left - 1, 1])
})

test('a run whose answer was lost pulls nobody back from the field, and waits there', async () => {
  await openTrails()
  const left = usesLeft(RUNS)
  spoil('SinglePass.MsgCurPassDataReq', 'unanswered')
  await tap(inside(cell('instances', 0), 'Enter'))
  await closeAll()
  await tap('toField')
  await seconds(1)
  await reconnect()
  // The run is known again after the reconnect, but the trainer has since chosen the field and has
  // to stay there.
  await standsIn(FIELD)
  await open(138)
  await tap(inside(cell('instances', 0), 'Enter'))
  await standsIn(TRAIL)
  expect([usesLeft(RUNS), curPass()?.passId]).toEqual([left - 1, 1])
})

test.each(['lost', 'unanswered', 'refused', 'doubled'] as const)(
  'when the way to the field was %s, the scene button still says and does the same',
  async (how) => {
    await play('veteran')
    spoil('Scene.MsgEnterSceneReq', how)
    await tap('toField')
    await seconds(7)
    // A doubled answer has already led to the field at the first tap. In the other three cases the
    // button has to work a second time.
    if (how !== 'doubled') await tap('toField')
    await standsIn(FIELD)
    await tap('toCity')
    await standsIn(CITY)
  },
)

test('a way that the line cuts off is gone on after the reconnect', async () => {
  await play('veteran')
  spoil('Scene.MsgEnterSceneReq', 'lost')
  // The cell goes along to show that the repeated request keeps the whole wish, not just the
  // scene: the role must stand at 20, 20.
  await inClient((client) => client.SceneMgr.enterScene(30001, { cell: [20, 20] }))
  await seconds(1)
  await reconnect()
  await standsIn(CAMP)
  expect(zqx.SceneMgr.getCurMap()!.getMainRoleGrid()).toEqual({ x: 20, y: 20 })
})

test('a trainer whose wish to leave was never heard goes on with the descent', async () => {
  await goBelow({ floor: 2 })
  spoil('Scene.MsgEnterSceneReq', 'lost')
  await tap('Leave')
  // The wait gives the lost wish to leave time to lapse before the auto run is started.
  await seconds(12)
  await tap('Auto run')
  await win()
  await until('Floor 3')
  // The second fight begins without another tap, so the auto run has gone on by itself.
  await until(() => asked('Dungeons.MsgFightReq').length === 2)
})

test.each([3, 7])(
  'the auto run descends with answers %i seconds late, until the trainer leaves',
  async (late) => {
    await goBelow({ floor: 1 + 1 })
    slow(late)
    await tap('Auto run')
    await win()
    await until('Floor 3')
    await until(() => asked('Dungeons.MsgFightReq').length === 2)
    await win()
    // Leave is tapped once the second request for the dungeon has gone out, while its answer may
    // still be on the way.
    await until(() => asked('Dungeons.MsgGetDungeonsInfoReq').length === 2, 40)
    await tap('Leave')
    await standsIn(CITY)
    // Two wins from floor 2 make floor 4, and leaving doesn't lose the second one.
    expect(descentOf(player).floor).toBe(4)
  },
)
