import { expect, it, vi } from 'vitest'
import { forgetLogin, perLogin } from '../../src/lib/per_login'
import { warnOnce } from '../../src/tables/warn_once'

it('leaves nothing of a login, neither in nested records nor in fields that came later', () => {
  const state = perLogin((): { seen: number[]; partner?: number } => ({ seen: [] }))
  for (const login of [1, 2]) {
    state.seen.push(login)
    state.partner = login
    forgetLogin()
    expect(state).toStrictEqual({ seen: [] })
  }
})

it('what is missing is told again after the next login', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  for (let login = 0; login < 2; login++) {
    for (const id of [1, 1, 2]) warnOnce('There is no star', id)
    forgetLogin()
  }
  expect(warn.mock.calls.map(([, id]) => id)).toEqual([1, 2, 1, 2])
})
