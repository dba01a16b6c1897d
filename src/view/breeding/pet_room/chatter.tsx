import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { Panel, Txt } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import { zqx } from '../../../zqx'
import { GLADNESS } from './room_pet'

const [FIRST_LINE, LINES] = [1003437, 16]
const SECOND_TAP = 0.2
const READING = 2

/** Answers one tap with a line in a bubble, and tells it from two. */
export class Chatter extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node {...props}>
        <Panel
          name="ndTalk"
          is="bubble"
          anchor={[0.2, 0]}
          padding={{ left: 24, right: 24, top: 16, bottom: 42 }}
          hidden
        >
          <Txt name="txtTalk" width={250} overflow="resizeHeight" align="center" />
        </Panel>
      </node>
    )
  }

  private taps = 0

  /** While a pet enjoys being tapped twice, further taps do nothing. */
  tap(twice?: () => void): void {
    if (this.taps++) return
    this.clearAllDelayFunc()
    this.shown('ndTalk', false)
    this.delayFunction(() => {
      if (this.taps === 1) return this.talk()
      twice?.()
      this.delayFunction(() => this.hush(), twice ? GLADNESS : 0)
    }, SECOND_TAP)
  }

  hush(): void {
    this.taps = 0
    this.clearAllDelayFunc()
    this.shown('ndTalk', false)
  }

  private talk(): void {
    this.taps = 0
    this.write('txtTalk', text(zqx.CodeBase.getMathFloorArenaNum(FIRST_LINE, FIRST_LINE + LINES)))
    this.shown('ndTalk', true)
    this.delayFunction(() => this.hush(), READING)
  }
}
