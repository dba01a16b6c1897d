/*
 * Plays the secret land from the trainer's side and compares what the screen says with the
 * requests that went out and the run that the server holds. Each test begins with explore, which
 * writes a run into the server's data and then enters it through the lands view. From there plots,
 * items and monsters are tapped, often with an answer refused, held back or lost. A count of the
 * requests shows whether the client asked once, again or not at all.
 */
import { expect, onTestFinished, test } from 'vitest'
import { BORN_PLOT, PLOTS } from '../../sandbox/art/world/garden'
import { held } from '../../sandbox/features/item/goods'
import { changeRole } from '../../sandbox/features/role/role'
import { ELITE, poolOf } from '../../sandbox/features/secret/lands'
import { landsOf } from '../../sandbox/features/secret/offers'
import {
  COVERED,
  DONE,
  type Event,
  explorerOf,
  landOf,
  newRun,
  OPENED,
  type Run,
  standOf,
} from '../../sandbox/features/secret/run'
import { HEAL, PICK, REVIVE, TELEPORT, Thing, Type } from '../../sandbox/features/secret/things'
import { map_secret } from '../../src/map/map_secret'
import { Config } from '../../src/tables'
import { zqx } from '../../src/zqx'
import { win } from '../adventure/fights'
import {
  answer,
  asked,
  cell,
  closeAll,
  count,
  forget,
  inClient,
  inside,
  open,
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
  textOf,
  texts,
  tips,
  told,
  type,
  until,
  views,
  walkTo,
} from '../play'

const EVENT = 'Adventureland.MsgGridEventReq'
const OPEN = 'Adventureland.MsgOpenGridReq'
const USE = 'Adventureland.MsgUseLandItemReq'
const BUY = 'Adventureland.MsgBuyLandItemReq'
/** The plots around the one where the trainer arrives. */
const [NORTH, WEST, EAST, SOUTH] = [BORN_PLOT - 5, BORN_PLOT - 1, BORN_PLOT + 1, BORN_PLOT + 5]

/**
 * This and run are functions because logins and tests replace what they return; a kept reference
 * could be out of date.
 */
const map = () => zqx.SceneMgr.getCurMap() as map_secret
const run = () => explorerOf(player).run!
/**
 * Plots count from one, the PLOTS array from zero. `right` goes that many cells into the plot from
 * its corner.
 */
const cornerOf = (pos: number, right = 0) => ({ x: PLOTS[pos - 1]![0] + right, y: PLOTS[pos - 1]![1] })
/**
 * The cell of an item follows from this fixed order of the four items.
 */
const item = (id: number) => cell('items', [TELEPORT, PICK, REVIVE, HEAL].indexOf(id))

function plot(pos: number, part: 'spCover' | 'btnThing' | 'creature') {
  const corner = map().transfromPosByZQXGrid(cornerOf(pos))
  // A plot's object is known only by its position, 8 to the left of and 8 above its corner. If
  // none is there, the destructuring throws.
  const { node } = [...map()._otherObjects.values()].find(
    ({ node }) => node.x === corner.x - 8 && node.y === corner.y + 8,
  )!
  return node.find(({ name }) => name === part)!
}

/**
 * The role must be there and placing must be over, or the first tap could meet a half-built land.
 */
const arrival = () =>
  until(
    () =>
      map() instanceof map_secret &&
      map().mainRole &&
      !map().isPlacing &&
      !views().includes('loading_map_sys'),
  )

/** Enters the first land, which has only these events; they lie open unless they say otherwise. */
async function explore(events?: Record<number, Event & { status?: number }>, change?: (run: Run) => void) {
  await play('veteran')
  const land = newRun(1, landsOf(player)[0]!)
  // Plots that aren't named lose their type and event but keep their status. An empty object
  // therefore gives a land without events, while undefined leaves the land as newRun made it.
  if (events)
    land.plots = land.plots.map(({ index, status }) => ({
      index,
      status: events[index] ? OPENED : status,
      ...events[index],
    }))
  // The run is stored before the lands view opens, and change works on the same object, so the
  // server tells the changed state on entry.
  explorerOf(player).run = land
  change?.(land)
  await open(200)
  await tap(inside(cell('lands', 0), 'btnFight'))
  await tap('Enter')
  await arrival()
}

