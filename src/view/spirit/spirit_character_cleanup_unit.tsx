import { call, instantiate, over, sineOut } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Piece, painted } from '../../core/kit'
import { Config } from '../../tables'
import { ROW, spirit_character_cleanup_item_unit } from './spirit_character_cleanup_item_unit'

const SEEN = 5
const MIDDLE = 2

const REEL_HEIGHT = SEEN * ROW + 16

export const layout = (
  <node
    width={656}
    height={REEL_HEIGHT}
    needs={['spirit_character_cleanup_item_unit']}
    use={painted('inset')}
  >
    <mask width={600} height={SEEN * ROW}>
      <node name="strip" />
    </mask>
    <Piece is="stat-arrow" left={6} centerY={0} width={36} height={36} />
    <Piece is="stat-arrow" right={6} centerY={0} width={36} height={36} rotation={180} />
  </node>
)

const SECONDS_A_STEP = 0.5

/** Five natures in a window; it rolls down and stops with a new one in the middle. */
export class spirit_character_cleanup_unit extends BaseComponent {
  turning = false
  private readonly strip = this.part('strip')
  private readonly rows: spirit_character_cleanup_item_unit[] = []
  /** From the lowest row up. */
  private natures: number[] = []
  private pool: number[] = []

  show(nature: number): void {
    this.natures = this.deal(SEEN).with(MIDDLE, nature)
    this.draw()
  }

  spin(nature: number, stopped: () => void): void {
    const steps = 4 + Math.floor(Math.random() * 3)
    const added = steps + 2
    this.turning = true
    this.natures.push(...this.deal(added).with(steps - 1, nature))
    this.draw()
    this.strip.runAction(
      over(SECONDS_A_STEP * steps, () => (share) => (this.strip.y = -share * added * ROW), sineOut),
      call(() => {
        this.turning = false
        this.natures = this.natures.slice(added)
        this.draw()
        stopped()
      }),
    )
  }

  /** None comes again before all have come. */
  private deal(count: number): number[] {
    return Array.from({ length: count }, () => {
      if (!this.pool.length) this.pool = Object.keys(Config('character') ?? {}).map(Number)
      return this.pool.splice(Math.floor(Math.random() * this.pool.length), 1)[0] ?? 0
    })
  }

  private draw(): void {
    this.strip.y = 0
    while (this.rows.length < this.natures.length) {
      const node = instantiate('spirit_character_cleanup_item_unit')
      node.y = (this.rows.length - MIDDLE) * ROW
      this.strip.addChild(node)
      this.rows.push(node.getComponent(spirit_character_cleanup_item_unit)!)
    }
    for (const [at, row] of this.rows.entries()) {
      const nature = this.natures[at]
      row.node.active = nature !== undefined
      if (nature !== undefined) row.show(nature, at === MIDDLE && !this.turning)
    }
  }
}
