import { type Action, call, fadeIn, fadeOut, loop, Node, sequence, timers, wait } from '#engine'
import type { HeaderTitle } from '../../core/component/header_title'
import type { Layers } from './layers'
import { NOTICE_LOOKS, type NoticeLook, type NoticePlace } from './notice_looks'
import { findNoticePlaces, type NoticePlaces } from './notice_places'

export interface Notice {
  gained?: boolean
  /** Who tells it; the notice ends with this node. */
  teller: Node
  /** Draws it anew for each kind of place. */
  draw(look: NoticeLook): Node
  /** Seconds to come, to stand and to go. */
  times: readonly [comes: number, stands: number, goes: number]
  ended?: () => void
}

/** The bar of the broadcast, which stays for long and gives way to all others. */
export interface NewsBar {
  node: Node
  /** Without a look there is no room now. */
  lookAs(look: NoticeLook | undefined): void
}

/** Seconds after which a notice has been read. */
const READ = 0.5

/** A notice that waits for its place, or stands there. */
class Line {
  /** Which of the place's rows it has. */
  row: number | undefined
  /** Others wait: all takes half the time. */
  hurried = false
  node: Node | undefined
  private look: NoticeLook | undefined
  private since = 0

  constructor(readonly notice: Notice) {}

  show(row: number, look: NoticeLook, layer: Node, ended: () => void): void {
    this.row = row
    if (!this.node) {
      const node = new Node('notice')
      this.node = node
      this.since = loop.time
      node.whenGone(() => this.node === node && ended())
      // A teller within a view would be cut off where that scrolls.
      const { teller } = this.notice
      const holder = layer.holds(teller) ? teller : layer
      holder.addChild(this.node)
      this.node.runAction(this.life())
    }
    if (look === this.look) return
    this.look = look
    this.node.clear()
    this.node.addChild(this.notice.draw(look))
  }

  get isRead(): boolean {
    return !!this.node && !this.notice.gained && loop.time - this.since > READ
  }

  /** There was more room in another view: it will be told anew. */
  wait(): void {
    const { node } = this
    this.node = undefined
    this.look = undefined
    node?.destroy()
  }

  private life(): Action {
    const [comes, stands, goes] = this.notice.times
    const steps = sequence(
      fadeIn(comes),
      wait(stands),
      fadeOut(goes),
      call((node) => node.destroy()),
    )
    return (node) => {
      if (comes) node.opacity = 0
      const run = steps(node)
      return (dt) => run(this.hurried ? 2 * dt : dt)
    }
  }
}

/** Gives each notice its place among the views. What finds no room there waits for it. */
export class Notices {
  private readonly lines: Line[] = []
  private places: NoticePlaces | undefined
  private bar: NewsBar | undefined
  private barRow: number | undefined
  private renewing = false
  private inMoment = false
  private raised: readonly HeaderTitle[] = []
  /** Where news begin in a view without header and window. */
  private top = 0

  constructor(private readonly layers: Layers) {}

  /** What brought it may yet close a window in the same frame, so it is seen from the next one on. */
  add(notice: Notice): void {
    this.lines.push(new Line(notice))
    loop.afterDraw(this.arrange)
  }

  /** Also those that wait. */
  drop(teller: Node): void {
    for (const line of this.lines.filter(({ notice }) => notice.teller === teller)) {
      this.lines.splice(this.lines.indexOf(line), 1)
      line.node?.destroy()
    }
    timers.once(this, this.arrange)
  }

  /** Nothing when the bar has no more to tell. */
  setBar(bar?: NewsBar): void {
    if (bar === this.bar) return
    this.bar = bar
    this.barRow = undefined
    this.arrange()
  }

  beginAt(top: number): void {
    this.top = top
  }

  /** What is on top has changed. It is in place once the frame is drawn. */
  readonly renewSoon = (): void => {
    if (!this.renewing) loop.afterDraw(this.renew)
    this.renewing = true
  }

  private readonly renew = (): void => {
    this.renewing = false
    this.forget()
    for (const line of this.lines) line.row = undefined
    this.barRow = undefined
    this.arrange()
  }

  private forget(): void {
    this.places?.window?.off('size', this.renewSoon)
    this.places = undefined
  }

  private find(): NoticePlaces {
    const places = findNoticePlaces(this.layers, this.top)
    places.window?.on('size', this.renewSoon)
    const { moment = false } = places
    if (moment && !this.inMoment)
      for (const line of this.lines.filter(({ isRead }) => isRead)) line.node?.destroy()
    this.inMoment = moment
    return places
  }

  private readonly arrange = (): void => {
    if (!this.lines.length && !this.bar) {
      this.forget()
      return this.raise([])
    }
    this.places ??= this.find()
    const { gains, news, titles } = this.places
    const isGain = ({ notice }: Line) => gains !== news && !!notice.gained
    this.fill(
      news,
      this.lines.filter((line) => !isGain(line)),
    )
    if (gains !== news) this.fill(gains, this.lines.filter(isGain))
    this.raise(this.barRow !== undefined || this.lines.some(({ row }) => row !== undefined) ? titles : [])
  }

  /** Who stands there stays; then come refusals, then gains. The bar gives way. */
  private fill(place: NoticePlace, lines: Line[]): void {
    const free = new Set(place.tops.keys())
    for (const { row } of lines) if (row !== undefined) free.delete(row)
    const isNews = place === this.places?.news
    const next = () => {
      const [row] = [...free].filter((each) => !isNews || each !== this.barRow)
      return row ?? [...free][0]
    }
    const rank = ({ node, notice }: Line) => (node ? 0 : notice.gained ? 2 : 1)
    for (const line of lines.filter(({ row }) => row === undefined).sort((a, b) => rank(a) - rank(b))) {
      const row = next()
      if (row === undefined) {
        line.wait()
        continue
      }
      free.delete(row)
      line.show(row, place.look, this.layers.get('info_view'), () => this.remove(line))
      this.put(line.node!, place, row)
    }
    const waits = lines.some(({ row }) => row === undefined)
    for (const line of lines) line.hurried = waits
    if (isNews) this.placeBar(place, free)
  }

  private placeBar(place: NoticePlace, free: Set<number>): void {
    if (!this.bar) return
    if (this.inMoment) return this.bar.lookAs(undefined)
    if (this.barRow === undefined || !free.has(this.barRow)) this.barRow = [...free][0]
    this.bar.lookAs(this.barRow === undefined ? undefined : place.look)
    if (this.barRow !== undefined) this.put(this.bar.node, place, this.barRow)
  }

  private put(node: Node, { look, tops }: NoticePlace, row: number): void {
    const layer = this.layers.get('info_view')
    const { x, y, width, height } = layer.box
    const middle = { x: x + width / 2, y: y + height - tops[row]! - NOTICE_LOOKS[look].height / 2 }
    node.position = layer.pointIn(node.parent!, middle)
  }

  private raise(titles: readonly HeaderTitle[]): void {
    for (const title of this.raised) if (!titles.includes(title)) title.makeRoom(false)
    for (const title of titles) if (!this.raised.includes(title)) title.makeRoom(true)
    this.raised = titles
  }

  private remove(line: Line): void {
    const at = this.lines.indexOf(line)
    if (at < 0) return
    this.lines.splice(at, 1)
    line.notice.ended?.()
    timers.once(this, this.arrange)
  }
}
