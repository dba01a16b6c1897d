import { Mask } from '#engine'
import {
  Btn,
  Figure,
  imageOfLook,
  Landscape,
  levelText,
  Panel,
  Piece,
  Pop,
  Rewards,
  RoundBtn,
  Stand,
  Strip,
  Txt,
} from '../../core/kit'
import { askBattle, isBattleUnderWay } from '../../entity/ask_battle'
import { globals } from '../../global'
import { passLv, roleData } from '../../mgrs/code_base/role'
import { isTooSoon, refuse, type Translated, tell, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { groundHere, groundPath } from '../common/battle_ground'
import { bossModel } from '../common/boss_model'
import { view_base } from '../view_base'
import { stageRewards } from './stage_rewards'

/** The picture begins so far above the page's other things. */
const UNDER_TITLE = 24
const CORNER = 18

export const layout = (
  <Pop gap={18}>
    <node width={596} height={516 - UNDER_TITLE}>
      <node width={596} height={516} top={-UNDER_TITLE} left={0}>
        <mask name="view" width={584} height={504} left={6} top={5}>
          <Landscape name="place" bare cutBelow={0.75} cover />
          <node name="ndBoss" hidden>
            <Piece is="rays" y={20} width={900} height={900} opacity={170} />
            <node x={92} y={-190} scale={[-1, 1]}>
              <Stand name="boss" size={420} />
            </node>
            <Piece is="crown" x={92} y={196} width={96} height={88} />
          </node>
          <Stand name="trainer" size={300} y={-200} />
          <Piece is="tall-grass" bottom={-8} centerX={0} />
        </mask>
        <Piece is="banner-rim" cover />
      </node>
      <column left={26} top={0} gap={4} align="start">
        <Txt name="txtName" as="rowTitle" size={32} dark />
        <Txt name="txtLevel" as="label" dark />
        <Strip is="pill" height={42} gap={10} padding={{ left: 2, right: 18 }}>
          <Piece is="icon-battle" width={40} height={40} />
          <Txt name="txtPower" as="label" role="stressed" dark />
        </Strip>
      </column>
      <RoundBtn
        icon="icon-rank"
        text={['排行', 'Ranking', '랭킹']}
        size={76}
        click="didClickRank"
        right={24}
        top={-4}
      />
    </node>
    <Txt
      name="txtHint"
      as="note"
      role="note"
      width={540}
      height={64}
      align="center"
      valign="center"
      overflow="shrink"
    />
    <Panel name="ndRewards" is="inset" width={560} gap={8} padding={{ top: 12, bottom: 18 }}>
      <Txt text={['通关奖励', 'Rewards', '클리어 보상']} as="label" />
      <Rewards name="rewards" size={96} most={520} exact />
    </Panel>
    <Btn name="btnFight" label="txtFight" kind="gold" as="wide" click="didClickFight" />
  </Pop>
)

const STAGE = 1002049
const START = 1002043
const ORDINARY = 1
const FIRST_HINT = 1002011
const HINTS = 29
const RANK_NEEDED = 1001983
const FIRST_RANK = 1001565
const AUTO_BATTLE = 2
const ALL_CLEARED: Translated = [
  '你已通过所有关卡',
  'You’ve cleared every stage',
  '모든 스테이지를 클리어했습니다',
]

/** After so many stages the fight starts by itself, in so many seconds. */
const PRACTISED = 3
const COUNTDOWN = 3

/** The next stage: what it brings, and the start of its fight. */
export class main_checkpoint_sys extends view_base {
  private counting = passLv() >= PRACTISED
  private paused = false
  private left = COUNTDOWN
  private started = false

  override initWidget(): void {
    if (!Config('mainpass')?.[passLv() + 1]) {
      tell(ALL_CLEARED)
      return this.close()
    }
    // Before its answer nobody knows which stage is next.
    if (!globals.isAutomatic && isTooSoon(Proto_MAP.MainPass.MsgQuickPassReq)) return this.close()
    const { name, lv, sex, power } = roleData()
    const wardrobe = zqx.NewStore.getData('wardrobeInfo').currentDress
    const rewards = stageRewards(passLv() + 1)
    this.write('txtTitle', text(STAGE, passLv() + 1))
    this.write('txtHint', text(FIRST_HINT + Math.floor(Math.random() * HINTS)))
    this.showPlace()
    this.write('txtName', name)
    this.write('txtLevel', levelText(lv))
    this.write('txtPower', power ?? 0)
    this.part('trainer', Figure).showTrainer(imageOfLook({ sex, wardrobe }) ?? '')
    this.shown('ndRewards', rewards.length > 0)
    this.part('rewards', Rewards).show(rewards)
    this.showStart()
  }

  /** Where the fight will be, with its boss. */
  private showPlace(): void {
    const view = this.part('view')
    view.getComponent(Mask)!.drawing.roundRect(view.box, CORNER)
    const ground = groundHere()
    const { type = ORDINARY, bossid = 0 } = Config('mainpass')?.[passLv() + 1] ?? {}
    const hasBoss = type !== ORDINARY && bossid > 0
    if (ground) this.part('place', Landscape).showLand(groundPath(ground))
    this.shown('ndBoss', hasBoss)
    this.part('trainer').x = hasBoss ? -168 : 0
    if (hasBoss) this.part('boss', Figure).showCreature(bossModel(bossid))
  }

  /** However it goes without a fight, the automatic challenge ends. */
  override cleanUp(): void {
    super.cleanUp()
    if (!this.started) zqx.NewStore.triggerDesignListener('openAutomatic', false)
  }

  override update(dt: number): void {
    if (!this.counting || this.paused) return
    // Under a battle it runs out, and the stage closes. The automatic challenge goes on while the player is away.
    if (this.isCovered && !globals.isAutomatic && !isBattleUnderWay()) return
    if (this.left <= 0) return this.didClickFight()
    const shown = Math.ceil(this.left)
    this.left = Math.max(0, this.left - dt)
    if (Math.ceil(this.left) !== shown) this.showStart()
  }

  private showStart(): void {
    this.write('txtFight', this.counting ? `${text(START)}(${Math.ceil(this.left)})` : text(START))
  }

  /** For the guide. */
  stopAutoTime(): void {
    this.counting = false
    this.showStart()
  }

  didClickRank(): void {
    this.paused = true
    const back = () => {
      this.paused = false
    }
    zqx.ViewMgr.showUI('main_checkpoint_ranking_sys', null, 0, { back })
  }

  didClickFight(): void {
    this.counting = false
    const rank = Config('mainpass')?.[passLv() + 1]?.unlock ?? 0
    if (!isBattleUnderWay() && (roleData().trainerlv ?? 0) < rank)
      refuse(RANK_NEEDED, text(FIRST_RANK + rank - 1))
    else if (!isBattleUnderWay()) this.fight()
    this.close()
  }

  private fight(): void {
    const { Battle, MainPass } = Proto_MAP
    this.started = true
    if (globals.isAutomatic)
      zqx.Net.request(Battle.MsgBattleSettingReq, { setting: { autoBattle: AUTO_BATTLE } })
    askBattle(() => zqx.Net.request(MainPass.MsgMainPassFightReq, {}))
  }
}
