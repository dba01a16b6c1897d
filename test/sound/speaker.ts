import { vi } from 'vitest'
import { timers } from '#engine'

/** A phone call silences the page. */
export const phone = { call: false }
/** What plays. */
export const sounding = new Set<object>()

/** A sound that nobody hears, over after its time. */
class Source {
  buffer = { duration: 0 }
  loop = false
  onended = () => {}
  connect(next: object) {
    return next
  }
  start() {
    sounding.add(this)
    if (!this.loop) timers.once(this, () => this.end(), this.buffer.duration)
  }
  stop() {
    sounding.delete(this)
  }
  private end() {
    sounding.delete(this)
    this.onended()
  }
}

/** A clip lasts as many seconds as its file has bytes. */
class Speaker {
  destination = {}
  currentTime = 0
  get state() {
    return phone.call ? 'interrupted' : 'running'
  }
  async decodeAudioData(bytes: ArrayBuffer) {
    return { duration: bytes.byteLength }
  }
  createGain() {
    return { context: this, gain: { value: 1, setTargetAtTime() {} }, connect() {} }
  }
  createBufferSource() {
    return new Source()
  }
}
vi.stubGlobal('AudioContext', Speaker)
vi.stubGlobal('OfflineAudioContext', Speaker)
