import { expect, onTestFinished, vi } from 'vitest'
import { takePayment } from '../../sandbox/features/recharge/products'
import { changeRole } from '../../sandbox/features/role/role'
import { heldOf } from '../../src/mgrs/code_base/items'
import type { PredicateName } from '../../src/mgrs/redpoint_mgr/red_cfgs'
import { zqx } from '../../src/zqx'
import { cell, inside, play, player, scrollTo, seconds, tap } from '../play'

/** Packages of the recharge shop, by their diamonds. */
const PACKAGES = { 60: 103, 300: 104, 600: 105, 1200: 106 }

export { heldOf as held }

/** Whether a button shows that red point. */
export function lit(predicate: PredicateName) {
  // What waits for a calm frame is decided first.
  for (let frame = 0; frame < 500; frame++) zqx.RPMgr.update(0)
  const buttons = Object.entries(zqx.RPMgr.getRedCfgs()).filter(([, cfg]) => cfg?.func === predicate)
  expect(buttons, `No button shows ${predicate}`).not.toEqual([])
  return buttons.some(([id]) => !!zqx.RPMgr.getRPData(Number(id)))
}

export const row = (index: number) => cell('rows', index)

/** A trainer who may see the events and has done nothing yet. */
export const playBeginner = () => play('new', { prepare: (trainer) => changeRole(trainer, { lv: 30 }) })

export async function topUp(diamonds: keyof typeof PACKAGES) {
  takePayment(player, PACKAGES[diamonds])
  await seconds(0.5)
}

/** Chooses a page in the host's strip. */
export async function turnTo(name: string) {
  await scrollTo(inside('svBtns', name))
  await tap(inside('svBtns', name))
}

/** Taps a button of the main screen, also one in the drawer. */
export async function tapButton(name: string) {
  await scrollTo(name)
  await tap(name)
}

/** The events' reward rows come only when the result is called. */
export function holdRewards(): () => void {
  const { getJson } = zqx.Http
  const held: (() => void)[] = []
  const http = vi.spyOn(zqx.Http, 'getJson').mockImplementation(async (request) => {
    if (!JSON.stringify(request.param).includes('GetActivityInfo')) return getJson(request)
    held.push(() => getJson(request))
  })
  onTestFinished(() => http.mockRestore())
  return () => {
    http.mockRestore()
    for (const arrive of held) arrive()
  }
}
