import { instantiate, type Node, RichText } from '#engine'
import { Piece, Rich } from '../../core/kit'
import { NOTICE_LOOKS, type NoticeLook } from '../../mgrs/view_mgr/notice_looks'
import { onDark } from '../../skin/on_dark'
import { FloatingTips, inColor, tipsLayout } from './floating_tips'

export const layout = tipsLayout

const Tip = ({ look }: { look: NoticeLook }) => {
  const { ground, width, height } = NOTICE_LOOKS[look]
  return (
    <Piece is={ground} width={width} height={height}>
      <Rich name="rtText" as="label" dark align="center" y={2} />
    </Piece>
  )
}

/** At each side of the words. */
const MARGIN = 20
/** The words are that much smaller where one line doesn't hold them. */
const SMALL = 20 / 24

/** The texts that say something in passing, such as the reason why something was refused. */
export class main_tips_unit extends FloatingTips {
  private readonly waiting = new Set<string>()

  override onDisable(): void {
    super.onDisable()
    this.waiting.clear()
  }

  /** A text that still waits is not taken twice. */
  setString(text: string, color?: string | number): void {
    if (!text || this.waiting.has(text)) return
    this.waiting.add(text)
    this.add((look) => {
      this.waiting.delete(text)
      return draw(onDark(inColor(text, color)), look)
    })
  }
}

/** A long text has two smaller lines, and the ground grows downwards with them. */
function draw(text: string, look: NoticeLook): Node {
  const node = instantiate({ name: 'tip', layout: <Tip look={look} /> })
  const words = node.parts!.component('rtText', RichText)
  const room = node.width - 2 * MARGIN
  words.string = text
  if (words.node.width <= room) return node
  words.maxWidth = room / SMALL
  words.node.scale = SMALL
  const more = Math.max(0, words.node.height * SMALL - node.height)
  node.height += more
  node.y = -more / 2
  return node
}
