import type { HostGame } from './config'
import type { Agreement, NativeAgreement } from './mgrs/sdk_mgr/agreement'
import type { Request } from './newStore'

export { CfgColor, QualityColor } from './global/colors'
export { completeGlobalTables } from './global/complete'
export { ConsumeId, DIAMONDS, MoneyId, MoneyTypeName } from './global/currencies'
export { type Lang, lang } from './global/lang'
export { LitSceneJs, SceneJs, SceneKind, type SceneLook, SceneView } from './global/scene_groups'
export { FIRST_FIELD, HOME_SCENE } from './global/scenes'
export { BaseUiData, TAB_HOST, type TabSet } from './global/tab_sets'
export { TaskViewNum, type WayCondition, type WayEntry } from './global/ways'
export { BattleTag } from './protocol/battle_tags'

/** What the real-name registration allows a minor; times in seconds. */
export interface GameLimit {
  /** Age band, 0 to 3. */
  Age: number
  RealName: boolean
  OncePay: number
  MonthPay: number
  /** Paid so far this month. */
  AllPay: number
  /** Play time left today. */
  GameTime: number
  /** Hours of play allowed a day. */
  TimeLength: number
  /** Seconds of the day between which playing is allowed. */
  TimeLimit: { start: number; ended: number }
}

/** What belongs to one login, as it begins. */
const freshLogin = () => ({
  /** The account was logged in elsewhere. */
  IsOtherLogin: false,
  IsNewRole: false,
  /** No login answer since start or reset. */
  FirstLogin: true,
  IsShowLogin: false,
  IsShowSdkLogin: false,
  /** The first scene of a login comes without the map's loading view. */
  firstloading: true,
  gameSceneInit: false,
  /** A battle was asked for, and its view is not open yet. */
  reqBatUI: false,
  /** The view of a battle is on its way. */
  showNowBatUI: false,
  /** A draw is asked for, or shows what it has brought: other news would give that away. */
  unwrapping: false,
  /** Function buttons whose data requests have been sent. */
  reqProtoIds: {} as Record<number, boolean>,
  /** Buttons that wear a mark at each login, until they are tapped. */
  LoginRedBtnIds: { 1021: true, 1067: true } as Record<number, boolean>,
  /** No recharge reminder again today. */
  FirstOpenChangeName: false,
  /** The next head list marks new heads. */
  HeadPointNew: false,
  /** The automatic pop-ups have had the login reward, the festival's, the discount. */
  openRewardPop: false,
  openFlowerPop: false,
  openDiscountPop: false,
  /** Partner of the last private message sent. */
  lastPMRoleId: null as number | null,
  /** The chat channel shown. */
  nowChannel: 0,
  /** The player's account is being deleted. */
  DeleteNow: false,
})

