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
  /** In milliseconds. */
  timeout?: number
  /** Log the address even while traffic is not logged. */
  log?: boolean
}

/** In which the player reads; what has texts in it comes in that language. */
const LANGUAGES = ['zh-CN', 'en', 'ko']

/** The text of a good answer, otherwise its status. */
async function ask(url: string, init: RequestInit, timeout: number): Promise<string | number> {
  const headers = { ...init.headers, 'accept-language': LANGUAGES[globals.LanguageIndex]! }
  try {
    const answer = await fetch(url, { ...init, headers, signal: AbortSignal.timeout(timeout) })
    return answer.ok ? await answer.text() : answer.status
  } catch {
    return 0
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
    const { param, succ, fail, retry = 0, timeout = 5000, log } = request
    const url = typeof param === 'object' ? Http.addParamWithData(request.url, param) : request.url
    const form = { 'content-type': 'application/x-www-form-urlencoded' }
    const init = type === 'POST' ? { method: type, headers: form, body: param as string } : {}
    logTraffic('http send url =', url, log)
    let answer = await ask(url, init, timeout)
    for (let left = retry; left > 0 && typeof answer === 'number'; left--)
      answer = await ask(url, init, timeout)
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
