import { expect, it, vi } from 'vitest'

it('after a phone call the page is heard as soon as it comes back', async () => {
  const page = new EventTarget()
  vi.stubGlobal('document', page)
  vi.stubGlobal('addEventListener', page.addEventListener.bind(page))
  vi.stubGlobal(
    'AudioContext',
    class {
      state = 'running'
      async resume() {
        this.state = 'running'
      }
    },
  )
  const { isHeard, speaker } = await import('../../src/engine/sound/speaker')
  Object.assign(speaker()!, { state: 'interrupted' })
  expect(isHeard()).toBe(false)
  page.dispatchEvent(new Event('visibilitychange'))
  expect(isHeard()).toBe(true)
})
