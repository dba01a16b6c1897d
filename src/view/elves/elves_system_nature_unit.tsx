/*
 * Shows a nature as a row of three texts from its config and recolours the name when a reroll is
 * announced. initData stores the id, and the 'isShow' listener compares it with the event: for
 * openState 3, the row of nature 3 takes NEW and another listening row takes OTHER.
 */
import { Label } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { painted, Txt } from '../../core/kit'
import { zqx } from '../../zqx'

declare module '../../newStore' {
  interface DesignEvents {
    /** The nature that the reroll has brought, 0 for none. */
    isShow: { openState: number }
  }
}

export const layout = (
  <node width={600} height={76} use={painted('row')}>
    <Txt name="txtName" as="rowTitle" left={20} centerY={2} width={180} align="left" overflow="shrink" />
    <Txt name="txtFirst" as="note" left={210} centerY={2} width={180} align="left" overflow="shrink" />
    <Txt name="txtSecond" as="note" left={400} centerY={2} width={180} align="left" overflow="shrink" />
  </node>
)

const NEW = 6
const OTHER = 7

/** A nature, with what it raises and lowers. */
export class elves_system_nature_unit extends BaseComponent {
  private nature = 0

  override initWidget(): void {
    this.addStateLister(({ openState }) => {
      zqx.CodeBase.getColorCfg(this.part('txtName', Label), openState === this.nature ? NEW : OTHER)
    }, 'isShow')
  }

  /** `cfg` is a row of the table `character`. */
  initData(_position: number, { cfg }: { cfg: { id: number } }): void {
    this.nature = cfg.id
    // Taken off its object, so it runs without CodeBase as `this`; it must not come to depend on
    // that.
    const { getConfigRealStr } = zqx.CodeBase
    this.write('txtName', getConfigRealStr(cfg, 'name'))
    this.write('txtFirst', getConfigRealStr(cfg, 'des1'))
    this.write('txtSecond', getConfigRealStr(cfg, 'des2'))
  }
}
