import { type NodeProps, type NodeRecord, RichText } from '#engine'
import { lang } from '../../global'
import { onDark } from '../../skin/on_dark'
import { zqx } from '../../zqx'
import { BaseComponent } from '../component/base_component'
import { Piece, Strip } from './pieces'
import { Rich } from './texts'
import { type Words, worded } from './words'

export interface TimeLeftProps extends NodeProps {
  /** Without the pill: on a page, or on plum and pictures. */
  bare?: 'page' | 'dark'
}

export interface Counting {
  /** Has the time in "${str0}"; without that place the time follows it. */
  text?: Words | undefined
  /** Writes the seconds left; "3d 6h" and "02:14:36" unless set. */
  format?: ((seconds: number) => string | false) | undefined
  /** Stands there when the time is over. */
  over?: Words | undefined
  /** Called once when the time runs out, but not for a stamp that had passed already: asking again can't loop. */
  onEnd?: (() => void) | undefined
}

/** Often enough that no second is left out. */
const TICK = 0.2

function shortTime(seconds: number): string {
  const time = zqx.CodeBase.transformSecondToData(seconds, false)
  if (!time?.D) return zqx.CodeBase.getTimeDownStrAtSecond(seconds)
  return `${time.D}${lang.Day}${time.H}${lang.HOUR}`.trim()
}

/** A clock with the time left until a stamp of the server's clock, or with dates. Unseen until it has either. */
export class TimeLeft extends BaseComponent {
  static layout({ bare, ...props }: TimeLeftProps): NodeRecord {
    const clock = bare ? 34 : 48
    const parts = [
      <Piece is="icon-clock" width={clock} height={clock} />,
      <node name="timeRoom" height={30}>
        <Rich name="timeWords" as="label" dark={bare !== 'page'} left={0} y={1} />
      </node>,
    ]
    const line = { height: 48, gap: 8, opacity: 0, ...props, fields: { dark: bare !== 'page' } }
    if (bare) return <row {...line}>{parts}</row>
    return (
      <Strip is="pill" padding={{ left: -4, right: 22 }} {...line}>
        {parts}
      </Strip>
    )
  }

  private dark = true
  private running: (Counting & { stamp: number }) | undefined
  private readonly words = this.part('timeWords', RichText)
  private readonly room = this.part('timeRoom')
  private widest = 0

  override onEnable(): void {
    this.tick()
  }

  /** The stamp is in seconds or milliseconds; it takes the place of what was counted before. */
  until(stamp: number | undefined, counting: Counting = {}): void {
    const { change13Timestamp, isTimeStampEffective } = zqx.CodeBase
    const end = Math.floor(change13Timestamp(stamp ?? 0) / 1000)
    this.widest = 0
    this.running = { ...counting, stamp: end, onEnd: isTimeStampEffective(end) ? counting.onEnd : undefined }
    this.schedule(this.tick, TICK)
    this.tick()
  }

  /** Two days by their stamps; `text` has places for both. Without an end there is nothing to show. */
  dates(start: number, end: number, text?: Words): void {
    if (!end) return this.say()
    const { getSpanByTime, getYMDByTime } = zqx.CodeBase
    this.say(text ? worded(text, getYMDByTime(start), getYMDByTime(end)) : getSpanByTime(start, end))
  }

  /** Stops counting and shows these words; without any it is unseen. */
  say(words?: Words): void {
    this.stop()
    this.widest = 0
    this.put(worded(words))
  }

  private stop(): void {
    this.running = undefined
    this.unschedule(this.tick)
  }

  private readonly tick = (): void => {
    if (!this.running) return
    const { stamp, text, format = shortTime, over, onEnd } = this.running
    const left = zqx.CodeBase.getCountDownByTimeStamp(stamp)
    if (!left && over !== undefined) this.say(over)
    else {
      // What has no form for 0 ends on its last second.
      const time = format(left) || (left ? shortTime(left) : '')
      const filled = worded(text, time)
      if (time) this.put(filled.includes(time) ? filled : `${filled.trimEnd()} ${time}`.trim())
    }
    if (left) return
    this.stop()
    onEnd?.()
  }

  private put(words: string): void {
    this.node.opacity = words ? 255 : 0
    this.words.string = this.dark ? onDark(words) : words
    // It only grows, or it would twitch with the width of the digits.
    this.widest = Math.max(this.widest, this.words.node.width)
    this.room.width = this.widest
  }
}
