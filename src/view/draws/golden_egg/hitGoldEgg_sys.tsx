import { getRewardPath } from '../../../core/component/picture_paths'
import { AnimHolder, amountsOf, Check, Piece, Purse, Rewards, TimeLeft } from '../../../core/kit'
import { heldOf } from '../../../mgrs/code_base/items'
import { tell } from '../../../mgrs/code_base/say'
import { type Activity, Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { windowOf } from '../../activity'
import { affords } from '../../common/afford'
import { revealRewards } from '../../common/late_gains'
import { openRules } from '../../common/open_rules'
import { view_base } from '../../view_base'
import { DrawButtons, wholePrice } from '../draw_buttons'
import { DrawLock } from '../draw_lock'
import { DrawDoor, DrawLayout } from '../draw_page'
import { eggPrizes, GOLDEN_EGG, HAMMER } from './golden_egg'

export const layout = (
  <DrawLayout
    wash="fire"
    title={['砸金蛋', 'Golden egg', '황금 알']}
    line={['每一锤都有收获', 'Every hit wins!', '칠 때마다 선물이 나와요']}
    one={['砸1次', 'Hit 1', '1회 치기']}
    ten={['砸10次', 'Hit 10', '10회 치기']}
    doors={[
      <DrawDoor to="prizes" click="didClickRewardView" />,
      <DrawDoor to="ranking" click="didClickRanView" />,
      <DrawDoor to="rules" click="didClickDes" />,
    ]}
    stage={
      <node centerX={0} bottom={118}>
        <Piece is="stage-plinth" anchor={[0.5, 0.62]} scale={1.05} />
        <AnimHolder name="ndEgg" scale={1.1} />
      </node>
    }
    between={232}
  >
    <Piece is="card" cover>
      <Rewards name="showcase" top={22} centerX={0} most={640} />
      <Piece is="inset" left={20} right={20} bottom={22} height={72}>
        <Purse name="hammers" label="txtHammers" click="didClickBugHammer" left={24} centerY={0} width={190}>
          <sprite name="spHammer" left={-10} y={2} width={52} height={52} />
        </Purse>
        <Check
          name="autoBuy"
          text={['自动购买锤子', 'Auto-buy hammers', '망치 자동 구매']}
          right={20}
          centerY={0}
        />
      </Piece>
    </Piece>
  </DrawLayout>
)

const EGG = 12005
const BREAK_SPEED = 1.2
const [ONE, TEN] = [1, 2]
const [PRIZES_WAY, RANKING_WAY, BUY_WAY] = [192, 193, 197]

const DATES = 1003155
const TOO_FEW_HAMMERS = 1003203
const [RULES, RULES_HEAD, RULES_TEXT] = [1001422, 1003154, 1003169]

const hammersFor = (type: number) => Config('goldeneggs')?.[1]?.cost[type - 1] ?? 0
const hammerPrice = () => amountsOf(Config('goldeneggs')?.[1]?.price)[0]
const heldHammers = () => zqx.NewStore.getData('GoldenEgg').curItemNum

/** The golden egg, which is broken with hammers. */
export class hitGoldEgg_sys extends view_base {
  private readonly lock = new DrawLock(this)
  private readonly egg = this.part('ndEgg', AnimHolder)
  private autoBuy = false
  /** The hammers of the last hit, until they have been announced. */
  private swung = 0

  override initWidget(): void {
    this.part('time', TimeLeft).dates(...windowOf(GOLDEN_EGG, 'Show'), DATES)
    this.picture('spHammer', getRewardPath(HAMMER))
    this.follow(this.draw)
    this.addStateLister((hit) => this.hear(hit), 'MsgOpenGoldenEggRsp')
    this.lock.tellLate('MsgOpenGoldenEggRsp', ({ rwdList }) => rwdList)
    zqx.Net.request(Proto_MAP.Activity.MsgGoldenEggInfoReq)
    this.showAutoBuy()
    this.rest()
  }

  private draw(): void {
    this.part('showcase', Rewards).show(eggPrizes((mark) => mark === 1))
    this.write('txtHammers', heldHammers() ?? 0)
    const price = (type: number) =>
      wholePrice({ id: HAMMER, count: hammersFor(type) }, heldHammers() ?? 0, this.autoBuy, hammerPrice())
    const draws = this.part('draws', DrawButtons)
    for (const { cost } of [draws.one, draws.ten])
      cost.heldOf = (id) => (id === HAMMER ? (heldHammers() ?? 0) : heldOf(id))
    draws.show([price(ONE), () => this.didClickSingleEgg()], [price(TEN), () => this.didClickTenEgg()])
  }

  private showAutoBuy(): void {
    this.part('autoBuy', Check).show(this.autoBuy, () => this.didClickChoose())
  }

  private rest(): void {
    this.egg.play(EGG, -1)
  }

  private hear({ result, rwdList }: Activity.MsgOpenGoldenEggRsp): void {
    if (!result) return this.lock.free()
    if (this.swung) zqx.ViewMgr.showConsumeItemTips([{ id: HAMMER, count: this.swung }])
    this.swung = 0
    this.lock.show((done) => {
      const broken = () => {
        this.rest()
        revealRewards(rwdList)
        done()
      }
      this.egg.play(EGG, { spineName: 'po' }, broken, BREAK_SPEED)
    }, rwdList)
  }

  didClickSingleEgg(): void {
    this.hit(ONE)
  }

  didClickTenEgg(): void {
    this.hit(TEN)
  }

  /** With auto-buy the player must be able to pay for the missing hammers. */
  private hit(type: number): void {
    if (this.lock.busy) return
    const { autoBuy } = this
    const price = hammerPrice()
    const toBuy = hammersFor(type) - (heldHammers() ?? 0)
    if (autoBuy && price && toBuy > 0 && !affords({ id: price.id, count: price.count * toBuy })) return
    if (!autoBuy && (heldHammers() ?? Infinity) < hammersFor(type)) return tell(TOO_FEW_HAMMERS)
    this.swung = hammersFor(type)
    this.lock.ask(Proto_MAP.Activity.MsgOpenGoldenEggReq, { type, autoBuy })
  }

  didClickChoose(): void {
    this.autoBuy = !this.autoBuy
    this.showAutoBuy()
    this.draw()
  }

  didClickBugHammer(): void {
    const cost = hammerPrice()
    if (cost) zqx.CodeBase.openDesignatedUI(BUY_WAY, { id: HAMMER, cost })
  }

  didClickDes(): void {
    openRules(RULES_HEAD, RULES_TEXT, { title: RULES })
  }

  didClickRanView(): void {
    zqx.CodeBase.openDesignatedUI(RANKING_WAY)
  }

  didClickRewardView(): void {
    zqx.CodeBase.openDesignatedUI(PRIZES_WAY)
  }
}
