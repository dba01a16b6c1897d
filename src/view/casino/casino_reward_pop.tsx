import { AnimHolder, Btn, type Caption, ItemCell, Piece, Pop, Showcase, Txt, worded } from '../../core/kit'
import { itemName } from '../../mgrs/code_base/items'
import { text } from '../../mgrs/code_base/say'
import { type Casino, Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { openItem } from '../common/open_ways'
import { common_itemicon_unit } from '../item/common_itemicon_unit'
import { view_base } from '../view_base'

declare module '../../newStore' {
  interface DesignEvents {
    casino_closeRewardView: undefined
  }
}

export const layout = (
  <Pop width={576} close={false} fields={{ switch: false }}>
    <row gap={8}>
      {[56, 76, 56].map((size, at) => (
        <Piece name={`star${at}`} is="star-empty" width={size} height={size}>
          <Piece name={`lit${at}`} is="star-gold" width={size} height={size} />
        </Piece>
      ))}
    </row>
    <Txt name="txtMiddle" as="rowTitle" />
    <Showcase name="stage" width={496}>
      <AnimHolder name="glow" scale={0.7} />
      <ItemCell name="ndItem" />
    </Showcase>
    <Txt name="txtItem" as="label" />
    <Btn text={['继续', 'Continue', '계속']} kind="gold" as="wide" click="clickClose" />
  </Pop>
)

const GLOW = 10006
const [LOST, GAINED, FOUND] = [1003477, 1002447, 1003478]

/** The statuses that the table sets itself. */
export const [CONSOLATION, LUCKY_CARDS] = [8, 9]

const RESULTS: Record<number, [title: Caption, middle: number, bright: boolean]> = {
  1: [['你输了', 'The dealer wins', '딜러 승리'], LOST, false],
  2: [['你赢了', 'You win!', '승리!'], GAINED, true],
  3: [['庄家21点', 'Dealer’s blackjack', '딜러 블랙잭'], LOST, true],
  4: [['21点！', 'Blackjack!', '블랙잭!'], GAINED, true],
  5: [['五小龙！', 'Five cards!', '파이브 카드!'], GAINED, true],
  6: [['平局', 'A tie', '무승부'], GAINED, false],
  7: [['爆牌', 'Bust', '버스트'], LOST, false],
  [CONSOLATION]: [['安慰宝箱', 'Consolation chest', '위로 상자'], FOUND, true],
  [LUCKY_CARDS]: [['幸运宝箱', 'Lucky chest', '행운 상자'], FOUND, true],
}

/** How a hand has ended, or what a box held. */
export class casino_reward_pop extends view_base {
  private result: Casino.MsgCasinoRewardRsp = { status: 0 }

  override initData({ data }: { data: Casino.MsgCasinoRewardRsp }): void {
    this.result = data
  }

  override initWidget(): void {
    zqx.Net.request(Proto_MAP.Casino.MsgGetCasinoRewardReq)
    const { status, reward } = this.result
    const [title, middle, bright] = RESULTS[status] ?? []
    if (!title) console.warn(`casino_reward_pop: there is no result ${status}`)
    this.write('txtTitle', worded(title))
    this.write('txtMiddle', middle && text(middle))
    for (const at of [0, 1, 2]) this.shown(`lit${at}`, bright)
    if (bright) this.part('glow', AnimHolder).play(GLOW, -1)
    for (const part of ['stage', 'txtItem']) this.shown(part, !!reward)
    if (!reward) return
    this.write('txtItem', itemName(reward.id))
    this.part('ndItem', common_itemicon_unit).setData({ ...reward, click: () => openItem(reward) })
  }

  clickClose(): void {
    this.close()
    zqx.NewStore.triggerDesignListener('casino_closeRewardView')
  }
}
