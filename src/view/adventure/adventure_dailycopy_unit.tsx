import { BaseComponent } from '../../core/component/base_component'
import { Btn, BtnFace, Piece, QUICK, Rewards, Stars, Txt, type Words } from '../../core/kit'
import { askBattle } from '../../entity/ask_battle'
import { roleData } from '../../mgrs/code_base/role'
import { tell, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { textColor } from '../../skin/look'
import type { DailyInstanceRow } from '../../tables/rows/dailyInstance'
import { zqx } from '../../zqx'
import { hasUses } from './copy_types'

declare module '../../newStore' {
  interface DesignEvents {
    /** A stage of the daily copies is being swept. */
    dailycopySweeping: undefined
  }
}

const TITLE = 1002231
const [FIGHT, TOO_WEAK] = [1002239, 1002099]
const [NEVER_CLEARED, NO_USES, VIP_TOO_LOW] = [1002236, 1002237, 1002238]
const FROM_VIP = 1002308
const SWEEP: Words = ['扫荡', 'Skip', '소탕']
const CLEAR_FIRST: Words = ['先通关', 'Clear first', '먼저 클리어']
const HARDEST = 3

export const layout = (
  <Piece is="row" width={688} height={156}>
    <row left={24} top={14} height={36} gap={14}>
      <Txt name="txtTitle" as="rowTitle" />
      <Stars name="difficulty" size={28} plain />
    </row>
    <row right={26} top={14} height={36} gap={8}>
      <Txt text={['战力', 'Power', '전투력']} as="note" role="note" />
      <Txt name="txtPower" as="count" />
    </row>
    <Rewards name="rewards" size={84} left={22} top={55} width={310} exact />
    <row right={18} top={64} gap={12}>
      <Btn name="btnSweep" as="small" text={SWEEP} click="didClickSweep" clickDelay={QUICK} />
      <Btn name="btnFight" as="small" text={FIGHT} click="didClickFight" />
    </row>
  </Piece>
)

export interface CopyStage {
  cfg: DailyInstanceRow
  /** It was cleared before. */
  isSweeping: boolean
  /** False while another sweep is under way. */
  sweep(id: number): boolean
}

/** A stage of the daily copies. */
export class adventure_dailycopy_unit extends BaseComponent {
  readonly wide = true
  private stage!: CopyStage

  initData(index: number, stage: CopyStage): void {
    this.stage = stage
    const { cfg, isSweeping } = stage
    const { power = 0, vip = 0 } = roleData()
    const strong = power >= cfg.power
    this.write('txtTitle', text(TITLE, index + 1))
    this.part('difficulty', Stars).show(cfg.difficulty, HARDEST)
    this.write('txtPower', cfg.power)
    this.part('txtPower').color = textColor.onPage[strong ? 'enough' : 'short']
    this.part('rewards', Rewards).show(cfg[`vip${vip}`])
    const left = hasUses(cfg.type)
    this.part('btnFight', BtnFace).show(strong && left ? 'blue' : 'grey', strong ? FIGHT : TOO_WEAK)
    const barrier = vip < cfg.viplv ? text(FROM_VIP, cfg.viplv) : !isSweeping && CLEAR_FIRST
    this.part('btnSweep', BtnFace).show(barrier || !left ? 'grey' : 'blue', barrier || SWEEP)
    this.shown('btnSweep', strong)
  }

  didClickFight(): void {
    const { id, type } = this.stage.cfg
    if (!hasUses(type)) tell(NO_USES)
    else askBattle(() => zqx.Net.request(Proto_MAP.DailyCopy.MsgBattleReq, { id }))
  }

  didClickSweep(): void {
    const { cfg, isSweeping, sweep } = this.stage
    if (!isSweeping) tell(NEVER_CLEARED)
    else if ((roleData().vip ?? 0) < cfg.viplv) tell(VIP_TOO_LOW, cfg.viplv)
    else if (!hasUses(cfg.type)) tell(NO_USES)
    else if (sweep(cfg.id)) zqx.NewStore.triggerDesignListener('dailycopySweeping')
  }
}
