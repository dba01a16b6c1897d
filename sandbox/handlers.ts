import type { Messages } from '../src/protocol'
import { allFeatures, gather } from './feature'
import type { Player } from './player'

type Name = keyof Messages
type Answer<Message> = (player: Player, message: Message) => void

/** One feature's share of a request that several features hear. */
interface Share<Message> {
  when(message: Message, player: Player): boolean
  answer: Answer<Message>
}

/** What the game server does with a message, by its full name; answers go out through `player.send`. */
export type Handlers = { [N in Name]?: Answer<Messages[N]> | Share<Messages[N]> }

let plain: Record<string, Answer<never>> = {}
let shares: [name: string, share: Share<never>][] = []

export function gatherHandlers() {
  const handlersIn = (handlers: Handlers = {}) => Object.entries<Answer<never> | Share<never>>(handlers)
  plain = gather('message', ({ messages }) =>
    Object.fromEntries(
      handlersIn(messages).flatMap(([name, one]) => (typeof one === 'function' ? [[name, one]] : [])),
    ),
  )
  shares = allFeatures()
    .flatMap(({ messages }) => handlersIn(messages))
    .flatMap(([name, one]) => (typeof one === 'function' ? [] : [[name, one]]))
}

/** Who answers a message: the feature whose share it is, else the one that takes all of its name. */
export function handlerOf(player: Player, name: Name, message: never): Answer<never> | undefined {
  const fitting = shares.filter(([shared, { when }]) => shared === name && when(message, player))
  if (fitting.length > 1) throw new Error(`${fitting.length} features take ${JSON.stringify(message)}`)
  return fitting[0]?.[1].answer ?? plain[name]
}
