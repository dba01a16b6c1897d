import { BaseComponent } from '../../../core/component/base_component'
import { painted, pressable, Txt } from '../../../core/kit'
import { Config } from '../../../tables'
import type { GiantBookRow } from '../../../tables/rows/cardgiantbook'
import { zqx } from '../../../zqx'
import { SkillSign } from '../skill/skill_pieces'

export const BOOK = { width: 232, height: 80 }

export const layout = (
  <node {...BOOK} use={[painted('row'), pressable('didElvesFunc')]}>
    <SkillSign name="sign" size={58} left={10} centerY={3} />
    <Txt
      name="txtName"
      as="mapName"
      left={74}
      right={10}
      centerY={3}
      height={56}
      valign="center"
      overflow="shrink"
    />
  </node>
)

/** The books that a creature in giant form can wear, as entries for these cells. */
export const giantBooks = () =>
  Object.values(Config('cardgiantbook') ?? {}).flatMap((cfg) =>
    cfg.lv === 1 && cfg.type === 1 ? { cfg } : [],
  )

/** A giant skill book; a tap shows its moves. */
export class elves_system_evolution_down_hugeChange_skillBook_unit extends BaseComponent {
  private moves: readonly number[] = []

  initData(_index: number, { cfg }: { cfg: GiantBookRow }): void {
    this.moves = cfg.skill
    this.part('sign', SkillSign).show(undefined, cfg.skillicon)
    this.write('txtName', zqx.CodeBase.getConfigRealStr(cfg, 'name'))
  }

  didElvesFunc(): void {
    zqx.ViewMgr.showUI('elves_system_giant_moves_sys', null, 0, this.moves)
  }
}
