import { asked, count, reconnect, spoil, tap, until } from '../play'

/** Lets the battle that is opening play itself, and closes its result. */
export async function win() {
  await until('Quit')
  // Once switched on, it stays on.
  if (!asked('Battle.MsgBattleSettingReq').length && count('Auto')) await tap('Auto')
  await until('Victory!')
  await tap(/^Close/)
}

/** The same while the line breaks before the fight's result. */
export async function winOffline() {
  const result = 'Battle.MsgBattleResultReq'
  await until('Quit')
  spoil(result, 'unanswered')
  await tap('Auto')
  await until(() => asked(result).length)
  await reconnect()
  await until('Victory!')
  await tap(/^Close/)
}
