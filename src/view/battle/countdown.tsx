import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Piece, Strip, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'

const SECONDS = 10
const OWN_TURN = 1002582
const OTHERS_TURN = 1001993

/** The time that a turn between two players may take. */
export class TurnCountdown extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <Strip is="pill" height={48} gap={10} padding={{ left: 14, right: 20 }} {...props} hidden>
        <Piece is="icon-clock" width={36} height={36} />
        <Txt name="txtWhose" as="label" dark />
        <Txt name="txtTime" as="number" role="stressed" dark width={36} align="center" overflow="shrink" />
      </Strip>
    )
  }

  private _leftTime = 0
  private over: (() => void) | undefined

  run(own: boolean, over: () => void): void {
    this._leftTime = SECONDS
    this.over = over
    this.node.active = true
    this.write('txtWhose', text(own ? OWN_TURN : OTHERS_TURN))
    this.write('txtTime', SECONDS)
  }

  stop(): void {
    this.node.active = false
  }

  override update(dt: number): void {
    this._leftTime -= dt
    if (this._leftTime > 0) return this.write('txtTime', Math.floor(this._leftTime))
    this.stop()
    this.over?.()
  }
}
