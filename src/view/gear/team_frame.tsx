import type { NodeRecord } from '#engine'
import { creatureOf } from '../../mgrs/code_base/creatures'
import { canUseTeam, SLOTS, TEAMS, teamName } from '../../mgrs/code_base/teams'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { common_btnRanks_item_unit } from '../common/common_btnRanks_item_unit'
import { common_spritBattle_item_unit, type MemberSlot } from '../common/common_spritBattle_item_unit'
import { HeadStrip, STRIP_END } from '../elves'
import { BATTLE, type Creature, GearFrame, GearLayout, type GearLayoutProps } from './frame'

/** A way. */
const CREATURE_SCREEN = 21

export const TeamGearLayout = (props: Omit<GearLayoutProps, 'top' | 'above'>): NodeRecord => (
  <GearLayout
    {...props}
    top={STRIP_END + 8}
    above={
      <HeadStrip
        team={(team) => <prefab is="common_btnRanks_item_unit" name={`team${team}`} />}
        slot={(slot) => <prefab is="common_spritBattle_item_unit" name={`slot${slot}`} />}
      />
    }
  />
)

/** The creature for which a piece is put on or taken off. */
export interface Wearer {
  readonly creature: Creature
  /** How requests name it: with its team and its slot, both from 1. */
  readonly place: { uid: number; index: number; pos: number }
}

const teamOf = ({ etype = 1 }: Creature) => (TEAMS.includes(etype - 1) ? etype - 1 : 0)

/** A gear view in which the player goes from one member of the battle teams to another. */
export abstract class TeamGearFrame extends GearFrame implements Wearer {
  /** Tells the roster where to lead back to. */
  protected abstract readonly closeKey: string
  /** The push that changes this gear. */
  protected abstract readonly push: 'MsgMapBagItemDataUpdate' | 'MsgStoneBagItemDataUpdate'
  private readonly cells = SLOTS.map((slot) => this.part(`slot${slot}`, common_spritBattle_item_unit))
  private team = 0
  /** From 0; none for a creature that was not chosen in the strip. */
  private slot: number | undefined

  /** Draws what the chosen creature wears and could wear. */
  protected abstract showGear(): void

  override initWidget(): void {
    this.addStateLister(({ data }) => this.tapSlot(data), 'sprite_elvesBattle')
    this.addStateLister(({ id }) => this.turnTo(id), 'su_changeTeamCount')
    this.addStateLister(() => this.showHeader(), 'MsgUpdateCardBagRsp')
    for (const message of [this.push, 'MsgBagDataRsp'] as const)
      this.addStateLister(() => this.refresh(), message)
    this.team = teamOf(this.chosen)
    for (const id of TEAMS)
      this.part(`team${id}`, common_btnRanks_item_unit).initData(id, {
        id,
        name: teamName(id),
        teamId: this.team,
      })
    this.fillStrip(this.chosen)
    this.select(this.chosen, this.slot)
  }

  get place(): Wearer['place'] {
    return { uid: this.chosen.uid, index: teamOf(this.creature) + 1, pos: (this.slot ?? 0) + 1 }
  }

  private get members(): (Creature | undefined)[] {
    const members = zqx.CodeBase.getTeamFunc(BATTLE, this.team) ?? []
    return members.map((member) => member && (creatureOf(member.uid) ?? member))
  }

  /** The slot that holds `teamData` taps itself. */
  private fillStrip(teamData?: Creature): void {
    const { members } = this
    for (const [id, cell] of this.cells.entries()) cell.initData(id, { id, cfg: members[id], teamData })
  }

  private select(creature: Creature, slot?: number): void {
    this.chosen = creature
    this.slot = slot
    const { members } = this
    for (const [at, cell] of this.cells.entries()) cell.light(members[at]?.uid === creature.uid)
    this.showHeader()
    this.showGear()
  }

  private refresh(): void {
    this.fillStrip()
    this.select(this.creature, this.slot)
  }

  private tapSlot({ id, cfg }: MemberSlot): void {
    if (cfg) {
      if (Config('card')?.[cfg.id]) this.select(cfg, id)
      return
    }
    const opener = { type: 'su_view', close: this.closeKey, choice: this.creature } as const
    this.close()
    // Without the creature screen beneath nobody would hear it.
    if (zqx.ViewMgr.isUIExit('elves_system_sys')) zqx.NewStore.triggerDesignListener('su_openView', opener)
    else zqx.CodeBase.openDesignatedUI(CREATURE_SCREEN, opener)
  }

  private turnTo(team: number): void {
    if (!canUseTeam(team)) {
      zqx.NewStore.triggerDesignListener('sprite_replace_elvesBattle', { id: this.team })
      return
    }
    this.team = team
    this.fillStrip()
    const [first] = this.members
    if (first) this.select(first)
    else this.select(this.creature, this.slot)
  }

  protected override handBack(): void {
    zqx.NewStore.triggerDesignListener('selectModel', { uid: this.chosen.uid, bol: true })
    zqx.NewStore.triggerDesignListener('openWashs', { openState: false })
  }
}
