import { call, wait } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { Piece, Txt } from '../../../core/kit'
import { zqx } from '../../../zqx'
import { Reel, STRIP } from './reel'

declare module '../../../newStore' {
  interface DesignEvents {
    /** Rolls the fortune cat's reel `id` to a digit, or clears it with -1. */
    fortuneCat_aniNum: { id: number; num: number; last?: boolean }
    /** The reel of the highest digit has stopped. */
    fortuneCat_aniEnd: undefined
  }
}

export const layout = (
  <Piece is="card" width={80} height={STRIP + 16}>
    <mask width={68} height={STRIP - 4} y={2}>
      {[0, 1, 2].map((at) => (
        <node name={`strip${at}`}>
          <Txt name={`digit${at}`} as="result" size={68} role="stressed" />
          <Piece name={`line${at}`} is="bar-orange" width={40} />
        </node>
      ))}
    </mask>
  </Piece>
)

/** One digit of the amount won. */
export class fortuneCat_num_item_unit extends BaseComponent {
  private place = 0
  private reel = new Reel(0, 0)

  /** Place 0 shows the units. */
  initData(place: number): void {
    this.place = place
  }

  override initWidget(): void {
    this.addStateLister(
      ({ id, num, last }) => id === this.place && this.begin(num, last),
      'fortuneCat_aniNum',
    )
    this.draw()
  }

  private begin(digit: number, last = false): void {
    this.node.stopAllActions()
    this.reel = new Reel(this.place, digit)
    this.draw()
    if (digit < 0) return
    const stopped = call(() => last && zqx.NewStore.triggerDesignListener('fortuneCat_aniEnd'))
    this.node.runAction(wait(this.place), () => (seconds) => this.roll(seconds), stopped)
  }

  /** As an action answers: below 0 while it goes on. */
  private roll(seconds: number): number {
    this.reel.roll(seconds)
    this.draw()
    return this.reel.stopped ? 0 : -1
  }

  private draw(): void {
    for (const [at, { digit, y }] of this.reel.strips.entries()) {
      this.part(`strip${at}`).y = y
      this.write(`digit${at}`, digit)
      this.shown(`line${at}`, digit === undefined)
    }
  }
}
