import { Pending } from '../../core/component/pending'
import {
  Banner,
  Btn,
  Footer,
  FullView,
  List,
  Piece,
  PieceBtn,
  RoundBtn,
  Strip,
  TimeLeft,
  Txt,
} from '../../core/kit'
import { tieredPrice } from '../../mgrs/code_base/counts'
import { teamsOf } from '../../mgrs/code_base/creatures'
import { roleData } from '../../mgrs/code_base/role'
import { refuse, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { openRules } from '../common/open_rules'
import { view_base } from '../view_base'
import { brannockTrial_elves_team_unit } from './brannockTrial_elves_team_unit'
import { brannockTrial_rank_unit } from './brannockTrial_rank_unit'
import { Matchmaking } from './match/matchmaking'
import {
  emblemOf,
  ownStanding,
  seasonLeft,
  seasonRewardDue,
  TRIAL_TEAM,
  TRIAL_TEAMS,
  taskRewardDue,
  tierOf,
  trialRecord,
} from './trial'

const Dot = ({ name }: { name: string }) => <Piece name={name} is="dot" right={-4} top={-4} hidden />

export const layout = (
  <FullView
    title={['布兰诺克试炼', 'Brannock Trial', '브래녹 시련']}
    help="didClickGuideFunc"
    fields={{ closeUIBase: true }}
    beside={
      <Footer height={142}>
        <row left={24} bottom={16} gap={14}>
          {TRIAL_TEAMS.map((at) => (
            <prefab is="brannockTrial_elves_team_unit" name={`team${at}`} />
          ))}
        </row>
        <Btn
          as="wide"
          kind="gold"
          text={['匹配对手', 'Find a match', '상대 찾기']}
          width={344}
          right={20}
          bottom={14}
          click="didClickMatchFunc"
        />
      </Footer>
    }
  >
    <Banner name="banner" wash="fire" focus="right" top={0} height={290}>
      <sprite name="spEmblem" right={34} centerY={-4} width={236} height={236} />
      <TimeLeft name="timeLeft" left={28} top={104} />
      <row left={24} bottom={22} gap={24}>
        <RoundBtn size={80} icon="icon-gift" text={['奖励', 'Rewards', '보상']} click="didClickRewardFunc">
          <Dot name="ndRewardDot" />
        </RoundBtn>
        <RoundBtn size={80} icon="icon-quest" text={['任务', 'Tasks', '임무']} click="didClickTaskFunc">
          <Dot name="ndTaskDot" />
        </RoundBtn>
        <RoundBtn
          size={80}
          icon="icon-battle"
          text={['战报', 'Records', '기록']}
          click="didClickRecordFunc"
        />
        <RoundBtn size={80} icon="icon-rank" text={['段位', 'Tiers', '티어']} click="didClickLookRankFunc" />
      </row>
    </Banner>
    <List
      name="ranking"
      cell="brannockTrial_rank_unit"
      empty={['还没有人上榜', 'Nobody is ranked yet', '아직 순위가 없습니다']}
      emptyIcon="icon-rank"
      gap={8}
      left={0}
      right={0}
      top={300}
      bottom={308}
    />
    <prefab is="brannockTrial_rank_unit" name="own" left={0} right={0} bottom={196} />
    <Txt text={['我的队伍', 'My teams', '내 팀']} as="label" dark left={10} bottom={140} />
    <Strip is="pill" height={52} gap={20} padding={{ left: 22 }} right={8} bottom={136}>
      <Txt name="txtPlays" as="label" dark />
      <node width={46}>
        <PieceBtn name="btnAdd" is="plus" scale={0.84} click="didClickAddFunc" />
      </node>
    </Strip>
  </FullView>
)

/** The count group of the plays, and the row of `consume` with their prices. */
const PLAYS = 43
const [PLAYS_LEFT, ENDS_IN, ENDED] = [1002614, 1003463, 1003462]
const [SEASON_OVER, NO_PLAYS, TOO_FEW_TEAMS, SOLD_OUT] = [1003171, 1003003, 1003170, 1002250]
const [NOTICE, RULES, BUY_A_PLAY] = [1001017, 1002971, 1003010]

const plays = () => zqx.CodeBase.getOneTypeCount(PLAYS) ?? { today: 0, todayall: 0, buy: 0 }

/** The weekly trial of three teams: the season, the ranking and the way into a match. */
export class brannockTrial_sys extends view_base {
  private readonly matching = new Pending(this)
  private readonly buying = new Pending(this)
  private readonly matchmaking = new Matchmaking(this, () => this.refresh())

  override initWidget(): void {
    this.follow(this.drawPlays)
    this.nowAndAt(this.refresh, 'MsgBrannocksGetRankRwdRsp', 'MsgBrannocksGetTaskRwdRsp')
    this.addStateLister(() => this.drawOwn(), 'MsgBrannocksDataRsp')
    this.addStateLister(({ rankList, self }) => {
      if (self)
        zqx.NewStore.note('brannockInfo', (record) => {
          record.self = self
        })
      this.drawOwn()
      this.list('ranking', brannockTrial_rank_unit).showItem(rankList)
    }, 'MsgBrannocksRankRsp')
    this.addStateLister(() => {
      const { self } = trialRecord()
      if (self) self.power = teamsOf(TRIAL_TEAM).reduce((sum, { power = 0 }) => sum + power, 0)
      this.refresh()
    }, 'MsgUpdateOneCardDataRsp')
    this.schedule(() => this.drawSeason(), 1)
  }

  didClickMatchFunc(): void {
    const fielded = teamsOf(TRIAL_TEAM).filter(({ info }) => info.some(Boolean)).length
    if (!seasonLeft()) refuse(SEASON_OVER)
    else if (plays().today <= 0) refuse(NO_PLAYS)
    else if (fielded < TRIAL_TEAMS.length) refuse(TOO_FEW_TEAMS)
    else this.matching.ask(Proto_MAP.Brannocks.MsgBrannocksMateReq)
  }

  didClickAddFunc(): void {
    const { todayall, buy } = plays()
    if (this.buying.holdsBack()) return
    if (todayall <= buy) return refuse(SOLD_OUT)
    const price = tieredPrice(PLAYS, buy)
    zqx.ViewMgr.showAlert({
      title: text(NOTICE),
      describe: text(BUY_A_PLAY, price),
      sureCallback: () => {
        if ((roleData().gold ?? 0) < price) zqx.CodeBase.showGoldNotEnough()
        else this.buying.ask(Proto_MAP.Count.MsgCountBuyReq, { groupId: PLAYS, count: 1 })
      },
    })
  }

  didClickGuideFunc(): void {
    openRules(NOTICE, RULES)
  }

  didClickLookRankFunc(): void {
    zqx.ViewMgr.showUI('brannockTrial_preview_sys')
  }

  didClickRewardFunc(): void {
    zqx.ViewMgr.showUI('brannockTrial_reward_sys', null, 0, ownStanding())
  }

  didClickTaskFunc(): void {
    zqx.ViewMgr.showUI('brannockTrial_task_sys', null, 0, { list: trialRecord().taskList ?? [] })
  }

  didClickRecordFunc(): void {
    zqx.ViewMgr.showUI('brannockTrial_record_sys')
  }

  private refresh(): void {
    zqx.Net.request(Proto_MAP.Brannocks.MsgBrannocksRankReq)
    this.matchmaking.searching = false
    this.drawOwn()
  }

  private drawOwn(): void {
    const { self } = trialRecord()
    const { getBrannockFirstElvesFunc } = zqx.DataMgr.getDataInst('Spirit')
    this.shown('own', !!self)
    if (self) this.part('own', brannockTrial_rank_unit).initData(0, self)
    this.part('banner', Banner).show({ title: zqx.CodeBase.getConfigRealStr(tierOf(self?.dan), 'name') })
    this.picture('spEmblem', emblemOf(self?.dan))
    for (const at of TRIAL_TEAMS) {
      const team = { elves: getBrannockFirstElvesFunc(at), teamNum: at + 1 }
      this.part(`team${at}`, brannockTrial_elves_team_unit).initData(at, team)
    }
    this.shown('ndTaskDot', taskRewardDue())
    this.drawSeason()
  }

  private drawSeason(): void {
    const left = seasonLeft()
    const words = left ? text(ENDS_IN, zqx.CodeBase.getSecondToByTimeString(left)) : text(ENDED)
    this.part('timeLeft', TimeLeft).say(words.trim())
    this.shown('ndRewardDot', seasonRewardDue())
  }

  private drawPlays(): void {
    this.write('txtPlays', text(PLAYS_LEFT, plays().today))
  }
}
