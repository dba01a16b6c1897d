import { clickRecords } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Txt } from '../../core/kit'
import { globals } from '../../global'
import type { DefeatHintRow } from '../../tables/rows/defeatedicon'
import { zqx } from '../../zqx'

export const layout = (
  <node width={286} height={88} use={{ type: 'button', ps: clickRecords('didClickHint') }}>
    <sprite name="spIcon" left={4} centerY={0} width={80} height={80} />
    <Txt
      name="txtName"
      as="label"
      left={94}
      right={0}
      centerY={0}
      height={64}
      valign="center"
      overflow="shrink"
    />
  </node>
)

export interface DefeatHint {
  cfg: DefeatHintRow
  clickBack?: (cell: result_lose_unit) => void
}

/** A hint on how to get stronger. */
export class result_lose_unit extends BaseComponent {
  private hint: DefeatHint | undefined

  initData(_index: number, hint: DefeatHint): void {
    const { cfg } = hint
    this.hint = hint
    this.picture('spIcon', `${globals.ResNetPath}defeatedicon/${cfg.icon}`)
    this.write('txtName', zqx.CodeBase.textIfAny(cfg, 'name'))
  }

  didClickHint(): void {
    this.hint?.clickBack?.(this)
  }
}
