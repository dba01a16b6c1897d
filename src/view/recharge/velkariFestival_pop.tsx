import { Banner, List, Pop, TimeLeft } from '../../core/kit'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { velkariFestival_item_unit } from './velkariFestival_item_unit'

export const layout = (
  <Pop width={688} gap={12} title={['庆典礼包', 'Festival packs', '축제 패키지']}>
    <Banner
      wash="spark"
      hero="toadstool"
      things={['balloon-0', 'gift']}
      title={['欢庆', 'Celebrate', '축제']}
      line={['每种礼包限购一次', 'One of each per trainer', '패키지마다 1회 한정']}
      width={624}
      height={232}
    >
      <TimeLeft name="time" left={30} bottom={22} />
    </Banner>
    <List
      name="packs"
      cell="velkariFestival_item_unit"
      width={624}
      height={616}
      gap={8}
      emptyIcon="icon-gift"
    />
  </Pop>
)

const FESTIVAL = 10387
const ENDS_IN = 1004040

const packRows = () => zqx.DataMgr.getDataInst('Active').getActCacheCfgsById(FESTIVAL).data ?? []

/** The seconds show only in the last minute. */
function timeLeft(seconds: number): string {
  const { getSecondTByTimeString, setColorRichtext } = zqx.CodeBase
  return setColorRichtext(1, getSecondTByTimeString(seconds, seconds < 60).trim())
}

/** The packs of a festival, which are first paid for and then claimed. */
export class velkariFestival_pop extends view_base {
  /** By key: an answer may name one pack alone. */
  private readonly statuses = new Map<number, number>()

  override initWidget(): void {
    const active = zqx.DataMgr.getDataInst('Active')
    const end = active.getActivityShowTimeEnded(FESTIVAL)
    const over = () => zqx.ViewMgr.closeAllUI()
    this.follow(this.draw)
    if (packRows().some(({ key }) => !this.statuses.has(key)))
      zqx.Net.request(Proto_MAP.Activity.MsgGetActRechargeItemShopTwoReq)
    this.part('time', TimeLeft).until(end, { text: ENDS_IN, format: timeLeft, onEnd: over })
    if (!zqx.CodeBase.isTimeStampEffective(end)) this.scheduleOnce(over)
  }

  private draw(): void {
    const { buyStatus = [] } = zqx.NewStore.getData('ActRechargeItemShopTwo')
    for (const { key, status } of buyStatus) this.statuses.set(key, status)
    this.list('packs', velkariFestival_item_unit).showItem(
      packRows().map(({ key, cond, reward }) => ({
        key,
        reward,
        rechargeId: Number(cond[1]),
        mulNum: Number(cond[2]),
        status: this.statuses.get(key),
      })),
    )
  }
}
