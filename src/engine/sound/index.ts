export { AudioSource } from './audio-source'
export { AudioClip } from './clip'
export { isHeard, onceHeard } from './speaker'
