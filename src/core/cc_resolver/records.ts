import { type ComponentRecord, classNamed, kindNamed, type NodeRecord } from '#engine'
import '../component/list_record'
import type { DescribedComponent, DescribedNode, Property } from './description'
import { type Sources, scriptFields } from './values'

/** Pictures and font styles of the descriptions stand apart from the client's own. */
export const DESCRIBED = 'described/'

const TEXTS = ['label', 'richtext', 'editbox']

/** Fonts, pictures and scripts as this client names them; what it doesn't know is left out. */
export function layoutOf(node: DescribedNode, sources: Sources, withScripts: boolean): NodeRecord {
  const { coms = [], childs = [], ...own } = node
  const ground = coms.find(({ type, bgi }) => type === 'editbox' && bgi)?.bgi
  const children = ground ? grounded(childs, ground, node.size) : childs
  const ownGround = ground && children === childs ? [{ type: 'sprite', img: ground }] : []
  return {
    ...own,
    coms: [...ownGround, ...coms].flatMap((component) => componentOf(component, sources, withScripts)),
    childs: children.map((child) => layoutOf(child, sources, withScripts)),
  }
}

/** The background of an edit box, shown by its sprite children; the same list when it has none. */
function grounded(childs: DescribedNode[], img: unknown, size: DescribedNode['size']): DescribedNode[] {
  const isGround = ({ coms }: DescribedNode) => coms?.some(({ type }) => type === 'sprite')
  if (!childs.some(isGround)) return childs
  return childs.map((child) =>
    isGround(child)
      ? {
          ...child,
          size,
          coms: child.coms!.map((each) => (each.type === 'sprite' ? { ...each, m: 0, img } : each)),
        }
      : child,
  )
}

function componentOf(
  component: DescribedComponent,
  sources: Sources,
  withScripts: boolean,
): ComponentRecord[] {
  if (component.type === 'script') return withScripts ? script(component, sources) : []
  if (!kindNamed(component.type)) return []
  const record = { ...component }
  if (TEXTS.includes(record.type)) record.font = DESCRIBED + (record.font ?? 'default')
  if (typeof record.img === 'string') record.img = DESCRIBED + record.img
  if (record.type === 'scrollview')
    Object.assign(record, { type: 'list', prefabs: [], enterAnim: false, hideChild: true })
  return [record as unknown as ComponentRecord]
}

function script({ js, ps, ena }: DescribedComponent, sources: Sources): ComponentRecord[] {
  const name = String(js).split('/').at(-1)!
  if (!classNamed(name)) {
    console.warn(`There is no component class "${name}"`)
    return []
  }
  const fields = scriptFields((ps ?? []) as Property[], sources)
  return [{ type: 'script', js: name, fields, ...(ena === undefined ? {} : { ena }) }]
}
