import { BaseComponent } from '../../core/component/base_component'
import { Txt } from '../../core/kit'
import { globals } from '../../global'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

export const layout = (
  <node width={258} height={56}>
    <sprite name="spIcon" left={2} width={44} height={44} />
    <Txt name="txtName" as="mapName" dark left={58} centerY={12} width={196} overflow="shrink" />
    <Txt name="txtTime" as="barNumber" role="stressed" dark left={58} centerY={-13} />
  </node>
)

/** Often enough that no second is left out. */
const TICK = 0.2

/** A buff of the trainer, and how long it lasts. */
export class main_buff_unit extends BaseComponent {
  private end = 0

  override initWidget(): void {
    this.schedule(() => this.showTime(), TICK)
  }

  initData(_index: number, { id, buffTime }: { id: number; buffTime: number }): void {
    const row = Config('timebuff')?.[id]
    this.end = buffTime
    this.write('txtName', row && zqx.CodeBase.getConfigRealStr(row, 'name'))
    this.picture('spIcon', row && `${globals.ResNetPath}attribute/${row.icon}`)
    this.showTime()
  }

  private showTime(): void {
    this.write('txtTime', zqx.CodeBase.getTimeDownStrAtTimeStamp(this.end))
  }
}
