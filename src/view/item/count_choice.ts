import { view_base } from '../view_base'

/** The base of the pop-ups in which the player chooses how many; their number is the part "txtNum". */
export abstract class CountChoice extends view_base {
  protected number = 1
  protected min = 1
  protected max = 0

  /** Hears each number that is shown, the first one included. */
  protected changed?(number: number): void

  protected choose(number: number): void {
    this.number = number
    this.write('txtNum', number)
    this.changed?.(number)
  }

  clickAddOne(): void {
    this.choose(Math.max(this.min, Math.min(this.number + 1, this.max)))
  }
  clickLessOne(): void {
    this.choose(Math.max(this.number - 1, this.min))
  }
  clickMax(): void {
    this.choose(this.max)
  }
  clickMin(): void {
    this.choose(this.min)
  }

  /** Leaves only the number. */
  protected hideSteps(): void {
    for (const part of ['ndMin', 'ndLess', 'ndAdd', 'ndMax']) this.shown(part, false)
  }
}
