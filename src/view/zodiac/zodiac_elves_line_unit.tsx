import { BaseComponent } from '../../core/component/base_component'
import { Piece } from '../../core/kit'
import { color } from '../../skin/look'
import { DASH } from './path'

export const layout = (
  <node width={DASH} height={20}>
    <Piece name="ndDark" is="bar-blue" width={DASH / 0.6} scale={0.6} color={color.plumPale} opacity={130} />
    <node name="ndLit">
      <Piece is="glow" width={72} height={48} opacity={170} />
      <Piece is="bar-orange" width={DASH / 0.7} scale={0.7} />
    </node>
  </node>
)

interface Dash {
  /** The floor that its path leaves. */
  id: number
  isPass: boolean
  /** From 1. */
  index: number
}

const STEP = 0.1

/** A dash of the path; it lights up after the one before it. */
export class zodiac_elves_line_unit extends BaseComponent {
  private dash: Dash | undefined

  override initWidget(): void {
    this.addStateLister(({ id, isPass }) => {
      if (id === this.dash?.id) this.delayFunction(() => this.light(isPass), STEP * this.dash.index)
    }, 'zodiac_line_show')
  }

  initData(dash: Dash): void {
    this.dash = dash
    this.light(dash.isPass)
  }

  private light(on: boolean): void {
    this.shown('ndLit', on)
    this.shown('ndDark', !on)
  }
}
