import { Component, type NodeProps, type NodeRecord, ProgressBar, Sprite } from '#engine'
import { skinAtlas } from '../../skin/atlas'
import { textColor } from '../../skin/look'
import type { PieceName } from '../../skin/piece'
import { Config } from '../../tables'
import type { Bonus } from '../../tables/columns'
import { zqx } from '../../zqx'
import { BaseComponent } from '../component/base_component'
import { getSignPath } from '../component/picture_paths'
import { Bar } from './bar'
import { copies } from './copies'
import { Piece } from './pieces'
import { Txt } from './texts'

export interface StatValue {
  /** A row of the table `attribute`, which gives name and icon. */
  type?: number | undefined
  /** A text stands there as it is. */
  value?: number | string | undefined
  /** The numbers are parts of ten thousand. */
  percent?: boolean | number | undefined
  /** What the value becomes, after an arrow. */
  next?: number | string | undefined
  /** What comes on top, as "+12". */
  gain?: number | string | undefined
  /** Written after the value; a bar is full at it. */
  max?: number | undefined
  /** How full the bar is, 0 to 1, where no `max` is to be read. */
  share?: number | undefined
  /** In place of the attribute's. */
  name?: string | undefined
  icon?: PieceName | undefined
  /** Of name and value. */
  color?: number | undefined
}

/** An entry of a creature's `attrList`, a bonus of a table, or more. */
export type StatLike = StatValue | Readonly<Bonus>

/** The six attributes of every creature, from 1. */
const BASICS: readonly [icon: PieceName, bar: PieceName][] = [
  ['stat-health', 'bar-green'],
  ['stat-attack', 'bar-red'],
  ['stat-magic', 'bar-red'],
  ['stat-defence', 'bar-blue'],
  ['stat-ward', 'bar-blue'],
  ['stat-speed', 'bar-orange'],
]

const HEIGHT = 58
const [WITH_BAR, SLIM] = [88, 54]
/** Arrows stand below each other while the values after them are no wider. */
const NEXT = 72

const spelledOut = (stat: StatLike): StatValue =>
  'length' in stat ? { type: stat[0], value: stat[1], percent: stat[2] } : stat

/** The sign of an attribute. */
export class StatIcon extends BaseComponent {
  static layout({ size = 38, ...props }: NodeProps & { size?: number }): NodeRecord {
    return <sprite width={size} height={size} {...props} />
  }

  /** `piece` stands in place of the attribute's own. Without either the node is hidden. */
  show(type: number, piece = BASICS[type - 1]?.[0]): void {
    const sprite = this.getComponent(Sprite)!
    const sign = piece ? undefined : Config('attribute')?.[type]?.icon
    this.node.active = !!(piece ?? sign)
    if (sign) return this.autoSetSprite(sprite, getSignPath(sign))
    this.releaseNetPath(sprite)
    if (piece) sprite.spriteFrame = skinAtlas.getSpriteFrame(piece)
  }
}

interface StatProps extends NodeProps {
  /** A slim bar leaves the tile as low as one without. */
  bar?: boolean | 'slim' | undefined
}

/** An attribute on a tile: icon, name and value, with a bar or with what it becomes. */
export class Stat extends BaseComponent {
  static layout({ bar, ...props }: StatProps): NodeRecord {
    const slim = bar === 'slim'
    const centerY = slim ? 9 : bar ? 18 : 3
    return (
      <node width={324} height={slim ? SLIM : bar ? WITH_BAR : HEIGHT} {...props}>
        <Piece is="row" cover scale={0.7} />
        <StatIcon name="icon" left={10} centerY={3} />
        <Txt
          name="name"
          as="label"
          size={22}
          role="note"
          anchor={[0, 0.5]}
          centerY={centerY}
          width={100}
          height={bar ? 30 : 50}
          lineHeight={24}
          valign="center"
          overflow="shrink"
        />
        <row name="values" right={16} centerY={centerY} gap={6}>
          <Txt name="value" as="label" size={26} />
          <Txt name="gain" as="label" role="enough" hidden />
          <Piece name="arrow" is="stat-arrow" width={26} height={26} hidden />
          <node name="after" width={NEXT} height={34} hidden>
            <Txt name="next" as="label" size={26} role="enough" left={0} />
          </node>
        </row>
        {bar && <Bar name="bar" left={52} right={14} bottom={slim ? 10 : 13} scale={slim ? 0.4 : 1} />}
      </node>
    )
  }

