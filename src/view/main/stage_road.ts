/*
 * Charges the next stage over time, starts its battle and moves on when that is over. setButton
 * joins the road to its button, and before that update does nothing. From then on update adds up
 * the time; once the charge is full, a tap starts the battle, or update calls challenge itself if
 * the automatic challenge is on. Events about level, scene and battle lead to nextStage or
 * setAutomatic, which reset the flags that update and challenge read.
 */
import { BaseComponent } from '../../core/component/base_component'
import { isBattleUnderWay } from '../../entity/ask_battle'
import { globals, SceneKind } from '../../global'
import { passLv } from '../../mgrs/code_base/role'
import { refuse, text } from '../../mgrs/code_base/say'
import { sceneKind } from '../../mgrs/code_base/scenes'
import { Config } from '../../tables'
import type { StageRow } from '../../tables/rows/mainpass'
import { zqx } from '../../zqx'
import type { StageButton } from './stage_button'

declare module '../../newStore' {
  interface DesignEvents {
    /** Switches the automatic challenge on or off. */
    openAutomatic: boolean
  }
}

const STAGE_WAY = 31
const STAGE_BATTLE = 1
const NOT_CHARGED = 1001981
const NEW_FIELD = 1003581

/** The way from stage to stage: each charges for a while, then waits for a tap or for the automatic challenge. */
export class StageRoad extends BaseComponent {
  private button: StageButton | undefined
  /** None when every stage is cleared. */
  private stage: StageRow | undefined
  private charge = 0
  private full = false
  private automatic = false
  /** The automatic challenge has opened the stage, and its battle is not over. */
  private battlePending = false
  /**
   * The level last reported, so that a repeated message for it is not reported again. Being
   * undefined at first, it lets the first message through.
   */
  private reported: number | undefined

  /**
   * The button is stored first because setAutomatic and nextStage draw on it. With passType at 0,
   * battleOver ignores the end of a battle until passType is set to 1.
   */
  setButton(button: StageButton): void {
    this.button = button
    button.road = this
    globals.passType = 0
    this.setAutomatic(false)
    this.nextStage()
  }

  override initWidget(): void {
    this.addStateLister(() => this.stageCleared(), 'MsgMainPassLvUpdate')
    this.addStateLister((on) => this.setAutomatic(on), 'openAutomatic')
    this.addStateLister((won) => this.battleOver(won === true), 'closeGameOver')
    this.addStateLister(() => this.battlePending && this.setAutomatic(false), 'battleCalledOff')
    this.addStateLister(({ sceneId }) => {
      if (sceneKind(sceneId) !== SceneKind.field) this.setAutomatic(false)
    }, 'MsgEnterSceneRsp')
  }

  override update(dt: number): void {
    const { stage, button } = this
    if (!stage || !button || this.battlePending) return
    if (this.full) {
      if (this.automatic && sceneKind(zqx.SceneMgr.getCurMapId()) === SceneKind.field) this.challenge()
      return
    }
    // With a maxenergy of 20, a charge of 5 puts the bar at 0.25, and from 20 on the stage is full
    // and charging stops.
    this.charge += dt
    this.full = this.charge >= stage.maxenergy
    if (this.full) button.showCharged(stage)
    else button.showCharge(this.charge / stage.maxenergy)
  }

  get isCharged(): boolean {
    return this.full
  }

  challenge(): void {
    // A second tap on the stage's "Fight" can fall through to the button.
    if (!this.automatic && isBattleUnderWay()) return
    if (!this.full || this.battlePending) return refuse(NOT_CHARGED)
    // Set only for an automatic start: it halts update, which would otherwise call challenge again
    // on the next frame.
    this.battlePending = this.automatic
    zqx.CodeBase.openDesignatedUI(STAGE_WAY)
  }

  toggleAutomatic(): void {
    if (this.automatic) this.setAutomatic(false)
    else zqx.ViewMgr.showUI('main_checkpoint_automatically')
  }

  private setAutomatic(on: boolean): void {
    this.automatic = globals.isAutomatic = on
    this.battlePending = false
    this.button?.showAutomatic(on)
  }

  /**
   * At level 7 this takes row 8. Without such a row `stage` is undefined, which stops update, and
   * the button is made inactive.
   */
  private nextStage(): void {
    this.stage = Config('mainpass')?.[passLv() + 1]
    this.charge = 0
    this.full = false
    if (!this.button) return
    this.button.node.active = !!this.stage
    this.button.showCharging(passLv() + 1)
  }

  private stageCleared(): void {
    if (passLv() !== this.reported) zqx.SdkMgr.reportSecret()
    this.reported = passLv()
    this.nextStage()
  }

  private battleOver(won: boolean): void {
    if (globals.passType !== STAGE_BATTLE) return
    // A lost battle switches the automatic challenge off through its event, so the same stage is
    // not tried again unasked. After a win it stays on, and clearing battlePending below lets
    // update go on.
    if (won) this.enterNewField()
    else zqx.NewStore.triggerDesignListener('openAutomatic', false)
    this.battlePending = false
    this.nextStage()
  }

  /**
   * Looks for a field whose opentype has the present level in second place: at level 30, one with
   * 30 there. If several match, the first is entered; if none does, the player stays.
   */
  private enterNewField(): void {
    const maps = Object.values(Config('map') ?? {})
    const field = maps.find(({ group, opentype }) => group === SceneKind.field && opentype?.[1] === passLv())
    if (!field) return
    zqx.SceneMgr.enterScene(field.id)
    zqx.CodeBase.showBroadstr(text(NEW_FIELD, passLv(), zqx.CodeBase.getConfigRealStr(field, 'name')))
  }
}
