import { getMathAreaNum } from '../../mgrs/code_base/random'
import { Config } from '../../tables'
import type { EffectKind, EffectRow } from '../../tables/rows/effect'
import { zqx } from '../../zqx'
import { entity_base } from '../entity_base'
import { finalAttribute, WHOLE } from './final_attributes'
import type { FighterHooks } from './hooks'
import { type Buff, LASTING, TimedBuffs } from './timed_buffs'

const TICK = 0.2

const Attr = {
  leastAttack: 10,
  mostAttack: 9,
  plainAttack: 13,
  defence: 15,
  aim: 18,
  dodge: 19,
  knowing: 20,
  deadly: 21,
  perfect: 22,
  ignore: 23,
  damageCut: 27,
  damageRaise: 28,
  recovery: 30,
  skillRate: 40,
  critical: 45,
  biDodge: 70,
  frailty: 71,
  holy: 81,
  holyRate: 82,
}
const MOST_DODGE = 9500
const LEAST_DAMAGE = 0.1

/** Kinds whose values are bonuses, or with a period damage and healing. */
const WITH_VALUES: readonly EffectKind[] = [...LASTING, 'CURE']
const SEEN: readonly EffectKind[] = ['WEAK', 'POISON', 'SILENT', 'INVINCIBLE', 'SHIELD', 'HAUNT']
const RESTING_GROUPS = ['PermanentBuff', 'BOSSBuff']

/** In an expression: "#9" is a final attribute; a word is a base attribute, or else a field of the fighter. */
const REFERENCE = /#(\d+)|[A-Za-z_]\w*/g

type Effect = NonNullable<EffectRow['value']>[number]
type Bonus = Effect & { bufferId: number; buffMap: readonly number[] }

/**
 * Somebody who fights on a map: attributes with their bonuses, the rolls of an attack, and timed buffs. No map has
 * such fighters yet; what happens in battles, damage included, comes from the server.
 */
export class entity_data extends entity_base {
  hooks: FighterHooks = {}
  objType = 0
  job = 0
  _aAttrs: Record<number, number> = {}
  /** By skill. */
  designSkillAdd: Record<number, number> = {}
  skillPassiveAdd = 0
  /** For one skill only, and not while `dodged`. */
  _nextSkillAdd = 0
  dodged = false
  /** The share of its target's defence that does not count. */
  ignoreDefenceRate = 0
  passiveDefAddRate = 0
  /** What its recovery is a share of. */
  HPPP = 0
  /** A perfect attack makes the next one perfect too, with the bonus `canAddAttck`. */
  touchOffPerfect = false
  canAddAttck = 0
  /** It was stunned or poisoned in the last tick. */
  parInDebuff = false

  private readonly buffs = new TimedBuffs()
  private primed = false
  /** Attributes whose expressions are being worked out; one that names itself gets no bonus there. */
  private readonly working = new Set<number>()

  override onLoad(): void {
    super.onLoad()
    this.schedule(() => this.tickBuffs(), TICK)
  }

  // Attributes

  /** The bonuses of the buffs, by attribute. */
  get _bAttrs(): Record<number, Bonus[]> {
    const bonuses: Record<number, Bonus[]> = {}
    for (const { bufferId, config, periodTime } of this.buffs.firsts) {
      if (periodTime || !WITH_VALUES.includes(config.defType)) continue
      for (const effect of config.value ?? []) {
        const id = this.hooks.ParAtt?.[effect.key]
        if (id !== undefined)
          bonuses[id] = [...(bonuses[id] ?? []), { ...effect, bufferId, buffMap: config.map ?? [] }]
      }
    }
    return bonuses
  }

  getAttr(id: number, layer?: number): number {
    const { hooks, objType } = this
    if (layer === undefined) return this._aAttrs[id] ?? 0
    if (layer === 2) return this.buffBonus(id)
    if (layer === 3 && this.inScene('TU_YANG')) return hooks.getTuyangAttriInfo?.(id, objType) ?? 0
    if (layer === 4 && this.inScene('ZHONG_LI')) return hooks.getZhongLiHp?.(id, objType) ?? 0
    return 0
  }

