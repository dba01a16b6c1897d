import { completeUIConfig, type UIConfig } from './config/ui_config'
import type { Managers } from './zqx'

/** What the host page or app may set before the client starts. */
export interface HostSettings {
  // Servers, versions and files
  SERURL?: string
  RESURL?: string
  RVER?: string
  WEBURL?: string
  CVER?: string
  COMURL?: string
  COMVER?: string
  /** Folder of "importjson.json" on web pages. */
  IM_Path?: string
  /** Where the local path of a native copy starts in a resource address. */
  RES_DIR?: string
  WSS?: boolean
  /** Server time zone in hours. */
  TimeZone?: number

  /** The first scene; "init" shows the platform's logo in front of the game. */
  LaunchScene?: string

  // Platform
  PLANTFORM?: string
  ChannelId?: string
  Gid?: string
  cpchannelid?: string
  TestVer?: string
  SdkPlatform?: string
  /** Suffix of the art folder. */
  ResType?: string

  // Features
  LOCAL_DEBUG?: boolean
  OpenGuide?: boolean
  SwitchAccount?: boolean
  ShowAllBtn?: boolean
  /** Function buttons that are unlocked from the start. */
  OpenBtnId?: number[]
  CloseAgreement?: boolean
  CloseCheckComments?: boolean
  NotLimitEnter?: boolean
  EnterNewServer?: boolean
  OPEN_GM?: boolean
  SaveAccount?: boolean
  OpenRealName?: boolean
  OpenNativeAgreement?: boolean
  /** Days since the last logout after which the newest server is preselected. */
  PlayerLoginTimeout?: number
  NewServerRole?: boolean
  HideLoginProgress?: boolean
  /** The page's window hears the event "LoadBGFinished" when the login screen has its pictures. */
  WaitLoadFinish?: boolean
  RechargeClose?: boolean
  RechargeCloseTips?: string
  SdkPayTest?: boolean
  showRechageBtn?: boolean
  IosWxGame?: boolean
  isCancelScroll?: boolean
  OpenAutoRun?: boolean
  HideBindPoint?: boolean
  HideExchange?: boolean
  ShowDeleteBtn?: boolean
  NetProtoLogOnOff?: boolean
  /** Every card of the pair game shows the number of its pair. */
  PAGODA_SHOW_ID?: boolean

  // Pictures and texts; the platform configuration may replace them
  PlatImgType?: number
  PlatBgImgType?: number
  LoadingBgType?: number
  showBeginBg?: number
  CloseWordReplace?: boolean
  RealNameTips?: Record<number, string>
  StrSure?: string
}

/** Objects and functions that the host page may offer. */
export interface HostPage extends HostSettings {
  wx?: HostGame
  qq?: HostGame
  tt?: HostGame
  qg?: HostGame
  uc?: HostGame
  qh?: HostGame
  UIConfig?: UIConfig
  /** The client gives it to a host with `UIConfig`, which asks for its views there. */
  zqx?: Managers
  XqvConfig?: { REMOTE_GAME_VER?: string }
  ZipHelper?: { download(name: string, done: (archive: HostArchive) => void): void }
  /** Remote server addresses by key. */
  wxDownloader?: Record<string, string | undefined>
  QuickSDK?: { getExtendsVal(key: string, done: (answer?: { screenType?: string } | null) => void): void }
  gparam?: { platform?: string }
  jsLoadFinish?(): void
  viewLoadFinish?(): void
  addPointLog?(point: number): void
  /** The host may set it while something is bought in the diamond shop, which takes it back. */
  BuyShopItem?: boolean
  /** A console command of the development build: opens the guide on one step. */
  testguidestep?(stepId?: number): void
  /** The native host's way to hand over its configuration. */
  NativeCfgCall?(config: string): void
}

export interface HostArchive {
  file(name: string): { asText(): string } | null
}

/** The object of a mini-game container. */
export interface HostGame {
  getSystemInfoSync?(): HostSystem | string
  getMenuButtonBoundingClientRect?(): { top: number }
}

export interface HostSystem {
  model?: string
  windowHeight?: number
  statusBarHeight?: number
  safeArea?: { top: number; height: number }
}

/** The settings the client works with. */
export interface Settings extends HostSettings {
  /** The navigation service. */
  HOST: string
  /** Art, prefabs, animations and sounds. */
  RES_SERVER: string
  /** The small archives. */
  WEB_SERVER?: string
  /** The data-table archives. */
  COM_SERVER?: string
  PlateTipsOpen: boolean
  NoticeAuToOpen: boolean
  OpenLoginBtn: boolean
  /** Seconds the anti-addiction notice stays up. */
  showFangChenMi: number
  /** Seconds of the splash scene. */
  initSceneTime: number
  WelcomeStr: string
  /** Resource folder of native hosts. */
  NativeResDir: string
}

const common = {
  PlateTipsOpen: true,
  NoticeAuToOpen: true,
  OpenLoginBtn: true,
  showFangChenMi: 0,
  initSceneTime: 1,
  WelcomeStr: '',
  NativeResDir: 'GameRes',
}

/** The development servers answer on the page's own address. */
const developmentSettings = (origin: string, { TimeZone = 8 }: HostSettings) => ({
  HOST: `${origin}/api/Navigation/index/`,
  RES_SERVER: `${origin}/resources/zuvo/`,
  ChannelId: '',
  PLANTFORM: 'zuvo',
  Gid: '113',
  TimeZone,
  PlatImgType: 1,
  PlatBgImgType: 1,
  LoadingBgType: 1,
  showBeginBg: 1,
  OPEN_GM: true,
  SwitchAccount: true,
  ShowAllBtn: true,
  CloseAgreement: true,
  CloseCheckComments: true,
  NotLimitEnter: true,
  EnterNewServer: false,
})

function productionSettings({
  SERURL = '',
  RESURL = '',
  RVER = '',
  WEBURL,
  CVER,
  COMURL,
  COMVER,
}: HostSettings) {
  return {
    HOST: SERURL,
    RES_SERVER: `${RESURL}${RVER}/`,
    WEB_SERVER: `${WEBURL || RESURL}${CVER || RVER}/`,
    COM_SERVER: `${COMURL || RESURL}${COMVER || CVER || RVER}/`,
    OpenGuide: true,
  }
}

/** Reading falls through to what the host has set; writing leaves the host's values alone. */
export function makeSettings(host: HostSettings, origin = ''): Settings {
  const own = host.LOCAL_DEBUG ? developmentSettings(origin, host) : productionSettings(host)
  return Object.assign(Object.create(host), common, own)
}

const NEEDED = ['SERURL', 'RESURL', 'RVER'] as const

/** What the host has to set and has not. */
export const missingSettings = (host: HostSettings): string[] =>
  host.LOCAL_DEBUG ? [] : NEEDED.filter((name) => !host[name])

export const host = globalThis as HostPage
export const settings = makeSettings(host, globalThis.location?.origin)

if (settings.LOCAL_DEBUG) {
  import('./config/console_commands').then(({ consoleCommands }) => Object.assign(host, consoleCommands))
  if (host.UIConfig) completeUIConfig(host.UIConfig, globalThis.location.href)
}
