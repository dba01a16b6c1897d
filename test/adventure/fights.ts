import { asked, count, tap, until } from '../play'

/** Lets the battle that is opening play itself, and closes its result. */
export async function win() {
  await until('Quit')
  // Once switched on, it stays on.
  if (!asked('Battle.MsgBattleSettingReq').length && count('Auto')) await tap('Auto')
  await until('Victory!')
  await tap(/^Close/)
}
