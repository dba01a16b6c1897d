import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { List, Panel, RunningLight } from '../../core/kit'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { hunting_rewardItem_unit, type PoolEntry } from './hunting_rewardItem_unit'
import { marquee, SLOW } from './marquee'

const CELL = 92
const MOST_IN_A_ROW = 7

/** The creatures of a ground from the plainest to the finest, and the light that runs over them. */
export class PoolStrip extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <Panel is="tooltip" padding={{ left: 18, right: 18, top: 12, bottom: 16 }} {...props}>
        <List
          name="cells"
          cell="hunting_rewardItem_unit"
          columns={5}
          gap={0}
          cellScale={CELL / 120}
          width={5 * CELL}
          height={CELL}
          maxLength={2 * CELL}
          enterAnim={false}
        />
      </Panel>
    )
  }

  private entries: PoolEntry[] = []
  private readonly running = new RunningLight(this.node, (cell) => this.light(cell))

  get species(): number[] {
    return this.entries.map(({ id }) => id)
  }

  get isRunning(): boolean {
    return this.running.running
  }

  /** It ends a marquee, which then tells nobody. */
  show(pool: readonly number[], offered: number): void {
    this.running.stop()
    this.entries = pool
      .map((id) => ({ id, quality: Config('item')?.[id]?.quality ?? 0, select: id === offered }))
      .sort((a, b) => a.quality - b.quality)
    const cells = this.list('cells', hunting_rewardItem_unit)
    const rows = Math.ceil(pool.length / MOST_IN_A_ROW)
    cells.columns = Math.ceil(pool.length / rows) || 1
    cells.node.width = cells.columns * CELL
    cells.showItem(this.entries)
  }

  light(cell: number): void {
    for (const [at, entry] of this.entries.entries()) entry.select = at === cell
    zqx.NewStore.triggerDesignListener('hunting_update', cell)
  }

  /** For a creature that isn't in the pool it is over at once. */
  runTo(species: number, over: () => void): void {
    const target = this.species.indexOf(species)
    this.light(-1)
    if (target < 0) return over()
    this.running.run([...marquee(this.entries.length, target), { after: SLOW, cell: target }], over)
  }
}
