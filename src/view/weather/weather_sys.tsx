import { Btn, Piece, Pop, Rich } from '../../core/kit'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

const WIDTH = 576

export const layout = (
  <Pop width={WIDTH}>
    <Piece is="glow">
      <node name="ndAnim" />
    </Piece>
    <Rich name="rtDes" width={WIDTH - 80} align="center" />
    <Btn text={['所有天气', 'Weather guide', '날씨 도감']} width={280} click="didClickWenHao" />
  </Pop>
)

/** What the weather is and does. */
export class weather_sys extends view_base {
  private weatherId = 0

  override initData({ weatherId = 0 }: { weatherId?: number } = {}): void {
    this.weatherId = weatherId
  }

  override initWidget(): void {
    const row = Config('weather')?.[this.weatherId]
    if (!row) return
    const { getConfigRealStr } = zqx.CodeBase
    this.write('txtTitle', getConfigRealStr(row, 'name'))
    this.write('rtDes', getConfigRealStr(row, 'des'))
    this.part('ndAnim').addChild(zqx.ResMgr.createAnimById(row.res))
  }

  didClickWenHao(): void {
    zqx.ViewMgr.showUI('weather_des_sys')
  }
}