const counter = (name: string, value: number) => until(() => textOf(name) === `${value}`, 10)

test('plots are opened for action points, and more of these are bought', async () => {
  await explore({ [NORTH]: { type: Type.keys, eventId: Thing.keys, num: 2, status: COVERED } }, (land) => {
    land.action = 1
  })
  expect(map().isGridBlock(cornerOf(NORTH, 3))).toBe(true)
  await picture('arrived')
  // Plot 14 touches NORTH, which is 18, but no open plot. The tap must ask for nothing, as the
  // list of requests below shows.
  await tap(plot(1 + NORTH - 5, 'spCover'))
  await seconds(2)
  spoil(OPEN, 'late')
  await tap(plot(NORTH, 'spCover'))
  await seconds(1)
  // The second tap comes while the first answer is held back. Without a guard it would ask again
  // and spend a point that isn't there.
  await tap(plot(NORTH, 'spCover'))
  await seconds(1)
  await answer()
  await counter('action', 0)
  expect(asked(OPEN)).toEqual([{ pos: NORTH }])
  // The plot can be walked on once it is open, even before its keys are taken.
  expect(map().isGridBlock(cornerOf(NORTH, 3))).toBe(false)
  await tap(plot(NORTH, 'btnThing'))
  await counter('keyNum', 2)

  await tap(plot(EAST, 'spCover'))
  // Only the purchase is refused; the tap that opened the question needed no answer from the
  // server.
  spoil('Adventureland.MsgBuyActionReq', 'refused')
  await sees(/Spend 10 diamonds on 3 more/)
  await tap('OK')
  await told('That isn’t possible right now')
  // A refused purchase must not be announced as a gain.
  expect(texts()).not.toContain('Action points')
  await tap(plot(EAST, 'spCover'))
  await tap('OK')
  await sees('Action points')
  await counter('action', 3)
})

test('action points are bought once at a time for the whole land, at the price that was agreed to', async () => {
  const POINTS = 'Adventureland.MsgBuyActionReq'
  await explore(undefined, (land) => {
    land.action = 0
  })
  spoil(POINTS, 'late')
  await tap(plot(EAST, 'spCover'))
  await sees(/Spend 10 diamonds/)
  await tap('OK')
  await tap(plot(NORTH, 'spCover'))
  await seconds(2)
  // The question may or may not come up again while a purchase is under way; in both cases only
  // one request may go out.
  if (count('OK')) await tap('OK')
  await answer()
  await counter('action', 3)
  expect(asked(POINTS)).toHaveLength(1)

  run().action = 0
  player.send('Adventureland.MsgCurLandInfoRsp', { curLandInfo: landOf(player, run()) })
  await tap(plot(NORTH, 'spCover'))
  await sees(/Spend 20 diamonds/)
  // The price rises from 20 to 30 while the question for 20 is still open. OK then has to ask anew
  // at 30 and send nothing, so the count of requests stays at one.
  run().actionBuyCount += 1
  player.send('Adventureland.MsgCurLandInfoRsp', { curLandInfo: landOf(player, run()) })
  await tap('OK')
  await sees(/Spend 30 diamonds/)
  expect(asked(POINTS)).toHaveLength(1)
})

