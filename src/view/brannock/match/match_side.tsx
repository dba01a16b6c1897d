/*
 * Builds and fills one trainer's panel: a header with avatar, name, power and emblem, and below it
 * a preview for each trial team. The static layout creates the team parts by number and show looks
 * them up by the same names, so both must go through the same list of teams.
 */
import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { Avatar, Panel, Txt } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import type { Brannocks } from '../../../protocol'
import { emblemOf, TRIAL_TEAMS } from '../trial'
import { brannockTrial_fight_team_unit, type PreviewTeam } from './brannockTrial_fight_team_unit'

const [FIRST_TEAM, POWER] = [1001255, 1003007]

/** One side of a match: the trainer over three teams. */
export class MatchSide extends BaseComponent {
  /**
   * The own side gets the highlighted row. The caller's props are spread last, so they override
   * the width, gap and padding set here.
   */
  static layout({ own, ...props }: NodeProps & { own?: boolean }): NodeRecord {
    const line = { left: 100, right: 100, height: 36, valign: 'center', overflow: 'shrink' } as const
    return (
      <Panel is={own ? 'row-on' : 'row'} width={620} gap={4} padding={{ top: 8, bottom: 20 }} {...props}>
        <node width={584} height={90}>
          <Avatar name="avatar" left={0} />
          <Txt name="txtName" as="rowTitle" top={10} {...line} />
          <Txt name="txtPower" as="label" role="note" top={44} {...line} />
          <sprite name="spEmblem" right={0} width={92} height={92} />
        </node>
        {TRIAL_TEAMS.map((at) => (
          <prefab is="brannockTrial_fight_team_unit" name={`team${at}`} />
        ))}
      </Panel>
    )
  }

  show(trainer: Partial<Brannocks.RankRecord> | undefined, teamAt: (at: number) => PreviewTeam): void {
    // With no trainer the power reads 0, and the missing tier falls back to tier 0 for the emblem.
    const { head, name, power = 0, dan } = trainer ?? {}
    this.part('avatar', Avatar).show({ head })
    this.write('txtName', name)
    this.write('txtPower', text(POWER, power))
    this.picture('spEmblem', emblemOf(dan))
    for (const at of TRIAL_TEAMS) {
      // The name comes after the spread so that it replaces any name teamAt supplies; teams 0, 1
      // and 2 take texts 1001255, 1001256 and 1001257.
      const team = { ...teamAt(at), name: text(FIRST_TEAM + at) }
      this.part(`team${at}`, brannockTrial_fight_team_unit).initData(at, team)
    }
  }
}
