import type { NodeProps, NodeRecord } from '#engine'
import { zqx } from '../../zqx'
import { BaseComponent, type CellClass, type EntryOf } from '../component/base_component'
import { ScrollView } from '../component/scroll_view'
import { Banner, type BannerProps, type Wash } from './banner'
import { List, type ListProps } from './list'
import { TimeLeft } from './time_left'
import type { Words } from './words'

export interface ActivityPageProps
  extends NodeProps,
    Pick<BannerProps, 'hero' | 'things' | 'title' | 'line'>,
    Pick<ListProps, 'columns' | 'grow' | 'empty' | 'ending'> {
  wash: Wash
  /** The layout of the rows; "reward_row_unit" takes `RewardLine`s. */
  cell?: ListProps['cell']
  /** Height of the banner. */
  head?: number
  /** Room between banner and rows, and under the rows, for what the page adds. */
  between?: number
  foot?: number
}

/** Who stands out against a wash. */
const HEROES: Record<Wash, string> = {
  fire: 'bear',
  water: 'fox',
  leaf: 'hare',
  spark: 'fox',
  stone: 'minnow',
  wind: 'fox',
  light: 'drake',
  night: 'bird',
}

/** The page of an event: a banner with title and time, and the list "rows" beneath it. It fills its parent. */
export class ActivityPage extends BaseComponent {
  static layout({
    wash,
    hero = HEROES[wash],
    things,
    title,
    line,
    cell = 'reward_row_unit',
    columns,
    grow,
    empty,
    ending,
    head = 264,
    between = 0,
    foot = 0,
    ...props
  }: ActivityPageProps): NodeRecord {
    return (
      <node left={0} right={0} top={0} bottom={0} {...props}>
        <Banner
          name="pageBanner"
          {...{ wash, hero, things, title, line }}
          focus="right"
          top={0}
          height={head}
        >
          <TimeLeft name="pageTime" left={30} bottom={26} />
        </Banner>
        <List
          name="rows"
          {...{ cell, columns, grow, empty, ending }}
          emptyIcon="icon-event"
          gap={8}
          left={0}
          right={0}
          top={head + 10 + between}
          bottom={foot}
        />
      </node>
    )
  }

  readonly banner = this.part('pageBanner', Banner)
  readonly time = this.part('pageTime', TimeLeft)

  /** The days on which the activity is shown; `text` has places for both. */
  showDates(activityId: number, text?: Words): void {
    const { getActivityShowTimeStart, getActivityShowTimeEnded } = zqx.DataMgr.getDataInst('Active')
    this.time.dates(getActivityShowTimeStart(activityId), getActivityShowTimeEnded(activityId), text)
  }

  /** The rows in the order given; see `inClaimOrder`. */
  show<Cell extends CellClass>(cell: Cell, rows: readonly EntryOf<Cell>[]): void {
    this.list('rows', cell).showItem(rows)
  }

  /** Brings a row to the top. */
  scrollTo(index: number): void {
    this.part('rows', ScrollView).setIndex(index)
  }
}
