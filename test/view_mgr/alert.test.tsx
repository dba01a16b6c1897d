/*
 * Shows alerts through a view manager whose layouts load when `arrive` is called, so a test can
 * act before, during and after loading. `show` asks for an alert, lets it arrive and returns its
 * component, whose handlers the tests press directly. Parts are looked up by name at each use,
 * since an alert may have been closed and opened again. A frame runs after a press before the test
 * looks whether the alert has gone.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { Label, type Node, RichText, registerPrefab, Toggle, touches } from '#engine'
import type { AlertOptions } from '../../src/mgrs/view_mgr/alerts'
import { common_alert6_pop, layout } from '../../src/view/common/common_alert6_pop'
import { frames } from '../common/world'
import { expectError } from '../play/slips'
import { slowViews } from './world'

const ALERT = 'common_alert6_pop'
let { views, arrive }: ReturnType<typeof slowViews> = {} as never

beforeEach(() => {
  registerPrefab({ name: ALERT, layout, type: common_alert6_pop })
  ;({ views, arrive } = slowViews())
})

const part = (name: string) => views.getUIByName(ALERT)!.find((node: Node) => node.name === name)!
const alert = () => views.getUIByName(ALERT)!.getComponent(common_alert6_pop)!
const isOpen = () => views.isUIShow(ALERT)

/**
 * The component is looked up after `arrive`, as there is no view to take it from earlier.
 */
function show(options: AlertOptions): common_alert6_pop {
  views.showAlert(options)
  arrive(ALERT)
  return alert()
}

describe('an alert', () => {
  it('asks with two buttons and centred text, or tells with one', () => {
    show({ describe: 'Sell it?' })
    const seen = () =>
      ['btnSureRight', 'btnCancelLeft', 'ndCloseBtn', 'btnToggle'].map((name) => part(name).active)
    expect(seen()).toEqual([true, true, true, false])
    expect(part('rtDescribe').getComponent(RichText)).toMatchObject({
      string: 'Sell it?',
      horizontalAlign: 1,
    })
    alert().close()
    show({ describe: 'Sold', oneButton: true, sureText: 'Fine', showCloseBtn: false, describeCenter: false })
    expect(seen()).toEqual([true, false, false, false])
    expect(part('txtSure').getComponent(Label)!.string).toBe('Fine')
    expect(part('rtDescribe').getComponent(RichText)!.horizontalAlign).toBe(0)
  })

  it('scrolls a text that would push its buttons off the screen', () => {
    // The long text has 2000 characters. It moves from `rtDescribe` into `scroll`, and exactly one
    // of the two is active.
    for (const [describe, scrolls] of [
      ['short', false],
      ['long '.repeat(400), true],
    ] as const) {
      show({ describe })
      expect([part('scroll').active, part('rtDescribe').active]).toEqual([scrolls, !scrolls])
      alert().close()
    }
  })

  // The button's own callback runs before `destroyCallback`. The close button and the mask don't
  // count as a cancel.
  it.each([
    ['onBtnSureClick', ['sure', 'gone']],
    ['onBtnCancelClick', ['cancel', 'gone']],
    ['onBtnCloseClick', ['gone']],
    ['touchMask', ['gone']],
  ] as const)('closes by %s and calls back once', (press, calls) => {
    const called: string[] = []
    const view = show({
      describe: '',
      sureCallback: () => called.push('sure'),
      cancelCallback: () => called.push('cancel'),
      destroyCallback: () => called.push('gone'),
    })
    view[press]()
    // The second press falls in the same frame as the first, and must not call anything again.
    view[press]()
    frames(1)
    expect([isOpen(), called]).toEqual([false, calls])
  })

  it('stays after the confirm button where that is asked, and still answers the next question', () => {
    const [sureCallback, destroyCallback, next] = [vi.fn(), vi.fn(), vi.fn()]
    const called = () => [sureCallback, destroyCallback, next].map((call) => call.mock.calls.length)
    const view = show({ describe: '', sureNotClose: true, sureCallback, destroyCallback })
    view.onBtnSureClick()
    view.onBtnSureClick()
    expect([isOpen(), called()]).toEqual([true, [1, 0, 0]])
    // The alert is still open and takes the new question. This one has no `sureNotClose`, so the
    // next press closes it, and the first question's `destroyCallback` has run once by then.
    views.showAlert({ describe: 'next', sureCallback: next })
    view.onBtnSureClick()
    frames(1)
    expect([isOpen(), called()]).toEqual([false, [1, 1, 1]])
  })

  it('closes by itself after its time', () => {
    show({ describe: '', closeTime: 3 })
    // The text is read before the second passes, so the readings are taken at 0, 1 and 2 seconds.
    // The alert is gone after the third.
    const seen = [0, 1, 2].map(() => {
      const text = part('txtCloseTime').getComponent(Label)!.string
      frames(60)
      return text
    })
    expect(seen).toEqual(['(3s)', '(2s)', '(1s)'])
    expect(isOpen()).toBe(false)
  })

  it('tells each click on its check box', () => {
    const togCallback = vi.fn()
    show({ describe: '', togCallback, togState: true })
    const toggle = part('btnToggle').getComponent(Toggle)!
    expect([part('btnToggle').active, toggle.isChecked]).toEqual([true, true])
    frames(2)
    // `x` and `y` are a corner of the box, so half its size leads to the middle. The box starts
    // ticked, and one click clears it.
    const { x, y, width, height } = part('btnToggle').worldBox
    touches.press(x + width / 2, y + height / 2)
    touches.lift(x + width / 2, y + height / 2)
    frames(1)
    expect([toggle.isChecked, togCallback.mock.calls.length]).toEqual([false, 1])
  })

  it('shows the latest of several that were asked for while it loaded', () => {
    expectError('common_alert6_pop offline')
    views.showAlert({ describe: 'first' })
    expect(show({ describe: 'second' }).isValid).toBe(true)
    expect(part('rtDescribe').getComponent(RichText)!.string).toBe('second')
    alert().close()
    views.showAlert({ describe: 'lost' })
    // The load fails and the question with it. The next `show` must load again instead of waiting
    // for the failed one.
    arrive(ALERT, 'offline')
    show({ describe: 'third' })
    expect(part('rtDescribe').getComponent(RichText)!.string).toBe('third')
  })

  it('lies in front of the loading views where that is asked', () => {
    show({ describe: 'behind' })
    // The same alert is asked for again, and has to end under `load_view` although it was first
    // shown without `load`.
    show({ describe: 'in front', load: true })
    expect(views.isUIExit(ALERT)!.parent!.name).toBe('load_view')
  })
})
