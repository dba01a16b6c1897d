import { call, fadeIn, fadeOut } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Piece, Txt } from '../../core/kit'
import type { BaseType } from '../../protocol'

const SIZE = { width: 112, height: 90, scale: 0.77 }

export const layout = (
  <node width={86} height={69}>
    <Piece is="cell-0" {...SIZE} />
    <Txt name="txtOpen" as="count" size={32} />
    <node name="ndLit" hidden>
      <Piece is="cell-5" {...SIZE} />
      <Txt name="txtLit" as="count" size={32} dark />
    </node>
    <Piece name="ndShine" is="cell-7" {...SIZE} hidden />
  </node>
)

const BLINK = 0.2

/** A number on the bingo card. */
export class luckBingo_number_unit extends BaseComponent {
  private readonly shine = this.part('ndShine')

  initData(_index: number, { cond, status }: BaseType.CondData): void {
    this.write('txtOpen', cond)
    this.write('txtLit', cond)
    if (!this.shine.active) this.shown('ndLit', status === 1)
  }

  /** It has just been drawn. */
  flash(): void {
    const { shine } = this
    this.shown('ndLit', false)
    shine.stopAllActions()
    shine.active = true
    shine.opacity = 255
    shine.runAction(
      fadeOut(BLINK),
      fadeIn(BLINK),
      fadeOut(BLINK),
      call(() => {
        shine.active = false
        this.shown('ndLit', true)
      }),
    )
  }
}
