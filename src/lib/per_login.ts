const resets: (() => void)[] = []

/** State that ends with the login. The record stays the same one; its fields begin anew. */
export function perLogin<State extends object>(fresh: () => State): State {
  const state = fresh()
  resets.push(() => {
    for (const key in state) delete state[key]
    Object.assign(state, fresh())
  })
  return state
}

/** The full reset calls this. */
export function forgetLogin(): void {
  for (const reset of resets) reset()
}
