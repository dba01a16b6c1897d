import { Piece, StatIcon, Txt } from '../../../core/kit'
import { Tappable, tappable } from '../../../core/kit/tappable'
import { lang } from '../../../global/lang'
import { textColor } from '../../../skin/look'
import { colorOf, type Line } from '../lines'

export const layout = (
  <node width={552} height={88} use={tappable()}>
    <Piece is="row" cover />
    <Piece name="ndKept" is="row-on" cover />
    <Txt name="txtNumber" as="label" role="note" x={-248} y={3} />
    <StatIcon name="icon" left={48} centerY={3} />
    <column left={96} centerY={3} align="start" gap={-4}>
      <row gap={10}>
        <Txt name="txtName" as="label" />
        <Txt name="txtValue" as="rowTitle" />
      </row>
      <Txt name="txtRange" as="note" role="note" />
    </column>
    <Piece name="ndLock" is="lock" right={20} centerY={3} />
  </node>
)

const UNLOCKED = 70

/** A line of a piece that is being washed; a locked one stays as it is. */
export class gear_wash_unit extends Tappable {
  initData(index: number, { line, locked, tap }: { line: Line; locked: boolean; tap: () => void }): void {
    this.write('txtNumber', index + 1)
    this.part('icon', StatIcon).show(line.type)
    this.write('txtName', `${line.name ?? lang.EquipMentType[line.type] ?? ''}:`)
    this.write('txtValue', line.value)
    for (const part of ['txtName', 'txtValue'])
      this.part(part).color = colorOf(line.colorId) ?? textColor.onPage.normal
    this.write('txtRange', line.range)
    this.shown('txtRange', !!line.range)
    this.shown('ndKept', locked)
    this.part('ndLock').opacity = locked ? 255 : UNLOCKED
    this.onTap(tap)
  }
}
