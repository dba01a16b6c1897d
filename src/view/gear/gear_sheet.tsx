import { Label, type NodeProps, type NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { CELL, Txt } from '../../core/kit'
import { type Gear, GearCell } from './gear_cell'
import { writeName } from './gear_head'
import { GearLines, type Line } from './lines'

/** What there is to say of a piece: lines, a sentence, or both. */
export interface Telling {
  lines?: readonly Line[]
  words?: string | undefined
  /** Of the sentence, on a page. */
  colorId?: number | undefined
}

/** A piece with its name and what it gives, narrow enough to stand beside another. */
export class GearSheet extends BaseComponent {
  static layout({ width = 292, ...props }: NodeProps): NodeRecord {
    const name = { left: CELL + 12, width: width - CELL - 12, height: 72, valign: 'center' } as const
    return (
      <column width={width} gap={8} {...props}>
        <node width={width} height={CELL}>
          <GearCell name="cell" left={0} />
          <Txt name="name" as="label" {...name} overflow="shrink" />
        </node>
        <GearLines name="lines" width={width} columns={1} />
      </column>
    )
  }

  /** Without a piece it is a place for one. */
  show(gear: Gear | undefined, { lines = [], words, colorId }: Telling): void {
    this.part('cell', GearCell).setData({ gear, plus: true })
    if (gear) writeName(this.part('name', Label), gear.id, 'onPage')
    else this.write('name', '')
    this.part('lines', GearLines).show(lines, words, colorId)
  }
}
