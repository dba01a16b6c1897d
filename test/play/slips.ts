import { loop } from '../../src/engine/scene/loop'
import { Lettering } from '../../src/engine/text/lettering'
import { RichText } from '../../src/engine/text/rich-text'

const found = new Set<string>()
let expected: { pattern: RegExp | string; met: boolean }[] = []

/** What fails a test although it threw nothing: errors in the console and broken texts. */
export const slips = {
  add(slip: string): void {
    const fitting = expected.filter(({ pattern }) =>
      typeof pattern === 'string' ? slip.includes(pattern) : pattern.test(slip),
    )
    for (const one of fitting) one.met = true
    if (!fitting.length) found.add(slip)
  },

  /** Those of the test that ends. */
  take(): string[] {
    const missing = expected.filter(({ met }) => !met).map(({ pattern }) => `No error said ${pattern}`)
    const all = [...found, ...missing]
    found.clear()
    expected = []
    return all
  },
}

/** This test provokes such an error in the console, and fails without it. */
export function expectError(pattern: RegExp | string): void {
  expected.push({ pattern, met: false })
}

const BROKEN = /undefined|NaN|\$\{|\[object /
/** A trainer whose name a `RichText` would take for a tag, and leave out. */
const NAMELESS = '<Wynn>'

const isBroken = (text: Lettering) =>
  BROKEN.test(text.string) || (text instanceof RichText && text.string.includes(NAMELESS))

/** Looks for broken texts after each frame. Gives the look, for tests that step no frame. */
export function watchTexts(): () => void {
  const suspects = new Set<Lettering>()
  const { refit } = Lettering.prototype
  Lettering.prototype.refit = function (this: Lettering) {
    if (isBroken(this)) suspects.add(this)
    refit.call(this)
  }
  const look = () => {
    for (const suspect of suspects) {
      const { node, string } = suspect
      if (node?.isValid && !node.activeInHierarchy) continue
      suspects.delete(suspect)
      if (node?.isValid && isBroken(suspect)) slips.add(`The player reads "${string}" in ${node.name}`)
    }
  }
  loop.during('drawn', look)
  return look
}
