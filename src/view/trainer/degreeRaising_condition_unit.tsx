import { BaseComponent } from '../../core/component/base_component'
import { Piece, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { textColor } from '../../skin/look'
import type { Condition } from './degrees'

export const layout = (
  <node width={648} height={56}>
    <Piece is="row" cover scale={0.7} />
    <Piece name="ndMet" is="tick" left={14} centerY={3} width={36} height={36} />
    <Piece name="ndUnmet" is="radio-off" left={14} centerY={3} width={36} height={36} />
    <Txt name="txtCondition" as="label" left={62} right={16} centerY={3} overflow="shrink" />
  </node>
)

/** One thing that a degree asks for, ticked when it is met. */
export class degreeRaising_condition_unit extends BaseComponent {
  readonly wide = true

  initData(_index: number, { _i18, isOK, strList }: Condition): void {
    this.write('txtCondition', text(_i18, ...strList))
    this.part('txtCondition').color = textColor.onPage[isOK ? 'enough' : 'normal']
    this.shown('ndMet', isOK)
    this.shown('ndUnmet', !isOK)
  }
}
