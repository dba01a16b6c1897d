import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { Choice } from '../../../core/component/choice'
import { its, Pending } from '../../../core/component/pending'
import { Btn, BtnFace, Footer } from '../../../core/kit'
import { roleData } from '../../../mgrs/code_base/role'
import { refuse } from '../../../mgrs/code_base/say'
import { TEAMS } from '../../../mgrs/code_base/teams'
import type { Sent } from '../../../mgrs/requests'
import { Proto_MAP } from '../../../protocol'
import { type Pet, teamOfPet } from '../../../rules/pet'
import { zqx } from '../../../zqx'
import { BATTLE_TEAMS, isUnfit, type Placing } from '../placing'
import { pet_system_pet_details_team_unit } from './pet_system_pet_details_team_unit'

const Caption = { rest: 1002395, leave: 1001943, join: 1002891 } as const
const Refusal = { sick: 1002394, degree: 1002787, empty: 1001979 } as const

/** Its meals are told by the same message. */
const [seats, work] = [its('enter', 'team'), its('enter')]

/** The foot of a pet's details: it puts the pet into a battle team or into the team of a mode, and takes it out. */
export class TeamBar extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <Footer {...props}>
        <row centerX={0} centerY={-6} gap={10}>
          {TEAMS.map((team) => (
            <prefab is="pet_system_pet_details_team_unit" name={`team${team}`} />
          ))}
          <Btn name="spBtn" label="txtDown" click="didClickDown" />
        </row>
      </Footer>
    )
  }

  private pet!: Pet
  private placing!: Placing
  private readonly teams = new Choice(
    TEAMS.map((team) => this.part(`team${team}`, pet_system_pet_details_team_unit)),
    {
      repeats: true,
      may: (team) => this.mayJoin(team) && this.moving.begin(),
      chosen: (team) => {
        this.resting = false
        this.place(BATTLE_TEAMS, team + 1)
      },
    },
  )
  /** It leaves all its teams, and hears of each by itself. */
  private resting = false
  /** To leave all teams it asks for each type; only the last request is awaited. */
  private asked: Sent[] = []
  /** The same request again would undo the change. The light moves ahead of the answer. */
  private readonly moving = new Pending(this, (how) => {
    for (const sent of this.asked.splice(0)) zqx.Net.requests.end(sent)
    if (how !== 'answered') this.show(this.pet, this.placing)
  }).untilDiffers((asked) => (this.resting ? work : seats)(asked))

  /** It may still sit in another team of the mode. */
  private get isInModeTeam(): boolean {
    const { type, teamCount } = this.placing
    return teamOfPet(this.pet, type) === teamCount + 1
  }

  show(pet: Pet, placing: Placing): void {
    const { type } = placing
    this.pet = pet
    this.placing = placing
    this.teams.show(type ? [] : TEAMS)
    if (!this.moving.waiting) this.teams.mark(teamOfPet(pet, BATTLE_TEAMS) - 1)
    const face = this.part('spBtn', BtnFace)
    if (!type) face.show('blue', Caption.rest)
    else if (this.isInModeTeam) face.show('red', Caption.leave)
    else face.show('blue', Caption.join)
  }

  didClickDown(): void {
    const { pet } = this
    const { type, teamCount } = this.placing
    if (type && isUnfit(pet) && !this.isInModeTeam) return refuse(Refusal.sick)
    const seats = type ? [] : (pet.team?.index ?? [])
    const isIdle = !type && !seats.some(Boolean)
    if (isIdle || !this.moving.begin()) return
    this.resting = !type
    if (type) this.place(type, teamCount + 1)
    for (const [at, index] of seats.entries()) this.place(at + 1, index)
  }

  private mayJoin(team: number): boolean {
    if (isUnfit(this.pet) && team !== this.teams.index) refuse(Refusal.sick)
    else if ((roleData().trainerlv ?? 1) - 1 < team) refuse(Refusal.degree)
    else if (!zqx.CodeBase.getTeamFunc(BATTLE_TEAMS, team)?.length) refuse(Refusal.empty)
    else return true
    return false
  }

  /** Naming the team in which it sits takes the pet out. Where it sits in none there is no answer. */
  private place(teamType: number, index: number): void {
    const request = { teamType, index, uid: this.pet.uid ?? 0 }
    const sent = zqx.Net.request(Proto_MAP.CardTeam.MsgReplacePetReq, request)
    if (index) this.moving.guard(sent)
    if (sent) this.asked.push(sent)
  }
}
