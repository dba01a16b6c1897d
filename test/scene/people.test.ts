import { expect, onTestFinished, test, vi } from 'vitest'
import { Animation, Label } from '#engine'
import { ENTER, LEAVE, MOVE, tellOthers } from '../../sandbox/features/map/presence'
import { CITY, MEADOWS, type Stroller, strollers } from '../../sandbox/features/map/strollers'
import { changeRole, roleOf } from '../../sandbox/features/role/role'
import { makeVeteran } from '../../sandbox/features/role/veteran'
import { outfitsOf } from '../../sandbox/features/wardrobe/outfits'
import type { Player } from '../../sandbox/player'
import { entity_mapevent } from '../../src/entity/entity_mapevent'
import { zqx } from '../../src/zqx'
import {
  another,
  answer,
  enter,
  nodeOf,
  play,
  player,
  reconnect,
  relogin,
  seconds,
  spoil,
  tap,
  told,
  until,
  walkTo,
} from '../play'

const figure = (id: number) =>
  [...zqx.SceneMgr.getCurMap()!._objects.values()].find(({ _roleData }) => _roleData?.roleId === id)
const figureOf = ({ look }: Stroller) => figure(look.roleId)
const clipOf = (id: number) =>
  figure(id)
    ?.node.find(({ name }) => name === 'ani')
    ?.getComponent(Animation)?.playing?.name

const standAside = (stroller: Stroller, away: boolean) =>
  Object.assign(stroller, { away, way: [], rest: 1000 })

test('after a break of the connection the city shows who is there now, and lives on', async () => {
  const [one, other, walker] = strollers as [Stroller, Stroller, Stroller]
  onTestFinished(() => {
    for (const stroller of [one, other]) standAside(stroller, false)
  })
  for (const stroller of [one, other, walker]) standAside(stroller, stroller === other)
  await play('veteran')
  await until(() => figureOf(one) && figureOf(walker))
  standAside(one, true)
  standAside(other, false)
  await reconnect()
  await until(() => figureOf(other) && !figureOf(one))
  walker.rest = 0
  await until(() => figureOf(walker)?._stateMachine.state === 'M')
})

test('after a break of the connection who has changed clothes meanwhile wears the new ones', async () => {
  const [stroller] = strollers as [Stroller]
  standAside(stroller, false)
  // Near enough to be drawn, wherever earlier journeys have let her walk.
  stroller.cell = [46, 58]
  await play('veteran')
  const { player: mila, ask } = another('Mila', makeVeteran)
  const { roleId, wardrobe } = roleOf(mila)
  const id = outfitsOf(mila).find((outfit) => outfit !== wardrobe)!
  roleOf(mila).scene = { id: CITY, x: 42, y: 58 }
  tellOthers(mila, ENTER)
  await until(() => clipOf(roleId) && clipOf(stroller.look.roleId))
  const [before, other] = [figure(roleId), figure(stroller.look.roleId)]
  const drawn = vi.spyOn(other!, 'playAnima')
  const worn = clipOf(roleId)
  await reconnect(() => ask('Wardrobe.MsgWardrobeDressReq', { id }))
  await until(() => clipOf(roleId) !== worn)
  expect([figure(roleId) === before, figure(stroller.look.roleId) === other]).toEqual([true, true])
  expect(drawn).not.toHaveBeenCalled()
})

test.each([
  'Wardrobe.MsgWardrobeReq',
  'Title.MsgTitleReq',
  'Role.MsgRoleDataReq',
  'Bag.MsgBagDataReq',
] as const)('the trainer looks as always though the answer to %s comes behind the city', async (request) => {
  const look = () => {
    const role = zqx.SceneMgr.getCurMap()!.mainRole!
    const clip = role.node.find(({ name }) => name === 'ani')?.getComponent(Animation)?.playing?.name
    const hasFollower = !!Reflect.get(role, 'followZuvo')?.isValid
    return [clip, role.nameTag.getComponent(Label)!.string, role.titleTag.active, hasFollower]
  }
  const wearOther = (trainer: Player) =>
    changeRole(trainer, { wardrobe: outfitsOf(trainer).find((id) => id !== roleOf(trainer).wardrobe)! })
  await play('veteran', { prepare: wearOther })
  await seconds(8)
  const before = look()
  expect(before).toEqual([expect.any(String), 'Vera', true, true])
  spoil(request, 'late')
  await relogin()
  await seconds(8)
  expect(look()).not.toEqual(before)
  await answer()
  await seconds(8)
  expect(look()).toEqual(before)
})

/** The way leads to the scene, whose files take their time. Meanwhile `happens`. */
async function enterSlowly(sceneId: number, happens: () => void) {
  const load = zqx.ResMgr.loadWebRes
  const slowly = vi.spyOn(zqx.ResMgr, 'loadWebRes').mockImplementation((...file) => {
    setTimeout(() => load.apply(zqx.ResMgr, file), 1000)
  })
  const handle = zqx.NewStore.addStateLister(
    (answer) => answer.sceneId === sceneId && happens(),
    'MsgEnterSceneRsp',
  )
  onTestFinished(() => {
    slowly.mockRestore()
    zqx.NewStore.removeStateLister(handle)
  })
  await enter(sceneId)
  await seconds(2)
}

