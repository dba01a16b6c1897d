import { withoutLinks } from '#engine'
import { NoticeChannels } from '../../global'
import type { BaseType, Chat } from '../../protocol'
import { Config } from '../../tables'
import { configList } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { qualityColorId, setColorRichtext } from './colors'
import { itemName } from './items'
import { plain } from './players_words'
import { isMe } from './role'
import { formatString, getConfigStr, getI18nValue } from './texts'

/** What a chat line or a notice brings: a text id and the values to fill in. */
export interface ChatMessage {
  /** 0 for a text of the sender's own. */
  txtId?: number | string
  roleId?: number
  str?: string[]
  item?: Pick<BaseType.ItemData, 'id'>[]
  spList?: Chat.ChatSpecialData[]
  num?: number[]
}

/** Messages pushed together. */
export interface Push {
  msgList: { channel: number; msg: ChatMessage }[]
}

/** An item's name in its colour, a creature's with its assessment. */
function itemText(id: number) {
  const row = Config('item')?.[id]
  if (!row) return ''
  const word = row.type === 'CARD' ? configList(10211)[(Config('card')?.[id]?.assess ?? 0) - 1] : undefined
  const assessment = word === undefined ? '' : formatString(getI18nValue(1001921), word)
  return setColorRichtext(qualityColorId(row.quality), assessment + itemName(id))
}

/**
 * Fills a message's values into its text. Each kind of placeholder takes its values in the order
 * of the text; the index only marks the placeholder's end, once for each digit.
 */
export function splitChatData(message: ChatMessage, text: string) {
  const values: Record<string, string[]> = {
    str: message.str?.map(plain) ?? [],
    item: message.item?.map(({ id }) => itemText(id)) ?? [],
    cfgname: message.spList?.map(({ cfg, key, name }) => getConfigStr(cfg, key, name) || '') ?? [],
    num: message.num?.map(String) ?? [],
  }
  const ended = new Set<string>()
  return text.replace(/\$\{(str|item|cfgname|num)|(\d)\}/g, (found, kind, digit) => {
    if (kind) return values[kind]!.shift() ?? found
    if (ended.has(digit)) return found
    ended.add(digit)
    return ''
  })
}

/** The display text of a chat line or a notice. */
export function broadstStringHandler(message: ChatMessage) {
  const id = Number(message.txtId)
  if (id) return splitChatData(message, getI18nValue(id))
  const words = message.str?.[0] ?? ''
  // Only what no player has sent may bring its own colours.
  return message.roleId ? plain(words) : withoutLinks(words)
}

/** Notices about the player's own draw, which wait until the draw has been shown. */
const drawNotices = [1036396, 1036397, 1036450]
const redPacketNotice = 1007192

let held: Push | undefined
let listening = false

/** Sends pushed messages to the broadcast bar or opens the red packet. */
export function setSaveBroadData(push: Push) {
  const first = push.msgList[0]
  if (!first) return
  if (NoticeChannels.includes(first.channel)) {
    const own = first.msg.txtId && isMe(first.msg.roleId)
    if (own && drawNotices.includes(Number(first.msg.txtId))) {
      held = push
      if (!listening) zqx.NewStore.addStateLister(showBroadData, 'HaveCloseAllUI')
      listening = true
    }
    if (!own || !held) zqx.ViewMgr.showBroadcast(push)
  } else if (first.channel === 1) {
    for (const { msg } of push.msgList) {
      if (Number(msg.txtId) !== redPacketNotice) continue
      if (zqx.ViewMgr.getShowUINum()) return
      zqx.ViewMgr.showRedBag({ redBag: true })
    }
  }
}

/** Shows a text of our own in the broadcast bar. */
export const showBroadstr = (text: string) =>
  setSaveBroadData({ msgList: [{ channel: 3, msg: { txtId: '0', str: [text] } }] })

/** Shows the notice that was held back, at the latest when all views have closed. */
export function showBroadData() {
  if (held) zqx.ViewMgr.showBroadcast(held)
  held = undefined
}
