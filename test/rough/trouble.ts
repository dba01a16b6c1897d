import type { Dice } from '../../sandbox/art/dice'
import { zqx } from '../../src/zqx'
import { wire } from '../play/session'
import type { Mishap } from '../play/wire'

/** Around the player nothing goes wrong, the line breaks, or requests are refused and answers come badly. */
export type Trouble = 'calm' | 'cuts' | 'refusals'

/** Without these there is no way into the game. */
const SPARED = /^(Login|System)\./
const MAP_FILE = /\.tmx$/

/** Every fifth request is refused, and now and then a map can't be had. Gives the end of it. */
export function makeTrouble(dice: Dice): () => void {
  const { fetch } = globalThis
  let requests = 0
  const whim = (name: string): Mishap | undefined => {
    if (SPARED.test(name) || !zqx.Game._loadFinish) return undefined
    requests += 1
    if (requests % 5 === 0) return 'refused'
    if (requests % 7 === 0) return 'late'
    return requests % 11 === 0 ? 'doubled' : undefined
  }
  wire.whim = whim
  globalThis.fetch = async (...request) =>
    zqx.Game._loadFinish && MAP_FILE.test(String(request[0])) && dice.roll() < 0.3
      ? new Response(null, { status: 404 })
      : fetch(...request)
  return () => {
    wire.whim = undefined
    globalThis.fetch = fetch
  }
}
