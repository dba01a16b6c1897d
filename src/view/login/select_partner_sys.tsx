import { easeOut, fadeIn, fadeOut, moveTo, type Node, place, Sprite, wait } from '#engine'
import { Pending } from '../../core/component/pending'
import { Btn, List, Moment, MomentTitle, Panel, Piece, pressable, Txt } from '../../core/kit'
import { globals } from '../../global'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { select_partner_unit } from './select_partner_unit'

const WIDTH = 632

/** Places of the carousel, from the chosen one on to the right. */
const PLACES = [
  { x: 0, y: -14 },
  { x: 206, y: 14 },
  { x: -206, y: 14 },
] as const

/** A ball of the carousel, with the creature that waits in it. */
function Ball({ starter }: { starter: number }) {
  return (
    <node
      name={`ball${starter}`}
      width={130}
      height={130}
      use={pressable(['didClickBtn', `${starter}`], { clickDelay: 0 })}
    >
      <Piece is="round" width={120} height={120} />
      <sprite name={`head${starter}`} y={6} width={108} height={108} />
    </node>
  )
}

export const layout = (
  <node cover fields={{ winFull: true }}>
    <Moment name="moment">
      <MomentTitle text={['选择第一位伙伴', 'Your first partner', '첫 동료 선택']} />
      <Panel
        name="momentBoard"
        is="card"
        anchor={[0.5, 1]}
        width={WIDTH}
        padding={{ top: 14, bottom: 20 }}
        gap={4}
      >
        <Txt name="txtDes" width={WIDTH - 60} align="center" />
        <List
          name="vwSprite"
          cell="select_partner_unit"
          direction="horizontal"
          width={WIDTH - 40}
          height={168}
          gap={24}
        />
      </Panel>
      <column name="momentFoot" centerX={0} bottom={40} gap={8}>
        <node name="ndThreeQiu" width={WIDTH} height={160}>
          <Ball starter={1} />
          <Ball starter={2} />
          <Ball starter={3} />
        </node>
        <Btn
          as="wide"
          kind="gold"
          text={['就是你了', 'Come with me', '같이 가자']}
          width={420}
          click="didClickGet"
        />
      </column>
    </Moment>
  </node>
)

const STARTERS = [1, 2, 3]
const TURN = 0.3
/** Seconds until another tap counts. */
const PAUSE = 0.2

/** The guides that end with the choice. */
const GUIDES = [1, 2]

/** Lets a new player choose the first creature. */
export class select_partner_sys extends view_base {
  private readonly asking = new Pending(this)
  private starter = 1 + Math.floor(Math.random() * STARTERS.length)
  /** What the server was asked for. */
  private wanted = this.starter
  private turning = false

  override initWidget(): void {
    this.addStateLister(this.granted, 'MsgGuideAddCardRsp')
    for (const starter of STARTERS) {
      const { x, y } = this.placeOf(starter)
      this.part(`ball${starter}`).setPosition(x, y)
      const card = Config('card')?.[Config('createrole')?.[starter]?.cardid ?? 0]
      const head = this.part(`head${starter}`, Sprite)
      if (card) this.autoSetSprite(head, `${globals.ResNetPath}zuvohead/${card.head}`)
    }
    this.showStarter()
  }

  private placeOf(starter: number): (typeof PLACES)[number] {
    return PLACES[(starter - this.starter + STARTERS.length) % STARTERS.length]!
  }

  private showStarter(): void {
    const row = Config('createrole')?.[this.starter]
    const card = row && Config('card')?.[row.cardid]
    if (!card) return
    this.write('txtDes', zqx.CodeBase.getConfigRealStr(row, 'describe'))
    this.list('vwSprite', select_partner_unit).showItem(card.changeway)
    this.part('moment', Moment).show(row.cardid)
  }

  didClickBtn(_event: unknown, ball: string): void {
    const starter = Number(ball)
    if (this.turning || starter === this.starter) return
    this.turning = true
    this.scheduleOnce(() => {
      this.turning = false
    }, PAUSE)
    const before = STARTERS.map((each) => this.placeOf(each))
    this.starter = starter
    for (const [i, each] of STARTERS.entries())
      this.turn(this.part(`ball${each}`), before[i]!, this.placeOf(each))
    this.showStarter()
  }

  /** A ball that goes from one side to the other is not seen on its way. */
  private turn(ball: Node, from: { x: number }, { x, y }: { x: number; y: number }): void {
    ball.stopAllActions()
    ball.opacity = 255
    if (from.x && x) ball.runAction(fadeOut(0), place(x, y), wait(TURN), fadeIn(0))
    else ball.runAction(moveTo(TURN, x, y, easeOut()))
  }

  /** For the guide, which waits for this view. */
  isOpen(): boolean {
    return true
  }

  didClickGet(): void {
    const index = this.starter
    if (this.asking.ask(Proto_MAP.Setting.MsgGuideAddCardReq, { id: 2, index })) this.wanted = index
  }

  private readonly granted = (): void => {
    globals.selectId = this.wanted
    this.close()
    zqx.SdkMgr.reportFinishSelGuide()
    for (const id of GUIDES) zqx.Net.request(Proto_MAP.Setting.MsgAddGuideReq, { id })
  }
}
