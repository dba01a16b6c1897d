/*
 * Lets the player fill the trial teams by dragging creatures between a bench and the slots. A drop
 * is checked against the Spirit data and then either refused with a message or sent to the server.
 * The handlers don't move anything on screen themselves: the teams are redrawn on the card and bag
 * messages.
 */
import { Bench, FullView } from '../../../core/kit'
import { refuse } from '../../../mgrs/code_base/say'
import { SLOTS } from '../../../mgrs/code_base/teams'
import { Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'
import { type Creature, candidates, Deployment } from '../../formation'
import { view_base } from '../../view_base'
import { TRIAL_TEAM, TRIAL_TEAMS } from '../trial'
import { brannockTrial_team_show_unit } from './brannockTrial_team_show_unit'

export const layout = (
  <FullView title={['试炼队伍', 'Trial teams', '시련 팀']} toFoot={false} beside={<Deployment name="drag" />}>
    <column centerX={0} centerY={0} gap={4}>
      {TRIAL_TEAMS.map((at) => (
        <prefab is="brannockTrial_team_show_unit" name={`team${at}`} />
      ))}
      <Bench
        name="bench"
        cell="brannockTrial_team_model_unit"
        columns={3}
        hint={[
          '拖到上阵位上阵，拖回这里下阵',
          'Drag onto a slot, or back down here',
          '칸으로 끌어 배치, 여기로 끌어 해제',
        ]}
        empty={[
          '没有其他可以上阵的精灵',
          'You have no other creatures to field',
          '배치할 다른 정령이 없습니다',
        ]}
      />
    </column>
  </FullView>
)

const [LAST_MEMBER, SAME_KIND] = [1001735, 1002191]

const spirit = () => zqx.DataMgr.getDataInst('Spirit')
/** Of a slot counted through all three teams. */
const placeOf = (slot: number) => [Math.floor(slot / SLOTS.length), slot % SLOTS.length] as const

/** Fills the three trial teams by dragging; each change goes to the server at once. */
export class brannockTrial_team_sys extends view_base {
  private readonly teams = TRIAL_TEAMS.map((at) => this.part(`team${at}`, brannockTrial_team_show_unit))
  private readonly bench = this.part('bench', Bench)
  private readonly drag = this.part('drag', Deployment)

  override initWidget(): void {
    // The slots of all teams form one list in team order, and the handlers get positions in that
    // list. placeOf turns them back into a team and a place: with n slots to a team, position n is
    // place 0 of team 1.
    this.drag.obey({
      event: 'clickBrannockElves',
      bench: this.bench,
      slots: this.teams.flatMap(({ slots }) => slots),
      memberOn: (slot) => {
        const [team, place] = placeOf(slot)
        return this.teams[team]!.memberOn(place)
      },
      // A negative slot is ignored, as it would give no valid team or place.
      fromBench: (creature, slot) => slot >= 0 && this.field(creature, ...placeOf(slot)),
      fromSlot: (creature, onBench) => this.takeOff(creature, onBench),
    })
    this.nowAndAt(this.drawTeams, 'MsgUpdateOneCardDataRsp', 'MsgUpdateCardDataRsp', 'MsgBagDataRsp')
    this.follow(this.drawBench)
  }

  /**
   * Puts a creature on a slot, or swaps it for the one already there.
   */
  private field({ uid }: Creature, team: number, place: number): void {
    const { getBrannockSameElvesFunc, getBrannockUidFunc } = spirit()
    // The check comes before the request, so a refused creature leaves the team as it was.
    if (getBrannockSameElvesFunc(TRIAL_TEAM, team, uid)) return refuse(SAME_KIND)
    // The request counts teams and places from 1: team 0, place 2 goes out as index 1, pos 3. For
    // a slot without a uid, taruid is left undefined, so no creature is named for replacement.
    zqx.Net.request(Proto_MAP.CardTeam.MsgReplaceCardReq, {
      teamType: TRIAL_TEAM,
      index: team + 1,
      uid,
      replace: true,
      taruid: getBrannockUidFunc(team, place) || undefined,
      pos: place + 1,
    })
  }

  private takeOff({ uid }: Creature, onBench: boolean): void {
    const { getBrannockOnlyOneElvesFunc, getBrannockPosFunc } = spirit()
    // This index is sent on unchanged, without the + 1 that field needs. A creature without an
    // index sends no request.
    const index = getBrannockPosFunc(uid)?.index
    // Checked before the drop target, so the refusal appears wherever the last member is let go.
    if (getBrannockOnlyOneElvesFunc(uid)) refuse(LAST_MEMBER)
    else if (onBench && index)
      zqx.Net.request(Proto_MAP.CardTeam.MsgReplaceCardReq, {
        teamType: TRIAL_TEAM,
        index,
        uid,
        replace: false,
      })
  }

  private drawTeams(): void {
    // Any drag is let go first, because the slots are about to get new members.
    this.drag.letGo()
    for (const [index, team] of this.teams.entries()) team.initData(index, { index })
  }

  private drawBench(): void {
    // The condition fails just for a creature that has enter set and that getMainTeamFunc also
    // reports; either one alone isn't enough.
    this.bench.show(candidates('quality', ({ enter, uid }) => !(enter && spirit().getMainTeamFunc(uid))))
  }
}
