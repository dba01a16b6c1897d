import type { Rect, Size } from '../geometry'
import { Emitter } from './emitter'
import { Node } from './node'

/** Events of the whole engine. Rooms add their own. */
export interface StageEvents {
  /** The page or app went out of sight, or came back. */
  hidden: []
  shown: []
  /** The window has another size. */
  resized: []
}

/** The scene that is shown, and the window it is seen through. */
class Stage extends Emitter<StageEvents> {
  /** The top of the tree; its origin is the window's bottom left. */
  readonly scene = Node.scene('scene')
  /** What the screens are drawn for. */
  readonly design: Readonly<Size> = { width: 720, height: 1280 }
  /** The page's own pixels for one design unit. */
  scale = 1

  private page: Size = this.design
  private whole = false

  constructor() {
    super()
    this.scene.setAnchor(0, 0)
    this.scene.size = this.design
  }

  /** The window in design units: as high as the design, as wide as the page allows. */
  get window(): Size {
    return this.scene.size
  }

  /** All that the page shows, seen from the window's bottom left: the window and the margins around it. */
  get visible(): Rect {
    const { page, scale, window } = this
    const width = page.width / scale
    const height = page.height / scale
    return { x: (window.width - width) / 2, y: (window.height - height) / 2, width, height }
  }

  /** With this on, the window is the whole design, with margins where the page has another shape. */
  get showsWholeDesign(): boolean {
    return this.whole
  }
  set showsWholeDesign(whole: boolean) {
    if (whole === this.whole) return
    this.whole = whole
    this.fit()
  }

  /** The page shows the scene at this size, in its own pixels. */
  resize(width: number, height: number): void {
    if (width === this.page.width && height === this.page.height) return
    this.page = { width, height }
    this.fit()
  }

  private fit(): void {
    const { page, design } = this
    this.scale = page.height / design.height
    if (this.whole) {
      this.scale = Math.min(this.scale, page.width / design.width)
      this.scene.setSize(design.width, design.height)
    } else this.scene.setSize(page.width / this.scale, design.height)
    this.emit('resized')
  }
}

export const stage = new Stage()
