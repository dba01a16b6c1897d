import { Pending } from '../../core/component/pending'
import { amountsOf, Btn, CostBtn, Landscape, Pop, painted, Rewards, Txt } from '../../core/kit'
import { globals } from '../../global'
import { heldOf } from '../../mgrs/code_base/items'
import { NestGrade, nestRecord } from '../../mgrs/code_base/nests'
import { isTooSoon, refuse, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { qualityColor, textColor } from '../../skin/look'
import { Config } from '../../tables'
import { configNumbers } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { affords } from '../common/afford'
import { view_base } from '../view_base'
import { challengesLeft, gradeName, isUnderWay, type NestOpening } from './nests'

const WIDTH = 608

export const layout = (
  <Pop width={688} gap={16}>
    <node width={WIDTH} height={280}>
      <Landscape name="land" cover />
      <column left={28} top={18} align="start">
        <Txt name="txtGrade" as="popupTitle" dark />
        <Txt name="txtPower" as="label" dark />
      </column>
    </node>
    <Txt name="txtRecommend" as="label" />
    <column width={WIDTH} padding={16} gap={8} use={painted('inset')}>
      <Txt text={['守巢者的宝藏', 'The keeper’s hoard', '둥지지기의 보물']} as="label" />
      <Rewards name="rewards" />
    </column>
    <row gap={16}>
      <CostBtn name="btnRefresh" text={['刷新', 'Refresh', '새로고침']} width={320} />
      <Btn text={['挑战', 'Challenge', '도전']} kind="gold" width={272} click="didClickChallenge" />
    </row>
  </Pop>
)

const CHALLENGE_WAY = 104
const REFRESH_PRICE = 10233
const [RECOMMENDED, POWER, NO_ATTEMPTS] = [1002271, 1002485, 1002333]
const GRADE_COLORS: Record<number, number | undefined> = {
  [NestGrade.hard]: textColor.onDark.short,
  [NestGrade.nightmare]: qualityColor.onDark[4],
}

/** The item while the bag holds enough of it, else diamonds. */
function refreshPrice() {
  const [id = 0, count = 0, currency = 0, amount = 0] = configNumbers(REFRESH_PRICE)
  return heldOf(id) >= count ? { id, count } : { id: currency, count: amount }
}

/** One nest before it is entered: its grade and rewards, and a new roll of all nests. */
export class zelmora_rewardPreview_pop extends view_base {
  private readonly refreshing = new Pending(this)
  private nest: NestOpening = {}

  override initData({ item, cfg }: NestOpening = {}): void {
    this.nest = { ...(item && { item }), cfg }
  }

  override initWidget(): void {
    this.follow(this.draw)
  }

  didClickRefresh(): void {
    const record = this.record
    if (!record || this.refreshing.waiting) return
    if (!affords(refreshPrice())) return this.close()
    this.refreshing.ask(Proto_MAP.NestVenture.MsgManuallyRefreshReq, { passId: record.passId })
  }

  didClickChallenge(): void {
    const { record } = this
    const { MsgManuallyRefreshReq, MsgExitPassReq } = Proto_MAP.NestVenture
    if (!record || isTooSoon(MsgManuallyRefreshReq, MsgExitPassReq)) return
    if (challengesLeft() <= 0 && !isUnderWay(record.passId)) return refuse(NO_ATTEMPTS)
    zqx.CodeBase.openDesignatedUI(CHALLENGE_WAY, { ...this.nest })
    this.close()
  }

  private get record() {
    return nestRecord(this.nest.item?.passId)
  }

  private draw(): void {
    const { record } = this
    if (!record) return
    const { cfg } = this.nest
    const { getConfigRealStr, formatNumToBig } = zqx.CodeBase
    this.write('txtTitle', getConfigRealStr(cfg, 'name'))
    this.write('txtRecommend', text(RECOMMENDED, getConfigRealStr(cfg, 'recommend')))
    this.write('txtPower', text(POWER, formatNumToBig(record.power) || 0))
    this.write('txtGrade', gradeName(record.diffLv))
    this.part('txtGrade').color = GRADE_COLORS[record.diffLv] ?? textColor.onDark.normal
    this.part('land', Landscape).showLand(`${globals.ResNetPath}nest/mouth-${record.diffLv}`)
    const hoard = amountsOf(cfg?.passreward?.[0]).filter(({ id }) => Config('item')?.[id])
    this.part('rewards', Rewards).show(hoard)
    const refresh = () => this.didClickRefresh()
    this.part('btnRefresh', CostBtn).show(refreshPrice(), refresh, refresh)
  }
}
