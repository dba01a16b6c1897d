import { instantiate, Label } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import {
  amountsOf,
  Banner,
  Check,
  List,
  lapsTo,
  Panel,
  Piece,
  Purse,
  pressable,
  Rich,
  RunningLight,
  TimeLeft,
  Txt,
} from '../../../core/kit'
import { DIAMONDS } from '../../../global'
import { rowsOfKind } from '../../../mgrs/code_base/activity_rows'
import { roleData } from '../../../mgrs/code_base/role'
import { refuse } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import { configNumber } from '../../../tables/config_value'
import type { ItemRow } from '../../../tables/rows/item'
import { zqx } from '../../../zqx'
import { rowsOf, windowOf } from '../../activity'
import { affords } from '../../common/afford'
import { openRules } from '../../common/open_rules'
import { DrawButtons, DrawDoor, DrawLock } from '../../draws'
import { colorName } from '../../item/item_face'
import { onRing, wheelPicture } from '../parts'
import { BIG_WHEEL, COUNTDOWN, PRICE_ROW, PRIZE_ROW, wheelState } from './big_wheel'
import { bigTurntable_luckyDraw_roleInfo_unit } from './bigTurntable_luckyDraw_roleInfo_unit'
import { bigTurntable_reward_unit, RECHARGE_RETURN } from './bigTurntable_reward_unit'

export const layout = (
  <node width={688} height={1016}>
    <TimeLeft name="time" left={8} top={0} />
    <Purse is="cur-diamond" currency={1} right={0} top={2} />
    <Banner wash="spark" top={56} bottom={300}>
      <node name="ndBg" cover use={{ ...pressable('didClickBg'), zoomScale: 1 }} />
      <sprite name="spDisc" width={620} height={620} />
      <node name="places" scale={0.88} needs={['bigTurntable_reward_unit']} />
      <Piece is="cur-diamond" width={64} height={64} y={52} />
      <Txt
        name="txtPool"
        as="viewTitle"
        role="stressed"
        dark
        y={-8}
        width={190}
        height={48}
        align="center"
        overflow="shrink"
      />
      <Txt as="label" text={['奖池', 'Prize pool', '누적 상금']} dark y={-50} />
      <node right={66} top={72}>
        <DrawDoor to="rules" click="didClickDescribe" />
      </node>
      <node name="ndReturn" left={22} bottom={16} hidden>
        <prefab is="bigTurntable_reward_unit" name="returned" x={46} y={84} scale={0.84} />
        <TimeLeft name="returnTime" bare="dark" anchor={[0, 0]} scale={0.85} />
      </node>
      <Panel name="ndDes" is="card" width={420} padding={26} gap={6} hidden>
        <Txt name="txtDesName" as="rowTitle" />
        <Rich name="rtDes" width={368} align="center" />
      </Panel>
    </Banner>
    <Piece is="card" left={0} right={0} bottom={106} height={186}>
      <Txt
        as="rowTitle"
        text={['幸运儿', 'Lucky winners', '행운의 주인공']}
        anchor={[0, 0.5]}
        left={24}
        top={18}
      />
      <Check name="skip" text={['跳过动画', 'Skip animation', '연출 건너뛰기']} right={24} top={2} />
      <List
        name="winners"
        cell="bigTurntable_luckyDraw_roleInfo_unit"
        left={24}
        right={20}
        top={66}
        bottom={20}
        gap={2}
        empty={false}
      />
    </Piece>
    <DrawButtons name="draws" centerX={0} bottom={0} />
  </node>
)

const [ONE, TEN] = [1, 2]
const LEAST_LEVEL = 10402
/** From the hub to the cells. */
const RADIUS = 236

const [LOW_LEVEL, HEADING, RULES] = [1001114, 1003829, 1003841]

function priceOfDraw(type: number) {
  const { cond = [] } = rowsOfKind(BIG_WHEEL, PRICE_ROW).at(-1) ?? {}
  return { id: DIAMONDS, count: Number(cond[type === ONE ? 1 : 3]) || 0 }
}

const returnsRecharges = (item: ItemRow | undefined) => item?.effecttype === RECHARGE_RETURN
const closeWheel = () => zqx.ViewMgr.closeUI('bigTurntable_sys')

/** The wheel itself: a light runs to the first prize of a draw. */
export class bigTurntable_luckyDraw_view_unit extends BaseComponent {
  private readonly lock = new DrawLock(this)
  private readonly light = new RunningLight(this.part('places'), (cell) => this.highlight(cell))
  private readonly returned = this.part('returned', bigTurntable_reward_unit)
  private cells: bigTurntable_reward_unit[] = []
  private skip = false

  override initWidget(): void {
    this.addStateLister(() => this.refresh(), 'MsgCrossWheelUpdate')
    this.addStateLister(({ rwdList }) => {
      if (rwdList.length) this.lock.show((done) => this.run(rwdList, done))
    }, 'MsgCrossWheelUpdate')
    this.addStateLister(() => this.didClickBg(), 'bigTurnt_hideDes')
    this.addStateLister(() => this.light.running || this.build(), 'UpdateActData')
  }

