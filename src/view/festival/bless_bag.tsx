import { Mask, type NodeProps, type NodeRecord } from '#engine'
import { Pending } from '../../core/component/pending'
import { AnimHolder, Btn, Piece, Strip, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { color as look } from '../../skin/look'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { bagPrize, blessing, blessingNeeded, isBagFull } from './blessing'

/** Of the bag's window: its middle above the bag's, and its radius. */
const [WINDOW, RADIUS] = [-65, 80]
const DUSK = 0x6b2450

/** The bag, whose window shows the blessing so far. */
export const Bag = (props: NodeProps): NodeRecord => (
  <node {...props}>
    <Piece name="ndFull" is="rays" width={760} height={760} hidden />
    <Piece is="wish-bag">
      <node name="ndWindow" y={WINDOW} width={2 * RADIUS} height={2 * RADIUS} use={{ type: 'mask' }}>
        <Piece is="line" cover color={DUSK} />
        <Piece name="ndFilling" is="line" left={0} right={0} height={2 * RADIUS} color={look.brass} />
        <Txt
          name="txtBlessing"
          as="result"
          dark
          y={12}
          width={150}
          height={60}
          align="center"
          overflow="shrink"
        />
        <Txt name="txtNeeded" as="mapName" size={28} dark y={-36} />
      </node>
    </Piece>
    <AnimHolder name="ndBag" y={-235} />
    <Strip name="ndPrize" is="pill" x={188} y={110} height={54} gap={6} padding={{ left: 8, right: 18 }}>
      <Piece is="cur-diamond" width={48} height={48} />
      <Txt name="txtPrize" as="number" role="stressed" dark />
    </Strip>
  </node>
)

/** What is missing for the bag, or the button that opens it. */
export const BagState = ({ dark = false, ...props }: NodeProps & { dark?: boolean }): NodeRecord => (
  <node width={520} height={96} {...props}>
    <Btn
      name="btnOpen"
      as="wide"
      kind="gold"
      text={['打开福袋', 'Open the bag', '복주머니 열기']}
      click="didClickOpenFu"
    />
    <column name="ndCollecting" gap={2}>
      <Txt name="txtThreshold" dark={dark} />
      <Txt name="txtShortfall" as="rowTitle" role="stressed" dark={dark} />
    </column>
  </node>
)

const BAG = 15014
const [THRESHOLD, SHORTFALL] = [1003997, 1003998]
/** Fills the bag where the activity names no number. */
const USUAL_THRESHOLD = 200

/** A view with a `Bag` and a `BagState`: the bag opens when the blessing is full. */
export abstract class BlessBagView extends view_base {
  private readonly request = new Pending(this, (how) => {
    if (how === 'refused') this.opening = undefined
    else if (how === 'reconnected') this.opening = 'unsure'
  })
  private readonly bag = this.part('ndBag', AnimHolder)
  /** The answer is a state like any other. After a lost connection only the blessing tells whether the server heard. */
  protected opening: 'asked' | 'unsure' | 'playing' | undefined
  private blessingBefore = 0

  override initWidget(): void {
    this.part('ndWindow', Mask).drawing.circle({ x: 0, y: 0 }, RADIUS)
    this.rest()
    this.addStateLister(() => this.playOpening(), 'MsgGetActYXBlessBagInfoRsp')
    this.follow(this.draw)
    zqx.Net.request(Proto_MAP.Activity.MsgGetActYXBlessBagInfoReq)
  }

  protected blessingShown(): number {
    return blessing()
  }

  /** The bag has been seen opening. */
  protected abstract opened(): void

  protected rest(): void {
    this.bag.play(BAG, -1)
  }

  private draw(): void {
    const [shown, needed] = [this.blessingShown(), blessingNeeded()]
    const full = shown >= needed
    const share = Math.min(1, shown / (needed || USUAL_THRESHOLD))
    this.part('ndFilling').y = 2 * RADIUS * (share - 1)
    this.write('txtBlessing', shown)
    this.write('txtNeeded', `/ ${needed || USUAL_THRESHOLD}`)
    for (const part of ['btnOpen', 'ndFull']) this.shown(part, full)
    for (const part of ['ndCollecting', 'ndPrize']) this.shown(part, !full)
    this.write('txtPrize', bagPrize())
    this.write('txtThreshold', text(THRESHOLD, needed))
    this.write('txtShortfall', text(SHORTFALL, zqx.NewStore.getData('ActYXBlessBagInfo').point ?? 0))
  }

  private playOpening(): void {
    if (this.opening === 'unsure') this.opening = blessing() < this.blessingBefore ? 'asked' : undefined
    // Another question may have brought this state.
    if (this.opening !== 'asked' || this.request.waiting) return
    this.opening = 'playing'
    this.bag.play(BAG, { spineName: 'dianji' }, () => {
      this.opening = undefined
      this.opened()
    })
  }

  didClickOpenFu(): void {
    if (this.opening === 'playing' || !isBagFull()) return
    if (!this.request.ask(Proto_MAP.Activity.MsgGetActYXBlessBagRwdReq)) return
    this.opening = 'asked'
    this.blessingBefore = blessing()
  }
}
