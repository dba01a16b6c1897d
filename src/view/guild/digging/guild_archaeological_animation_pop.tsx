import { over, ProgressBar } from '#engine'
import { Bar, Piece, Txt } from '../../../core/kit'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { SEARCH } from './dig'

export const layout = (
  <node cover fields={{ winFull: true, winMask: true }}>
    <node centerX={0} centerY={150}>
      <node name="ndSearch" scale={2} />
      <Piece is="search" width={128} height={128} />
      <Bar name="bar" width={406} y={-170} value={0} />
      <Txt text={['探测中…', 'Searching…', '탐지 중…']} as="rowTitle" dark y={-220} />
    </node>
  </node>
)

const RAYS = 509525
const SPEED = 1.4

/** Shown while a detector works. */
export class guild_archaeological_animation_pop extends view_base {
  override initWidget(): void {
    const bar = this.part('bar', ProgressBar)
    const fill = (share: number) => {
      bar.progress = share
    }
    this.part('ndSearch').addChild(zqx.ResMgr.createAnimById(RAYS, 0, undefined, false, SPEED))
    bar.node.runAction(over(SEARCH, () => fill))
    this.delayFunction(() => this.close(), SEARCH)
  }
}
