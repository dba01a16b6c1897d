import { afterAll, beforeEach, expect, test, vi } from 'vitest'
// Before there is a page.
import '#engine'

const ask = vi.fn()

beforeEach(() => {
  vi.useFakeTimers()
  vi.spyOn(console, 'error').mockReturnValue()
  vi.stubGlobal('document', { fonts: Object.assign([], { load: async () => [], dispatchEvent() {} }) })
  vi.stubGlobal('fetch', ask)
  vi.stubGlobal('createImageBitmap', async (file: Blob) => {
    if ((await file.text()) !== 'a picture') throw new Error('no picture')
    return { width: 4, height: 4, close() {} }
  })
})
afterAll(() => {
  vi.unstubAllGlobals()
  vi.useRealTimers()
})

test('a page of the skin that the browser keeps as nonsense comes anew', async () => {
  let kept = '<p>Welcome to our network'
  ask.mockImplementation(async (_address: string, how?: RequestInit) => {
    if (how?.cache) kept = 'a picture'
    return new Response(kept)
  })
  const { loadLoginSkin } = await import('../../src/skin/atlas')
  const done = vi.fn()
  loadLoginSkin().then(done)
  await vi.advanceTimersByTimeAsync(3000)
  expect(done).toHaveBeenCalled()
})

test('one that has gone with a release is hardly asked for any more', async () => {
  ask.mockImplementation(async () => new Response(null, { status: 404 }))
  const { loadSkin } = await import('../../src/skin/atlas')
  loadSkin()
  await vi.advanceTimersByTimeAsync(3_600_000)
  const asked = ask.mock.calls.length
  await vi.advanceTimersByTimeAsync(3_600_000)
  expect(ask.mock.calls.length).toBeLessThan(asked * 1.2)
})
