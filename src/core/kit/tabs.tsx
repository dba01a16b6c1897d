import { component, type Node, type NodeProps, type NodeRecord, Sprite } from '#engine'
import { skinAtlas } from '../../skin/atlas'
import type { PieceName } from '../../skin/piece'
import { ToPageEdges } from '../component/page_edges'
import { Badge } from './badge'
import { type BtnProps, pressable } from './buttons'
import { Piece } from './pieces'
import { type Caption, Txt } from './texts'

/** The bar at the foot of a view, under its slots or buttons. */
export function Footer({ children, ...props }: NodeProps): NodeRecord {
  return (
    <node left={0} right={0} bottom={0} height={138} {...props}>
      <Piece is="footer" cover use={[{ type: 'block' }, component(ToPageEdges, { only: 'below' })]} />
      {children}
    </node>
  )
}

/** How a slot looks where the player is, and elsewhere. */
const PLACES = {
  here: { is: 'slot-on', icon: 84, y: 20 },
  elsewhere: { is: 'slot-off', icon: 72, y: 12 },
} as const

interface SlotProps extends NodeProps {
  icon?: PieceName
  /** Makes the picture a part of that name. */
  iconName?: string
  text?: Caption
  /** Makes the caption a part of that name. */
  label?: string
  click: BtnProps['click']
}

/** A place on the footer: a picture over its name. */
export function Slot({ icon, iconName, text, label, click, children, ...props }: SlotProps): NodeRecord {
  const place = PLACES.elsewhere
  return (
    <Piece is={place.is} {...props} use={pressable(click)}>
      <sprite
        name={iconName}
        frame={icon && `skin/${icon}`}
        y={place.y}
        width={place.icon}
        height={place.icon}
      />
      {(text !== undefined || label !== undefined) && <SlotName name={label} text={text} />}
      {children}
    </Piece>
  )
}

export const SlotName = ({ text, name }: { text?: Caption | undefined; name?: string | undefined }) => (
  <Txt name={name} text={text} as="label" dark y={-40} width={132} align="center" overflow="shrink" />
)

/** Shows on a slot whether the player is there. */
export function lightSlot(slot: Node, here: boolean): void {
  const { is, icon, y } = PLACES[here ? 'here' : 'elsewhere']
  const picture = slot.children[0]!
  slot.getComponent(Sprite)!.spriteFrame = skinAtlas.getSpriteFrame(is)
  picture.setSize(icon, icon)
  picture.y = y
}

/** The chosen tab reaches so far over the card's edge; the others end at it. */
const OVER_EDGE = 8

/**
 * A tab on the upper edge of a card. Its parts: "ndNormal" and "ndSelect" with the captions "txtNormal" and
 * "txtSelect", and the red point "redPoint".
 */
export function CardTab({ click, children, ...props }: NodeProps & { click: BtnProps['click'] }): NodeRecord {
  const caption = { left: 14, right: 14, centerY: -2, align: 'center', overflow: 'shrink' } as const
  return (
    <node width={160} height={76} {...props} use={pressable(click)}>
      <Piece name="ndNormal" is="tab-off" left={0} right={0} top={0} bottom={OVER_EDGE}>
        <Txt name="txtNormal" as="tab" dark {...caption} />
      </Piece>
      <Piece name="ndSelect" is="tab-on" cover hidden>
        <Txt name="txtSelect" as="tab" {...caption} />
      </Piece>
      <Badge name="redPoint" />
      {children}
    </node>
  )
}
