import { BaseComponent } from '../../core/component/base_component'
import { Btn, BtnFace, Cost, Piece, painted, Txt } from '../../core/kit'
import { copies } from '../../core/kit/copies'
import { buildingPath, buildings, nextCost } from '../../mgrs/code_base/homeland'
import { textColor } from '../../skin/look'
import type { BuildingRow } from '../../tables/rows/build'
import { zqx } from '../../zqx'

export const layout = (
  <node width={608} height={204} use={painted('row')}>
    <Piece is="inset" left={12} top={12} width={184} height={172}>
      <sprite name="spBuild" y={4} width={176} height={137} />
    </Piece>
    <Txt
      name="txtName"
      as="rowTitle"
      left={212}
      right={90}
      top={12}
      height={38}
      valign="center"
      overflow="shrink"
    />
    <Txt name="txtOwned" as="label" right={20} top={16} />
    <Txt
      name="txtDescribe"
      as="note"
      role="note"
      left={212}
      right={20}
      top={50}
      height={56}
      overflow="shrink"
    />
    <column name="ndConsume" left={212} bottom={14} align="start" gap={-8} />
    <Btn
      name="btnBuild"
      text={['建造', 'Build', '건설']}
      as="small"
      right={16}
      bottom={20}
      click="didClickBuild"
    />
  </node>
)

const COST = <Cost bare="page" />

type Entry = { row: BuildingRow; build(row: BuildingRow): void }

export const ownedOf = ({ id }: BuildingRow) => buildings().filter(({ type }) => type === id).length

/** A building that could stand on the plot, with its price and how many of it there are. */
export class home_buildset_unit extends BaseComponent {
  private entry!: Entry

  initData(_index: number, entry: Entry): void {
    const { row } = entry
    const owned = ownedOf(row)
    const price = nextCost({ type: row.id, level: 0 })
    this.entry = entry
    this.picture('spBuild', buildingPath(row))
    this.write('txtName', zqx.CodeBase.getConfigRealStr(row, 'name'))
    this.write('txtDescribe', zqx.CodeBase.getConfigRealStr(row, 'describe'))
    this.write('txtOwned', `${owned}/${row.nummax}`)
    this.part('txtOwned').color = textColor.onPage[owned < row.nummax ? 'enough' : 'short']
    this.part('btnBuild', BtnFace).show(owned < row.nummax ? 'blue' : 'grey')
    for (const [at, node] of copies(this.part('ndConsume'), COST, price.length).entries())
      node.getComponent(Cost)!.show(price[at])
  }

  didClickBuild(): void {
    this.entry.build(this.entry.row)
  }
}
