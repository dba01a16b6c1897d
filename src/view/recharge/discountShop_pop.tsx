/*
 * Announces the daily packs with the dates of their offer and a button that leads to them.
 * `PackNotice` builds the common look from a title and banner settings; it also names the `dates`
 * part that `initWidget` fills and the `didClickOpenView` that its button calls, so a view using
 * it needs both.
 */
import type { NodeRecord } from '#engine'
import { Banner, type BannerProps, Btn, Pop, TimeLeft, Txt } from '../../core/kit'
import { zqx } from '../../zqx'
import { openRecharge } from '../common/open_ways'
import { view_base } from '../view_base'
import { DAILY_PACKS } from './daily_packs'

/** The notice in a festival's dress. */
export const PackNotice = ({
  title,
  ...look
}: Pick<BannerProps, 'title' | 'wash' | 'hero' | 'things'>): NodeRecord => (
  <Pop title={title} gap={20}>
    <Banner {...look} width={552} height={340} />
    <TimeLeft name="dates" />
    <Txt
      width={540}
      align="center"
      overflow="resizeHeight"
      text={[
        '超值礼包每日限量供应，零点补货！',
        'Packs at a fraction of their price. There are only a few each day, and more at midnight!',
        '매일 한정 수량 특가 패키지! 자정에 다시 입고됩니다.',
      ]}
    />
    <Btn as="wide" kind="gold" text={['去看看', 'See the packs', '보러 가기']} click="didClickOpenView" />
  </Pop>
)

export const layout = (
  <PackNotice
    title={['每日特惠', 'Daily offers', '일일 특가']}
    wash="fire"
    hero="bear"
    things={['gift', 1]}
  />
)

/**
 * The same index as `PACKS` in `shop_recharge_pop`, whose `initData` takes `chooseNum` as the tab.
 */
const PACKS_TAB = 2

/** Tells of the daily packs, and leads to them. */
export class discountShop_pop extends view_base {
  override initWidget(): void {
    // Taken off their instance, so both have to work without `this`.
    const { getActivityShowTimeStart, getActivityShowTimeEnded } = zqx.DataMgr.getDataInst('Active')
    this.part('dates', TimeLeft).dates(
      getActivityShowTimeStart(DAILY_PACKS),
      getActivityShowTimeEnded(DAILY_PACKS),
    )
  }

  didClickOpenView(): void {
    this.close()
    openRecharge({ chooseNum: PACKS_TAB })
  }
}