test('what is refused is not told as spent', async () => {
  const FIGHT = 'Adventureland.MsgLandZuvoBattleReq'
  await explore(
    {
      [WEST]: { type: Type.boulder, eventId: Thing.boulder },
      [EAST]: { type: Type.elite, eventId: poolOf(1, ELITE) },
    },
    ({ health, itemBag }) => {
      // Takes the last two places that are filled: one creature faints and the other is slightly
      // hurt, so both kinds of item have a patient.
      const [first = 0, second = 0] = standOf(player).filter(Boolean).toReversed()
      health.set(first, 0).set(second, 9999)
      for (const each of itemBag) each.leftCount = 2
    },
  )
  const fallen = standOf(player).findLast(Boolean)!
  // The buttons are named by the place in the client's team list, so the fallen one's uid is
  // looked up there.
  const slot = zqx.CodeBase.getEvelsTeam()[0]!.teamList.findIndex((member) => member?.uid === fallen)
  const spend: [string, Parameters<typeof spoil>[0], () => Promise<unknown>][] = [
    ['Rock hammer', EVENT, () => tap(plot(WEST, 'btnThing'))],
    ['Healing nectar', USE, () => tap(item(HEAL)).then(() => tap('Heal'))],
    [
      'Waking herb',
      USE,
      () =>
        tap(item(REVIVE))
          .then(() => tap(`patient${slot}`))
          .then(() => tap('Revive')),
    ],
    ['Knockout card', FIGHT, () => tap(plot(EAST, 'creature')).then(() => tap('Knock out'))],
  ]
  // Each act is done twice: the refused one may tell of nothing spent, while the second shows that
  // the same act does tell when it works.
  for (const [name, request, act] of spend) {
    const spent = inside('main_consume_tips', name)
    spoil(request, 'refused')
    await act()
    await told('That isn’t possible right now')
    await seconds(0.6)
    // The name is in the list so that a failure says which item it was.
    expect([name, count(spent), tips()]).toEqual([name, 0, []])
    await act()
    await sees(spent)
    forget()
  }
})

test('a chest takes its keys and two undisturbed seconds', async () => {
  await explore(
    { [NORTH]: { type: Type.box, eventId: Thing.goldenBox }, [EAST]: { type: Type.box, eventId: Thing.box } },
    (land) => {
      land.keyNum = 1
    },
  )
  // One key is too few for this chest but enough for the other.
  await tap(plot(NORTH, 'btnThing'))
  await told('You need more keys')
  await tap(plot(EAST, 'btnThing'))
  await sees('ndOpening')
  await picture('opening', 0.8)
  await tap(plot(NORTH, 'btnThing'))
  await seconds(3)
  // Three seconds are longer than the opening takes, so the tap elsewhere has broken it off and
  // not just delayed it.
  expect(asked(EVENT)).toEqual([])
  await tap(plot(EAST, 'btnThing'))
  // One of the two chests is done.
  await sees('50%')
  await counter('keyNum', 0)
  await seconds(3)
  await tap('ndTask')
  await sees('Oak chest (1/1)', 'Gold chest (0/1)')
  await picture('progress')
})

test('of two buffs of one group only the first is taken; a boulder needs a hammer', async () => {
  await explore({
    [NORTH]: { type: Type.buff, eventId: 1412201 },
    [SOUTH]: { type: Type.buff, eventId: 1412202 },
    [EAST]: { type: Type.boulder, eventId: Thing.boulder },
    [WEST]: { type: Type.boulder, eventId: Thing.boulder },
  })
  await tap(plot(NORTH, 'btnThing'))
  await sees(inside('buffs', 'Attack +15%'))
  await picture('a buff', 0.2)
  await tap(plot(SOUTH, 'btnThing'))
  await told('You already have a boost of this kind')
  expect(map().isGridBlock(cornerOf(EAST))).toBe(true)
  await tap(plot(EAST, 'btnThing'))
  // The boulder blocks its plot until it is broken; the one hammer is gone after that.
  await until(() => !map().isGridBlock(cornerOf(EAST)), 10)
  await tap(plot(WEST, 'btnThing'))
  await told('You need a rock hammer')
  // The second buff and the second boulder were turned down by the client itself, without a
  // request.
  expect(asked(EVENT).map(({ pos }) => pos)).toEqual([NORTH, EAST])
})

