import { defineElement, nodeRecord } from '../build/elements'
import { registerKind } from '../build/kinds'
import { Component } from '../scene/component'
import { faults } from '../scene/faults'
import type { FingerEvent, TouchHearer } from '../touch/finger'
import { hearTouches } from '../touch/touch-target'
import { callHandlers } from '../ui/click'
import { type Fit, HorizontalAlign, Lettering } from './lettering'
import { breakLines, drawn, evenLines, type Link, type Run, widest } from './lines'
import { readMarkup } from './markup'
import { fontOf, holdsWidth, rimRecords, type TextProps, type TextRecord, textRecord } from './records'

/**
 * Shows a text with tags for colour, outline and links. A tap on a link calls the method that it names, on a
 * component of the same node, with the touch and the link's `param`.
 */
export class RichText extends Lettering implements TouchHearer {
  #maxWidth = 0
  #fillsWidth = false
  #handlesTouch = true
  #markup = ''
  #runs: Run[] = []

  /** Each line is filled before the next: for a text that shows only its first one. */
  fillsLines = false

  /** Lines are broken there; 0 for no end. The node is as wide as the widest line. */
  get maxWidth(): number {
    return this.#maxWidth
  }
  set maxWidth(width: number) {
    if (width === this.#maxWidth) return
    this.#maxWidth = width
    this.refit()
  }

  /** The node keeps its width, and lines are broken there. */
  get fillsWidth(): boolean {
    return this.#fillsWidth
  }
  set fillsWidth(fills: boolean) {
    if (fills === this.#fillsWidth) return
    this.#fillsWidth = fills
    this.refit()
  }

  /** Links can be tapped. */
  get handlesTouch(): boolean {
    return this.#handlesTouch
  }
  set handlesTouch(handles: boolean) {
    this.#handlesTouch = handles
    this.#listen()
  }

  override onEnable(): void {
    this.#listen()
  }
  override onDisable(): void {
    this.#listen()
  }

  protected override fit(): Fit {
    const { node, font, string } = this
    if (string !== this.#markup) {
      this.#markup = string
      this.#runs = readMarkup(string).map((run) => ({ ...run, text: drawn(run.text) }))
      this.#listen()
    }
    const fills = this.#fillsWidth
    const broken = this.fillsLines ? breakLines : evenLines
    const lines = broken(this.#runs, font, fills ? node.width : this.#maxWidth)
    const width = fills ? node.width : widest(lines)
    return { lines, font, width, height: lines.length * this.lineHeight, free: !fills }
  }

  /** Takes touches only while there is a link. */
  #listen(): void {
    const listens = this.enabledInHierarchy && this.#handlesTouch && this.#runs.some((run) => run.link)
    hearTouches(this.node, this, listens)
  }

  hear(event: FingerEvent): void {
    const { finger, type, phase } = event
    if (phase !== 'target') return
    const link = this.runAt(this.node.fromWorld(finger.point))?.link
    if (type === 'touch-start' && link) finger.control ??= this
    else if (type === 'touch-end' && link && finger.control === this) this.#follow(link, event)
  }

  #follow({ handler, param }: Link, event: FingerEvent): void {
    // A screen's own answer comes after those that all texts have.
    const component = this.node.components.findLast((other) => answers(other, handler))
    if (component) callHandlers([{ component, handler, custom: param }], event)
    else faults.report(`${this.node.name}: a link calls "${handler}", which does not exist`, this.string)
  }
}

/** Texts may call what a component offers of its own, not what every component has. */
function answers(component: Component, method: string): boolean {
  if (component instanceof Lettering || method in Component.prototype) return false
  return typeof Reflect.get(component, method) === 'function'
}

declare module '../build/record' {
  interface ComponentRecords {
    richtext: RichTextRecord
  }
}

interface RichTextRecord extends TextRecord {
  /** The greatest width. */
  mw?: number
  fills?: boolean
  /** 0: links cannot be tapped. */
  bte?: number
}

registerKind('richtext', {
  type: RichText,
  fill(rich, record) {
    // First, since without it the node would take the width of the empty text.
    rich.fillsWidth = record.fills ?? false
    rich.maxWidth = record.mw ?? 0
    rich.font = fontOf(record)
    rich.handlesTouch = record.bte !== 0
    rich.horizontalAlign = record.h ?? HorizontalAlign.left
    rich.string = record.str ?? ''
  },
  describe: (rich) => ({
    ...rich.font,
    str: rich.string,
    mw: rich.maxWidth,
    fills: rich.fillsWidth,
    bte: rich.handlesTouch ? 1 : 0,
    h: rich.horizontalAlign,
  }),
})

declare module '../build/elements' {
  interface Elements {
    /**
     * A text with tags. Its node is as big as the text, and no wider than `maxWidth`; a node with a width keeps it.
     */
    richtext: TextProps & { maxWidth?: number }
  }
}

defineElement('richtext', ({ maxWidth, ...props }) => {
  const record: RichTextRecord = textRecord(props)
  if (maxWidth) record.mw = maxWidth
  else if (holdsWidth(props)) record.fills = true
  return nodeRecord(props, { type: 'richtext', ...record }, ...rimRecords(props))
})
