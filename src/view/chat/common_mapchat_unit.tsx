import { main_chat_unit } from './main_chat_unit'

export { layout } from './main_chat_unit'

/** The line of the chats at the foot of a mode's map. */
export class common_mapchat_unit extends main_chat_unit {}
