import type { AnimationClip, ClipState } from '#engine'
import { AnimaType } from '../global'
import { entity_anim } from './entity_anim'

type AnimKind = (typeof AnimaType)[keyof typeof AnimaType]

/** A figure whose animations mean something: it hears when an attack, a blow or its death has been seen. */
export class entity_base extends entity_anim {
  protected _curAnimaType: AnimKind | undefined

  protected useSkillFinish?(): void
  protected dieAnimaFinish?(): void
  protected beatackFinish?(): void

  override playAnima(folder: string, type?: AnimKind): void {
    this._curAnimaType = type
    super.playAnima(folder)
  }

  protected override _addClip(clip: AnimationClip, name: string): ClipState {
    const held = super._addClip(clip, name)
    held.loops = this._curAnimaType !== AnimaType.DIE
    return held
  }

  protected override _animFinish(): void {
    if (this._curAnimaType === AnimaType.ATTACK) this.useSkillFinish?.()
    else if (this._curAnimaType === AnimaType.DIE) this.dieAnimaFinish?.()
    else if (this._curAnimaType === AnimaType.BEATTACK) this.beatackFinish?.()
  }

  /** Turns it without changing its clip. */
  setDefaultDirection(direction: number): void {
    this.updateDiretion(direction, true)
  }
}
