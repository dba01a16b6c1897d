import {
  AudioSource,
  assets,
  Component,
  component,
  host as engineHost,
  type Size,
  Sprite,
  stage,
} from '#engine'
import { host, settings } from '../../config'
import { loadDescribedViews } from '../../core/cc_resolver'
import { DelayCanTouch } from '../../core/component/delay_can_touch'
import { coverWindow, PageWideTouch, ToPageEdges } from '../../core/component/page_edges'
import { Touches } from '../../core/component/touches'
import { FileUsers } from '../../core/file_users'
import { Piece, Txt } from '../../core/kit'
import { forgetLoginGlobals, globals } from '../../global'
import { forgetLogin } from '../../lib/per_login'
import { loadScript } from '../../mgrs/code_base/new_version'
import { Http } from '../../mgrs/http'
import { loadImportMap } from '../../mgrs/import_map'
import { GameResMgr } from '../../mgrs/res_mgr'
import { sdkMgr } from '../../mgrs/sdk_mgr'
import { InitChatDatas } from '../../newReducers/chat_datas'
import { zqx } from '../../zqx'
import { login_sys } from '../login/login_sys'
import { awaited } from './awaited'
import { Entering } from './entering'
import { chooseLanguage, setLanguage } from './language'
import { makeManagers } from './managers'
import './components'
import { askPlatform } from './platform'
import { _httpNotchModel, ScreenFit } from './screen_fit'
import { tellHost } from './tell_host'
import { checkClientVer } from './version'

declare module '../../zqx' {
  interface Managers {
    Game: game
  }
}

declare module '../../newStore' {
  interface DesignEvents {
    /** The first scene after a login stands. */
    LOGIN_INFO: { ended: boolean }
  }
}

const LOGIN_MUSIC = 1100
/** Systems before this main version bear fewer downloads at a time. */
const OLD_ANDROID = 7

/** In a wider page the game ends at its own edges. */
export const layout = (
  <mask cover use={[component(DelayCanTouch), component(Touches)]}>
    <node name="ndMap" cover />
    <node name="ndLogin" cover hidden>
      <prefab is="login_sys" name="login" cover />
    </node>
    <node name="viewLayer" anchor={[0, 1]} left={0} bottom={0} use={component(AudioSource)}>
      <node name="scene_view" anchor={[0, 1]} />
      <node name="ui_view" anchor={[0, 1]} />
      <node name="pop_view" anchor={[0, 1]} />
      <node name="info_view" anchor={[0, 1]} />
      <node name="anim_view" anchor={[0, 1]} />
      <node name="guide_view" anchor={[0, 1]} />
      <node name="maskPreNode" anchor={[0, 1]} hidden use={component(PageWideTouch)} />
      <node name="load_view" anchor={[0, 1]} />
      <node name="click_node" cover use={component(PageWideTouch)}>
        <node name="clickParticle" />
        <node name="dragParticle" />
      </node>
      <Piece name="ndFangChenMiBg" is="mask-bg" cover hidden use={component(ToPageEdges)}>
        <column gap={20} width={600}>
          <Txt as="viewTitle" dark text={['健康游戏忠告', 'Play responsibly', '건전한 게임 이용 안내']} />
          <Txt
            dark
            width={600}
            align="center"
            text={[
              '抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。',
              'Say no to harmful and pirated games. Stay safe and watch out for scams. A little play sharpens the mind, but too much is bad for your health. Manage your time and enjoy a healthy life.',
              '유해 게임과 불법 복제 게임을 멀리하세요. 자신을 보호하고 사기에 주의하세요. 적당한 게임은 두뇌에 좋지만 지나치면 건강을 해칩니다. 시간을 잘 관리하여 건강한 생활을 즐기세요.',
            ]}
          />
        </column>
      </Piece>
    </node>
    <node name="weatherAudio" use={component(AudioSource)} />
    <node name="audioAllNd" />
    <sprite name="ndBeginBg" hidden />
  </mask>
)

/** The top of the game scene: makes the managers, leads the player into the game and back to the login. */
export class game extends Component {
  readonly ndLogin = this.part('ndLogin')
  readonly ndMap = this.part('ndMap')
  readonly jsLogin = this.part('login', login_sys)
  readonly ndShowLimitTxt = this.part('ndFangChenMiBg')
  readonly spBeginBg = this.part('ndBeginBg', Sprite)
  /** The first scene of this login stands. */
  _loadFinish = false

  private readonly viewLayer = this.part('viewLayer')
  private readonly touches = this.node.getComponent(Touches)!
  private readonly kzvDelayCanTouch = this.node.getComponent(DelayCanTouch)!
  private readonly screenFit = new ScreenFit(this.viewLayer)
  private readonly entering = new Entering(this.ndMap)
  /** No role data yet since the start or the last reset. */
  private _firstEnter = true

  // The start

  override onLoad(): void {
    zqx.Game = this
    coverWindow(this.spBeginBg.node, this.node)
    globals.WinSize = stage.window
    globals.MiniGame = host.wx ?? host.qq ?? host.tt ?? host.qg ?? host.uc ?? host.qh
    zqx.Http = Http
    zqx.CountMgr = new FileUsers()
    zqx.ResMgr = new GameResMgr()
    zqx.SdkMgr = sdkMgr
    tellHost('jsLoadFinish')
    loadImportMap()
    this.scheduleOnce(() => host.addPointLog?.(20), 0.1)
    _httpNotchModel((notch) => this._init(notch))
  }