  /** Runs each time the tab is shown. */
  initData(): void {
    zqx.Net.request(Proto_MAP.Activity.MsgCrossWheelInfoReq)
    this.showSkip(false)
    this.build()
  }

  private build(): void {
    const [, end] = windowOf(BIG_WHEEL, 'Show')
    this.part('time', TimeLeft).until(end, { ...COUNTDOWN, onEnd: closeWheel })
    if (!zqx.CodeBase.isTimeStampEffective(end)) this.scheduleOnce(closeWheel)
    const click = (item: ItemRow) => this.describe(item)
    const prizes = rowsOfKind(BIG_WHEEL, PRIZE_ROW).map(({ reward }) => amountsOf(reward)[0] ?? { id: 0 })
    for (const { node } of this.cells) node.destroy()
    this.cells = prizes.map((prize, at) => {
      const node = instantiate('bigTurntable_reward_unit')
      const cell = node.getComponent(bigTurntable_reward_unit)!
      const { x, y } = onRing(at, prizes.length, RADIUS)
      node.setPosition(x, y)
      cell.setData({ ...prize, click })
      this.part('places').addChild(node)
      return cell
    })
    this.highlight(0)
    this.picture('spDisc', wheelPicture(`disc-${prizes.length}`))

    const items = Config('item') ?? {}
    const returns = prizes.some(({ id }) => returnsRecharges(items[id]))
    this.shown('ndReturn', returns)
    if (returns) {
      const [id] = Object.entries(items).find(([, item]) => returnsRecharges(item))!
      this.returned.setData({ id: Number(id), click })
    }
    // Before its rows have come, the price isn't known: it would read "Free".
    if (rowsOf(BIG_WHEEL))
      this.part('draws', DrawButtons).show(
        [priceOfDraw(ONE), () => this.didClickOne()],
        [priceOfDraw(TEN), () => this.didClickTen()],
      )
    this.refresh()
  }

  private refresh(): void {
    const { msgList = [], goldPool = 0, returnEnd = 0 } = wheelState()
    this.list('winners', bigTurntable_luckyDraw_roleInfo_unit).showItem(msgList)
    this.write('txtPool', goldPool)
    this.returned.setItemState(!zqx.CodeBase.isTimeStampEffective(returnEnd))
    this.part('returnTime', TimeLeft).until(returnEnd, {
      format: (seconds) => zqx.CodeBase.getSecondTByTimeString(seconds, true),
      over: '',
      onEnd: () => this.returned.setItemState(true),
    })
  }

  private highlight(lit: number): void {
    for (const [at, cell] of this.cells.entries()) cell.updteState(at === lit)
  }

  private run(keys: readonly number[], done: () => void): void {
    const rows = rowsOfKind(BIG_WHEEL, PRIZE_ROW)
    const prizes = keys.flatMap((won) => amountsOf(rows.find(({ key }) => key === won)?.reward))
    const target = rows.findIndex(({ key }) => key === keys[0])
    const reveal = () => {
      zqx.NewStore.triggerDesignListener('bigTurnt_runing', false)
      done()
      if (prizes.length) zqx.ViewMgr.showUI('bigTurntable_reward_pop', null, 0, prizes)
    }
    if (target < 0) console.warn('The big wheel has no cell with the key', keys[0])
    // On a hidden tab the light would stand still, with the tabs locked.
    if (this.skip || target < 0 || !this.node.active) return reveal()
    zqx.NewStore.triggerDesignListener('bigTurnt_runing', true)
    this.light.run(lapsTo(this.cells.length, target), reveal)
  }

  private describe(item: ItemRow): void {
    this.write('txtDesName', zqx.CodeBase.getConfigRealStr(item, 'name'))
    colorName(this.part('txtDesName', Label), item.quality)
    this.write('rtDes', zqx.CodeBase.getConfigRealStr(item, 'describe'))
    this.shown('ndDes', true)
  }

  private showSkip(skip: boolean): void {
    this.skip = skip
    this.part('skip', Check).show(skip, () => this.didClickChoose())
  }

  didClickOne(): void {
    this.draw(ONE)
  }

  didClickTen(): void {
    this.draw(TEN)
  }

  private draw(type: number): void {
    const level = configNumber(LEAST_LEVEL)
    if ((roleData().lv ?? 0) < level) return refuse(LOW_LEVEL, level)
    if (this.lock.busy || !affords(priceOfDraw(type))) return
    this.lock.ask(Proto_MAP.Activity.MsgCrossWheelDrawReq, { type })
    this.lock.holdGains()
    this.didClickBg()
  }

  didClickChoose(): void {
    this.showSkip(!this.skip)
  }

  didClickDescribe(): void {
    openRules(HEADING, RULES)
  }

  didClickBg(): void {
    this.shown('ndDes', false)
  }
}
