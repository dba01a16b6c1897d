import { zqx } from '../../zqx'

/** Seconds between two lines of a player, in whatever chat. */
const GAP = 5

/**
 * Holds back a player who writes too fast. A line that was held back does not put off the next one here,
 * but it does in a chat that is opened after it.
 */
export class ChatPace {
  private _lastTime = 0

  /** Asked once for each line. */
  allows(): boolean {
    const chat = zqx.DataMgr.getDataInst('Chat')
    this._lastTime ||= chat.getPrivateTime()
    chat.setPrivateTime()
    const allowed = chat.getPrivateTime() - this._lastTime >= GAP
    if (allowed) this._lastTime = 0
    return allowed
  }
}
