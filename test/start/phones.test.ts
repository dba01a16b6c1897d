import { expect, onTestFinished, test, vi } from 'vitest'
import { type Node, pretendHost, stage } from '#engine'
import { globals } from '../../src/global'
import { zqx } from '../../src/zqx'
import { closeAll, inClient, nodeOf, play, seconds, sees, seesNo, show, tap } from '../play'

/** A tap between the edge of the page and that of the views. */
const tapAbove = (view: string) =>
  tap(view, { off: { x: 0, y: -globals.WinSize.height / 2 - 30 }, force: true })

const heightOf = (node: Node) => {
  const { y, height } = node.worldBox
  return [Math.round(y), Math.round(y + height)]
}

test('between the bars of a tall iPhone the city is neither seen nor touched behind a view', async () => {
  const { width, height } = stage.window
  onTestFinished(() => {
    pretendHost()
    stage.resize(width, height)
  })
  await play('veteran')
  pretendHost({ system: 'iOS' })
  stage.resize(390, 844)
  await seconds(0.1)
  const walks = vi.spyOn(zqx.SceneMgr.getCurMap()!, 'didClickMap')
  await tapAbove('main_sys')
  expect(walks).toHaveBeenCalledTimes(1)

  await tap('Mail')
  await tapAbove('emal_sys')
  expect(heightOf(nodeOf('emal_sys').children[0]!)).toEqual([0, height])
  await show('common_rule_pop', { i18Id: 1000006 })
  expect(heightOf(nodeOf('maskNode'))).toEqual([0, height])
  // What has just opened beneath a finger takes no tap yet.
  await seconds(0.5)
  await tapAbove('common_rule_pop')
  await seesNo('common_rule_pop')
  expect(walks).toHaveBeenCalledTimes(1)
  await closeAll()

  // The login lies in no view, but keeps clear of the bars too.
  zqx.Game.ndLogin.active = true
  await seconds(0.1)
  const below = zqx.Game.ndLogin.find(({ name }) => name === 'txtPlateTips')!.worldBox.y
  zqx.Game.ndLogin.active = false
  expect(below).toBeGreaterThanOrEqual(64)
})

test('the touch that ends an automatic run does nothing else, and the next one counts', async () => {
  await play('new')
  await inClient(() => void Object.assign(globalThis, { OpenAutoRun: true }))
  await tap('Mail')
  await seesNo('emal_sys')
  await tap('Mail')
  await sees('emal_sys')
})
