import { component, type FingerEvent, type Rect, type Size, type TouchType, Widget } from '#engine'
import { PageWideTouch } from '../../core/component/page_edges'
import { Btn } from '../../core/kit'
import { globals } from '../../global'
import type { StepData } from '../../mgrs/guide_mgr/running_guide'
import { Config } from '../../tables'
import type { GuideStepRow } from '../../tables/rows/guidestep'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { isInHole } from './holes'
import { Pointers } from './pointers'
import { Shade } from './shade'
import { Speech } from './speech'
import { judge, type Touch } from './touch_rules'

declare module '../../layouts/names' {
  interface Called {
    guide_sys: guide_sys
  }
}

export const layout = (
  <node cover fields={{ winFull: true }} use={component(PageWideTouch)}>
    <node name="ndGuide" anchor={[0, 0]} cover>
      <Shade name="shade" />
      <Speech name="speech" />
      <Pointers name="pointers" />
      <Btn
        name="btnSkipGuide"
        text={['跳过引导', 'Skip guide', '안내 건너뛰기']}
        as="small"
        width={196}
        right={16}
        top={12}
        click="didClickSkip"
      />
    </node>
  </node>
)

const PHASES = {
  'touch-start': 'start',
  'touch-move': 'move',
  'mouse-wheel': 'move',
  'touch-end': 'end',
  'touch-cancel': 'end',
} as const satisfies Partial<Record<TouchType, Touch['phase']>>
const HEARD = Object.keys(PHASES) as (keyof typeof PHASES)[]

/** Seconds between two looks at what lies on top. */
const CHECK = 0.3

const STRETCHED = { left: 0, right: 0, top: 0, bottom: 0, centerX: undefined, centerY: undefined }
const CENTRED = {
  left: undefined,
  right: undefined,
  top: undefined,
  bottom: undefined,
  centerX: 0,
  centerY: 0,
}

/** With `test` the console shows a step by itself, outside any guide. */
type Shown = Partial<StepData> & { test?: boolean }

/** One step of a guide, over the game: shows what to do, lets only that through, and tells when it is done. */
export class guide_sys extends view_base {
  /** False while another view lies on top. */
  _guideActive = true

  private readonly content = this.part('ndGuide')
  private readonly shade = this.part('shade', Shade)
  private readonly pointers = this.part('pointers', Pointers)

  private data: Shown = {}
  private _stepCfg: GuideStepRow = { id: 0 }
  /** The window that it was built for, and where its target was last. */
  private builtFor: Size | undefined
  private aimedAt: Rect | undefined
  /** Its end has been seen to. */
  private over = false

  private _cantouch = false
  private _touchStart = false
  private _touchMove = false
  /** A touch has ended in this frame. */
  private resting = false
  /** A finger keeps the content out of sight. */
  private heldAway = false
  private releaseTarget: (() => void) | undefined

  override initData(data: Shown = {}): void {
    this.data = data
    this._stepCfg = data.stepcfg ?? this._stepCfg
  }

  override initWidget(): void {
    for (const type of HEARD) this.node.on(type, (event) => this._onTouchBg(event, PHASES[type]))
    // A step that leaves the whole screen to the player holds nobody up.
    this.shown('btnSkipGuide', !this._stepCfg.piercebg && zqx.GuideMgr.canSkip(this.data.guideid))
    this.schedule(() => this._delayCheck(), CHECK)
    this._showView()
  }

  override update(): void {
    this.resting = false
    this._checkFinish()
    if (this.over || !this._guideActive) return
    if (this.data.nodes?.some(({ isValid }) => !isValid)) return this._reset()
    const { width, height } = globals.WinSize
    if (width === this.builtFor?.width && height === this.builtFor.height) this.followTarget()
    else {
      this.builtFor = { width, height }
      this._showView()
    }
    zqx.TimeMgr.resetOptionTimeCount()
  }

  /** Taken along by its view, it has lost its target. */
  override cleanUp(): void {
    super.cleanUp()
    this.releaseTarget?.()
    if (!this.over) this.data.resetcall?.()
  }

  // Building

  private _showView(): void {
    const step = this._stepCfg
    if (this.data.target?.isValid === false) return this._reset()
    this.fitRoot()
    this._setEventNode()
    this.aimedAt = this._getPiercedRect()
    this.part('speech', Speech).show(step)
    this.pointers.show(step, this.aimedAt)
    this.shade._setGrayBg(step, this.aimedAt)
    this._setDelayTouch()
    if (step.timeend && step.event === 1) this.scheduleOnce(this._delayNext, step.timeend)
  }

  private fitRoot(): void {
    const { dialogwidget, girlwidget, handwidget, arrowswidget, rectwidget } = this._stepCfg
    const aligned = dialogwidget || girlwidget || handwidget || arrowswidget || rectwidget
    this.node.size = globals.WinSize
    Object.assign(this.getComponent(Widget)!, aligned ? STRETCHED : CENTRED).updateAlignment()
    this.content.getComponent(Widget)!.updateAlignment()
  }

  private _getPiercedRect(): Rect | undefined {
    return this.data.target?.boxIn(this.content)
  }

