import type { NodeProps, NodeRecord } from '#engine'
import { List, Stat } from '../../core/kit'
import { colorOf } from '../gear'
import { gradeColor, type Line, signed } from './lines'

export const layout = Stat.layout({})

/** A list of these cells, as long as they are. */
export const Lines = (props: NodeProps): NodeRecord => (
  <List
    cell="equip_masterAttr_unit"
    width={552}
    height={58}
    gap={4}
    maxLength={372}
    enterAnim={false}
    {...props}
  />
)

/** An attribute of trainer equipment, its value in the colour of its grade. */
export class equip_masterAttr_unit extends Stat {
  readonly wide = true

  initData(_index: number, { bonus, grade, added, exact }: Line): void {
    this.show(bonus, {
      value: signed(bonus, exact),
      gain: added && `(${signed(added, exact)})`,
      color: colorOf(gradeColor(grade)),
    })
  }
}
