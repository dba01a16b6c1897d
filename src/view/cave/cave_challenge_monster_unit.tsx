import { call, fadeIn, fadeOut, over, ProgressBar, sequence } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Pending } from '../../core/component/pending'
import { Bar, Piece, pressable } from '../../core/kit'
import { MapCreature } from '../../entity/map_creature'
import { cave_challage } from '../../map/cave_challage'
import { boxWaits, caveData, hasReachedTop, shownFloorRow } from '../../mgrs/code_base/cave'
import { tell } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import type { CaveFloorRow } from '../../tables/rows/spelunk'
import { zqx } from '../../zqx'
import { AT_THE_TOP, challengeGuardian, NO_USES, walkToBox } from './cave_walks'

declare module '../../newStore' {
  interface DesignEvents {
    /** The trainer stands before the box of a cave's floor. */
    getBox: undefined
  }
}

/** In seconds. */
const [APPEAR, VANISH, OPEN] = [0.2, 2, 2]
const SPARKS = 10061

export const layout = (
  <node scale={0.5}>
    <MapCreature name="ndGuardian" size={220} use={pressable('didClickMonster')} />
    <node name="ndBox" y={56} width={150} height={150} use={pressable('didClickBox')} hidden>
      <Piece is="glow" width={280} height={280} />
      <Piece is="chest-ready" width={150} height={150} />
    </node>
    <Piece name="ndOpened" is="chest-open" y={56} width={136} height={136} hidden />
    <node name="ndOpening" y={-84} hidden>
      <Bar name="bar" width={180} />
    </node>
    <node name="ndSparks" y={56} />
  </node>
)

/** The guardian of a cave's floor, and the box that it may leave. */
export class cave_challenge_monster_unit extends BaseComponent {
  private readonly opening = new Pending(this, () => this.stopOpening())
  private readonly guardian = this.part('ndGuardian')
  private floor: CaveFloorRow | undefined

  override initWidget(): void {
    this.addStateLister(() => this.redraw(true), 'MsgSpelunkBattleRsp')
    // Beneath a battle it waits for its place, and may be beaten by then.
    this.nowAndAt(() => this.redraw(), 'MsgSpelunkDataRsp')
    this.addStateLister(() => this.burst(), 'MsgSpelunkGetExtraRewardRsp')
    this.addStateLister(() => this.open(), 'getBox')
    this.addStateLister(() => this.stopOpening(), 'stopRun')
  }

  setMonster(floor: CaveFloorRow, pass: boolean, justFought = false): void {
    const atTop = hasReachedTop()
    const guards = !pass && !atTop
    this.floor = floor
    this.part('ndGuardian', MapCreature).show(floor.bossid)
    this.guardian.stopAllActions()
    if (guards) this.appear()
    else if (justFought && !atTop && this.hasBox)
      this.guardian.runAction(
        sequence(
          fadeOut(VANISH),
          call(() => this.leave()),
        ),
      )
    else this.leave()
    // It is set up before it has a map of its own.
    const map = zqx.SceneMgr.getCurMap()
    if (pass && !atTop && map instanceof cave_challage) map.addPortalAni()
  }

  didClickMonster(): void {
    const { pass, count = 0 } = caveData() ?? {}
    if (hasReachedTop()) tell(AT_THE_TOP)
    else if (pass) this.didClickBox()
    else if (count <= 0) tell(NO_USES)
    else challengeGuardian()
  }

  didClickBox(): void {
    walkToBox(() => this.open())
  }

  private get hasBox(): boolean {
    return !!this.floor?.orderreward && boxWaits()
  }

  private redraw(justFought = false): void {
    const floor = shownFloorRow()
    if (floor) this.setMonster(floor, !!caveData()?.pass, justFought)
  }

  private appear(): void {
    this.shown('ndBox', false)
    this.guardian.active = true
    this.guardian.opacity = 0
    this.guardian.runAction(fadeIn(APPEAR))
  }

  private leave(): void {
    this.guardian.active = false
    this.shown('ndBox', this.hasBox)
  }

  private open(): void {
    const ndOpening = this.part('ndOpening')
    if (!boxWaits() || ndOpening.active) return
    const bar = this.part('bar', ProgressBar)
    const fill = (share: number) => {
      bar.progress = share
    }
    const ask = () => this.opening.ask(Proto_MAP.Spelunk.MsgSpelunkGetExtraRewardReq)
    fill(0)
    ndOpening.active = true
    ndOpening.runAction(
      sequence(
        over(OPEN, () => fill),
        call(ask),
      ),
    )
  }

  private stopOpening(): void {
    this.part('ndOpening').stopAllActions()
    this.shown('ndOpening', false)
    this.shown('ndOpened', false)
  }

  private burst(): void {
    this.stopOpening()
    const sparks = zqx.ResMgr.createAnimById(SPARKS, 1, () => {
      if (!this.isValid) return
      sparks.destroy()
      this.shown('ndOpened', true)
      this.redraw()
    })
    this.part('ndSparks').addChild(sparks)
  }
}
