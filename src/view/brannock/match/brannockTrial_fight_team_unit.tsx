import { BaseComponent } from '../../../core/component/base_component'
import { Txt } from '../../../core/kit'
import type { teamsOf } from '../../../mgrs/code_base/creatures'
import { SLOTS } from '../../../mgrs/code_base/teams'
import type { Brannocks } from '../../../protocol'
import { TRIAL_TEAM } from '../trial'
import { brannockTrial_fight_team_elves_unit } from './brannockTrial_fight_team_elves_unit'

export const layout = (
  <row gap={8}>
    <Txt name="txtName" as="label" width={100} height={32} valign="center" overflow="shrink" />
    {SLOTS.map((slot) => (
      <prefab is="brannockTrial_fight_team_elves_unit" name={`slot${slot}`} />
    ))}
  </row>
)

/** A team of the store or of a message. */
export type TeamRecord = ReturnType<typeof teamsOf>[number]

export type PreviewTeam =
  { isRobot: true; cfg: Brannocks.RobotTeam | undefined } | { isRobot: false; cfg: TeamRecord | undefined }

const memberOn = (slot: number, team: PreviewTeam) =>
  team.isRobot
    ? team.cfg?.cardIds[slot]
    : team.cfg?.info.slice(0, SLOTS.length).find((member) => member?.team?.pos[TRIAL_TEAM - 1] === slot + 1)

/** A team in the preview of a match. */
export class brannockTrial_fight_team_unit extends BaseComponent {
  initData(_index: number, team: PreviewTeam & { name: string }): void {
    this.write('txtName', team.name)
    for (const slot of SLOTS)
      this.part(`slot${slot}`, brannockTrial_fight_team_elves_unit).show(memberOn(slot, team))
  }
}
