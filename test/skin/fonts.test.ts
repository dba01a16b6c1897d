import { expect, test, vi } from 'vitest'
import { fontsReady, loginFontsReady } from '../../src/skin/fonts'

test.each([loginFontsReady, fontsReady])(
  '%o waits not for ever for letters that never come',
  async (ready) => {
    vi.useFakeTimers()
    vi.spyOn(console, 'error').mockReturnValue()
    const load = () => new Promise(() => {})
    const fonts = Object.assign([{ load }], { load, dispatchEvent() {} })
    vi.stubGlobal('document', { fonts })
    const done = vi.fn()
    ready().then(done)
    await vi.advanceTimersByTimeAsync(10_000)
    expect(done).toHaveBeenCalled()
  },
)

test('letters that come after that are told of, and are not called missing before', async () => {
  vi.useFakeTimers()
  const log = vi.spyOn(console, 'error').mockReturnValue()
  const face = { status: 'loading', load: () => new Promise((come) => setTimeout(come, 30_000)) }
  const dispatchEvent = vi.fn()
  vi.stubGlobal('document', { fonts: Object.assign([face], { dispatchEvent }) })
  fontsReady()
  await vi.advanceTimersByTimeAsync(29_000)
  expect(dispatchEvent).not.toHaveBeenCalled()
  face.status = 'loaded'
  await vi.advanceTimersByTimeAsync(1000)
  expect([dispatchEvent.mock.calls.length, log.mock.calls]).toEqual([1, []])
})
