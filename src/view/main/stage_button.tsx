/*
 * Draws the charge of the next stage and passes taps on, but keeps no progress of its own.
 * StageRoad puts itself in `road`, then calls showCharging for a new stage, showCharge while time
 * passes and showCharged once the charge is full. Taps on the stage and on the open automatic
 * challenge go back to the road, while a tap on the locked one only shows a tip.
 */
import { type NodeProps, type NodeRecord, ProgressBar } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Bar, Figure, Piece, pressable, Stand, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import type { StageRow } from '../../tables/rows/mainpass'
import { zqx } from '../../zqx'
import { bossModel } from '../common/boss_model'
import type { StageRoad } from './stage_road'

const STAGE = 1002009
const AUTOMATIC = 1187
const ORBIT = 10025
const ORDINARY = 1

const AutoFace = () => (
  <node cover>
    <Piece is="round" top={0} scale={92 / 96} />
    <Txt text={['自动', 'Auto', '자동']} as="mapName" dark bottom={0} centerX={0} />
  </node>
)

/** The button of the next stage with its charge, and beside it that of the automatic challenge. */
export class StageButton extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node {...props}>
        <node name="btnCheckPoint" width={180} height={170} use={pressable('didClickCheckPoint')}>
          <Piece name="ndCharged" is="glow" y={22} width={250} height={250} />
          <Piece is="round" y={22} width={136} height={136} />
          <Piece name="ndCharging" is="cur-stamina" y={30} width={76} height={76} opacity={150} />
          <Piece name="spFight" is="icon-battle" y={30} width={92} height={92} />
          <node name="ndBoss">
            <Stand name="ndBossModel" size={150} y={-22} />
            <Piece is="crown" x={56} y={74} width={52} height={52} rotation={20} />
          </node>
          <Txt name="txtPassLv" as="rowTitle" dark y={-34} />
          <Bar name="ndJdtBtn" width={168} y={-68} />
        </node>
        <node
          name="ndNormal"
          right={0}
          bottom={10}
          width={96}
          height={108}
          use={pressable('didClickAutomatically')}
        >
          <AutoFace />
          <Piece name="ndConfirm" is="battle-auto" y={10} width={56} height={56} />
          <node name="ndAni" y={10} hidden>
            <Piece is="tick" width={56} height={56} />
          </node>
        </node>
        <node name="ndGray" right={0} bottom={10} width={96} height={108} use={pressable('didClickGrayAuto')}>
          <AutoFace />
          <Piece is="battle-auto" y={10} width={56} height={56} opacity={110} />
          <Piece is="lock" x={26} y={-4} width={40} height={40} />
        </node>
      </node>
    )
  }

  /**
   * Set by StageRoad.setButton. Until then, taps on the stage and on the automatic challenge do
   * nothing.
   */
  road: StageRoad | undefined
  private readonly bar = this.part('ndJdtBtn', ProgressBar)

  override initWidget(): void {
    this.part('ndAni').addChild(zqx.ResMgr.createAnimById(ORBIT))
    this.follow(this.showLock)
  }

  showCharging(stage: number): void {
    this.write('txtPassLv', `${text(STAGE)}${stage}`)
    this.shown('ndCharging', true)
    for (const part of ['ndCharged', 'spFight', 'ndBoss']) this.shown(part, false)
    this.showCharge(0)
  }

  /**
   * Moves the bar in whole hundredths, rounded down: 0.4567 gives 0.45 and 0.999 gives 0.99, so
   * the bar is not full before the stage is. A share above 1, as after a long last frame, is held
   * at 1.
   */
  showCharge(share: number): void {
    this.bar.progress = Math.min(1, Math.floor(share * 100) / 100)
  }

  /**
   * Shows one of the two icons without hiding the other, so it counts on showCharging having
   * hidden both for this stage. Type 1 gets spFight and stops there; another type gets ndBoss with
   * the figure that bossModel finds for `bossid`.
   */
  showCharged({ type, bossid }: StageRow): void {
    this.showCharge(1)
    this.shown('ndCharging', false)
    this.shown('ndCharged', true)
    this.shown(type === ORDINARY ? 'spFight' : 'ndBoss', true)
    if (type === ORDINARY) return
    this.part('ndBossModel', Figure).showCreature(bossModel(bossid))
  }

  showAutomatic(on: boolean): void {
    this.shown('ndConfirm', !on)
    this.shown('ndAni', on)
  }

  /**
   * ndNormal and ndGray lie in the same place with the same size, so exactly one of them may be
   * shown.
   */
  private showLock(): void {
    const open = zqx.DataMgr.getDataInst('Role').getButtonOpenOrClose(AUTOMATIC)
    this.shown('ndNormal', open)
    this.shown('ndGray', !open)
  }

  didClickCheckPoint(): void {
    this.road?.challenge()
  }
  didClickAutomatically(): void {
    this.road?.toggleAutomatic()
  }
  didClickGrayAuto(): void {
    zqx.CodeBase.showBtnOpenTips(AUTOMATIC)
  }
}