test('a trap springs at each entry of the trainer alone, and a fallen team makes way for the next', async () => {
  await explore({ [EAST]: { type: Type.spikes, eventId: Thing.spikes } }, ({ health }) => {
    // With 1500 each the first team outlasts one trap but not two.
    for (const uid of standOf(player, 1)) health.set(uid, 1500)
  })
  // Somebody else steps in.
  expect(cornerOf(EAST)).toEqual({ x: 34, y: 34 })
  await inClient(({ NewStore }) =>
    NewStore.triggerDesignListener('move-step', { nowGrid: { x: 34, y: 34 }, lastGrid: { x: 33, y: 34 } }),
  )
  // The first goal lies three cells into the plot, so the trainer walks over several of its cells,
  // and still only one request may come of it. Going out and in again makes the second.
  for (const goal of [cornerOf(EAST, 3), cornerOf(BORN_PLOT), cornerOf(EAST, 1)]) await walkTo(goal)
  await told('Ouch! You stepped into a trap')
  await walkTo(cornerOf(BORN_PLOT))
  await walkTo(cornerOf(EAST, 1))
  await seconds(1)
  // The first team takes the first two traps and falls; the third entry is made with team 2.
  expect(asked(EVENT).map(({ teamIndex }) => teamIndex)).toEqual([1, 1, 2])
  expect(map().mainRole!.rotatePar.opacity).toBe(255)
})

test.each([
  ['row', Thing.rowBomb, [16, 17, 18, 19, 20]],
  ['column', Thing.columnBomb, [3, 8, 13, 18, 23, 28, 33]],
  ['range', Thing.bomb, [12, 13, 14, 17, 18, 19, 22, 23, 24]],
])('a bomb marks and opens its %s', async (name, eventId, reach) => {
  // The bomb lies on NORTH, plot 18 of a land five plots wide. Its row is therefore 16 to 20, and
  // its column goes in steps of five from 3 to 33.
  await explore({ [NORTH]: { type: Type.bomb, eventId } })
  const plotsWhere = (fits: (pos: number) => boolean) => PLOTS.map((_, at) => at + 1).filter(fits)
  const isMarked = (pos: number) => plot(pos, 'spCover').parent!.child('effect')!.children.length > 0
  await tap(plot(NORTH, 'btnThing'))
  // The marks last only a short while, so they are read as soon as the first one shows, before the
  // picture is taken.
  await until(() => isMarked(NORTH), 10)
  expect(plotsWhere(isMarked)).toEqual(reach)
  await picture(name, 0.15)
  // The plot of arrival, 23, is left out on both sides, so that only what the bomb has opened
  // counts.
  expect(plotsWhere((pos) => pos !== BORN_PLOT && !plot(pos, 'spCover').active)).toEqual(
    reach.filter((pos) => pos !== BORN_PLOT),
  )
})

test('items are bought in whole numbers within the limit, and the kite carries the trainer off', async () => {
  await explore(undefined, ({ itemBag }) => {
    // The limit is used up for this item, so even an amount that isn't a number leads to the
    // message about the limit.
    itemBag.find(({ id }) => id === REVIVE)!.buyCount = 3
  })
  await tap(item(REVIVE))
  await type('amount', 'a')
  await tap('Buy')
  await told('You can’t buy any more in this land')
  await tap('ndCloseBtn')

  const diamonds = held(player, 1)
  await tap(item(TELEPORT))
  await type('amount', '5000')
  // 5000 is cut down to the limit of 3, and 3 at 20 diamonds each make 60.
  await sees(inside('btnBuy', '60'))
  await picture('buying')
  spoil(BUY, 'refused')
  await tap('Buy')
  await told('That isn’t possible right now')
  expect(texts()).not.toContain('Wander kite')
  await tap(item(TELEPORT))
  await type('amount', '2.5')
  await tap('Buy')
  await sees('Wander kite', inside(item(TELEPORT), 'x2'))
  // 2.5 is asked for as 2. The refused purchase of 3 cost nothing, so only 2 times 20 are gone.
  expect([asked(BUY).map(({ count }) => count), diamonds - held(player, 1)]).toEqual([[3, 2], 40])

  await tap(item(TELEPORT))
  await tap('OK')
  await seconds(3)
  // The kite picks the plot, so the goal is read from the server: it is the one finished plot
  // besides that of arrival.
  const landed = run().plots.find(({ index, status }) => status === DONE && index !== BORN_PLOT)!
  expect(map().getMainRoleGrid()).toEqual(cornerOf(landed.index))
  await tap('btnArrow')
  await picture('teleported')
})

