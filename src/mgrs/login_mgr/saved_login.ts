import { storage } from '#engine'
import type { AuthorInfo } from './navigation'

const KEY = 'authorInfo'
const PLAYED_LAST = 'lastAccount'

/** The account and its term, so that the player need not name it again. Never the token. */
export const savedLogin = {
  write({ token: _, ...login }: AuthorInfo): void {
    storage.set(KEY, JSON.stringify(login))
  },

  read(): AuthorInfo | undefined {
    const text = storage.get(KEY)
    if (!text) return undefined
    try {
      const { token: _, ...login } = JSON.parse(text) as AuthorInfo
      return login
    } catch {
      console.error('the saved login could not be read')
      savedLogin.remove()
      return undefined
    }
  },

  remove(): void {
    storage.remove(KEY)
  },

  /** Outlives the login: the player has to name it no more, only to confirm it. */
  get lastAccount(): string | undefined {
    return storage.get(PLAYED_LAST) ?? undefined
  },
  set lastAccount(account: string) {
    storage.set(PLAYED_LAST, account)
  },
}
