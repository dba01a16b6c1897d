import { Label } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { painted, Txt } from '../../../core/kit'
import type { NatureRow } from '../../../tables/rows/character'
import { zqx } from '../../../zqx'

declare module '../../../newStore' {
  interface DesignEvents {
    /** The nature that the reroll has brought, 0 for none. */
    isShow: { openState: number }
  }
}

export const NATURE_ROW = 76

export const layout = (
  <node width={600} height={NATURE_ROW} use={painted('row')}>
    <Txt name="txtName" as="rowTitle" left={20} centerY={2} width={180} align="left" overflow="shrink" />
    <Txt name="txtFirst" as="note" left={210} centerY={2} width={180} align="left" overflow="shrink" />
    <Txt name="txtSecond" as="note" left={400} centerY={2} width={180} align="left" overflow="shrink" />
  </node>
)

const NEW = 6
const OTHER = 7

export interface NatureEntry {
  cfg: NatureRow & { id: number }
  /** The nature that `isShow` named last. */
  reel: { readonly lit: number }
}

/** A nature, with what it raises and lowers. */
export class elves_system_nature_unit extends BaseComponent {
  private nature = 0

  readonly wide = true

  override initWidget(): void {
    this.addStateLister(({ openState }) => this.light(openState), 'isShow')
  }

  initData(_position: number, { cfg, reel }: NatureEntry): void {
    this.nature = cfg.id
    this.light(reel.lit)
    const { getConfigRealStr } = zqx.CodeBase
    this.write('txtName', getConfigRealStr(cfg, 'name'))
    this.write('txtFirst', getConfigRealStr(cfg, 'des1'))
    this.write('txtSecond', cfg.des1 === cfg.des2 ? '' : getConfigRealStr(cfg, 'des2'))
  }

  private light(nature: number): void {
    zqx.CodeBase.getColorCfg(this.part('txtName', Label), nature === this.nature ? NEW : OTHER)
  }
}
