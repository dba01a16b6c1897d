/*
 * Checks how item strips and broadcast notices queue what they are told. The item test holds back
 * the layout until `arrive`, to see what gathers meanwhile. The notice tests let frames pass and
 * read the text of the one bar.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { type Node, RichText, registerPrefab, stage } from '#engine'
import type { ItemCount } from '../../src/mgrs/view_mgr/tips'
import { view_base } from '../../src/view/view_base'
import { frames, loaded } from '../common/world'
import { useTables } from '../core/world'
import { slowViews } from './world'

let { views, arrive }: ReturnType<typeof slowViews> = {} as never

beforeEach(() => {
  ;({ views, arrive } = slowViews())
  useTables({ i18n: {}, configvalue: {} })
})

it('items for a strip that is still loading come with the first ones', () => {
  const shown = vi.fn()
  // Records both ways in which items reach the strip: `initData` at its opening and `setData`
  // while it is open.
  class main_consume_tips extends view_base {
    override initData({ itemList }: { itemList: ItemCount[] }): void {
      shown(itemList)
    }
    setData = shown
  }
  registerPrefab({ name: 'main_consume_tips', layout: <node />, type: main_consume_tips })
  const [coins, feathers, eggs] = [2, 3, 6022].map((id) => ({ id, count: 1 }))
  views.showConsumeItemTips([coins!], true)
  views.showConsumeItemTips([feathers!])
  arrive('main_consume_tips')
  views.showConsumeItemTips([eggs!])
  // The store has told of the coins.
  views.showConsumeItemTips([coins!])
  // Coins and feathers arrive as one list, and eggs follow alone. The second call for coins adds
  // nothing, as the first was made with `true`.
  expect(shown.mock.calls).toEqual([[[coins, feathers]], [[eggs]]])
})

it('a notice that comes after the others were dropped follows the one on show', async () => {
  const text = await loaded(() => stage.scene.find(({ name }: Node) => name === 'NewRichText'))
  const notice = (str: string) => ({ channel: 3, msg: { txtId: '0', str: [str] } })
  views.showBroadcast({ msgList: [notice('first'), notice('dropped')] })
  // Drops what is waiting but leaves the notice on show.
  views.cleanAllBroadcast()
  views.showBroadcast({ msgList: [notice('next')] })
  const seen = [0, 1, 2].map((i) => {
    // Reads after one frame, then twice after 9.5 seconds more, by which time the notice before
    // has run out.
    frames(i ? 60 * 9.5 : 1)
    return text.activeInHierarchy && text.getComponent(RichText)!.string
  })
  expect(seen).toEqual(['first', 'next', false])
})

it('notices run on unseen while the bar is hidden by force', async () => {
  const text = await loaded(() => stage.scene.find(({ name }: Node) => name === 'NewRichText'))
  const bar = stage.scene.find(({ name }) => name === 'broadcast_unit')!
  views.forceHideAllBroadcast()
  views.showBroadcast({
    msgList: ['first', 'next'].map((str) => ({ channel: 3, msg: { txtId: '0', str: [str] } })),
  })
  views.setConvoyInfo(views.getCurShowBroadcast()!)
  expect(views.getAllConvoyInfo(['0']).map(({ str }) => str)).toEqual([['next']])
  frames(60 * 9.5)
  // The text has moved on to the second notice although the bar's opacity is 0.
  expect([bar.opacity, text.getComponent(RichText)!.string]).toEqual([0, 'next'])
  views.cancleForceHideBroadcast()
  expect(bar.opacity).toBe(255)
})