  private _init(notch: boolean): void {
    this.screenFit.start(notch)
    this.hearPage()
    const { system, systemVersion } = engineHost()
    if (system === 'Android' && systemVersion < OLD_ANDROID) assets.maxDownloads = 16
    this.ndLogin.active = true
    makeManagers(this.node)
    this._initLanguage()
    const goOn = () => {
      this._initViews()
      askPlatform(this)
      zqx.Net.registerAllProtoMap()
    }
    if (!host.UIConfig) return goOn()
    const components = loadScript(() => import('./described_components')).catch((error) =>
      console.error('The described views lack some components, whose script could not be loaded', error),
    )
    loadDescribedViews(host.UIConfig, () => components.then(goOn))
  }

  private _initViews(): void {
    zqx.ViewMgr.init(this.viewLayer)
    const store = zqx.NewStore
    store.addStateLister(() => zqx.DataMgr.getDataInst('Bag').initData(), 'MsgBagDataRsp')
    store.addStateLister(() => zqx.DataMgr.getDataInst('Active').updateAct(), 'MsgActListRsp')
    store.addStateLister(() => zqx.DataMgr.getDataInst('Active').updateAct(), 'MsgActListUpdate')
    store.addStateLister(() => {
      if (this._firstEnter) zqx.SdkMgr.reportRoleData()
      this._firstEnter = false
    }, 'MsgRoleDataRsp')
    store.addStateLister((message) => {
      if (message.data?.some(({ name }) => name === 'lv')) zqx.SdkMgr.reportRoleLevelUp()
    }, 'MsgRoleAttrUpdate')
  }

  private hearPage(): void {
    const silent = engineHost().system !== 'iOS' || !!engineHost().bridge
    stage.on('hidden', () => silent && zqx.SoundMgr.setAllMusicMute())
    stage.on('shown', () => {
      if (silent) zqx.SoundMgr.resumeAllMusic()
      // A payment may have been made meanwhile.
      globals.RechargeSuccess = true
    })
  }

  // Into the game

  /** The player can enter, and probably will. */
  prepareEntering(): void {
    this.entering.prepare()
  }

  readonly awaited = awaited

  enterGame(): void {
    this.entering.start()
  }

  loadFinish(): void {
    this._loadFinish = true
    this.entering.arrived()
    if (settings.OpenGuide) {
      zqx.GuideMgr.initMgr()
      zqx.GuideMgr.startGuide()
      zqx.GuideMgr.checkGuideNow()
    }
    zqx.PreStartMgr.startLoadPre()
    this.delayCanTouch(1)
    zqx.ViewMgr.closeUI('loading_login_sys')
    globals.Loading = false
    zqx.NewStore.triggerDesignListener('LOGIN_INFO', { ended: true })
    zqx.SdkMgr.reportLoadingEnd3()
    zqx.SdkMgr.reportCompleteRegister()
  }

  /** The full reset: back to the login, with nothing left of the account. */
  reconnect(): void {
    this.entering.stop()
    this._loadFinish = false
    this._firstEnter = true
    forgetLoginGlobals()
    this.ndLogin.active = true
    zqx.SoundMgr.playMusicList([LOGIN_MUSIC])
    zqx.ViewMgr.closeAllUIContainStatic()
    zqx.ViewMgr.hideAllBroadcast()
    zqx.ViewMgr.hideItemFly()
    zqx.SceneMgr.setMainViewNull()
    zqx.SceneMgr.cleanLastScene()
    zqx.SceneMgr.leaveAllMap()
    zqx.RPMgr.removeAllPointListener()
    zqx.NewStore.resetStore()
    zqx.RPMgr.initRedPointMgr()
    InitChatDatas()
    zqx.GuideMgr.endedGuide()
    zqx.ViewMgr.hideTips()
    zqx.SoundMgr.cleanOldWeather()
    zqx.DataMgr.clear()
    globals.BtnShowState = {}
    forgetLogin()
    this.jsLogin.swithAccount()
    zqx.LoginMgr.clearAll()
    zqx.Net.clearSaveProto()
    zqx.Net.close()
    zqx.LoginMgr.startCheckLogin()
  }

  // The connection

  /** Tells of a lost connection: that the client waits for it, or that it has given up, and maybe why. */
  showReconnect(waiting?: boolean, str?: string): void {
    if (!globals.FirstLogin) zqx.ViewMgr.showConnection({ type: waiting ? 1 : 2, str })
  }

  hideReconnect(): void {
    zqx.ViewMgr.closeUI('login_reconnect_pop')
  }

  readonly checkClientVer = checkClientVer

  // The language

  _initLanguage(): void {
    chooseLanguage()
    this._setLanguage()
  }

  _setLanguage(): void {
    setLanguage()
    this.jsLogin._languageInit()
  }

  switchLanguage(): void {
    this._initLanguage()
    zqx.LoginMgr.requestNoticeList()
  }

  // Touches

  /** Blocks all touches for some frames while the tutorial runs. */
  delayCanTouch(frames = 5): void {
    this.kzvDelayCanTouch.delayTouch(zqx.GuideMgr?._openguide ?? false, frames)
  }
  canTouch(): void {
    this.kzvDelayCanTouch.canTouch()
  }
  /** For a sheet of the host that has lain over the game: the second half of a double tap on it comes to the game. */
  sheetClosed(): void {
    this.touches.rest()
  }
  /** The player has taken over from the client's own play, until the host begins it again. */
  autoRunEnded(): void {
    host.OpenAutoRun = false
  }

  // Parts of the scene

  getDesignResolution(): Readonly<Size> {
    return stage.design
  }
  getAudioBgSource(): AudioSource {
    return this.part('viewLayer', AudioSource)
  }
  getAudioWeatherource(): AudioSource {
    return this.part('weatherAudio', AudioSource)
  }
  getBgAudioNd() {
    return this.part('audioAllNd')
  }
}
