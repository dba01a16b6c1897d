import { ChatDatas, type ChatEntry } from '../../newReducers/chat_datas'
import { configRow } from '../../tables/config_value'
import { zqx } from '../../zqx'

declare module '../data_mgr' {
  interface Models {
    Chat: ChatModel
  }
}

/** The line that greets the player. */
const WELCOME = 1001176
/** Its first two digits: how many lines the chat window keeps. */
const LINES_KEPT = 10205

/** The list of the world's talk and the notices. */
export const WORLD_LIST = 7

/** Gives out the chat lists, and keeps when the player last sent something. */
class ChatModel {
  private _worldTime = 0
  private _curveTime = 0
  private _privateTime = 0
  private readonly greeting: ChatEntry = { isSys: true, msg: { txtId: WELCOME } }

  constructor() {
    ChatDatas[0]!.unshift(this.greeting)
  }

  setWorldTime() {
    this._worldTime = zqx.CodeBase.getServTime()
  }
  getWorldTime = () => this._worldTime

  /** The guild's channel. */
  setCurveTime() {
    this._curveTime = zqx.CodeBase.getServTime()
  }
  getCurveTime = () => this._curveTime

  setPrivateTime() {
    this._privateTime = zqx.CodeBase.getServTime()
  }
  getPrivateTime = () => this._privateTime

  getChatData = (list: number) => ChatDatas[list] ?? []
  /** A list as the player reads it now; beside its first line only the latest are kept. */
  readChat(list: number): ChatEntry[] {
    const lines = this.getChatData(list)
    if (list === WORLD_LIST && !lines.length && ChatDatas[0]!.length) lines.push(this.greeting)
    const kept = Number(String(configRow(LINES_KEPT)?.content ?? '').slice(0, 2))
    if (kept) lines.splice(1, Math.max(0, lines.length - kept))
    for (const line of lines) line.read = true
    return lines
  }
  hasUnread = (list: number) => this.getChatData(list).some(({ read }) => !read)

  getPrivateChatData = (roleId: number) => zqx.NewStore.getData('ChatInfo').privateChat?.[roleId]
  /** The same as the player reads it now. */
  readPrivateChat(roleId: number) {
    zqx.NewStore.note('ChatInfo', ({ privateChat }) => {
      for (const message of privateChat?.[roleId] ?? []) message.read = true
    })
    return this.getPrivateChatData(roleId) ?? []
  }
}

export const make = () => new ChatModel()
