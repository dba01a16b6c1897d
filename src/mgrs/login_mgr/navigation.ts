import { settings } from '../../config'
import { zqx } from '../../zqx'
import type { HttpRequest, Query } from '../http'

export interface Server {
  /** Goes into the login request. */
  id: number
  /** The number that players know. */
  servid: number
  name: string
  /** Without scheme. */
  url: string
  /** One of `ServerState`, or the opening time in server seconds. */
  state: number
}

export const ServerState = { busy: -1, full: -2, smooth: -3, maintenance: -4 } as const

/** A role of the account. */
export interface AccountRole {
  /** The server's `id`. */
  serverid: number
  /** 0 for none. */
  roleid: number
  lastlogin: number
  lastlogout: number
}

export interface ServerList {
  result?: boolean
  /** 1: the account may enter what is closed to others. */
  white: number
  serverlist: Server[]
  accounlist: AccountRole[]
}

export interface AuthorInfo {
  account?: string
  token?: string
  /** In seconds since the epoch. */
  expireTime?: number
}

export interface Notice {
  id: number
  title: string
  /** 4 is not shown by itself. */
  type: number
}

export interface Association {
  result?: boolean
  data?: { title: string; content: string; url: string }
}

type Asking<Answer> = Pick<HttpRequest<Answer>, 'retry' | 'wanted' | 'succ' | 'fail'>

/** Milliseconds until the player hears that there is no answer. */
const PATIENCE = 30_000

/** Asks the navigation service; an answer without fields counts as an empty one. */
export function askNavigation<Answer extends object>(
  module: string,
  func: string,
  fields: Query,
  { succ, ...asking }: Asking<Partial<Answer>> = {},
): void {
  const param = { module, func, ...fields, v: zqx.CodeBase.getServTime() }
  const answered = (answer: Partial<Answer> | null) =>
    succ?.(typeof answer === 'object' && answer ? answer : {})
  zqx.Http.getJson({ url: settings.HOST, param, within: PATIENCE, ...asking, succ: answered })
}

export const platformCode = () => zqx.SdkMgr.getPLANTFORM() ?? ''

/** The platform code goes out as it stands. */
export const platform = () => ({ value: platformCode(), encode: false })
