import type { TextureSource } from 'pixi.js'
import { Mask } from '../picture/mask'
import { Patch } from '../picture/patch'
import { screen } from '../scene/changes'
import type { Batch, Node } from '../scene/node'
import { type Area, around, common, isEmpty } from './area'
import { wayToCover } from './cover'
import { sourceOf } from './images'
import type { Letters } from './letters'
import { Line } from './line'
import { Matrix } from './matrix'
import { Shown } from './shown'
import type { Cut, Triangles } from './triangles'

const unmoved = new Matrix()
const snapped = new Matrix()

/** What a batch has put off, by layer. */
interface PutOff {
  readonly batch: Batch
  readonly layers: [patch: Patch, place: Matrix, opacity: number, cut: Cut][][]
  /** Of the node that is visited; those below it go with it. */
  layer?: number | undefined
}

/** Turns the tree of nodes into the triangles of a frame. What lies outside the canvas or a mask is left out. */
export class Scene {
  private canvas: Area = { left: 0, bottom: 0, right: 0, top: 0 }
  private cut: Cut = { area: this.canvas, depth: 0 }
  private putOff: PutOff | undefined
  /** Leads to a node that hides what would be drawn before it. */
  private way: readonly Node[] = []
  private steps = 0
  /** Where the top node stands. */
  private place = unmoved

  constructor(
    private readonly triangles: Triangles,
    private readonly letters: Letters,
  ) {}

  /** `place`: where the top node stands in a canvas of that size. */
  show(top: Node, place: Matrix, width: number, height: number): void {
    this.canvas = { left: 0, bottom: 0, right: width, top: height }
    this.place = place
    this.cut = { area: this.canvas, depth: 0 }
    this.way = wayToCover(this.canvas, place)
    this.steps = 0
    this.triangles.clear(width * height)
    this.visit(top, place, 1)
    this.triangles.close()
  }

  /**
   * Draws what has changed since in its old place. False when all has to be shown anew: something takes another place,
   * or so much has changed that it is quicker.
   */
  renew(changed: readonly Node[]): boolean {
    // Most things have four corners.
    if (changed.length > this.triangles.end.corners / 8) return false
    const way = wayToCover(this.canvas, this.place)
    if (way.length !== this.way.length || way.some((node, i) => node !== this.way[i])) return false
    return changed.every((node) => this.visitAgain(node))
  }

  private visitAgain(changed: Node): boolean {
    const node = drawnWith(changed)
    if (!node || node._drawn === screen.drawn) return true
    const { triangles, way } = this
    const { cut, opacityAbove, from, to } = Shown.of(node)
    const { run, corners, used } = to
    this.cut = cut!
    this.steps = Math.max(0, way.indexOf(node))
    triangles.renew(from)
    this.visit(node, node.parent ? Shown.of(node.parent).place : this.place, opacityAbove)
    const { next } = triangles
    return triangles.fits && next.run === run && next.corners === corners && next.used === used
  }

  private visit(node: Node, above: Matrix, opacityAbove: number): void {
    const opacity = (opacityAbove * node.opacity) / 255
    if (!node.active || opacity === 0) {
      node._drawn = 0
      return
    }
    node._drawn = screen.drawn
    const shown = Shown.of(node)
    shown.under(above)
    const { cut, triangles } = this
    shown.cut = cut
    shown.opacityAbove = opacityAbove
    shown.late = this.putOff !== undefined
    shown.from.copy(triangles.next)
    if (node.negative) this.cut = { ...cut, negative: true }
    if (node.clip instanceof Mask) this.visitMasked(node, shown, node.clip, opacity)
    else this.visitOpen(node, shown, opacity)
    this.cut = cut
    shown.to.copy(triangles.next)
  }

  private visitOpen(node: Node, shown: Shown, opacity: number, batch = node.batch): void {
    const outer = this.putOff
    const putOff: PutOff | undefined = batch ? { batch, layers: [] } : outer
    const { patches, place } = shown
    const before = putOff?.layer
    const layer = putOff?.batch.layerOf(node) ?? before
    this.putOff = putOff
    if (putOff) putOff.layer = layer
    const hiding = node === this.way[this.steps] ? this.way[++this.steps] : undefined
    for (const patch of hiding ? [] : patches) {
      if (!this.sees(patch, place)) continue
      if (putOff && layer !== undefined) {
        putOff.layers[layer] ??= []
        putOff.layers[layer].push([patch, place, opacity, this.cut])
      } else this.add(patch, place, opacity, this.cut)
    }
    const { children } = node
    for (let i = hiding ? children.indexOf(hiding) : 0; i < children.length; i++) {
      this.visit(children[i]!, place, opacity)
    }
    if (putOff) putOff.layer = before
    if (batch) for (const late of putOff!.layers.flat()) this.add(...late)
    this.putOff = outer
  }

