import {
  Avatar,
  ClaimStatus,
  Landscape,
  List,
  levelText,
  Piece,
  painted,
  RoundBtn,
  Txt,
} from '../../core/kit'
import { askBattle } from '../../entity/ask_battle'
import { globals } from '../../global'
import { isBoughtUp } from '../../mgrs/code_base/counts'
import { membersIn } from '../../mgrs/code_base/creatures'
import { isMe, roleData } from '../../mgrs/code_base/role'
import { refuse, text } from '../../mgrs/code_base/say'
import { type CrossBoss, Proto_MAP, type RankList } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { Attempt } from '../common/bicycleRace_buyBattleNum_pop'
import { openRules } from '../common/open_rules'
import { BossScreen, BossView, damageOf, NOBODY, REWARDS_WAY } from './boss_view'
import { bossCrossServer_top_unit } from './bossCrossServer_top_unit'
import { crossBossRewards, PaidFor, Prizes } from './prizes'

const [NAME, RULES] = [1003605, 1003608]

export const layout = (
  <BossScreen
    title={NAME}
    sceneHeight={340}
    height={268}
    scene={[
      <Landscape name="land" land="dusk" cover />,
      <Txt name="txtLevel" as="rowTitle" size={32} dark left={28} top={20} />,
      <RoundBtn
        name="btnBoxes"
        icon="icon-gift"
        text={['次数奖励', 'Chests', '횟수 보상']}
        size={80}
        click="clickBoxes"
        left={28}
        bottom={70}
      >
        <Piece name="ndRed" is="dot" right={-6} top={-6} hidden />
      </RoundBtn>,
    ]}
  >
    <node cover use={painted('card')}>
      <row left={20} top={10} gap={12} height={56}>
        <Txt text={['伤害第一', 'In the lead', '피해 1위']} as="label" role="note" />
        <Avatar name="leader" size={56} />
        <Txt name="txtLeader" as="rowTitle" />
        <Txt name="txtServer" as="label" role="stressed" />
      </row>
      <List
        name="team"
        cell="bossCrossServer_top_unit"
        direction="horizontal"
        gap={4}
        left={16}
        right={16}
        bottom={14}
        height={186}
      />
    </node>
  </BossScreen>
)

const [EARLY_HOURS, LATE_HOURS] = [4, 5]
const RANKING = 132
const PRICES = 47
const FORMATIONS = 1050
const [BUY_WAY, BOXES_WAY] = [237, 261]
const [FIGHT, NOT_YET, OVER, BEATEN, SOLD_OUT, UNLOCKS] = [
  1002239, 1003606, 1003609, 1003610, 1003404, 1002228,
]
/** Seconds between two looks at the boss's health, and at the hours. */
const [POLL, RECHECK] = [10, 3]

/** The second of the day at which the open window ends, or the text that says why none is open. */
function windowNow(): { end: number } | { shut: number } {
  const { getActOpenData, getActOpenAniEndData, getPreSeconds } = zqx.CodeBase
  const end = getActOpenData(EARLY_HOURS) || getActOpenData(LATE_HOURS)
  if (end) return { end }
  const [start = 0] = getActOpenAniEndData(LATE_HOURS) || []
  return { shut: getPreSeconds() < start ? NOT_YET : OVER }
}

/** The boss of all servers, who can be fought twice a day. */
export class bossCrossServer_pop extends BossView {
  protected readonly fights = 51
  private maxHp = 0
  /** As last heard. */
  private hp: number | undefined
  private countsUntil: number | undefined

