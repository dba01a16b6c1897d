/*
 * Shows one slot of the battle team and turns a tap into an 'elvesBattle' event carrying the
 * creature, the slot and the cell itself. It stores the uid and looks the creature up at each use,
 * so a redraw shows current data. The light comes from outside: 'selectModel' names a uid, and the
 * cell that holds it lights up.
 */
import { CreatureCell } from '../../core/kit'
import { creatureOf } from '../../mgrs/code_base/creatures'
import { lockOfSlot } from '../../mgrs/code_base/teams'
import type { BaseType } from '../../protocol'
import { zqx } from '../../zqx'
import { elvesFlags } from './events'

export const layout = CreatureCell.layout({})

export interface StripSlot {
  creature: BaseType.CardInfo | undefined
  /** It is chosen as soon as it is shown. */
  tap?: boolean
}

/** A slot of the battle-team strip. */
export class elves_system_elvesBattle_unit extends CreatureCell {
  private slot = 0
  private uid = 0
  private lit = false

  override initWidget(): void {
    this.follow(this.draw)
    this.addStateLister(({ uid, bol }) => this.select(uid, bol), 'selectModel')
    this.addStateLister(({ allShow, hide, id }) => {
      if (allShow || this.creature?.id === id) this.showHead(allShow || hide)
    }, 'hideModel')
    this.addStateLister((uid) => uid === this.creature?.uid && this.didClickSlot(), 'detailsClickEvles')
  }

  initData(slot: number, { creature, tap }: StripSlot): void {
    this.slot = slot
    this.uid = creature?.uid ?? 0
    this.lit = false
    this.draw()
    // An empty or locked slot ignores `tap`, so filling the strip never acts as a tap on a plus.
    if (tap && this.creature && !lockOfSlot(slot)) this.didClickSlot()
  }

  didClickSlot(): void {
    // Cleared before the event goes out, because the screen's tapSlot stops early while it is set.
    if (this.creature) elvesFlags.isBackBagElves = false
    const data = { cfg: this.creature, id: this.slot }
    zqx.NewStore.triggerDesignListener('elvesBattle', { data, sprite: this })
  }

  override light(on: boolean | undefined): void {
    this.lit = !!on
    super.light(on)
  }

  private get creature(): BaseType.CardInfo | undefined {
    return creatureOf(this.uid)
  }

  private draw(): void {
    const { creature, uid, lit } = this
    const { getMainTeamElvesFunc, getElvesAllRedPoint } = zqx.DataMgr.getDataInst('Spirit')
    const locked = lockOfSlot(this.slot)
    const dot = !!creature && !locked && getMainTeamElvesFunc(uid) && getElvesAllRedPoint(uid)
    this.show(creature, { locked, plus: true, lit, dot, tap: () => this.didClickSlot() })
  }

  private select(uid: number | undefined, on: boolean): void {
    const mine = !!this.creature && this.uid === uid
    this.light(mine && on)
    // Being lit is not a tap; with isClickBackpack set, the matching cell also reports itself as
    // tapped, once.
    if (!mine || !elvesFlags.isClickBackpack) return
    // First, since the choice comes back here.
    elvesFlags.isClickBackpack = false
    this.didClickSlot()
  }
}
