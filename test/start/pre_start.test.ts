import { expect, it, vi } from 'vitest'
import { loop, Node, stage } from '#engine'
import { PreStartMgr } from '../../src/mgrs/pre_start_mgr'
import { useManagers } from '../core/world'

it('loads one layout after the other, then the scripts, and nothing in slow frames', () => {
  const script = { rel: 'later' }
  vi.stubGlobal('document', { querySelector: () => (script.rel === 'later' ? script : null) })
  const asked: string[] = []
  let arrive = () => {}
  useManagers({
    ResMgr: {
      loadPref(name, callback) {
        asked.push(name)
        arrive = () => callback(null, new Node())
      },
    },
    SoundMgr: { hold: () => () => {} },
  })
  const node = new Node()
  stage.scene.addChild(node)
  const manager = node.addComponent(PreStartMgr)
  const frames = (seconds: number) => {
    for (let i = 0; i < 5; i++) loop.step(seconds)
  }
  frames(0.01)
  manager.startLoadPre()
  frames(0.06)
  expect([asked, script.rel]).toEqual([[], 'later'])
  frames(0.05)
  expect(asked).toHaveLength(1)
  arrive()
  frames(0.01)
  arrive()
  manager.startLoadPre()
  frames(0.06)
  expect(script.rel).toBe('later')
  frames(0.01)
  expect(script.rel).toBe('modulepreload')
  expect(asked).toEqual(['common_uibase_sys', 'entity_build'])
})
