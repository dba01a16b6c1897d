import { tell } from '../../mgrs/code_base/say'
import { FULL_HEALTH, LandItem } from './land'
import { CareWindow, TeamCare } from './team_care'

export const layout = (
  <CareWindow
    title={['治疗队伍', 'Heal the team', '팀 치료']}
    line={[
      '所有未倒下的精灵都会恢复生命。',
      'Everyone still standing regains HP.',
      '쓰러지지 않은 정령이 모두 회복합니다.',
    ]}
    verb={['治疗', 'Heal', '치료']}
  />
)

const [NOBODY_HURT, HEALED, ALL_FALLEN] = [1003129, 1003130, 1003549]

/** Heals those of the chosen team who still stand. */
export class secret_recover_sys extends TeamCare {
  protected readonly itemId = LandItem.heal

  override initWidget(): void {
    super.initWidget()
    this.follow(this.showTeam)
    this.addStateLister(({ result }) => result && tell(HEALED), 'MsgUseLandItemRsp')
  }

  didClickSure(): void {
    const alive = this.cells.map(({ patient }) => patient.curHp ?? 0).filter((health) => health > 0)
    if (alive.some((health) => health < FULL_HEALTH)) return this.spend()
    tell(alive.length ? NOBODY_HURT : ALL_FALLEN)
    this.close()
  }
}