test('the hurt are healed and the fallen revived, by their places in the formation', async () => {
  await explore({}, ({ health, itemBag }) => {
    const [first = 0, second = 0] = standOf(player).filter(Boolean).toReversed()
    health.set(first, 0).set(second, 9999)
    for (const each of itemBag) each.leftCount = 2
  })
  const fallen = standOf(player).findLast(Boolean)!
  const slot = zqx.CodeBase.getEvelsTeam()[0]!.teamList.findIndex((member) => member?.uid === fallen)
  await tap(item(HEAL))
  await picture('healing')
  await tap('Heal')
  await sees(inside(item(HEAL), 'x1'))
  await tap(item(HEAL))
  await tap('Heal')
  // The fallen creature doesn't count as hurt, so the second nectar is kept back and no request
  // goes out for it.
  await told('Nobody needs healing')

  await tap(item(REVIVE))
  await tap('Revive')
  await told('Choose a creature first')
  // Picks a place that isn't the fallen one's: 0, unless that is the slot itself, then 1.
  await tap(`patient${slot ? 0 : 1}`)
  await tap('Revive')
  await told('Only a fainted creature can be revived')
  await tap(`patient${slot}`)
  await picture('reviving')
  await tap('Revive')
  await seesNo('Fainted')
  // The request counts places from one in the order of standOf, which need not be the slot in the
  // team list. Healing names nobody, which reads as 0 here.
  expect(asked(USE).map(({ id, zuvoIndex }) => [id, zuvoIndex ?? 0])).toEqual([
    [HEAL, 0],
    [REVIVE, standOf(player).indexOf(fallen) + 1],
  ])
})

/**
 * The boss starts covered, so that opening its plot shows the banner; the other two can be tapped
 * at once.
 */
const MONSTERS = {
  [WEST]: { type: Type.pack, eventId: poolOf(1, 1) },
  [EAST]: { type: Type.elite, eventId: poolOf(1, ELITE) },
  [NORTH]: { type: Type.boss, eventId: poolOf(1, ELITE + 1), status: COVERED },
}

async function beatBoss() {
  await tap(plot(NORTH, 'spCover'))
  await sees('The boss appears!')
  await picture('the boss', 0.5)
  // The banner has to be gone before the boss can be tapped.
  await seesNo('The boss appears!')
  await tap(plot(NORTH, 'creature'))
  await sees('Knockout cards don’t work on a boss')
  await seesNo('Knock out')
  await tap('Fight')
  await win()
  await sees('Task complete!', 'Back to exploring in 7s')
  await picture('complete')
}

async function seeOutcome(stamp: string) {
  // The land is left for scene 10001. The curtain must be up too, or the view opened next could be
  // lost behind it.
  await until(() => zqx.SceneMgr.getCurMapId() === 10001 && !views().includes('loading_map_sys'))
  expect(views()).not.toContain('secret_map_sys')
  await open(200)
  await sees(inside(cell('lands', 0), stamp))
  await seesNo(inside(cell('lands', 0), 'btnFight'))
  await picture('played')
}

test('a monster’s team is named', async () => {
  const monster = MONSTERS[EAST]!
  // Only this monster is in the land, but its team comes from the tables, so the names are looked
  // up there as well.
  await explore({ [EAST]: monster })
  await tap(plot(EAST, 'creature'))
  await until('secret_monster_sys')
  const foes = Config('adventurelandrobot')![monster.eventId]!.monstercard
  for (const id of foes) await sees(inside('foes', Config('card')![id]!.name_en!))
  await picture('the team')
})

