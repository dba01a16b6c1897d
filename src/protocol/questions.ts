import requests from './generated/requests.json'

/** What the schema says of a request. */
export interface Rule {
  /**
   * What `asks` may be repeated by a login, whatever was refused meanwhile. Of what `moves` each one counts. What `tells`
   * is never refused, nor repeated. Who asks twice for what `fights` gets it once. What `pays` only goes out once at a time.
   */
  readonly kind: 'asks' | 'moves' | 'tells' | 'fights' | 'pays'
  /** Messages that may answer it. */
  readonly answers: readonly string[]
  /** The way to where the answer lies, in messages that also bring other news. */
  readonly parts?: Readonly<Record<string, readonly string[]>>
  /** A request without an answer of its own, which this one needs. */
  readonly after?: string
  /** Its field that tells what is to be done. An answer may have another one of that name. */
  readonly field?: string
}

/** What `fights` is also answered by, unless its line says otherwise. */
const BATTLES = ['Battle.MsgBattleDataUpdate', 'Battle.MsgMultiBattleDataUpdate']

type Written = Partial<Rule> & { cases?: readonly (Partial<Rule> & { field: string; value: number })[] }

const RULES = requests as Record<string, Written>

export function ruleOf(name: string, payload: object = {}): Rule {
  const { cases, ...rule } = RULES[name] ?? {}
  const own = cases?.find(({ field, value }) => (Reflect.get(payload, field) ?? 0) === value)
  const answers = [...(rule.kind === 'fights' ? BATTLES : []), name.replace(/Req$/, 'Rsp')]
  return { kind: 'pays', answers, ...rule, ...own }
}

export const answersTo = (name: string, payload?: object) => ruleOf(name, payload).answers
