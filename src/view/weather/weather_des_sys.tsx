import { Pop, Rich } from '../../core/kit'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

const WIDTH = 632

export const layout = (
  <Pop width={WIDTH} title={['天气', 'Weather', '날씨']}>
    <scroll width={WIDTH - 80} height={560}>
      <Rich name="rtDes" width={WIDTH - 80} />
    </scroll>
  </Pop>
)

/** All weathers there are. */
export class weather_des_sys extends view_base {
  override initWidget(): void {
    const { getConfigRealStr } = zqx.CodeBase
    this.write(
      'rtDes',
      Object.values(Config('weather') ?? {})
        .map((row) => `${getConfigRealStr(row, 'name')}:\n${getConfigRealStr(row, 'des')}\n\n`)
        .join(''),
    )
  }
}
