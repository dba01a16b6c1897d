/** What the far end of a socket does. */
export type Arrival = 'open' | 'close' | Uint8Array

/** Stands in for the client's WebSocket; whoever plays moves its far end. */
export class Socket {
  static readonly CONNECTING = 0
  static readonly OPEN = 1
  /** The one that the client made last. */
  static last: Socket | undefined

  readyState = 0
  /** Frames that nobody has fetched yet. */
  readonly sent: Uint8Array[] = []
  onopen?(event: object): void
  onclose?(event: object): void
  onmessage?(event: object): void

  constructor(readonly url: string) {
    Socket.last = this
  }

  get closing(): boolean {
    return this.readyState === 2
  }

  send(frame: Uint8Array): void {
    this.sent.push(frame.slice())
  }

  close(): void {
    this.readyState = Math.max(this.readyState, 2)
  }

  arrive(what: Arrival): void {
    if (what === 'open') {
      this.readyState = 1
      this.onopen?.({})
    } else if (what === 'close') {
      this.readyState = 3
      this.onclose?.({})
    } else this.onmessage?.({ data: what.slice().buffer })
  }
}
