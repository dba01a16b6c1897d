import { moveBy, scaleTo, type Vec2, wait } from '#engine'
import type { entity_monster } from '../entity/entity_monster'
import { type BattleScene, OWN } from '../entity/monster/battle_scene'
import { FRIENDLY, petHit } from '../entity/monster/rules'
import type { Battle } from '../protocol'
import { Config } from '../tables'
import { configNumber } from '../tables/config_value'
import type { SkillRow } from '../tables/rows/skill'
import { zqx } from '../zqx'
import { BattleEffects } from './skill_mgr/effects'

declare module '../zqx' {
  interface Managers {
    SkillMgr: SkillMgr
  }
}

type Round = Battle.ActionData
type Step = Battle.FlowData

/** The next unit of a battle that is over. */
export const NOBODY = -1
const StepType = { skill: 1, pause: 2, instant: 3 } as const
/** Where a skill takes its user. */
const Goes = { toTarget: 1, nowhere: 2 } as const
const SP_PER_TURN = 10295
const PAUSE = 0.3
const SWOLLEN = 1.5
const SWOLLEN_NEAR = 1.15

/** Plays the rounds that the server has decided, step by step, and tells the view who is next. */
export class SkillMgr extends BattleEffects {
  /** The view's own lists: the player's units, and the others. */
  private _myFightObj: readonly entity_monster[] = []
  private _fightObj: readonly entity_monster[] = []
  private _battleScene: BattleScene | undefined
  /** The rounds that wait; none while nothing plays. */
  private _roundDataAll: Round[] | undefined
  private _nextUnit = NOBODY
  private _haveClick = false

  /** Rounds that come before their battle's view are the first that it plays. */
  override initWidget(): void {
    this.addStateLister(({ action }) => {
      if (zqx.ViewMgr.getUIByName('main_battle_sys')) return
      zqx.NewStore.note('BattleData', (battle) => {
        // Told twice, they don't begin with the unit that is next.
        const { nextUnit } = battle.action?.at(-1) ?? battle
        if (action[0]?.nowUnit === nextUnit) battle.action?.push(...action)
      })
    }, 'MsgBattleActionUpdate')
  }

  get playing(): boolean {
    return !!this._roundDataAll
  }

  /** A battle begins, with `nextUnit` on turn unless rounds say otherwise. */
  _setFightObject(own: entity_monster[], foes: entity_monster[], scene: BattleScene, nextUnit: number): void {
    this.stop()
    this._myFightObj = own
    this._fightObj = foes
    this._battleScene = scene
    this._nextUnit = nextUnit
    this._showResult = false
  }

  /** Ends the playback, and lets go of its battle. */
  stop(): void {
    this._showResult = true
    this.clearAllDelayFunc()
    this._roundDataAll = undefined
    this._battleScene = undefined
    this._myFightObj = []
    this._fightObj = []
  }

  // The units

  private get living(): entity_monster[] {
    return [...this._myFightObj, ...this._fightObj].filter(({ isDie }) => !isDie)
  }

  _getObjByUID(uid: number): entity_monster | undefined {
    return this.living.find((unit) => unit.uid === uid)
  }

  setSelectSkill(skill: SkillRow, acting: number, forced?: number): void {
    for (const unit of this.living) unit.setSelectSkill(skill, acting, forced)
  }

  hideAllArrow(): void {
    for (const unit of this.living) unit.hideAllArrow()
  }

  /** Lets one tap a second through. */
  selectTar(uid: number): void {
    if (this._haveClick) return
    this._haveClick = true
    this.scheduleOnce(() => {
      this._haveClick = false
    }, 1)
    this._battleScene?.selectTar(uid)
  }

  deletQueueBuyUid(uid: number): void {
    this._battleScene?.deletQueueBuyUid(uid)
  }

  // Rounds

  /** Rounds that come while others play wait behind them. */
  playRoundData(rounds: readonly Round[]): void {
    if (this._showResult) return
    const waiting = this._roundDataAll
    this._roundDataAll = [...(waiting ?? []), ...rounds]
    if (!waiting) this._beginRoundFight()
  }

  /** `last` is the round that has just been played. */
  private _beginRoundFight(last?: Round): void {
    const round = this._roundDataAll?.shift()
    if (last && (round || last.nextUnit !== NOBODY))
      this._setEnergyAndBuff(last, round?.queue ?? last.nextQueue)
    if (round) {
      this._nextUnit = round.nextUnit
      return this._beginOneFight(round, 0)
    }
    this._roundDataAll = undefined
    if (this._nextUnit === NOBODY) this._battleScene?.showNextBat()
    else this._battleScene?.setNextUnit(this._nextUnit)
  }

