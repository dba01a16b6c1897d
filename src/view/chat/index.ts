export { ChatPace } from './chat_pace'
export { Speech, SpeechCell } from './speech'
