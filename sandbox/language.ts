import type { Language } from './art/painter'
import type { Player } from './player'
import type { Words } from './tables'

/** Out of the header "accept-language". */
export const languageIn = (accepted = ''): Language =>
  accepted.startsWith('zh') ? 'zh' : accepted.startsWith('ko') ? 'kr' : 'en'

/** By account. No message names the language: the navigation service notes it on the way to the game. */
export const languages = new Map<string, Language>()

/** Free text in a message, as that player reads it. What a player has typed stays as it is. */
export const readBy = (player: Player, said: string | Words) =>
  typeof said === 'string' ? said : said[languages.get(player.account) ?? 'en']
