import { vi } from 'vitest'

/** A speaker that nobody hears; a clip lasts as many seconds as its file has bytes. */
class Speaker {
  destination = {}
  async decodeAudioData(bytes: ArrayBuffer) {
    return { duration: bytes.byteLength }
  }
  createGain() {
    return { gain: { value: 1 }, connect() {} }
  }
  createBufferSource() {
    return { connect: (next: object) => next, start() {}, stop() {} }
  }
}
vi.stubGlobal('AudioContext', Speaker)
vi.stubGlobal('OfflineAudioContext', Speaker)
