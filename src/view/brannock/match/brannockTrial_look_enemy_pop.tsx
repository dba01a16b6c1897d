/*
 * Shows a wait popup with a search icon that moves back and forth and a counter of the seconds
 * spent waiting. The counter also limits the wait: once it has reached PATIENCE, the next tick
 * closes the popup.
 */
import { forever, moveBy, sequence } from '#engine'
import { Banner, Piece, Pop, Txt } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import type { Brannocks } from '../../../protocol'
import { view_base } from '../../view_base'

export const layout = (
  <Pop
    width={576}
    title={['正在匹配', 'Finding an opponent', '상대 찾는 중']}
    close={false}
    fields={{ switch: false }}
  >
    <Banner wash="night" hero="fox" width={496}>
      <Piece name="ndGlass" is="search" x={-192} y={44} width={88} height={88} />
    </Banner>
    <Txt name="txtTime" as="number" />
  </Pop>
)

const SEARCHED = 1002989
const PATIENCE = 30

/** Counts the seconds while the server looks for an opponent. */
export class brannockTrial_look_enemy_pop extends view_base {
  private second = 0

  override initData(_reply: Brannocks.MsgBrannocksMateRsp): void {}

  override initWidget(): void {
    // The two moves cancel out, so the icon is back where it started every two seconds and doesn't
    // drift.
    this.part('ndGlass').runAction(forever(sequence(moveBy(1, 64, -76), moveBy(1, -64, 76))))
    this.count()
    this.schedule(() => this.count(), 1)
  }

  private count(): void {
    // initWidget makes the first call itself, so 1 shows at once, 30 shows after 29 seconds, and
    // the call at 30 seconds closes the popup.
    if (this.second >= PATIENCE) return this.close()
    this.second += 1
    this.write('txtTime', text(SEARCHED, this.second))
  }
}
