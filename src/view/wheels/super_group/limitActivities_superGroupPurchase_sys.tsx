import { call, easeInOut, over, ProgressBar } from '#engine'
import { Choice } from '../../../core/component/choice'
import { Pending } from '../../../core/component/pending'
import {
  amountsOf,
  Banner,
  Bar,
  Btn,
  BtnFace,
  ItemCell,
  List,
  Piece,
  pressable,
  Rewards,
  TimeLeft,
  Txt,
} from '../../../core/kit'
import { refuse, text } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { textColor } from '../../../skin/look'
import { zqx } from '../../../zqx'
import { windowOf } from '../../activity'
import { openRules } from '../../common/open_rules'
import { DrawDoor, DrawLock } from '../../draws'
import { common_itemicon_unit } from '../../item/common_itemicon_unit'
import { view_base } from '../../view_base'
import { onRing, wheelPicture } from '../parts'
import { limitActivities_superGroupPurchase_btn_unit } from './limitActivities_superGroupPurchase_btn_unit'
import { limitActivities_superGroupPurchase_pro_unit } from './limitActivities_superGroupPurchase_pro_unit'
import {
  BAR,
  barLength,
  canPay,
  groupRows,
  type Pack,
  packs,
  STEP_MARKS,
  SUPER_GROUP,
  savingOf,
  sectors,
  steps,
} from './packs'

const SECTOR = 45
const PLACES = Array.from({ length: 360 / SECTOR }, (_, at) => at)
const DISC = 620
const TRACK = 580

export const layout = (
  <node left={0} right={0} top={0} bottom={0}>
    <Banner name="banner" wash="leaf" title={['超级团购', 'Big bargain', '슈퍼 공구']} top={0} bottom={452}>
      <node name="ndWheel">
        <sprite name="spDisc" width={DISC} height={DISC} />
        <sprite name="spMarker" width={DISC} height={DISC} />
        {PLACES.map((at) => (
          <ItemCell name={`place${at}`} {...onRing(at, PLACES.length, 210)} hidden />
        ))}
        <sprite name="spPointer" width={310} height={310} />
        <Piece name="btnSpin" is="round-gold" width={196} height={196} use={pressable('didClickTurntable')}>
          <Txt text={['转动', 'Spin', '돌리기']} as="viewTitle" size={52} dark y={8} />
        </Piece>
      </node>
      <Txt name="txtSpins" as="rowTitle" role="stressed" dark anchor={[0, 0.5]} left={30} top={104} />
      <node left={72} bottom={136}>
        <DrawDoor to="rules" click="didClickGuide" />
      </node>
      <TimeLeft name="time" left={26} bottom={18} anchor={[0, 0.5]} scale={0.85} />
    </Banner>
    <Piece is="card" left={0} right={0} bottom={0} height={378}>
      <node name="ndPack" cover hidden>
        <Rewards name="fewGoods" size={92} left={24} right={230} top={22} />
        <Rewards name="manyGoods" size={80} left={24} right={230} top={28} />
        <Txt
          name="txtBought"
          as="label"
          right={24}
          top={34}
          width={196}
          height={64}
          align="right"
          valign="center"
          overflow="shrink"
        />
        <Piece is="inset" left={20} right={20} top={126} height={128}>
          <Bar name="bar" width={TRACK + 10} x={-14} y={-2}>
            {STEP_MARKS.map((mark, at) => (
              <prefab
                is="limitActivities_superGroupPurchase_pro_unit"
                name={`step${at}`}
                x={TRACK * (mark / BAR - 0.5)}
              />
            ))}
          </Bar>
        </Piece>
        <column left={26} bottom={28} align="start" gap={2}>
          <row gap={6}>
            <Txt as="note" role="note" text={['价格', 'Price', '가격']} />
            <Piece is="cur-diamond" width={36} height={36} />
            <Txt name="txtPrice" as="number" />
            <node width={12} />
            <Txt as="note" role="note" text={['返还', 'Refund', '환급']} />
            <Piece is="cur-diamond" width={36} height={36} />
            <Txt name="txtSaving" as="number" role="stressed" />
          </row>
          <row gap={8}>
            <Txt name="txtLimit" as="note" role="note" />
            <Txt name="txtLeft" as="label" />
          </row>
        </column>
        <Btn
          name="btnBuy"
          text={['购买', 'Buy', '구매']}
          pays
          width={220}
          right={20}
          bottom={26}
          click="didClickBuy"
        />
      </node>
    </Piece>
    <List
      name="packs"
      cell="limitActivities_superGroupPurchase_btn_unit"
      direction="horizontal"
      left={16}
      right={16}
      bottom={370}
      height={76}
      gap={4}
      enterAnim={false}
    />
  </node>
)

const SPIN = -1
/** From so many goods on they are shown smaller. */
const MANY = 5

const [SPINS, BOUGHT, LIMIT, TIME_LEFT, OVER] = [1004056, 1004086, 1004060, 1002075, 1002067]
const [TOO_FEW_DIAMONDS, NONE_LEFT] = [1001469, 1001670]
const [RULES, RULES_HEAD, RULES_TEXT] = [1001422, 1004069, 1004070]

const spins = () => zqx.NewStore.getData('ActGroupBuyData').drawCount ?? 0
const prizesOf = (won: number) => amountsOf(sectors().find(({ key }) => key === won)?.reward)
const someTurns = () => Math.floor(Math.random() * 10)

