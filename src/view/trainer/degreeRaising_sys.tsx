import { Choice } from '../../core/component/choice'
import { Pending } from '../../core/component/pending'
import { amountsOf, Banner, Btn, BtnFace, FullView, List, Piece, Stage, Txt } from '../../core/kit'
import { heldOf } from '../../mgrs/code_base/items'
import { roleData } from '../../mgrs/code_base/role'
import { refuse, tellPrice, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { common_itemicon_unit } from '../item/common_itemicon_unit'
import { view_base } from '../view_base'
import { degreeRaising_btn } from './degreeRaising_btn'
import { degreeRaising_condition_unit } from './degreeRaising_condition_unit'
import { conditionsOf, degreeHeld, FIRST_DEGREE_NAME } from './degrees'

const DEGREES = [1, 2, 3]
/** Height of the card under the tabs. */
const CARD = 700
const CONDITIONS = { left: 20, right: 20, top: 196, height: 296 }

export const layout = (
  <FullView title={['训练师进阶', 'Trainer Rank', '트레이너 승급']}>
    <Stage name="stage" land="arena" left={0} right={0} top={0} bottom={CARD + 80} />
    <row left={16} bottom={CARD - 8} gap={6}>
      {DEGREES.map((degree) => (
        <prefab is="degreeRaising_btn" name={`tab${degree}`} />
      ))}
    </row>
    <Piece is="card" left={0} right={0} height={CARD} bottom={0} z={-1}>
      <Txt name="txtPrivilege" as="rowTitle" role="stressed" left={28} top={24} />
      <Txt name="txtPrivileges" left={28} right={28} top={66} height={80} overflow="shrink" />
      <Txt text={['进阶条件', 'Requirements', '승급 조건']} as="label" role="note" left={28} top={158} />
      <List name="conditions" cell="degreeRaising_condition_unit" {...CONDITIONS} gap={4} empty={false} />
      <Banner
        name="ndNoNeed"
        wash="leaf"
        hero="hare"
        title={['没有条件', 'None!', '조건 없음']}
        line={['每位训练师都从这里起步。', 'Every trainer starts here.', '모든 트레이너의 출발점입니다.']}
        {...CONDITIONS}
      />
      <Txt text={['进阶消耗', 'Cost', '승급 비용']} as="label" role="note" left={28} bottom={152} />
      <List
        name="costs"
        cell="common_itemicon_unit"
        direction="horizontal"
        left={24}
        right={340}
        bottom={36}
        height={104}
        empty={false}
      />
      <Txt name="ndNoNeed1" text={['免费', 'Free', '무료']} as="number" role="enough" left={28} bottom={72} />
      <Btn name="btnRaise" label="txtRaise" width={296} right={24} bottom={36} click="didClickBtn" />
    </Piece>
  </FullView>
)

const FIRST_TITLE = 1001568
const FIRST_PRIVILEGES = 1001571
const TOO_FAR = 1001577
const RAISE = 1001578
const RAISED = 1001579
const UNMET = 1001580
const TOO_DEAR = 1002524
const ALERT = { title: 1001017, describe: 1002539, sure: 1002425, cancel: 1002426 }

const costOf = (degree: number) =>
  amountsOf(Config('trainer')?.[degree]?.cost).map((cost) => ({
    ...cost,
    short: heldOf(cost.id) < cost.count,
  }))

const qualifiesFor = (degree: number) => conditionsOf(degree).every(({ isOK }) => isOK)

/** The trainer's degrees: what each brings, asks for and costs, and the step to the next one. */
export class degreeRaising_sys extends view_base {
  private readonly raising = new Pending(this).untilDiffers(() => roleData().trainerlv)
  private readonly tabs = new Choice(
    DEGREES.map((degree) => this.part(`tab${degree}`, degreeRaising_btn)),
    {
      may(degree) {
        const inReach = degree <= degreeHeld() + 1
        if (!inReach) refuse(TOO_FAR)
        return inReach
      },
      chosen: () => this.draw(),
    },
  )

  private held = degreeHeld()

  override initWidget(): void {
    this.tabs.show(DEGREES)
    this.tabs.mark(0)
    this.follow(this.draw)
  }

  private get degree(): number {
    return this.tabs.index + 1
  }

  private draw(): void {
    const { degree } = this
    this.showTrainer()
    this.write('txtPrivilege', text(FIRST_TITLE + degree - 1))
    this.write('txtPrivileges', text(FIRST_PRIVILEGES + degree - 1))
    for (const part of ['ndNoNeed', 'ndNoNeed1']) this.shown(part, degree === 1)
    this.list('conditions', degreeRaising_condition_unit).showItem(conditionsOf(degree))
    this.list('costs', common_itemicon_unit).showItem(
      costOf(degree).map(({ id, count, short }) => ({
        id,
        count,
        meet: short,
        isBig: true,
        isShowSymbol: true,
      })),
    )
    const button = this.part('btnRaise', BtnFace)
    if (degreeHeld() >= degree) button.show('grey', RAISED)
    else button.show(qualifiesFor(degree) ? 'gold' : 'grey', RAISE)
  }

  private showTrainer(): void {
    const held = degreeHeld()
    const line = held ? text(FIRST_DEGREE_NAME + held - 1) : ''
    const plate = { name: roleData().name, line, stars: held, mostStars: DEGREES.length }
    const stage = this.part('stage', Stage)
    stage.showImage(zqx.DataMgr.getDataInst('Role').getRolePlayerId(), plate, 'trainer')
    if (held > this.held) stage.celebrate()
    this.held = held
  }

  didClickBtn(): void {
    const { degree } = this
    if (degreeHeld() >= degree || this.raising.holdsBack()) return
    if (!qualifiesFor(degree)) return refuse(UNMET)
    if (costOf(degree).some(({ short }) => short)) return refuse(TOO_DEAR)
    zqx.ViewMgr.showAlert({
      title: text(ALERT.title),
      describe: text(ALERT.describe),
      sureText: text(ALERT.sure),
      cancelText: text(ALERT.cancel),
      showCloseBtn: false,
      sureCallback: () => this.raise(degree),
    })
  }

  private raise(id: number): void {
    if (this.raising.ask(Proto_MAP.Role.MsgTrainerUpReq, { id })) costOf(id).forEach(tellPrice)
  }
}
