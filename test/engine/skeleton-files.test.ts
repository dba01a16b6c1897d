import { expect, it, vi } from 'vitest'
import { loop, Node, readSkeleton, Skeleton, type SkeletonFile, stage } from '#engine'
import type { Painter } from '../../sandbox/art/painter'

const painters = Object.values(import.meta.glob<Painter>('../../sandbox/art/painters/*.ts', { eager: true }))
const files = painters.flatMap(({ path, samples, paint }) =>
  samples
    .filter((sample) => sample.endsWith('/skeleton'))
    .map((sample) => {
      const file = paint(path.exec(sample)!, 'zh')!.description as SkeletonFile & { z: string }
      return [sample, file] as const
    }),
)

it.each(files)('plays every movement of the stand-in %s', (_path, file) => {
  const warned = vi.spyOn(console, 'warn')
  const skeleton = new Node().addComponent(Skeleton)
  stage.scene.addChild(skeleton.node)
  skeleton.data = readSkeleton(file, file.z)
  expect(skeleton.data.movements.size).toBeGreaterThan(0)
  for (const name of skeleton.data.movements.keys()) {
    skeleton.play(name)
    let drawn = 0
    for (const seconds of [0.1, 0.1, 0.2, 0.2, 0.2]) {
      loop.step(seconds)
      const patches = skeleton.paint()
      drawn += patches.length
      for (const { vertices } of patches) expect(vertices.every(Number.isFinite), name).toBe(true)
    }
    // A flash may be over before the last look.
    expect(drawn, name).toBeGreaterThan(0)
  }
  expect(warned).not.toHaveBeenCalled()
})
