/*
 * Checks buttons and toggles by touching them and reading what came of it, for the most part
 * through the script `shop_sys`. `open` puts a layout on the stage with that script on its root,
 * the layout names one of its methods in `click`, and a tap at 300, 300 followed by a frame leads
 * to the call. The methods write into `heard`, which `told` empties and returns, so a test
 * compares what came since its last look.
 */
import { afterEach, describe, expect, it, vi } from 'vitest'
import {
  Button,
  Component,
  copyNode,
  type FingerEvent,
  faults,
  instantiate,
  loop,
  Node,
  type NodeRecord,
  ref,
  registerClass,
  stage,
  Toggle,
  Transition,
  touches,
} from '#engine'

const heard: string[] = []

function told(): string[] {
  return heard.splice(0)
}

class shop_sys extends Component {
  clickTab(event: FingerEvent, custom?: string) {
    heard.push(`tab ${custom} on ${event.node.name}`)
  }
  clickTick() {
    heard.push(`tick ${this.part('tick', Toggle).isChecked}`)
  }
}
// A description further down names the script by a string, which finds the class through this
// registration.
registerClass(shop_sys)

function open(layout: NodeRecord): Node {
  const root = instantiate({ name: 'shop_sys', layout, type: shop_sys })
  root.setPosition(300, 300)
  stage.scene.addChild(root)
  return root
}

function tap(x = 300, y = 300): void {
  touches.press(x, y)
  touches.lift(x, y)
  loop.step()
}

afterEach(() => {
  stage.scene.clear()
  loop.step()
  told()
})

