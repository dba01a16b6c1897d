import { Pending } from '../../../core/component/pending'
import { Btn, CostBtn, Piece, Rich, TimeLeft } from '../../../core/kit'
import { DIAMONDS } from '../../../global'
import { listedPrice } from '../../../mgrs/code_base/counts'
import { itemName } from '../../../mgrs/code_base/items'
import { text } from '../../../mgrs/code_base/say'
import { type Activity, Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'
import { PrizeCreature, windowOf } from '../../activity'
import { openSpecies } from '../../common/open_ways'
import { view_base } from '../../view_base'
import { DrawLayout } from '../draw_page'
import { SENIOR_DRAW } from '../treasure'
import { askSenior, grandPrizeOf, SENIOR } from './pools'

export const layout = (
  <DrawLayout
    wash="spark"
    title={['超级蛋', 'Super egg', '슈퍼 알']}
    line={['高级扭蛋的大奖', 'The grand capsule’s top prize', '고급 캡슐의 대박 경품']}
    stage={<PrizeCreature name="prize" size={370} centerX={0} bottom={96} />}
    buttons={false}
    between={266}
  >
    <Piece is="card" left={0} right={0} top={0} height={160}>
      <Rich name="rtDescribe" width={632} align="center" y={4} />
    </Piece>
    <row centerX={0} bottom={0} gap={16}>
      <CostBtn name="btnUpdate" text={['换大奖', 'Re-roll', '바꾸기']} as="wide" width={336} hidden />
      <Btn
        text={['去扭蛋', 'Go and draw', '뽑으러 가기']}
        kind="gold"
        as="wide"
        width={336}
        click="clickGo"
      />
    </row>
  </DrawLayout>
)

const PANEL_WAY = 37
const PRICES = 10208
const [DATES, OVER, DESCRIPTION] = [1003211, 1002204, 1003212]

/** Shows the grand prize of the senior capsules, and changes it for diamonds. */
export class superEgg_sys extends view_base {
  private readonly rolling = new Pending(this)
  private prize = 0

  override initWidget(): void {
    this.addStateLister((info) => this.draw(info), 'MsgSeniorDrawInfoRsp')
    this.nowAndAt(askSenior, 'NetReconnected')
    this.part('prize', PrizeCreature).onTap(() => this.clickXP())
    const [[start], [, end]] = [windowOf(SENIOR_DRAW, 'Show'), windowOf(SENIOR_DRAW, 'Open')]
    const days = zqx.CodeBase.getSpanByTime(start, end)
    this.part('time', TimeLeft).say(zqx.CodeBase.isTimeStampEffective(end) ? text(DATES, days) : OVER)
  }

  private draw(info: Activity.MsgSeniorDrawInfoRsp): void {
    const { id, cond } = grandPrizeOf(info)
    const count = listedPrice(PRICES, info.flushTimes ?? 0)
    this.prize = id
    this.part('prize', PrizeCreature).show(id)
    this.write('rtDescribe', cond && text(DESCRIPTION, itemName(id), cond[5] ?? '', cond[6] ?? ''))
    this.shown('btnUpdate', true)
    this.part('btnUpdate', CostBtn).show({ id: DIAMONDS, count }, () => this.clickUpdate())
  }

  clickUpdate(): void {
    this.rolling.ask(Proto_MAP.Activity.MsgRefreshBitRwdReq)
  }

  clickGo(): void {
    zqx.ViewMgr.closeAllUI()
    zqx.CodeBase.openDesignatedUI(PANEL_WAY, { type: SENIOR })
  }

  clickXP(): void {
    openSpecies(this.prize)
  }
}
