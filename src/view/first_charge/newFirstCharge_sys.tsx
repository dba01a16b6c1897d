/*
 * Offers the larger packages together with the reward for the first of them. `draw` turns the two
 * states in `FirstRecharge`, whether the charge was made and how its reward stands, into what the
 * packages and the claim button show. It is handed to `follow`, so a payment or a claim that
 * changes the store shows on the page. The way to a purchase lies in the cells; this view only
 * claims.
 */
import { Pending } from '../../core/component/pending'
import { Banner, Btn, ClaimStatus, FullView, List, Piece, Rewards, Stage, Txt } from '../../core/kit'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { configNumber } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { rowsOf } from '../activity'
import { view_base } from '../view_base'
import { newFirstCharge_unit, TIER } from './newFirstCharge_unit'

/**
 * Height of the reward card. With packages 260 high, the card spans 270 to 438 from the bottom and
 * the stage starts at 448.
 */
const PRIZE = 168

export const layout = (
  <FullView title={['初次充值', 'First top-up', '첫 충전']}>
    <Banner
      wash="night"
      hero="diamond"
      things={['star-2', 'gift-3']}
      title={['首充加倍', 'Start Big', '첫 충전 보너스']}
      line={[
        '钻石加倍，还送伙伴。',
        'Extra diamonds and a rare companion.',
        '다이아 보너스에 희귀한 친구까지.',
      ]}
      top={0}
      height={200}
    />
    <Stage
      name="stage"
      land="dusk"
      aside={100}
      left={0}
      right={0}
      top={210}
      bottom={TIER.height + PRIZE + 20}
    />
    <Piece is="card" left={0} right={0} bottom={TIER.height + 10} height={PRIZE}>
      <Txt
        text={['购买任意一档即送', 'Free with any of these packs', '아래 상품을 사면 드려요']}
        as="rowTitle"
        left={24}
        top={16}
      />
      <Rewards name="prize" size={88} left={22} right={250} bottom={22} />
      <Btn
        name="btnClaim"
        text={1001664}
        kind="gold"
        width={210}
        right={24}
        bottom={24}
        click="didClickRewardBtn"
      />
    </Piece>
    <List
      name="tiers"
      cell="newFirstCharge_unit"
      direction="horizontal"
      gap={8}
      width={TIER.width}
      height={TIER.height}
      maxLength={688}
      centerX={0}
      bottom={0}
    />
  </FullView>
)

const FIRST_CHARGE = 10227
/**
 * Four cells of 166 with three gaps of 8 take exactly the 688 that the list allows.
 */
const TIERS = [105, 106, 107, 108]
const CREATURE = 10348

/** The bonus and the reward for the first of the larger packages. */
export class newFirstCharge_sys extends view_base {
  private readonly claiming = new Pending(this)

  override initWidget(): void {
    this.follow(() => this.part('prize', Rewards).show(rowsOf(FIRST_CHARGE)?.[0]?.reward))
    this.part('stage', Stage).show(configNumber(CREATURE))
    this.follow(this.draw)
  }

  didClickRewardBtn(): void {
    this.claiming.ask(Proto_MAP.Activity.MsgGetFirstRechargeRwdReq)
  }

  private draw(): void {
    const { status, rwdStatus } = zqx.NewStore.getData('FirstRecharge')
    // A status of 1 or a claimed reward closes the offer, and the packages all get the same
    // `open`.
    const open = status !== 1 && rwdStatus !== ClaimStatus.claimed
    // An id without a row in the table is left out rather than shown as an empty cell.
    const tiers = TIERS.flatMap((id) => {
      const row = Config('recharge')?.[id]
      return row ? [{ id, row, open }] : []
    })
    this.list('tiers', newFirstCharge_unit).showItem(tiers)
    // With status 1 and a ready reward, the packages lose their buttons and this one appears; once
    // claimed, both are gone.
    this.shown('btnClaim', !!status && rwdStatus === ClaimStatus.ready)
  }
}
