import { Pending } from '../../core/component/pending'
import { getRewardPath } from '../../core/component/picture_paths'
import { amountsOf, BoxBar, List, Piece, Plinth, pressable, signs, TimeLeft, Txt } from '../../core/kit'
import { DIAMONDS, globals } from '../../global'
import { heldOf, watchHeld } from '../../mgrs/code_base/items'
import { inStock, remaining } from '../../mgrs/code_base/limits'
import { tell, text } from '../../mgrs/code_base/say'
import { type Activity, Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { windowOf } from '../activity'
import { openRules } from '../common/open_rules'
import { openSpecies } from '../common/open_ways'
import { DrawButtons, DrawDoor, DrawLayout } from '../draws'
import { view_base } from '../view_base'
import { BINGO, BOX_ROW, bingo, bingoRows, claimStatus, drawItem, showcase } from './bingo'
import { BingoCard } from './bingo_card'
import { luckBingo_role_unit, WINNER_WIDTH } from './luckBingo_role_unit'
import { bingoMark } from './red_points'

export const layout = (
  <DrawLayout
    wash="leaf"
    one={signs('x1')}
    ten={signs('x10')}
    doors={<DrawDoor to="rules" click="didClickDescribe" />}
    stage={[
      <mask left={8} right={8} top={8} bottom={8}>
        <sprite name="spLand" width={1000} height={560} centerX={0} bottom={0} />
      </mask>,
      <node
        name="btnShowcase"
        centerX={150}
        bottom={24}
        width={150}
        height={150}
        use={pressable('didClickElves')}
      >
        <Plinth name="showcase" size={150} y={-48} />
      </node>,
      <Piece is="tooltip" left={24} top={8} bottom={78} width={WINNER_WIDTH + 32}>
        <List
          name="winners"
          cell="luckBingo_role_unit"
          gap={2}
          left={16}
          right={16}
          top={10}
          bottom={12}
          empty={false}
        />
      </Piece>,
    ]}
    between={608}
  >
    <Piece is="card" cover>
      <BingoCard name="card" centerX={0} top={202} />
      <Piece
        name="btnBuy"
        is="tooltip"
        centerX={-282}
        top={20}
        width={88}
        height={190}
        use={pressable('didClickBuy')}
      >
        <sprite name="spDrawItem" y={52} width={60} height={60} />
        <Txt name="txtHeld" as="count" dark y={2} width={72} align="center" overflow="shrink" />
        <Piece is="plus" y={-50} width={52} height={52} />
      </Piece>
      <Piece is="inset" centerX={-282} top={222} width={88} height={160}>
        <Txt name="txtLines" as="result" y={18} />
        <Txt text={['连线', 'Lines', '빙고 줄']} as="note" y={-36} />
      </Piece>
      <BoxBar name="boxes" small cell="luckBingo_box_unit" centerX={0} bottom={18} width={620} />
    </Piece>
  </DrawLayout>
)

const ONE = { type: 1, count: 1 }
const TEN = { type: 2, count: 10 }
/** As an amount to buy, it only asks how many are left. */
const HOW_MANY = -1
const BUY_WAY = 197

const [TIME_LEFT, ENDED, LIMIT_REACHED] = [1002075, 1002067, 1002437]
const [BOX_LABEL, BOX_TITLE] = [1004024, 1002865]
const [RULES, RULES_HEAD, RULES_TEXT] = [1001422, 1004020, 1004025]

function timeLeft(seconds: number): string {
  const { getSecondTByTime, getSecondTByTimeString } = zqx.CodeBase
  return seconds < 60 ? String(getSecondTByTime(seconds)) : getSecondTByTimeString(seconds, false)
}

/** The bingo: numbers are drawn on a card, and its lines pay. */
export class luckBingo_sys extends view_base {
  private readonly drawing = new Pending(this, (how) => {
    if (how === 'refused') this.spent = 0
  })
  private readonly claiming = new Pending(this).untilDiffers(claimStatus)
  /** The items of the last draw, until they have been announced. */
  private spent = 0
  private isPaid = () => false
  private purchasesLeft: number | undefined

  override initWidget(): void {
    this.follow(this.draw)
    this.follow(this.drawHeld)
    this.follow(this.drawWinners)
    this.addStateLister((state) => this.hear(state), 'MsgGetActBingoDataRsp')
    this.addStateLister(({ count = 0 }) => (this.purchasesLeft = count), 'MsgBuyActBingoDrawItemCountRsp')
    zqx.Net.request(Proto_MAP.Activity.MsgGetActBingoBroadcastReq)
    zqx.Net.request(Proto_MAP.Activity.MsgBuyActBingoDrawItemReq, { num: HOW_MANY })

    this.picture('spLand', `${globals.ResNetPath}xingyunbingo/icon_xybingo_bj`)
    this.part('time', TimeLeft).until(windowOf(BINGO, 'Show')[1], {
      text: TIME_LEFT,
      format: timeLeft,
      over: ENDED,
      onEnd: () => zqx.ViewMgr.closeAllUI(),
    })
    bingoMark.luckBingoPoint = false
    zqx.NewStore.triggerDesignListener('hide_bingoRedPoint')
  }

  private draw(): void {
    const { lineCount = 0, lineCountRwd = [] } = bingo()
    this.write('txtLines', lineCount)
    this.part('showcase', Plinth).show(showcase())
    this.part('boxes', BoxBar).show({
      value: lineCount,
      boxes: bingoRows(BOX_ROW).map(({ key, cond, reward }) => ({
        key,
        goal: Number(cond[1]),
        label: text(BOX_LABEL, cond[1]),
        status: lineCountRwd.find(({ pos }) => pos === key)?.status,
        reward: amountsOf(reward),
      })),
      claim: ({ key }) => this.claiming.ask(Proto_MAP.Activity.MsgGetActBingoRwdReq, { pos: key }),
      look: ({ reward }) => zqx.ViewMgr.showUI('activeTask_box_sys', null, 0, { reward, title: BOX_TITLE }),
    })
  }

  private drawHeld(): void {
    const id = drawItem()?.id
    if (!id) return
    const held = heldOf(id)
    const buttons = this.part('draws', DrawButtons)
    this.picture('spDrawItem', getRewardPath(id))
    this.write('txtHeld', zqx.CodeBase.formatNumToBig(held, 1))
    buttons.show(
      [{ id, count: ONE.count }, () => this.didClickOne()],
      [{ id, count: TEN.count }, () => this.didClickTen()],
    )
    buttons.dot = held >= ONE.count
    buttons.tenDot = held >= TEN.count
  }

  private drawWinners(): void {
    this.list('winners', luckBingo_role_unit).showItem(zqx.NewStore.getData('ActBingoBroadcast').list ?? [])
  }

  /** A claim brings the same message. A draw that marks nothing new may name no number. */
  private hear({ drawNums }: Activity.MsgGetActBingoDataRsp): void {
    if (!drawNums.length) {
      if (!this.isPaid()) return
      this.drawing.end()
    }
    if (this.spent) zqx.ViewMgr.showConsumeItemTips([{ id: drawItem()?.id, count: this.spent }])
    this.spent = 0
  }

  private drawNumbers({ type, count }: typeof ONE): void {
    const id = drawItem()?.id ?? 0
    if (heldOf(id) < count) return this.didClickBuy()
    if (!this.drawing.ask(Proto_MAP.Activity.MsgActBingoDrawReq, { type })) return
    this.spent = count
    this.isPaid = watchHeld(id)
  }

  didClickOne(): void {
    this.drawNumbers(ONE)
  }

  didClickTen(): void {
    this.drawNumbers(TEN)
  }

  didClickBuy(): void {
    const item = drawItem()
    if (!item) return
    zqx.CodeBase.openDesignatedUI(BUY_WAY, {
      id: item.id,
      cost: { id: DIAMONDS, count: item.price },
      click: (num: number) => this.buy(num),
      limitCount: item.limit,
      curCount: this.purchasesLeft,
    })
  }

  private buy(num: number): void {
    if (inStock(drawItem()?.limit) < Infinity && !remaining(this.purchasesLeft)) tell(LIMIT_REACHED)
    else zqx.Net.request(Proto_MAP.Activity.MsgBuyActBingoDrawItemReq, { num })
  }

  didClickDescribe(): void {
    openRules(RULES_HEAD, RULES_TEXT, { title: RULES })
  }

  didClickElves(): void {
    const id = showcase()
    if (id) openSpecies(id)
  }
}
