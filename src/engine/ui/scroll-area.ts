import type { Vec2 } from '../geometry'
import type { Node } from '../scene/node'
import { TouchTarget } from '../touch/touch-target'

/** Sums of positions are off by less than this. */
const GRAIN = 0.001

/**
 * Content that is moved inside its parent, the viewport. Offsets say how far it is scrolled to the right and down
 * from its upper left corner.
 */
export abstract class ScrollArea extends TouchTarget {
  horizontal = false
  vertical = true

  #content: Node | undefined
  #view: Node | undefined
  #viewSize = { width: 0, height: 0 }

  get content(): Node | undefined {
    return this.#content
  }
  set content(content: Node | undefined) {
    this.#content?.off('size', this.#contentResized)
    this.#content = content
    content?.on('size', this.#contentResized)
    if (this._life.loaded) this.#watchView()
  }

  /** How far it can be scrolled. */
  get range(): Vec2 {
    const { content } = this
    const view = content?.parent
    if (!view) return { x: 0, y: 0 }
    return {
      x: Math.max(0, content.width * content.scaleX - view.width),
      y: Math.max(0, content.height * content.scaleY - view.height),
    }
  }

  get offset(): Vec2 {
    const { content } = this
    const view = content?.parent
    if (!view) return { x: 0, y: 0 }
    return {
      x: content.anchorX * content.width * content.scaleX - content.x - view.anchorX * view.width,
      y:
        content.y +
        (1 - content.anchorY) * content.height * content.scaleY -
        (1 - view.anchorY) * view.height,
    }
  }

  override onLoad(): void {
    this.#watchView()
    this.sizeChanged()
  }

  /** The content, or the viewport, has another size. */
  protected abstract sizeChanged(): void

  /** The offset, within the range on the given axes. */
  protected inRange({ x, y }: Vec2, onX = this.horizontal, onY = this.vertical): Vec2 {
    const { range } = this
    return {
      x: onX ? Math.min(range.x, Math.max(0, x)) : x,
      y: onY ? Math.min(range.y, Math.max(0, y)) : y,
    }
  }

  /** How far the content is drawn beyond its ends. */
  protected get beyond(): number {
    const { offset } = this
    const end = this.inRange(offset)
    const way = Math.abs(end.x - offset.x) + Math.abs(end.y - offset.y)
    return way < GRAIN ? 0 : way
  }

  /** False when the content is there already. */
  protected moveContent(to: Vec2): boolean {
    const { content, offset } = this
    const x = to.x - offset.x
    const y = to.y - offset.y
    if (!content || Math.abs(x) + Math.abs(y) < GRAIN) return false
    content.setPosition(content.x - x, content.y + y)
    return true
  }

  #watchView(): void {
    const view = this.#content?.parent ?? undefined
    if (view === this.#view) return
    this.#view?.off('size', this.#viewResized)
    this.#view = view
    if (!view) return
    this.#viewSize = view.size
    view.on('size', this.#viewResized)
  }

  readonly #contentResized = () => this.sizeChanged()

  /** The content keeps its distance from the edge of the viewport on which its own anchor lies. */
  readonly #viewResized = () => {
    const { content } = this
    const view = content?.parent
    if (!view) return
    const { width, height } = this.#viewSize
    this.#viewSize = view.size
    content.setPosition(
      content.x + (content.anchorX - view.anchorX) * (view.width - width),
      content.y + (content.anchorY - view.anchorY) * (view.height - height),
    )
    this.sizeChanged()
  }
}
