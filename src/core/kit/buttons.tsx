import {
  type Click,
  Component,
  type ComponentRecords,
  clickRecords,
  component,
  Label,
  LabelOutline,
  type NodeProps,
  type NodeRecord,
  Sprite,
  Transition,
} from '#engine'
import { skinAtlas } from '../../skin/atlas'
import { color, textColor } from '../../skin/look'
import type { PieceName } from '../../skin/piece'
import '../component/button'
import { i18nTxt } from '../component/i18n_txt'
import { Piece, painted } from './pieces'
import { type Caption, Txt } from './texts'
import { type Words, worded } from './words'

type Behaviour = Partial<Omit<ComponentRecords['gameButton'], 'ps' | 'target' | 'delayTips'>>

/** Gold is the one thing to press next; red destroys, leaves, closes; grey says why not. */
export type BtnKind = 'gold' | 'blue' | 'red' | 'grey'

export interface PressProps extends NodeProps, Behaviour {
  /** A method of the layout's class, alone or with the text that it gets. */
  click?: Click
}

export interface BtnProps extends PressProps {
  text?: Caption | undefined
  /** Makes the caption a part of that name. */
  label?: string
  kind?: BtnKind
  as?: 'wide' | 'normal' | 'small'
}

const PIECES = { wide: 'btn-wide', normal: 'btn', small: 'btn-small' } as const
const HEIGHTS = { wide: 96, normal: 84, small: 68 }
const WIDTHS = { wide: 360, normal: 240, small: 152 }
const FONTS = { wide: 'wideButton', normal: 'button', small: 'smallButton' } as const
const RIMS = { gold: color.goldRim, blue: color.blueRim, red: color.redRim, grey: color.greyRim }

const BEHAVIOUR = [
  'clickDelay',
  'pays',
  'free',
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

/** The `clickDelay` of steps that players repeat by habit: a hair longer than between the halves of a double tap. */
export const QUICK = 0.349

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
    // The first tap has worked: nobody has to hear that the second came too soon.
    delayTips: false,
    ps: clickRecords(click),
    ...fields,
  } as const
}

/** The same as the `use` of a piece whose user may add to it. */
export const pressed = (click: Click | undefined, props: PressProps) => [
  pressable(click, props),
  ...[props.use ?? []].flat(),
]

/** Changes the kind and the caption of a `Btn`. */
export class BtnFace extends Component {
  size: NonNullable<BtnProps['as']> = 'normal'

  /** Without words the caption stays. */
  show(kind: BtnKind, words?: Words): void {
    this.getComponent(Sprite)!.spriteFrame = skinAtlas.getSpriteFrame(`${PIECES[this.size]}-${kind}`)
    const caption = this.node.children[0]
    const rim = caption?.getComponent(LabelOutline)
    if (!caption || !rim) return
    rim.color = RIMS[kind]
    if (words === undefined) return
    // Or the layout's caption would come back with the button.
    caption.getComponent(i18nTxt)?.destroy()
    caption.getComponent(Label)!.string = worded(words)
  }
}

/** A button with a caption. Its name leads to the `BtnFace`. */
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
        component(BtnFace, { size: as }),
        ...pressed(click, props),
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

/** A lesser action, as underlined words. */
export function LinkBtn({
  text,
  label,
  dark = false,
  click,
  ...props
}: Omit<BtnProps, 'kind' | 'as'> & { dark?: boolean }): NodeRecord {
  const ink = textColor[dark ? 'onDark' : 'onPage'].link
  return (
    <column padding={8} {...props} use={pressed(click, props)}>
      <Txt name={label} text={text} as="label" role="link" dark={dark}>
        <Piece is="line" height={2} left={0} right={0} bottom={-1} color={ink} />
      </Txt>
    </column>
  )
}

/** Leave and explain. */
const FREE = new Set<PieceName>(['back', 'close', 'help'])

/** A picture of the skin as a button; its touch area is never smaller than a finger. */
export function PieceBtn({ is, click, ...props }: PressProps & { is: PieceName }): NodeRecord {
  return (
    <node width={88} height={88} {...props} use={pressed(click, { free: FREE.has(is), ...props })}>
      <Piece is={is} />
    </node>
  )
}
