import { randomUUID } from 'node:crypto'

const accounts = new Map<string, string>()

/** The navigation service gives tokens out, the game servers take them. */
export function newToken(account: string): string {
  const token = randomUUID()
  accounts.set(token, account)
  return token
}

export const accountOf = (token: string) => accounts.get(token)
