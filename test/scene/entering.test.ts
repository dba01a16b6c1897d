import { beforeEach, describe, expect, it, vi } from 'vitest'
import type { SceneMgr } from '../../src/mgrs/scene_mgr'
import type { AlertOptions } from '../../src/mgrs/view_mgr/alerts'
import { useManagers } from '../core/world'
import { expectError } from '../play/slips'
import { asked, cellOf, pass, until, zqx } from '../world/world'
import {
  answer,
  CITY,
  curtain,
  FIELD,
  HARBOUR,
  LOST,
  loadFinish,
  logIn,
  refuse,
  standInCity,
  tap,
  wanted,
} from './world'

const SHOP = 1
const wait = () => pass(5)

/** Where the role stands when it has arrived in another scene. */
async function arriveIn(scenes: SceneMgr, sceneId: number) {
  await until(() => scenes.getCurMapId() === sceneId && scenes.getCurMap()?.mainRole)
  const map = scenes.getCurMap()!
  return cellOf(map, map.mainRole!)
}

describe('from the city', () => {
  let scenes: SceneMgr

  beforeEach(async () => {
    scenes = await standInCity({
      npc: { [SHOP]: { id: SHOP, type: 1, map: 201, fakepoint: [9, 5], buttonsort: 71 } },
    })
  })

  it('the curtain asks for the scene once it covers the map, and lifts when the map is filled', async () => {
    const entered = vi.fn()
    scenes.enterScene(HARBOUR, { entered, cell: [9, 5] })
    pass(0.5)
    expect(wanted()).toEqual([CITY])
    pass(0.2)
    expect(wanted()).toEqual([CITY, HARBOUR])
    answer(HARBOUR)
    expect(await arriveIn(scenes, HARBOUR)).toEqual([5, 5])
    expect(entered).toHaveBeenCalledTimes(1)
    pass(1)
    expect(curtain()).toBeNull()
    expect(cellOf(scenes.getCurMap()!, scenes.getCurMap()!.mainRole!)).toEqual([9, 5])
  })

  it('a scene that is wanted while the curtain lifts comes too', async () => {
    scenes.enterScene(HARBOUR)
    pass(0.7)
    answer(HARBOUR)
    await arriveIn(scenes, HARBOUR)
    scenes.enterScene(FIELD)
    pass(0.7)
    expect(wanted()).toEqual([CITY, HARBOUR, FIELD])
    answer(FIELD)
    await arriveIn(scenes, FIELD)
    pass(1)
    expect(curtain()).toBeNull()
  })

  it('nothing happens when the role is there already', () => {
    const entered = vi.fn()
    scenes.enterScene(CITY, { entered, cell: [9, 5] })
    pass(1)
    expect(curtain()).toBeNull()
    expect([wanted(), entered.mock.calls]).toEqual([[CITY], []])
  })

  it.each([
    ['kept while the answer is late', true],
    ['forgotten after a refusal', false],
  ])('what was wanted in a scene is %s; the map comes all the same', async (_, late) => {
    const entered = vi.fn()
    scenes.enterScene(HARBOUR, { entered, born: { x: 20, y: 20 }, cell: [20, 25] })
    pass(0.7)
    if (!late) refuse()
    pass(4.5)
    expect([scenes.getCurMapId(), curtain()]).toEqual([CITY, null])
    answer(HARBOUR)
    expect(await arriveIn(scenes, HARBOUR)).toEqual(late ? [20, 20] : [5, 5])
    pass(2)
    expect(await arriveIn(scenes, HARBOUR)).toEqual(late ? [20, 25] : [5, 5])
    expect([entered.mock.calls.length, curtain()]).toEqual([Number(late), null])
  })

  it('the curtain covers the map until its files have come, also when the answer was late', async () => {
    scenes.enterScene(HARBOUR)
    pass(7)
    expect(curtain()).toBeNull()
    answer(HARBOUR)
    pass(20)
    expect([scenes.hasMap, curtain()!.child('ndBg')!.opacity]).toEqual([false, 255])
    await arriveIn(scenes, HARBOUR)
    pass(1)
    expect(curtain()).toBeNull()
  })

  const [harbour, field, home] = [HARBOUR, FIELD, CITY].map((sceneId) => ({
    want() {
      scenes.enterScene(sceneId, { entered: () => came.push(sceneId) })
      pass(0.7)
    },
    told: () => answer(sceneId),
  })) as [Step, Step, Step]
  type Step = { want(): void; told(): void }
  const came: number[] = []

  it.each<[what: string, steps: (() => void)[], there: number, called: number[]]>([
    ['two wishes, answered in turn', [harbour.want, field.want, harbour.told, field.told], FIELD, [FIELD]],
    [
      'a wish while the map before it loads',
      [harbour.want, harbour.told, field.want, field.told],
      FIELD,
      [FIELD],
    ],
    ['the last wish refused', [harbour.want, field.want, harbour.told, refuse], HARBOUR, []],
    ['a wish to stay after all', [harbour.want, home.want, harbour.told, home.told], CITY, [CITY]],
    [
      'a wish that is repeated',
      [harbour.want, wait, harbour.want, harbour.told, harbour.told],
      HARBOUR,
      [HARBOUR],
    ],
    ['an answer that nobody asked for', [harbour.told, field.told], FIELD, []],
    ['back to the old map while another loads', [harbour.told, home.told], CITY, []],
    ['news of the old map before the refusal', [harbour.want, home.told, refuse], CITY, []],
    ['everything refused', [harbour.want, refuse, field.want, refuse], CITY, []],
  ])('%s: the trainer is where the server has them', async (_, steps, there, called) => {
    came.length = 0
    for (const step of steps) step()
    await arriveIn(scenes, there)
    pass(1)
    await arriveIn(scenes, there)
    expect([came, curtain(), scenes.isIn(there)]).toEqual([called, null, true])
    tap(scenes, 9, 9)
    pass(2.6)
    expect(await arriveIn(scenes, there)).toEqual([9, 9])
  })

  it('a walk to somebody here takes back the wish to leave', async () => {
    scenes.enterScene(HARBOUR)
    pass(5.2)
    scenes.selectNPC(SHOP)
    pass(0.2)
    answer(HARBOUR)
    answer(CITY)
    pass(2)
    expect([wanted(), scenes.getCurMapId(), asked.ways]).toEqual([
      [CITY, HARBOUR, CITY],
      CITY,
      [[71, undefined]],
    ])
  })

  it('a request that was lost with the line is sent again, and what was wanted there stays', async () => {
    scenes.enterScene(HARBOUR, { cell: [9, 5] })
    pass(3)
    zqx.Net.requests.lose()
    zqx.NewStore.triggerDesignListener('NetReconnected')
    answer(CITY)
    expect(wanted()).toEqual([CITY, HARBOUR, HARBOUR])
    answer(HARBOUR)
    await arriveIn(scenes, HARBOUR)
    pass(2)
    expect(await arriveIn(scenes, HARBOUR)).toEqual([9, 5])
  })

  it.each([
    ['whose files are missing', LOST, 'The map lost cannot be shown'],
    ['that no table knows', 77, 'has no js name'],
    ['of a kind without a map', 30009, 'has no js name'],
  ])('a scene %s leads back to the city', async (_, sceneId, error) => {
    expectError(error)
    scenes.enterScene(sceneId, { born: { x: 20, y: 20 } })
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
  refuse()
  pass(2.1)
  expect([wanted().length, curtain()?.child('ndBg')?.opacity]).toEqual([3, 255])
  pass(10.1)
  answer(CITY)
  await arriveIn(scenes, CITY)
  pass(12)
  expect(wanted()).toEqual([CITY, CITY, CITY, CITY])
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
