import { Label, type NodeProps, type NodeRecord } from '#engine'
import { List, Stat } from '../../core/kit'
import type { Bonus } from '../../tables/columns'
import { zqx } from '../../zqx'
import type { Line } from './lines'

export const layout = Stat.layout({})

const PLAIN = 8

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

const signed = ([, value, percent]: Readonly<Bonus>) =>
  percent ? `+${zqx.CodeBase.formatNumToBig(value / 100)}%` : `+${value}`

/** An attribute of trainer equipment, its value in the colour of its grade. */
export class equip_masterAttr_unit extends Stat {
  readonly wide = true

  initData(_index: number, { bonus, grade, added }: Line): void {
    const { getColorCfg, nameColorId } = zqx.CodeBase
    this.show(bonus, { value: signed(bonus), gain: added && `(${signed(added)})` })
    getColorCfg(this.part('value', Label), grade ? nameColorId(grade) : PLAIN)
  }
}