  private followTarget(): void {
    const [now, before] = [this._getPiercedRect(), this.aimedAt]
    if (!now || (['x', 'y', 'width', 'height'] as const).every((side) => now[side] === before?.[side])) return
    this.aimedAt = now
    this.pointers.aim(this._stepCfg, now)
    this.shade._setGrayBg(this._stepCfg, now)
  }

  private _setDelayTouch(): void {
    const { timetouch } = this._stepCfg
    this._cantouch = false
    if (timetouch) this.scheduleOnce(this.takeTouches, timetouch)
    else this.takeTouches()
  }

  private readonly takeTouches = (): void => {
    this._checkTOpUI()
    this._cantouch = true
  }

  // Watching

  private _delayCheck(): void {
    const { target } = this.data
    if (target?.isValid) this.content.active = target.activeInHierarchy && !this.heldAway
    this._checkTOpUI()
    zqx.GuideMgr.callActionFuncs(this._stepCfg.checkaction)
  }

  private _checkTOpUI(): void {
    const { view, node = 0 } = this._stepCfg
    const own = [view, Config('guidenode')?.[node]?.node].flatMap((path) => (path ? path.split('/', 1) : []))
    if (!own.length || this.data.test) return
    const active = !zqx.ViewMgr.checkTopUI(own)
    if (active !== this._guideActive) this.node.passTouches = !active
    this._guideActive = active
    this.content.active = active && !this.heldAway
  }

  private _checkFinish(): void {
    const { canshowaction, checkfinishaction } = this._stepCfg
    const holds = zqx.GuideMgr.callActionFuncs
    if (this._guideActive && this.data.nodes?.some((node) => node.isValid && !node.activeInHierarchy)) {
      this._checkTOpUI()
      if (this._guideActive) this._next()
    }
    if (this.over || this.data.test) return
    if (!holds(canshowaction) || (checkfinishaction?.length && holds(checkfinishaction))) this._next()
  }

  // Touches

  private _onTouchBg(event: FingerEvent, phase: Touch['phase']): void {
    // The skip button's touches come by here too.
    if (event.target !== this.node) return
    const passes = this.resting ? undefined : this.decide(event, phase)
    this.node.passTouches = passes ?? this.node.passTouches
    // Or the view around the overlay would hear it.
    if (!this.node.passTouches) event.stop()
  }

  /** Whether the event goes on to the game; nothing leaves it as it was. */
  private decide({ finger }: FingerEvent, phase: Touch['phase']): boolean | undefined {
    if (phase === 'end') this.heldAway = false
    // A page may just have opened over it.
    if (phase === 'start') this._checkTOpUI()
    if (!this._guideActive) return true
    if (!this._cantouch) return undefined
    const passes = this.content.active ? this.obey(phase, this.isInside(finger)) : true
    if (phase !== 'end') return passes
    this.resting = true
    this._touchStart = this._touchMove = false
    if (!this.content.active) this.scheduleOnce(this._delayNext)
    return passes
  }

  private isInside({ point }: FingerEvent['finger']): boolean {
    return isInHole(this.content.fromWorld(point), this.shade._pirecedRects, this._stepCfg.piercerects)
  }

  private obey(phase: Touch['phase'], inside: boolean): boolean | undefined {
    if (phase === 'start') this._touchStart ||= inside
    if (phase === 'move') this._touchMove = true
    const verdict = judge(this._stepCfg, {
      phase,
      inside,
      beganInside: this._touchStart,
      moved: this._touchMove,
    })
    if (verdict.showsHalo) this.pointers._showHaloAnima()
    if (verdict.hidesBigArrow) this.pointers.hideBigArrow()
    if (verdict.hidesContent) {
      this.heldAway = true
      this.content.active = false
    }
    if (verdict.ends) this._next()
    if (verdict.endsSoon) this.scheduleOnce(this._delayNext)
    return verdict.passes
  }

  /** A tap that reaches the target ends the step, and goes on to what lies beneath the target. */
  private _setEventNode(): void {
    const { target } = this.data
    if (!target || this.releaseTarget) return
    const { passTouches } = target
    let pressed = false
    const _onTargetEvent = ({ type }: FingerEvent) => {
      target.passTouches = true
      if (type === 'touch-end' && pressed) this._next()
      if (type !== 'touch-move' && type !== 'mouse-wheel') pressed = type === 'touch-start'
    }
    for (const type of HEARD) target.on(type, _onTargetEvent)
    this.releaseTarget = () => {
      this.releaseTarget = undefined
      for (const type of HEARD) target.off(type, _onTargetEvent)
      target.passTouches = passTouches
    }
  }

  // The end

  private _next(): void {
    if (this.over || this.data.finishcall?.() === false) return
    this.over = true
    this.data.closecall?.()
    this.close()
  }

  private readonly _delayNext = (): void => {
    this._next()
    if (this._guideActive && !this.heldAway) this.content.active = true
  }

  private _reset(): void {
    if (this.over) return
    this.close()
    this.data.resetcall?.()
  }

  didClickSkip(): void {
    if (!this.data.test) zqx.GuideMgr.saveAllGuide()
    this.close()
  }

  override close(): void {
    this.over = true
    this.releaseTarget?.()
    super.close()
  }
}
