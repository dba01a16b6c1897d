import { component, instantiate, Label, Sprite, Transition } from '#engine'
import { host, settings } from '../../config'
import { Button } from '../../core/component/button'
import { ClearOfBars } from '../../core/component/page_edges'
import { Btn, Piece, pressable, RoundBtn, Txt } from '../../core/kit'
import { globals } from '../../global'
import { labelled, spoken, tell } from '../../mgrs/code_base/say'
import type { Association, Server } from '../../mgrs/login_mgr/navigation'
import type { Agreement, NativeAgreement } from '../../mgrs/sdk_mgr/agreement'
import { loadSkin, skinAtlas } from '../../skin/atlas'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { whenTextsAreThere } from './early_texts'
import { fireflies } from './fireflies'
import { login_chosen_unit } from './login_chosen_unit'
import { login_strbtn_unit, type StrBtnData } from './login_strbtn_unit'
import { login_toggle_unit } from './login_toggle_unit'
import { breathe, hover } from './motion'
import { PlatformPictures } from './platform_pictures'
import { VersionTaps } from './version_taps'

export const layout = (
  <node cover needs={['login_strbtn_unit']} use={{ type: 'mask' }}>
    <node name="ndScenery" cover>
      <sprite name="bgBigImgSp" />
      <particles effect={fireflies} y={-60} />
    </node>
    <node cover use={component(ClearOfBars)}>
      <node name="ndLogo" centerX={0} top={270}>
        <sprite name="bgLogo" />
      </node>

      <Txt
        name="txtVersions"
        as="version"
        dark
        centerX={0}
        top={0}
        width={320}
        height={96}
        align="center"
        valign="center"
        use={[component(VersionTaps), { type: 'button', transition: Transition.none }]}
      />
      <node
        name="ndBtnAgreement"
        left={12}
        top={12}
        width={88}
        height={88}
        hidden
        use={pressable('didClickAgreement')}
      >
        <Piece is="cell-2" width={76} height={76}>
          <Txt name="txtAge" as="number" dark />
        </Piece>
      </node>
      <column right={12} top={432} gap={12}>
        <RoundBtn
          name="ndGongGaoBtn"
          icon="icon-quest"
          text={['公告', 'News', '공지']}
          click="didClickShowGongG"
          hidden
        />
        <RoundBtn
          name="ndRelogin"
          icon="icon-friends"
          text={['换账号', 'Account', '계정']}
          click="clickSwitch"
          hidden
        />
        <RoundBtn
          name="ndSupport"
          icon="icon-chat"
          text={['客服', 'Support', '고객센터']}
          click="didClickSupport"
          hidden
        />
      </column>

      <column centerX={0} bottom={12} gap={-10}>
        <Btn name="ndNewSelectServer" as="small" label="newSerName" click="didClickNewSevet" hidden />
        <prefab is="login_chosen_unit" name="ndServer" hidden />
        <Txt
          name="txtAccount"
          as="note"
          role="stressed"
          dark
          width={480}
          height={56}
          align="center"
          valign="center"
          overflow="shrink"
          hidden
        />
        <Btn
          name="ndLoginBtn"
          text={['进入游戏', 'Enter', '게임 시작']}
          as="wide"
          kind="gold"
          width={480}
          click="didClickCloseBtn"
          hidden
        />
        <prefab is="login_toggle_unit" name="ndAgreement" hidden />
        <row name="ndBtns" gap={12} />
        <Txt name="txtPlateTips" as="version" role="note" dark lineHeight={46} />
      </column>
    </node>
  </node>
)

const LOGIN_MUSIC = 1100
const LONGEST_NAME = 37039
/** Seconds between two looks at what the login waits for, and looks until the player hears of it. */
const [LOOK, PATIENCE] = [5, 8]

/** The first screen: from the account over the choice of a server into the game. */
export class login_sys extends view_base {
  static readonly LoginState = {
    DEFAULT: 0,
    /** Waits for a chosen server. */
    CHECK_SEVER: 1,
    /** Follows the choice. */
    CHECK_SELECT: 2,
  } as const

  readonly atlas = skinAtlas
  readonly ndBtnAgreement = this.part('ndBtnAgreement')
  private readonly server = this.part('ndServer', login_chosen_unit)
  private readonly ndLoginBtn = this.part('ndLoginBtn')
  private readonly ndGongGaoBtn = this.part('ndGongGaoBtn')
  private readonly agreement = this.part('ndAgreement', login_toggle_unit)
  private readonly txtPlateTips = this.part('txtPlateTips', Label)
  private readonly pictures = new PlatformPictures(
    this,
    this.part('bgLogo', Sprite),
    this.part('bgBigImgSp', Sprite),
    'login',
  )

