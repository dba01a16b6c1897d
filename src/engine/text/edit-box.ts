import { defineElement, nodeRecord } from '../build/elements'
import { registerKind } from '../build/kinds'
import type { ColorRecord } from '../build/record'
import { type Color, type ColorLike, colorParts, toColor } from '../color'
import { loop } from '../scene/loop'
import type { Node } from '../scene/node'
import { stage } from '../scene/stage'
import type { FingerEvent, TouchHearer } from '../touch/finger'
import { hearTouches } from '../touch/touch-target'
import {
  type Click,
  type ClickHandler,
  type ClickRecord,
  callHandlers,
  clickRecords,
  describeClicks,
  readClicks,
} from '../ui/click'
import { settings } from '../ui/settings'
import { type Fit, HorizontalAlign, Lettering, VerticalAlign } from './lettering'
import { breakLines, cutLines } from './lines'
import { openPageInput, type PageInput, showOnPage } from './page-input'
import { fontOf, rimRecords, type TextProps, type TextRecord, textRecord } from './records'
import type { Writing } from './writing'

declare module '../scene/stage' {
  interface StageEvents {
    /** The player begins to type, has ended, or has pressed the return key. */
    'typing-began': [box: EditBox]
    'typing-ended': [box: EditBox]
    'typing-returned': [box: EditBox]
  }
}

/** The keyboards that a phone can open. */
const KEYBOARDS = ['text', 'email', 'numeric', 'tel', 'url', 'decimal'] as const
/** What its return key can say. */
const RETURN_KEYS = ['done', 'send', 'search', 'go', 'next'] as const

interface EditBoxSettings {
  /** Stands there while the text is empty. */
  placeholder: string
  placeholderColor: Color
  /** Letters that the player can type. */
  maxLength: number
  password: boolean
  /** The text is broken into lines, and the return key begins another. */
  multiline: boolean
  keyboard: (typeof KEYBOARDS)[number]
  returnKey: (typeof RETURN_KEYS)[number]
  /** The tab key leads through the boxes in rising order, past those below 0. */
  tabIndex: number
  /** The page shows the text also while nobody types, so nothing on the stage covers it. */
  stayOnTop: boolean
}

const DEFAULTS: EditBoxSettings = {
  placeholder: '',
  placeholderColor: 0x7f7f7f,
  maxLength: 20,
  password: false,
  multiline: false,
  keyboard: 'text',
  returnKey: 'done',
  tabIndex: 0,
  stayOnTop: false,
}

/** The box that the player types into. */
let typing: EditBox | undefined
/** The boxes on the stage, in the order in which they came. */
const onStage = new Set<EditBox>()

export interface EditBox extends EditBoxSettings {}

/** A text that the player can change. Writing it from code calls no handler. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: `settings` makes these fields
export class EditBox extends Lettering implements TouchHearer {
  /** The text is only a proposal: who begins to type replaces it. */
  isProposal = false
  /** Called with the new text whenever the player changed it. */
  changed: ClickHandler[] = []
  /** Called with the box when the player has ended typing. */
  ended: ClickHandler[] = []
  /** Called with the box at the return key. */
  returned: ClickHandler[] = []

  #input: PageInput | undefined
  #onTop: PageInput | undefined

  /** The player types no more, unless into a box within this node. */
  static leaveFor(node: Node): void {
    if (typing && !node.holds(typing.node)) typing.blur()
  }

  get isFocused(): boolean {
    return typing === this
  }

  /** The player types here from now on. */
  focus(): void {
    if (this.isFocused || !this.enabledInHierarchy) return
    typing?.blur()
    typing = this
    this.#input = openPageInput(this)
    this.refit()
    stage.emit('typing-began', this)
  }

  blur(): void {
    if (!this.isFocused) return
    typing = undefined
    this.#input?.close()
    this.#input = undefined
    this.refit()
    callHandlers(this.ended, this)
    // Who hears it may move the views, though not beneath the finger that ended the typing.
    loop.afterDraw(() => typing || stage.emit('typing-ended', this))
  }

  /** The player has changed the text to this one. */
  type(text: string): void {
    const kept = [...text].slice(0, this.maxLength).join('')
    const news = kept !== this.string
    if (news) this.isProposal = false
    this.string = kept
    this.#input?.write(kept)
    if (news) callHandlers(this.changed, kept)
  }

  /** The player has pressed the return key. */
  pressReturn(): void {
    callHandlers(this.returned, this)
    stage.emit('typing-returned', this)
    this.blur()
  }

  /** The player has pressed the tab key: on to the next box of the same view, or back. */
  pressTab(back = false): void {
    const boxes = [...onStage]
      .filter((box) => box === this || (box.tabIndex >= 0 && box.node.layoutParts === this.node.layoutParts))
      .sort((a, b) => a.tabIndex - b.tabIndex)
    boxes.at((boxes.indexOf(this) + (back ? -1 : 1)) % boxes.length)?.focus()
  }

  override onEnable(): void {
    hearTouches(this.node, this, true)
    onStage.add(this)
    this.#keepOnTop()
  }
  override onDisable(): void {
    hearTouches(this.node, this, false)
    onStage.delete(this)
    this.#keepOnTop()
    this.blur()
  }

  hear({ finger, type, phase }: FingerEvent): void {
    if (phase !== 'target') return
    if (type === 'touch-start') finger.control ??= this
    else if (type === 'touch-end' && finger.control === this) this.focus()
  }

  override refit(): void {
    super.refit()
    this.#input?.write(this.string)
    this.#keepOnTop()
  }

  #keepOnTop(): void {
    if (this.stayOnTop && onStage.has(this) && !this.isFocused) {
      this.#onTop ??= showOnPage(this)
      this.#onTop?.write(this.string)
    } else {
      this.#onTop?.close()
      this.#onTop = undefined
    }
  }

  /** While the player types, the page's input shows the text. */
  override paint(): Writing[] {
    return this.#input || this.#onTop ? [] : super.paint()
  }

  protected override fit(): Fit {
    const { node, font, string, lineHeight, multiline } = this
    const { width, height } = node
    const text = this.password ? '•'.repeat(string.length) : string
    const run = text ? { text } : { text: this.placeholder, color: this.placeholderColor }
    const rows = multiline ? Math.max(1, Math.floor(height / lineHeight)) : 1
    const lines = breakLines([run], font, width)
    const shown = lines.length > rows ? cutLines(lines, rows, run, font, width) : lines
    return { lines: shown, font, width, height, free: false }
  }
}

