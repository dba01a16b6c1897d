import type { NodeProps, NodeRecord } from '#engine'
import type { LayoutName } from '../../layouts/names'
import { ChoiceCell } from '../component/choice'
import { Chip, type ChipLook } from './chips'
import { inlaid } from './inlaid'

/** A chip as the cell of a `Choice`. */
export class ChipTab<Entry extends ChipLook = ChipLook> extends ChoiceCell<Entry> {
  static layout(props: NodeProps): NodeRecord {
    return (
      <row {...props}>
        <Chip name="chip" />
      </row>
    )
  }

  protected draw(): void {}

  override setSelect(chosen: boolean): void {
    this.part('chip', Chip).show(this.entry, chosen, () => this.didClick())
  }
}

interface ChipTabsProps extends NodeProps {
  name: string
  /** A layout whose class extends `ChipTab`. */
  cell: LayoutName
  count: number
}

/** A line of such cells, which bear its name and their number from 0. */
export const ChipTabs = ({ cell, count, ...props }: ChipTabsProps): NodeRecord => (
  <scroll direction="horizontal" use={inlaid} cancelDistance={24} height={88} {...props}>
    <row gap={8} padding={{ right: 4 }}>
      {Array.from({ length: count }, (_, at) => (
        <prefab is={cell} name={`${props.name}${at}`} />
      ))}
    </row>
  </scroll>
)