test('who leaves, comes and walks before the map can be seen has done so on it', async () => {
  const [gone, come, walker] = strollers as [Stroller, Stroller, Stroller]
  onTestFinished(() => void standAside(come, false))
  for (const stroller of [gone, come, walker]) standAside(stroller, stroller === come)
  await play('veteran', { offCamera: true })
  await enter(MEADOWS)
  const change = (opt: number, { look: { roleId } }: Stroller, x: number) => ({
    opt,
    sceneId: CITY,
    role: { roleId, x, y: 58 },
  })
  await enterSlowly(CITY, () => {
    const list = [change(LEAVE, gone, 0), change(ENTER, come, 46), change(MOVE, walker, 50)]
    player.send('Scene.MsgRoleStateUpdate', { list })
  })
  const map = zqx.SceneMgr.getCurMap()!
  const cellOf = (stroller: Stroller) => {
    const figure = figureOf(stroller)
    return figure && map.transformPosToZQXGrid(figure.node.position)
  }
  expect([gone, come, walker].map(cellOf)).toEqual([undefined, { x: 46, y: 58 }, { x: 50, y: 58 }])
})

test('what the field holds may change before it can be seen', async () => {
  await play('veteran', { offCamera: true })
  const event = { key: 2, eventId: 1, status: 0 }
  await enterSlowly(MEADOWS, () => {
    player.send('Scene.MsgMapEventUpdate', { sceneId: MEADOWS, list: [{ ...event, key: 1 }, event] })
    player.send('Scene.MsgMapOneEventUpdate', { event: { ...event, status: 2 } })
  })
  const things = [...zqx.SceneMgr.getCurMap()!._otherObjects.values()]
  const events = things.filter((thing) => thing instanceof entity_mapevent)
  expect(events.map(({ key, node }) => [key, node.active])).toEqual([
    [1, true],
    [2, false],
  ])
})

test('a refused way out brings nobody back who has left meanwhile', async () => {
  const [one, other] = strollers as [Stroller, Stroller]
  onTestFinished(() => void standAside(one, false))
  await play('veteran')
  await until(() => figureOf(one) && figureOf(other))
  standAside(one, true)
  const { roleId } = one.look
  const gone = { opt: LEAVE, sceneId: CITY, role: { roleId, x: 0, y: 0 } }
  player.send('Scene.MsgRoleStateUpdate', { list: [gone] })
  await until(() => !figureOf(one))
  spoil('Scene.MsgEnterSceneReq', 'refused')
  await tap('Field')
  await told('That isn’t possible right now')
  await seconds(2)
  expect([!!figureOf(one), !!figureOf(other)]).toEqual([false, true])
})

test('a stranger’s name is seen neither under buttons nor over the name of who stays there', async () => {
  const [stroller] = strollers as [Stroller]
  standAside(stroller, false)
  await play('veteran')
  await until(() => figureOf(stroller))
  const figure = figureOf(stroller)!
  const map = zqx.SceneMgr.getCurMap()!
  const showsName = async (target: string, above = 0) => {
    const { x, y } = map.node.fromWorld(nodeOf(target).toWorld())
    figure.setPosition({ x, y: y + above - figure.node.height })
    await seconds(0.5)
    return figure.node.parts!.get('txtName').opacity > 0
  }
  for (const target of ['Friends', 'Nurse Annie', 'Formation', 'Pass stage 70'])
    expect([target, await showsName(target)]).toEqual([target, false])
  const belowCaption = await showsName('Codex', -3)
  expect([await showsName('Nurse Annie', 60), belowCaption]).toEqual([true, true])
})

test('who comes back to a place where nobody can stand any more walks on from where everybody arrives', async () => {
  await play('veteran')
  const [outside, wall, edge] = [
    { x: 500, y: 500 },
    { x: 3, y: 31 },
    { x: 0, y: 40 },
  ]
  for (const cell of [outside, wall, edge]) {
    await relogin({ away: () => Object.assign(roleOf(player), { scene: { id: CITY, ...cell } }) })
    await walkTo({ x: 42, y: 58 })
  }
})

test('somebody whose place the server does not know yet stands where everybody arrives, and walks', async () => {
  await play('veteran')
  const { player: mila } = another('Mila')
  const { roleId } = roleOf(mila)
  roleOf(mila).scene = { id: CITY, x: 0, y: 0 }
  tellOthers(mila, ENTER)
  await until(() => figure(roleId))
  const map = zqx.SceneMgr.getCurMap()!
  const cell = () => map.transformPosToZQXGrid(figure(roleId)!.node.position)
  expect(cell()).toEqual({ x: map.mapConf!.bornpoint[0], y: map.mapConf!.bornpoint[1] })
  roleOf(mila).scene = { id: CITY, x: 42, y: 58 }
  tellOthers(mila, MOVE)
  // A walk ends a hair short of its cell.
  await until(() => Math.hypot(cell().x - 42, cell().y - 58) <= 1)
})

test.each([40, 50, 60])('who walks up or down the column %i as far as one can is still seen', async (x) => {
  await play('veteran')
  const map = zqx.SceneMgr.getCurMap()!
  const headAt = async (y: number) => {
    map.mainRole!.setGridPos({ x, y })
    await seconds(0.5)
    const { y: feet, height } = map.mainRole!.node.worldBox
    return feet + height
  }
  expect(await headAt(map.block[x]!.indexOf(0))).toBeLessThan(nodeOf(/^Power/).worldBox.y)
  const { y, height } = nodeOf(/^Pass stage/).worldBox
  expect(await headAt(map.block[x]!.lastIndexOf(0))).toBeGreaterThan(y + height + 60)
})
