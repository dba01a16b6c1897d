import type { Vec2 } from '#engine'

/** A cell on a way with its costs: those from the start, and those that are guessed up to the goal. */
export class AStarStep {
  g = 0
  h = 0

  constructor(readonly position: Vec2) {}

  get f(): number {
    return this.g + this.h
  }

  isEqualTo({ position: { x, y } }: AStarStep): boolean {
    return this.position.x === x && this.position.y === y
  }

  toString(): string {
    const { position, g, h, f } = this
    return `(${position.x}, ${position.y}) g ${g} h ${h} f ${f}`
  }
}
