import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Pending } from '../../core/component/pending'
import { looks, SpriteList } from '../../core/component/sprite_list'
import { CostBtn, costsOf, TimeLeft, Txt } from '../../core/kit'
import { caveData, shownFloorRow } from '../../mgrs/code_base/cave'
import { text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { textColor } from '../../skin/look'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { offerMore } from '../common/afford'

/** Four names and four lines: for the player's team a gain and a loss, then the same for the foes. */
const [FIRST_NAME, FIRST_LINE] = [1002488, 1002492]
const FREE = 1002501
const REROLL = ['刷新', 'Refresh', '새로고침'] as const
/** Seconds before a buff that came already spent is reported. */
const GRACE = 0.5
/** Seconds until it is reported again after a refusal. */
const AGAIN = 60

/** The condition that holds on a floor for a while, and the way to another. */
export class CaveBuff extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    const words = { left: 84, width: 310, overflow: 'shrink', valign: 'center' } as const
    return (
      <node width={648} height={132} {...props}>
        <sprite name="spGround" cover use={looks('skin/row', 'skin/row-on')} />
        <sprite
          name="spMark"
          left={20}
          centerY={4}
          width={56}
          height={56}
          use={looks('skin/battle-arrow-weak', 'skin/battle-arrow-strong')}
        />
        <Txt name="txtBuff" as="rowTitle" {...words} top={14} height={36} />
        <Txt name="txtWhom" as="note" role="note" {...words} top={50} height={28} />
        <Txt name="txtEffect" as="note" {...words} top={78} height={30} />
        <TimeLeft name="time" bare="page" right={64} top={4} />
        <CostBtn name="btnReroll" as="small" text={REROLL} right={14} top={50} />
      </node>
    )
  }

  private readonly rerolling = new Pending(this)
  private readonly expiring = new Pending(this, (how) => {
    this.scheduleOnce(this.expire, how === 'refused' ? AGAIN : GRACE)
  })
  /** When the buff on show ends. */
  private end = 0

  override initWidget(): void {
    this.follow(this.draw)
  }

  didClickReroll(): void {
    this.rerolling.ask(Proto_MAP.Spelunk.MsgSpelunkRefreshBuffReq)
  }

  private draw(): void {
    const { id = 0, type = 1, num = 0, time = 0 } = caveData()?.buff ?? {}
    const row = Config('cardcharacter')?.[id]
    const [ours, gains] = [type === 1, (row?.gain ?? 1) === 1]
    const kind = (ours ? 0 : 2) + (gains ? 0 : 1)
    const favours = ours === gains
    for (const part of ['spGround', 'spMark']) this.part(part, SpriteList).index = Number(favours)
    this.part('spMark').rotation = favours ? 180 : 0
    this.write('txtBuff', text(FIRST_NAME + kind))
    this.part('txtBuff').color = textColor.onPage[favours ? 'enough' : 'short']
    this.write('txtWhom', text(FIRST_LINE + kind))
    this.write('txtEffect', row && zqx.CodeBase.getConfigRealStr(row, 'des'))
    this.showPrice(num)
    this.showTime(time)
  }

  private showPrice(free: number): void {
    const [price] = costsOf(shownFloorRow()?.cost[0] ?? 0)
    const button = this.part('btnReroll', CostBtn)
    button.show(free > 0 ? undefined : price, () => this.didClickReroll(), offerMore)
    button.showPrice(free <= 0)
    button.face.show('blue', free > 0 ? `${text(FREE)}X${free}` : REROLL)
  }

  private showTime(end: number): void {
    if (end === this.end) return
    this.end = end
    const clock = this.part('time', TimeLeft)
    this.unschedule(this.expire)
    if (end <= 0) return clock.say()
    clock.until(end, { format: zqx.CodeBase.getStringBySecond, over: '', onEnd: this.expire })
    if (this.isSpent) this.scheduleOnce(this.expire, GRACE)
  }

  private get isSpent(): boolean {
    return this.end > 0 && !zqx.CodeBase.getCountDownByTimeStamp(this.end)
  }

  private readonly expire = (): void => {
    if (this.isSpent) this.expiring.ask(Proto_MAP.Spelunk.MsgSpelunkBuffOutReq)
  }
}