  getFinalAttr(id: number): number {
    return finalAttribute(id, (attribute, layer) => this.getAttr(attribute, layer), this)
  }

  private inScene(type: string): boolean {
    return this.hooks.sceneType?.() === type
  }

  private buffBonus(id: number): number {
    if (this.working.has(id)) return 0
    const group = this.hooks.sceneGroup?.() ?? 0
    const bonuses = (this._bAttrs[id] ?? []).filter(
      ({ buffMap }) => !buffMap.length || buffMap.includes(group),
    )
    this.working.add(id)
    const sum = bonuses.reduce((total, bonus) => total + this.amountOf(bonus), 0)
    this.working.delete(id)
    return sum
  }

  private amountOf({ type, effect }: Effect): number {
    if (!type) return Math.trunc(Number(effect)) || 0
    const values: number[] = []
    const expression = String(effect).replace(REFERENCE, (name, finalId?: string) => {
      const value = finalId ? this.getFinalAttr(Number(finalId)) : this.named(name)
      return `{${values.push(value) - 1}}`
    })
    return zqx.CodeBase.disEval(expression, values)
  }

  private named(name: string): number {
    const id = this.hooks.ParAtt?.[name]
    const value: unknown = id === undefined ? Reflect.get(this, name) : this.getAttr(id)
    return typeof value === 'number' ? value : 0
  }

  // Attacks

  calculateProbability(rate: number): boolean {
    return Math.floor(Math.random() * WHOLE) < rate
  }

  getSpecialAttackRsu(target?: entity_data) {
    const rolls = (id: number, layer?: number) => this.calculateProbability(this.getAttr(id, layer))
    const dodge = target?.getAttr(Attr.dodge) ?? 0
    const { primed } = this
    let PerfectAttack = primed || rolls(Attr.perfect)
    let KnowingAttack = rolls(Attr.knowing)
    if (this.objType === 1 && !PerfectAttack && !KnowingAttack) {
      PerfectAttack = rolls(Attr.perfect, 3)
      KnowingAttack = rolls(Attr.knowing, 3)
    }
    this.primed = this.touchOffPerfect && PerfectAttack && !primed
    return {
      Dodge: dodge > 0 && this.calculateProbability((MOST_DODGE * dodge) / (dodge + this.getAttr(Attr.aim))),
      BiDodge: rolls(Attr.biDodge),
      IGNORE: rolls(Attr.ignore),
      HolyAttack: rolls(Attr.holy),
      CRIAttack: rolls(Attr.critical),
      DeadlyAttack: rolls(Attr.deadly),
      PerfectAttack,
      KnowingAttack,
      canAddAttck: primed ? this.canAddAttck : 0,
    }
  }

  getFinalAttack(): number {
    if (this.objType !== 1) return this.getFinalAttr(this.objType === 2 ? Attr.plainAttack : Attr.mostAttack)
    return Math.ceil(getMathAreaNum(this.getFinalAttr(Attr.leastAttack), this.getFinalAttr(Attr.mostAttack)))
  }

  getFinalDefense(attacker: entity_data): number {
    return this.getFinalAttr(Attr.defence) * (1 - attacker.ignoreDefenceRate)
  }

  getHolyAttackValue(): number {
    return (this.getFinalAttack() * this.getFinalAttr(Attr.holyRate)) / WHOLE
  }

  getDamageRate(target: entity_data): number {
    const raise = this.getFinalAttr(Attr.damageRaise) + target.getFinalAttr(Attr.frailty)
    return (1 + raise / WHOLE) * Math.max(1 - target.getFinalAttr(Attr.damageCut) / WHOLE, LEAST_DAMAGE)
  }