test('monsters are knocked out and fought; the task is announced once, and the result sums up', async () => {
  await explore(MONSTERS)
  await beatBoss()
  await seconds(7)
  await seesNo('Task complete!')
  await tap(plot(EAST, 'creature'))
  await sees('Knock out')
  await picture('an elite')
  await tap('Knock out')
  // Three monsters make a third each: with the boss and the elite beaten that is 66%, and the pack
  // makes it 100%.
  await sees('66%')
  await seconds(3)
  await tap(plot(WEST, 'creature'))
  await sees('0/1')
  await seesNo('Knock out')
  await tap('Fight')
  await win()
  await sees('100%')
  expect(views()).not.toContain('secret_challenge_sys')
  await tap('Leave')
  await sees('3/3', inside('slot2', '5500'), inside('slot4', '1500'))
  await picture('the result')
  await tap('Head home')
  await seeOutcome('Cleared')
})

test('the task’s pop-up leads home', async () => {
  await explore(MONSTERS)
  await beatBoss()
  await tap('Head home')
  await seeOutcome('Cleared')
})

test('a reload returns into the land without a banner; a fallen team can’t fight, only give up', async () => {
  await explore(undefined, ({ plots, health }) => {
    Object.assign(plots[EAST - 1]!, MONSTERS[NORTH])
    // Runs after the boss was put in, since its own entry says COVERED. Here it lies open before
    // the reload, so no banner may greet the trainer.
    for (const each of plots) each.status = each.type ? OPENED : DONE
    for (const uid of standOf(player)) health.set(uid, 0)
  })
  await relogin()
  await arrival()
  expect(views()).not.toContain('secret_boss_sys')
  await picture('all lies open')
  await tap(plot(EAST, 'creature'))
  await tap('Fight')
  // The fight is refused with a message; the way out that remains is to leave.
  await told('All your creatures need a rest')
  await tap('Leave')
  await tap('Head home')
  await seeOutcome('Given up')
})

test('a reload returns into the land though the world tells of it a little late', async () => {
  await explore()
  // The answer is made while the run still exists. After that the run is taken away, so the login
  // itself has no land to tell of and the timer brings it later.
  const curLandInfo = landOf(player, run())
  const tell = () => player.send('Adventureland.MsgCurLandInfoRsp', { curLandInfo })
  explorerOf(player).run = undefined
  const telling = setInterval(tell, 1500)
  onTestFinished(() => clearInterval(telling))
  await relogin()
  expect(zqx.SceneMgr.getCurMapId()).toBe(curLandInfo.sceneId)
})

test('after a reload the team bar shows the teams, though they come behind the land', async () => {
  await explore()
  spoil('CardTeam.MsgGetAllFormationInfoReq', 'late')
  await relogin()
  // The land has to stand before the held teams are let in, which is the order that this test is
  // about.
  await arrival()
  await answer()
  await until(() => count(inside('topBar', /^Lv\.\d+$/)) > 3)
  await tap('btnFold')
  await tap('number1')
  // The buttons count from zero and the teams from one, so number1 is team 2.
  expect(zqx.SceneMgr.getCurMap()!._selectTeam).toBe(2)
})

test('a land that was left costs points again, though its last answer came after that', async () => {
  await explore()
  slow(3)
  await tap(plot(NORTH, 'spCover'))
  // The request must be out before the trainer leaves, so that its answer arrives for a land that
  // was given up.
  await until(() => asked(OPEN).length)
  await tap('Leave')
  await tap('Head home')
  // Six seconds outlast the delay of three, so the late answer has come before the outcome is
  // read.
  await seconds(6)
  slow(0)
  await seeOutcome('Given up')
  await tap('Free x2')
  await sees('Free x1')
  await tap(inside(cell('lands', 0), 'btnFight'))
  // The pop-up names the cost again. Had the late answer brought the old run back, the land would
  // open without it.
  await sees(inside('secret_fight_pop', '6'))
})

test('after a defeat the monster is still there, and the team has fainted', async () => {
  await explore({ [EAST]: { type: Type.elite, eventId: poolOf(5, ELITE) } }, ({ health }) => {
    // With one point of health each, and a foe from a later pool, the defeat is certain enough to
    // be played out.
    for (const uid of standOf(player)) health.set(uid, 1)
  })
  await tap(plot(EAST, 'creature'))
  await tap('Fight')
  await until('Auto')
  await tap('Auto')
  await until('Defeat')
  await until(() => !views().includes('main_battle_sys'))
  await sees('0%', inside('member0', 'Fainted'))
  await tap(plot(EAST, 'creature'))
  // The monster can still be tapped and offers the knockout, so the defeat didn't take it off its
  // plot.
  await sees('Knock out')
})

