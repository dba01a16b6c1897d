/*
 * Keeps what a node needs to be drawn again without starting over: its own matrix, its patches and
 * the spots its triangles took. `of` takes in pending changes, then `under` joins the result with
 * the place above. Scene fills in the other fields on a visit and reads them back to redraw the
 * node in its old place.
 */
import { Patch } from '../picture/patch'
import { Visual } from '../picture/visual'
import { Change } from '../scene/changes'
import { faults } from '../scene/faults'
import type { Node } from '../scene/node'
import type { Writing } from '../text/writing'
import { Line } from './line'
import { Matrix } from './matrix'
import { Spot } from './spot'
import type { Cut } from './triangles'

const nothing: readonly Patch[] = []

/** What is kept of a node between frames. */
export class Shown {
  /** In the canvas. */
  readonly place = new Matrix()
  patches = nothing

  // How it was drawn last, with all below it.
  cut: Cut | undefined
  opacityAbove = 1
  /** A batch above it puts it off. */
  late = false
  readonly from = new Spot()
  readonly to = new Spot()

  private readonly own = new Matrix()

  static of(node: Node): Shown {
    node._view ??= new Shown()
    const shown = node._view as Shown
    if (node._changes) shown.learn(node)
    return shown
  }

  under(above: Matrix): void {
    this.place.join(above, this.own)
  }

  private stand(node: Node): void {
    const { x, y, scaleX, scaleY } = node
    if (node.angle === 0 && node.skewX === 0 && node.skewY === 0) this.own.set(scaleX, 0, 0, scaleY, x, y)
    else this.own.copy(node.matrix)
  }

  private learn(node: Node): void {
    const changes = node._changes
    // Cleared before painting, so a change marked while `paint` runs is kept for the next call of
    // `of`.
    node._changes = 0
    if (changes & Change.place) this.stand(node)
    // A node that has only moved keeps its patches and isn't painted again.
    if (changes & Change.paint) this.patches = patchesOf(node)
  }
}

const isPatch = (piece: Patch | Writing): piece is Patch => piece instanceof Patch

function patchesOf(node: Node): readonly Patch[] {
  let patches = nothing
  for (const component of node.components) {
    if (!(component instanceof Visual) || !component.enabledInHierarchy) continue
    // A component that throws adds no patches, while the others of the node are still drawn.
    try {
      const pieces = component.paint()
      const more = pieces.every(isPatch)
        ? pieces
        : pieces.map((piece) => (isPatch(piece) ? piece : new Line(piece)))
      for (const patch of more) patch.measure()
      patches = patches.length ? [...patches, ...more] : more
    } catch (error) {
      faults.report(`${node.name}: ${component.constructor.name} cannot be drawn`, error)
    }
  }
  return patches
}
