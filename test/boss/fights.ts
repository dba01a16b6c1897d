import { tap, until, views } from '../play'

/** Lets the battle that is opening play itself, however it ends. */
export async function fightItOut() {
  await tap('Auto')
  await until(/^(Victory!|Defeat)$/, 900)
  await until(() => !views().includes('main_battle_sys'))
}