  override initWidget(): void {
    for (const node of [this.node, this.part('values'), this.part('next')])
      node.on('size', () => this.arrange())
    this.arrange()
  }

  /** `more` adds to a record of the server's or a table's. */
  show(stat: StatLike, more?: StatValue): void {
    const {
      type = 0,
      value = 0,
      percent,
      next,
      gain,
      max,
      share,
      name,
      icon,
      color,
    } = { ...spelledOut(stat), ...more }
    const attribute = Config('attribute')?.[type]
    const written = (amount: number | string) =>
      percent && typeof amount === 'number' ? `${amount / 100}%` : amount
    this.write(
      'name',
      name ?? (attribute && zqx.CodeBase.getConfigRealStr(attribute, percent ? 'value1' : 'value')),
    )
    this.write('value', max === undefined ? written(value) : `${written(value)}/${written(max)}`)
    this.write('gain', gain ? `${typeof gain === 'number' && gain > 0 ? '+' : ''}${written(gain)}` : '')
    this.write('next', written(next ?? ''))
    this.part('name').color = color ?? textColor.onPage.note
    this.part('value').color = color ?? textColor.onPage.normal
    this.shown('gain', !!gain)
    this.shown('arrow', next !== undefined)
    this.shown('after', next !== undefined)

    const [, filling = 'bar-orange'] = BASICS[type - 1] ?? []
    this.part('icon', StatIcon).show(type, icon)
    const bar = this.partIf('bar', ProgressBar)
    if (bar) {
      bar.progress = Math.min(1, share ?? (max ? Number(value) / max : 0))
      bar.node.children[0]!.getComponent(Sprite)!.spriteFrame = skinAtlas.getSpriteFrame(filling)
    }
    this.arrange()
  }

  /** Numbers are never cut; the name has the room that they leave. */
  private arrange(): void {
    const { width } = this.node
    const left = this.part('icon').active ? 54 : 18
    this.part('after').width = Math.max(NEXT, this.part('next').width)
    this.part('name').x = left - width / 2
    this.part('name').width = Math.max(0, width - left - this.part('values').width - 20)
  }
}

const GAP = [8, 4] as const

interface StatGridProps extends NodeProps {
  columns?: number
  bars?: boolean
}

const TILES = { plain: <Stat />, bar: <Stat bar /> }

/** Attributes in columns that share its width; it is as high as they need. */
export class StatGrid extends Component {
  static layout({ columns = 2, bars = false, ...props }: StatGridProps): NodeRecord {
    return <grid width={656} {...props} columns={columns} gap={GAP} fields={{ columns, bars }} />
  }

  columns = 2
  bars = false

  override onLoad(): void {
    this.node.on('size', () => this.share())
    this.share()
  }

  /** `more` adds to each: `(_, at) => ({ next: after[at] })`. */
  show<Given extends StatLike>(stats: readonly Given[], more?: (stat: Given, at: number) => StatValue): void {
    const tiles = copies(this.node, TILES[this.bars ? 'bar' : 'plain'], stats.length)
    this.share()
    for (const [at, stat] of stats.entries()) tiles[at]!.getComponent(Stat)!.show(stat, more?.(stat, at))
  }

  private share(): void {
    const { node, columns } = this
    for (const tile of node.children) tile.width = (node.width + GAP[0]) / columns - GAP[0]
  }
}
