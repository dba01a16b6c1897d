import { Pending } from '../../core/component/pending'
import { List, Pop } from '../../core/kit'
import { buildingAt, canAfford, nextCost } from '../../mgrs/code_base/homeland'
import { tell, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { PRODUCING } from '../../rules/homeland'
import { Config } from '../../tables'
import type { BuildingRow } from '../../tables/rows/build'
import { view_base } from '../view_base'
import { home_buildset_unit, ownedOf } from './home_buildset_unit'

export const layout = (
  <Pop width={688}>
    <List name="svBuildings" cell="home_buildset_unit" gap={8} width={608} height={204} maxLength={844} />
  </Pop>
)

const AT_THE_LIMIT = 1003484
const [WORKSHOPS, STATUES] = [1003485, 1003486]

/** What can be built on an empty plot. */
export class home_buildset_sys extends view_base {
  private readonly building = new Pending(this).untilDiffers(() => buildingAt(this.pos))
  private pos = 0

  override initData({ pos }: { pos: number }): void {
    this.pos = pos
  }

  override initWidget(): void {
    const type = Config('buildposition')?.[this.pos]?.type
    const rows = Object.values(Config('build') ?? {}).filter(({ buildtype }) => buildtype === type)
    this.write('txtTitle', text(type === PRODUCING ? WORKSHOPS : STATUES))
    this.list('svBuildings', home_buildset_unit).showItem(rows.map((row) => ({ row, build: this.build })))
    this.addStateLister(() => this.close(), 'MsgHomeBuildUpdate')
    this.addStateLister(() => buildingAt(this.pos) && this.close(), 'MsgHomelandInfoRsp')
  }

  private readonly build = (row: BuildingRow): void => {
    if (ownedOf(row) >= row.nummax) return tell(AT_THE_LIMIT)
    if (canAfford(nextCost({ type: row.id, level: 0 })))
      this.building.ask(Proto_MAP.HomeBuild.MsgBuildReq, { type: row.id, index: this.pos })
  }
}