/** The values that the whole client shares and changes while it runs. */
export const globals = {
  ...freshLogin(),

  // Login
  RoleId: null as number | null,
  Account: null as string | null,
  ServerId: null as number | null,
  /** The chosen server's displayed number. */
  ServId: null as number | null,
  ServerName: null as string | null,
  /** The first creature that was chosen in this run, 1 to 3. */
  selectId: undefined as number | undefined,
  GameLimit: null as GameLimit | null,
  /** The player has accepted the agreement, or need not. */
  IsAgreement: false,
  /** The agreement has been asked for. */
  IsShowAgreement: false,
  AgreementJson: undefined as Agreement | NativeAgreement | undefined,
  /** The box beside the agreement line is ticked. */
  AgreementChecked: false,
  /** Away for so long that the newest server is offered. */
  SpeclServer: false,

  // Start-up and loading
  /** The mini-game container's object. */
  MiniGame: undefined as HostGame | undefined,
  /** The start-up notice is over. */
  GameInit: false,
  Loading: false,
  FirstLoadEnd: false,
  /** Duels here: 1 may be accepted, 2 are refused, 0 there are none. */
  checkType: 0,
  /** All data tables are loaded. */
  finishInitConfig: false,
  /** File name to JSON value, from the asset import map. */
  ImportConfigs: undefined as Record<string, unknown> | undefined,

  // Language: 0 Chinese, 1 English, 2 Korean
  LanguageIndex: 0 as 0 | 1 | 2,
  ResNetPath: 'art/',
  /** For debugging: seconds that the guild race's shield lasts, in place of the table's. */
  FMTTIME: 0,

  // Screen
  WinSize: { width: 0, height: 0 },
  ViewScaleSmall: 1,
  /** What notches and bars take of the page above and below the views, in the views' units. */
  ViewBars: { above: 0, below: 0 },
  ViewLayPos: undefined as { x: number; y: number } | undefined,
  IsWxGame: false,
  IosWxGame: false,
  /** What an app says of its screen: the notch and the inset below, in pixels. */
  isNotch: false,
  barHeight: 0,
  botHeight: 0,
  HideRecBtn: false,
  /** No touch reaches the game. */
  StopTouch: false,
  /** Whom a battle is against, and the views that stay when the connection fails in one. */
  TargetID: undefined as number | undefined,
  BattleEndNotClose: [] as string[],

  // Clocks and cool-downs, in seconds
  TimeGames: 0,
  /** Since the last touch. */
  OptionTime: undefined as number | undefined,
  BtnToCd: undefined as number | undefined,
  FriendCd: undefined as number | undefined,
  CilckBox: undefined as number | undefined,
  WorldBossOnTime: false,
  /** The free draw has come during this run. */
  FreeDraw: false,
  /** The role record is worth asking for again. */
  RechargeSuccess: false,

  // Battles
  /** A battle's result was asked for and has not come. */
  ReqResult: false,
  /** The type of the battle whose result came last. */
  passType: 0,
  /** The stages are challenged automatically. */
  isAutomatic: false,
  /** The game runs by itself. */
  AutoRuning: false,

  // Main screen
  /** Requests of the activities, held back until their configuration has come. */
  ActProtoDatas: [] as Request[],
  BtnShowState: {} as Record<number, boolean>,
  /** Buttons that wear a mark until they are tapped, today and for this role. */
  FirstRedBtnIds: {} as Record<number, boolean>,

  // Views
  /** The touch mask is up. */
  SHOWMASK: false,
  /** Something is loading. */
  SHOWLOADCIRCLE: false,
  RoleNameLength: { MIN: 2, MAX: 7 },
}

/** For the full reset. */
export const forgetLoginGlobals = () => Object.assign(globals, freshLogin())

/** Player settings by id: 10 all sound off, 11 music, 12 its volume, 13 effects, 15 their volume, 16 direction pad. */
export const defaultSettings = { 1: 1, 10: 0, 11: 1, 12: 100, 13: 1, 14: 0, 15: 100, 16: 0 }
/** As the server has told them. */
export const Setting: Record<number, number> = { ...defaultSettings }

/** Suffixes of text columns by `LanguageIndex`. */
export const allLanguagePath = ['', '_en', '_kr'] as const

/** Size of a map tile in pixels. */
export const ZQX_GRID = 16

/** Chat channels that the broadcast bar shows. */
export const NoticeChannels = [3, 5]

/** The parts of the main screen. */
export const MainJSType = { Top: 'main_top_sys', Btn: 'main_sceneBtn_sys', Bot: 'main_bottom_sys' } as const

/** The main screen's helpers: the event hub and the watcher for new functions. */
export const NewMgrNode = [{ JsName: 'eventfunc' }, { JsName: 'newfunc' }] as const

/** Angle in the name of an animation clip, by direction. */
export const EnumDirection = ['0', '45', '90', '135', '180', '225', '270', '315'] as const
/** A follower's facing, by direction. */
export const FollowDirection = [4, 3, 3, 3, 1, 2, 2, 2] as const
export const AnimaType = { NORMAL: 1, SKILL: 2, DIE: 3, ATTACK: 4, LOOP: 5, BEATTACK: 6 } as const

export const dayToSec = (days: number) => days * 86400
export const secToDay = (seconds: number) => seconds / 86400