describe('a button', () => {
  it('calls the methods that its layout names, with the text that stands there', () => {
    const root = open(<button name="btn" width={100} height={100} click={['clickTab', '2:3']} />)
    tap()
    expect(told()).toEqual(['tab 2:3 on shop_sys'])
    const copy = copyNode(root)
    // With the first tree gone, the answer has to come from the script of the copy.
    root.destroy()
    stage.scene.addChild(copy)
    copy.setPosition(500, 300)
    tap(500)
    expect(told()).toEqual(['tab 2:3 on shop_sys'])
  })

  it('reads handlers as descriptions write them', () => {
    const root = instantiate({
      name: 'described',
      layout: {
        name: 'described',
        coms: [{ type: 'script', js: 'shop_sys' }],
        childs: [
          {
            name: 'btn',
            size: { w: 100, h: 100 },
            coms: [{ type: 'button', ps: [{ nd: 'described', js: 'view/shop_sys', call: 'clickTab:7' }] }],
          },
        ],
      },
    })
    stage.scene.addChild(root)
    // `call` is split at the colon into the method and its text, and the class is found by the
    // last part of `view/shop_sys`. The root was not moved, so the button lies at 0, 0.
    tap(0, 0)
    expect(told()).toEqual(['tab 7 on btn'])
  })

  it('names a handler that does not exist when its layout is built, and does nothing when tapped', () => {
    const report = vi.spyOn(faults, 'report').mockImplementation(() => {})
    open(<button name="btn" width={100} height={100} click="clickNothing" />)
    expect(report.mock.calls[0]![0]).toBe('shop_sys: "btn" calls "clickNothing", which does not exist')
    tap()
    // The one report is from building; the tap adds none.
    expect(report).toHaveBeenCalledOnce()
    report.mockRestore()
  })

  it('keeps a tap from the buttons and the map around it, but not a drag', () => {
    const root = open(
      <button width={300} height={300} click={['clickTab', 'outer']}>
        <button name="inner" width={100} height={100} click={['clickTab', 'inner']} />
      </button>,
    )
    for (const type of ['touch-move', 'touch-end', 'touch-cancel'] as const) {
      root.on(type, () => heard.push(type))
    }
    tap()
    // Neither the outer handler nor the `touch-end` listener on the root hears of the tap. The
    // drag that follows ends at 500, 500, outside both buttons, and of that the root does hear the
    // move and the cancel.
    expect(told()).toEqual(['tab inner on inner'])
    touches.press(300, 300)
    touches.move(500, 500)
    touches.lift(500, 500)
    loop.step()
    expect(told()).toEqual(['touch-move', 'touch-cancel'])
  })

  it('is tapped when the finger comes back before it is lifted, not when a list took the touch', () => {
    const root = open(<button width={100} height={100} click="clickTab" />)
    const button = root.getComponent(Button)!
    const pressed: boolean[] = []
    const go = (x: number) => {
      touches.move(x, 300)
      loop.step()
      pressed.push(button.pressed)
    }
    touches.press(300, 300)
    // The button reaches from 250 to 350, so 400 is off it and releases it, and 310 presses it
    // again.
    for (const x of [310, 400, 310]) go(x)
    touches.lift(310, 300)
    loop.step()
    expect(pressed).toEqual([true, false, true])
    expect(told()).toHaveLength(1)

    const list = new Node('list')
    stage.scene.addChild(list)
    list.addChild(root)
    list.on('capture touch-move', (event) => event.finger.cancelBelow(list))
    touches.press(300, 300)
    go(310)
    // A second move, inside the button but after the simulated cancel, must not press it again.
    go(312)
    touches.lift(312, 300)
    loop.step()
    expect(pressed.slice(3)).toEqual([false, false])
    expect(told()).toEqual([])
  })

  it('blocks, but is not tapped, while it is not interactable or its handler is gone', () => {
    const below = new Node('below')
    below.size = { width: 900, height: 900 }
    below.on('touch-start', () => heard.push('below'))
    stage.scene.addChild(below)
    const root = open(<button width={100} height={100} click="clickTab" interactable={false} />)
    tap()
    root.getComponent(Button)!.interactable = true
    // The button is interactable again, but the script it would call is gone. The touch is still
    // kept from the node below, which covers 300, 300 as well.
    root.getComponent(shop_sys)!.destroy()
    tap()
    expect(told()).toEqual([])
  })

  it('lets a subclass answer the click itself and says "click" only once', () => {
    class Throttled extends Button {
      override onLoad() {
        // The button is its own handler, and that handler emits `click`; the single entry in the
        // log shows that the button does not emit it a second time.
        this.clickEvents = [{ component: this, handler: 'onBtnClick' }]
      }
      onBtnClick() {
        this.node.emit('click', this)
        this.pressed = false
      }
    }
    const node = new Node('btn')
    node.setSize(100, 100)
    node.addComponent(Throttled)
    node.on('click', (button) => heard.push(button.constructor.name))
    stage.scene.addChild(node)
    tap(0, 0)
    expect(told()).toEqual(['Throttled'])
  })

  it('shrinks under the finger, can still be lifted at its edge, and is itself again afterwards', () => {
    const root = open(
      <button width={100} height={100} scale={[-1, 1]} zoomScale={0.5} duration={0.1} click="clickTab" />,
    )
    touches.press(300, 300)
    for (let i = 0; i < 7; i++) loop.step()
    expect([root.scaleX, root.scaleY]).toEqual([-0.5, 0.5])
    // Shrunk to half, the button reaches to 325, but 348 still counts as a hit, since its full
    // size reaches to 350.
    touches.lift(348, 300)
    loop.step()
    expect(told()).toHaveLength(1)
    expect(root.scaleY).toBeGreaterThan(0.5)
    for (let i = 0; i < 7; i++) loop.step()
    expect([root.scaleX, root.scaleY]).toEqual([-1, 1])
    touches.press(300, 300)
    loop.step()
    // Hidden while pressed, the button has its scale back at once, without another frame and with
    // the mirroring kept.
    root.active = false
    expect([root.scaleX, root.scaleY]).toEqual([-1, 1])
  })

  it('changes colour on the node that shows it', () => {
    const root = open(
      <button
        width={100}
        height={100}
        transition={Transition.color}
        pressedColor={0x804020}
        disabledColor={0x101010}
        duration={0}
        target={ref('face')}
      >
        <node name="face" />
      </button>,
    )
    const colors: number[] = []
    const see = () => colors.push(root.child('face')!.color)
    touches.press(300, 300)
    loop.step()
    see()
    touches.lift(300, 300)
    loop.step()
    see()
    root.getComponent(Button)!.interactable = false
    // Read without a frame in between: the disabled colour is there as soon as the property is
    // set.
    see()
    expect(colors).toEqual([0x804020, 0xffffff, 0x101010])
  })
})

it('a toggle switches before its handlers hear of it, and code that sets it calls nobody', () => {
  const root = open(
    <node>
      <toggle name="tick" width={100} height={100} click="clickTick" checkMark={ref('mark')}>
        <node name="mark" />
      </toggle>
    </node>,
  )
  const toggle = root.child('tick')!.getComponent(Toggle)!
  const mark = toggle.node.child('mark')!
  expect(mark.active).toBe(false)
  tap()
  toggle.isChecked = false
  toggle.isChecked = true
  expect(mark.active).toBe(true)
  tap()
  // Had the handler run before the switch, the first entry would be `tick false`. The two settings
  // by code leave no entry.
  expect(told()).toEqual(['tick true', 'tick false'])
})
