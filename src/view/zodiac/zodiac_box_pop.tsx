import { forever, moveTo, sequence } from '#engine'
import { Pending } from '../../core/component/pending'
import { looks, SpriteList } from '../../core/component/sprite_list'
import { AnimHolder, Banner, CostBtn, Piece, Pop, Rewards, Txt, type Wash } from '../../core/kit'
import { DIAMONDS } from '../../global'
import { roleData } from '../../mgrs/code_base/role'
import { refuse } from '../../mgrs/code_base/say'
import { Proto_MAP, type Zodiac } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { type Floor, nextBox, noteOpening } from './trial'

export const layout = (
  <Pop title={['星座宝箱', 'Zodiac chest', '별자리 상자']} width={576} gap={20}>
    <Banner name="banner" width={496} height={300}>
      <AnimHolder name="glow" scale={1.6} />
      <sprite name="spBox" width={208} height={208} use={looks('skin/chest-shut', 'skin/chest-open')} />
      <Txt name="txtVip" as="label" role="stressed" dark right={24} top={20} />
    </Banner>
    <Piece is="inset" width={496} height={172}>
      <Txt name="ndUnknown" text={['里面会是什么呢？', 'What might be inside?', '안에 무엇이 들었을까요?']} />
      <Rewards name="rewards" named exact most={456} centerX={0} centerY={-12} />
    </Piece>
    <CostBtn name="btnGet" kind="gold" width={340} />
  </Pop>
)

const [TOO_POOR, VIP_TOO_LOW] = [1001469, 1001204]
const GLOW = 10040
/** By the kind of box: the light around it, and its tint. */
const LOOKS: [Wash, number][] = [
  ['water', 0xffffff],
  ['night', 0xe2c4ff],
  ['fire', 0xffe27a],
]
// biome-ignore format: a table
const SHAKE = [[16, 16], [16, -16], [-16, 16], [-16, -16], [15, 15]] as const
const SUSPENSE = 1

const OPEN = ['开启', 'Open', '열기'] as const
const NEXT = ['下一个', 'Next chest', '다음 상자'] as const
const DONE = ['完成', 'Done', '완료'] as const

/** Opens the boxes of a floor, one after the other. */
export class zodiac_box_pop extends view_base {
  private readonly button = this.part('btnGet', CostBtn)
  private readonly chest = this.part('spBox')
  /** The answer for another floor may be late. */
  private readonly isOurs = ({ reward }: Zodiac.MsgZodiacRewardBoxRsp) => reward.floor === this.floor.cfg.id
  private readonly opening = new Pending(this, () => this.settle())
  private floor!: Floor
  /** Nothing while an opened one is on show. */
  private box: ReturnType<typeof nextBox>

  override initData(floor: Floor): void {
    this.floor = floor
  }

  override initWidget(): void {
    this.addStateLister((answer) => this.isOurs(answer) && this.showOpened(answer), 'MsgZodiacRewardBoxRsp')
    // An opening whose answer was lost has changed the price of the next.
    this.addStateLister(({ data }) => {
      this.floor = { ...this.floor, zodiac: data }
      if (this.box && !this.opening.waiting) this.offerNext()
    }, 'MsgZodiacDataRsp')
    this.offerNext()
  }

  didClickGet(): void {
    const { box } = this
    const { gold = 0, vip = 0 } = roleData()
    if (!box) this.offerNext()
    else if (gold < box.price) refuse(TOO_POOR)
    else if (vip < box.vip) refuse(VIP_TOO_LOW)
    else if (this.opening.begin()) this.open(box.id)
  }

  private offerNext(): void {
    this.box = nextBox(this.floor)
    if (!this.box) {
      this.close()
      zqx.Net.request(Proto_MAP.Zodiac.MsgZodiacDataReq)
      return
    }
    const { price, vip, look } = this.box
    const [wash, tint] = LOOKS[look % LOOKS.length]!
    const get = () => this.didClickGet()
    this.part('banner', Banner).show({ wash })
    this.chest.color = tint
    this.write('txtVip', vip ? `VIP ${vip}` : '')
    this.button.show({ id: DIAMONDS, count: price }, get, get)
    this.button.showPrice(price > 0 || (roleData().vip ?? 0) >= vip)
    this.button.face.show('gold', OPEN)
    this.part('glow', AnimHolder).clear()
    this.showInside(undefined)
  }

  private open(boxId: number): void {
    const request = { floor: this.floor.cfg.id, boxId }
    this.chest.runAction(forever(sequence(...SHAKE.map(([x, y]) => moveTo(0.1, x, y)))))
    this.delayFunction(() => this.opening.send(Proto_MAP.Zodiac.MsgZodiacRewardBoxReq, request), SUSPENSE)
  }

  private settle(): void {
    this.clearAllDelayFunc()
    this.chest.stopAllActions()
    this.chest.setPosition(0, 0)
  }

  private showOpened({ rwdId, reward }: Zodiac.MsgZodiacRewardBoxRsp): void {
    noteOpening(this.floor.zodiac, reward)
    this.box = undefined
    this.button.showPrice(false)
    this.button.face.show('blue', nextBox(this.floor) ? NEXT : DONE)
    this.part('glow', AnimHolder).play(GLOW, -1)
    this.showInside(rwdId)
  }

  private showInside(reward: number | undefined): void {
    this.part('spBox', SpriteList).index = reward !== undefined
    this.shown('ndUnknown', reward === undefined)
    this.part('rewards', Rewards).show(reward)
  }
}
