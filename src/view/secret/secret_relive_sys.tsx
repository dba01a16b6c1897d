import { tell } from '../../mgrs/code_base/say'
import { LandItem } from './land'
import type { secret_sprite_unit } from './secret_sprite_unit'
import { CareWindow, TeamCare } from './team_care'

export const layout = (
  <CareWindow
    title={['复活精灵', 'Revive a creature', '정령 부활']}
    line={['选择一只倒下的精灵。', 'Choose one that has fainted.', '쓰러진 정령을 선택하세요.']}
    verb={['复活', 'Revive', '부활']}
  />
)

const [NOBODY_CHOSEN, NOT_FALLEN] = [1003124, 1003125]

/** Brings one fallen creature of the chosen team back. */
export class secret_relive_sys extends TeamCare {
  protected readonly itemId = LandItem.revive
  private chosen: secret_sprite_unit | undefined

  override initWidget(): void {
    super.initWidget()
    this.showTeam((cell) => {
      this.chosen?.setLight(false)
      this.chosen = cell === this.chosen ? undefined : cell
      this.chosen?.setLight(true)
    })
  }

  didClickSure(): void {
    if (!this.chosen) return tell(NOBODY_CHOSEN)
    const { curHp, curKey = 0 } = this.chosen.patient
    if (curHp === 0) this.spend(curKey + 1)
    else tell(NOT_FALLEN)
  }
}
