import { forever, type NodeProps, type NodeRecord, rotateBy } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Btn, Piece, Txt } from '../../core/kit'
import { refuse } from '../../mgrs/code_base/say'
import { type Battle, Proto_MAP } from '../../protocol'
import { color } from '../../skin/look'
import { zqx } from '../../zqx'
import { BattleType } from './battle_types'

const Auto = { off: 1, on: 2 } as const
const FASTEST = 3
const NOT_ON_AUTO = 1001980

/** The buttons for speed and automatic play. They show the setting that the server has confirmed. */
export class BattleSettings extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    const word = { as: 'smallButton', dark: true, outline: color.blueRim, y: 5 } as const
    const tap = { as: 'small', clickDelay: 0.2 } as const
    return (
      <row gap={12} {...props}>
        <Btn name="btnSpeed" {...tap} width={136} click="didClickBattleSpeed">
          <Piece is="battle-speed" x={-26} y={5} width={42} height={42} />
          <Txt name="txtSpeed" {...word} x={26} />
        </Btn>
        <Btn name="btnAuto" {...tap} width={160} click="didClickAuto">
          <Piece name="ndAutoOn" is="glow" x={-42} y={5} width={110} height={110} hidden />
          <Piece name="spAuto" is="battle-auto" x={-42} y={5} width={42} height={42} />
          <Txt text={['自动', 'Auto', '자동']} {...word} x={20} />
          <Piece name="ndAutoTick" is="tick" right={-4} top={-10} scale={0.8} hidden />
        </Btn>
      </row>
    )
  }

  /** The auto button does nothing. */
  _closeAuto = false
  private _settingData = { speed: 1, autoBattle: Auto.off as number }
  private type = 0
  private _isOnlyAuto = false
  private _isHis = false

  get _isAuto(): boolean {
    return this._settingData.autoBattle === Auto.on
  }

  /** The speed at which the battle plays, which is not always the chosen one. */
  get _speedNow(): number {
    if (this.type === BattleType.spar) return 1
    const watched = (this._isOnlyAuto || this._isHis) && this.type !== BattleType.byHand
    return watched ? FASTEST : this._settingData.speed
  }

  setBattle({ type, auto, setting }: Battle.MsgBattleDataUpdate, isHis: boolean): void {
    this.type = type
    this._isOnlyAuto = auto
    this._isHis = isHis
    this._closeAuto = type === BattleType.tutorial
    this.shown('btnSpeed', type !== BattleType.spar)
    this.take(setting)
  }

  /** What the setting leaves out stays as it is. */
  take({ speed, autoBattle }: Battle.SettingData = {}): void {
    const setting = this._settingData
    if (speed) setting.speed = Math.max(1, Math.min(FASTEST, speed))
    if (autoBattle) setting.autoBattle = autoBattle
    const on = this._isAuto || this._isOnlyAuto
    const sign = this.part('spAuto')
    this.write('txtSpeed', `×${setting.speed}`)
    this.shown('ndAutoOn', on)
    this.shown('ndAutoTick', on)
    sign.stopAllActions()
    if (on) sign.runAction(forever(rotateBy(2, 360)))
  }

  /** Speed 1 by hand, without a word to the server. */
  reset(): void {
    this.take({ speed: 1, autoBattle: Auto.off })
  }

  didClickBattleSpeed(): void {
    this.ask({ speed: (this._settingData.speed % FASTEST) + 1 })
  }

  didClickAuto(): void {
    if (this._closeAuto) return
    if (this.type === BattleType.byHand) return refuse(NOT_ON_AUTO)
    this.ask({ autoBattle: this._isAuto ? Auto.off : Auto.on })
  }

  private ask(setting: Battle.SettingData): void {
    zqx.Net.request(Proto_MAP.Battle.MsgBattleSettingReq, { setting })
  }
}
