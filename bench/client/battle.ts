import type { Browser, CDPSession } from 'playwright-core'
import { startBattle } from '../../sandbox/features/battle/battle'
import { showFight } from '../../sandbox/features/battle/show_fight'
import { NEWEST } from '../../sandbox/features/login/servers'
import { playerOf } from '../../sandbox/player'
import type { Managers } from '../../src/zqx'
import { enterGame } from '../../test/browser/player'
import type { Figure } from '../figure'
import { COARSE, Phone, withClient } from '../phone'

declare const zqx: Managers

const SETTLING = 10_000
const WHILE = 10_000
/** Until most pictures and sounds of the fight have come. */
const FIRST_TURNS = 5000
const LAST_FIGHTER = 12

/** What the scripts work for a frame while twelve creatures fight at the highest speed, against the city's. */
export const bench = (browser: Browser): Promise<Figure[]> =>
  withClient(async (address) => {
    const phone = await Phone.open(browser, address, { roundTrip: 0 }, COARSE)
    const { page } = phone
    await enterGame(page)
    await page.waitForTimeout(SETTLING)
    const session = await page.context().newCDPSession(page)
    const city = await frameTime(session)
    // One that plays by itself does so at the highest speed.
    startBattle(playerOf('veteran', NEWEST), { ...showFight(1), auto: true, ended: (_, result) => result() })
    await page.waitForFunction((last) => !!zqx.SkillMgr?._getObjByUID(last), LAST_FIGHTER)
    await page.waitForTimeout(FIRST_TURNS)
    const battle = await frameTime(session)
    await phone.close()
    return [
      { name: 'battle frame', value: +battle.toFixed(2), unit: 'ms' },
      { name: 'battle frame to one of the city', value: +(battle / city).toFixed(2), unit: 'times', goal: 2 },
    ]
  })

/** Milliseconds of processor time that the page's scripts take for a frame. */
async function frameTime(session: CDPSession): Promise<number> {
  // In this domain the time in which other programs run doesn't count.
  await session.send('Performance.enable', { timeDomain: 'threadTicks' })
  const scripts = async () => {
    const { metrics } = await session.send('Performance.getMetrics')
    return metrics.find(({ name }) => name === 'ScriptDuration')!.value
  }
  const before = await scripts()
  const { result } = await session.send('Runtime.evaluate', {
    expression: `(${framesIn})(${WHILE})`,
    awaitPromise: true,
  })
  const time = (await scripts()) - before
  await session.send('Performance.disable')
  return (1000 * time) / result.value
}

/** Runs in the page. */
function framesIn(milliseconds: number): Promise<number> {
  return new Promise((counted) => {
    const end = performance.now() + milliseconds
    let frames = 0
    const next = (now: number) => {
      if (now >= end) return counted(frames)
      frames += 1
      requestAnimationFrame(next)
    }
    requestAnimationFrame(next)
  })
}
