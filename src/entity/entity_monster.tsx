import {
  call,
  component,
  fadeOut,
  forever,
  instantiate,
  moveBy,
  moveTo,
  Node,
  ProgressBar,
  rotateTo,
  scaleTo,
  sequence,
  type Vec2,
  wait,
} from '#engine'
import { Face } from '../core/component/face'
import { looks, SpriteList } from '../core/component/sprite_list'
import { Kinds, Piece, pressable, Sex } from '../core/kit'
import { copies } from '../core/kit/copies'
import { globals } from '../global'
import { imageOfSpecies } from '../mgrs/code_base/figures'
import { BattleTag } from '../protocol'
import type { SkillRow } from '../tables/rows/skill'
import { zqx } from '../zqx'
import { type AttributeChange, battle_txtAttr_unit } from './battle_txtAttr_unit'
import { monster } from './monster'
import { Attr, type BattleScene, BOSS, BOSS_SCALE, FEET, FOE, OWN, paceAt } from './monster/battle_scene'
import { HealthBar, Line } from './monster/health_bar'
import { arrowOver, isGrown, typesOf } from './monster/rules'

/** Where its bars are, and how far they rise when it doubles in size. */
const TOP = 120
const GROWTH = 100
/** So much of them lies above their middle. */
const ROOM = 20
/** How much nearer to the head bars and marks are, and how small the ring is. */
const LOWER = { small: 36, grown: 14, boss: 37 }
/** Over the feet of a towering boss: right below the bar with its name. */
const UNDER_BAR = 262
const RING = 0.72
const ARROWS = ['weak', 'strong', 'even'].map((arrow) => `skin/battle-arrow-${arrow}`)

export const layout = (
  <node
    width={150}
    height={160}
    anchor={[0.5, 0.2]}
    needs={['battle_txtAttr_unit']}
    passTouches
    use={pressable('didClickSelect', { clickDelay: 0 })}
  >
    <Piece name="icon_ty" is="shadow" scale={0.75} />
    <column name="ndAddBuff" y={FEET - 4} anchor={[0.5, 0]} align="start" z={1} />
    <node name="ndTop" y={TOP} z={2}>
      <Piece name="ndAngryAll" is="battle-bar" width={100} y={10}>
        <Line name="ndAngry" is="bar-orange" height={7} y={7} />
      </Piece>
      <Piece name="ndBars" is="battle-bar" width={100} use={component(Face)}>
        <HealthBar name="ndBlood" y={5} />
      </Piece>
      <Piece name="ndGroove" is="bar" y={-8} width={200} scale={0.5} hidden />
      <Line name="ndSp" is="bar-blue" height={7} y={-7} />
      <Kinds name="ndSpAdd" size={34} anchor={[1, 0.5]} x={-42} />
      <Sex name="kzvMale" size={26} x={63} />
      <sprite name="kzvArrow" x={58} y={-46} use={looks(...ARROWS)} hidden />
    </node>
  </node>
)

const BURST = <Piece is="battle-burst" />
const CHANGE = <prefab is="battle_txtAttr_unit" />
const TURN_RING = 10037
const HURT = 0xf13d3d

/** The figure of a battle's unit, with its bars and marks. */
export class entity_monster extends monster {
  /** Without it the unit stays where it is. */
  _mapCp: BattleScene | undefined
  /** How much larger its bars and marks are. */
  marks = 1
  /** A boss that stands alone: the bar with its name shows its health. */
  towers = false
  /** The ring under the unit whose turn it is; made when it is first shown. */
  circleAnim: Node | undefined
  override _speed = paceAt(1)
  override _moveY = FEET

  private readonly arrow = this.part('kzvArrow', SpriteList)
  private _cardPath: string | undefined
  /** The height of its bars until a skill makes it grow. */
  private barsAt = TOP

  /** The size of its figure when no skill swells it. */
  get restScale(): number {
    return this.parInfo.robType === BOSS ? BOSS_SCALE : 1
  }

  override onLoad(): void {
    super.onLoad()
    // The other side looks left, at the player's.
    this.isFlip = this.realSide === FOE
    this.showModel()
    this.rotatePar.setScale(this.restScale)
    if (this.parInfo.robType === BOSS) this.part('ndTop').y += 60
    this.part('ndTop').y += Math.max(0, this.animScale - 1) * GROWTH
    this.comeNear()
    if (this.towers) this.part('ndTop').y = UNDER_BAR / this.nearness + FEET
    this.barsAt = this.part('ndTop').y
    const hasBossBar = this.towers || this.parInfo.isBoss
    this.shown('ndBars', !hasBossBar)
    this.shown('ndGroove', hasBossBar)
    this.shown('ndAngryAll', this._getAttrById(Attr.rageLevel) !== 0)
    this.part('ndBlood', HealthBar).setSide(this.realSide)
    this.part('kzvMale', Sex).show(this._getAttrById(Attr.sex))
    this.arrow.node.runAction(forever(sequence(moveBy(0.4, 0, 6), moveBy(0.4, 0, -6))))
    this.initWidget()
  }

  /** All of it is larger; bars and marks only a little. */
  private comeNear(): void {
    const { nearness, marks } = this
    this.node.setScale(nearness)
    this.part('ndTop').y -=
      this.parInfo.robType === BOSS ? LOWER.boss : isGrown(this._cardId) ? LOWER.grown : LOWER.small
    this.part('ndTop').setScale(marks / nearness)
    this.part('ndAddBuff').setScale(marks / nearness)
  }

  // What is seen of it

