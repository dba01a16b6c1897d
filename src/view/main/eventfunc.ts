import { BaseComponent } from '../../core/component/base_component'
import { Pending } from '../../core/component/pending'
import { type Amount, isCreature } from '../../core/kit'
import { battleAnswered, callOffBattle, isBattleUnderWay } from '../../entity/ask_battle'
import { globals } from '../../global'
import { guildId, leadsGuild } from '../../mgrs/code_base/guild'
import { noteFollowers } from '../../mgrs/code_base/role'
import { tell } from '../../mgrs/code_base/say'
import { SILENCE } from '../../mgrs/requests'
import type { Held } from '../../newReducer'
import { reducer as PetHouse } from '../../newReducers/PetHouse'
import { type Battle, Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { revealRewards } from '../common/late_gains'
import { nextProfile } from '../friend'
import { merged } from './merged'
import { canSignIn, PopUpQueue, SIGN_IN_WAY } from './pop_up_queue'

const POWER_UP = 1001109
const POWER_DOWN = 1001110
const CODE_ACCEPTED = 1001973
const GUILD_CHANNEL = 3
const PROFILE_WAY = 88
const SIGN_IN_PAGE = 'common_actlist_base/welfare_dailyAttendance'
const FIRST_BATTLE = 28
const NOBODY_NEXT = -1
/** Seconds in which changes of the power are told as one. */
const SUM_UP = 0.4
/** Seconds away that are worth a report. */
const LONG_AWAY = 60

/** Guild positions that decide on requests to join. */
const LEADERS = [1, 2]

/** Hears the messages that concern the game as a whole, and tells the player. */
export class eventfunc extends BaseComponent {
  /** The power that the player was last told of. */
  private toldPower: number | undefined
  private signDay = zqx.NewStore.getData('ActDailySign').day
  private readonly askingBattle = new Pending(this, (how) => {
    // The answer of a mode may come without a battle.
    if (how === 'answered') this.scheduleOnce(battleAnswered, SILENCE)
    else battleAnswered()
  })
  readonly popUps = new PopUpQueue()
  private readonly friends: Amount[] = []

  override initWidget(): void {
    const { CodeBase, ViewMgr } = zqx
    this.addStateLister(({ list }) => this.tellGains(merged(list)), 'MsgRewardUpdate')
    this.addStateLister(() => this.delayFunction(() => this.meetFriends(), 0), 'openChat')
    this.addStateLister(CodeBase.setSaveBroadData, 'MsgWorldChatUpdate')
    this.addStateLister(CodeBase.setSaveBroadData, 'MsgWorldChatLog')
    this.addStateLister((msg) => {
      if (msg.broad) CodeBase.setSaveBroadData({ msgList: [{ channel: GUILD_CHANNEL, msg }] })
    }, 'MsgAMSystemUpdate')
    this.addStateLister(() => this.catchUp(), 'MsgUpdateCheckListRsp')
    this.addStateLister(() => ViewMgr.showUI('redbag_anim', null, 0, undefined, true), 'MsgRedPacketRsp')
    this.addStateLister(() => tell(CODE_ACCEPTED), 'MsgCDKRsp')
    this.addStateLister((other) => {
      if (!nextProfile.HideRoleUI) CodeBase.openDesignatedUI(PROFILE_WAY, { other, otherLevel: other.lv })
    }, 'MsgOtherPeopleDataRsp')
    this.addStateLister(() => {
      this.toldPower = undefined
      this._reqAliReqList()
    }, 'MsgRoleDataRsp')
    this.addStateLister(({ data }) => {
      if (data.some(({ name, value }) => name === 'allipos' && LEADERS.includes(Number(value)))) {
        this.catchUp()
      }
      if (data.some(({ name }) => name === 'power'))
        this.toldPower ??= zqx.NewStore.getData('roleInfo').roleData?.oldPower
      this.delayFunction(() => this.tellPower(), SUM_UP)
      this.popUps.addLate()
    }, 'MsgRoleAttrUpdate')
    this.addStateLister(({ follow }) => noteFollowers(follow), 'MsgSetFollowTeamRsp')
    // A served message map may not have these change the nursery's record; where it does, twice does no harm.
    this.addStateLister(
      (raised) =>
        zqx.NewStore.note('petHouseInfo', (state) => PetHouse.MsgPetHouseLevelUpRsp?.(state, raised)),
      'MsgPetHouseLevelUpRsp',
    )
    this.addStateLister(
      (news) =>
        zqx.NewStore.note('petHouseInfo', (state) => PetHouse.MsgPetHouseLayCardUpdate?.(state, news)),
      'MsgPetHouseLayCardUpdate',
    )
    this.hearBattles()
    this.hearPopUps()
  }

  private tellGains(list: readonly Amount[]): void {
    const meets = !globals.unwrapping && !isBattleUnderWay()
    const isMet = ({ id }: Amount) => meets && isCreature(id)
    zqx.ViewMgr.showBuyMallSuccTips({ list: list.filter((gain) => !isMet(gain)) })
    this.friends.push(...list.filter(isMet))
    this.meetFriends()
  }

  /** Who comes while others are being met waits for the end of that. */
  private meetFriends(): void {
    if (!this.friends.length || zqx.ViewMgr.isUIExit('common_reward_sys') || isBattleUnderWay()) return
    revealRewards(this.friends.splice(0), true)
  }

  private hearBattles(): void {
    this.addStateLister((battle) => this.showBattle(battle), 'MsgBattleDataUpdate')
    this.addStateLister((battles) => this.openBattleView(battles), 'MsgMultiBattleDataUpdate')
    this.addStateLister((sent) => {
      this.unschedule(battleAnswered)
      this.askingBattle.guard(sent)
    }, 'battleAsked')
    this.addStateLister(() => this.askingBattle.end(), 'battleCalledOff')
    this.addStateLister(battleAnswered, 'MsgLoginRsp')
    this.addStateLister(({ type }) => {
      globals.passType = type
    }, 'MsgBattleResultRsp')
    this.addStateLister((view) => {
      if (view !== 'main_battle_sys') return
      globals.showNowBatUI = false
      callOffBattle()
    }, 'viewFailed')
  }

  private hearPopUps(): void {
    this.addStateLister(() => this.popUps.fill(), 'AUTO_POP_PAGE_EVENT')
    this.addStateLister(() => this.popUps.openNext(), 'AUTO_PAGE_EVENT')
    this.addStateLister(({ allLogout, curOut }) => {
      if (allLogout > LONG_AWAY || curOut > LONG_AWAY) zqx.ViewMgr.showUI('offline_sys')
    }, 'MsgLogoutInfoRsp')
    this.addStateLister(({ day }) => {
      this.signDay ??= day
      if (day === this.signDay || !canSignIn()) return
      this.signDay = day
      // Its button opens the host under another key than the way does.
      if (!zqx.ViewMgr.getScriptFromPath(SIGN_IN_PAGE)) zqx.CodeBase.openDesignatedUI(SIGN_IN_WAY)
    }, 'MsgActDailySignInfoRsp')
  }

  private showBattle(battle: Battle.MsgBattleDataUpdate): void {
    if (battle.type === FIRST_BATTLE) zqx.ViewMgr.getUIJsByName('main_sys')?.endOpening()
    this.openBattleView(battle)
  }

  private openBattleView(battleInfo: Battle.MsgBattleDataUpdate | Battle.MsgMultiBattleDataUpdate): void {
    globals.reqBatUI = false
    globals.showNowBatUI = true
    this.askingBattle.end()
    zqx.ViewMgr.showUI('main_battle_sys', null, 2, { battleInfo })
    zqx.NewStore.triggerDesignListener('closePropPop')
  }

  /** A battle that the server sent during the login; a replay has no result, and is not shown twice. */
  private resumeBattle(): void {
    const battle = zqx.NewStore.getData('BattleData')
    const runs = isWhole(battle) && battle.nextUnit !== NOBODY_NEXT && !battle.isHis
    if (runs && !zqx.NewStore.getData('BattleResultData').type) this.showBattle(battle)
  }

  /** Who leads a guild hears who wants to join. */
  private _reqAliReqList(): void {
    if (leadsGuild()) zqx.Net.request(Proto_MAP.Alliance.MsgRequestListReq, { allianceId: guildId() })
  }

  /** Once the main screen stands, and at news from the guild. */
  catchUp(): void {
    this._reqAliReqList()
    this.resumeBattle()
  }

  private tellPower(): void {
    if (globals.unwrapping) return this.delayFunction(() => this.tellPower(), SUM_UP)
    const { power } = zqx.NewStore.getData('roleInfo').roleData ?? {}
    const change = (power ?? 0) - (this.toldPower ?? power ?? 0)
    this.toldPower = power
    if (!change) return
    tell(change > 0 ? POWER_UP : POWER_DOWN, Math.abs(change))
  }
}

const isWhole = (battle: Held<Partial<Battle.MsgBattleDataUpdate>>): battle is Battle.MsgBattleDataUpdate =>
  !!battle.info