test('a fight is asked for once while its battle is on the way, and again after a refusal', async () => {
  const FIGHT = 'Adventureland.MsgLandZuvoBattleReq'
  await explore(MONSTERS)
  spoil(FIGHT, 'refused')
  await tap(plot(WEST, 'creature'))
  await tap('Fight')
  await told('That isn’t possible right now')
  spoil(FIGHT, 'late')
  for (const button of ['Fight', 'Fight', 'Knock out']) {
    await tap(plot(WEST, 'creature'))
    await tap(button)
  }
  // One request was refused and one is held back; the three taps after the first held one,
  // whichever button they use, add none.
  expect(asked(FIGHT)).toHaveLength(2)
  await answer()
  await win()
  await sees('33%')
})

test('the steps of a purchase keep to the purse and the limit; a lost answer is paid once', async () => {
  await explore()
  changeRole(player, { gold: 45 })
  await closeAll()
  await tap(item(TELEPORT))
  await tap('ndMax')
  // 45 diamonds pay for two kites at 20 each, so the purse stops the amount before the limit of
  // three does.
  await sees(inside('btnBuy', '40'))
  await tap('ndAdd')
  await told(/^Not enough/)
  // The first tap goes from 2 to 1 and the second changes nothing, as one is the least that can be
  // bought.
  await tap('ndLess', { times: 2 })
  await sees(inside('btnBuy', '20'))
  spoil(BUY, 'unanswered')
  await tap('Buy')
  await reconnect()
  await sees(inside(item(TELEPORT), 'x1'))
  // 45 less 20 is 25: the purchase was made at the server before its answer was lost, and the
  // reconnect doesn't pay again.
  expect(held(player, 1)).toBe(25)
  await tap(item(TELEPORT))
  await tap('OK')
  await sees(inside(item(TELEPORT), 'x0'))
})

test('what the line lost is done once: a trap, a plot and a knockout', async () => {
  const FIGHT = 'Adventureland.MsgLandZuvoBattleReq'
  await explore({ ...MONSTERS, [SOUTH]: { type: Type.spikes, eventId: Thing.spikes } })
  spoil(EVENT, 'unanswered')
  await walkTo(cornerOf(SOUTH, 1))
  await reconnect()
  spoil(FIGHT, 'unanswered')
  await tap(plot(EAST, 'creature'))
  await tap('Knock out')
  await reconnect()
  // The land has four events here. The knockout is one of them, and the sprung trap doesn't count
  // as done.
  await sees('25%')
  // Copies the number before the plot is opened, so the check below isn't moved by the change in
  // the run itself.
  const { action } = run()
  spoil(OPEN, 'unanswered')
  await tap(plot(NORTH, 'spCover'))
  await until(() => asked(OPEN).length)
  await reconnect()
  await counter('action', action - 1)
  expect([asked(EVENT).length, asked(FIGHT).length, asked(OPEN).length]).toEqual([1, 1, 1])
  await tap(plot(WEST, 'creature'))
  await tap('Fight')
  await win()
  await sees('50%')
})

test('a bog hurts without a tip, and nectar is not wasted on a fallen team', async () => {
  await explore({ [EAST]: { type: Type.bog, eventId: Thing.bog } }, ({ health }) => {
    // With the second team fallen already, the bog leaves nobody who could take over from the
    // first.
    for (const uid of standOf(player, 2)) health.set(uid, 0)
    for (const uid of standOf(player, 1)) health.set(uid, 1)
  })
  await walkTo(cornerOf(EAST, 1))
  await sees('Fainted')
  expect(tips()).not.toContain('Ouch! You stepped into a trap')
  await tap(item(HEAL))
  await tap('Heal')
  await told('Fainted creatures have to be revived first')
  // The client holds the nectar back itself, so nothing is asked of the server and nothing is
  // spent.
  expect(asked(USE)).toEqual([])
})
