import {
  type Action,
  call,
  fadeOut,
  moveBy,
  moveTo,
  Node,
  place,
  scaleTo,
  together,
  type Vec2,
  Widget,
  wait,
} from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import type { entity_monster } from '../../entity/entity_monster'
import { globals } from '../../global'
import { Config } from '../../tables'
import type { SkillShowRow } from '../../tables/rows/skillshow'
import { zqx } from '../../zqx'

export const SkillType = { ordinary: 0, awakening: 1, giant: 2 } as const

const BANNER_LAYER = 2
/** The side of a projectile's node, and how far over the units' places it flies. */
const PROJECTILE = 100
/** What is told during a battle lies in a line below its upper bars. */
const NEWS = 52
const CHEST = 30
/** Pixels a second, for projectiles that take their time from the distance. */
const FLIGHT = 1000
/** A shake: seconds, and the way in shares of its amplitude. */
const SHAKE = [
  [0.03, -0.5, -0.5],
  [0.06, 1, 1],
  [0.045, -0.75, -1],
  [0.03, 0.5, 0.5],
  [0.015, -0.25, -0.25],
] as const

const vanish: Action = call((node) => node.destroy())

/** The frames of a floating number: its words, then its sign and digits from one set. */
export function numberRow(value: number | undefined, digits: string, words: readonly string[]): string[] {
  const signs = value === undefined ? '' : `${value > 0 ? '+' : '-'}${Math.abs(value)}`
  return [...words, ...[...signs].map((sign) => digits + sign)]
}

/** The effects of a battle, in a layer over its field and at its speed. */
export class BattleEffects extends BaseComponent {
  rotateNode: Node | undefined
  /** 1 to 3. */
  _nowSpeed = 1
  /** The battle is over: nothing goes on. */
  _showResult = false

  setBattleSpeed(speed: number): void {
    this._nowSpeed = speed
  }

  setRotateNode(anchor: Node): void {
    this.removeRotateNd()
    this.rotateNode = new Node('rotate')
    anchor.addChild(this.rotateNode, 99)
  }

  removeRotateNd(): void {
    this.rotateNode?.destroy()
    this.rotateNode = undefined
  }

  /** So many seconds at the battle's speed. */
  time(seconds: number): number {
    return seconds / this._nowSpeed
  }

  /** Plays an effect, in the layer unless a parent is given. One that doesn't loop ends by itself. */
  playAnima(show: SkillShowRow, point?: Vec2, parent = this.rotateNode, loop = false, factor = 1): Node {
    const node = new Node('effect')
    const [x = 0, y = 0] = show.deviation ?? []
    node.addChild(this.animationOf(show, loop, () => node.destroy()))
    if (point) node.setPosition(point.x + x * factor, point.y + y * factor)
    node.setScale(((show.scale || 100) / 100) * factor)
    if (parent) parent.addChild(node)
    else node.destroy()
    return node
  }

  /** Lets a projectile fly: in the time of its row, or `byDistance` at a steady speed. */
  moveToAnim(
    show: SkillShowRow,
    from: Vec2,
    to: Vec2,
    arrived?: () => void,
    then?: () => void,
    parent = this.rotateNode,
    byDistance = false,
  ): void {
    if (!parent) return
    const node = new Node('projectile')
    const animation = this.animationOf(show, true)
    animation.addComponent(Widget).bottom = 0
    node.setSize(PROJECTILE, PROJECTILE)
    node.setAnchor(0.5, 1)
    node.setPosition(from.x, from.y + CHEST)
    node.rotation = this.getAngle(from, to) - (show.flyangle ?? 0)
    if (show.scale) node.setScale(show.scale / 100)
    node.addChild(animation)
    parent.addChild(node)
    const seconds = byDistance ? Math.hypot(to.x - from.x, to.y - from.y) / FLIGHT : (show.time ?? 0) / 1000
    const land = () => {
      node.destroy()
      arrived?.()
      then?.()
    }
    node.runAction(moveTo(this.time(seconds), to.x, to.y + CHEST), call(land))
  }

  private animationOf({ animpath, speed }: SkillShowRow, loop: boolean, ended?: () => void): Node {
    const rate = ((speed || 10000) / 10000) * this._nowSpeed
    return zqx.ResMgr.createAnimById(animpath, loop ? -1 : 1, ended, false, rate)
  }

