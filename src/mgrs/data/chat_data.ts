import { ChatDatas } from '../../newReducers/chat_datas'
import { zqx } from '../../zqx'

declare module '../data_mgr' {
  interface Models {
    Chat: ChatModel
  }
}

/** The line that greets the player. */
const WELCOME = 1001176

/** Gives out the chat lists, and keeps when the player last sent something. */
class ChatModel {
  private _worldTime = 0
  private _curveTime = 0
  private _privateTime = 0

  constructor() {
    ChatDatas[0]!.unshift({ isSys: true, msg: { txtId: WELCOME } })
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
  getPrivateChatData = (roleId: number) => zqx.NewStore.getData('ChatInfo').privateChat?.[roleId]
}

export const make = () => new ChatModel()
