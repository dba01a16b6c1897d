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

it('asks once a minute for a file that the server doesn’t have, unless it’s the world’s or a sound', async () => {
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
  const asked = [await ask('figure'), await ask('screen'), await ask('world'), await ask('sound')]
  expect(asked).toEqual([1, 1, 2, 3])
  await vi.advanceTimersByTimeAsync(60_000)
  expect(await ask('figure')).toBe(4)
  vi.useRealTimers()
})

/** Downloads that end when they are told to; that tells which ones begin in their places. */
function downloads() {
  const begun: string[] = []
  const ends = new Map<string, () => void>()
  assets.handle(['.part'], (address) => {
    begun.push(address.split('.')[0]!)
    return new Promise<void>((end) => ends.set(address, end))
  })
  const ask = (urgency: Urgency, ...names: string[]) => {
    for (const name of names) assets.load(`${name}.part`, () => {}, urgency)
  }
  const end = async (name: string) => {
    ends.get(`${name}.part`)!()
    await turn()
    return begun.splice(0)
  }
  return { ask, end }
}

it('fetches what is urgent first, and keeps room for it beside large files', async () => {
  const { ask, end } = downloads()
  ask('screen', 'first')
  await turn()
  ask('sound', 'song')
  ask('figure', 'a', 'b', 'c', 'd', 'e', 'f')
  ask('world', 'map')
  expect(await end('first')).toEqual(['first', 'map', 'a', 'b', 'song'])
  // Somebody more urgent needs the last one too.
  ask('player', 'f')
  await turn()
  ask('screen', 'icon')
  await turn()
  expect(await end('a')).toEqual(['f', 'icon'])
  expect(await end('map')).toEqual([])
  expect(await end('song')).toEqual(['c'])
  for (const name of ['f', 'icon', 'b', 'c', 'd', 'e']) await end(name)
  expect(assets.busy).toBe(false)
})

it('lets figures in that come after much of the rest, which keeps one place', async () => {
  const { ask, end } = downloads()
  ask('later', 'coin')
  ask('rest', '1', '2', '3', '4', '5', '6', '7')
  await turn()
  ask('figure', 'annie', 'nick', 'wick', 'rowan', 'dora')
  ask('sound', 'wind')
  expect(await end('1')).toEqual(['1', '2', '3', '4', '5'])
  expect([await end('2'), await end('3'), await end('4')]).toEqual([['annie'], ['nick'], ['wick']])
  expect(await end('5')).toEqual(['rowan', '6'])
  // A screen has opened over them.
  ask('portrait', 'fox')
  await turn()
  expect([await end('annie'), await end('fox')]).toEqual([['fox'], []])
  expect(await end('6')).toEqual(['dora', '7'])
  // Now no figure waits.
  expect([await end('nick'), await end('wick'), await end('rowan')]).toEqual([['wind'], [], ['coin']])
  for (const name of ['dora', '7', 'wind', 'coin']) await end(name)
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

it('fetches a picture that comes as nonsense once more, past what the browser keeps', async () => {
  onTestFinished(() => void vi.unstubAllGlobals())
  vi.stubGlobal('createImageBitmap', async (file: Blob) => {
    if ((await file.text()) !== 'a picture') throw new Error('no picture')
    return { width: 4, height: 4, close() {} }
  })
  vi.stubGlobal(
    'fetch',
    async (_address: string, { cache }: RequestInit) =>
      new Response(cache === 'reload' ? 'a picture' : '<p>Welcome to our network'),
  )
  const texture = await new Promise((answer) => assets.load('badge.png', (_error, asset) => answer(asset)))
  expect(texture).toMatchObject({ width: 4, height: 4 })
})
