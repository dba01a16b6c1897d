import { call, fadeIn, fadeOut, Label, type Node, type Rect, Sprite, SpriteState } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { RedPoint } from '../../core/component/red_point'
import { looks, SpriteList } from '../../core/component/sprite_list'
import { Badge, Piece, PieceBtn, pressable, Txt } from '../../core/kit'
import { globals } from '../../global'
import { text } from '../../mgrs/code_base/say'
import type { RedValue } from '../../mgrs/redpoint_mgr'
import { textColor } from '../../skin/look'
import { Config } from '../../tables'
import type { ButtonRow } from '../../tables/rows/buttonsort'
import { zqx } from '../../zqx'
import { showButtonPicture } from '../common/button_picture'

const ADVENTURE = 1007
const MINE = 1103
const ONLINE_REWARD = 1118
const TRAVEL_WAY = 108
const TRAVELLED = 2
const WORKING_ANIM = 10041
const REWARD_ANIM = 10035
const CLAIM = 1002919

const FADE = 0.2

export const layout = (
  <node width={96} height={118} use={pressable('onClick')}>
    <node name="ndMove" cover>
      <Piece name="ndHalo" is="glow" y={13} width={132} height={132} hidden />
      <node name="ndBtnAni" y={13} />
      <Piece
        name="ndBg"
        is="round"
        y={13}
        width={92}
        height={92}
        use={looks('skin/round', 'skin/round-gold')}
      />
      <sprite name="spIcon" y={17} width={60} height={60} />
      <Piece name="ndLock" is="lock" x={26} y={-12} width={40} height={40} hidden />
      <Txt name="txtName" as="mapName" dark y={-38} width={126} align="center" overflow="shrink" />
      <Txt name="txtTime" as="barNumber" dark role="stressed" y={-62} hidden />
      <PieceBtn
        name="spTravel"
        is="suitcase"
        click="didClickOPenView"
        x={-52}
        y={36}
        width={48}
        height={48}
        hidden
      />
      <node name="ndMarks" cover>
        <Piece name="ndRedPoint" is="dot" right={-2} top={-2} hidden />
        <Badge name="redPoint" right={-2} top={-2} />
      </node>
    </node>
  </node>
)

/** One function button over the map. */
export class main_btn_unit extends BaseComponent {
  private readonly ndMove = this.part('ndMove')
  private readonly spIcon = this.part('spIcon', Sprite)
  private readonly redPoint = this.part('redPoint', RedPoint)
  private readonly ndRedPoint = this.part('ndRedPoint')
  private readonly txtTime = this.part('txtTime', Label)
  private readonly ndBtnAni = this.part('ndBtnAni')

  /** Tells its strip that it has come, gone or changed its mark. */
  changed: (() => void) | undefined

  /** A list sets these on its cells. */
  removeSelf?: () => void
  renameSubItem?: (name: string) => void

  private btnId = 0
  private _configData: ButtonRow = {}
  private _openShow = false
  private _unfoldShow = true
  /** Something waits behind the button. */
  private _functionHint: RedValue
  private visible: boolean | undefined
  private stopListening: (() => void) | undefined
  /** What the strip knows of its mark. */
  private marked: boolean | undefined
  private _ani: Node | undefined
  private _receiveAni: Node | undefined
  private inList = false

  override initWidget(): void {
    this.follow(this.showTravel)
    this.redPoint.setRPCallfunc((value) => this.setFunctionHint(value))
  }

  override cleanUp(): void {
    super.cleanUp()
    this.stopListening?.()
  }

  /** As the cell of a list, which it leaves when it locks. */
  initData(_index: number, entry: number | (ButtonRow & { id: number })): void {
    const id = typeof entry === 'number' ? entry : entry.id
    this.inList = true
    this.setData(id, typeof entry === 'number' ? (Config('buttonsort')?.[id] ?? {}) : entry)
    this.renameSubItem?.(String(id))
    this.setUnfoldShow(true)
    this.setOpenShow(true)
  }

  setData(id: number, row: ButtonRow): void {
    this.btnId = id
    this._configData = row
    this.node._nickName = id
    this.stopListening?.()
    // kept for the end: after a logout the registry would make a new model, of nobody
    const buttons = zqx.DataMgr.getDataInst('MainBtn')
    const registration = buttons.setOpenFunc(id, (open) => this.hearOpen(open))
    this.stopListening = () => buttons.delOpenFunc(registration, id)
    this.redPoint.setRPKey(id)
    this.ndRedPoint.active = false
    this.markUntapped()
    this.paint()
  }

  private hearOpen(open: boolean): void {
    if (open || !this.inList) return this.setOpenShow(open)
    this.stopListening?.()
    this.removeSelf?.()
  }

  /** What another button left on a reused cell. */
  private wipe(): void {
    this.unscheduleAll()
    this.txtTime.node.active = false
    this.spIcon.node.clear()
    this.ndBtnAni.clear()
    this._ani = undefined
    this._receiveAni = undefined
  }

  private paint(): void {
    const { icon, btnheight, showtime, activityId } = this._configData
    this.wipe()
    showButtonPicture(this, this.spIcon, icon)
    if (btnheight) this.node.height = btnheight
    this.write('txtName', zqx.CodeBase.textIfAny(this._configData, 'name'))
    this.showHalo()
    this.showBg()
    if (this.btnId === MINE) {
      const working = zqx.ResMgr.createAnimById(WORKING_ANIM)
      working.y = this.node.width / 2
      this.spIcon.node.addChild(working)
    }
    if (this.btnId === ONLINE_REWARD) this.everySecond(() => this.showReward())
    else if (showtime && activityId?.length) this.everySecond(() => this.showTimeLeft())
    this.showTravel()
  }

