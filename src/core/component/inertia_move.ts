import { Component, type Vec2 } from '#engine'

interface CameraMap {
  bindCameraOnPos(point: Vec2): void
}

/** Lets a map's camera glide on after a drag, slower and slower. */
export class InertiaMove extends Component {
  /** Seconds that a glide lasts. */
  moveAllTime = 1.5
  /** The glide begins with this fraction of the last step of the drag. */
  moveSpeed = 3
  private glide: { map: CameraMap; point: Vec2; step: Vec2; time: number } | undefined

  /** From the last two camera points of the drag. */
  setMovePos([before, last]: readonly [Vec2, Vec2], map: CameraMap): void {
    const step = { x: (last.x - before.x) / this.moveSpeed, y: (last.y - before.y) / this.moveSpeed }
    this.glide = { map, point: last, step, time: 0 }
  }

  stopMoves(): void {
    this.glide = undefined
  }

  override update(dt: number): void {
    const { glide } = this
    if (!glide) return
    const { point, step } = glide
    // Each step is as long as the time before it allows.
    const share = 1 - glide.time / this.moveAllTime
    glide.time += dt
    if (glide.time >= this.moveAllTime) return this.stopMoves()
    glide.point = { x: point.x + step.x * share, y: point.y + step.y * share }
    glide.map.bindCameraOnPos(glide.point)
  }
}
