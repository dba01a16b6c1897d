import { settings } from '../../config'
import { globals } from '../../global'
import { type Association, askNavigation, type Notice, platform } from './navigation'
import { requestRealNameRegister } from './real_name'

type Told<Value> = ((value: Value) => void) | undefined

/** The text of a notice, alone or in a list of one. */
export type NoticeAnswer = { notice?: string } | { notice?: string }[]

const source = () => ({ subplat: settings.ChannelId, platform: platform() })

/** What the login screen and the profile ask the navigation service besides the login itself. */
export class SideRequests {
  account: string | undefined
  noticeList: Notice[] | '' = ''
  /** The list has a notice that is shown by itself. */
  noteShow = false
  /** The last text that was asked for without a callback. */
  notice = ''

  /** By language. */
  private readonly plateNumbers: Record<number, string> = {}
  private community = ''
  private boundPlatforms: unknown

  /** The publication number. */
  requestPlateNumber(callback?: Told<string>): void {
    const language = globals.LanguageIndex
    const known = this.plateNumbers[language]
    if (known) return callback?.(known)
    askNavigation<{ result: boolean; data: { platenumber?: string } }>('Notice', 'getPlateNumber', source(), {
      succ: ({ result, data }) => {
        const text = (result && data?.platenumber) || ''
        this.plateNumbers[language] = text
        callback?.(text)
      },
      fail: () => callback?.(''),
    })
  }

  requestNoticeList(callback?: Told<Notice[] | ''>): void {
    const fields = { ...source(), language: globals.LanguageIndex + 1 }
    askNavigation<{ data: Notice[] }>('Notice', 'getNoticeList', fields, {
      retry: 5,
      succ: ({ data }) => {
        // Some services send numbers as texts.
        this.noticeList = Array.isArray(data) ? data.map((one) => ({ ...one, type: Number(one.type) })) : ''
        this.noteShow = !!this.noticeList && this.noticeList.some(({ type }) => type !== 4)
        callback?.(this.noticeList)
      },
      fail: () => callback?.(''),
    })
  }

  requestWelcome(callback?: Told<string>): void {
    if (settings.WelcomeStr) return callback?.(settings.WelcomeStr)
    askNavigation<{ result: boolean; data: { welcomespeech?: string } }>(
      'Notice',
      'getWelcomeSpeech',
      source(),
      {
        succ: ({ result, data }) => {
          settings.WelcomeStr = (result && data?.welcomespeech) || ''
          callback?.(settings.WelcomeStr)
        },
        fail: () => callback?.(''),
      },
    )
  }

  /** The players' group in the messenger. */
  requestQQ(callback?: Told<string>): void {
    if (this.community) return callback?.(this.community)
    const fields = { ...source(), id: settings.cpchannelid }
    askNavigation<{ data: string }>('Notice', 'getgameqq', fields, {
      succ: ({ data }) => {
        this.community = data || ''
        callback?.(this.community)
      },
      fail: () => callback?.(''),
    })
  }

  /** The platforms to which the account is bound. */
  requestBind(callback?: Told<unknown>): void {
    askNavigation<{ data: unknown }>(
      'Game',
      'getGameAccountPlatformInfo',
      { uid: this.account },
      {
        succ: ({ data }) => {
          this.boundPlatforms = data
          console.log('绑定结果', this.boundPlatforms)
          callback?.(data)
        },
        fail: () => callback?.(''),
      },
    )
  }

  requestNotice(id?: number, callback?: Told<NoticeAnswer | ''>): void {
    askNavigation<NoticeAnswer>(
      'Notice',
      'GetNotice',
      { ...source(), id },
      {
        succ: (answer) => {
          if (callback) return callback(answer as NoticeAnswer)
          this.notice = (Array.isArray(answer) ? answer[0] : answer)?.notice ?? ''
          console.log('公告: ', this.notice)
        },
        fail: () => callback?.(''),
      },
    )
  }

  /** An invitation to the players' community. */
  requestaAssociation(callback: Told<Association> = (answer) => console.log('社群: ', answer)): void {
    const fields = { uid: this.account, gid: settings.Gid, platform: platform() }
    askNavigation<Association>('Notice', 'zuvoAssociationInfo', fields, { succ: callback })
  }

  /** What the platform wants of the start; calls back once, with the answer or with why there is none. */
  requestConfig(callback: (answer: unknown) => void): void {
    askNavigation(
      'Notice',
      'minigameparameter',
      { gid: settings.Gid },
      { retry: 5, succ: callback, fail: callback },
    )
  }

  readonly requestRealNameRegister = requestRealNameRegister
}
