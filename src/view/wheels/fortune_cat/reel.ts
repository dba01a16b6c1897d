export const STRIP = 94
export const REELS = 7

const SPEED = 2000
const WRAPS = 10
/** It slows down over so many last wraps. */
const BRAKING = 5

const anyDigit = () => Math.floor(Math.random() * 10)

/** From the units upwards; what the reels can't hold is all nines. */
export const digitsOf = (amount: number) =>
  [...String(Math.min(Math.max(0, amount), 10 ** REELS - 1))].reverse().map(Number)

/** Three strips that run downwards in a circle, and stop with the won digit at height 0. */
export class Reel {
  /** A strip without a digit shows a line. */
  readonly strips = [undefined, anyDigit(), anyDigit()].map((digit, at) => ({ digit, y: STRIP * at }))
  private wrapsLeft: number

  /** A higher place rolls longer. */
  constructor(
    place: number,
    private readonly won: number,
  ) {
    this.wrapsLeft = WRAPS + place
  }

  get stopped(): boolean {
    return this.wrapsLeft <= 0
  }

  roll(seconds: number): void {
    const { strips } = this
    const way = seconds * SPEED * Math.min(1, this.wrapsLeft / BRAKING)
    for (const strip of strips) strip.y -= way
    for (const [at, strip] of strips.entries()) {
      if (strip.y > -STRIP) continue
      strip.y = strips.at(at - 1)!.y + STRIP
      if (at === 0) this.wrapsLeft -= 1
      strip.digit = at === 1 && this.wrapsLeft <= 1 ? this.won : anyDigit()
    }
    if (this.stopped) for (const [at, strip] of strips.entries()) strip.y = STRIP * (at - 1)
  }
}
