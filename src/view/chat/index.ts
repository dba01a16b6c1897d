export { ChatPace } from './chat_pace'
export { textOf } from './chat_text'
export { Speech, SpeechCell } from './speech'
