import { globals } from '../global'
import { logTraffic, withoutSecrets } from './traffic_log'

declare module '../zqx' {
  interface Managers {
    Http: typeof Http
  }
}

type Value = string | number | boolean | null | undefined

/** Query fields in their order; one with `encode` false goes out as it is. */
export type Query = Record<string, Value | { value: Value; encode: boolean }>

export interface HttpRequest<Answer> {
  url: string
  /** Query of a GET, body of a POST. */
  param?: Query | string
  succ?(answer: Answer): void
  /** Gets the status, 0 without any answer, or why the answer can't be read. */
  fail?(reason: number | Error): void
  /** How many more times to try. */
  retry?: number
  /** For each try, in milliseconds. */
  timeout?: number
  /** For all tries together, in milliseconds. */
  within?: number
  /** False ends the tries. */
  wanted?(): boolean
  /** Log the address even while traffic is not logged. */
  log?: boolean
}

/** In which the player reads; what has texts in it comes in that language. */
const LANGUAGES = ['zh-CN', 'en', 'ko']

/** On a slow line an answer takes many seconds. */
const PATIENCE = 20_000

/** Between two tries, in milliseconds: each pause is twice as long as the one before. */
const FIRST_PAUSE = 250
const LONGEST_PAUSE = 8000

const sleep = (milliseconds: number) => new Promise<void>((wake) => setTimeout(wake, milliseconds))

/** The text of a good answer, otherwise its status. */
async function ask(url: string, init: RequestInit, timeout: number): Promise<string | number> {
  const headers = { ...init.headers, 'accept-language': LANGUAGES[globals.LanguageIndex]! }
  const patience = new AbortController()
  const timer = setTimeout(() => patience.abort(), timeout)
  try {
    const answer = await fetch(url, { ...init, headers, signal: patience.signal })
    return answer.ok ? await answer.text() : answer.status
  } catch {
    return 0
  } finally {
    clearTimeout(timer)
  }
}

/** Asks until there is a good answer. A little chance in the pauses keeps clients from coming all at once. */
async function askAgain(
  url: string,
  init: RequestInit,
  {
    retry = 0,
    timeout = PATIENCE,
    within = Number.POSITIVE_INFINITY,
    wanted = () => true,
  }: HttpRequest<string>,
): Promise<string | number> {
  let left = within
  for (let tried = 0; ; tried++) {
    const began = Date.now()
    const answer = await ask(url, init, Math.min(timeout, left))
    const pause = Math.min(FIRST_PAUSE * 2 ** tried, LONGEST_PAUSE) * (0.5 + Math.random() / 2)
    // A device that slept meanwhile has waited no longer than that.
    left -= Math.min(Math.max(0, Date.now() - began), timeout) + pause
    if (typeof answer === 'string' || tried >= retry || left <= 0) return answer
    await sleep(pause)
    if (!wanted()) return answer
  }
}

/** Hands on the value of a JSON text. */
function json<Answer>({ url, succ, fail }: HttpRequest<Answer>) {
  return (text: string) => {
    let answer: Answer
    try {
      answer = JSON.parse(text)
    } catch {
      // the parser's own error would quote the answer
      console.error('the answer is no JSON, url =', withoutSecrets(url))
      fail?.(new Error('the answer is no JSON'))
      return
    }
    succ?.(answer)
  }
}

const text = (value: Value, encode: boolean) =>
  encode ? encodeURIComponent(value ?? '') : String(value ?? '')

function isAddress(url: string) {
  const is = /https?:\/\//.test(url)
  if (!is) console.error('url addParam error:', withoutSecrets(url))
  return is
}

/** The client's HTTP requests, most of them to the navigation service. */
export const Http = {
  /** `succ` gets the text of the answer, "{}" for an empty one. */
  async send(type: 'GET' | 'POST', request: HttpRequest<string>) {
    const { param, succ, fail, log } = request
    const url = typeof param === 'object' ? Http.addParamWithData(request.url, param) : request.url
    const form = { 'content-type': 'application/x-www-form-urlencoded' }
    const init = type === 'POST' ? { method: type, headers: form, body: param as string } : {}
    logTraffic('http send url =', url, log)
    const answer = await askAgain(url, init, request)
    if (typeof answer === 'number') {
      console.warn(fail ? 'http request fail, status:' : 'http request fial:', answer, withoutSecrets(url))
      fail?.(answer)
      return
    }
    try {
      if (succ) succ(answer || '{}')
      else logTraffic('http request result:', answer, log)
    } catch (error) {
      console.error('onSucc error: url =', withoutSecrets(url), error)
    }
  },

  get: (request: HttpRequest<string>) => Http.send('GET', request),
  post: (request: HttpRequest<string>) => Http.send('POST', request),
  getText: (request: HttpRequest<string>) => Http.get(request),
  getJson: <Answer>(request: HttpRequest<Answer>) => Http.get({ ...request, succ: json(request) }),
  postJson: <Answer>(request: HttpRequest<Answer>) => Http.post({ ...request, succ: json(request) }),

  /** Takes the answers that nobody waits for. */
  getRequestResult(): void {},

  /** Asks for a JSON value; an empty one (0, false, null) is nobody's result. */
  sendGetRequest<Answer, Extra>(
    url: string,
    onResult?: (answer: Answer, extra?: Extra) => void,
    extra?: Extra,
    retry = 0,
    onFail?: () => void,
  ) {
    const succ = (answer: Answer) => {
      if (answer) (onResult ?? Http.getRequestResult)(answer, extra)
    }
    return Http.getJson({ url, retry, succ, fail: onFail })
  },

  addParam(url: string, name: string, value: Value, encode = true) {
    if (!isAddress(url)) return url
    return `${url}${url.includes('?') ? '&' : '?'}${text(name, encode)}=${text(value, encode)}`
  },

  /** 0 and false go out empty. An address that has a query already has to end with "?" or "&". */
  addParamWithData(url: string, fields: Query, encode = true) {
    if (!isAddress(url)) return url
    const query = Object.entries(fields).map(([name, field]) => {
      const own = field !== null && typeof field === 'object' ? field : { value: field, encode }
      return `${name}=${text(own.value || '', own.encode)}`
    })
    return `${url}${url.includes('?') ? '' : '?'}${query.join('&')}`
  },

  /** The parts of an address as they stand, nothing decoded. */
  getParams(url: string) {
    const [host = '', query] = url.split('?')
    if (!query) return { host }
    const params: Record<string, string | undefined> = {}
    for (const pair of query.split('&')) {
      const [name = '', value] = pair.split('=')
      params[name] = value
    }
    return { host, params }
  },

  getParamByKey: (url: string, name: string) => Http.getParams(url).params?.[name],
}
