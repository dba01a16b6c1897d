import type { Build } from '../build/build'
import { defineElement, type NodeProps, nodeRecord } from '../build/elements'
import { contentOf } from '../build/jsx-runtime'
import { registerKind } from '../build/kinds'
import { nodeAt } from '../build/path'
import type { NodeRecord } from '../build/record'
import { Mask } from '../picture/mask'
import { Node } from '../scene/node'
import { fillLayout, Layout, type LayoutRecord } from './layout'
import { ScrollView } from './scroll-view'
import { pick } from './settings'
import { AlignMode, edgesRecord } from './widget'

const FIELDS = { svi: 'inertia', sve: 'elastic', svv: 'vertical', svh: 'horizontal' } as const
const OWN = ['cancelInnerTouches', 'cancelDistance'] as const

export interface ScrollViewRecord extends LayoutRecord, Partial<Pick<ScrollView, (typeof OWN)[number]>> {
  /** Inertia, elastic, vertical, horizontal. */
  svi?: boolean | number
  sve?: boolean | number
  svv?: boolean | number
  svh?: boolean | number
  /** Path of the content. Without one it is made, and the layout fields are for it. */
  nd?: string
  content?: Node | undefined
}

/** Its only child is the content, with a size of its own or as a row, column or grid. */
export interface ScrollProps extends NodeProps {
  /** `vertical` unless set. */
  direction?: 'vertical' | 'horizontal' | 'both'
  /** Pixels after which a drag takes the touch from a button inside. */
  cancelDistance?: number
  /** Stops dead at its ends. */
  rigid?: boolean
}

declare module '../build/record' {
  interface ComponentRecords {
    scrollview: ScrollViewRecord
  }
}
declare module '../build/elements' {
  interface Elements {
    scroll: ScrollProps
  }
}

/** How a scroll view is filled and described; those that extend it start from it. */
export const scrollViewKind = {
  type: ScrollView,
  fill(view: ScrollView, record: ScrollViewRecord, build: Build) {
    for (const field of Object.keys(FIELDS) as (keyof typeof FIELDS)[]) {
      if (record[field] !== undefined) view[FIELDS[field]] = Boolean(record[field])
    }
    Object.assign(view, pick(record, OWN))
    const named = record.nd === undefined ? undefined : nodeAt(view.node, record.nd)
    view.content = (build.resolve(record.content) as Node | undefined) ?? named ?? ownContent(view, record)
  },
  describe: (view: ScrollView): ScrollViewRecord => ({
    svi: view.inertia,
    sve: view.elastic,
    svv: view.vertical,
    svh: view.horizontal,
    content: view.content,
    ...pick(view, OWN),
  }),
}
registerKind('scrollview', scrollViewKind)

/** The first child of the viewport: of the first node here that has a mask. What is missing is made. */
function ownContent(view: ScrollView, record: LayoutRecord): Node {
  const { node } = view
  const viewport = node.getComponent(Mask) ? node : (node.children[0] ?? child(node, 'mask'))
  if (viewport !== node && !viewport.getComponent(Mask)) viewport.addComponent(Mask)
  if (viewport.children[0]) return viewport.children[0]
  const content = child(viewport, 'content')
  content.setAnchor(view.horizontal ? 0 : 0.5, view.vertical ? 1 : 0.5)
  fillLayout(content.addComponent(Layout), record)
  return content
}

function child(parent: Node, name: string): Node {
  const node = new Node(name)
  node.size = parent.size
  parent.addChild(node)
  return node
}

/**
 * The record of a scroll view from an element's props. The content hangs from the end where scrolling begins;
 * across, it stands in the middle unless its own edges hold it.
 */
export function scrollRecord(
  { direction = 'vertical', cancelDistance = 7, rigid = false, children, ...props }: ScrollProps,
  type: 'scrollview' | 'pageview',
): NodeRecord {
  const svh = direction !== 'vertical'
  const svv = direction !== 'horizontal'
  const content = contentOf(children).map((record): NodeRecord => {
    const coms = record.coms ?? []
    const held = record.pos || direction === 'both' || coms.some((component) => component.type === 'widget')
    const middle = edgesRecord(svv ? { centerX: 0 } : { centerY: 0 }, AlignMode.resize)
    return {
      anc: { x: svh ? 0 : 0.5, y: svv ? 1 : 0.5 },
      ...record,
      coms: held ? coms : [...coms, { type: 'widget', ...middle }],
    }
  })
  return nodeRecord(
    { ...props, children: content },
    { type: 'mask' },
    { type, svh, svv, sve: !rigid, cancelDistance },
  )
}

defineElement('scroll', (props) => scrollRecord(props, 'scrollview'))
