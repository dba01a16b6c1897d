import { call, scaleTo, wait } from '#engine'
import { Piece, Txt } from '../../../core/kit'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'

export const layout = (
  <node cover fields={{ winFull: true }}>
    <Piece name="ndDigit" is="round-gold" width={220} height={220} centerX={0} centerY={140}>
      <Txt name="txtDigit" as="result" size={120} outlineWidth={7} dark y={8} />
    </Piece>
  </node>
)

const POP = 0.15

/** Counts down to the start of the guild race. */
export class guild_match_game_downTime_pop extends view_base {
  override initWidget(): void {
    const second = (digit: number) => [
      call((node) => {
        this.write('txtDigit', digit)
        node.scale = 1.4
      }),
      scaleTo(POP, 1),
      wait(1 - POP),
    ]
    const start = () => {
      zqx.NewStore.triggerDesignListener('su_match_startOrStop_game', 'countdown')
      this.close()
    }
    this.part('ndDigit').runAction(...[3, 2, 1].flatMap(second), call(start))
  }
}
