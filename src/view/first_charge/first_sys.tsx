/*
 * Presents the first gift: a row of creatures on a landscape, the rewards and a claim button.
 * Landscape, creatures and rewards are filled in once in `initWidget`, while `drawButton` is
 * handed to `follow`, because its status comes from the store and can change while the page is
 * open. The button is given both a way to the recharge page and a claim request.
 */
import { Pending } from '../../core/component/pending'
import { folder } from '../../core/component/picture_paths'
import { type Amount, Banner, ClaimBtn, Landscape, List, Piece, Rewards, Txt } from '../../core/kit'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { rowsOf } from '../activity'
import { openItem, openRecharge } from '../common/open_ways'
import { view_base } from '../view_base'
import { first_item_unit } from './first_item_unit'

/**
 * Height of the card at the bottom; the area above it ends 10 higher, at 210.
 */
const FOOT = 200

/**
 * Three showcase cells of 220 take 660 of the 664 that the list allows.
 */
export const layout = (
  <node cover>
    <Banner
      wash="fire"
      hero="gift"
      things={[1, 'balloon-5']}
      title={['首充礼', 'First Gift', '첫 선물']}
      line={['一位新伙伴在等你。', 'A new companion is waiting for you.', '새 친구가 기다리고 있어요.']}
      top={0}
    />
    <node left={0} right={0} top={274} bottom={FOOT + 10}>
      <Landscape name="land" cover />
      <List
        name="showcase"
        cell="first_item_unit"
        direction="horizontal"
        gap={0}
        width={220}
        maxLength={664}
        height={360}
        centerX={0}
        bottom={24}
      />
    </node>
    <Piece is="card" left={0} right={0} bottom={0} height={FOOT}>
      <Txt
        text={[
          '充值任意金额即可领取',
          'Top up any amount and all this is yours',
          '얼마든 충전하면 모두 받아요',
        ]}
        as="rowTitle"
        left={24}
        top={22}
      />
      <Rewards name="gift" size={96} left={22} right={260} bottom={32} />
      <ClaimBtn name="btnFirst" as="normal" width={220} right={24} bottom={36} />
    </Piece>
  </node>
)

const FIRST_GIFT = 10062
/** By status. */
const CAPTIONS = [1001663, 1001664, 1001671]

/** The gift for the first payment of any size. */
export class first_sys extends view_base {
  private readonly claiming = new Pending(this)

  override initWidget(): void {
    // A missing row leaves the showcase empty and the landscape unset.
    const { image, showcard = [] } = Config('firstrechange')?.[1] ?? {}
    if (image) this.part('land', Landscape).showLand(folder('firstrechange') + image)
    this.list('showcase', first_item_unit).showItem(showcard)
    this.part('gift', Rewards).show(rowsOf(FIRST_GIFT)?.[0]?.reward, (item) => this.didClickItem(item))
    this.follow(this.drawButton)
  }

  /**
   * The status is read at 0, the entry that also drives the red point, while the claim request
   * names `pos` 1. Without recharge info the status is undefined.
   */
  private drawButton(): void {
    this.part('btnFirst', ClaimBtn).show({
      status: zqx.NewStore.getData('newRechargeInfo').rechargeInfo?.status[0],
      texts: CAPTIONS,
      go: openRecharge,
      claim: () => this.claiming.ask(Proto_MAP.Activity.MsgGetNewRechargeRwdReq, { pos: 1 }),
    })
  }

  private didClickItem(item: Amount): void {
    openItem(item)
  }
}
