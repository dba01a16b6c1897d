import { realNameTips, sureTexts } from './real_name_tips'

/** Text ids of table `i18n` by the name under which the client reads them. */
export const i18nTexts = {
  TourCheerTxt: [1001653, 1001654],
  NoEquipment: 1001652,
  SellItem: 1001648,
  UseItem: 1001649,
  ReadyMaster: 1001647,
  TimeCount: 1001646,
  ruleTitle: 1001676,
  OffLine: 1001675,
  OnLine: 1001674,
  TANHEIN: 1001672,
  TANHE: 1001671,
  BTNNAMEUP: 1001670,
  UPNOW: 1001669,
  Big: 1001668,
  ClickOver: 1001667,
  ActEnd: 1001666,
  StateName: [1001663, 1001664, 1001665],
  PosName: [1001659, 1001660, 1001661, 1001662],
  VoiceClose: 1001658,
  VoiceOpen: 1001657,
  TipsTitle: 1001017,
  LevelCN: 1001655,
  Level: 1001695,
  Grade: 1001694,
  NotHave: 1002819,
  NotOnTheList: 1001692,
  Me: 1001677,
  Second: 1002082,
  Minute: 1002083,
  Day: 1002084,
  YEARS: 1002085,
  MONTH: 1002086,
  DAY: 1002087,
  Dot: 1001684,
  HOUR: 1002088,
  MINUTE: 1002089,
  TimeHour: 1002090,
  TongQian: 1001688,
  Thousand: 1001146,
  Million: 1001145,
  Billion: 1001144,
  TxtGet: 1002102,
  TxtOpen: 1002087,
  TxtNotOpen: 1002088,
  ContinueCard: 1002089,
  TxtNotData: 1002091,
  MoneySign: 1001194,
  DateDay: 1001149,
} as const

/** The same for table `err`, which is there before the login. */
export const errTexts = {
  HaveNameAdd: 37024,
  AtLeastTwo: 37025,
  AtLeastThree: 37026,
  IncludeSpe: 37027,
  HaveExitName: 37028,
  IllegalName: 37029,
  PleaseName: 37030,
  TxtWenXinTips: 37031,
  TxtTongYi: 37032,
  WeiHu: 37041,
  WillStart: 37042,
  OpenService: 37043,
  MONTH1: 37058,
  DAY1: 37059,
} as const

/** In the tables the ids of these names hold parts of dates. */
export const ownTexts = {
  TxtTheMax: ['已达到最大数量', 'You’ve reached the maximum', '최대 수량입니다'],
  TxtTheMin: ['已达到最小数量', 'You’ve reached the minimum', '최소 수량입니다'],
  TxtNetErrorTips: [
    '网络连接已断开，请稍后再试',
    'There’s no connection. Please try again in a moment',
    '연결이 끊겼습니다. 잠시 후 다시 시도해 주세요',
  ],
} as const

type TextIds = typeof i18nTexts & typeof errTexts

/** Fixed texts and attribute names in the player's language; `lang_cn` fills them. */
export type Lang = {
  -readonly [name in keyof TextIds]: TextIds[name] extends number ? string : string[]
} & Record<keyof typeof ownTexts, string> & {
    /** Attribute id to its name, its percent form, and the battle buff words by serial. */
    EquipMentType: Record<number, string>
    EquipMentPerType: Record<number, string>
    BatBuffName: Record<number, string>
    /** Notices of the minors' limits, and the name of their confirm button. */
    RealNameTips: Record<number, string>
    StrSure: string
  }

const noTexts = Object.fromEntries(
  Object.entries({ ...i18nTexts, ...errTexts }).map(([name, id]) => [name, typeof id === 'number' ? '' : []]),
)

export const lang = {
  ...noTexts,
  TxtTheMax: '',
  TxtTheMin: '',
  TxtNetErrorTips: '',
  EquipMentType: {},
  EquipMentPerType: {},
  BatBuffName: {},
  RealNameTips: realNameTips[0],
  StrSure: sureTexts[0],
} as unknown as Lang
