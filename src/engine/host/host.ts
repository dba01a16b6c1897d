/** The class of a native app that answers the client. */
export interface NativeBridge {
  /** `signature` is the type signature that Android needs to find the method. */
  callStatic(method: string, signature: string, argument?: string): unknown
}

export type System = 'iOS' | 'Android' | 'other'

/** What the client runs in. */
export interface Host {
  /** Present when a native app embeds the client. */
  readonly bridge: NativeBridge | undefined
  readonly system: System
  /** Main version of the system, 0 when unknown. */
  readonly systemVersion: number
  readonly desktop: boolean
  /** Two letters, such as "zh". */
  readonly language: string
}

function lookAround(): Host {
  const { nativeBridge } = globalThis as { nativeBridge?: NativeBridge }
  const agent = globalThis.navigator?.userAgent ?? ''
  // A tablet may say that it is a desktop computer, but those have no touch screen.
  const tablet = /Macintosh/.test(agent) && globalThis.navigator.maxTouchPoints > 1
  const system =
    tablet || /iPhone|iPad|iPod/.test(agent) ? 'iOS' : /Android/.test(agent) ? 'Android' : 'other'
  const version = /(?:OS |Android |Version\/)(\d+)/.exec(agent)
  return {
    bridge: nativeBridge,
    system,
    systemVersion: system === 'other' ? 0 : Number(version?.[1] ?? 0),
    desktop: system === 'other',
    language: (globalThis.navigator?.language ?? 'zh').slice(0, 2).toLowerCase(),
  }
}

let present: Host | undefined

/** Looked up once, when first asked. */
export function host(): Host {
  present ??= lookAround()
  return present
}

/** Puts another host in place of the real one, to try its branches; without facts the real one is back. */
export function pretendHost(facts?: Partial<Host>): void {
  present = facts && { ...lookAround(), ...facts }
}
