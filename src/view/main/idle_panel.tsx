import { type NodeProps, type NodeRecord, ProgressBar } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Pending } from '../../core/component/pending'
import { Bar, List, Piece, pressable, Txt } from '../../core/kit'
import { roleData } from '../../mgrs/code_base/role'
import { tell } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import type { PieceName } from '../../skin/piece'
import { Config } from '../../tables'
import { configNumber } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { main_buff_unit } from './main_buff_unit'
import { SideTab, slide } from './side_tab'

const NARROW = 76
const WIDE = 282
const LINE = 78
/** Without buffs, with their icon, and with their list. */
const HEIGHT = { bare: 156, narrow: 216, wide: 276 }

const EXPLORATION = 7
const SECRET_LAND = 1147
const FULL_AFTER = 10311
const NOTHING_YET = 1002992

/** A picture over its percentage, with a mark for when that is full. */
const Meter = ({ icon, rate, mark }: { icon: PieceName; rate: string; mark: string }) => (
  <node left={0} width={NARROW} height={LINE}>
    <Piece is={icon} x={-3} y={8} width={50} height={50} />
    <Txt name={rate} as="barNumber" dark x={-3} y={-20} />
    <Piece name={mark} is="dot" x={20} y={22} width={26} height={26} />
  </node>
)

const Stored = ({ icon, name }: { icon: PieceName; name: string }) => (
  <node width={66} height={LINE}>
    <Piece is={icon} y={8} width={36} height={36} />
    <Txt name={name} as="barNumber" dark y={-20} />
  </node>
)

/** What has gathered while the trainer idled, the exploration count and the buffs; wide, it tells the details. */
export class IdlePanel extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node width={0} height={HEIGHT.bare} {...props}>
        <node name="ndBotMove" x={NARROW} anchor={[1, 0.5]} width={NARROW} top={0} bottom={0}>
          <Piece is="tooltip" left={-28} right={0} top={-4} bottom={-4} use={{ type: 'block' }} />
          <node
            name="btnExplore"
            left={0}
            right={0}
            bottom={LINE - 2}
            height={LINE}
            use={pressable('didClickExplore')}
          >
            <Meter icon="cur-stamina" rate="txtTanRate" mark="ndTipTop" />
            <node name="ndTan" left={NARROW} width={190} hidden>
              <Bar name="ndTanPro" is="bar-blue" width={190}>
                <Txt name="txtTanNum" as="barNumber" dark y={1} />
              </Bar>
            </node>
          </node>
          <node name="btnBox" left={0} right={0} bottom={4} height={LINE} use={pressable('didClickBox')}>
            <Meter icon="chest-shut" rate="txtHangRate" mark="ndTipBot" />
            <row name="ndStored" left={NARROW - 4} hidden>
              <Stored icon="icon-gift" name="txtNumBox" />
              <Stored icon="cur-coin" name="txtNumCoin" />
              <Stored icon="icon-creature" name="txtNumQiu" />
            </row>
          </node>
          <node
            name="ndBuffQiu"
            left={0}
            top={4}
            width={NARROW}
            height={56}
            use={pressable('didClickQiuBox')}
          >
            <Piece is="cur-exp" x={-3} width={46} height={46} />
          </node>
          <node name="ndBuff" left={10} right={14} top={10} height={112}>
            <List name="vwBuffList" cell="main_buff_unit" gap={0} empty={false} cover />
          </node>
          <SideTab name="ndArrow" arrow="ndArrowBot" click="didClickArrowBot" />
        </node>
      </node>
    )
  }

  /** Hears a tap on the exploration count. */
  explore: (() => void) | undefined
  /** Hears when it becomes wide or narrow. */
  turned: ((wide: boolean) => void) | undefined
  private wide = false
  private readonly claiming = new Pending(this).untilDiffers(() => roleData().hangrwd?.[0])

  override initWidget(): void {
    this.follow(this.showExploration)
    this.follow(this.showIdle)
    this.follow(this.showBuffs)
    this.schedule(() => this.showRate(), 1)
  }

  private showExploration(): void {
    const { today = 0, todayall = 0 } = zqx.CodeBase.getOneTypeCount(EXPLORATION) ?? {}
    const share = todayall ? today / todayall : 0
    this.write('txtTanNum', `${today}/${todayall}`)
    this.write('txtTanRate', `${todayall && Math.floor((100 * today) / todayall)}%`)
    this.part('ndTanPro', ProgressBar).progress = Math.min(1, share)
    this.shown('ndTipTop', share >= 1 && zqx.CodeBase.isBtnOpen(SECRET_LAND))
  }

  private showIdle(): void {
    const { vip = 0, hangrwd: [, boxes = 0, balls = 0] = [] } = roleData()
    const { saveitem = 0, savespell = 0 } = Config('vip')?.[vip] ?? {}
    this.write('txtNumBox', `${boxes}/${saveitem}`)
    this.write('txtNumQiu', `${balls}/${savespell}`)
    this.showRate()
  }

  /** In whole percent. */
  private get idleRate(): number {
    const start = roleData().hangrwd?.[0]
    const fullAfter = configNumber(FULL_AFTER)
    if (!start || !fullAfter) return 0
    return Math.max(0, Math.min(100, Math.floor((100 * (zqx.CodeBase.getServTime() - start)) / fullAfter)))
  }

  private showRate(): void {
    const rate = this.idleRate
    for (const part of ['txtHangRate', 'txtNumCoin']) this.write(part, `${rate}%`)
    this.shown('ndTipBot', rate === 100)
  }

  private showBuffs(): void {
    const pairs = roleData().rolebuff ?? []
    const buffs = pairs.flatMap((id, at) => (at % 2 ? [] : { id, buffTime: pairs[at + 1] ?? 0 }))
    const any = buffs.length > 0
    this.node.height = HEIGHT[any ? (this.wide ? 'wide' : 'narrow') : 'bare']
    this.shown('ndBuff', any && this.wide)
    this.shown('ndBuffQiu', any && !this.wide)
    this.list('vwBuffList', main_buff_unit).showItem(buffs)
  }

  // Taps

  didClickBox(): void {
    if (this.idleRate) this.claiming.ask(Proto_MAP.MainPass.MsgHangRewardReq, {})
    else tell(NOTHING_YET)
  }

  didClickExplore(): void {
    this.explore?.()
  }

  didClickQiuBox(): void {
    if (!this.wide) this.didClickArrowBot()
  }

  didClickArrowBot(): void {
    this.wide = !this.wide
    const panel = this.part('ndBotMove')
    panel.width = this.wide ? WIDE : NARROW
    for (const part of ['ndTan', 'ndStored']) this.shown(part, this.wide)
    for (const part of ['ndTipTop', 'ndTipBot']) this.part(part).opacity = this.wide ? 0 : 255
    slide(panel, panel.width, this.part('ndArrowBot'), this.wide)
    this.showBuffs()
    this.turned?.(this.wide)
  }
}