  /** What the server doesn't tell between two turns. */
  private _setEnergyAndBuff({ nowUnit, nextUnit }: Round, queue: readonly number[]): void {
    const done = this._getObjByUID(nowUnit)
    done?.reduceBuffRound()
    if (queue.filter((uid) => uid === nowUnit).length < 2) done?.cleanExtraRound()
    this._getObjByUID(nextUnit)?._addSpValue(configNumber(SP_PER_TURN))
    this._battleScene?._refreshTopUnit(queue)
  }

  private _beginOneFight(round: Round, index: number): void {
    if (this._showResult) return
    const step = round.flows[index]
    if (step) this._fightOneAttack(step, () => this._beginOneFight(round, index + 1))
    else this.after(PAUSE, () => this._beginRoundFight(round))
  }

  // Steps

  private _fightOneAttack(step: Step, next: () => void): void {
    const { uid, type, id, tar } = step
    const pause = (fault?: string) => {
      if (fault) console.error(`A step of unit ${uid} ${fault}`)
      this.after(PAUSE, next)
    }
    for (const unit of this.living) unit.batSpeed = this._nowSpeed
    if (step.pet) return pause()
    const unit = this._getObjByUID(uid)
    if (!unit || tar.length === 0) return pause(unit ? 'has no targets' : 'has nobody to take it')

    const usesSkill = type === StepType.skill
    const skill = usesSkill ? Config('skill')?.[id] : undefined
    if (usesSkill) unit.batScene.changeMonSkill(step)
    if (skill) {
      const target = this.targetOf(step, unit, skill)
      return target ? this._moveToFight(unit, target, step, skill, next) : pause('has no target on the field')
    }
    unit._refreshAllData(tar)
    if (type === StepType.instant) next()
    else if (type === StepType.pause) pause()
    else pause(usesSkill ? `uses the unknown skill ${id}` : `has the unknown type ${type}`)
  }

  /** The first on the side that the skill is meant for, or else the last. */
  private targetOf({ tar }: Step, user: entity_monster, { friend }: SkillRow): entity_monster | undefined {
    const units = tar.map(({ uid }) => this._getObjByUID(uid))
    const meant = (unit?: entity_monster) =>
      unit && (unit.realSide === user.realSide) === (friend === FRIENDLY)
    return units.find(meant) ?? units.at(-1)
  }

  private _moveToFight(
    unit: entity_monster,
    target: entity_monster,
    step: Step,
    skill: SkillRow,
    next: () => void,
  ) {
    this.showSkillName(step.id, unit.node.position, unit)
    this.after(skill.skilltype ? 1.8 : 0.8, () => {
      const petGuards = !!petHit(step.tar)
      const petAlone = petGuards && skill.targetnum > 1
      if (petGuards)
        unit.batScene._petFight(unit.realSide, undefined, petAlone ? undefined : target.node.position)
      const attack = () => unit.attackEnemy(step, next)
      unit.moveTo(attackPoint(unit, target, skill, petAlone), false, () =>
        this._movePosEnd(unit, skill, attack),
      )
    })
  }

  /** The wind-up. */
  private _movePosEnd(unit: entity_monster, { id, act }: SkillRow, attack: () => void): void {
    if (this._showResult) return
    const { node, rotatePar: figure } = unit
    // Who stands near is large already.
    const swollen = unit.restScale * Math.max(SWOLLEN_NEAR, SWOLLEN / unit.nearness)
    if (act === 1) {
      node.runAction(
        moveBy(this.time(0.2), 0, unit.backwards(15)),
        moveBy(this.time(0.1), 0, -unit.backwards(15)),
      )
      return this.after(0.4, attack)
    }
    if (act === 2) {
      const pulse = this.time(0.2)
      figure.runAction(scaleTo(pulse, swollen), wait(this.time(0.8)), scaleTo(pulse, unit.restScale))
    } else if (act === 3 || act === 4) unit.tower(swollen)
    else console.error(`The skill ${id} has the unknown act ${act}`)
    attack()
  }

  private after(seconds: number, step: () => void): void {
    this.delayFunction(() => this._showResult || step(), this.time(seconds))
  }
}

/** With `petAlone` the other side's pet has jumped into the middle of the field. */
function attackPoint(
  unit: entity_monster,
  target: entity_monster,
  { action }: SkillRow,
  petAlone: boolean,
): Vec2 {
  if (action === Goes.nowhere) return unit.node.position
  if (action !== Goes.toTarget) return { x: 0, y: 0 }
  if (petAlone) return { x: 0, y: unit.realSide === OWN ? -70 : 10 }
  const away = unit.backwards(target.nearness)
  return { x: target.node.x + 15 * away, y: target.node.y + 50 * away }
}