  reduceDamage(target: entity_data): number {
    return (
      this.getFinalAttr(Attr.damageRaise) +
      target.getFinalAttr(Attr.frailty) -
      target.getFinalAttr(Attr.damageCut)
    )
  }

  getFinalSkillAdd(skillId: number, _ignored?: unknown, count = 0): number {
    const { attack = 0, rate = 0 } = this.hooks.getDesignSkillAddConf?.(skillId) ?? {}
    const [least = 0, most = least] = String(attack)
      .split(/(?<=\d)-/)
      .map(Number)
    const once = this.dodged ? 0 : this._nextSkillAdd
    this._nextSkillAdd -= once
    const own = this.getFinalAttr(Attr.skillRate) + this.skillPassiveAdd + (this.designSkillAdd[skillId] ?? 0)
    return (WHOLE + Math.floor(getMathAreaNum(least, most + 1)) + rate * count + own + once) / WHOLE
  }

  recoverExcBlood(): void {
    this.hooks.sufferAttack?.((-this.getFinalAttr(Attr.recovery) * this.HPPP) / WHOLE)
  }

  // Buffs

  /** For its row's duration unless told; false when it is refused. */
  addBuffer(id: number, seconds?: number, source?: unknown): boolean {
    const row = Config('effect')?.[id]
    if (!row) console.warn('There is no effect', id)
    return !!row && this.buffs.add(row, seconds || row.duration || 0, source)
  }

  /** Until a time of the server's clock. */
  addBuffByTime(id: number, endTime: number): boolean {
    const seconds = zqx.CodeBase.getCountDownByTimeStamp(endTime)
    return seconds > 0 && this.addBuffer(id, seconds)
  }

  updateBuff(id: number, endTime: number): void {
    const [first] = this.buffs._attrBuffers.get(id) ?? []
    if (!first) return
    first.surplusTime = zqx.CodeBase.getCountDownByTimeStamp(endTime)
    if (!first.surplusTime) this.removeBuffer(id, 0)
  }

  removeBuffer(id: number, index?: number): void {
    this.buffs.remove(id, index)
  }

  getBufferInfos(): ReadonlyMap<number, readonly Buff[]> {
    return this.buffs._attrBuffers
  }

  checkHaveSpecialBuff(defType: EffectKind): Buff | undefined {
    return this.buffs.firsts.find(({ config }) => config.defType === defType)
  }

  /** Whether what it has of this buff keeps another away. */
  hasBatterBuffer(id: number): boolean {
    const row = Config('effect')?.[id]
    return !!row && this.buffs.isFull(row)
  }

  /** Whether another of its group keeps this buff away. */
  haveBatterGoup(id: number): boolean {
    const row = Config('effect')?.[id]
    return !!row && this.buffs.isOutranked(row)
  }

  private tickBuffs(): void {
    if (!this.hooks.isFight?.() && !this.inScene('ZHU_CHENG')) return
    this.parInDebuff = false
    this.buffs.tick(TICK, (buff) => this.suffer(buff))
  }

  private suffer({ config, surplusTime, buffBeAddObj }: Buff): void {
    const { hooks } = this
    const { defType: kind, group = '', value = [] } = config
    if (RESTING_GROUPS.includes(group) && hooks.NotReliveSceneType?.some((type) => this.inScene(type))) return
    for (const effect of WITH_VALUES.includes(kind) ? value : []) {
      if (effect.key !== 'HP') continue
      const amount = this.amountOf(effect)
      hooks.sufferAttack?.(
        kind === 'CURE' || kind === 'ATTR_FACTOR' ? -amount : Math.abs(amount),
        buffBeAddObj,
      )
    }
    if (SEEN.includes(kind)) hooks.addSpecialEffect?.(config)
    if (kind === 'DIZZY') hooks.swim?.(surplusTime)
    if (kind === 'DIZZY' || kind === 'POISON') this.parInDebuff = true
  }
}
