import { player } from '../play'
import { wire } from '../play/session'
import type { Name } from '../play/wire'

/** From now on the world sends that answer only to who has asked for it. */
export function onlyAsked(answer: Name): void {
  const { send } = player
  player.send = (name, record) => {
    const isAsked = wire.asked.at(-1)?.name === answer.replace(/Rsp$/, 'Req')
    if (name !== answer || isAsked) send.call(player, name, record as never)
  }
}
