import { call, forever, rotateBy, wait } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { AnimHolder, Piece } from '../../../core/kit'
import { zqx } from '../../../zqx'
import { drawPicture } from '../capsules/pools'

declare module '../../../newStore' {
  interface DesignEvents {
    /** A twisted egg has been opened. */
    showReward: undefined
  }
}

export const layout = (
  <node>
    <Piece is="shadow" width={220} height={60} y={-140} />
    <node name="ndEgg">
      <Piece name="ndLight" is="rays" width={520} height={520} />
      <sprite name="spEgg" width={320} height={320} />
    </node>
    <AnimHolder name="ndOpening" y={-140} scale={1.25} hidden />
    <AnimHolder name="ndBreak" scale={1.5} />
  </node>
)

const [BREAK, OPENING] = [16011, 16012]
const CLIPS = ['red', 'blue', 'yellow']
const OPENING_TIME = 1.5

/** One of the three eggs on the carousel. */
export class superTwistedEgg_unit extends BaseComponent {
  private readonly opening = this.part('ndOpening', AnimHolder)

  initData(slot: number, egg: number): void {
    this.picture('spEgg', drawPicture(`egg_${egg}`))
    this.showLight(slot === 0)
  }

  override initWidget(): void {
    this.part('ndLight').runAction(forever(rotateBy(12, 360)))
    // Unseen, so that its files are there for the first draw.
    this.opening.play(OPENING, { spineName: 'blue' })
  }

  showLight(on: boolean): void {
    this.shown('ndLight', on)
  }

  playAniFun(egg: number): void {
    this.showOpening(true)
    this.opening.play(OPENING, { spineName: CLIPS[egg] ?? 'yellow' })
    const burst = () => {
      this.showOpening(false)
      this.part('ndBreak', AnimHolder).play(
        BREAK,
        1,
        () => zqx.NewStore.triggerDesignListener('showReward'),
        2,
      )
    }
    this.node.runAction(wait(OPENING_TIME), call(burst))
  }

  private showOpening(on: boolean): void {
    this.shown('ndEgg', !on)
    this.shown('ndOpening', on)
  }
}
