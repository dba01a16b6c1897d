import { Pending } from '../../core/component/pending'
import { amountsOf, Btn, BtnFace, CountLine, Piece, Rewards, RoundBtn, Txt } from '../../core/kit'
import { battleAnswered } from '../../entity/ask_battle'
import { boxWaits, caveData, hasReachedTop, shownFloor, shownFloorRow } from '../../mgrs/code_base/cave'
import { tell, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { askToLeave } from '../common/leave_mode'
import { view_base } from '../view_base'
import { CaveBuff } from './cave_buff'
import { CaveRace } from './cave_race'
import { CaveTeamBar } from './cave_team_bar'
import { AT_THE_TOP, challengeGuardian, NO_USES, walkToBox, walkToDoor } from './cave_walks'

declare module '../../layouts/names' {
  interface Called {
    cave_challenge_sys: cave_challenge_sys
  }
}

const RANK_REWARDS_WAY = 117
const [FLOOR, POWER, FIGHT, GO_ON, LEAVE] = [1002484, 1002485, 1002505, 1002517, 1002528]

export const layout = (
  <node cover fields={{ winFull: true }}>
    <Piece is="ribbon" top={132} centerX={0} width={340}>
      <Txt name="txtFloor" as="popupTitle" dark y={8} />
    </Piece>
    <RoundBtn
      name="btnLeave"
      icon="icon-city"
      text={['离开', 'Leave', '나가기']}
      right={14}
      top={140}
      click="didClickClose"
    />
    <RoundBtn
      icon="icon-rank"
      text={['奖励', 'Prizes', '보상']}
      right={14}
      top={258}
      click="didClickReward"
    />
    <CaveTeamBar name="teams" />
    <CaveRace bottom={392} centerX={0} />
    <Piece is="card" width={688} height={318} bottom={72} centerX={0} use={{ type: 'block' }}>
      <CaveBuff top={18} centerX={0} />
      <row left={28} top={162} gap={6}>
        <Txt text={['推荐', 'Recommended', '권장']} as="label" role="note" />
        <Txt name="txtPower" as="label" role="note" />
      </row>
      <Rewards name="rewards" size={84} left={24} top={202} width={330} />
      <CountLine name="count" right={64} top={154} />
      <Btn
        name="btnChallenge"
        kind="gold"
        text={FIGHT}
        width={300}
        right={22}
        top={210}
        click="didClickChallege"
      />
    </Piece>
    <prefab is="common_mapchat_unit" bottom={12} centerX={0} />
  </node>
)

/** Lies over the floors of the cave. */
export class cave_challenge_sys extends view_base {
  private readonly climbing = new Pending(this)

  /** The one that fights, from 1. */
  get team(): number | undefined {
    return this.part('teams', CaveTeamBar)._curTeamIndex
  }

  override initWidget(): void {
    this.follow(this.draw)
    this.addStateLister(battleAnswered, 'MsgSpelunkBattleRsp')
    // After a new connection the data may tell of a climb whose answer was lost.
    for (const news of ['MsgSpelunkNextFloorRsp', 'MsgSpelunkDataRsp'] as const)
      this.addStateLister(() => this.enterFloor(), news)
  }

  didClickChallege(): void {
    const { pass, count = 0 } = caveData() ?? {}
    if (pass && boxWaits()) walkToBox(() => zqx.NewStore.triggerDesignListener('getBox'))
    else if (count <= 0) tell(NO_USES)
    else if (hasReachedTop()) tell(AT_THE_TOP)
    else if (pass) walkToDoor(() => this.climb())
    else challengeGuardian()
  }

  climb(): void {
    this.climbing.ask(Proto_MAP.Spelunk.MsgSpelunkNextFloorReq)
  }

  didClickReward(): void {
    zqx.CodeBase.openDesignatedUI(RANK_REWARDS_WAY, { floor: shownFloor() })
  }

  didClickClose(): void {
    askToLeave(LEAVE)
  }

  private enterFloor(): void {
    const row = Config('spelunk')?.[caveData()?.floor ?? 0] ?? shownFloorRow()
    const { SceneMgr } = zqx
    if (row && row.map !== SceneMgr.getCurMapId() && !SceneMgr.isLeaving) SceneMgr.enterScene(row.map)
  }

  private draw(): void {
    const { floor = 1, count = 0, pass } = caveData() ?? {}
    const { reward = [], recommend = 0 } = shownFloorRow() ?? {}
    this.write('txtFloor', text(FLOOR, floor))
    this.write('txtPower', text(POWER, recommend))
    this.part('rewards', Rewards).show(reward.flatMap((id) => amountsOf(id)))
    this.part('count', CountLine).showLeft(count)
    this.part('btnChallenge', BtnFace).show('gold', pass ? GO_ON : FIGHT)
  }
}
