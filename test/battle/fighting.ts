import { onTestFinished, vi } from 'vitest'
import { type Battle, startBattle } from '../../sandbox/features/battle/battle'
import type { Outcome } from '../../sandbox/features/battle/course'
import { rewards } from '../../sandbox/rewards'
import { zqx } from '../../src/zqx'
import { player, seconds } from '../play'
import { FOX, LEEK, troop } from './troops'

export const ACT = 'Battle.MsgUnitActionReq'
export const VIEW = 'main_battle_sys'

/** The nicknames of the first creature of each side: side, then place. */
export const FIRST_OWN = '12'
export const FIRST_FOE = '22'

/** A fox against a weaker leek, unless told otherwise; the fox is faster. Gives what hears the outcome. */
export async function fight(battle: Partial<Battle> = {}) {
  const ended = vi.fn<(outcome: Outcome) => void>()
  startBattle(player, {
    type: 1,
    team: troop([FOX], 30),
    foes: troop([LEEK], 25),
    weather: 2,
    seed: 5,
    ended(outcome, result) {
      ended(outcome)
      result(outcome.won ? { reward: rewards([3, 120], [2, 500], [6022, 2]), args: [5, 9] } : {})
    },
    ...battle,
  })
  await seconds(0.2)
  return ended
}

export const unit = (uid: number) => zqx.SkillMgr._getObjByUID(uid)

/** The next load of that layout fails. */
export function failOnce(layout: string) {
  const load = zqx.ResMgr.loadPref.bind(zqx.ResMgr)
  let failed = false
  const spy = vi.spyOn(zqx.ResMgr, 'loadPref').mockImplementation((name, done) => {
    if (name !== layout || failed) return load(name, done)
    failed = true
    queueMicrotask(() => done(new Error('offline')))
  })
  onTestFinished(() => spy.mockRestore())
}
