import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { List, Piece, painted } from '../../../core/kit'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { elves_system_nature_unit, NATURE_ROW, type NatureEntry } from './elves_system_nature_unit'

const GAP = 4
const PITCH = NATURE_ROW + GAP
const STEP = 0.55
const GLIDE = 0.5
/** From the nature that it shows: the rows at the start, and those that a spin adds. Three follow it in both. */
const AT_FIRST = [-2, -1, 0, 1, 2, 3]
const SPUN = [5, 4, 3, 2, 1, 0, -1, -2, -3]
const FOLLOWING = 3

/** Three natures in a window; it turns row by row and stops on one. */
export class NatureReel extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node height={3 * PITCH + 20} {...props} use={painted('inset')}>
        <List
          name="natures"
          cell="elves_system_nature_unit"
          left={44}
          right={44}
          top={12}
          bottom={12}
          gap={GAP}
          enterAnim={false}
          empty={false}
          mark={false}
        />
        <Piece is="inset" left={4} right={4} top={4} height={PITCH + 6} opacity={130} />
        <Piece is="inset" left={4} right={4} bottom={4} height={PITCH + 6} opacity={130} />
        <Piece is="stat-arrow" left={6} centerY={0} width={36} height={36} />
        <Piece is="stat-arrow" right={6} centerY={0} width={36} height={36} rotation={180} />
        <node cover use={{ type: 'block' }} />
      </node>
    )
  }

  /** The nature that is highlighted, 0 while it turns. */
  lit = 0
  turning = false
  private readonly natures = this.list('natures', elves_system_nature_unit)
  private rows: NatureEntry[] = []

  show(nature: number): void {
    this.rows = AT_FIRST.flatMap((by) => this.row(nature + by))
    this.natures.showItem(this.rows, this.topRow)
    this.light(nature)
  }

  spin(nature: number, landed: () => void): void {
    this.turning = true
    this.light(0)
    for (const [step, by] of SPUN.entries())
      this.delayFunction(() => this.advance(nature + by), 0.05 + step * STEP)
    this.delayFunction(() => {
      this.turning = false
      this.light(nature)
      landed()
    }, SPUN.length * STEP)
  }

  private advance(nature: number): void {
    this.rows = [...this.rows, ...this.row(nature)]
    this.natures.showItem(this.rows)
    this.natures.scrollTo({ y: this.topRow * PITCH }, GLIDE)
  }

  private get topRow(): number {
    return Math.max(0, this.rows.length - FOLLOWING - 2)
  }

  /** The ids go round. */
  private row(nature: number): NatureEntry[] {
    const table = Config('character') ?? {}
    const count = Object.keys(table).length
    const id = ((((nature - 1) % count) + count) % count) + 1
    const row = table[id]
    return row ? [{ cfg: { ...row, id }, reel: this }] : []
  }

  private light(nature: number): void {
    this.lit = nature
    zqx.NewStore.triggerDesignListener('isShow', { openState: nature })
  }
}
