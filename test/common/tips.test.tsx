/*
 * Drives a real view manager in a scene of its own and checks what it writes on screen as frames
 * go by. Before each test the tables are filled, the manager is opened and file loading is
 * switched off; afterwards the scene is emptied. The tests wait with loaded() for a layout, then
 * step frames by hand and read the visible rich texts, so timing is counted in frames, 60 to the
 * second.
 */
import { afterEach, beforeEach, expect, it } from 'vitest'
import { type Node, stage } from '#engine'
import type { ViewMgr } from '../../src/mgrs/view_mgr'
import { onDark } from '../../src/skin/on_dark'
import { zqx } from '../../src/zqx'
import { texts as rows, useTables } from '../core/world'
import { frames, loaded, openViews, texts } from './world'

let views: ViewMgr
const named = (name: string) => stage.scene.find((node: Node) => node.name === name)

beforeEach(() => {
  useTables({
    i18n: rows({ 1001111: 'Spent', 1001112: 'Gained', 1001634: 'Urgent: ${str0}' }),
    configvalue: {},
    item: {
      5: { name: 'Feather', quality: 2 },
      6: { name: 'Fox shard', quality: 3, type: 'CHIP', effecttype: 'CARDCHIP', effectvalue: [30, 1011] },
    },
    color: { 2: { color: '23761F' }, 3: { color: '1F66B8' } },
  })
  views = openViews()
  // This has to come after openViews(), which puts a new ResMgr in place and would write over the
  // stub.
  zqx.ResMgr.load = () => {}
})

afterEach(() => {
  stage.scene.clear()
  frames(1)
})

it('tips come one in a frame, each text once while it waits, and leave nothing', async () => {
  views.showTips()
  const unit = await loaded(() => named('main_tips_unit'))
  for (const text of ['a', 'b', 'a', 'c', 'a']) views.showTips(text)
  // All five calls were made before a frame ran, so the first 'a' was still waiting when the other
  // two came and they were dropped. The queue is a, b, c, and the fourth frame adds nothing.
  const seen = [1, 2, 3, 4].map(() => {
    frames(1)
    return texts(unit).join('')
  })
  expect(seen).toEqual(['a', 'ab', 'abc', 'abc'])
  frames(60 * 3)
  expect(named('place')).toBeUndefined()

  // hideTips() throws away 'late' before a frame could show it, but does not keep out tips that
  // are asked for afterwards.
  views.showTips('late')
  views.hideTips()
  views.showTips('again')
  frames(3)
  expect(texts(unit)).toEqual(['again'])
})

it('a list of items that comes while another is shown follows it', async () => {
  views.showGetItemTips()
  views.showGetItemTips([{ id: 5, count: 2 }])
  const strip = await loaded(() => views.getUIByName('main_reward_tips'))
  // An empty list takes no turn: after 78 frames the Fox shard follows the Feather directly.
  views.showGetItemTips([])
  views.showGetItemTips([{ id: 6, count: 1 }])
  const lines = () => texts(strip).map((text) => text.replace(/<.*?>/g, ''))
  expect(lines()).toEqual(['Gained', 'Feather', 'X2'])
  frames(60 * 1.3)
  expect(lines()).toEqual(['Gained', 'Fox shard', 'X1'])
  frames(60 * 1.3)
  expect(lines()).toEqual([])
})

it('writes the colours of a page so that they can be read on dark ground', () => {
  // One colour is on the list for dark ground, one is a name with blanks around the equals sign,
  // and one is unknown and so stays as it is.
  const markup = '<color=#23761F>enough</color> <color = red>no</color> <color=#123456>other</color>'
  expect(onDark(markup)).toBe(
    '<color=#c9f290>enough</color> <color=#ffaa9a>no</color> <color=#123456>other</color>',
  )
})

it('an urgent notice throws out the others', async () => {
  const text = await loaded(() => named('NewRichText'))
  // With txtId '0' the text in str is shown as it is; with another id it fills the gap in that
  // table text, so 'rain' becomes 'Urgent: rain'.
  const notice = (id: number | string, str: string) => ({ channel: 3, msg: { txtId: id, str: [str] } })
  views.showBroadcast({ msgList: [notice('0', 'first'), notice('0', 'second')] })
  frames(1)
  expect(texts(text)).toEqual(['first'])
  views.showBroadcast({ msgList: [notice(1001634, 'rain')] })
  frames(1)
  expect(texts(text)).toEqual(['Urgent: rain'])
  frames(60 * 10)
  expect(texts(text)).toEqual([])
})