  /** Whole degrees, clockwise from straight up. */
  getAngle(from: Vec2, to: Vec2): number {
    const [right, up] = [to.x - from.x, to.y - from.y]
    // The grain keeps a diagonal from falling just short of 45.
    const lean = Math.floor((Math.atan2(Math.abs(right), Math.abs(up)) * 180) / Math.PI + 1e-9)
    const turn = up < 0 ? 180 - lean : lean
    return right < 0 ? -turn : turn
  }

  /** Shakes a node that stands at the origin; `reset` ends a shake that is under way. */
  hitVibrate(node: Node, amplitude = 20, reset = false, done?: () => void): void {
    if (!this.rotateNode || this._showResult) return
    const widget = node.getComponent(Widget)
    if (reset) {
      node.stopAllActions()
      node.setPosition(0, 0)
    }
    if (widget) widget.enabled = false
    const rest = () => {
      if (widget) widget.enabled = true
      done?.()
    }
    const jolts = SHAKE.map(([seconds, x, y]) => moveBy(this.time(seconds), x * amplitude, y * amplitude))
    node.runAction(...jolts, place(0, 0), call(rest))
  }

  // Words and numbers

  /** A banner for a great skill, a plate over the point for any other. */
  showSkillName(skillId: number, point: Vec2, unit: entity_monster): void {
    const skillCfg = Config('skill')?.[skillId]
    if (!skillCfg) return
    unit.hideCircleAnim()
    const { ViewMgr, EntityMgr } = zqx
    if (skillCfg.skilltype === SkillType.awakening)
      return ViewMgr.showUI(
        'battle_wakeskill_sys',
        null,
        BANNER_LAYER,
        { skillCfg, cardId: unit._cardId },
        true,
      )
    if (skillCfg.skilltype === SkillType.giant)
      return ViewMgr.showUI('battle_hugeskill_sys', null, BANNER_LAYER, { skillCfg }, true)
    const layer = this.rotateNode
    EntityMgr.createSkill(skillId, (_plate, node) => {
      if (!layer?.isValid) return node.destroy()
      const highest = unit.batScene.ceiling - NEWS - node.height / 2
      node.setPosition(inSight(point.x, node.width), Math.min(point.y + 120 * unit.nearness, highest))
      node.setScale(0)
      layer.addChild(node)
      node.runAction(scaleTo(this.time(0.15), 1), wait(this.time(0.5)), vanish)
    })
  }

  /** Names a trait that has worked, under its unit. */
  showCharacterName(traitId: number, unit: Node): void {
    const trait = Config('cardcharacter')?.[traitId]
    if (!zqx.CodeBase.textIfAny(trait, 'des2')) return
    const layer = this.rotateNode
    zqx.EntityMgr.createCharacter(traitId, (_label, node) => {
      if (!layer?.isValid) return node.destroy()
      // In the layer, or the bars of the next row would cover it.
      node.setPosition(unit.x, unit.y - 60)
      layer.addChild(node)
      node.runAction(wait(this.time(0.5)), fadeOut(this.time(0.4)), vanish)
    })
  }

  /** A number that pops up at the point, rises and fades. */
  addLaySpr(
    value: number | undefined,
    digits: string,
    words: readonly string[],
    point: Vec2,
    done?: () => void,
    parent = this.rotateNode,
  ): void {
    zqx.EntityMgr.createNumberRow((row, node) => {
      if (!parent?.isValid) return node.destroy()
      parent.addChild(node, 1)
      row.setLaySp(numberRow(value, digits, words))
      node.setPosition(inSight(point.x, row.width * 1.2), point.y)
      node.setScale(0)
      const rise = together(moveBy(this.time(0.4), 0, 55), fadeOut(this.time(0.4)))
      node.runAction(
        scaleTo(this.time(0.2), 1.2),
        wait(this.time(0.2)),
        rise,
        vanish,
        call(() => done?.()),
      )
    })
  }
}

/** The nearest place at which something so wide stays inside the window. */
function inSight(x: number, width: number): number {
  const edge = Math.max(0, (globals.WinSize.width - width) / 2)
  return Math.max(-edge, Math.min(edge, x))
}