  private state: number = login_sys.LoginState.DEFAULT
  private language = globals.LanguageIndex
  private textsReady = false
  private started = false
  /** Looks at a login that nobody has answered. */
  private waited = 0

  // The start

  override initWidget(): void {
    this.shown('ndRelogin', !!settings.SwitchAccount)
    this.shown('ndSupport', !!host.support)
    this.part('ndLogo').runAction(hover(12, 2.6))
    this.part('ndScenery').runAction(breathe(1.03, 9))
    this.schedule(this.lookForAnswers, LOOK)
    whenTextsAreThere(this, () => {
      zqx.CodeBase.loadErrCnData()
      globals.RoleNameLength.MAX = Number(zqx.CodeBase.getErrTxt(LONGEST_NAME)) || globals.RoleNameLength.MAX
      zqx.SoundMgr.playMusicByPath(LOGIN_MUSIC)
      this.textsReady = true
    })
  }

  override start(): void {
    this.showPictures()
  }

  override onDisable(): void {
    super.onDisable()
    this.pictures.rest()
  }

  override update(): void {
    if (!globals.GameInit || !this.textsReady) return
    if (!this.started) this.startLogin()
    this.followChoice()
  }

  /** Several questions in a row may stay without an answer, each for long. */
  private readonly lookForAnswers = (): void => {
    const { LoginMgr, SdkMgr, ViewMgr } = zqx
    const asks = !globals.GameInit || SdkMgr.awaitsAgreement() || !!LoginMgr.account
    const waits = asks && !LoginMgr.selectServer && !ViewMgr.getShowUINum('common_alert6_pop')
    const told = this.waited >= PATIENCE
    this.waited = waits ? this.waited + 1 : 0
    if (this.waited === PATIENCE) LoginMgr.showNetworkAlert()
    else if (told && !waits) LoginMgr.hideNetworkAlert()
  }

  private startLogin(): void {
    this.started = true
    this.txtPlateTips.node.active = settings.PlateTipsOpen
    this.showPictures()
    this.state = login_sys.LoginState.CHECK_SEVER
    zqx.SdkMgr.reportLoader()
    zqx.LoginMgr.startCheckLogin()
  }

  private showPictures(): void {
    this.pictures.show(() => {
      if (settings.WaitLoadFinish) globalThis.dispatchEvent?.(new Event('LoadBGFinished'))
    })
  }

  /** The player's language is another one. */
  _languageInit(): void {
    this.showPictures()
    this.server.forget()
    this.nameStranger()
    if (this.language !== globals.LanguageIndex) zqx.SdkMgr.renewAgreement()
    this.language = globals.LanguageIndex
    // Captions are written when they appear.
    this.node.active = false
    this.node.active = true
  }

  // The server

  /** The server changes by itself, in the list of servers, and with its state. */
  private followChoice(): void {
    const { selectServer, noteShow } = zqx.LoginMgr
    if (!selectServer) return
    if (this.state === login_sys.LoginState.CHECK_SEVER) {
      // It may come with a box that has to be ticked first.
      if (zqx.LoginMgr.entersUnasked && zqx.SdkMgr.awaitsAgreement()) return
      this.state = login_sys.LoginState.CHECK_SELECT
      this.offer(selectServer)
    } else if (this.state === login_sys.LoginState.CHECK_SELECT) {
      this.server.setSeverInfo(selectServer)
      // The notices may come later than the servers.
      if (noteShow) this.ndGongGaoBtn.active = true
    }
  }

  private offer(server: Server): void {
    // While the player chooses, comes what the game shows.
    void loadSkin()
    const { LoginMgr } = zqx
    if (LoginMgr.entersUnasked) {
      LoginMgr.firstEnterGame = true
      if (this.didClickCloseBtn()) return
    }
    this.letChoose(server)
  }

