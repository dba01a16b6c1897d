import { type NodeProps, type NodeRecord, ProgressBar, Sprite, SpriteState } from '#engine'
import { color } from '../../skin/look'
import { getCellHeadPath, getRewardPath } from '../component/picture_paths'
import { SpriteList } from '../component/sprite_list'
import { Bar } from './bar'
import { CELL, CellFrame, CellShade } from './cells'
import { type CreatureLike, factsOf, standInOf } from './creature_facts'
import { Piece } from './pieces'
import { Stars } from './stars'
import { Tappable, tappable } from './tappable'
import { Txt } from './texts'

/** What a screen has to say about a creature or its place. */
export interface CreatureMarks {
  /** It is the one on show. */
  lit?: boolean | undefined
  /** It is one of those that were picked. */
  ticked?: boolean | undefined
  /** The place is not open yet; a text says until when. */
  locked?: boolean | string | undefined
  /** An empty place invites to fill it. */
  plus?: boolean | undefined
  /** The frame of an empty place that wants a creature of this quality. */
  quality?: number | undefined
  dot?: boolean | undefined
  /** It can't be used now; a word or two say why: "Resting". */
  dimmed?: boolean | string | undefined
  /** The player lacks it: its head is grey or a shadow, in an empty frame. */
  missing?: 'grey' | 'shadow' | undefined
  /** In the upper left corner, such as the number of its team. */
  tag?: string | number | undefined
  /** In place of its level. */
  level?: string | number | undefined
  /** Its health, 0 to 1. */
  health?: number | undefined
  tap?: (() => void) | undefined
}

/** The stars make room for it, and are smaller beside it: five would reach the next cell. */
const DOT = 36
const BESIDE_DOT = 0.8

/** A health bar lifts the level, and that the word on the cell. */
const ABOVE_LEVEL = 12

/** A creature's head in the frame of its quality, with level and stars; or a place for one. */
export class CreatureCell extends Tappable {
  static layout({ size = CELL, ...props }: NodeProps & { size?: number }): NodeRecord {
    const word = { as: 'badge', dark: true, width: size - 8, align: 'center', overflow: 'shrink' } as const
    return (
      <node width={size} height={size} {...props} use={tappable()}>
        <node name="light" hidden>
          <Piece is="glow" width={size * 1.7} height={size * 1.7} />
          <Piece is="row-on" y={-2} scale={0.8} width={(size + 14) / 0.8} height={(size + 18) / 0.8} />
        </node>
        <CellFrame name="frame" scale={size / CELL} />
        <sprite name="head" y={2} width={size * 0.86} height={size * 0.86} />
        <row name="starRow" centerX={0} top={-3}>
          <Stars name="stars" size={Math.round(size / 5)} />
          <node name="besideDot" width={DOT} hidden />
        </row>
        <column right={7} bottom={2} align="end" gap={-6}>
          <Txt name="level" as="count" dark />
          <node name="health" width={size - 14} height={22} hidden>
            <Bar name="bar" is="bar-green" y={-2} scale={0.6} width={(size - 14) / 0.6} />
          </node>
        </column>
        <Piece name="plus" is="plus" scale={size / 148} hidden />
        <CellShade name="shade" scale={size / CELL} hidden />
        <Piece name="lock" is="lock" y={12} hidden />
        <Txt name="until" {...word} y={-size / 4} />
        <Txt name="why" {...word} />
        <Piece name="tagged" is="badge" left={-6} top={-6} width={36} hidden>
          <Txt name="tag" as="badge" dark y={1} />
        </Piece>
        <Piece name="tick" is="tick" right={0} top={0} hidden />
        <Piece name="dot" is="dot" right={-6} top={-6} hidden />
      </node>
    )
  }

  /** Without a creature it is an empty place. An item that stands in for a creature is shown by its icon. */
  show(creature: CreatureLike | null | undefined, marks: CreatureMarks = {}): void {
    const { locked, dimmed, health, tag, missing } = marks
    const id = locked ? 0 : typeof creature === 'number' ? creature : (creature?.id ?? 0)
    const item = standInOf(id)
    const facts = item || locked ? undefined : factsOf(creature)
    this.part('frame', SpriteList).index = missing
      ? 0
      : ((item ?? facts?.card)?.quality ?? marks.quality ?? 0)
    this.part('head', Sprite).setState(missing === 'grey' ? SpriteState.grey : SpriteState.normal)
    this.part('head').color = missing === 'shadow' ? color.ink : 0xffffff
    this.picture('head', item ? getRewardPath(id) : facts && getCellHeadPath(id))
    this.showHead(true)
    this.part('stars', Stars).show(facts?.stars ?? 0)
    this.write('level', locked ? '' : (marks.level ?? (facts?.level || '')))
    this.shown('health', !!facts && health !== undefined)
    this.part('bar', ProgressBar).progress = health ?? 0
    this.shown('plus', marks.plus && !id && !locked)
    this.shown('shade', !!dimmed)
    this.write('why', dimmed === true ? '' : dimmed || '')
    this.part('why').y = health === undefined ? 0 : ABOVE_LEVEL
    this.shown('lock', !!locked)
    this.write('until', locked === true ? '' : locked || '')
    this.part('lock').y = locked === true ? 0 : 12
    this.shown('tagged', !!tag)
    this.write('tag', tag)
    this.shown('tick', marks.ticked)
    this.light(marks.lit)
    this.showDot(marks.dot)
    this.onTap(marks.tap)
  }

  light(on: boolean | undefined): void {
    this.shown('light', on)
  }

  showDot(on: boolean | undefined): void {
    this.shown('dot', on)
    this.shown('besideDot', on)
    this.part('starRow').scale = on ? BESIDE_DOT : 1
  }

  /** Without its head while a finger carries the creature. */
  showHead(on: boolean): void {
    this.shown('head', on)
  }
}

/** For a `ChoiceCell` in a list, which would cut a light off: the cell "head" with room for its ring. */
export const RingedHead = (props: NodeProps): NodeRecord => (
  <node width={120} height={120} {...props}>
    <Piece name="ndSelect" is="row-on" y={-2} scale={0.8} width={150} height={150} hidden />
    <CreatureCell name="head" />
  </node>
)