  private sees({ middleX, middleY, halfWidth, halfHeight }: Patch, { a, b, c, d, x, y }: Matrix): boolean {
    const { left, bottom, right, top } = this.cut.area
    const across = a * middleX + c * middleY + x
    const up = b * middleX + d * middleY + y
    const reachX = Math.abs(a) * halfWidth + Math.abs(c) * halfHeight
    const reachY = Math.abs(b) * halfWidth + Math.abs(d) * halfHeight
    return across + reachX > left && across - reachX < right && up + reachY > bottom && up - reachY < top
  }

  private add(patch: Patch, place: Matrix, opacity: number, cut: Cut): void {
    const { triangles } = this
    if (patch instanceof Line) {
      const { a, b, c, d } = place
      const scale = Math.sqrt(Math.max(a * a + b * b, c * c + d * d))
      if (scale === 0) return
      const source = this.letters.sourceOf(patch, scale)
      triangles.add(patch, source, snap(patch, place), opacity, cut)
    } else if (!patch.texture) triangles.add(patch, undefined, place, opacity, cut)
    else {
      const source: TextureSource | undefined = sourceOf(patch.texture, patch, place)
      if (source) triangles.add(patch, source, place, opacity, cut)
    }
  }

  private visitMasked(node: Node, shown: Shown, mask: Mask, opacity: number): void {
    const { cut } = this
    const { place } = shown
    if (place.upright && !mask.shape && !mask.inverted) {
      const area = common(cut.area, node.box, place)
      if (isEmpty(area)) return
      this.cut = { ...cut, area }
      this.visitOpen(node, shown, opacity)
      return
    }
    // Every pixel counts the masks that let it be seen.
    const shape = mask.shape?.patches ?? [Patch.rect(node.box)]
    for (const patch of shape) patch.measure()
    const area = mask.inverted ? cut.area : around(cut.area, shape, place)
    if (isEmpty(area)) return
    const outer = { ...cut, area }
    const within = { ...outer, depth: cut.depth + 1 }
    const all = [Patch.rect({ x: area.left, y: area.bottom, width: area.right, height: area.top })]
    all[0]!.measure()
    if (mask.inverted) {
      this.stamp(all, unmoved, { ...outer, stamp: 'add' })
      this.stamp(shape, place, { ...within, stamp: 'remove' })
    } else this.stamp(shape, place, { ...outer, stamp: 'add' })
    this.cut = within
    // What is put off must be drawn while the mask is there.
    this.visitOpen(node, shown, opacity, node.batch ?? this.putOff?.batch)
    this.stamp(all, unmoved, { ...within, stamp: 'remove' })
  }

  private stamp(shape: readonly Patch[], place: Matrix, cut: Cut): void {
    for (const patch of shape) this.triangles.add(patch, undefined, place, 1, cut)
  }
}

/** The node itself, or the one above whose batch draws it. Nothing when it is not seen. */
function drawnWith(changed: Node): Node | undefined {
  // Hidden since: its parent has changed, too. A hidden node shows nothing that could be learnt.
  if (!changed.activeInHierarchy) return undefined
  let found = changed
  for (let node = changed; node.parent; node = node.parent) {
    if (node._drawn < node.parent._drawn) return undefined
    if ((node._view as Shown).late) found = node.parent
  }
  return found
}

/** Letters that are neither turned nor scaled look sharp only on whole pixels. */
function snap(line: Line, place: Matrix): Matrix {
  const { a, b, c, d, x, y } = place
  const density = line.print!.density
  if (!place.upright || Math.abs(a - density) > 0.001 || Math.abs(d - density) > 0.001) return place
  const left = line.vertices[0]! * a
  const top = line.vertices[1]! * d
  snapped.set(a, b, c, d, Math.round(left + x) - left, Math.round(top + y) - top)
  return snapped
}
