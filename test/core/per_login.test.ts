import { expect, it } from 'vitest'
import { forgetLogin, perLogin } from '../../src/lib/per_login'

it('leaves nothing of a login, neither in nested records nor in fields that came later', () => {
  const state = perLogin((): { seen: number[]; partner?: number } => ({ seen: [] }))
  for (const login of [1, 2]) {
    state.seen.push(login)
    state.partner = login
    forgetLogin()
    expect(state).toStrictEqual({ seen: [] })
  }
})
