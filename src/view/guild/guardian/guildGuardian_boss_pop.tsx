import {
  Bar,
  Btn,
  BtnFace,
  levelText,
  Pop,
  RankList,
  RoundBtn,
  Stage,
  TimeLeft,
  Txt,
} from '../../../core/kit'
import { askBattle } from '../../../entity/ask_battle'
import { usesLeft } from '../../../mgrs/code_base/counts'
import { GUILD_CAMP, hasGuild } from '../../../mgrs/code_base/guild'
import { isMe, roleData } from '../../../mgrs/code_base/role'
import { tell, text } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { bossData, Fights, guardianRow, showHealth, Tint, tellIn, Way } from './guardian'

export const layout = (
  <Pop title={['公会守护者', 'Guild guardian', '길드 수호자']} width={688} gap={10}>
    <Stage name="stage" land="glade" width={608} height={304}>
      <RoundBtn
        icon="icon-formation"
        text={['布阵', 'Formation', '진형']}
        size={76}
        left={28}
        bottom={18}
        click="didCliclBuZhen"
      />
      <RoundBtn
        icon="icon-gift"
        text={['奖励', 'Prizes', '보상']}
        size={76}
        right={28}
        bottom={18}
        click="didCliclOpenReward"
      />
    </Stage>
    <Bar name="health" is="bar-red" width={608}>
      <Txt name="txtHealth" as="barNumber" dark y={1} />
    </Bar>
    <RankList name="ranking" row="guildGuardian_boss_unit" own width={608} height={416} />
    <node width={608} height={92}>
      <column left={0} centerY={0} align="start">
        <Txt name="txtFights" as="label" />
        <TimeLeft name="time" bare="page" height={40} />
      </column>
      <Btn name="btnGo" label="txtGo" kind="gold" width={220} right={0} bottom={0} click="didClickGo" />
    </node>
  </Pop>
)

const PLACES = 10
const [NOBODY, PLACE, UNRANKED] = [1002788, 1002257, 1002048]
const [FIGHTS_LEFT, TIME_LEFT] = [1002263, 1002523]
const [FIGHT, GO, NONE_LEFT, JOIN_A_GUILD] = [1002239, 1001123, 1003265, 1001180]

const atTheCamp = () => zqx.SceneMgr.getCurMapId() === GUILD_CAMP

/** The guardian's health and time, who has hurt it most, and the way into the fight. */
export class guildGuardian_boss_pop extends view_base {
  private ownDamage = 0

  override initWidget(): void {
    this.nowAndAt(this.draw, 'MsgUpdateBossData', 'MsgGetBossDataRsp')
    this.follow(this.showFights)
    this.addStateLister(({ damage }) => {
      this.ownDamage = damage
      this.showRanking()
    }, 'MsgGetBossDamageRsp')
    this.addStateLister(() => this.askDamage(), 'closeGameOver')
    this.askDamage()
  }

  private askDamage(): void {
    zqx.Net.request(Proto_MAP.AllianceSweep.MsgGetBossDamageReq)
  }

  private draw(): void {
    const boss = bossData()
    const { bossCardId = 0, lv = 0, endTime = 0 } = boss ?? {}
    if (boss && !zqx.CodeBase.isTimeStampEffective(endTime)) return this.close()
    const card = Config('card')?.[bossCardId]
    const name = card && zqx.CodeBase.getConfigRealStr(card, 'name')
    this.part('stage', Stage).showImage(
      card?.image,
      { name, quality: card?.quality, line: levelText(lv) },
      'creature',
    )
    this.write('txtHealth', showHealth(this.part('health')))
    this.part('btnGo', BtnFace).show('gold', atTheCamp() ? FIGHT : GO)
    this.showRanking()
    const format = (seconds: number) => zqx.CodeBase.getSecondTByTimeString(seconds)
    if (boss)
      this.part('time', TimeLeft).until(endTime, { text: TIME_LEFT, format, onEnd: () => this.close() })
  }

  private showFights(): void {
    this.write('txtFights', text(FIGHTS_LEFT, usesLeft(Fights.boss)))
  }

  private showRanking(): void {
    const { name } = roleData()
    const best = bossData()?.rankData.slice(0, PLACES) ?? []
    const value = best.find(({ roleId }) => isMe(roleId))?.damage ?? this.ownDamage
    this.part('ranking', RankList).show(best, {
      places: PLACES,
      value: ({ damage }) => damage,
      vacant: { name: NOBODY, value: 0 },
      own: { name, value, text: PLACE, unranked: UNRANKED },
    })
  }

  didClickGo(): void {
    if (usesLeft(Fights.boss) <= 0) return tellIn(Tint.short, NONE_LEFT)
    if (!hasGuild()) return tell(JOIN_A_GUILD)
    if (!atTheCamp()) return this.travel()
    askBattle(() => zqx.Net.request(Proto_MAP.AllianceSweep.MsgBattleBossReq))
  }

  private travel(): void {
    const point = guardianRow()?.point
    zqx.ViewMgr.closeAllUI()
    zqx.SceneMgr.enterScene(GUILD_CAMP, { cell: point && [point[0], point[1] + 4] })
  }

  didCliclBuZhen(): void {
    zqx.CodeBase.openDesignatedUI(Way.formation)
  }

  didCliclOpenReward(): void {
    zqx.CodeBase.openDesignatedUI(Way.rewards, { type: bossData()?.type })
  }
}
