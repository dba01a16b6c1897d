import { guarded, Node } from '#engine'
import { Config } from '../../tables'
import type { ActionRef } from '../../tables/rows/guideaction'
import { warnOnce } from '../../tables/warn_once'
import { zqx } from '../../zqx'

/** The call that a reference stands for; nothing while its row, node, component or method is missing. */
export function getGuideActionFunc(ref: ActionRef): (() => unknown) | undefined {
  const negated = String(ref).includes('~')
  const [id = '', ...given] = String(ref)
    .slice(negated ? 1 : 0)
    .split('|')
  const row = Config('guideaction')?.[Number(id)]
  const nodes = row?.node ? zqx.ViewMgr._getNodes(row.node.split('/')) : undefined
  // Its view is not open yet; the guide waits for it.
  if (row?.node && !nodes) return undefined
  const owner = nodes ? nodes.at(-1)?.getComponent(row?.script ?? '') : zqx.CodeBase
  const method: unknown = row && owner && Reflect.get(owner, row.action)
  if (!row || typeof method !== 'function') {
    warnOnce('A guide finds nothing for the action', id)
    return undefined
  }
  return () => {
    let answer: unknown
    guarded(`The guide's action ${id} failed`, () => {
      answer = method.apply(owner, given.length ? given : [row.actionParam].flat())
    })
    return negated ? !answer : answer
  }
}

/** Calls them all. The last answer that differs from `usual` counts; one that cannot be called says no. */
export function callActionFuncs(refs: readonly ActionRef[] = [], usual = true): boolean {
  let result = usual
  for (const ref of refs) {
    const call = getGuideActionFunc(ref)
    if (!call) {
      result = false
      continue
    }
    const answer = call()
    if (Number(answer) !== Number(usual)) result = !!answer
  }
  return result
}

export function nodeOfAction(ref: ActionRef): Node | undefined {
  const answer = getGuideActionFunc(ref)?.()
  return answer instanceof Node ? answer : undefined
}
