import { expect, onTestFinished, test } from 'vitest'
import { LEAVE } from '../../sandbox/features/map/presence'
import { CITY, type Stroller, strollers } from '../../sandbox/features/map/strollers'
import { zqx } from '../../src/zqx'
import { nodeOf, play, player, reconnect, seconds, spoil, tap, told, until } from '../play'

const figureOf = ({ look }: Stroller) =>
  [...zqx.SceneMgr.getCurMap()!._objects.values()].find(({ _roleData }) => _roleData?.roleId === look.roleId)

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
  expect([await showsName('Friends'), await showsName('Nurse Annie')]).toEqual([false, false])
  const belowCaption = await showsName('Codex', -3)
  expect([await showsName('Nurse Annie', 60), belowCaption]).toEqual([true, true])
})
