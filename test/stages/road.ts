import { passStages } from '../../sandbox/features/stages/stages'
import { enter, play, tap, until, views } from '../play'

export const FIELD = 10001
export const CITY = 20001
export const FIGHT = 'MainPass.MsgMainPassFightReq'
export const BATTLE = 'main_battle_sys'

/** A trainer in the first field, after so many stages. */
export async function inTheField(who: 'new' | 'veteran', passed?: number) {
  await play(who, { prepare: (player) => passed !== undefined && passStages(player, passed) })
  await enter(FIELD)
}

export async function openStage() {
  await until('ndCharged', 11)
  await tap('btnCheckPoint')
}

export const battleOpens = () => until(() => views().includes(BATTLE), 20)
export const battleCloses = () => until(() => !views().includes(BATTLE), 400)
