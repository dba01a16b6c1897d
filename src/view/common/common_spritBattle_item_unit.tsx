import { CreatureCell } from '../../core/kit'
import { lockOfSlot } from '../../mgrs/code_base/teams'
import type { BaseType } from '../../protocol'
import { zqx } from '../../zqx'

declare module '../../newStore' {
  interface DesignEvents {
    /** A slot in the strip of a gear screen was tapped. */
    sprite_elvesBattle: { data: MemberSlot; sprite: common_spritBattle_item_unit }
  }
}

export const layout = CreatureCell.layout({})

export interface MemberSlot {
  /** From 0. */
  id: number
  cfg?: BaseType.CardInfo | undefined
  /** The creature that the screen was opened for. */
  teamData?: { uid: number } | undefined
}

/** A slot of the battle team in the strip of a gear screen. */
export class common_spritBattle_item_unit extends CreatureCell {
  private slot: MemberSlot = { id: 0 }
  private hasChosenItself = false

  override initWidget(): void {
    this.follow(this.showGrowth)
    this.addStateLister(({ data }) => this.light(data.id === this.slot.id), 'sprite_elvesBattle')
  }

  initData(index: number, slot: MemberSlot): void {
    this.slot = slot
    const locked = lockOfSlot(index)
    const tap = () => this.didClickIconFunc()
    this.show(slot.cfg, { locked, plus: true, lit: index === 0, tap })
    this.showGrowth()
    if (this.hasChosenItself || !this.member || this.member.uid !== slot.teamData?.uid) return
    this.hasChosenItself = true
    this.didClickIconFunc()
    this.light(true)
  }

  didClickIconFunc(): void {
    const tapped = { data: this.slot, sprite: this }
    const invites = !this.slot.cfg && !lockOfSlot(this.slot.id)
    zqx.NewStore.triggerDesignListener('sprite_elvesBattle', tapped)
    if (!invites) zqx.NewStore.triggerDesignListener('elvesBattle', tapped)
  }

  /** Only a slot that shows a creature is ever lit. */
  override light(on: boolean | undefined): void {
    super.light(on && !!this.member)
  }

  private get member(): BaseType.CardInfo | undefined {
    return lockOfSlot(this.slot.id) ? undefined : this.slot.cfg
  }

  private showGrowth(): void {
    const { getMainTeamElvesFunc, getElvesAllRedPoint } = zqx.DataMgr.getDataInst('Spirit')
    const uid = this.member?.uid
    this.showDot(uid !== undefined && !!getMainTeamElvesFunc(uid) && !!getElvesAllRedPoint(uid))
  }
}
