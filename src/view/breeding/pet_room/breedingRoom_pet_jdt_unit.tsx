import { BaseComponent } from '../../../core/component/base_component'
import { AT_TOP, Gauge, StatIcon, Txt, worded } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import { PetGrowth } from '../../../rules/pet'
import { Config } from '../../../tables'
import { configNumbers } from '../../../tables/config_value'
import { zqx } from '../../../zqx'

export const layout = (
  <node width={304} height={66}>
    <StatIcon name="icon" size={52} left={0} centerY={0} />
    <Txt name="txtName" as="mapName" dark left={62} top={0} />
    <Gauge name="gauge" left={58} right={0} bottom={0} />
  </node>
)

const INTIMACY = 1003373
const HEALTH = 1003374
const LEVEL = 1001493
const FULL_HEALTH = 10289
const HEALTH_BY_TIME = 10290

interface Entry {
  type: number
  cfg: { value: number; exp: number }
  /** Health counts double. */
  isClear?: boolean
}

/** A pet's intimacy, or the health that it has at this moment. */
export class breedingRoom_pet_jdt_unit extends BaseComponent {
  private readonly gauge = this.part('gauge', Gauge)

  initData(_index: number, { type, cfg, isClear }: Entry): void {
    this.part('icon', StatIcon).show(0, type === PetGrowth.intimacy ? 'cur-friend' : 'stat-health')
    if (type === PetGrowth.intimacy) this.showIntimacy(cfg.value, cfg.exp)
    else this.showHealth(cfg.exp, isClear ? 2 : 1)
  }

  private showIntimacy(level: number, points: number): void {
    const needed = Config('petIntimacy')?.[level]?.exp
    this.write('txtName', `${text(INTIMACY)} ${text(LEVEL, level)}`)
    if (needed) this.gauge.show(points, needed)
    else this.gauge.show(1, 1, worded(AT_TOP))
  }

  private showHealth(until: number, factor: number): void {
    const [seconds, points = 0] = configNumbers(HEALTH_BY_TIME)
    const [, full = 0] = configNumbers(FULL_HEALTH)
    const left = zqx.CodeBase.getCountDownByTimeStamp(until)
    this.write('txtName', text(HEALTH))
    this.gauge.show(seconds ? Math.ceil((left * points * factor) / seconds) : 0, full)
  }
}
