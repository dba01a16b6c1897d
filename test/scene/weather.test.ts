/*
 * Puts the weather view on the stage, tells it weather ids as the server would, and checks the
 * nodes it shows, how they drift and what is heard. Tables, art and managers are set up before the
 * view is made, and heard collects the sound calls in their order. Tests that measure drift first
 * wait for the art to arrive.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { instantiate, type Node, stage } from '#engine'
import { layout, weather_effect_sys } from '../../src/view/weather/weather_effect_sys'
import { arrival, files } from '../anim/files'
import { useManagers } from '../core/world'
import { say } from '../store/client'
import { beginWorld, pass } from '../world/world'

const WIND = 1181
const cloud = (speed: number) => ({ path: 'cloud', scale: 50, speed, y: 100 })

let sky: Node
let heard: (number | 'silence')[]
const turn = (id: number) => say('Scene.MsgWeatherInfoRsp', { id })()
const seen = (name: string) => {
  const found: Node[] = []
  // Returning false keeps the search going through the whole tree, so all visible nodes of that
  // name are collected, not just the first.
  sky.find((node) => {
    if (node.name === name && node.activeInHierarchy) found.push(node)
    return false
  })
  return found
}

beforeEach(() => {
  beginWorld({
    weather: {
      1: { music: [WIND], cloudflutter: [cloud(10), cloud(20), cloud(30)], anime: 1 },
      2: { cloudflutter: [cloud(50)], anime: 1 },
      3: { sandflutter: [{ path: 'petals', scale: 100, speed: 1000, y: 0 }] },
    },
    animpath: { 1: { path: 'frames' } },
  })
  Object.assign(files, { 'art/weather/cloud.png': 100, 'art/weather/petals.png': 100 })
  heard = []
  useManagers({
    SoundMgr: {
      playMusicByPath: (id) => heard.push(Number(id)),
      cleanOldWeather: () => heard.push('silence'),
    },
    Game: { canTouch: vi.fn() },
  })
  sky = instantiate({ name: 'weather_effect_sys', layout, type: weather_effect_sys })
  stage.scene.addChild(sky)
})

it('a new weather replaces all of the old one', async () => {
  turn(1)
  expect(seen('cloud')).toHaveLength(3)
  turn(2)
  pass(0.2)
  expect([seen('cloud').length, seen('ndSun')[0]!.children.length]).toEqual([1, 1])
  await arrival()
  pass(0.1)
  const [only] = seen('cloud')
  const before = only!.x
  pass(2)
  // A speed of 50 over 2 seconds makes 100.
  expect(only!.x - before).toBeCloseTo(100)
})

it('nobody hears the weather where it is not seen', () => {
  turn(1)
  sky.active = false
  // splice(0) also empties the list, so the next check sees only what comes after hiding.
  expect(heard.splice(0)).toEqual(['silence', WIND, 'silence'])
  turn(2)
  turn(1)
  // Weather that changes while hidden makes no sound; the music of the latest one starts when the
  // view is shown again.
  expect(heard).toEqual([])
  sky.active = true
  expect(heard).toEqual([WIND])
})

it('what the wind carries comes again from the other side', async () => {
  turn(3)
  pass(0.2)
  await arrival()
  const [petals] = seen('sand')
  const start = petals!.x
  pass(0.8)
  expect(petals!.x).toBeGreaterThan(start)
  // At speed 1000 the petals have gone some 800 to the right by now; 0.3 seconds later they have
  // passed the edge and come in at a negative x.
  pass(0.3)
  expect(petals!.x).toBeLessThan(0)
})
