import { beforeEach, describe, expect, it, vi } from 'vitest'
import type { SceneMgr } from '../../src/mgrs/scene_mgr'
import type { AlertOptions } from '../../src/mgrs/view_mgr/alerts'
import { useManagers } from '../core/world'
import { expectError } from '../play/slips'
import { cellOf, pass, until, zqx } from '../world/world'
import { answer, CITY, FIELD, HARBOUR, LOST, loadFinish, logIn, standInCity, tap, wanted } from './world'

/** Where the role stands when it has arrived in another scene. */
async function arriveIn(scenes: SceneMgr, sceneId: number) {
  await until(() => scenes.getCurMapId() === sceneId && scenes.getCurMap()?.mainRole)
  const map = scenes.getCurMap()!
  return cellOf(map, map.mainRole!)
}

describe('from the city', () => {
  let scenes: SceneMgr

  beforeEach(async () => {
    scenes = await standInCity()
  })

  it('the curtain asks for the scene once it covers the map, and lifts when the map is filled', async () => {
    const entered = vi.fn()
    scenes.enterScene(HARBOUR, undefined, entered, [9, 5])
    pass(0.5)
    expect(wanted()).toEqual([CITY])
    pass(0.2)
    expect(wanted()).toEqual([CITY, HARBOUR])
    answer(HARBOUR)
    expect(await arriveIn(scenes, HARBOUR)).toEqual([5, 5])
    expect(entered).toHaveBeenCalledTimes(1)
    pass(1)
    expect(zqx.ViewMgr.getUIByName('loading_map_sys')).toBeNull()
    expect(cellOf(scenes.getCurMap()!, scenes.getCurMap()!.mainRole!)).toEqual([9, 5])
  })

  it.each([
    ['while the one before it loads', true],
    ['while the curtain lifts from the one before it', false],
  ])('a scene that is wanted %s comes too, with what was wanted there', async (_, early) => {
    const entered = vi.fn()
    const goOn = () => scenes.enterScene(FIELD, undefined, entered)
    scenes.enterScene(HARBOUR)
    pass(0.7)
    if (early) goOn()
    answer(HARBOUR)
    await arriveIn(scenes, HARBOUR)
    if (!early) goOn()
    pass(0.7)
    expect([wanted(), entered.mock.calls.length]).toEqual([[CITY, HARBOUR, FIELD], 0])
    answer(FIELD)
    await arriveIn(scenes, FIELD)
    pass(1)
    expect([zqx.ViewMgr.getUIByName('loading_map_sys'), entered.mock.calls.length]).toEqual([null, 1])
  })

  it('nothing happens when the role is there already', () => {
    const entered = vi.fn()
    scenes.enterScene(CITY, undefined, entered, [9, 5])
    pass(1)
    expect(zqx.ViewMgr.getUIByName('loading_map_sys')).toBeNull()
    expect([wanted(), entered.mock.calls]).toEqual([[CITY], []])
  })

  it('a refused entry leaves the role where it is, and its wishes are forgotten', async () => {
    scenes.bornPoint = { x: 20, y: 20 }
    scenes.enterScene(HARBOUR, undefined, undefined, [9, 5])
    pass(5.2)
    expect([scenes.getCurMapId(), zqx.ViewMgr.getUIByName('loading_map_sys')]).toEqual([CITY, null])
    answer(HARBOUR)
    await arriveIn(scenes, HARBOUR)
    pass(1)
    expect(await arriveIn(scenes, HARBOUR)).toEqual([5, 5])
  })

  it('taps and other scenes are left alone while a map loads', async () => {
    answer(HARBOUR)
    tap(scenes, 9, 9)
    answer(CITY)
    expect(await arriveIn(scenes, HARBOUR)).toEqual([5, 5])
  })

  it.each([
    ['whose files are missing', LOST, 'The map lost cannot be shown'],
    ['that no table knows', 77, 'has no js name'],
    ['of a kind without a map', 30009, 'has no js name'],
  ])('a scene %s leads back to the city', async (_, sceneId, error) => {
    expectError(error)
    scenes.bornPoint = { x: 20, y: 20 }
    answer(sceneId)
    await until(() => wanted().length === 2)
    expect(wanted()).toEqual([CITY, CITY])
    answer(CITY)
    expect(await arriveIn(scenes, CITY)).toEqual([5, 5])
  })
})

it('a player without a map asks for the city until it comes', async () => {
  expectError('The map lost cannot be shown')
  const scenes = await standInCity()
  answer(LOST)
  await until(() => wanted().length === 2)
  pass(5.2)
  answer(CITY)
  await arriveIn(scenes, CITY)
  pass(6)
  expect(wanted()).toEqual([CITY, CITY, CITY])
})

describe('at the login', () => {
  it('what belongs to it happens once, after the main screen stands', async () => {
    const popUps = vi.fn()
    const scenes = logIn()
    zqx.NewStore.addStateLister(popUps, 'AUTO_POP_PAGE_EVENT')
    scenes.enterScene(CITY)
    answer(CITY)
    await until(() => scenes.getCurMap())
    pass(0.5)
    expect([loadFinish.mock.calls.length, scenes.getCurMap()!.mainRole]).toEqual([0, undefined])
    scenes.loadMainUIEnd()
    await arriveIn(scenes, CITY)
    answer(HARBOUR)
    await arriveIn(scenes, HARBOUR)
    expect([loadFinish.mock.calls.length, popUps.mock.calls.length]).toEqual([1, 1])
  })

  it('a scene that changes under the growing main screen holds one role', async () => {
    const scenes = logIn()
    scenes.enterScene(CITY)
    answer(CITY)
    await until(() => scenes.getCurMap())
    answer(HARBOUR)
    scenes.loadMainUIEnd()
    await arriveIn(scenes, HARBOUR)
    pass(0.5)
    expect(scenes.getCurMap()!._objects.size).toBe(1)
  })

  it('a main screen that cannot be had is opened again when the player wants it', async () => {
    const again: AlertOptions[] = []
    const showUI = vi.fn()
    const scenes = logIn()
    useManagers({ ViewMgr: { ...zqx.ViewMgr, showUI, showAlert: (alert) => void again.push(alert) } })
    scenes.enterScene(CITY)
    answer(CITY)
    await until(() => scenes.getCurMap())
    zqx.NewStore.triggerDesignListener('viewFailed', 'main_sys')
    again[0]!.destroyCallback!()
    expect(showUI.mock.calls.map(([name]) => name)).toEqual(['main_sys', 'main_sys'])
  })

  it('a city that cannot be shown is asked for again only when the player wants it', async () => {
    expectError('The map lost cannot be shown')
    const again: AlertOptions[] = []
    const scenes = logIn({ map: { [CITY]: { group: 201, res: 'lost', pic: 'city', bornpoint: [5, 5] } } })
    useManagers({ ViewMgr: { ...zqx.ViewMgr, showAlert: (alert) => void again.push(alert) } })
    scenes.enterSpeScene({ id: CITY, x: 0, y: 0 })
    answer(CITY)
    await until(() => !scenes.isLoading)
    pass(6)
    expect(wanted()).toEqual([CITY])
    again[0]!.destroyCallback!()
    expect(wanted()).toEqual([CITY, CITY])
  })
})
