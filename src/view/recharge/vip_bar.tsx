import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Gauge, Rich, squeeze, Txt } from '../../core/kit'
import { roleData } from '../../mgrs/code_base/role'
import { text } from '../../mgrs/code_base/say'
import { onDark } from '../../skin/on_dark'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

const MISSING_FOR = 1001183
const HIGHEST = 1001203
const WIDTH = 376

/** The player's VIP level, and how far it is to the next. */
export class VipBar extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node width={WIDTH} height={140} {...props}>
        <Txt name="txtLevel" as="result" size={48} role="stressed" dark left={0} top={2} />
        <Gauge name="progress" width={WIDTH} y={-16} />
        <Rich name="rtNext" as="note" dark y={-52} />
      </node>
    )
  }

  override initWidget(): void {
    this.follow(this.draw)
  }

  private draw(): void {
    const { vip = 0 } = roleData()
    const { recharge = 0 } = zqx.NewStore.getData('VipData')
    const need = Config('vip')?.[vip + 1]?.recharge
    const gauge = this.part('progress', Gauge)
    this.write('txtLevel', `VIP ${vip}`)
    if (need === undefined) gauge.show(1, 1, text(HIGHEST))
    else gauge.show(recharge, need, `${recharge}/${need}`)
    const missing = (need ?? 0) - recharge
    this.write('rtNext', missing > 0 ? onDark(text(MISSING_FOR, missing, vip + 1)) : '')
    squeeze(this.part('rtNext'), WIDTH)
  }
}