  protected showModel(): void {
    const image = imageOfSpecies(this._cardId)
    if (!image?.model) return console.error(`There is no model for the creature ${this._cardId}`)
    ;[this._posX = 0, this._posY = 0] = image.location ?? []
    this._hideShadow = !!image.hideshadow
    this._cardPath = image.model
    this.setAnimScale(image.scale || 100)
    this._showDefType()
    this.play()
  }

  /** The same clip serves every state. */
  play(): void {
    if (this._cardPath) this.playAnima(`${globals.ResNetPath}card/${this._cardPath}/`)
  }

  protected _showDefType(): void {
    this.part('ndSpAdd', Kinds).show(typesOf(this._getAttrById(Attr.types)))
  }

  protected drawHp(): void {
    this.part('ndBlood', HealthBar).show(this.HP, this.HPPP)
    if (this.parInfo.isBoss) this.batScene.setBossBloodInfo(this.HP, this.HPPP)
  }
  protected drawSp(): void {
    this.fill('ndSp', Attr.sp, Attr.maxSp)
  }
  protected drawRage(): void {
    this.fill('ndAngry', Attr.rage, Attr.maxRage)
  }

  private fill(line: string, value: number, most: number): void {
    const whole = this._getAttrById(most)
    this.part(line, ProgressBar).progress = whole && this._getAttrById(value) / whole
  }

  protected drawChanges(changes: AttributeChange[]): void {
    for (const [at, label] of copies(this.part('ndAddBuff'), CHANGE, changes.length).entries())
      label.getComponent(battle_txtAttr_unit)!.setData(changes[at]!)
  }

  // The player's turn

  showCircleAnim(): void {
    if (!this.circleAnim) {
      this.circleAnim = new Node('circleAnim')
      this.circleAnim.y = -20
      this.circleAnim.setScale(RING)
      this.circleAnim.addChild(zqx.ResMgr.createAnimById(TURN_RING))
      this.node.addChild(this.circleAnim, -2)
    }
    this.circleAnim.active = true
  }

  hideCircleAnim(): void {
    if (this.circleAnim) this.circleAnim.active = false
  }

  setSelectSkill(skill: SkillRow, acting: number, forced?: number): void {
    const { uid, realSide } = this
    this.showArrow(
      arrowOver({ uid, realSide, types: typesOf(this._getAttrById(Attr.types)) }, skill, acting, forced),
    )
  }

  hideAllArrow(): void {
    this.showArrow(undefined)
  }

  private showArrow(index: number | undefined): void {
    this.arrow.node.active = index !== undefined
    this.arrow.index = index
    // Who can't be aimed at may stand before somebody who can.
    this.node.passTouches = index === undefined
  }

  didClickSelect(): void {
    if (this.arrow.node.active && !this.isDie) zqx.SkillMgr.selectTar(this.uid)
  }

  // Motion

  /** So many pixels away from the middle of the field, upwards. */
  backwards(pixels: number): number {
    return this.realSide === OWN ? -pixels : pixels
  }

  free(): void {
    this.node.stopAllActions()
    this.play()
    this._stateMachine.free()
  }

  move(): void {
    if (this.isDie || this._stateMachine.state === 'M') return
    this.play()
    this._stateMachine.move()
  }

  /** With `ends` it is free afterwards. */
  moveTo({ x, y }: Vec2, ends: boolean, done: () => void): void {
    if (!this._mapCp) return done()
    const time = 0.1 / this.batSpeed
    this.node.stopAllActions()
    this.node.runAction(moveTo(time, x, y))
    this.move()
    this.delayFunction(() => {
      this.node.stopAllActions()
      this.node.setPosition(x, y)
      if (ends) this.free()
      done()
    }, time)
  }

  /** It stays so large; its bars make room for its face as far as the bars at the top allow. */
  tower(scale: number): void {
    const time = 0.3 / this.batSpeed
    this.rotatePar.runAction(scaleTo(time, scale))
    if (this.towers) return
    const highest = (this.batScene.ceiling - this.beginPos.y) / this.nearness - ROOM
    const risen = Math.min(this.barsAt + (scale - this.restScale) * GROWTH, highest)
    this.part('ndTop').runAction(moveTo(time, 0, Math.max(this.barsAt, risen)))
  }

  moveBackPos(done: () => void): void {
    this.moveTo(this.beginPos, false, done)
  }

  beattack(tag?: number): void {
    const beat = 0.1 / this.batSpeed
    if (tag === BattleTag.Miss) return this.dodge(beat)
    this.burst(tag === BattleTag.Crit ? 236 : 186)
    if (this.isDie) return
    this._stateMachine.beattack()
    this.figure.color = HURT
    this.scheduleOnce(this.recover, 6 * beat)
    this.node.runAction(moveBy(beat, 0, this.backwards(5)), moveBy(beat, 0, -this.backwards(5)))
    this.rotatePar.runAction(rotateTo(beat, this.backwards(8)), rotateTo(beat, 0))
  }

  private dodge(beat: number): void {
    this.node.runAction(moveBy(beat, this.backwards(28), 0), moveBy(2 * beat, -this.backwards(28), 0))
  }

  private readonly recover = (): void => {
    this.figure.color = 0xffffff
  }

  /** Behind the unit and not of it, so that a last blow shows too. */
  private burst(size: number): void {
    const burst = instantiate({ name: 'burst', layout: BURST })
    const time = (seconds: number) => seconds / this.batSpeed
    burst.setSize(size * this.nearness, size * this.nearness)
    burst.setPosition(this.node.x, this.node.y + 30 * this.nearness)
    burst.setScale(0.4)
    burst.angle = Math.random() * 360
    this.node.parent?.addChild(burst, this.node.zIndex - 0.5)
    burst.runAction(
      scaleTo(time(0.09), 1),
      wait(time(0.07)),
      fadeOut(time(0.08)),
      call(() => burst.destroy()),
    )
  }
}