/** Packs that become cheaper the more all players buy, and a wheel for those who do. */
export class limitActivities_superGroupPurchase_sys extends view_base {
  private readonly lock = new DrawLock(this)
  private readonly buying = new Pending(this).untilDiffers(
    ({ key }) => packs().find(({ cfg }) => cfg.key === key)?.info.limitBuy,
  )
  private readonly tabs = new Choice(this.list('packs', limitActivities_superGroupPurchase_btn_unit), {
    chosen: (pack) => this.showPack(pack),
  })

  override initWidget(): void {
    this.picture('spDisc', wheelPicture(`disc-${PLACES.length}`))
    this.picture('spMarker', wheelPicture('sector'))
    this.picture('spPointer', wheelPicture('pointer'))
    this.part('banner').on('size', () => this.fitWheel())
    this.fitWheel()
    this.follow(this.build)
    this.follow(this.refresh)
    this.addStateLister(({ key }) => this.randomReward(key), 'MsgActGroupBuyingSuperDrawRsp')
    this.lock.tellLate('MsgActGroupBuyingSuperDrawRsp', ({ key }) => prizesOf(key))
  }

  /** At the banner's right, as large as the words on its left allow. */
  private fitWheel(): void {
    const { width, height } = this.part('banner')
    const size = Math.min(height - 40, width - 200)
    this.part('ndWheel').setScale(size / DISC)
    this.part('ndWheel').x = (width - size) / 2 - 16
  }

  private build(): void {
    if (!groupRows().length) return
    for (const [at, { reward }] of sectors().slice(0, PLACES.length).entries()) {
      const { id, count = 0 } = amountsOf(reward)[0] ?? {}
      this.shown(`place${at}`, true)
      this.part(`place${at}`, common_itemicon_unit).setData({
        id,
        count: zqx.CodeBase.formatNumToBig(count, 0),
      })
    }
    const format = zqx.CodeBase.getSecondToByTimeString
    this.part('time', TimeLeft).until(windowOf(SUPER_GROUP, 'Open')[1], {
      text: TIME_LEFT,
      format,
      over: OVER,
    })
  }

  private refresh(): void {
    const { tabs } = this
    this.write('txtSpins', text(SPINS, spins()))
    tabs.show(packs())
    tabs.mark(Math.max(0, tabs.index))
    this.shown('ndPack', !!tabs.entry)
    if (tabs.entry) this.showPack(tabs.entry)
  }

  private showPack(pack: Pack): void {
    const { cfg, info, price, limit, left } = pack
    const ladder = steps()
    for (const at of STEP_MARKS.keys()) {
      const step = ladder[at]
      const cell = this.part(`step${at}`, limitActivities_superGroupPurchase_pro_unit)
      cell.node.active = !!step
      if (step) cell.initData(at, { ...step, reached: step.downValue <= info.buyCount })
    }
    this.part('bar', ProgressBar).progress = barLength(ladder, info.buyCount) / BAR
    this.write('txtBought', text(BOUGHT, info.buyCount))
    this.write('txtPrice', price)
    this.part('txtPrice').color = textColor.onPage[canPay(pack) ? 'enough' : 'short']
    this.write('txtSaving', savingOf(ladder, info.buyCount, price))
    this.write('txtLimit', left < Infinity ? text(LIMIT, limit) : '')
    this.write('txtLeft', left < Infinity ? `(${left}/${limit})` : '')
    this.part('btnBuy', BtnFace).show(left ? 'blue' : 'grey')
    const many = cfg.reward.length >= MANY
    this.shown('fewGoods', !many)
    this.shown('manyGoods', many)
    this.part(many ? 'manyGoods' : 'fewGoods', Rewards).show(cfg.reward)
  }

  /** Turns the pointer to a sector; the marker follows it from sector to sector. */
  randomReward(key: number): void {
    const [pointer, marker] = [this.part('spPointer'), this.part('spMarker')]
    this.lock.show((done) => {
      const from = pointer.rotation % 360
      const to = 360 * (6 + someTurns() + someTurns()) + SECTOR * (key - 1)
      const turn = (share: number) => {
        pointer.rotation = from + (to - from) * share
        marker.rotation = SECTOR * Math.floor(pointer.rotation / SECTOR)
      }
      pointer.runAction(
        over(3, () => turn, easeInOut(3)),
        call(() => {
          this._finishAction(key)
          done()
        }),
      )
    }, prizesOf(key))
  }

  private _finishAction(won: number): void {
    for (const prize of prizesOf(won)) zqx.ViewMgr.showGetItemTips([prize])
  }

  didClickTurntable(): void {
    if (this.lock.busy) return
    if (spins() <= 0) refuse(NONE_LEFT)
    else this.lock.ask(Proto_MAP.Activity.MsgActGroupBuyingSuperReq, { key: SPIN })
  }

  didClickBuy(): void {
    const pack = this.tabs.entry
    if (!pack) return
    if (!canPay(pack)) refuse(TOO_FEW_DIAMONDS)
    else if (!pack.left) refuse(NONE_LEFT)
    else this.buying.ask(Proto_MAP.Activity.MsgActGroupBuyingSuperReq, { key: pack.cfg.key })
  }

  didClickGuide(): void {
    openRules(RULES_HEAD, RULES_TEXT, { title: RULES })
  }
}
