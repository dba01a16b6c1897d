import {
  type Click,
  type ComponentRecords,
  clickRecords,
  type NodeProps,
  type NodeRecord,
  Transition,
} from '#engine'
import { color } from '../../skin/look'
import type { PieceName } from '../../skin/piece'
import '../component/button'
import { Piece, painted } from './pieces'
import { type Caption, Txt } from './texts'

type Behaviour = Partial<Omit<ComponentRecords['gameButton'], 'ps' | 'target'>>

export interface BtnProps extends NodeProps, Behaviour {
  text?: Caption | undefined
  /** Makes the caption a part of that name. */
  label?: string
  /** Gold is the one thing to press next; red destroys, leaves, closes; grey says why not. */
  kind?: 'gold' | 'blue' | 'red' | 'grey'
  as?: 'wide' | 'normal' | 'small'
  /** A method of the layout's class, alone or with the text that it gets. */
  click?: Click
}

const PIECES = { wide: 'btn-wide', normal: 'btn', small: 'btn-small' } as const
const HEIGHTS = { wide: 96, normal: 84, small: 68 }
const WIDTHS = { wide: 360, normal: 240, small: 152 }
const FONTS = { wide: 'wideButton', normal: 'button', small: 'smallButton' } as const
const RIMS = { gold: color.goldRim, blue: color.blueRim, red: color.redRim, grey: color.greyRim }

const BEHAVIOUR = [
  'clickDelay',
  'delayTips',
  'loginTouch',
  'firstTouchDelay',
  'longTouchDelay',
  'btnId',
  'goToBtnIdView',
  'addBgSprite',
  'openUi',
  'initData',
  'openTips',
  'interactable',
  'autoGrey',
] as const

/** Makes any node a button of the game. */
export function pressable(click: Click | undefined, behaviour: Behaviour = {}) {
  const fields = Object.fromEntries(
    BEHAVIOUR.filter((name) => behaviour[name] !== undefined).map((name) => [name, behaviour[name]]),
  )
  return {
    type: 'gameButton',
    transition: Transition.scale,
    zoomScale: 0.95,
    duration: 0.06,
    ps: clickRecords(click),
    ...fields,
  } as const
}

/** A button with a caption. */
export function Btn({
  text,
  label,
  kind = 'blue',
  as = 'normal',
  click,
  children,
  ...props
}: BtnProps): NodeRecord {
  const width = props.width ?? WIDTHS[as]
  return (
    <node
      {...props}
      width={width}
      height={HEIGHTS[as]}
      use={[
        painted(`${PIECES[as]}-${kind}` as PieceName),
        pressable(click, props),
        ...[props.use ?? []].flat(),
      ]}
    >
      {(text !== undefined || label !== undefined) && (
        <Txt
          name={label}
          text={text}
          as={FONTS[as]}
          dark
          outline={RIMS[kind]}
          y={5}
          width={width - 40}
          height={46}
          align="center"
          valign="center"
          overflow="shrink"
        />
      )}
      {children}
    </node>
  )
}

/** A picture of the skin as a button; its touch area is never smaller than a finger. */
export function PieceBtn({
  is,
  click,
  ...props
}: NodeProps & Behaviour & { is: PieceName; click?: Click }): NodeRecord {
  return (
    <node width={88} height={88} {...props} use={[pressable(click, props), ...[props.use ?? []].flat()]}>
      <Piece is={is} />
    </node>
  )
}
