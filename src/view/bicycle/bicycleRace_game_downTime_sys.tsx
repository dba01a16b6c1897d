import { scaleTo, sequence } from '#engine'
import { Piece, Txt } from '../../core/kit'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

declare module '../../newStore' {
  interface DesignEvents {
    /** The countdown has run out: the race starts. */
    bicycleRace_downTime: undefined
  }
}

export const layout = (
  <node cover fields={{ winFull: true, seeThrough: true }} use={{ type: 'block' }}>
    <Piece name="ndDial" is="round" width={240} height={240} centerX={0} centerY={0}>
      <Txt name="txtCount" as="result" size={140} role="stressed" dark y={8} />
    </Piece>
  </node>
)

/** Counts five seconds down to the start. */
export class bicycleRace_game_downTime_sys extends view_base {
  private left = 5

  override initWidget(): void {
    this.pulse(0.2)
    this.schedule(this.count, 1)
  }

  private readonly count = (): void => {
    this.left -= 1
    if (this.left > 0) return this.pulse(0.1)
    this.unschedule(this.count)
    this.close()
    zqx.NewStore.triggerDesignListener('bicycleRace_downTime')
  }

  private pulse(back: number): void {
    this.write('txtCount', this.left)
    this.part('ndDial').runAction(sequence(scaleTo(0.1, 1.3), scaleTo(back, 1)))
  }
}
