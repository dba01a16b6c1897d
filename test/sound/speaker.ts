import { vi } from 'vitest'
import { timers } from '#engine'

/** A sound that nobody hears, over after its time. */
class Source {
  buffer = { duration: 0 }
  loop = false
  onended = () => {}
  connect(next: object) {
    return next
  }
  start() {
    if (!this.loop) timers.once(this, () => this.onended(), this.buffer.duration)
  }
  stop() {}
}

/** A clip lasts as many seconds as its file has bytes. */
class Speaker {
  destination = {}
  async decodeAudioData(bytes: ArrayBuffer) {
    return { duration: bytes.byteLength }
  }
  createGain() {
    return { gain: { value: 1 }, connect() {} }
  }
  createBufferSource() {
    return new Source()
  }
}
vi.stubGlobal('AudioContext', Speaker)
vi.stubGlobal('OfflineAudioContext', Speaker)
