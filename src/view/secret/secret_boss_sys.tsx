import { Piece, Txt } from '../../core/kit'
import { view_base } from '../view_base'

const STRIPS = [0, 1, 2]
const WIDTH = 720
/** Pixels a second, and seconds. */
const [SPEED, SHOWN] = [360, 2]
const RED = 0xf2685a

export const layout = (
  <node cover fields={{ winFull: true }}>
    <node left={0} right={0} centerY={220} height={150}>
      <Piece is="glow" width={1700} height={520} color={RED} />
      <Piece is="tooltip" left={-40} right={-40} height={150} />
      <node left={0}>
        {STRIPS.map((at) => (
          <node name={`strip${at}`} x={at * WIDTH}>
            <Piece is="icon-battle" x={60} y={4} width={104} height={104} />
            <Txt
              text={['首领出现了！', 'The boss appears!', '보스 출현!']}
              as="result"
              role="short"
              dark
              x={60 + WIDTH / 2}
              y={4}
            />
          </node>
        ))}
      </node>
    </node>
  </node>
)

/** A band that runs over a map for a moment when a boss has been revealed. */
export class secret_boss_sys extends view_base {
  private readonly strips = STRIPS.map((at) => this.part(`strip${at}`))

  override initWidget(): void {
    this.fadeIn()
    this.delayFunction(() => this.close(), SHOWN)
  }

  override update(dt: number): void {
    for (const strip of this.strips) {
      const x = strip.x - SPEED * dt
      strip.x = x < -WIDTH ? x + STRIPS.length * WIDTH : x
    }
  }
}
