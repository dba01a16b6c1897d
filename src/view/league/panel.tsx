import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Piece, PieceBtn, Txt } from '../../core/kit'
import { zqx } from '../../zqx'
import { openRules } from '../common/open_rules'
import { askContest, contest, hasContest } from './contest'
import { calmHeads, HeadGuard } from './head_guard'

const [LEAGUE, RULES] = [1003720, 1003716]

export interface PanelData {
  /** 0 in the preliminaries, 1 in the finals. */
  openid: number
  /** One object for all panels: the division chosen in the finals. */
  additional: { jy_selectClass: number }
}

export const RulesBtn = (props: NodeProps): NodeRecord => (
  <PieceBtn name="btnRules" is="help" click="clickDescView" {...props} />
)

/** The panel writes the time into "txtClock". */
export const Clock = (props: NodeProps): NodeRecord => (
  <Piece name="ndClock" is="pill" width={400} height={48} {...props}>
    <Piece is="icon-clock" width={48} height={48} left={-4} centerY={0} />
    <Txt name="txtClock" as="label" dark left={52} right={16} height={32} valign="center" overflow="shrink" />
  </Piece>
)

/** A page of the league. It is made when first shown, and from then on only hidden and shown again. */
export abstract class LeaguePanel extends BaseComponent {
  protected mode = 0
  protected additional = { jy_selectClass: 0 }

  initData(_index: number, { openid, additional }: PanelData): void {
    this.mode = openid
    this.additional = additional
  }

  /** It has come to the front again. */
  updateShow(): void {}

  clickDescView(): void {
    openRules(LEAGUE, RULES)
  }

  protected showClock(words: string): void {
    this.shown('ndClock', !!words)
    this.write('txtClock', words)
  }
}

/** The first page of a mode: it asks for the contest, and tells the main view when that is there. */
export abstract class FrontPanel extends LeaguePanel {
  protected readonly heads = new HeadGuard(this)

  override initWidget(): void {
    this.addStateLister(() => this.hearContest(), 'MsgContestDataRsp')
    this.takeContest()
    askContest()
  }

  protected hearContest(): void {
    calmHeads()
    this.takeContest()
  }

  private takeContest(): void {
    if (!this.node.active) return
    if (hasContest()) zqx.NewStore.triggerDesignListener('union_competitionData', contest())
    this.updateShow()
  }
}
