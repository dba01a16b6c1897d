import type { Node, Vec2 } from '#engine'
import { type Battle, BattleTag } from '../protocol'
import { Config } from '../tables'
import { zqx } from '../zqx'
import { entity_base } from './entity_base'
import { Attr, attrOf, type BattleScene, type Entry, FOE, type UnitRecord } from './monster/battle_scene'
import { attributeChanges, BuffShows, countedDown } from './monster/buffs'
import { type Floating, MISS, NumberQueue, TAG_LOOKS } from './monster/numbers'
import { leavesNoGap, pairsOf } from './monster/rules'
import { showOn } from './monster/shows'
import { SkillUse } from './monster/skill_use'
import { StateMachine } from './state_machine'

const EXTRA_TURN = 11017
const REFLECTED = 11018
const SHIELD = 11003

/** A creature in a battle: it uses skills, and takes what the server says has happened to it. */
export abstract class monster extends entity_base {
  // Its view sets these before it enters the scene.
  parInfo!: UnitRecord
  batScene!: BattleScene
  /** Its slot, to which it returns. */
  beginPos: Vec2 = { x: 0, y: 0 }
  /** How much larger it is than in a full team. */
  nearness = 1

  batSpeed = 1
  /** Its health and the most it can have, as they are shown. */
  HP = 10
  HPPP = 10
  isDie = false
  _nowBuffList: readonly Battle.BuffData[] = []

  readonly _stateMachine = new StateMachine()
  protected override readonly ordersByHeight = false
  private readonly numbers = new NumberQueue(this)
  private readonly buffShows = new BuffShows(this.node)
  private _addRoundAnim: Node | undefined
  private _shieldAnim: Node | undefined

  abstract moveBackPos(done: () => void): void
  /** Flinches under a blow; the tag is that of its entry. */
  abstract beattack(tag?: number): void
  /** Reads its species anew. */
  protected abstract showModel(): void
  protected abstract _showDefType(): void
  protected abstract drawHp(): void
  protected abstract drawSp(): void
  protected abstract drawRage(): void
  protected abstract drawChanges(changes: ReturnType<typeof attributeChanges>): void

  get uid(): number {
    return this.parInfo.uid
  }
  get realSide(): number {
    return this.parInfo.realSide
  }
  get pos(): number {
    return this.parInfo.pos
  }
  get _cardId(): number {
    return this.parInfo.id
  }

  _getAttrById(id: number): number {
    return attrOf(this.parInfo, id)
  }

  override initWidget(): void {
    for (const id of [Attr.maxHp, Attr.types, Attr.shield, Attr.maxSp, Attr.rage]) this._refreshAttrById(id)
    this._addBuffInfo(this.parInfo.buff)
  }

  // Its turn

  /** Plays the step's skill; `done` comes when the unit is back in its slot. */
  attackEnemy(step: Battle.FlowData, done: () => void): void {
    const skill = Config('skill')?.[step.id]
    this.setSp(step.sp ?? 0)
    this._stateMachine.attack()
    if (skill) new SkillUse(this, skill, step, done).cast()
    else done()
  }

  _addSpValue(amount: number): void {
    this.setSp(Math.min(this._getAttrById(Attr.sp) + amount, this._getAttrById(Attr.maxSp)))
  }

  private setSp(sp: number): void {
    this.parInfo.attr[Attr.sp - 1] = sp
    this.drawSp()
  }

  reduceBuffRound(): void {
    const left = countedDown(this._nowBuffList)
    if (left.length < this._nowBuffList.length) this._addBuffInfo(left)
    else this._nowBuffList = left
  }

  cleanExtraRound(): void {
    this._addRoundAnim?.destroy()
    this._addRoundAnim = undefined
  }

  // What happens to units

  /** Hands each entry to its unit, and then those that follow from it. */
  _refreshAllData(entries: readonly Entry[]): void {
    for (const entry of entries) {
      if (entry.pet) continue
      this.batScene.changeMonSkill(entry)
      zqx.SkillMgr._getObjByUID(entry.uid)?.take(entry, entries)
      this._refreshAllData(entry.tar)
    }
  }

