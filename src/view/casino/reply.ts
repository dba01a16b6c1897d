/** An answer of the server that an animation needs at some point: whichever comes first waits for the other. */
export class Reply<Message> {
  private message: Message | undefined
  private next: ((message: Message) => void) | undefined

  get there(): boolean {
    return !!this.message
  }

  forget(): void {
    this.message = undefined
    this.next = undefined
  }

  hear(message: Message): void {
    const { next } = this
    this.message = message
    this.next = undefined
    next?.(message)
  }

  whenThere(next: (message: Message) => void): void {
    if (this.message) next(this.message)
    else this.next = next
  }
}
