import { instantiate } from '#engine'
import {
  Banner,
  type CostBtn,
  FullView,
  Piece,
  Rich,
  RunningLight,
  spoken,
  TimeLeft,
  type Translated,
  Txt,
} from '../../../core/kit'
import { inStock } from '../../../mgrs/code_base/limits'
import { tell, text } from '../../../mgrs/code_base/say'
import { type BaseType, Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { windowOf } from '../../activity'
import { view_base } from '../../view_base'
import { DrawButtons } from '../draw_buttons'
import { DrawLock } from '../draw_lock'
import { common_hatch_unit } from './common_hatch_unit'

export const layout = (
  <FullView title={['孵化屋', 'Hatchery', '부화장']} help="didClickRule">
    <prefab is="common_currency_unit" right={0} top={0} />
    <Banner
      wash="leaf"
      hero="egg-7"
      things={['feather-2', 'lamp-6']}
      title={['幸运孵化', 'Lucky hatch', '행운의 부화']}
      line={['灯光停在哪里，就得到什么', 'Where will the light stop?', '불빛이 멈춘 곳의 경품을 받아요']}
      top={54}
      bottom={736}
    >
      <TimeLeft name="time" left={30} bottom={26} />
    </Banner>
    <Piece is="card" left={0} right={0} bottom={106} height={620}>
      <scroll width={628} centerX={0} top={20} bottom={112} needs={['common_hatch_unit']}>
        <grid name="prizes" columns={4} gap={8} padding={6} width={628} />
      </scroll>
      <Piece is="inset" left={20} right={20} bottom={26} height={76}>
        <row y={1} gap={16}>
          <Txt name="txtCount" as="number" role="stressed" />
          <Rich name="rtLeft" as="label" />
        </row>
      </Piece>
    </Piece>
    <DrawButtons name="draws" centerX={0} bottom={0} />
  </FullView>
)

const HATCHERY = 10157
/** Rows of the table `draw`. */
const [ONE, TEN] = [7, 8]
/** The light jumps so often, so many seconds apart, and rests before it stops on the prize. */
const [JUMPS, JUMP, LAST_JUMP] = [17, 0.1, 0.3]

const [OVER, TIME_LEFT, DRAWS_LEFT] = [1001358, 1002362, 1002288]
const RULES: Translated = [
  '每次孵化都会得到一份奖品。\n计数达到上限时，必得带星的稀有奖品。',
  'Every draw wins one of the prizes shown.\nWhen the counter reaches its limit, a starred prize is certain.',
  '뽑을 때마다 경품 하나를 받습니다.\n횟수가 한도에 이르면 별이 붙은 희귀 경품을 반드시 받습니다.',
]

const endTime = () => windowOf(HATCHERY, 'Open')[1]

/** A draw whose light jumps from prize to prize. */
export class common_hatch_sys extends view_base {
  private readonly lock = new DrawLock(this)
  private readonly buttons = this.part('draws', DrawButtons)
  private readonly prizes = Object.values(Config('limitdraw') ?? {}).sort((a, b) => a.index - b.index)
  private cells: common_hatch_unit[] = []
  private readonly light = new RunningLight(this.part('prizes'), (lit) => {
    for (const [at, cell] of this.cells.entries()) cell.setMask(at === lit)
  })

  override initWidget(): void {
    this.cells = this.prizes.map((prize, at) => {
      const node = instantiate('common_hatch_unit')
      const cell = node.getComponent(common_hatch_unit)!
      cell.initData(at, prize)
      this.part('prizes').addChild(node)
      return cell
    })
    this.buttons.show(
      [Config('draw')?.[ONE]?.consume, () => this.didClickOneDrawBtn()],
      [Config('draw')?.[TEN]?.consume, () => this.didClickTenDrawBtn()],
    )
    const format = (seconds: number) => zqx.CodeBase.getTimeToChinese(seconds)
    this.part('time', TimeLeft).until(endTime(), { text: TIME_LEFT, format, over: OVER })
    this.follow(this.showCounter)
    this.addStateLister(({ list }) => this.lock.show((done) => this.run(list, done), list), 'MsgDrawCardRsp')
    this.lock.tellLate('MsgDrawCardRsp', ({ list }) => list)
  }

  private showCounter(): void {
    const { fLowTimes = 0 } = zqx.NewStore.getData('DrawCardInfo')
    this.write('txtCount', fLowTimes)
    const left = inStock(Config('draw')?.[TEN]?.limitid, fLowTimes)
    this.write('rtLeft', left < Infinity ? text(DRAWS_LEFT, left) : '')
  }

  private run(list: readonly BaseType.RewardData[], done: () => void): void {
    const anyButLast = () => Math.floor(Math.random() * (this.cells.length - 1))
    const jumps = Array.from({ length: JUMPS }, () => ({ after: JUMP, cell: anyButLast() }))
    const won = this.prizes.findIndex(({ id }) => id === list.at(-1)?.id)
    this.light.run([...jumps, { after: LAST_JUMP, cell: Math.max(0, won) }], () => {
      zqx.ViewMgr.showRewardGet(list)
      zqx.ViewMgr.showBuyMallSuccTips({ list })
      done()
    })
  }

  didClickOneDrawBtn(): void {
    this.draw(ONE, this.buttons.one)
  }

  didClickTenDrawBtn(): void {
    this.draw(TEN, this.buttons.ten)
  }

  private draw(id: number, { cost }: CostBtn): void {
    if (!zqx.CodeBase.isTimeStampEffective(endTime())) return tell(OVER)
    if (!this.lock.busy && cost.check()) this.lock.ask(Proto_MAP.Activity.MsgDrawCardReq, { id })
  }

  didClickRule(): void {
    zqx.ViewMgr.showUI('common_rule_pop', null, 0, { i18Id: spoken(RULES) })
  }
}