settings(EditBox, DEFAULTS, (box) => box.refit())

declare module '../build/record' {
  interface ComponentRecords {
    editbox: EditBoxRecord
  }
}

interface EditBoxRecord extends TextRecord {
  /** Vertical alignment. */
  v?: number
  ml?: number
  p?: string
  /** Colours of the text and the placeholder. */
  fc?: ColorRecord
  pfc?: ColorRecord
  /** Place in KEYBOARDS and in RETURN_KEYS. */
  im?: number
  krt?: number
  /** 0: a password. */
  if?: number
  multiline?: boolean
  /** Tab index, and stay on top. */
  ti?: number
  sot?: boolean | number
  changed?: readonly ClickRecord[]
  ended?: readonly ClickRecord[]
  returned?: readonly ClickRecord[]
}

registerKind('editbox', {
  type: EditBox,
  fill(box, record, build) {
    const { node } = box
    if (record.fc) node.color = record.fc
    box.font = fontOf(record)
    if (!node.height) node.height = box.lineHeight
    box.horizontalAlign = record.h ?? HorizontalAlign.left
    box.verticalAlign = record.v ?? (record.multiline ? VerticalAlign.top : VerticalAlign.center)
    box.placeholder = record.p ?? DEFAULTS.placeholder
    box.placeholderColor = record.pfc ? toColor(record.pfc) : DEFAULTS.placeholderColor
    box.maxLength = record.ml ?? DEFAULTS.maxLength
    box.keyboard = KEYBOARDS[record.im ?? 0] ?? DEFAULTS.keyboard
    box.returnKey = RETURN_KEYS[record.krt ?? 0] ?? DEFAULTS.returnKey
    box.password = record.if === 0
    box.multiline = record.multiline ?? DEFAULTS.multiline
    box.tabIndex = record.ti ?? DEFAULTS.tabIndex
    box.stayOnTop = !!record.sot
    box.string = record.str ?? ''
    build.later(() => {
      box.changed = readClicks(record.changed ?? [], node, build)
      box.ended = readClicks(record.ended ?? [], node, build)
      box.returned = readClicks(record.returned ?? [], node, build)
    })
  },
  describe: (box) => ({
    ...box.font,
    str: box.string,
    h: box.horizontalAlign,
    v: box.verticalAlign,
    ml: box.maxLength,
    p: box.placeholder,
    pfc: colorParts(box.placeholderColor),
    im: KEYBOARDS.indexOf(box.keyboard),
    krt: RETURN_KEYS.indexOf(box.returnKey),
    if: box.password ? 0 : 5,
    multiline: box.multiline,
    ti: box.tabIndex,
    sot: box.stayOnTop,
    changed: describeClicks(box.changed),
    ended: describeClicks(box.ended),
    returned: describeClicks(box.returned),
  }),
})

declare module '../build/elements' {
  interface Elements {
    /** A field to type into. It paints no ground of its own. */
    editbox: TextProps &
      Partial<Omit<EditBoxSettings, 'placeholderColor'>> & {
        placeholderColor?: ColorLike
        /** Methods of the layout's class; `changed` gets the text, the others get the box. */
        changed?: Click
        ended?: Click
        returned?: Click
      }
  }
}

defineElement('editbox', (props) => {
  const { placeholderColor, keyboard, returnKey } = props
  const record: EditBoxRecord = textRecord(props)
  if (props.placeholder) record.p = props.placeholder
  if (placeholderColor !== undefined) record.pfc = colorParts(toColor(placeholderColor))
  if (props.maxLength !== undefined) record.ml = props.maxLength
  if (keyboard) record.im = KEYBOARDS.indexOf(keyboard)
  if (returnKey) record.krt = RETURN_KEYS.indexOf(returnKey)
  if (props.password) record.if = 0
  if (props.multiline) record.multiline = true
  if (props.tabIndex) record.ti = props.tabIndex
  if (props.stayOnTop) record.sot = true
  record.changed = clickRecords(props.changed)
  record.ended = clickRecords(props.ended)
  record.returned = clickRecords(props.returned)
  return nodeRecord(props, { type: 'editbox', ...record }, ...rimRecords(props))
})
