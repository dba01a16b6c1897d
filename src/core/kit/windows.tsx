import {
  Component,
  type Content,
  component,
  type Fields,
  type NodeRecord,
  over,
  ref,
  sineOut,
  Widget,
} from '#engine'
import { HeaderTitle } from '../component/header_title'
import { ToPageEdges } from '../component/page_edges'
import { type BtnProps, PieceBtn } from './buttons'
import { painted } from './pieces'
import { type Caption, Txt } from './texts'

/** What a view's layout may set on its class. */
interface ViewProps {
  children?: Content
  fields?: Fields
}

export interface PopProps extends ViewProps {
  /** Without one the title is written by the class, in "txtTitle". */
  title?: Caption
  /** 576 for a question, 632 for lists and texts, 688 for grids. */
  width?: 576 | 632 | 688
  /** A method of the class; `close` unless set. False leaves the button out. */
  close?: BtnProps['click'] | false
  /** Room between the things in the window. */
  gap?: number
  /** Lies on the dimmed game itself. */
  beside?: Content
}

/** A pop-up: a window in the middle, as high as what it holds, over the dimmed game. A tap outside closes it. */
export function Pop({
  title,
  width = 632,
  close = 'close',
  gap = 24,
  beside,
  children,
  fields,
}: PopProps): NodeRecord {
  return (
    <node cover fields={{ winFull: true, winMask: true, switch: true, popupNode: ref('window'), ...fields }}>
      <column
        name="window"
        centerX={0}
        centerY={0}
        width={width}
        gap={gap}
        padding={{ bottom: 60 }}
        use={[painted('window'), { type: 'block' }]}
      >
        <node width={width} height={106 - gap}>
          <node centerX={0} top={46} use={component(HeaderTitle, { alone: 46, above: 24 })}>
            <Txt
              name="txtTitle"
              text={title}
              as="popupTitle"
              role="title"
              dark
              width={width - 180}
              height={46}
              align="center"
              valign="center"
              overflow="shrink"
            />
          </node>
          {close !== false && <PieceBtn name="ndCloseBtn" is="close" click={close} right={-10} top={-18} />}
        </node>
        {children}
      </column>
      {beside}
    </node>
  )
}

/** The view comes up from a little below. */
class RiseIn extends Component {
  override onLoad(): void {
    const { node } = this
    const widget = node.getComponent(Widget)!
    const rise = (share: number) => {
      widget.top = 48 * (1 - share)
      widget.bottom = -widget.top
      node.opacity = 255 * share
    }
    rise(0)
    node.runAction(over(0.18, () => rise, sineOut))
  }
}

export interface FullViewProps extends ViewProps {
  title?: Caption
  /** The rules of the view: a method that shows them. */
  help?: BtnProps['click']
  back?: BtnProps['click']
  /** Lies over the frame, from edge to edge of the window. */
  beside?: Content
  /** Layouts that the class makes with `instantiate`. */
  needs?: readonly string[]
  /** The content covers the brass corners at the foot, or has a footer of its own. */
  toFoot?: boolean
}

/** Height of the frame's lower corners over a page that ends at the frame. */
export const CORNERS = 24

/** What a full view lies on. What lies beneath it is hidden, and not drawn. */
export const Cloth = (): NodeRecord => (
  <sprite cover frame="skin/bg-tile" tiled use={[{ type: 'opaque' }, component(ToPageEdges)]} />
)

/** The ground and the header of a full view. */
export const viewGround = ({
  title,
  help,
  back = 'close',
}: Pick<FullViewProps, 'title' | 'help' | 'back'>): Content => [
  <Cloth />,
  // Between the light from above and the dark foot there is nothing to draw.
  <sprite cover frame="skin/bg-shade" fill="vertical" fillRange={-0.35} use={component(ToPageEdges)} />,
  <sprite cover frame="skin/bg-shade" fill="vertical" fillRange={0.4} use={component(ToPageEdges)} />,
  <sprite cover frame="skin/view-frame" use={component(ToPageEdges, { only: 'below' })} />,
  <PieceBtn name="btnBack" is="back" click={back} left={8} top={0} />,
  <node centerX={0} top={43} use={component(HeaderTitle)}>
    <Txt
      name="txtTitle"
      text={title}
      as="viewTitle"
      role="title"
      dark
      width={460}
      height={48}
      align="center"
      valign="center"
      overflow="shrink"
    />
  </node>,
  help !== undefined && <PieceBtn name="btnHelp" is="help" click={help} right={8} top={0} />,
]

/** A view that fills the window: header with title and way back, the content in the part "content". */
export function FullView({
  beside,
  children,
  fields,
  needs,
  toFoot = beside !== undefined,
  ...header
}: FullViewProps): NodeRecord {
  return (
    <node
      cover
      fields={{ winFull: true, ...fields }}
      needs={needs}
      use={[{ type: 'block' }, component(RiseIn)]}
    >
      {viewGround(header)}
      <node name="content" left={16} right={16} top={116} bottom={16 + (toFoot ? 0 : CORNERS)}>
        {children}
      </node>
      {beside}
    </node>
  )
}

/** The line of buttons at the foot of a window. */
export function Buttons({ children }: { children: Content }): NodeRecord {
  return <row gap={28}>{children}</row>
}
