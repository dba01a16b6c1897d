import type { Node } from '#engine'
import { HeaderTitle } from '../../core/component/header_title'
import type { view_base } from '../../view/view_base'
import type { Layers } from './layers'
import { NOTICE_LOOKS, type NoticeLook, type NoticePlace } from './notice_looks'
import { GAP, NoticeRoom } from './notice_room'

export interface NoticePlaces {
  /** For what was gained. */
  gains: NoticePlace
  /** For all other news; the same place where there is only one. */
  news: NoticePlace
  /** They make room for a notice. */
  titles: HeaderTitle[]
  /** The notices hang over this window, whatever its height. */
  window?: Node
  /** A great moment: what was told before it ends, and one notice comes after the other. */
  moment?: boolean
}

const MAIN = 'main_sys'
const IN_HEADER = 43
const IN_TITLE_BAR = 41
const OVER_WINDOW = 20
const MOST = 6
/** Gains leave them so many rows. */
const ROWS_OF_NEWS = 2

/**
 * Finds where notices lie on no title, price, prize or button of what is on top now. In a view with neither header
 * nor window, news begin at `top`.
 */
export function findNoticePlaces(layers: Layers, top: number): NoticePlaces {
  const views = layers.frontViews()
  const room = new NoticeRoom(layers.get('info_view'), [...views, ...layers.guides()])
  return (
    underTitle(room) ?? inHeader(views, room) ?? overWindow(views, room) ?? betweenButtons(views, room, top)
  )
}

function underTitle(room: NoticeRoom): NoticePlaces | undefined {
  if (!room.slot) return undefined
  const place: NoticePlace = { look: 'pill', tops: [room.topOf(room.slot)] }
  return { gains: place, news: place, titles: [], moment: true }
}

function inHeader(views: readonly Node[], room: NoticeRoom): NoticePlaces | undefined {
  const titles = views.flatMap((view) => (windowOf(view) ? [] : HeaderTitle.within(view)))
  const place = room.place('header', [IN_HEADER])
  return titles.length && place.tops.length ? { gains: place, news: place, titles } : undefined
}

function windowOf(view: Node): Node | undefined {
  const window = (view.getComponent(view.name) as view_base | null)?.popupNode
  return window?.isValid ? window : undefined
}

/** A window that is too high for that has them in its title bar. */
function overWindow(views: readonly Node[], room: NoticeRoom): NoticePlaces | undefined {
  const [window] = views.flatMap((view) => windowOf(view) ?? [])
  if (!window) return undefined
  const edge = room.topOf(window)
  const top = edge - OVER_WINDOW - NOTICE_LOOKS.strip.height
  const over = room.place('strip', rows('strip', room.nearest('strip', top, 'above'), -1))
  if (over.tops.length) return { gains: over, news: over, titles: [], window }
  const titles = HeaderTitle.within(window)
  const within: NoticePlace = { look: 'header', tops: [edge + IN_TITLE_BAR] }
  return titles.length ? { gains: within, news: within, titles, window } : undefined
}

/** News lie below the upper bars, gains under the player's feet or at the edge that holds no button. */
function betweenButtons(views: readonly Node[], room: NoticeRoom, top: number): NoticePlaces {
  const news = room.place('pill', rows('pill', room.nearest('pill', top, 'below'), 1))
  const first = { ...news, tops: news.tops.slice(0, ROWS_OF_NEWS) }
  room.keep(first)
  const gains = room.place(
    'page',
    views.some(({ name }) => name === MAIN) ? underFeet(room) : atEdge(room, top),
  )
  room.keep(gains)
  const others = room.place('pill', news.tops.slice(ROWS_OF_NEWS)).tops
  return {
    gains: orElse(gains, room.height / 2),
    news: orElse({ ...news, tops: [...first.tops, ...others] }, top),
    titles: [],
  }
}

function underFeet({ height }: NoticeRoom): number[] {
  const [first, second, ...others] = rows('page', height / 2, 1)
  return [first!, second!, ...others.map((_, i) => height / 2 - (i + 1) * NOTICE_LOOKS.page.step)]
}

/** The upper edge ends below the upper bars. */
function atEdge(room: NoticeRoom, top: number): number[] {
  const lowest = room.height - GAP - NOTICE_LOOKS.page.height
  const [above, below] = [room.nearest('page', top, 'below'), room.nearest('page', lowest, 'above')]
  return lowest - below <= above ? rows('page', below, -1) : rows('page', above, 1)
}

const rows = (look: NoticeLook, first: number, way: 1 | -1) =>
  Array.from({ length: MOST }, (_, i) => first + i * way * NOTICE_LOOKS[look].step)

/** A notice that finds no room is seen all the same. */
const orElse = (place: NoticePlace, top: number): NoticePlace =>
  place.tops.length ? place : { ...place, tops: [top] }