  private take(entry: Entry, among: readonly Entry[]): void {
    const { tag = 0, val = 0 } = entry
    const look = TAG_LOOKS[tag] ?? {}
    const pairs = pairsOf(entry.attr).filter(([id]) => id > 0)
    this.showTag(entry)
    for (const [at, [id, value]] of pairs.entries())
      if (id === Attr.hp)
        this.changeHp(value, { ...look, noGap: !look.element && leavesNoGap(among, at) }, tag ? 0 : val)
    if (look.word && !pairs.some(([id]) => id === Attr.hp)) this.numbers.addBloodArr({ ...look, value: 0 })
    if (entry.buffChange) this._addBuffInfo(entry.buff)
    for (const [id, value] of pairs) this.parInfo.attr[id - 1] = value
    for (const [id] of pairs) this._refreshAttrById(id)
  }

  private showTag(entry: Entry): void {
    const { val: value = 0 } = entry
    switch (entry.tag) {
      case BattleTag.Miss:
        return this.numbers.addBloodArr({ value: 0, word: MISS })
      case BattleTag.Leech:
        return value > 0 ? this.numbers.addBloodArr({ value }) : undefined
      case BattleTag.Heal:
        return this.numbers.addBloodArr({ value })
      case BattleTag.AddSp:
        return this.numbers.addBloodArr({ value, sp: true })
      case BattleTag.Weather:
        return this.batScene._setWeather(value)
      case BattleTag.TriggerSpSkill:
        return zqx.SkillMgr.showCharacterName(value, this.node)
      case BattleTag.InsertQueue:
        this.cleanExtraRound()
        this._addRoundAnim = showOn(this.node, EXTRA_TURN, true)
        break
      case BattleTag.ReflectBuff:
        showOn(this.node, REFLECTED)
        break
      case BattleTag.Transform:
        this.batScene.changeSelf(entry)
        this.showModel()
    }
  }

  /** `blow` is the whole damage, which a last blow shows in place of the health that was left. */
  private changeHp(hp: number, look: Omit<Floating, 'value'>, blow: number): void {
    if (hp > this.HPPP) return
    const change = blow > 0 && hp === 0 && this.HP > 0 ? -blow : hp - this.HP
    this.HP += change
    if (change < 0 || (change === 0 && look.word)) this.numbers.addBloodArr({ ...look, value: change })
    this.drawHp()
    if (this.HP <= 0) this.die()
  }

  /** Shows an attribute as it stands in the record. */
  private _refreshAttrById(id: number): void {
    if (id === Attr.hp && this.realSide === FOE) this.batScene.setBossAllBloodInfo()
    else if (id === Attr.types) this._showDefType()
    else if (id === Attr.shield) this.showShield(this._getAttrById(id) > 0)
    else if (id === Attr.sp || id === Attr.maxSp) this.drawSp()
    else if (id === Attr.rage) this.drawRage()
    else if (id === Attr.maxHp) {
      this.HP = this._getAttrById(Attr.hp)
      this.HPPP = this._getAttrById(Attr.maxHp)
      this.drawHp()
    }
  }

  private showShield(on: boolean): void {
    if (on === !!this._shieldAnim) return
    this._shieldAnim?.destroy()
    this._shieldAnim = on ? zqx.ResMgr.createAnimById(SHIELD) : undefined
    if (this._shieldAnim) this.node.addChild(this._shieldAnim)
  }

  private _addBuffInfo(buffs: readonly Battle.BuffData[]): void {
    this._nowBuffList = buffs
    this.buffShows.show(buffs)
    if (this.buffShows.freezing) this.stopAnim()
    else this.recoverAnim()
    this.drawChanges(attributeChanges(buffs))
  }

  /** A frozen figure stays so, whatever starts its clip anew. */
  override playAnimation(name: string) {
    const playing = super.playAnimation(name)
    if (this.buffShows.freezing) this.stopAnim()
    return playing
  }

  private die(): void {
    this.node.stopAllActions()
    this._stateMachine.die()
    this.isDie = true
    this.node.opacity = 0
    zqx.SkillMgr.deletQueueBuyUid(this.uid)
    this.batScene.addAnimDie(this.parInfo)
  }
}
