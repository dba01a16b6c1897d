import type { Messages } from '../../../src/protocol'
import type { Handlers } from '../../game'
import type { Player } from '../../player'

type Name = keyof Messages

/** Events without a feature yet whose state comes under another name than the request's: it is empty. */
const REPLIES: Partial<Record<Name, Name>> = {}

export const messages: Handlers = Object.fromEntries(
  Object.entries(REPLIES).map(([request, reply]) => [
    request,
    (player: Player) => player.send(reply, {} as never),
  ]),
)

export const placeholder = true