  private letChoose(server: Server): void {
    const { LoginMgr } = zqx
    this.server.setSeverInfo(server)
    this.setNewServerInfo(LoginMgr._selectNewServer())
    this.showEnterBtn()
    this.nameStranger()
    zqx.Game.prepareEntering()
    zqx.ViewMgr.closeUI('sdk_login_pop')
    if (LoginMgr.noteShow && settings.NoticeAuToOpen) this.didClickShowGongG()
    this.showSelectServer()
    LoginMgr.requestPlateNumber((text) => {
      this.txtPlateTips.string = text
    })
    LoginMgr.requestaAssociation(inviteToCommunity)
  }

  setNewServerInfo(server?: Server): void {
    this.write('newSerName', server?.name)
  }

  /** Whoever follows a link into another account has to see whose it is. */
  private nameStranger(): void {
    const { isStranger, account } = zqx.LoginMgr
    this.shown('txtAccount', isStranger)
    if (isStranger) this.write('txtAccount', labelled(spoken(['账号', 'Account', '계정']), account!))
  }

  showSelectServer(): void {
    this.server.node.active = true
  }
  showEnterBtn(): void {
    this.ndLoginBtn.active = true
  }

  /** Back to where no server is chosen. */
  swithAccount(): void {
    this.server.node.active = false
    this.ndLoginBtn.active = false
    this.ndGongGaoBtn.active = false
    this.state = login_sys.LoginState.CHECK_SEVER
  }

  /** The way into the game has ended early. */
  backToSelect(): void {
    this.state = login_sys.LoginState.CHECK_SELECT
    // However soon the next tap comes, it is a new attempt.
    this.part('ndLoginBtn', Button).setCanClick()
    // Who was asked nothing has seen no choice yet.
    const { selectServer } = zqx.LoginMgr
    if (selectServer && !this.ndLoginBtn.active) this.letChoose(selectServer)
  }

  // Buttons

  /** Enters the game; false when that is not possible now. */
  didClickCloseBtn(): boolean {
    const { reminder } = this.agreement
    if (reminder !== undefined) {
      tell(reminder)
      return false
    }
    if (!zqx.LoginMgr.enterGame()) return false
    this.state = login_sys.LoginState.DEFAULT
    const shown = () => {
      console.log('打开进度条界面')
      zqx.SdkMgr.wxReportPerformance(1009)
    }
    zqx.ViewMgr.showUI('loading_login_sys', shown, 999, undefined, false, true)
    return true
  }

  didClickShowGongG(_event?: unknown, list = zqx.LoginMgr.noticeList): void {
    if (!list) return
    this.ndGongGaoBtn.active = true
    zqx.ViewMgr.showUI('login_GongG_pop', null, 0, list)
  }

  didClickNewSevet(): void {
    zqx.LoginMgr.setSelectServer(zqx.LoginMgr._selectNewServer())
  }

  clickSwitch(): void {
    zqx.SdkMgr.switchAccount()
  }

  didClickSupport(): void {
    host.support?.()
  }

  // The agreement, by the host

  setNdAgreement(json: NativeAgreement): void {
    this.agreement.showNative(json)
  }

  setAgreementToggle(json: Agreement): void {
    zqx.LoginMgr.togJson = json
    this.agreement.showWeb(json)
  }

  setAgeTips(open: string): void {
    this.write('txtAge', `${open}+`)
  }

  didClickAgreement(): void {
    const { AgreementJson: json } = globals
    if (!json) return
    const page = settings.OpenNativeAgreement && 'agetips' in json && json.agetips?.call
    if (page && zqx.SdkMgr.callNativeMethod({ funcName: page, retType: 'bool' })) return
    const notice = Array.isArray(json.notice) ? {} : json.notice
    zqx.ViewMgr.showUI('login_agreement_sys', null, 0, { type: 2, notice })
  }

  removeStrBtns(): void {
    for (const button of [...this.part('ndBtns').children]) button.destroy()
  }

  addStrBtn(data?: StrBtnData): void {
    if (!data) return
    const button = instantiate('login_strbtn_unit')
    button.getComponent(login_strbtn_unit)!.initData(data)
    this.part('ndBtns').addChild(button)
  }
}

/** Asks whether the player wants to see the community's page. */
function inviteToCommunity({ result, data }: Association): void {
  if (!result || !data) return
  zqx.ViewMgr.showAlert({
    title: data.title,
    describe: data.content,
    sureText: zqx.CodeBase.getErrTxt(37075),
    cancelText: zqx.CodeBase.getErrTxt(37076),
    showCloseBtn: false,
    load: true,
    sureCallback: () => zqx.SdkMgr.openUrl({ url: data.url }),
  })
}
