/*
 * Plays one step of a battle as a chain of timed phases, each starting the next: the cast effect,
 * a projectile or else an effect on the field, the hit, and the way back to the slot. A phase
 * without an effect in the skill's row is passed over. The step's entries wait in one set until a
 * hit or the end hands them to the user, which passes them on to their units. That set empties on
 * the way, so an instance serves for one `cast`.
 */
import type { Node } from '#engine'
import type { Battle } from '../../protocol'
import type { SkillRow } from '../../tables/rows/skill'
import type { SkillShowRow } from '../../tables/rows/skillshow'
import { zqx } from '../../zqx'
import type { monster } from '../monster'
import { type Entry, opposite } from './battle_scene'
import { FRIENDLY, petHit } from './rules'
import { showOf } from './shows'

const Phase = { cast: 1, flight: 2, field: 3, hit: 4 } as const
/** The blow that may hit either side. */
const STRAY_BLOW = 40002
const FIELD_SCALE = 1.5

/** A unit, or the pet that takes the blow. */
interface Target {
  node: Node
  unit?: monster
}

/** One use of a skill, phase by phase. It runs on its user's timers, which a move or a death doesn't stop. */
export class SkillUse {
  private readonly pet: number[] | undefined
  private readonly hitShow: SkillShowRow | undefined
  private readonly unapplied: Set<Entry>
  private targets: Target[] = []

  constructor(
    private readonly user: monster,
    private readonly skill: SkillRow,
    private readonly step: Battle.FlowData,
    private readonly done: () => void,
  ) {
    this.pet = petHit(step.tar)
    this.hitShow = showOf(skill.effect4)
    this.unapplied = new Set(step.tar)
  }

  cast(): void {
    const [sound] = this.skill.music ?? []
    if (sound) zqx.SoundMgr.playMusicByPath(sound)
    const show = showOf(this.skill.effect1)
    if (!show) return this.fly()
    this.enter(Phase.cast)
    zqx.SkillMgr.playAnima(show, this.user.node.position, undefined, false, this.user.nearness)
    this.after(show.time, () => this.fly())
  }

  private get aimedSide(): number {
    return this.skill.friend === FRIENDLY ? this.user.realSide : opposite(this.user.realSide)
  }

  private _getNeedObj(): Target[] {
    // Keyed by slot, so a unit with several entries is struck once; the first entry to name a slot
    // wins.
    const byPlace = new Map<number, monster>()
    for (const { uid, spSkill } of this.step.tar) {
      const unit = spSkill ? undefined : zqx.SkillMgr._getObjByUID(uid)
      const aimed = unit && (unit.realSide === this.aimedSide || this.skill.id === STRAY_BLOW)
      if (aimed && !byPlace.has(unit.pos)) byPlace.set(unit.pos, unit)
    }
    return [...byPlace.values()].map((unit) => ({ node: unit.node, unit }))
  }

  private fly(): void {
    const { user, skill } = this
    this.targets = this.pet ? [{ node: user.batScene.getPetNd(user.realSide) }] : this._getNeedObj()
    const projectile = showOf(skill.effect2)
    if (projectile) return this.throw(projectile)
    const field = showOf(skill.effect3)
    if (!field) return this.hit()
    this.enter(Phase.field)
    zqx.SkillMgr.playAnima(field, user.batScene.middleOf(this.aimedSide), undefined, false, FIELD_SCALE)
    this.after(field.time, () => this.hit())
  }

  private throw(projectile: SkillShowRow): void {
    const { node } = this.user
    this.enter(Phase.flight)
    if (this.targets.length === 0) return this.hit()
    if (this.skill.isshoot && !this.pet) return this._playShootAnim(projectile, node, this.targets)
    // All fly at once, but only the arrival of the first, whose `at` is 0, leads on to the hit;
    // otherwise the step would finish once for each target.
    for (const [at, target] of this.targets.entries())
      zqx.SkillMgr.moveToAnim(projectile, node.position, target.node.position, () => at || this.hit())
  }

  /** From target to target. */
  private _playShootAnim(projectile: SkillShowRow, from: Node, [target, ...rest]: Target[]): void {
    // No target is left; entries that matched none of them still wait, and go out in `finish`.
    if (!target) return this.after(projectile.time, () => this.finish())
    const arrived = () => {
      this.enter(Phase.hit)
      this.strike(target)
      // Only this target's entries count now, so its health changes with its own hit and not at
      // the end of the chain.
      this.apply(({ uid }) => uid === target.unit?.uid)
    }
    const onwards = () => this._playShootAnim(projectile, target.node, rest)
    zqx.SkillMgr.moveToAnim(
      projectile,
      from.position,
      target.node.position,
      arrived,
      onwards,
      undefined,
      true,
    )
  }

  private hit(): void {
    if (!this.hitShow) return this.finish()
    this.enter(Phase.hit)
    for (const target of this.targets) this.strike(target)
    this.after(this.hitShow.time, () => this.finish())
  }

  private strike({ node, unit }: Target): void {
    const { hitShow, skill } = this
    if (!hitShow) return
    zqx.SkillMgr.playAnima(hitShow, node.position, undefined, false, unit?.nearness)
    if (skill.shake) zqx.SkillMgr.hitVibrate(this.user.batScene.spBatBg, undefined, true)
    const tag = this.step.tar.find(({ uid }) => uid === unit?.uid)?.tag
    if (skill.power && unit) this.after(hitShow.hitdelay, () => unit.beattack(tag))
  }

  private finish(): void {
    const { user, pet } = this
    // Whatever is still waiting, such as entries with an `spSkill`; unless shots went from target
    // to target, that is the whole step.
    this.apply(() => true)
    // `_refreshAllData` passes over pet entries, so the pet's values are shown from here.
    if (pet) user.batScene._refreshPetBlood(pet, user.realSide)
    user.moveBackPos(this.done)
  }

  /** Each entry counts once. */
  private apply(due: (entry: Entry) => boolean): void {
    const entries = [...this.unapplied].filter(due)
    // Taken out before they are handed over, so `finish` can't give a unit the same blow again.
    for (const entry of entries) this.unapplied.delete(entry)
    this.user._refreshAllData(entries)
  }

  private enter(phase: number): void {
    // The first number of each list is its phase: a `dark` that starts with 3 shows with the field
    // effect.
    const { dark, light } = this.skill
    if (dark?.[0] === phase) this.user.batScene.showDark(dark)
    if (light?.[0] === phase) this.user.batScene.showLight(light)
  }

  private after(milliseconds = 0, step: () => void): void {
    // Rows count in milliseconds and the timer in seconds: 600 at a `batSpeed` of 2 makes 0.3.
    this.user.delayFunction(step, milliseconds / 1000 / this.user.batSpeed)
  }
}
