import { BaseComponent } from '../../core/component/base_component'
import { Piece, pressable, Txt } from '../../core/kit'
import { globals } from '../../global'
import type { DefeatHintRow } from '../../tables/rows/defeatedicon'
import { zqx } from '../../zqx'

export const layout = (
  <Piece is="row" width={140} height={196} use={pressable('didClickHint')}>
    <sprite name="spIcon" y={30} width={116} height={116} />
    <Txt
      name="txtName"
      as="mapName"
      y={-56}
      width={124}
      height={56}
      align="center"
      valign="center"
      overflow="shrink"
    />
  </Piece>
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
