import type { NodeRecord } from '#engine'
import { Banner, CellShade, Piece, pressable, Txt } from '../../../core/kit'
import { tell, text } from '../../../mgrs/code_base/say'
import { type Activity, Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { NORMAL_DRAW } from '../treasure'
import { friendDrawAffordable, hasFreeDraw, normalIsLocked } from './free_draws'
import {
  askSenior,
  capsuleOf,
  FRIENDSHIP,
  grandPrizeOf,
  machineOf,
  NORMAL,
  POOLS,
  type PoolType,
  SENIOR,
} from './pools'

const GAP = 12
const TALLEST = 700
/** A higher one would reach the title. */
const LARGEST_MACHINE = 520
/** Width to height. */
const MACHINE_SHAPE = 11 / 16

function Entry({ type, click }: { type: PoolType; click: string }): NodeRecord {
  const { wash, title } = POOLS[type]
  return (
    <node name={`pool${type}`} left={0} right={0} height={340} use={pressable(click)}>
      <Banner name={`banner${type}`} wash={wash} title={title} focus="right" top={0} bottom={0} />
      <sprite name={`machine${type}`} width={209} height={304} right={24} bottom={20} />
      <sprite name={`capsule${type}`} width={96} height={96} left={40} bottom={28} />
      <Piece name={`dot${type}`} is="dot" right={-2} top={-4} hidden />
      {type === NORMAL && (
        <node name="ndLock" cover>
          <CellShade cover />
          <Piece is="round">
            <Piece is="lock" y={4} />
          </Piece>
        </node>
      )}
    </node>
  )
}

export const layout = (
  <node cover fields={{ closeUIBase: true }}>
    <column left={0} right={0} top={0} gap={GAP}>
      <Entry type={NORMAL} click="clickPT" />
      <Entry type={SENIOR} click="clickGJ" />
      <Entry type={FRIENDSHIP} click="clickYP" />
    </column>
    <Txt name="txtOver" text={1001358} as="rowTitle" dark centerX={0} centerY={0} />
  </node>
)

const TYPES = [NORMAL, SENIOR, FRIENDSHIP]
const PANEL_WAY = 37
const LOCKED = 1001992

/** The three capsule machines. */
export class gashapon_sys extends view_base {
  private open: PoolType[] = []

  override initData(): void {
    this.open = TYPES.filter((type) => zqx.DataMgr.getDataInst('Active').isActivityOpen(POOLS[type].activity))
  }

  override initWidget(): void {
    for (const type of TYPES) {
      this.shown(`pool${type}`, this.open.includes(type))
      this.picture(`machine${type}`, machineOf(POOLS[type]))
      this.picture(`capsule${type}`, capsuleOf(POOLS[type]))
      this.label(type)
    }
    this.shown('txtOver', !this.open.length)
    this.shown('ndLock', normalIsLocked())
    this.shown(`dot${FRIENDSHIP}`, friendDrawAffordable())
    this.node.on('size', () => this.arrange())
    this.arrange()
    this.addStateLister((info) => this.shown(`dot${NORMAL}`, hasFreeDraw(info)), 'MsgDrawInfoRsp')
    this.addStateLister((info) => this.showSenior(info), 'MsgSeniorDrawInfoRsp')
    zqx.Net.request(Proto_MAP.Activity.MsgDrawInfoReq, { actId: NORMAL_DRAW })
    this.nowAndAt(askSenior, 'NetReconnected', 'UpdateActData')
  }

  private arrange(): void {
    const height = Math.min(TALLEST, (this.node.height + GAP) / (this.open.length || 1) - GAP)
    const machine = Math.min(LARGEST_MACHINE, height - 40)
    for (const type of this.open) {
      this.part(`pool${type}`).height = height
      this.part(`machine${type}`).setSize(MACHINE_SHAPE * machine, machine)
    }
  }

  /** A label that has a place for a count waits for it. */
  private label(type: PoolType, ...count: number[]): void {
    const line = text(POOLS[type].label, ...count)
    this.part(`banner${type}`, Banner).show({ line: line.includes('${') ? '' : line })
  }

  private showSenior(info: Activity.MsgSeniorDrawInfoRsp): void {
    if (!info.bitRwd) return
    const { cond, drawsLeft } = grandPrizeOf(info)
    this.shown(`dot${SENIOR}`, !!info.free)
    if (cond && drawsLeft < Infinity) this.label(SENIOR, drawsLeft)
  }

  clickPT(): void {
    if (normalIsLocked()) tell(LOCKED)
    else this.enter(NORMAL)
  }

  clickGJ(): void {
    this.enter(SENIOR)
  }

  clickYP(): void {
    this.enter(FRIENDSHIP)
  }

  private enter(type: PoolType): void {
    zqx.CodeBase.openDesignatedUI(PANEL_WAY, { type })
    this.close()
  }
}
