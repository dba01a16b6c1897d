import { Btn, BtnFace, CountLine, Piece, RoundBtn, Txt } from '../../core/kit'
import { usesLeft } from '../../mgrs/code_base/counts'
import { currentGym, GymCount, gymRun } from '../../mgrs/code_base/gyms'
import { tell } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import { GymFrame, GymScreen } from './gym_screen'

const EDITOR_WAY = 160
const TEAM_LOCKED = 1003524

export const layout = (
  <GymFrame>
    <RoundBtn
      name="btnLeave"
      icon="icon-map"
      text={['离开', 'Leave', '나가기']}
      right={14}
      top={140}
      click="didClickBack"
    />
    <Txt
      text={[
        '点击地面走向下一位训练师',
        'Tap the floor to meet the next trainer',
        '바닥을 눌러 다음 트레이너에게 가세요',
      ]}
      as="mapName"
      dark
      centerX={0}
      bottom={186}
    />
    <Piece is="card" width={688} height={160} bottom={14} centerX={0} use={{ type: 'block' }}>
      <CountLine name="real" text={['正式挑战', 'Real battles', '정식 도전']} left={26} top={22} />
      <CountLine name="fake" text={['模拟战', 'Practice battles', '모의전']} left={26} top={80} />
      <Btn
        name="btnTeam"
        text={['编辑队伍', 'Edit team', '팀 편집']}
        right={22}
        centerY={0}
        click="didClickTeam"
      />
    </Piece>
  </GymFrame>
)

const isTeamLocked = () => !!gymRun().curHp && usesLeft(GymCount.real) > 0

/** Lies over the hall of a gym. */
export class daoguan_mapin_sys extends GymScreen {
  override initWidget(): void {
    super.initWidget()
    this.part('real', CountLine).show(GymCount.real)
    this.part('fake', CountLine).show(GymCount.fake)
    this.follow(this.showLock)
  }

  didClickTeam(): void {
    if (isTeamLocked()) tell(TEAM_LOCKED)
    else zqx.CodeBase.openDesignatedUI(EDITOR_WAY)
  }

  didClickBack(): void {
    const gym = currentGym()
    if (gym) zqx.SceneMgr.enterScene(gym.sceneid)
    zqx.ViewMgr.closeUI('daoguan_battle_sys')
  }

  private showLock(): void {
    this.part('btnTeam', BtnFace).show(isTeamLocked() ? 'grey' : 'blue')
  }
}
