import { host as page, settings } from '../../config'
import { Whirls } from '../../core/component/whirls'
import { globals, lang } from '../../global'
import { zqx } from '../../zqx'
import { refuse, spoken } from '../code_base/say'
import type { Query } from '../http'
import type { WordAnswer } from './host_page'

type Answered = (answer: WordAnswer) => void

/** 1 for chat lines, 2 for names and declarations. */
export type WordKind = 1 | 2

/** Chat between servers, where the role id means nothing. */
const CROSS_SERVER = 6

/** Whitespace, ASCII punctuation, and the marks of Chinese text. */
const MARKS =
  /[\s!-/:-@[-`{-~\uFF0C\u3002\u201C\u201D\u2018\u2019\u00A5\uFF1F\uFF08\uFF09\uFF1B\uFF1A\u3001\uFF01]/g

const UNCHECKED = [
  '暂时无法检查文字，请稍后再试',
  'Your words couldn’t be checked. Please try again',
  '문구를 확인하지 못했습니다. 다시 시도해 주세요',
] as const

const REFUSED = ['这段文字不能使用', 'These words aren’t allowed', '사용할 수 없는 문구입니다'] as const

/** Whoever refuses may give no reason. */
const withReason =
  (callback: Answered): Answered =>
  (answer) =>
    callback(answer.result ? answer : { ...answer, msg: answer.msg || spoken(REFUSED) })

/** Who waits for which question; a second tap asks nothing twice. */
const waiting = new Map<string, Answered>()

/** Asks whether others may read the text. A check that fails never answers; the player is told. */
export function checkComments(text: string, channel: number, type: WordKind, callback: Answered): void {
  const keep = settings.CloseWordReplace
  const word = keep ? text : text.replace(MARKS, '')
  const harmless = text.startsWith('#') || (!keep && !word) || /^\d+$/.test(word)
  if (settings.CloseCheckComments || harmless) callback({ result: true })
  else checkBlockWord(word, channel, callback, type)
}

export function checkBlockWord(word: string, channel: number, callback: Answered, type: WordKind): void {
  const explained = withReason(callback)
  if (page.checkBlockWord) return page.checkBlockWord(word, channel, explained)
  const question = `${type} ${channel} ${word}`
  const isOut = waiting.has(question)
  waiting.set(question, explained)
  if (isOut) return
  const endWhirl = new Whirls(zqx.Game).awaitTapped()
  const settle = () => {
    endWhirl()
    const answered = waiting.get(question)
    waiting.delete(question)
    return answered
  }
  const param: Query = { module: 'Notice', func: 'checkBlockWord', platform: settings.PLANTFORM }
  // As a text, so that the 0 of a role still to be made is sent.
  if (channel !== CROSS_SERVER) param.roleid = String(globals.RoleId ?? 0)
  if (settings.Gid) param.gid = settings.Gid
  Object.assign(param, { word, langue: globals.LanguageIndex + 1, v: zqx.CodeBase.getServTime(), type })
  const fail = (reason?: number | Error) => {
    settle()
    refuse(reason === 0 ? lang.TxtNetErrorTips : UNCHECKED)
  }
  const succ = (answer: WordAnswer | null) => {
    if (answer?.result !== undefined || answer?.msg) return settle()?.(answer)
    console.warn('Notice/checkBlockWord has no result:', answer)
    fail()
  }
  zqx.Http.getJson({ url: settings.HOST, param, succ, fail })
}
