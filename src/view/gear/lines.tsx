import { type NodeProps, type NodeRecord, toColor } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { StatGrid, type StatValue, spoken, Txt } from '../../core/kit'
import { textColor } from '../../skin/look'
import { zqx } from '../../zqx'

/** An attribute of a piece of gear, as it is to be read. */
export interface Line {
  type: number
  value: string
  /** In place of the attribute's. */
  name?: string | undefined
  /** A row of the table `color`. */
  colorId?: number | undefined
  /** What the value becomes. */
  next?: string | undefined
  /** What a roll can give. */
  range?: string | undefined
  /** A roll has changed it. */
  fresh?: boolean | undefined
}

/** The lines, each with what its own attribute becomes, and those that are still to come. */
export const becoming = (lines: readonly Line[], next: readonly Line[]): Line[] => [
  ...lines.map((line) => ({ ...line, next: next.find(({ type }) => type === line.type)?.value })),
  ...next
    .filter(({ type }) => !lines.some((line) => line.type === type))
    .map(({ type, value }) => ({ type, value: '+0', next: value })),
]

/** Parts of ten thousand, as "12.30%". */
export const percentage = (value: number) => `${(value / 100).toFixed(2)}%`

/** The same line as something that is added. */
export const added = (line: Line): Line => ({ ...line, value: `+${line.value}` })

export const colorOf = (colorId: number | undefined) =>
  colorId === undefined ? undefined : toColor(zqx.CodeBase.getValueColor(colorId).color)

const tileOf = ({ colorId, fresh, ...line }: Line): StatValue => ({
  ...line,
  color: colorOf(colorId),
  gain: fresh ? spoken(['新', 'New', '신규']) : undefined,
})

/** The lines of a piece on tiles, and a sentence below them or in their place. */
export class GearLines extends BaseComponent {
  static layout({ width = 552, columns = 2, ...props }: NodeProps & { columns?: number }): NodeRecord {
    return (
      <column width={width} gap={8} {...props}>
        <StatGrid name="tiles" width={width} columns={columns} />
        <Txt name="words" size={24} lineHeight={32} width={width} align="center" overflow="resizeHeight" />
      </column>
    )
  }

  show(lines: readonly Line[], words = '', colorId?: number): void {
    this.shown('tiles', lines.length > 0)
    this.part('tiles', StatGrid).show(lines.map(tileOf))
    this.shown('words', !!words)
    this.write('words', words)
    this.part('words').color = colorOf(colorId) ?? textColor.onPage.note
  }
}
