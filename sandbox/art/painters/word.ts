import { INK } from '../colours'
import { lettering } from '../lettering'
import type { Painter } from '../painter'

// Captions that the client shows as pictures: the name is what they say.

export const path: Painter['path'] = /^(?:titleName|buttonsort)\/([A-Z][^/]*)$/
export const samples = ['titleName/Bag', 'buttonsort/Daily_tasks']

export const paint: Painter['paint'] = ([, name]) => {
  const word = name!.replaceAll('_', ' ')
  return {
    width: 400,
    height: 96,
    markup: lettering(word, 200, 68, 64, INK, 12) + lettering(word, 200, 68, 64, '#FFFDF3'),
  }
}
