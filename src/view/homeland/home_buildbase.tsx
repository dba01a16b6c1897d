import type { Content, NodeRecord } from '#engine'
import { Pending } from '../../core/component/pending'
import { type Amount, Btn, Buttons, CostCells, Landscape, Piece, Pop, painted, Txt } from '../../core/kit'
import { buildingAt, buildingPath, canAfford, levelRow, nextCost } from '../../mgrs/code_base/homeland'
import { tellPrice, text } from '../../mgrs/code_base/say'
import { type HomeBuild, Proto_MAP } from '../../protocol'
import { Collect, PlotChange } from '../../rules/homeland'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

const WORDS = { centerY: 3, height: 56, valign: 'center', overflow: 'shrink' } as const

/** What is so now, and at the next level. */
export const Step = ({ name }: { name: string }): NodeRecord => (
  <node width={552} height={68} use={painted('row')}>
    <Txt name={`txt${name}`} as="note" left={20} right={176} {...WORDS} />
    <Piece is="stat-arrow" right={142} centerY={3} width={28} height={28} />
    <Txt name={`txtNext${name}`} as="label" role="enough" right={12} width={122} {...WORDS} />
  </node>
)

/** Its children stand under the steps. */
export const BuildingLayout = ({ children }: { children?: Content }): NodeRecord => (
  <Pop gap={14}>
    <Landscape width={552} height={236}>
      <sprite name="spBuild" y={4} width={270} height={210} />
    </Landscape>
    <column gap={4}>
      <Step name="Level" />
      <Step name="Daily" />
      {children}
    </column>
    <CostCells name="costs" most={552} />
    <Buttons>
      <Btn text={['拆除', 'Demolish', '철거']} kind="red" click="didClickDes" />
      <Btn name="btnUpgrade" text={['升级', 'Upgrade', '업그레이드']} kind="gold" click="didClickUpgrade" />
    </Buttons>
  </Pop>
)

export const layout = <BuildingLayout />

const LEVEL = 1002572
const DEMOLISH = 1003489
export const TOP_LEVEL = 1003517

/** A building: what it does, its next level, and its end. */
export class home_buildbase extends view_base {
  /** The update may come before what has changed. */
  protected readonly asking = new Pending(this, (how) => {
    if (how === 'answered') tellPrice(this.offered)
    this.offered = undefined
  }).untilDiffers(({ type }) => {
    const building = buildingAt(this.pos)
    // What is collected changes no level.
    return type === Collect.one ? building : building?.level
  })
  protected pos = 0
  /** The first price of the upgrade that was asked for. */
  private offered: Amount | undefined

  override initData({ pos }: { pos: number }): void {
    this.pos = pos
  }

  override initWidget(): void {
    this.addStateLister(({ type }) => type === PlotChange.demolished && this.close(), 'MsgHomeBuildUpdate')
    this.follow(this.redraw)
  }

  private redraw(): void {
    const building = buildingAt(this.pos)
    if (building) this.draw(building)
    else this.close()
  }

  protected draw(building: HomeBuild.BuildData): void {
    const { getConfigRealStr, formatString } = zqx.CodeBase
    const kind = Config('build')?.[building.type ?? 0]
    const [now, next] = [levelRow(building), levelRow(building, 1)]
    const price = nextCost(building)
    this.write('txtTitle', getConfigRealStr(kind, 'name'))
    this.picture('spBuild', kind && buildingPath(kind))
    this.write('txtLevel', text(LEVEL, building.level))
    this.write('txtNextLevel', next?.level ?? text(TOP_LEVEL))
    this.write('txtDaily', formatString(getConfigRealStr(kind, 'builtdescribe'), now?.everyday ?? 0))
    this.write('txtNextDaily', next?.everyday ?? text(TOP_LEVEL))
    this.shown('btnUpgrade', price.length > 0)
    this.shown('costs', price.length > 0)
    this.part('costs', CostCells).show(price)
  }

  didClickUpgrade(): void {
    const building = buildingAt(this.pos)
    const price = building ? nextCost(building) : []
    if (!price.length || !canAfford(price)) return
    if (this.asking.ask(Proto_MAP.HomeBuild.MsgUpgradeReq, { index: this.pos })) this.offered = price[0]
  }

  didClickDes(): void {
    zqx.ViewMgr.showAlert({
      describe: text(DEMOLISH),
      final: true,
      sureCallback: () => this.asking.ask(Proto_MAP.HomeBuild.MsgDemolishReq, { index: this.pos }),
    })
  }
}
