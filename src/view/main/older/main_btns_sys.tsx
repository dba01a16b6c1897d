import { instantiate, type Node, type Vec2 } from '#engine'
import { Panel, PieceBtn, pressable, Txt } from '../../../core/kit'
import { globals } from '../../../global'
import { Config } from '../../../tables'
import { configNumbers } from '../../../tables/config_value'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { main_btn_unit } from '../main_btn_unit'
import { main_btns_unit } from '../main_btns_unit'
import { main_column_unit } from './main_column_unit'
import { buffOffer, firstRechargeOffer, type Offer } from './offers'
import { PacketBubble } from './packet_bubble'

const Strip = { left: 1, right: 3, offers: 4 }
/** Seconds until an offer comes. */
const OFFER_AFTER = 2
/** The constant that lists the buttons which come to the bottom while they have a red point. */
const EXTRAS = 11375
const MOST_EXTRAS = 3
const BUBBLE_BUTTON = 1113
/** This activity speaks only while that count lasts. */
const COUNTED = { activity: 3, count: 15 }

export const layout = (
  <node cover fields={{ winFull: true }} needs={['main_btn_unit']}>
    <prefab is="main_column_unit" name="ndLeftBtns" left={0} top={156} fields={{ posType: Strip.left }} />
    <prefab
      is="main_btns_unit"
      name="ndOfferBtns"
      centerX={-64}
      top={170}
      fields={{ posType: Strip.offers, perColumn: 1 }}
    />
    <prefab
      is="main_btns_unit"
      name="ndRightBtns"
      right={12}
      top={170}
      fields={{ posType: Strip.right, perColumn: 6, atRight: true }}
    />
    <PieceBtn name="ndFold" is="arrow-down" click="clickFold" left={28} top={82} hidden />
    <row name="ndExtras" centerX={0} bottom={40} gap={32} />
    <PacketBubble right={16} bottom={40} />
    <Panel name="ndBubble" is="tooltip" anchor={[0, 0.5]} padding={20} hidden>
      <Txt name="txtBubble" dark width={240} overflow="resizeHeight" />
    </Panel>
    <node name="ndOffer" width={240} height={140} anchor={[0.5, 1]} hidden>
      <sprite name="spOffer" cover use={pressable('didClickOffer')} />
      <PieceBtn name="btnCloseOffer" is="close" click="didCloseOffer" right={-14} top={6} scale={0.6} />
    </node>
  </node>
)

/** The older strips of function buttons, with the hints and offers that cling to them. */
export class main_btns_sys extends view_base {
  numLeftMaxHeight = 960

  private readonly left = this.part('ndLeftBtns', main_column_unit)
  private readonly strips = [
    this.left,
    ...['ndOfferBtns', 'ndRightBtns'].map((name) => this.part(name, main_btns_unit)),
  ]
  private readonly extraIds = configNumbers(EXTRAS)
    .filter(Boolean)
    .sort((a, b) => a - b)
  private extras: number[] = []
  /** The offers that have not had their turn. */
  private offers: (() => Offer | undefined)[] = [firstRechargeOffer, buffOffer]
  private offer: Offer | undefined

  override initWidget(): void {
    this.fitLeftColumn()
    for (const id of this.extraIds) this.addRPListener(id, () => this.showExtras())
    this.follow(this.showBubble, 'LOCAL_LIMIT_ACT_UPDATE')
    this.delayFunction(() => this.showNextOffer(), OFFER_AFTER)
  }

  private fitLeftColumn(): void {
    const fold = this.part('ndFold')
    fold.active = Object.values(zqx.DataMgr.getDataInst('MainBtn').getPosBtnCfgs(Strip.left)).some(
      (row) => row.fold,
    )
    this.left.ndFoldBtn = fold
    this.left.maxHeight = this.numLeftMaxHeight - (fold.active ? fold.height : 0)
  }

  clickFold(): void {
    this.left.clickFold()
  }

  private buttonOf(id: number): Node | undefined {
    return this.strips.map((strip) => strip.getBtnNd(id)).find((node) => node?.active)
  }

  private putAt(button: Node, part: string, offset: Vec2): void {
    const { x, y } = this.node.fromWorld(button.toWorld(offset))
    this.part(part).setPosition(x, y)
  }

  private showExtras(): void {
    const { getBtnOpen } = zqx.DataMgr.getDataInst('MainBtn')
    const ids = this.extraIds
      .filter((id) => Number(zqx.RPMgr.getRPData(id)) > 0 && getBtnOpen(id))
      .slice(0, MOST_EXTRAS)
    if (ids.join() === this.extras.join()) return
    this.extras = ids
    // Not at once: a new button asks for its red point, which would come back here.
    this.scheduleOnce(this.buildExtras)
  }

  private readonly buildExtras = (): void => {
    const row = this.part('ndExtras')
    row.clear()
    for (const id of this.extras) {
      const node = instantiate('main_btn_unit')
      row.addChild(node)
      const button = node.getComponent(main_btn_unit)!
      button.setData(id, Config('buttonsort')?.[id] ?? {})
      button.setOpenShow(true)
    }
  }

  private showBubble(): void {
    const button = this.buttonOf(BUBBLE_BUTTON)
    const row = button && zqx.DataMgr.getDataInst('Active').getOpenLimitActBubbleCfgs()[0]?.cfg
    const speaks =
      row?.bubbledesc && (row.id !== COUNTED.activity || zqx.CodeBase.getOneTypeCount(COUNTED.count)?.today)
    this.shown('ndBubble', !!speaks)
    if (!speaks || !button) return
    this.write('txtBubble', zqx.CodeBase.getConfigRealStr(row, 'bubbledesc'))
    this.putAt(button, 'ndBubble', { x: 50, y: 0 })
  }

  // Offers

  private showNextOffer(): void {
    this.shown('ndOffer', false)
    const next = this.offers.shift()
    if (!next) return
    this.offer = next()
    const button = this.offer && this.buttonOf(this.offer.button)
    if (!this.offer?.picture || !button) return this.showNextOffer()
    this.picture('spOffer', `${globals.ResNetPath}uibg/${this.offer.picture}`)
    this.putAt(button, 'ndOffer', { x: 0, y: -button.height / 2 - 30 })
    this.shown('ndOffer', true)
    this.offer.shown?.()
  }

  didClickOffer(): void {
    if (this.offer) zqx.CodeBase.openDesignatedUI(this.offer.way)
  }

  didCloseOffer(): void {
    this.showNextOffer()
  }
}
