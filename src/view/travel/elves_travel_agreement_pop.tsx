import { Choice } from '../../core/component/choice'
import { Pending } from '../../core/component/pending'
import { folder } from '../../core/component/picture_paths'
import { SpriteList } from '../../core/component/sprite_list'
import { CellFace, CostBtn, costsOf, List, Pop, painted, Rich, spoken, squeeze, Txt } from '../../core/kit'
import { inColorRow, qualityColorId } from '../../mgrs/code_base/colors'
import { usesLeft } from '../../mgrs/code_base/counts'
import { isTooSoon, refuse, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { nameColor } from '../../skin/look'
import { Config } from '../../tables'
import { configNumbers } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { affords } from '../common/afford'
import { EffortPanel } from '../common/effort_panel'
import { view_base } from '../view_base'
import { Count, diamonds, slotAt } from './agency'
import { candidates } from './candidates'
import { elves_travel_agreementElves_unit, RESTING } from './elves_travel_agreementElves_unit'
import { RenewalBtn } from './renewal_btn'

export const layout = (
  <Pop title={['谁去旅行？', 'Who’s going?', '누가 떠날까요?']} width={688} gap={14}>
    <EffortPanel name="panel" width={624} />
    <node width={624} height={140} use={painted('inset')}>
      <List
        name="candidates"
        cell="elves_travel_agreementElves_unit"
        direction="horizontal"
        left={10}
        right={10}
        height={110}
        cellScale={0.91}
        gap={0}
      />
      <Txt name="txtNobody" text={['没有精灵在家', 'No creature is at home', '집에 있는 정령이 없습니다']} />
    </node>
    <node name="ndBento" width={624} height={212} use={painted('row')}>
      <CellFace left={16} top={16} />
      <Txt name="txtBento" as="rowTitle" left={136} top={14} />
      <Txt
        name="txtDescribe"
        as="note"
        role="note"
        left={136}
        right={20}
        top={54}
        height={62}
        overflow="shrink"
      />
      <Rich name="rtBonus" size={22} anchor={[0, 0.5]} x={-294} y={-56} />
      <RenewalBtn name="btnBento" as="small" width={260} right={14} bottom={18} />
    </node>
    <CostBtn name="btnStart" as="wide" kind="gold" text={['出发', 'Set off', '출발']} />
  </Pop>
)

const [BENTO_PRICE, BENTO_BONUSES] = [27, 10259]
const [FIRST_QUALITY, BONUS, NO_BONUS] = [1001541, 1002364, 1002569]
const [NO_TRIP_TO_START, NO_TRIP_TO_PACK, IS_RESTING] = [1002381, 1002382, 1002436]
const GAIN = 1

function bonusLine(quality: number): string {
  const bonus = configNumbers(BENTO_BONUSES)[quality - 2] ?? 0
  const name = inColorRow(qualityColorId(quality), text(FIRST_QUALITY + quality - 1))
  return text(BONUS, name) + (bonus > 0 ? inColorRow(GAIN, bonus) : text(NO_BONUS))
}

/** Who goes on a trip, and with which packed lunch. */
export class elves_travel_agreement_pop extends view_base {
  private readonly packing = new Pending(this)
  private readonly candidates = new Choice(this.list('candidates', elves_travel_agreementElves_unit), {
    key: ({ item }) => item.uid,
    chosen: () => this.drawChosen(),
  })
  private pos: number | undefined

  private get slot() {
    return slotAt(this.pos)
  }

  override initData(slot?: { pos?: number }): void {
    this.pos = slot?.pos
  }

  override initWidget(): void {
    if (!this.slot) return this.close()
    this.follow(this.draw)
    this.follow(this.drawPrices)
  }

  private draw(): void {
    this.candidates.show(candidates())
    if (!this.candidates.entry) this.candidates.mark(0)
    this.shown('txtNobody', !this.candidates.entry)
    this.drawChosen()
    const bento = Config('travelItem')?.[this.slot?.bentoId ?? 0]
    this.shown('ndBento', !!bento)
    if (!bento) return
    this.part('kzvBg', SpriteList).index = bento.quality
    this.picture('spItem', folder('itemicon') + bento.icon)
    this.write('txtBento', zqx.CodeBase.getConfigRealStr(bento, 'name'))
    this.part('txtBento').color = nameColor('onPage', bento.quality)
    this.write('txtDescribe', zqx.CodeBase.getConfigRealStr(bento, 'describe'))
    this.write('rtBonus', bonusLine(bento.quality))
    squeeze(this.part('rtBonus'), 320)
  }

  private drawChosen(): void {
    const { item, rest } = this.candidates.entry ?? {}
    const why = rest ? spoken(RESTING) : undefined
    this.part('panel', EffortPanel).show(item, { attrRwd: this.slot?.attrRwd ?? [], why })
  }

  private drawPrices(): void {
    const start = () => this.didSureTravel()
    this.part('btnStart', CostBtn).show(diamonds(this.slot?.consume ?? 0), start, start)
    this.part('btnBento', RenewalBtn).show(Count.bentos, costsOf(BENTO_PRICE)[0], () =>
      this.didClickUpdateBento(),
    )
  }

  didClickUpdateBento(): void {
    if (usesLeft(Count.trips) <= 0) refuse(NO_TRIP_TO_PACK)
    else if (this.slot)
      this.packing.ask(Proto_MAP.VelkariTravel.MsgUpdateTravelBentoReq, { pos: this.slot.pos })
  }

  didSureTravel(): void {
    const { slot } = this
    const { item, rest } = this.candidates.entry ?? {}
    const { MsgUpdateTravelAgencyReq, MsgUpdateTravelBentoReq } = Proto_MAP.VelkariTravel
    if (isTooSoon(MsgUpdateTravelAgencyReq, MsgUpdateTravelBentoReq)) return
    if (!slot || !affords(diamonds(slot.consume))) return
    if (usesLeft(Count.trips) <= 0) return refuse(NO_TRIP_TO_START)
    if (rest === 1) return refuse(IS_RESTING)
    if (!item) return
    const trip = { pos: slot.pos, velkariId: item.id, velkariUid: item.uid }
    zqx.Net.request(Proto_MAP.VelkariTravel.MsgEnterForTravelingReq, trip)
    this.close()
  }
}
