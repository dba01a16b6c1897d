import { afterEach, expect, it, vi } from 'vitest'
import { settings } from '../../src/config'
import { codeBase } from '../../src/mgrs/code_base'
import type { Http } from '../../src/mgrs/http'
import { checkClientVer } from '../../src/view/game/version'
import { texts, useManagers, useTables } from '../core/world'

afterEach(() => {
  settings.CVER = undefined
})

it.each([
  [{ result: true, client: '99' }, 1],
  [{ result: true, client: '98' }, 0],
  [{ result: 1, client: 98 }, 0],
  [{ result: false, client: '99' }, 0],
  [{ result: true }, 0],
  [{ result: true, client: '' }, 0],
  [null, 0],
])('asks a player with client 98 to load again after the answer %o: %d', (newest, times) => {
  settings.CVER = '98'
  useTables({ i18n: texts({ 1003001: 'Load again' }) })
  const showAlert = vi.fn()
  const getJson = (async ({ succ }) => succ?.(newest as never)) as typeof Http.getJson
  useManagers({ Http: { getJson }, ViewMgr: { showAlert }, CodeBase: codeBase })
  checkClientVer()
  expect(showAlert).toHaveBeenCalledTimes(times)
  // Nothing but its button closes it.
  if (times) expect(showAlert).toHaveBeenCalledWith(expect.objectContaining({ bgBlockTouch: true }))
})
