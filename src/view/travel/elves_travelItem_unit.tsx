import { BaseComponent } from '../../core/component/base_component'
import {
  Banner,
  Btn,
  BtnFace,
  Cost,
  CreatureCell,
  ItemCell,
  inlaid,
  List,
  Piece,
  painted,
  Stars,
  TimeLeft,
  Txt,
  type Wash,
} from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { openSpecies } from '../common/open_ways'
import { common_itemicon_unit } from '../item/common_itemicon_unit'
import { BACK, clockTime, diamonds, FREE, type Slot, TRAVELLING, Way } from './agency'
import { elves_travelAttr_unit } from './elves_travelAttr_unit'

export const layout = (
  <node width={688} height={196} use={painted('row')}>
    <Banner name="grade" wash="water" width={176} left={8} top={8} bottom={12}>
      <Piece name="ndCamera" is="icon-map" y={-12} width={100} height={100} />
      <CreatureCell name="traveller" size={96} y={-14} />
      <Stars name="stars" size={28} plain centerX={0} top={12} />
    </Banner>
    <TimeLeft name="duration" bare="page" left={198} top={10} />
    <List
      name="efforts"
      cell="elves_travelAttr_unit"
      left={198}
      top={58}
      width={190}
      height={126}
      gap={0}
      empty={false}
      enterAnim={false}
      use={inlaid}
    />
    <ItemCell name="friend" right={204} top={52} scale={0.85} />
    <Txt
      name="txtEvent"
      as="note"
      role="stressed"
      left={198}
      right={16}
      bottom={18}
      height={30}
      overflow="shrink"
    />
    <Cost name="price" bare="page" right={56} top={14} />
    <TimeLeft name="countdown" bare="page" right={30} top={14} />
    <Btn name="btnJoin" label="txtJoin" as="small" width={176} right={16} top={66} click="didclickJoin" />
  </node>
)

const WASHES: Record<number, Wash> = { 3: 'water', 4: 'night', 5: 'fire' }
/** By status. */
const CAPTIONS = [1002354, 1002361, 1001491]
const HAPPENED = 1002370

interface Offer {
  slot: Slot
  /** The topmost of those that can be claimed. */
  isNext: boolean
  claim(): void
}

/** A trip: on offer, under way, or over. */
export class elves_travelItem_unit extends BaseComponent {
  readonly wide = true
  private offer: Offer | undefined

  initData(_index: number, offer: Offer): void {
    this.offer = offer
    const { status, level, time, consume, attrRwd, cardRwd, velkariId, endTime, eventId = 0 } = offer.slot
    this.part('grade', Banner).show({ wash: WASHES[level] ?? 'water' })
    this.part('stars', Stars).show(WASHES[level] ? level : 3)
    this.shown('ndCamera', status === FREE)
    this.shown('traveller', status !== FREE)
    this.part('traveller', CreatureCell).show(velkariId)
    this.part('duration', TimeLeft).say(clockTime(time))
    this.list('efforts', elves_travelAttr_unit).showItem(attrRwd)
    this.shown('friend', !!cardRwd)
    if (cardRwd) {
      const { cardId: id, count } = cardRwd
      const click = () => openSpecies(id)
      this.part('friend', common_itemicon_unit).setData({ id, count: `X${count}`, click })
    }
    const event = status === BACK ? Config('travelevent')?.[eventId] : undefined
    this.write('txtEvent', event && text(HAPPENED, zqx.CodeBase.getConfigRealStr(event, 'name')))
    this.shown('price', status === FREE)
    this.part('price', Cost).show(diamonds(consume))
    this.part('countdown', TimeLeft).until(status === TRAVELLING ? endTime : 0, {
      format: clockTime,
      over: '',
    })
    this.part('btnJoin', BtnFace).show(offer.isNext ? 'gold' : 'blue', CAPTIONS[status])
  }

  didclickJoin(): void {
    if (!this.offer) return
    const { slot, claim } = this.offer
    const { status, velkariId: id, endTime, pos } = slot
    if (status === FREE) zqx.CodeBase.openDesignatedUI(Way.enrol, { ...slot })
    else if (status === TRAVELLING) zqx.CodeBase.openDesignatedUI(Way.speedUp, { id, endTime, pos })
    else if (status === BACK) claim()
  }
}