  override initWidget(): void {
    super.initWidget()
    this.write('txtAttack', text(FIGHT))
    this.part('land', Landscape).showLand(`${globals.ResNetPath}boss/realm`)
    this.addStateLister((data) => this.drawHeader(data), 'MsgGetClientDataRsp')
    this.addStateLister(({ hp }) => this.drawHealth(hp), 'MsgGetHpRsp')
    this.addStateLister(({ type, list }) => type === RANKING && this.drawRanks(list), 'MsgGetRankListRsp')
    this.addStateLister(() => this.close(), 'bossCrossServer_startBattle')
    this.follow(this.drawMark)
    zqx.Net.request(Proto_MAP.CrossBoss.MsgGetCountRwdDataReq)
    zqx.Net.request(Proto_MAP.CrossBoss.MsgGetClientDataReq)
    zqx.Net.request(Proto_MAP.RankList.MsgGetRankListReq, { type: RANKING })
    this.drawWindow()
    this.schedule(() => this.drawWindow(), RECHECK)
    this.schedule(() => this.askHealth(), POLL)
  }

  clickAttackFunc(): void {
    const refusal = this.whyNoFight()
    if (refusal) return refuse(refusal)
    if (!this.fightsLeft) return this.offerFight()
    if (askBattle(() => zqx.Net.request(Proto_MAP.CrossBoss.MsgBattleBossReq))) this.close()
  }

  override clickTeam(): void {
    const level = Number(Config('buttonsort')?.[FORMATIONS]?.key?.[0] ?? 0)
    if ((roleData().lv ?? 0) >= level) return super.clickTeam()
    zqx.ViewMgr.closeAllUI()
    refuse(UNLOCKS, level)
  }

  clickBoxes(): void {
    zqx.CodeBase.openDesignatedUI(BOXES_WAY)
  }

  clickPrizes(): void {
    zqx.CodeBase.openDesignatedUI(REWARDS_WAY, {
      type: Prizes.crossServerBoss,
      arr: crossBossRewards(PaidFor.rank),
    })
  }

  clickRules(): void {
    openRules(NAME, RULES)
  }

  /** The id of the text that says why the boss can't be fought now. */
  private readonly whyNoFight = (): number | undefined => {
    const hours = windowNow()
    if ('shut' in hours) return hours.shut
    return this.hp !== undefined && this.hp <= 0 ? BEATEN : undefined
  }

  private offerFight(): void {
    if (isBoughtUp(this.fights)) return refuse(SOLD_OUT)
    zqx.CodeBase.openDesignatedUI(BUY_WAY, {
      type: Attempt.crossServerBoss,
      countId: this.fights,
      consume: PRICES,
      whyNot: this.whyNoFight,
    })
  }

  private askHealth(): void {
    zqx.Net.request(Proto_MAP.CrossBoss.MsgGetHpReq)
  }

  private drawWindow(): void {
    const hours = windowNow()
    if ('shut' in hours) this.time.say(hours.shut)
    else if (hours.end !== this.countsUntil) this.countDown(hours.end, NOT_YET)
    this.countsUntil = 'end' in hours ? hours.end : undefined
  }

  private drawHeader({
    bossLv,
    head,
    name,
    servid,
    maxHp,
    clientNmberOneData,
  }: CrossBoss.MsgGetClientDataRsp): void {
    this.maxHp = maxHp
    this.write('txtLevel', levelText(bossLv))
    this.part('leader', Avatar).show({ head })
    this.write('txtLeader', name || text(NOBODY))
    this.write('txtServer', name && `S${servid}`)
    this.list('team', bossCrossServer_top_unit).showItem(membersIn(clientNmberOneData))
    this.askHealth()
  }

  private drawHealth(hp: number): void {
    this.hp = hp
    if (this.maxHp) this.showHealth(hp, this.maxHp, ` (${Math.floor((hp * 1000) / this.maxHp) / 10}%)`)
  }

  private drawRanks(list: readonly RankList.RankData[]): void {
    const own = list.find(({ roleId }) => isMe(roleId))
    this.showRanks(list, { name: own?.name ?? roleData().name, value: own ? damageOf(own) : 0 })
  }

  private drawMark(): void {
    const { countRwd = [] } = zqx.NewStore.getData('CrossBossData')
    this.shown(
      'ndRed',
      countRwd.some(({ status }) => status === ClaimStatus.ready),
    )
  }
}
