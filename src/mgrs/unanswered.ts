import { answerTo, entryOf, type MapEntry } from '../protocol'

interface Sent {
  id: number
  record: object
  reply: number | undefined
  /** Heartbeats that went out before it. */
  after: number
  /** Whoever asked has gone: the heartbeat behind it. */
  left?: number
}

const alike = (a: object, b: object) => JSON.stringify(a) === JSON.stringify(b)

/** What has gone out on a connection and may still lack its answer. The server answers in the order of the requests. */
export class Unanswered {
  /** Heartbeats that have gone out, and that were answered. */
  beats = 0
  answeredBeats = 0

  private sent: Sent[] = []

  send({ id, back }: MapEntry, name: string, record: object): void {
    if (name === 'System.MsgTickReq') this.beats += 1
    else this.sent.push({ id, record, reply: back ?? entryOf(answerTo(name))?.id, after: this.beats })
  }

  /** For whoever has sent a heartbeat behind the request. */
  leave(entry: MapEntry, record: object): void {
    const sent = this.find(entry, record)
    if (sent) sent.left = this.beats
  }

  /** The heartbeat that tells when the same request, whose sender has gone, is done. */
  leftOpen(entry: MapEntry, record: object): number | undefined {
    return this.find(entry, record)?.left
  }

  private find({ id }: MapEntry, record: object): Sent | undefined {
    return this.sent.find((sent) => sent.id === id && alike(sent.record, record))
  }

  /** The answer to a heartbeat proves that everything before it was dealt with. */
  hear(id: number, name: string): void {
    if (name !== 'System.MsgTickRsp') this.drop(({ reply }) => reply === id)
    else if (this.answeredBeats < this.beats) {
      this.answeredBeats += 1
      this.sent = this.sent.filter(({ after }) => after >= this.answeredBeats)
    }
  }

  /** Somebody knows the answer by other signs. */
  answered({ id }: MapEntry): void {
    this.drop((sent) => sent.id === id)
  }

  /** Whether an error may answer one of several requests. */
  refuse(): boolean {
    if (this.sent.length > 1) return true
    this.sent = []
    return false
  }

  /** A heartbeat is on its way behind all the others. */
  get beatFollows(): boolean {
    return this.beats > (this.sent.at(-1)?.after ?? 0)
  }

  get ids(): number[] {
    return this.sent.map(({ id }) => id)
  }

  private drop(which: (sent: Sent) => boolean): void {
    const at = this.sent.findIndex(which)
    if (at >= 0) this.sent.splice(at, 1)
  }
}
