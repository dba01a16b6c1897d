/** Where errors end that game code throws inside a hook, a timer or a listener: they are told, and the frame goes on. */
export const faults = {
  report(where: string, error: unknown): void {
    console.error(where, error)
  },
}

/** Runs one piece of game code; an error in it is reported and goes no further. False after an error. */
export function guarded(where: string, run: () => void): boolean {
  try {
    run()
    return true
  } catch (error) {
    faults.report(where, error)
    return false
  }
}
