import { expect, it, vi } from 'vitest'

it('the first sound starts the output, and after a phone call it is back with the page', async () => {
  const page = new EventTarget()
  vi.stubGlobal('document', page)
  vi.stubGlobal('addEventListener', page.addEventListener.bind(page))
  vi.stubGlobal(
    'AudioContext',
    class {
      state = 'suspended'
      async resume() {
        this.state = 'running'
      }
    },
  )
  const { isHeard, speaker } = await import('../../src/engine/sound/speaker')
  expect(isHeard()).toBe(true)
  Object.assign(speaker()!, { state: 'interrupted' })
  expect(isHeard()).toBe(false)
  page.dispatchEvent(new Event('visibilitychange'))
  expect(isHeard()).toBe(true)
})
