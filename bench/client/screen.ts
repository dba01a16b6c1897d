import type { Browser } from 'playwright-core'
import { modules } from '../../src/generated/layouts'
import { type LayoutName, layoutNamed } from '../../src/layouts/names'
import type { Managers } from '../../src/zqx'
import type { Figure } from '../figure'
import { Phone, withClient } from '../phone'

declare const zqx: Managers

/** One screen of each view folder, as the folder is loaded at once. */
const SCREENS = modules
  .map(([, layouts]) => layouts.find((name) => name.endsWith('_sys')) ?? layouts[0]!)
  .filter((name) => name !== 'game')

const QUIET = 10_000

/** How many scripts a screen waits for when it first opens. */
export const bench = (browser: Browser): Promise<Figure[]> =>
  withClient(async (address) => [
    { name: 'screen scripts', value: await mostScripts(browser, address), unit: 'requests', goal: 1 },
    {
      name: 'screen scripts after a rest',
      value: await mostScripts(browser, address, rest),
      unit: 'requests',
      goal: 0,
    },
  ])

async function mostScripts(
  browser: Browser,
  address: string,
  before?: (phone: Phone) => Promise<void>,
): Promise<number> {
  const phone = await Phone.open(browser, address, { roundTrip: 0 })
  await phone.agree()
  await phone.closeNotice()
  await phone.enter()
  await phone.walk()
  await before?.(phone)
  const counts: number[] = []
  for (const screen of SCREENS) {
    const { scripts } = phone
    await phone.page.evaluate(load, layoutNamed(screen))
    counts.push(phone.scripts - scripts)
  }
  await phone.close()
  return Math.max(...counts)
}

/** Until no script has come for a while. */
async function rest(phone: Phone): Promise<void> {
  for (let before = -1; phone.scripts > before; await phone.page.waitForTimeout(QUIET)) before = phone.scripts
}

/** Runs in the page. */
function load(screen: LayoutName): Promise<void> {
  return new Promise((loaded) => {
    zqx.ResMgr.loadPref(screen, (_, node) => {
      node?.destroy()
      loaded()
    })
  })
}
