import { afterAll, beforeAll } from 'vitest'
import { fontStyles } from '#engine'

/** Texts look as they do without the game's skin, which another file of this process may have loaded. */
export function useOwnFont(): void {
  const skin = [...fontStyles]
  beforeAll(() => fontStyles.clear())
  afterAll(() => {
    for (const [name, style] of skin) fontStyles.set(name, style)
  })
}
