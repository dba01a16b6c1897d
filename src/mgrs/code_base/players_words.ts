import { escapeMarkup } from '#engine'

/** What a player wrote, for a label: its line breaks cannot push the rest of the screen away. */
export const oneLine = (words: string) => words.replace(/[\s\u0085]+/g, ' ')

/** What a player wrote or is called, as a piece of a rich text: it shows as it stands. */
export const plain = (words: string) => escapeMarkup(oneLine(words))
