import type { ReportRecord } from './role_record'

/** What a host answers; also as JSON text. */
export type HostAnswer<Data> = string | Data | null | undefined

export interface LoginAnswer {
  result?: boolean | number
  data?: { platform?: string; exparam?: string; uid?: string | number }
}

/** `login` 0: the client must not start another login by itself. */
export interface LogoutAnswer {
  login?: number
}

export interface PayAnswer {
  result?: boolean | number
}

export interface WordAnswer {
  /** The text may be used. */
  result?: boolean
  /** What to tell the player when it may not. */
  msg?: string
}

export interface HostAlert {
  title?: string
  describe?: string
  sureName?: string
  cancelName?: string
  /** Native functions behind the buttons. */
  sureCall?: string
  cancelCall?: string
}

declare module '../../config' {
  interface HostPage {
    init?(callbacks: object): void
    login?(done: (answer: HostAnswer<LoginAnswer>) => void): void | Promise<void>
    logout?(): void
    pay?(record: ReportRecord, done: (answer?: PayAnswer) => void): void | Promise<void>
    report?(record: ReportRecord, done: () => void): void
    requestShareMenu?(): void
    requestShortcut?(): void
    requestAttention?(): void
    openUrl?(url: string): void
    getPLANTFORM?(): string | undefined
    getPlatformData?(): string[] | undefined
    playAdVideo?(done: () => void): void
    wxReportPerformance?(id: number, value: number, extra?: unknown): void
    wxResumeAudio?(): void
    checkBlockWord?(word: string, channel: number, done: (answer: WordAnswer) => void): void
    /** Opens the customer support. */
    support?(): void
    /** Binds the account to one of the host's; calls back when that is done. */
    bindAccount?(player: string, bound: () => void): void
    downloadGame?(done: (answer: unknown) => void): void
  }
}

/** Reads what the host hands over; what can't be read counts as no answer. */
export function readAnswer<Data extends object>(answer: HostAnswer<Data>): Data | undefined {
  if (typeof answer !== 'string') return answer ?? undefined
  if (!answer) return undefined
  try {
    const data: unknown = JSON.parse(answer)
    if (typeof data === 'object' && data) return data as Data
  } catch {
    // The parser's own error would quote the answer.
  }
  console.error('the answer of the host is no JSON object')
  return undefined
}
