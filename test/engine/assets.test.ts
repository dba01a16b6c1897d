import { expect, it, onTestFinished, vi } from 'vitest'
import { assets, DownloadError, faults, type Urgency } from '#engine'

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

it('asks once a minute for a file that the server doesn’t have, unless the world needs it', async () => {
  vi.useFakeTimers()
  const read = vi.fn(async (address: string) => {
    throw new DownloadError(address, 'status', 404)
  })
  assets.handle(['.gone'], read)
  const ask = async (urgency: Urgency) => {
    const answer = vi.fn()
    assets.load('x.gone', answer, urgency)
    await vi.advanceTimersByTimeAsync(1)
    expect(answer).toHaveBeenCalledWith(expect.objectContaining({ status: 404 }), undefined)
    return read.mock.calls.length
  }
  expect([await ask('figure'), await ask('screen'), await ask('world')]).toEqual([1, 1, 2])
  await vi.advanceTimersByTimeAsync(60_000)
  expect(await ask('figure')).toBe(3)
  vi.useRealTimers()
})

it('fetches what is urgent first, and keeps room for it beside large files', async () => {
  const begun: string[] = []
  const ends = new Map<string, () => void>()
  assets.handle(['.part'], (address) => {
    begun.push(address)
    return new Promise<void>((end) => ends.set(address, end))
  })
  const ask = (name: string, urgency: Urgency) => assets.load(`${name}.part`, () => {}, urgency)
  const end = async (name: string) => {
    ends.get(`${name}.part`)!()
    await turn()
    return begun.splice(0).map((address) => address.split('.')[0])
  }
  ask('first', 'screen')
  await turn()
  ask('song', 'sound')
  for (const name of ['a', 'b', 'c', 'd', 'e', 'f']) ask(name, 'figure')
  ask('map', 'world')
  expect(await end('first')).toEqual(['first', 'map', 'a', 'b', 'song'])
  // Somebody more urgent needs the last one too.
  ask('f', 'player')
  await turn()
  ask('icon', 'screen')
  await turn()
  expect(await end('a')).toEqual(['f', 'icon'])
  expect(await end('map')).toEqual([])
  expect(await end('song')).toEqual(['c'])
  for (const name of ['f', 'icon', 'b', 'c', 'd', 'e']) await end(name)
  expect(assets.busy).toBe(false)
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
  const { maxDownloads } = assets
  onTestFinished(() => {
    assets.maxDownloads = maxDownloads
  })
  assets.maxDownloads = 3
  await Promise.all(
    Array.from({ length: 10 }, (_, i) => new Promise((done) => assets.load(`${i}.slow`, done))),
  )
  expect(most).toBe(3)
})
