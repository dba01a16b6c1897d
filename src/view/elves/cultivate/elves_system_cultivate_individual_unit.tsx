import { BaseComponent } from '../../../core/component/base_component'
import { Piece, pressable, Stat } from '../../../core/kit'

export const layout = (
  <node width={324} height={96} use={pressable('didClickLock', { clickDelay: 0 })}>
    <Stat name="stat" bar left={0} right={60} centerY={0} />
    <node width={56} height={56} right={2} centerY={2}>
      <Piece name="ndOpen" is="lock" opacity={70} />
      <Piece name="ndLocked" is="round" scale={0.64}>
        <Piece is="lock" scale={1.2} y={4} />
      </Piece>
    </node>
  </node>
)

export interface Talent {
  /** The attribute. */
  type: number
  value: number
  maxValue: number
  locked: boolean
  tap(): void
}

/** An individual value, which a tap locks against a reroll. */
export class elves_system_cultivate_individual_unit extends BaseComponent {
  private tap: (() => void) | undefined

  setData({ type, value, maxValue, locked, tap }: Talent): void {
    this.tap = tap
    this.part('stat', Stat).show({ type, value, max: maxValue })
    this.shown('ndOpen', !locked)
    this.shown('ndLocked', locked)
  }

  didClickLock(): void {
    this.tap?.()
  }
}
