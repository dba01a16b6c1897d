import { Node } from '#engine'
import { Config } from '../../tables'
import type { GuideStepRow } from '../../tables/rows/guidestep'
import { zqx } from '../../zqx'
import { callActionFuncs, nodeOfAction } from './actions'

/** Where a step takes place. */
export interface Setting {
  /** From the view's root down to the target, or to the end of the view's path. */
  nodes?: Node[]
  target?: Node
}

/** Nothing while the step has to wait. */
export function settingOf({ view, canshowaction, node, rect, item }: GuideStepRow): Setting | undefined {
  const nodes = view ? zqx.ViewMgr.getNodeFromPath(view) : undefined
  if (nodes === null || !callActionFuncs(canshowaction)) return undefined
  if (node) return aimedAt(chainOfNode(node))
  if (!rect && item?.[0]) return aimedAt(chainOfItem(item[0]))
  return { nodes }
}

const aimedAt = (nodes: Node[] | null | undefined) => (nodes ? { nodes, target: nodes.at(-1) } : undefined)

function chainOfNode(id: number): Node[] | null | undefined {
  const { node, actionnode } = Config('guidenode')?.[id] ?? {}
  if (node) return zqx.ViewMgr.getNodeFromPath(node, 1)
  const target = actionnode ? nodeOfAction(actionnode) : undefined
  return target && [target]
}

function chainOfItem({ view, script, item }: NonNullable<GuideStepRow['item']>[number]): Node[] | undefined {
  const nodes = zqx.ViewMgr.getNodeFromPath(view)
  const owner = nodes?.at(-1)?.getComponent(script)
  const getItems: unknown = owner && Reflect.get(owner, 'getItems')
  const items: unknown[] = (typeof getItems === 'function' && getItems.call(owner, item)) || []
  const target = items.find((each): each is Node => each instanceof Node && each.activeInHierarchy)
  return nodes && target ? [...nodes, target] : undefined
}
