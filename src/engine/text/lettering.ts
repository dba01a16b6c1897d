import type { Rect, Vec2 } from '../geometry'
import { Visual } from '../picture/visual'
import { Change } from '../scene/changes'
import type { Node } from '../scene/node'
import { type Font, fontNamed, fontText, lineHeightOf } from './font'
import { LabelOutline } from './label-outline'
import { type Line, type Run, widest } from './lines'
import { Writing } from './writing'

export const HorizontalAlign = { left: 0, center: 1, right: 2 } as const
export const VerticalAlign = { top: 0, center: 1, bottom: 2 } as const

/** A text in lines, and the size that its node takes for it. */
export interface Fit {
  readonly lines: readonly Line[]
  readonly font: Font
  readonly width: number
  readonly height: number
  /** The text needs no room of its node's: another size of the node changes nothing. */
  readonly free: boolean
}

/** A component that shows text, in the colour of its node. */
export abstract class Lettering extends Visual {
  #string = ''
  #font = fontNamed()
  #across: number = HorizontalAlign.left
  #down: number = VerticalAlign.top
  #fit: Fit = { lines: [], font: this.#font, width: 0, height: 0, free: true }
  /** The node whose size is listened to. */
  #heard: Node | undefined

  get string(): string {
    return this.#string
  }
  set string(string: string | number) {
    const text = String(string)
    if (text === this.#string) return
    this.#string = text
    this.refit()
  }

  get font(): Font {
    return this.#font
  }
  /** What is left out stays as it is. */
  set font(font: Partial<Font>) {
    const changed = { ...this.#font, ...font }
    if (fontText(changed) === fontText(this.#font) && changed.lineHeight === this.#font.lineHeight) return
    this.#font = changed
    this.refit()
  }

  get fontSize(): number {
    return this.#font.size
  }
  set fontSize(size: number) {
    this.font = { size }
  }

  /** From one line to the next. */
  get lineHeight(): number {
    return lineHeightOf(this.#font)
  }
  set lineHeight(lineHeight: number) {
    this.font = { lineHeight }
  }

  get horizontalAlign(): number {
    return this.#across
  }
  set horizontalAlign(align: number) {
    if (align === this.#across) return
    this.#across = align
    this.node?.mark(Change.paint)
  }

  get verticalAlign(): number {
    return this.#down
  }
  set verticalAlign(align: number) {
    if (align === this.#down) return
    this.#down = align
    this.node?.mark(Change.paint)
  }

  /** Breaks the text into lines again and gives the node its size. */
  refit(): void {
    const { node } = this
    if (!node) return
    this.#fit = this.fit()
    const { width, height, free } = this.#fit
    if (!free) this.#hear(node)
    node.setSize(width, height)
    node.mark(Change.paint)
  }

  protected abstract fit(): Fit

  /** The rectangle that the lines take within the node's, measured from the anchor point. */
  get writtenBox(): Rect {
    const { lines, font } = this.#fit
    const height = lines.length * lineHeightOf(font)
    const x = Math.min(...lines.map((line) => this.#left(line)))
    return { x, y: this.#top - height, width: widest(lines), height }
  }

  get firstLineWidth(): number {
    return this.#fit.lines[0]?.width ?? 0
  }

  override paint(): Writing[] {
    const { color } = this.node
    const outline = this.node.getComponent(LabelOutline)
    const rim = outline?.enabled
      ? { color: outline.color, width: outline.width, lip: outline.lip }
      : undefined
    const { lines, font } = this.#fit
    const height = lineHeightOf(font)
    return lines.flatMap((line, i) => {
      if (!line.runs.length) return []
      const letters = line.runs.map((run) => ({
        text: run.text,
        x: run.x,
        color: run.color ?? color,
        rim: run.rim ?? rim,
      }))
      return [new Writing(font, letters, this.#left(line), this.#top - i * height, line.width, height)]
    })
  }

  /** The run at a point that is measured from the node's anchor point. */
  protected runAt({ x, y }: Vec2): Run | undefined {
    const { lines, font } = this.#fit
    const line = lines[Math.floor((this.#top - y) / lineHeightOf(font))]
    if (!line) return undefined
    const along = x - this.#left(line)
    return line.runs.find((run) => along >= run.x && along < run.x + run.width)
  }

  #left(line: Line): number {
    const { x, width } = this.node.box
    return x + ((width - line.width) * this.#across) / 2
  }

  get #top(): number {
    const { y, height } = this.node.box
    const { lines, font } = this.#fit
    return y + height - ((height - lines.length * lineHeightOf(font)) * this.#down) / 2
  }

  /** A node of another size breaks the text anew. */
  #hear(node: Node): void {
    if (node === this.#heard) return
    this.#heard = node
    node.on('size', () => {
      const { width, height, free } = this.#fit
      if (free || node !== this.node) return
      if (node.width !== width || node.height !== height) this.refit()
    })
  }
}
