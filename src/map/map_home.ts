/*
 * Dresses the homeland with animations on its marked cells, then has a building made for each plot
 * of the table.
 */
import { Node, registerClass } from '#engine'
import { Config } from '../tables'
import type { Cell } from '../tables/columns'
import { configNumbers } from '../tables/config_value'
import type { PlotRow } from '../tables/rows/buildposition'
import { zqx } from '../zqx'
import { normal_city } from './normal_city'

/** The animations for the cells that the map marks, in the order of those. */
const ADORNMENTS = 10369

/** The player's homeland, with its plots. */
export class map_home extends normal_city {
  override addMonsters(): void {
    const animations = configNumbers(ADORNMENTS)
    // Collected column by column, and downwards within each, so marks at [1, 5] and [2, 0] take
    // the first and second animation.
    const cells = this.marked('animpath').flatMap((column, x) =>
      column.flatMap((isMarked, y): Cell[] => (isMarked ? [[x, y]] : [])),
    )
    for (const [at, cell] of cells.entries()) {
      const id = animations[at]
      // A mark beyond the end of the list gets an empty node.
      const node = id ? zqx.ResMgr.createAnimById(id) : new Node()
      node.setScale(0.5)
      this.placeAt(cell)({ node })
    }
    for (const plot of Object.values(Config('buildposition') ?? {})) this.addMonsterSync(plot)
  }

  addMonsterSync(plot: PlotRow): void {
    zqx.EntityMgr.createHomeBuild(plot, this.placeAt(plot.position))
  }
}

registerClass(map_home)
