import { ProgressBar } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { Bar, painted, Txt } from '../../../core/kit'

export const layout = (
  <node width={272} height={88} use={painted('row')}>
    <Txt
      name="txtOdds"
      as="label"
      left={18}
      right={14}
      top={10}
      height={32}
      valign="center"
      overflow="shrink"
    />
    <Bar name="bar" left={14} right={14} bottom={16} />
  </node>
)

/** An outcome of a wash; its weight is in parts of ten thousand. */
export class pet_system_pet_details_baptize_unit extends BaseComponent {
  initData(_index: number, { outcome, weight }: { outcome: string; weight: number }): void {
    this.write('txtOdds', `${outcome} (${weight / 100}%)`)
    this.part('bar', ProgressBar).progress = weight / 10000
  }
}
