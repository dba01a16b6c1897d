import { host } from '../../config'
import { globals } from '../../global'
import { readJson } from '../../lib/json'
import { refuse } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'

/** A button of the console: a command as it goes out, or what it does with the text of the command line. */
export interface GmCommand {
  name: string
  gmStr?: string
  action?(line: string): void
  /** The view closes after sending. */
  close?: boolean
}

export function sendGm(gmcmd: string): void {
  if (Proto_MAP) zqx.Net.request(Proto_MAP.System.MsgGmReq, { gmcmd })
}

const NO_LIST = [
  '格式：[[道具id, 数量], …]',
  'Try [[item id, count], …]',
  '형식: [[아이템 id, 개수], …]',
] as const

export const gmCommands: readonly GmCommand[] = [
  { name: '刷新0点', gmStr: 'zerorefresh 1' },
  { name: '战斗', gmStr: 'battlestart 1', close: true },
  { name: '多场战斗', gmStr: 'multibattle 1', close: true },
  { name: '自动战斗', gmStr: 'battleautostart 1', close: true },
  {
    name: '回看战斗',
    action(line) {
      const small = Number(line)
      // A larger one would lose its last digits: it stays text, as the codec gives it.
      const hisId = Number.isSafeInteger(small) ? small : (line.trim() as never)
      if (Proto_MAP) zqx.Net.request(Proto_MAP.Battle.MsgWatchHistoryReq, { hisId })
    },
  },
  { name: '主角100级', gmStr: 'setrolelv 100' },
  {
    name: '添加多个道具',
    action(line) {
      const goods = readJson(line)
      if (!Array.isArray(goods)) return refuse(NO_LIST)
      for (const item of goods) sendGm(['additem', item].flat().join(' '))
    },
  },
  { name: '清理背包', gmStr: 'cleanbag 1' },
  { name: '一百亿金币', gmStr: 'roledata coin 10000000000' },
  { name: '一亿钻石', gmStr: 'roledata gold 100000000' },
  { name: '十亿精灵经验', gmStr: 'additem 4 1000000000' },
  { name: '角色升一阶', gmStr: 'roledata trainerlv 1' },
  { name: '发邮件', gmStr: 'mail1 1041001 1041002 1' },
  { name: '显示引导界面', action: (line) => host.testguidestep?.(Number(line)) },
  { name: '到指定引导', action: (line) => zqx.GuideMgr.addGuide(Number(line), true) },
  { name: '清理邮件', gmStr: 'cleanmail 1' },
  { name: '清除装备', gmStr: ' cleanbag 2' },
  { name: '清除聊天', gmStr: ' chatclean 1' },
  { name: '所有道具', gmStr: ' addallitem 1' },
  {
    name: '一键切语言',
    action() {
      globals.LanguageIndex = ([1, 2, 0] as const)[globals.LanguageIndex || 0]
      zqx.Game._setLanguage()
    },
  },
  { name: '通过指定关卡', action: (line) => sendGm(`setmainpass ${line}`) },
  { name: '主角指定等级', action: (line) => sendGm(`setrolelv ${line}`) },
  { name: '按id加道具', action: (line) => sendGm(`additem ${line} 1`) },
  { name: '加所有卡牌', gmStr: 'addcard 0' },
]
