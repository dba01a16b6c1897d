import { Component, type FingerEvent, type Node, registerClass, type Vec2 } from '#engine'
import { InertiaMove } from '../core/component/inertia_move'
import type { map_entity } from './map_entity'

/** A finger that ends this near to its start has tapped. */
const TAP = 5

/** Lets a finger drag the view over a map that lies in another view. A tap goes to the map. */
export class MapMove extends Component {
  private map: map_entity | undefined
  private glide: InertiaMove | undefined
  /** The last two points that the view was dragged to. */
  private points: Vec2[] = []
  private moved = false

  /** `touched`: the node that is dragged. With `noTouch` it hears no finger. */
  setMapInfo(touched: Node, map: map_entity, noTouch?: boolean): void {
    this.map = map
    if (noTouch || this.glide) return
    this.glide = touched.addComponent(InertiaMove)
    touched.on('touch-start', () => {
      this.points = []
      this.stopMoves()
    })
    touched.on('touch-move', (event) => this.drag(event))
    touched.on('touch-end', (event) => this.release(event))
    touched.on('touch-cancel', () => this.forget())
  }

  stopMoves(): void {
    this.glide?.stopMoves()
  }

  private drag({ finger: { delta } }: FingerEvent): void {
    if (!this.map) return
    const { node, _mapScale, _tileSize } = this.map
    const half = _tileSize.width / 2
    const point = { x: half - node.x - delta.x / _mapScale, y: half - node.y - delta.y / _mapScale }
    this.moved = true
    this.points = [...this.points.slice(-1), point]
    this.map.bindCameraOnPos(point)
  }

  private release({ finger: { start, point } }: FingerEvent): void {
    const [before, last] = this.points
    if (this.map && before && last) this.glide?.setMovePos([before, last], this.map)
    const isTap = Math.abs(point.x - start.x) < TAP && Math.abs(point.y - start.y) < TAP
    if (this.map && (!this.moved || isTap)) this.map.didClickMap(this.map.node.fromWorld(point))
    this.forget()
  }

  private forget(): void {
    this.points = []
    this.moved = false
  }
}

registerClass(MapMove, 'map_move')
