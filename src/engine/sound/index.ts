export { AudioSource } from './audio-source'
export { AudioClip } from './clip'
export { onceHeard } from './speaker'
