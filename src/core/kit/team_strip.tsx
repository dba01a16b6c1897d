import type { NodeProps, NodeRecord } from '#engine'
import { creatureOf, getTeamFunc } from '../../mgrs/code_base/creatures'
import { canUseTeam, lockOfSlot, SLOTS, TEAMS, teamName } from '../../mgrs/code_base/teams'
import type { BaseType } from '../../protocol'
import { BaseComponent } from '../component/base_component'
import { Chip } from './chips'
import { CreatureCell, type CreatureMarks } from './creature_cell'
import type { CreatureLike } from './creature_facts'

const BATTLE = 1
const CHIPS = 68
const GAP = 12

const slotSize = (width: number) => (width + GAP) / SLOTS.length - GAP

interface TeamPlacesProps extends NodeProps {
  /** Without it there is one team, and no chips. */
  team?: ((team: number) => NodeRecord) | undefined
  slot: (slot: number, size: number) => NodeRecord
}

/** Where the three teams' chips stand, and the six slots that share the width under them. */
export function TeamPlaces({ team, slot, width = 684, ...props }: TeamPlacesProps): NodeRecord {
  const size = slotSize(width)
  return (
    <node width={width} height={size + (team ? CHIPS : 0)} {...props}>
      {team && (
        <row left={0} top={0} gap={8}>
          {TEAMS.map(team)}
        </row>
      )}
      <row bottom={0} gap={GAP}>
        {SLOTS.map((at) => slot(at, size))}
      </row>
    </node>
  )
}

export interface TeamRules<Member> {
  /** The one to show, from 0; else the choice stays. */
  team?: number | undefined
  /** By slot. Without it they are the player's battle teams, with their locks and refusals. */
  members?: ((team: number) => readonly (Member | undefined)[] | undefined) | undefined
  /** False leaves the choice where it is; say why. */
  may?: ((team: number) => boolean) | undefined
  /** Hears the player choose another team. */
  chosen?: ((team: number) => void) | undefined
  /** Hears taps on open slots, also on empty ones, which then bear a plus. */
  tap?: ((member: Member | undefined, slot: number) => void) | undefined
  marks?: ((member: Member | undefined, slot: number) => CreatureMarks) | undefined
}

interface TeamStripProps extends NodeProps {
  /** Only the six slots. */
  single?: boolean
}

/** Three teams of six, one of them on show. It keeps up with the player's teams and creatures. */
export class TeamStrip extends BaseComponent {
  static layout({ single, ...props }: TeamStripProps): NodeRecord {
    const chip = (team: number) => <Chip name={`team${team}`} nickName={team + 1} />
    const cell = (slot: number, size: number) => (
      <CreatureCell name={`slot${slot}`} nickName={slot + 1} size={size} />
    )
    return <TeamPlaces {...props} team={single ? undefined : chip} slot={cell} />
  }

  /** The one on show, from 0. */
  team = 0
  private lit: number | undefined
  private draw = (): void => {}

  override initWidget(): void {
    this.follow(
      () => this.draw(),
      'MsgUpdateOneCardDataRsp',
      'MsgUpdateCardBagRsp',
      'MsgUpdateCardDataRsp',
      'MsgRoleAttrUpdate',
    )
  }

  show<Member extends CreatureLike = BaseType.CardInfo>(rules?: TeamRules<Member>): void
  show({
    team = this.team,
    members,
    may = members ? undefined : canUseTeam,
    chosen,
    tap,
    marks,
  }: TeamRules<CreatureLike> = {}): void {
    const choose = (next: number) => {
      if (next === this.team || may?.(next) === false) return
      this.team = next
      this.light(undefined)
      chosen?.(next)
    }
    this.team = team
    this.draw = () => {
      for (const at of TEAMS)
        this.partIf(`team${at}`, Chip)?.show({ text: teamName(at) }, at === this.team, () => choose(at))
      const shown = (members ?? battleTeam)(this.team) ?? []
      for (const slot of SLOTS) {
        const member = shown[slot]
        const more = { locked: members ? undefined : lockOfSlot(slot), ...marks?.(member, slot) }
        const tapped = tap && !more.locked ? () => tap(member, slot) : undefined
        this.part(`slot${slot}`, CreatureCell).show(member, {
          plus: !!tap,
          lit: slot === this.lit,
          tap: tapped,
          ...more,
        })
      }
    }
    this.draw()
  }

  /** Lights a slot of the team on show, or none. */
  light(slot: number | undefined): void {
    this.lit = slot
    this.draw()
  }
}

/** A team's own records are older than those of the bag. */
const battleTeam = (team: number) =>
  getTeamFunc(BATTLE, team)?.map((member) => member && (creatureOf(member.uid) ?? member))
