import { ProgressBar } from '#engine'
import { Bar, CellFace, Piece, painted, pressable, Txt } from '../../../core/kit'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { ItemFace } from '../../item/item_face'

export const layout = (
  <node width={324} height={96} use={[painted('row'), pressable('didClickStone', { clickDelay: 0 })]}>
    <Piece name="ndSelect" is="row-on" cover hidden />
    <CellFace left={8} centerY={3} scale={0.74} />
    <Txt
      name="txtName"
      as="label"
      size={22}
      role="note"
      left={94}
      right={118}
      top={14}
      height={30}
      overflow="shrink"
    />
    <Txt name="txtValue" as="label" right={16} top={12} />
    <Bar name="bar" is="bar-green" left={92} right={14} bottom={16} />
  </node>
)

export interface Effort {
  /** The attribute. */
  type: number
  value: number
  effortsMax: number
  /** Its stone, and how many the player holds. */
  id: number
  count: number
  isSelect: boolean
  tap(): void
}

/** An effort value, with the stone that raises it. */
export class elves_system_cultivate_effort_unit extends ItemFace<Effort> {
  protected show({ type, value, effortsMax, id, count, isSelect }: Effort): void {
    this.showItem(id)
    this.showCount(String(count), 1.25)
    this.spItem.node.opacity = count > 0 ? 255 : 130
    this.shown('ndSelect', isSelect)
    this.write('txtName', zqx.CodeBase.getConfigRealStr(Config('attribute')?.[type], 'value'))
    this.write('txtValue', `${value}/${effortsMax}`)
    this.part('bar', ProgressBar).progress = Math.min(1, value / (effortsMax || 1))
  }

  didClickStone(): void {
    this._data?.tap()
  }
}
