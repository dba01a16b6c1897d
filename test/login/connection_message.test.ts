import { afterEach, expect, it, vi } from 'vitest'
import { timers } from '#engine'
import { globals } from '../../src/global'
import { LoadingCircle } from '../../src/mgrs/view_mgr/loading_circle'
import { useManagers } from '../core/world'

afterEach(() => {
  globals.SHOWLOADCIRCLE = false
})

it('tells of a lost connection although the pop-up was still loading as the loading circle', () => {
  let arrive: ((view: object) => void) | undefined
  const closeUI = vi.fn()
  const ViewMgr = {
    isUIExit: () => (arrive ? { zIndex: 0 } : undefined),
    // A view that is loading answers only who asked first.
    showUI(_name: string, shown: (view: object) => void) {
      arrive ??= shown
    },
    getUIByName: () => null,
    closeUI,
    showMaskBtn: () => {},
    hideMaskBtn: () => {},
  }
  useManagers({ ViewMgr: ViewMgr as never })

  const circle = new LoadingCircle()
  circle.show('some_view')
  timers.tick(0.2)
  circle.tell({ type: 1 })
  circle.hide('some_view')
  expect(closeUI).not.toHaveBeenCalled()
  const setData = vi.fn()
  arrive?.({ setData })
  expect(setData).toHaveBeenCalledWith({ type: 1 })
})
