import { afterEach, expect, it, vi } from 'vitest'
import { instantiate, loop, type ParticleEffect, ParticleSystem, SpriteFrame, stage, Texture } from '#engine'

/** Rises at 100 pixels a second and falls back; one particle each half second. */
const spark: ParticleEffect = {
  maxParticles: 4,
  particleLifespan: 2,
  angle: 90,
  speed: 100,
  gravityy: -50,
  startParticleSize: 10,
  finishParticleSize: 20,
  rotationEnd: 90,
  startColorGreen: 0,
  finishColorAlpha: 0,
  blendFuncDestination: 1,
}

function open(effect: ParticleEffect): ParticleSystem {
  const root = instantiate({ name: 'sparks', layout: <particles effect={effect} /> })
  stage.scene.addChild(root)
  return root.getComponent(ParticleSystem)!
}

function seconds(count: number): void {
  for (let i = 0; i < count * 60; i++) loop.step()
}

/** The middle, the width and the height of a particle. */
function placeOf(particles: ParticleSystem, index = 0): number[] {
  const patch = particles.paint()[index]!
  patch.measure()
  return [patch.middleX, patch.middleY, patch.halfWidth * 2, patch.halfHeight * 2].map(Math.round)
}

afterEach(() => {
  stage.scene.clear()
  loop.step()
  vi.restoreAllMocks()
})

it('particles are born one after the other, fly, change and end', () => {
  const particles = open(spark)
  seconds(0.51)
  expect(placeOf(particles)).toEqual([0, 0, 10, 10])
  seconds(1)
  expect(placeOf(particles)[1]).toBeCloseTo(75, -1)
  const [first] = particles.paint()
  expect([first!.color, first!.glows]).toEqual([0xff00ff, true])
  expect(first!.opacity).toBeCloseTo(0.5, 1)
  // Half way round an eighth of a turn: a square on its corner.
  expect(placeOf(particles)[2]).toBe(Math.round(15 * Math.SQRT2))
  seconds(60)
  expect(particles.paint().length).toBeGreaterThanOrEqual(3)
  expect(particles.paint().length).toBeLessThanOrEqual(4)
})

it('single particles differ by the variances', () => {
  const random = vi.spyOn(Math, 'random')
  const particles = open({ ...spark, sourcePositionVariancex: 300, startParticleSizeVariance: 5 })
  random.mockReturnValue(0)
  seconds(0.51)
  random.mockReturnValue(0.75)
  seconds(0.5)
  expect(placeOf(particles, 0)[0]).toBe(-300)
  expect(placeOf(particles, 1)).toEqual([150, 0, 13, 13])
})

it('another effect begins anew, with its own picture, and ends after its duration', () => {
  const particles = open(spark)
  seconds(3)
  const texture = new Texture({ width: 64, height: 64 })
  const picture = new SpriteFrame(texture, { rect: { x: 8, y: 0, width: 10, height: 40 } })
  particles.effect = { maxParticles: 10, particleLifespan: 1, startParticleSize: 5, duration: 0.5, picture }
  expect(particles.paint()).toEqual([])
  seconds(0.2)
  expect(placeOf(particles)).toEqual([0, 0, 5, 20])
  const { vertices } = particles.paint()[0]!
  expect([2, 3, 10, 11].map((i) => vertices[i])).toEqual([8, 40, 18, 0])
  seconds(1.5)
  expect(particles.paint()).toEqual([])
  particles.restart()
  seconds(0.2)
  expect(particles.paint()).not.toEqual([])
})

it('a long pause does not let a whole cloud loose at once', () => {
  const particles = open({ ...spark, maxParticles: 200 })
  loop.step(30)
  expect(particles.paint().length).toBeLessThan(20)
})
