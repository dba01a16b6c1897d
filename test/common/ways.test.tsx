/*
 * Opens one view by name, waits until the manager can find it under that name, closes it through
 * its own component, and checks that the manager then neither reports nor counts it.
 */
import { expect, it } from 'vitest'
import type { view_base } from '../../src/view/view_base'
import { loaded, openViews } from './world'

const VIEW = 'weather_des_sys'

it('a view whose way names no key goes by its own name, and leaves the screen free', async () => {
  const views = openViews()
  views.showUI(VIEW, null, 0, undefined, false, false, false, '')
  const root = await loaded(() => views.getUIByName(VIEW))
  ;(root.getComponent(VIEW) as view_base).close()
  expect([views.isUIExit(VIEW), views.getShowUINum()]).toEqual([undefined, 0])
})
