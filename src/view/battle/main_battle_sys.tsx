import { type Node, timers, type Vec2, Widget } from '#engine'
import { Pending } from '../../core/component/pending'
import { Btn, Cloth, Footer, Piece, Strip, Txt } from '../../core/kit'
import { callOffBattle } from '../../entity/ask_battle'
import {
  type BattleScene,
  type Entry,
  OWN,
  opposite,
  paceAt,
  type UnitRecord,
} from '../../entity/monster/battle_scene'
import { globals } from '../../global'
import { text } from '../../mgrs/code_base/say'
import type { Sent } from '../../mgrs/requests'
import { type Battle, Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { endBattle } from './battle_end'
import { BattleField } from './battle_field'
import { BattleSettings } from './battle_settings'
import { BattleType } from './battle_types'
import { Bout } from './bout'
import { TurnCountdown } from './countdown'
import { FormationPanel } from './formation_panel'
import { Meter } from './meter'
import { QueueBar } from './queue_bar'
import { ResultSound } from './result_screen'
import { TurnPanel } from './turn_panel'

/** Notices begin below the turns and formations. */
const UNDER_THE_QUEUE = -146

export const layout = (
  <node
    cover
    fields={{ winFull: true, hideMain: true, broadCastPosY: UNDER_THE_QUEUE }}
    needs={['lay_sprite_unit']}
    use={{ type: 'block' }}
  >
    <Cloth />
    <BattleField name="field">
      <node name="ndHead" cover>
        <FormationPanel name="formations" left={8} top={6} />
        <Strip name="ndWeather" is="pill" left={8} top={120} height={46} padding={{ left: 18, right: 18 }}>
          <Txt name="txtWeather" as="note" dark />
        </Strip>
        <QueueBar name="queue" right={72} top={62} />
        <Piece name="ndBoss" is="pill" centerX={0} top={166} width={704} height={46} hidden>
          <Txt
            name="txtBoss"
            as="mapName"
            role="stressed"
            dark
            left={18}
            centerY={1}
            width={236}
            overflow="shrink"
          />
          <Meter name="bossBlood" is="bar-red" right={10} centerY={-1} width={432} />
        </Piece>
      </node>
    </BattleField>
    <TurnCountdown name="countdown" anchor={[1, 0]} right={12} bottom={334} scale={0.85} />
    <Footer name="ndButtons" height={104}>
      <node centerX={0} bottom={8} width={688} height={68}>
        <Btn
          name="btnQuit"
          text={['退出', 'Quit', '나가기']}
          kind="red"
          as="small"
          width={136}
          left={0}
          click="didClickQuit"
        />
        <BattleSettings name="settings" right={172} />
        <Btn
          name="btnSkip"
          text={['跳过回合', 'Skip turn', '턴 넘기기']}
          as="small"
          width={160}
          right={0}
          click="didClickSkipRound"
          clickDelay={0}
          hidden
        />
      </node>
    </Footer>
    <TurnPanel name="turn" centerX={0} bottom={82} />
    <node name="ndAhead" hidden />
    <prefab is="lay_sprite_unit" />
  </node>
)

const MUSIC = [1121, 1122]
const ALL_BOSSES = 1003798
/** What the boss bar takes from the field. */
const BOSS_BAR = 44
const RESULT_LAYER = 3
/** Seconds until what the player can't do without is asked for again. */
const RETRY = 1
/** Seconds that a new connection has to tell how the battle stands. */
const WORD = 3

export interface BattleOpening {
  battleInfo: Battle.MsgBattleDataUpdate | Battle.MsgMultiBattleDataUpdate
}

/** Shows a battle that the server computes, and sends the player's choices. */
export class main_battle_sys extends view_base implements BattleScene {
  private readonly field = this.part('field', BattleField)
  private readonly queue = this.part('queue', QueueBar)
  private readonly turn = this.part('turn', TurnPanel)
  private readonly countdown = this.part('countdown', TurnCountdown)
  private readonly settings = this.part('settings', BattleSettings)
  readonly spBatBg = this.field.spBatBg

  /** The battles that are still to be shown. */
  private _battleList: Battle.MsgBattleDataUpdate[] = []
  private _isMulti = false
  private _isHis = false
  private bout!: Bout
  private phase: 'placing' | 'fighting' | 'over' = 'placing'
  /** Whose turn is open; none while rounds play. */
  private _nextUnit: number | undefined
  /** The last choice was refused or lost: an automatic one is only asked for once more. */
  private retried = false
  /** What the server told last, as text. */
  private lastRounds = ''
  private dropSounds = () => {}
  /** Less than half a second ago. */
  private skipped = false
  /** The player has left by the button. */
  private hasQuit = false
  private result: { type: number; won: boolean } | undefined
  /** The connection on which the server has last told of this battle. */
  private toldOn: typeof zqx.Net.sio | undefined
  private readonly ending = new Pending(this, (how) => {
    if (how !== 'refused') return
    if (!this.isKnown) this.leave()
    else if (globals.ReqResult) this.scheduleOnce(this.askAgain, RETRY)
  }).shownAt(this.queue.node)

  /** The server is to choose for the player. */
  private readonly delegating = new Pending(this).shownAt(this.queue.node)

  /** While the line is broken, nothing speaks against it. */
  private get isKnown(): boolean {
    return !zqx.Net.online || this.toldOn === zqx.Net.sio
  }

  private get _battType(): number {
    return this.bout._battleInfo.type
  }

  override initData({ battleInfo }: BattleOpening): void {
    this._isMulti = 'list' in battleInfo
    this._battleList = 'list' in battleInfo ? [...battleInfo.list] : [battleInfo]
    this._isHis = !!battleInfo.isHis
  }

  override initWidget(): void {
    this.toldOn = zqx.Net.sio
    const [first] = this._battleList
    globals.ReqResult = false
    globals.showNowBatUI = false
    if (!first) {
      console.error('A list of battles is empty')
      return this.scheduleOnce(() => this.close())
    }
    this.listen()
    zqx.SoundMgr.playMusicList(MUSIC)
    this.shown('ndButtons', !first.auto || first.type === BattleType.byHand)
    this.settings.setBattle(first, this._isHis)
    this._setSettingInfo()
    this.beginBout()
    this.field.showGround(this.bout.ground)
    this._setWeather()
    this.part('formations', FormationPanel)._setForm(...this.bout.formations)
    if (!this.part('formations').active) this.part('ndWeather', Widget).top = 106
  }

  private listen(): void {
    this.addStateLister(({ action }) => this._batAction(action), 'MsgBattleActionUpdate')
    this.addStateLister(({ setting }) => {
      this.settings.take(setting)
      this._setSettingInfo()
    }, 'MsgBattleSettingRsp')
    this.addStateLister((result) => this.showResult(result), 'MsgBattleResultRsp')
    for (const news of ['MsgBattleDataUpdate', 'MsgMultiBattleDataUpdate', 'MsgBattleActionUpdate'] as const)
      this.addStateLister(() => {
        this.toldOn = zqx.Net.sio
      }, news)
    this.addStateLister(this.askAgain, 'NetReconnected')
    this.addStateLister((sent) => this.hearEnd(sent), 'requestEnded')
    this.addStateLister((standing) => this.catchUp(standing), 'MsgBattleDataUpdate')
    for (const gone of ['MsgBossDisappear', 'MsgUpdateAllMurnik'] as const)
      this.addStateLister(() => {
        if (this._battType === BattleType.guardian || this._battType === BattleType.guardianMole)
          this.didClickQuit()
      }, gone)
    this.addStateLister((name) => {
      if (this.result && name === resultView(this.result.won)) endBattle(this.result.type, this.result.won)
    }, 'viewFailed')
  }

  /** At once, not at the end of the frame: the next battle may begin before that. */
  override onDisable(): void {
    super.onDisable()
    if (this.isValid) return
    this.removeAllListener()
    zqx.SkillMgr.stop()
    zqx.SkillMgr.removeRotateNd()
    this.dropSounds()
    globals.showNowBatUI = false
    // Who has watched was not idle.
    zqx.TimeMgr.resetOptionTimeCount()
    // After a result, the event of its end brings the map's music back.
    if (!this.result) timers.once(zqx.SkillMgr, () => zqx.CodeBase.getMainSys()?.playMusic())
  }

  // The beginning

  private beginBout(): void {
    const bout = new Bout(this._battleList.shift()!)
    const boss = bout._allMonster.find(({ isBoss }) => isBoss)
    this.bout = bout
    this.phase = 'placing'
    zqx.SkillMgr.removeRotateNd()
    this.shown('ndBoss', false)
    this.field.headroom = boss || this._battType === BattleType.crossServerBoss ? BOSS_BAR : 0
    this.field.addMonsters(bout._allMonster, this, () => this._playRoundAction())
    this.field._setPet(...bout.pets)
    this.queue._setTopQueue(bout._battleInfo.queue, bout._allMonster)
    // Held here, they are there when a skill needs them.
    this.part('ndAhead').clear()
    for (const id of bout.animations)
      this.part('ndAhead').addChild(zqx.ResMgr.createAnimById(id, -1, undefined, true))
    this.dropSounds()
    this.dropSounds = zqx.SoundMgr.hold([...bout.sounds, ...Object.values(ResultSound)])
  }

  private _playRoundAction(): void {
    const { SkillMgr } = zqx
    const { field, bout } = this
    if (this.phase !== 'placing') return
    this.phase = 'fighting'
    SkillMgr.setRotateNode(field.effects)
    SkillMgr._setFightObject(field._myHeroArr, field._enemyArr, this, bout._battleInfo.nextUnit)
    this.setBossAllBloodInfo()
    SkillMgr.playRoundData(bout._beginAllAct)
  }

  private _setSettingInfo(): void {
    const { _speedNow, _isAuto } = this.settings
    zqx.SkillMgr.setBattleSpeed(_speedNow)
    this.field.setPace(paceAt(_speedNow))
    this.turn.setPace(paceAt(_speedNow))
    if (_isAuto && this.turn.isOpen) this.letServerAct()
    else if (this._nextUnit && !this.automatic) this.offerTurn()
  }

  // Turns

  private _batAction(rounds: Battle.ActionData[]): void {
    const told = JSON.stringify(rounds)
    // With no turn open, the same rounds again are one answer that came twice.
    if (!this._nextUnit && told === this.lastRounds) return
    this.lastRounds = told
    this.closeTurn()
    if (this.phase === 'placing') this.bout._beginAllAct.push(...rounds)
    else if (this.phase === 'fighting') zqx.SkillMgr.playRoundData(rounds)
  }

  setNextUnit(uid: number): void {
    if (this._isHis) return this.showNextBat()
    this._nextUnit = uid
    if (this.automatic) this.letServerAct()
    else this._setSelectNext(uid)
  }

  private get automatic(): boolean {
    return this.settings._isAuto || this.bout._battleInfo.auto
  }

  private _setSelectNext(uid: number): void {
    const record = this.bout._getCardInfoByUID(uid)
    const own = record?.realSide === OWN
    if (this._battType === BattleType.spar) this.countdown.run(own, () => this.letServerAct())
    if (own) this.turn.open({ ...record, uid })
    this.shown('btnSkip', own)
  }

  /** Nobody is kept here for good. */
  private hearEnd({ name, fate }: Sent): void {
    if (name !== 'Battle.MsgUnitActionReq' || globals.ReqResult) return
    const { retried } = this
    this.retried = fate !== 'answered'
    if (fate === 'answered') return
    // Without a word since the last login, it was one for a battle that was decided before.
    if (fate === 'silent' && !this.isKnown) this.askForResult()
    else if (this.bout._battleInfo.auto || (this.automatic && !retried))
      this.scheduleOnce(this.askAgain, RETRY)
    else this.offerTurn()
  }

  /** Where the server was to act and has not, the player can. */
  private offerTurn(): void {
    const uid = this._nextUnit
    if (uid && !this.turn.isOpen && this.bout._getCardInfoByUID(uid)?.realSide === OWN)
      this._setSelectNext(uid)
  }

  private closeTurn(): void {
    this._nextUnit = undefined
    this.delegating.end()
    this.turn.close()
    this.countdown.stop()
    this.shown('btnSkip', false)
  }

  private letServerAct(): void {
    if (!this._nextUnit) return
    this.delegating.send(Proto_MAP.Battle.MsgUnitActionReq, { uid: this._nextUnit })
  }

  selectTar(uid: number): void {
    this.turn.selectTar(uid)
  }

  didClickSkipRound(): void {
    if (this.skipped) return
    this.skipped = true
    this.delayFunction(() => {
      this.skipped = false
    }, 0.5)
    this.turn.skip()
  }

  private readonly askAgain = (): void => {
    if (globals.ReqResult) this.ending.ask(Proto_MAP.Battle.MsgBattleResultReq)
    else if (this.toldOn === zqx.Net.sio) this.delegate()
    // The open turn may be over, and its rounds lost with the connection.
    else this.scheduleOnce(this.delegate, WORD)
  }

  private readonly delegate = (): void => {
    if (this.automatic && !this.delegating.waiting) this.letServerAct()
  }

  /** Rounds that were lost with the connection would leave the view waiting for a turn that is over. */
  private catchUp(standing: Battle.MsgBattleDataUpdate): void {
    if (!this._nextUnit || standing.isHis) return
    if (!this.bout.isBehind(standing, this._nextUnit)) return this.delegate()
    this.closeTurn()
    this._battleList.unshift(standing)
    this.beginBout()
    this._setWeather()
  }

  // The end

  showNextBat(): void {
    if (this._battleList.length > 0) return this.beginBout()
    if (this._isHis) return this.close()
    this.phase = 'over'
    this.askForResult()
  }

  private askForResult(): void {
    const { MsgBattleResultReq, MsgMultiBattleResultReq } = Proto_MAP.Battle
    globals.ReqResult = true
    this.ending.ask(this._isMulti ? MsgMultiBattleResultReq : MsgBattleResultReq)
  }

  didClickQuit(): void {
    if (this._isHis) return this.close()
    if (!this.result && this.ending.ask(Proto_MAP.Battle.MsgBattleQuitReq)) this.hasQuit = true
  }

  /** The server has this battle no more, so no result will come. */
  private leave(): void {
    globals.ReqResult = false
    zqx.NewStore.forget('BattleData')
    this.close()
    callOffBattle()
  }

  private showResult(resultData: Battle.MsgBattleResultRsp): void {
    if (this.result) return
    const won = resultData.winSide === this.bout._mySide
    this.result = { type: resultData.type, won }
    this.phase = 'over'
    this.closeTurn()
    for (const part of ['ndHead', 'ndButtons']) this.shown(part, false)
    zqx.SkillMgr.stop()
    globals.ReqResult = false
    if (this._battType !== BattleType.damageOnly)
      return zqx.ViewMgr.showUI(resultView(won), null, RESULT_LAYER, { resultData, hasQuit: this.hasQuit })
    zqx.NewStore.triggerDesignListener('closeGameOver', { damage: resultData.damage[0], result: won })
    this.close()
  }

  // What the playback and the units change

  _refreshTopUnit(queue: readonly number[]): void {
    this.queue._refreshTopUnit(queue)
  }
  deletQueueBuyUid(uid: number): void {
    this.queue.deletQueueBuyUid(uid)
  }

  changeMonSkill({ uid, skill }: Pick<Entry, 'uid' | 'skill'>): void {
    const record = this.bout._allMonster[uid - 1]
    if (record && skill.length > 0) record.skill = skill
  }

  changeSelf(entry: Entry): void {
    const record = this.bout._allMonster[entry.uid - 1]
    if (record && entry.val) record.id = entry.val
    this.changeMonSkill(entry)
  }

  _setWeather(id?: number): void {
    const { getConfigRealStr } = zqx.CodeBase
    const row = Config('weather')?.[id || (this.bout._battleInfo.info.weather ?? 0)]
    this.shown('ndWeather', !!row)
    this.write('txtWeather', row && `${getConfigRealStr(row, 'name')}: ${getConfigRealStr(row, 'des')}`)
  }

  setBossBloodInfo(hp: number, most: number): void {
    const card = Config('card')?.[this.bout._allMonster.find(({ isBoss }) => isBoss)?.id ?? 0]
    this.showBossBar(`BOSS ${zqx.CodeBase.getConfigRealStr(card, 'name')}`, hp, most)
  }

  setBossAllBloodInfo(): void {
    if (this._battType === BattleType.crossServerBoss)
      this.showBossBar(text(ALL_BOSSES), ...this.bout.defendersHealth)
  }

  private showBossBar(name: string, hp: number, most: number): void {
    if (!this.part('ndBoss').active) zqx.ViewMgr.notices.renewSoon()
    this.shown('ndBoss', true)
    this.write('txtBoss', name)
    this.part('bossBlood', Meter).show(hp, most)
  }

  addAnimDie(record: UnitRecord): void {
    this.field.addAnimDie(record)
  }
  showLight(light: readonly number[]): void {
    this.field.showLight(light)
  }
  showDark(dark: readonly number[]): void {
    this.field.showDark(dark)
  }
  get ceiling(): number {
    return this.field.ceiling
  }
  middleOf(side: number): Vec2 {
    return this.field.middleOf(side)
  }

  getPetNd(side: number): Node {
    return this.field.petOf(opposite(side)).node
  }
  _petFight(side: number, done?: () => void, point: Vec2 = { x: 0, y: side === OWN ? 0 : -60 }): void {
    this.field.petOf(opposite(side)).jump(point, done)
  }
  _refreshPetBlood([, hp = 0]: readonly number[], side: number): void {
    this.field.petOf(opposite(side)).hit(hp)
  }

  // What the guide calls by name

  setAutoClose(): boolean {
    this.settings.reset()
    this._setSettingInfo()
    return true
  }
  setCantAuto(): boolean {
    this.settings._closeAuto = true
    return true
  }
  resetAuto(): boolean {
    this.settings._closeAuto = false
    return true
  }
  hideBackNd(): boolean {
    this.shown('btnQuit', false)
    return true
  }
}

const resultView = (won: boolean) => (won ? 'result_win_sys' : 'result_lose_sys')
