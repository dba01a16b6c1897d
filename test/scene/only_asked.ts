import { vi } from 'vitest'
import type { Messages } from '../../src/protocol'
import { asked, player } from '../play'

/** For the rest of the test the world sends that answer only to who has asked for it. */
export function onlyAsked(answer: keyof Messages, question: keyof Messages): void {
  const send = player.send.bind(player)
  let answered = asked(question).length
  vi.spyOn(player, 'send').mockImplementation((name, record) => {
    if (name === answer && asked(question).length <= answered) return
    if (name === answer) answered += 1
    send(name, record)
  })
}
