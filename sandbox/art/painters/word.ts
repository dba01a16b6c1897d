import { INK } from '../colours'
import { lettering } from '../lettering'
import type { Painter } from '../painter'

// Captions that the client shows as pictures: the name is what they say.

export const path: Painter['path'] = /^(?:titleName|buttonsort)\/([A-Z][^/]*)$/
export const samples = ['titleName/Bag', 'buttonsort/Daily_tasks']

export const paint: Painter['paint'] = ([, name]) => {
  const word = name!.replaceAll('_', ' ')
  const size = Math.min(64, 700 / word.length)
  return {
    width: 400,
    height: 96,
    markup: lettering(word, 200, 68, size, INK, 12) + lettering(word, 200, 68, size, '#FFFDF3'),
  }
}
