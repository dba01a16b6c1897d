import type { NodeProps, NodeRecord } from '#engine'
import { Pending } from '../../core/component/pending'
import { AnimHolder, Btn, Gauge, Piece, Strip, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { bagPrize, blessing, blessingNeeded, isBagFull } from './blessing'

/** The bag, by its foot. */
export const Bag = (props: NodeProps): NodeRecord => (
  <node {...props}>
    <Piece name="ndFull" is="rays" width={440} height={440} y={120} hidden />
    <Piece is="stage-plinth" anchor={[0.5, 0.62]} scale={0.9} />
    <AnimHolder name="ndBag" />
    <Strip name="ndPrize" is="pill" y={-14} height={48} gap={6} padding={{ left: 10, right: 18 }}>
      <Piece is="cur-diamond" width={40} height={40} />
      <Txt name="txtPrize" as="number" role="stressed" dark />
    </Strip>
  </node>
)

/** The blessing so far, over the button or what is missing for it. */
export const BagState = (props: NodeProps): NodeRecord => (
  <column gap={10} {...props}>
    <Gauge name="gauge" width={480} />
    <node width={480} height={96}>
      <Btn
        name="btnOpen"
        as="wide"
        kind="gold"
        text={['打开福袋', 'Open the bag', '복주머니 열기']}
        click="didClickOpenFu"
      />
      <column name="ndCollecting" gap={2}>
        <Txt name="txtThreshold" />
        <Txt name="txtShortfall" as="rowTitle" role="stressed" />
      </column>
    </node>
  </column>
)

const BAG = 15014
const [THRESHOLD, SHORTFALL] = [1003997, 1003998]
/** The length of the bar where the activity names none. */
const USUAL_THRESHOLD = 200

/** A view with a `Bag` and a `BagState`: the bag opens when the blessing is full. */
export abstract class BlessBagView extends view_base {
  private readonly request = new Pending(this, 'MsgGetActYXBlessBagInfoRsp', (how) => {
    if (how === 'refused') this.opening = undefined
    else if (how === 'reconnected') this.opening = 'unsure'
  })
  private readonly bag = this.part('ndBag', AnimHolder)
  /** The answer is a state like any other. After a lost connection only the blessing tells whether the server heard. */
  protected opening: 'asked' | 'unsure' | 'playing' | undefined
  private blessingBefore = 0

  override initWidget(): void {
    this.rest()
    this.follow(this.draw, 'MsgGetActYXBlessBagInfoRsp')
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
    if (this.opening === 'unsure') this.opening = blessing() < this.blessingBefore ? 'asked' : undefined
    const [shown, needed] = [this.blessingShown(), blessingNeeded()]
    const full = shown >= needed
    this.part('gauge', Gauge).show(shown, needed || USUAL_THRESHOLD)
    for (const part of ['btnOpen', 'ndFull']) this.shown(part, full)
    for (const part of ['ndCollecting', 'ndPrize']) this.shown(part, !full)
    this.write('txtPrize', bagPrize())
    this.write('txtThreshold', text(THRESHOLD, needed))
    this.write('txtShortfall', text(SHORTFALL, zqx.NewStore.getData('ActYXBlessBagInfo').point ?? 0))
    if (this.opening !== 'asked') return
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
