import { expect, it, vi } from 'vitest'
import { assets, faults } from '#engine'

const turn = () => new Promise((resolve) => setTimeout(resolve))

it('loads a file once for all who ask, answers later, and lets go of it on release', async () => {
  const release = vi.fn()
  const read = vi.fn(async (address: string) => ({ address, release }))
  assets.handle(['.thing'], read)
  const answers: unknown[] = []
  const ask = () => assets.load('a/b.thing?v=1', (error, asset) => answers.push([error, asset]))
  ask()
  ask()
  expect(answers).toEqual([])
  await turn()
  ask()
  expect(answers).toHaveLength(2)
  await turn()
  expect(answers).toHaveLength(3)
  expect(read).toHaveBeenCalledOnce()
  assets.release('a/b.thing?v=1')
  expect([release.mock.calls.length, assets.holds('a/b.thing?v=1')]).toEqual([1, false])
})

it('tells every caller of a failure, also after one that throws, and loads again when asked again', async () => {
  const report = vi.spyOn(faults, 'report').mockImplementation(() => {})
  const read = vi.fn(async () => {
    throw new Error('broken')
  })
  assets.handle(['.bad'], read)
  const second = vi.fn()
  assets.load('x.bad', () => {
    throw new Error('careless')
  })
  assets.load('x.bad', second)
  await turn()
  expect(second).toHaveBeenCalledWith(new Error('broken'), undefined)
  expect(report).toHaveBeenCalledOnce()
  assets.load('x.bad', () => {})
  await turn()
  expect(read).toHaveBeenCalledTimes(2)
})

it('runs no more downloads at a time than allowed', async () => {
  let running = 0
  let most = 0
  assets.handle(['.slow'], async () => {
    running += 1
    most = Math.max(most, running)
    await turn()
    running -= 1
  })
  assets.maxDownloads = 3
  await Promise.all(
    Array.from({ length: 10 }, (_, i) => new Promise((done) => assets.load(`${i}.slow`, done))),
  )
  expect(most).toBe(3)
})
