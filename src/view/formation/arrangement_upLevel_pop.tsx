import { Pending } from '../../core/component/pending'
import { Btn, Gauge, Piece, PieceBtn, Pop, painted, Txt } from '../../core/kit'
import { FORMATIONS, formationItem, formationRow, HIGHEST_FORMATION } from '../../mgrs/code_base/formations'
import { tell, text } from '../../mgrs/code_base/say'
import { SLOTS } from '../../mgrs/code_base/teams'
import { type CardTeam, Proto_MAP } from '../../protocol'
import type { FormationLevelRow } from '../../tables/rows/embattle'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { arrangement_upLevel_item_unit } from './arrangement_upLevel_item_unit'
import { arrangement_upLevel_unit } from './arrangement_upLevel_unit'
import { formationIcon } from './effects'

export const layout = (
  <Pop title={['阵型升级', 'Level up formation', '진형 레벨 업']} width={688} gap={16}>
    <node width={608} height={150}>
      <PieceBtn name="btnLeft" is="arrow-left" left={-8} centerY={0} click="clickLeftFunc" clickDelay={0} />
      <Piece is="glow" x={-150} width={200} height={200} />
      <sprite name="spIcon" x={-150} width={124} height={124} />
      <column left={232} centerY={0} gap={4} align="start">
        <Txt name="txtName" as="popupTitle" />
        <Txt name="txtLevel" as="label" role="stressed" />
        <Gauge name="progress" width={284} />
      </column>
      <PieceBtn
        name="btnRight"
        is="arrow-right"
        right={-8}
        centerY={0}
        click="clickRightFunc"
        clickDelay={0}
      />
    </node>
    <grid columns={2} gap={[8, 4]}>
      {SLOTS.map((at) => (
        <prefab is="arrangement_upLevel_unit" name={`effects${at}`} />
      ))}
    </grid>
    <node width={608} height={136} use={painted('inset')}>
      <prefab is="arrangement_upLevel_item_unit" name="item" />
      <Txt
        name="txtNoItem"
        text={['没有这个阵型的兵书', 'You have no manuals for this formation', '이 진형의 병법서가 없습니다']}
        width={560}
        align="center"
        overflow="shrink"
      />
    </node>
    <Btn name="btnUp" text={['升级', 'Level up', '레벨 업']} kind="gold" click="clickUpLevelFunc" />
  </Pop>
)

const LEVEL = 1002325
const AT_HIGHEST = 1002432
const NO_ITEM = 1001976

/** Raises the formations with their items, one formation at a time. */
export class arrangement_upLevel_pop extends view_base {
  private readonly raising = new Pending(this)
  /** What is drawn. */
  private record!: CardTeam.FormationLevel
  /** Where the arrows have led; the panel follows with the answer. */
  private type = 1

  override initData({ data, nowData }: { data: FormationLevelRow; nowData: CardTeam.FormationLevel }): void {
    this.type = data.type
    this.record = nowData
  }

  override initWidget(): void {
    this.addStateLister((record) => this.take(record), 'MsgGetFormationInfoRsp')
    this.addStateLister((record) => {
      this.take(record)
      zqx.Net.request(Proto_MAP.CardTeam.MsgGetAllFormationInfoReq)
    }, 'MsgUpgradeFormRsp')
    this.addStateLister(() => this.raise({ count: 1 }), 'arrangement_upLevel')
    this.addStateLister(() => this.browse(0), 'NetReconnected')
    this.follow(this.draw)
  }

  /** The screen beneath asks for its own formation too. */
  private take(record: CardTeam.FormationLevel): void {
    if (record.formId !== this.type) return
    this.record = record
    this.draw()
  }

  private draw(): void {
    const { formId, info } = this.record
    const [level = 1, exp = 0] = info
    const row = formationRow(formId, level)
    this.write('txtName', row && zqx.CodeBase.getConfigRealStr(row, 'name'))
    this.write('txtLevel', text(LEVEL, level))
    this.picture('spIcon', formationIcon(row))
    if (level >= HIGHEST_FORMATION) this.part('progress', Gauge).show(0, 1, '0 / 0')
    else this.part('progress', Gauge).show(exp, row?.exp ?? 0)
    for (const at of SLOTS)
      this.part(`effects${at}`, arrangement_upLevel_unit).initData(at, row?.attribute?.[at] ?? [])
    const item = formationItem(formId)
    this.shown('item', item.count > 0)
    this.shown('txtNoItem', item.count === 0)
    if (item.count > 0) this.part('item', arrangement_upLevel_item_unit).initData(0, item)
    this.drawArrows()
  }

  private drawArrows(): void {
    this.shown('btnLeft', this.type > 1)
    this.shown('btnRight', this.type < FORMATIONS.length)
  }

  private browse(step: number): void {
    if (!FORMATIONS.includes(this.type + step)) return
    this.type += step
    this.drawArrows()
    zqx.Net.request(Proto_MAP.CardTeam.MsgGetFormationInfoReq, { formId: this.type })
  }

  clickLeftFunc(): void {
    this.browse(-1)
  }
  clickRightFunc(): void {
    this.browse(1)
  }
  clickUpLevelFunc(): void {
    this.raise({})
  }

  /** Nothing is spent on a formation that the player doesn't see yet. */
  private raise(amount: { count?: number }): void {
    const { formId, info } = this.record
    if (formId !== this.type) this.browse(0)
    else if ((info[0] ?? 1) >= HIGHEST_FORMATION) tell(AT_HIGHEST)
    else if (formationItem(formId).count < 1) tell(NO_ITEM)
    else this.raising.ask(Proto_MAP.CardTeam.MsgUpgradeFormReq, { formId, ...amount })
  }
}