  private showBg(): void {
    const { disk, bottom = 0 } = this._configData
    this.shown('ndBg', !disk)
    this.part('ndBg', SpriteList).index = bottom
  }

  private showHalo(): void {
    const { halo = 0 } = this._configData
    this.shown('ndHalo', halo > 0)
    if (halo <= 1) return
    this._ani = zqx.ResMgr.createAnimById(halo)
    this.ndBtnAni.addChild(this._ani)
  }

  private everySecond(show: () => void): void {
    this.txtTime.node.active = true
    this.schedule(show, 1)
    show()
  }

  // Open, folded away, marked

  setOpenShow(open: boolean): void {
    this._openShow = open
    this.decide()
    this.spIcon.setState(open ? SpriteState.normal : SpriteState.grey)
    this.shown('ndLock', !open)
    this.shown('ndMarks', open)
  }

  setUnfoldShow(unfolded: boolean): void {
    this._unfoldShow = unfolded
    this.decide()
  }

  setFunctionHint(value: RedValue): void {
    this._functionHint = value
    this.decide()
  }

  get seenBoxes(): Rect[] {
    const words = [this.part('txtName', Label), this.txtTime].filter(({ node }) => node.active)
    return [
      this.part('ndBg').worldBox,
      ...words.map(({ node, writtenBox }) => node.worldMatrix.applyRect(writtenBox)),
    ]
  }

  /** It wears a mark; a locked one never does. */
  get waits(): boolean {
    return this._openShow && (this.ndRedPoint.active || Number(this._functionHint) > 0)
  }

  /** A locked button goes at once, a folded one only while nothing waits behind it. */
  private decide(): void {
    if (this.waits !== this.marked) this.changed?.()
    this.marked = this.waits
    if (this._configData.display && zqx.DataMgr.getDataInst('MainBtn')._actBtnOtherOpen(this.btnId)) return
    this.setShown(this._openShow && (this._unfoldShow || this.waits), this._openShow)
  }

  private setShown(shown: boolean, fades: boolean): void {
    if (shown === this.visible) return
    this.changed?.()
    this.visible = shown
    this.ndMove.stopAllActions()
    this.ndMove.opacity = shown === fades ? 0 : 255
    if (shown) {
      this.node.active = true
      this.ndMove.runAction(fadeIn(FADE))
    } else if (fades) {
      this.ndMove.runAction(
        fadeOut(FADE),
        call(() => this.hide()),
      )
    } else this.hide()
  }

  private hide(): void {
    this.node.active = false
    this.changed?.()
  }

  // Taps

  onClick(): void {
    if (!this._openShow) return zqx.CodeBase.showBtnOpenTips(this.btnId)
    zqx.DataMgr.getDataInst('MainBtn').btnClick(this.btnId, { ...this._configData })
    zqx.DataMgr.getDataInst('MainBtn').saveActFirstRed(this.btnId, false)
    zqx.RPMgr.check(this.btnId)
    this.markAsDecided()
    this._ani?.destroy()
    this._ani = undefined
  }

  didClickOPenView(): void {
    zqx.CodeBase.openDesignatedUI(TRAVEL_WAY)
  }

  /** Activities wear a mark until the day's first tap. */
  private markUntapped(): void {
    if (!this._configData.activityId?.length && !(this.btnId in globals.LoginRedBtnIds)) return
    if (globals.FirstRedBtnIds[this.btnId] === false) return this.markAsDecided()
    zqx.DataMgr.getDataInst('MainBtn').saveActFirstRed(this.btnId, true)
    this.ndRedPoint.active = true
    this.setFunctionHint(true)
  }

  private markAsDecided(): void {
    this.ndRedPoint.active = false
    this.setFunctionHint(zqx.RPMgr.getRPData(this.btnId))
  }

  // What some buttons tell besides

  private showTimeLeft(): void {
    const { getActivityOpenTimeEnded } = zqx.DataMgr.getDataInst('Active')
    const now = zqx.CodeBase.getServTime()
    const end = this._configData.activityId!.map(getActivityOpenTimeEnded).find((stamp) => stamp >= now)
    this.txtTime.string = end === undefined ? '' : zqx.CodeBase.getTimeDownStrAtSecond(end - now, true)
  }

  private showReward(): void {
    const { time = 0, status } = zqx.NewStore.getData('onlineInfo')
    const left = zqx.CodeBase.getCountDownByTimeStamp(time)
    const ready = !left && status === 1
    this.txtTime.string = ready ? text(CLAIM) : zqx.CodeBase.getOne3LimiTime(left)
    this.txtTime.node.color = textColor.onDark[ready ? 'enough' : 'stressed']
    if (ready && !this._receiveAni) {
      this._receiveAni = zqx.ResMgr.createAnimById(REWARD_ANIM)
      this.ndBtnAni.addChild(this._receiveAni)
    } else if (!ready && this._receiveAni) {
      this._receiveAni.destroy()
      this._receiveAni = undefined
    }
  }

  private showTravel(): void {
    const { travelAgencyInfo } = zqx.NewStore.getData('VelkariTravelData')
    const back = travelAgencyInfo?.some(({ status }) => status === TRAVELLED) ?? false
    this.shown('spTravel', this.btnId === ADVENTURE && back)
  }
}
