import { storage } from '#engine'
import type { AuthorInfo } from './navigation'

const KEY = 'authorInfo'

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
}
