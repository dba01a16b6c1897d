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
