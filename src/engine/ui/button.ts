import type { Build } from '../build/build'
import { defineElement, type NodeProps, nodeRecord } from '../build/elements'
import { registerKind } from '../build/kinds'
import { type Color, mixColors } from '../color'
import { over } from '../motion/actions'
import { actions, type Running } from '../motion/player'
import { Sprite, SpriteState } from '../picture/sprite'
import type { SpriteFrame } from '../picture/sprite-frame'
import type { Node } from '../scene/node'
import type { Finger, FingerEvent } from '../touch/finger'
import { hits } from '../touch/hit'
import { TouchTarget } from '../touch/touch-target'
import {
  type Click,
  type ClickHandler,
  type ClickRecord,
  callHandlers,
  clickRecords,
  describeClicks,
  readClicks,
} from './click'
import { pick } from './settings'

declare module '../scene/node' {
  interface NodeEvents {
    click: [button: Button]
  }
}

/** How a button shows that it is pressed. */
export const Transition = { none: 0, color: 1, sprite: 2, scale: 3 } as const

type Look = 'normal' | 'pressed' | 'disabled'

/** Calls its handlers when a finger is lifted on it. Without handlers it keeps touches from what lies beneath. */
export class Button extends TouchTarget {
  clickEvents: ClickHandler[] = []
  transition: number = Transition.none
  normalColor: Color = 0xffffff
  pressedColor: Color = 0xebebeb
  disabledColor: Color = 0x7f7f7f
  /** With the sprite transition; what is missing looks as normal. */
  normalSprite: SpriteFrame | null = null
  pressedSprite: SpriteFrame | null = null
  disabledSprite: SpriteFrame | null = null
  /** Seconds from one look to another. */
  duration = 0.1
  /** How much bigger it is while pressed, with the scale transition. */
  zoomScale = 1.2
  /** The node that shows the state; its own unless set. */
  target: Node | undefined
  /** A finger is on it. A handler that clears it ends the click there. */
  pressed = false

  #interactable = true
  #autoGrey = false
  #finger: Finger | undefined
  #look: Look = 'normal'
  #grey = false
  #change: Running | undefined

  get interactable(): boolean {
    return this.#interactable
  }
  set interactable(interactable: boolean) {
    this.#interactable = interactable
    this.updateState()
  }

  /** Its pictures are grey while it is not interactable. */
  get autoGrey(): boolean {
    return this.#autoGrey
  }
  set autoGrey(autoGrey: boolean) {
    this.#autoGrey = autoGrey
    this.updateState()
  }

  override onDisable(): void {
    super.onDisable()
    this.#release(0)
  }

  override onTouchStart({ finger }: FingerEvent): void {
    if (finger.control && this.node.holds(finger.control.node)) return
    finger.control = this
    this.#finger = finger
    this.#press(true)
  }

  override onTouchMove({ finger }: FingerEvent): void {
    if (finger === this.#finger) this.#press(hits(this.node, finger.point))
  }

  override onTouchEnd(event: FingerEvent): void {
    if (event.finger !== this.#finger) return
    event.stop()
    this.pressed = this.interactable
    if (this.pressed) this.click(event)
    this.#release()
  }

  override onTouchCancel({ finger }: FingerEvent): void {
    if (finger === this.#finger) this.#release()
  }

  /** What a tap does. */
  protected click(event: FingerEvent): void {
    callHandlers(this.clickEvents, event)
    if (this.pressed) this.node.emit('click', this)
  }

  /** Shows whether it is pressed or not interactable. */
  updateState(seconds = this.duration): void {
    const node = this.target ?? this.node
    const grey = this.autoGrey && !this.interactable
    if (grey !== this.#grey) paintGrey(node, grey)
    this.#grey = grey
    const look = !this.interactable ? 'disabled' : this.pressed ? 'pressed' : 'normal'
    if (look === this.#look) return
    this.#look = look
    if (this.transition === Transition.color) {
      const from = node.color
      const to = this[`${look}Color`]
      this.#show(node, seconds, (share) => {
        node.color = mixColors(from, to, share)
      })
    } else if (this.transition === Transition.sprite) {
      const sprite = node.getComponent(Sprite)
      if (sprite) this.#showSprite(sprite, look)
    } else if (this.transition === Transition.scale) {
      const from = node._zoom
      const to = look === 'pressed' ? this.zoomScale : 1
      const { scaleX, scaleY } = node
      this.#show(node, seconds, (share) => {
        const zoom = from + (to - from) * share
        node._zoom = zoom
        node.setScale((scaleX / from) * zoom, (scaleY / from) * zoom)
      })
    }
  }

  #showSprite(sprite: Sprite, look: Look): void {
    this.normalSprite ??= sprite.spriteFrame
    sprite.spriteFrame = this[`${look}Sprite`] ?? this.normalSprite
  }

  #press(on: boolean): void {
    this.pressed = on && this.interactable
    this.updateState()
  }

  #release(seconds?: number): void {
    this.#finger = undefined
    this.pressed = false
    this.updateState(seconds)
  }

  #show(node: Node, seconds: number, change: (share: number) => void): void {
    if (this.#change) actions.stop(this.#change)
    if (seconds > 0)
      this.#change = actions.play(
        node,
        over(seconds, () => change),
      )
    else change(1)
  }
}

function paintGrey(node: Node, grey: boolean): void {
  node.getComponent(Sprite)?.setState(grey ? SpriteState.grey : SpriteState.normal)
  for (const child of node.children) paintGrey(child, grey)
}

const FIELDS = [
  'transition',
  'normalColor',
  'pressedColor',
  'disabledColor',
  'normalSprite',
  'pressedSprite',
  'disabledSprite',
  'duration',
  'zoomScale',
  'autoGrey',
  'interactable',
] as const

export interface ButtonRecord extends Partial<Pick<Button, (typeof FIELDS)[number]>> {
  ps?: readonly ClickRecord[]
  target?: Node | undefined
}

export interface ButtonProps extends NodeProps, Omit<ButtonRecord, 'ps'> {
  /** A method of the layout's class, alone or with the text that it gets. */
  click?: Click
}

declare module '../build/record' {
  interface ComponentRecords {
    button: ButtonRecord
  }
}
declare module '../build/elements' {
  interface Elements {
    button: ButtonProps
  }
}

/** How a button is filled and described; a button of the game's own starts from it. */
export const buttonKind = {
  type: Button,
  fill(button: Button, record: ButtonRecord, build: Build) {
    Object.assign(button, { transition: Transition.scale }, pick(record, FIELDS))
    button.target = build.resolve(record.target) as Node | undefined
    build.later(() => {
      button.clickEvents = readClicks(record.ps ?? [], button.node, build)
    })
  },
  describe: (button: Button): ButtonRecord => ({
    ...pick(button, FIELDS),
    ps: describeClicks(button.clickEvents),
    target: button.target,
  }),
}
registerKind('button', buttonKind)

/** The record of a button from an element's props. */
export function buttonRecord({ click, ...props }: ButtonProps): ButtonRecord {
  return { ...pick(props, FIELDS), ps: clickRecords(click), target: props.target }
}

defineElement('button', (props) => nodeRecord(props, { type: 'button', ...buttonRecord(props) }))
