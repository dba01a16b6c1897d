import type { Vec2 } from '../geometry'
import { Patch } from './patch'

const plain = (points: readonly Vec2[]) => Float32Array.from(points.flatMap(({ x, y }) => [x, y, 0, 0]))

/** The area inside corners that can all be seen from the first. */
export function fan(corners: readonly Vec2[]): Patch {
  return new Patch(plain(corners), fanIndices(corners.length))
}

export function fanIndices(corners: number): Uint16Array {
  return Uint16Array.from({ length: (corners - 2) * 3 }, (_, i) => (i % 3 ? Math.floor(i / 3) + (i % 3) : 0))
}

/** The area inside any corners whose outline does not cross itself. */
export function triangulate(corners: readonly Vec2[]): Patch {
  const turn = Math.sign(corners.reduce((sum, corner, i) => sum + cross(corners.at(i - 1)!, corner), 0))
  const left = corners.map((_, i) => i)
  const indices: number[] = []
  // Cuts off one corner after another, always one that bulges out and holds no other corner.
  for (let i = 0, misses = 0; left.length > 2 && misses <= left.length; i++) {
    const ear = [left.at(i % left.length)!, left.at((i + 1) % left.length)!, left.at((i + 2) % left.length)!]
    const [a, b, c] = ear.map((index) => corners[index]!) as [Vec2, Vec2, Vec2]
    const free =
      side(a, b, c) * turn >= 0 &&
      !left.some((index) => !ear.includes(index) && within(corners[index]!, a, b, c))
    misses = free ? 0 : misses + 1
    if (!free) continue
    indices.push(...ear)
    left.splice((i + 1) % left.length, 1)
  }
  return new Patch(plain(corners), Uint16Array.from(indices))
}

/** A line of that width through the points; sharp bends are cut off. */
export function stroke(points: readonly Vec2[], width = 1, closed = false): Patch {
  const count = points.length
  const edges = points.flatMap((point, i) => {
    const before = closed ? points.at(i - 1)! : points[Math.max(0, i - 1)]!
    const after = closed ? points[(i + 1) % count]! : points[Math.min(count - 1, i + 1)]!
    const way = direction(before, point) ?? direction(point, after)
    const next = direction(point, after) ?? way
    if (!way || !next) return [point, point]
    const across = { x: -way.y - next.y, y: way.x + next.x }
    const reach = width / Math.max(across.x ** 2 + across.y ** 2, 1)
    return [
      { x: point.x + across.x * reach, y: point.y + across.y * reach },
      { x: point.x - across.x * reach, y: point.y - across.y * reach },
    ]
  })
  const pieces = closed ? count : count - 1
  const indices = Array.from({ length: pieces }, (_, i) => {
    const a = i * 2
    const b = ((i + 1) % count) * 2
    return [a, a + 1, b + 1, a, b + 1, b]
  })
  return new Patch(plain(edges), Uint16Array.from(indices.flat()))
}

/** True when the point lies in one of the triangles or on an edge. */
export function covers({ vertices, indices }: Patch, point: Vec2): boolean {
  const corner = (i: number) => ({ x: vertices[indices[i]! * 4]!, y: vertices[indices[i]! * 4 + 1]! })
  for (let i = 0; i < indices.length; i += 3) {
    if (within(point, corner(i), corner(i + 1), corner(i + 2))) return true
  }
  return false
}

function direction(from: Vec2, to: Vec2): Vec2 | undefined {
  const length = Math.hypot(to.x - from.x, to.y - from.y)
  return length > 0 ? { x: (to.x - from.x) / length, y: (to.y - from.y) / length } : undefined
}

function cross(a: Vec2, b: Vec2): number {
  return a.x * b.y - a.y * b.x
}

function side(a: Vec2, b: Vec2, c: Vec2): number {
  return (b.x - a.x) * (c.y - a.y) - (b.y - a.y) * (c.x - a.x)
}

function within(point: Vec2, a: Vec2, b: Vec2, c: Vec2): boolean {
  const sides = [side(a, b, point), side(b, c, point), side(c, a, point)]
  return sides.every((value) => value >= 0) || sides.every((value) => value <= 0)
}
