import { call, easeIn, easeOut, instantiate, type Node, scaleTo } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { globals } from '../../global'

/** The pictures of the card games. */
export const cardArtPath = (name: string) => `${globals.ResNetPath}cardgames/${name}`

/** The first so many cells of a node that holds nothing else; missing ones are made, spare ones hidden. */
export function cellsIn<Cell extends BaseComponent>(
  parent: Node,
  cell: new () => Cell,
  count: number,
): Cell[] {
  while (parent.children.length < count) parent.addChild(instantiate(cell.name))
  for (const [at, child] of parent.children.entries()) child.active = at < count
  return parent.children.slice(0, count).map((child) => child.getComponent(cell)!)
}

/** A card with the sides "ndBack" and "ndFace". */
export abstract class TurningCard extends BaseComponent {
  private readonly back = this.part('ndBack')
  private readonly face = this.part('ndFace')

  /** Also while it turns over. */
  get faceUp(): boolean {
    return this.face.active
  }

  get turning(): boolean {
    return this.face.active && this.back.active
  }

  /** Lays it down at once; a turn-over is cut off. */
  initShow(faceUp: boolean): void {
    for (const side of [this.back, this.face]) {
      side.stopAllActions()
      side.scaleX = 1
      side.opacity = 255
    }
    this.face.active = faceUp
    this.back.active = !faceUp
  }

  flip(side: Node, seconds: number, halfway?: () => void, ended?: () => void): void {
    side.runAction(
      scaleTo(seconds / 2, 0, 1, easeIn()),
      call(() => halfway?.()),
      scaleTo(seconds / 2, -side.scaleX, 1, easeOut()),
      call(() => ended?.()),
    )
  }

  protected turnOver(seconds: number, halfway?: () => void, ended?: () => void): void {
    const { back, face } = this
    this.initShow(false)
    face.active = true
    face.opacity = 0
    // The flip mirrors it once more.
    face.scaleX = -1
    this.flip(face, seconds)
    this.flip(
      back,
      seconds,
      () => {
        back.opacity = 0
        face.opacity = 255
        halfway?.()
      },
      () => {
        this.initShow(true)
        ended?.()
      },
    )
  }
}
