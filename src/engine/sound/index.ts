export { AudioSource } from './audio-source'
export { AudioClip } from './clip'
