import { Emitter } from './emitter'
import { Node } from './node'

/** Events of the whole engine. Rooms and host pages add their own names. */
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
  readonly design = { width: 720, height: 1280 }

  constructor() {
    super()
    this.scene.setAnchor(0, 0)
    this.scene.size = this.design
  }

  /** The window in design units. */
  get window(): { width: number; height: number } {
    return this.scene.size
  }

  resize(width: number, height: number): void {
    this.scene.setSize(width, height)
    this.emit('resized')
  }
}

export const stage = new Stage()
