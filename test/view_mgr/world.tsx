import { onTestFinished } from 'vitest'
import { instantiate, type Node, type NodeRecord, registerPrefab, stage, touches } from '#engine'
import { globals } from '../../src/global'
import { layoutNamed as named } from '../../src/layouts/names'
import { Requests } from '../../src/mgrs/requests'
import * as circle from '../../src/view/common/login_reconnect_pop'
import { view_base } from '../../src/view/view_base'
import { zqx } from '../../src/zqx'
import { frames, openViews } from '../common/world'
import { useManagers, useTables } from '../core/world'

/** What the views of `makeViews` went through, in order: "name: step". */
export const steps: string[] = []

class TestView extends view_base {
  private data: unknown

  private tell(step: string): void {
    steps.push(`${this.node.name}: ${step}`)
  }

  override initData(data?: unknown): void {
    this.data = data
    if (data === 'bad') throw new Error('bad data')
    this.tell(`data ${data}, ${this.node.activeInHierarchy ? 'seen' : 'unseen'}`)
  }
  override onLoad(): void {
    super.onLoad()
    if (this.data === 'late bad') throw new Error('bad start')
    this.tell('load')
  }
  override onEnable(): void {
    super.onEnable()
    this.tell('enable')
  }
  override start(): void {
    this.tell('start')
  }
  override onDisable(): void {
    super.onDisable()
    this.tell('disable')
  }
  override onDestroy(): void {
    super.onDestroy()
    this.tell('destroy')
  }
}

/** Views that can be opened by these names. */
export function makeViews(names: readonly string[], layout: NodeRecord = <node width={200} height={100} />) {
  for (const name of names) registerPrefab({ name, layout, type: class extends TestView {} })
}

type Answer = (error: unknown, node?: Node) => void

/** A view manager whose views arrive when the test says so. */
export function slowViews() {
  useTables({ i18n: {}, err: {} })
  useManagers({
    Http: { getText: async () => {} },
    Net: { requests: new Requests() },
    TimeMgr: { resetOptionTimeCount() {}, getServTimes: () => 0 },
  })
  globals.WinSize = stage.window
  registerPrefab({ name: 'login_reconnect_pop', layout: circle.layout, type: circle.login_reconnect_pop })
  steps.length = 0
  onTestFinished(closeViews)
  const views = openViews()
  views.getUIView().parent!.setPosition(stage.window.width / 2, stage.window.height / 2)
  const arrive = holdLoads()
  return {
    views,
    arrive,
    /** Opens a view that loads at once. */
    open(name: string, data?: unknown, key?: string): view_base {
      views.showUI(named(name), null, 0, data, false, false, false, key)
      arrive(name)
      return views.getUIByName(named(key ?? name))!.getComponent(name) as view_base
    },
  }
}

function closeViews(): void {
  touches.lose()
  stage.scene.clear()
  frames(1)
  globals.SHOWLOADCIRCLE = false
  globals.SHOWMASK = false
}

/** Holds back all layouts until the test lets the oldest request for one of them have its answer. */
function holdLoads(): (name: string, error?: unknown) => void {
  const requests: [name: string, answer: Answer][] = []
  zqx.ResMgr.loadPref = (name, answer) => requests.push([name, answer])
  return (name, error) => {
    const at = requests.findIndex(([asked]) => asked === name)
    if (at < 0) throw new Error(`Nobody waits for ${name}`)
    const [[, answer]] = requests.splice(at, 1) as [[string, Answer]]
    if (error) answer(error)
    else answer(null, instantiate(name))
  }
}
