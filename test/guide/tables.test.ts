import { expect, test } from 'vitest'
import { classNamed } from '#engine'
import { layoutNamed } from '../../src/layouts/names'
import { Config } from '../../src/tables'
import type { ActionRef } from '../../src/tables/rows/guideaction'
import { zqx } from '../../src/zqx'
import { play } from '../play'

const rowsOf = <Row>(table: Record<number, Row> | undefined) => Object.values(table ?? {})
const idOf = (ref: ActionRef) => Number.parseInt(String(ref).replace('~', ''), 10)
const present = <T>(list: (T | undefined)[]) => list.filter((each) => each !== undefined)

const isView = (name: string) =>
  new Promise((answer) =>
    zqx.ResMgr.loadPref(layoutNamed(name), (_error, node) => {
      node?.destroy()
      answer(!!node)
    }),
  )

test('whatever the guides name is there', async () => {
  await play('new')
  const [guides, steps] = [rowsOf(Config('guide')), rowsOf(Config('guidestep'))]
  const [nodes, actions] = [rowsOf(Config('guidenode')), rowsOf(Config('guideaction'))]
  const keys = (...kinds: number[]) =>
    guides.flatMap(({ type, key = [] }) => key.filter((_, at) => kinds.includes(type[at]!)).map(idOf))
  const named = {
    guide: [...keys(4), ...rowsOf(Config('task')).map(({ guideid }) => guideid)],
    task: keys(2, 3),
    guidestep: guides.flatMap(({ step }) => step),
    guidenode: steps.map(({ node }) => node),
    animpath: steps.map(({ keel }) => keel),
    guidewidget: steps.flatMap((step) => [
      ...[step.rectwidget, step.dialogwidget, step.girlwidget, step.handwidget, step.arrowswidget].flat(),
      ...(step.direction ?? []).flatMap(({ start, ended }) => [start.widget, ended.widget]),
    ]),
    guideaction: present([
      ...nodes.map(({ actionnode }) => actionnode),
      ...steps.flatMap((step) => [step.canshowaction, step.checkfinishaction, step.finishaction].flat()),
      ...steps.flatMap((step) => [step.startaction, step.endaction, step.checkaction].flat()),
    ]).map(idOf),
  }
  for (const table of Object.keys(named) as (keyof typeof named)[]) {
    const ids = present(named[table])
    expect(ids, table).not.toEqual([])
    expect(
      ids.filter((id) => !Config(table)?.[id]),
      table,
    ).toEqual([])
  }

  const paths = present([...steps.map(({ view }) => view), ...[...nodes, ...actions].map(({ node }) => node)])
  const views = [...paths.map((path) => path.split('/')[0]!), ...present(actions.map(({ script }) => script))]
  for (const view of new Set(views)) expect(await isView(view), view).toBe(true)
  for (const { script, action } of actions)
    expect(Reflect.get(script ? classNamed(script)!.prototype : zqx.CodeBase, action), action).toBeTypeOf(
      'function',
    )
})
