import { globals } from '../global'
import { plain } from '../mgrs/code_base/players_words'
import { sayWhyNot } from '../mgrs/code_base/refusal'
import { spoken } from '../mgrs/code_base/say'
import type { Reducer, Unmapped } from '../newReducer'
import type { System } from '../protocol'
import { Config } from '../tables'
import { zqx } from '../zqx'
import { merge, wrap } from './forms'

const LOGGED_IN_ELSEWHERE = 7

export function errorText({ errorId, args }: System.MsgError): string {
  const row = Config('err')?.[errorId]
  // the text stands between quotes
  const text = row && zqx.CodeBase.getConfigRealStr(row, 'content').slice(1, -1)
  if (!text) return `${spoken(['错误码', 'Error code', '오류 코드'])}: ${errorId}`
  return zqx.CodeBase.formatString(text, args.map(plain))
}

type UnmappedMethods = Unmapped<{ qzGiftList: object }, { MsgPlatformRewardListRsp: object }>

export const reducer: Reducer<'System'> & UnmappedMethods = {
  MsgError(state, message) {
    // A refused login tells it by itself.
    if (Config('err') && !zqx.Net?.refusedRepeat && !zqx.LoginMgr?.entering)
      sayWhyNot(`<color = red>${errorText(message)}</color>`)
    if (message.errorId === LOGGED_IN_ELSEWHERE) {
      zqx.Game?.reconnect()
      globals.IsOtherLogin = true
      zqx.ViewMgr?.showConnection({ type: 3 })
    }
    return merge(state, message)
  },

  MsgPlatformRewardListRsp: wrap('qzGiftList'),
}
