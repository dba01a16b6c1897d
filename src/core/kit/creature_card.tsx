import { type NodeProps, type NodeRecord, ProgressBar, Widget } from '#engine'
import { qualityColor } from '../../skin/look'
import { zqx } from '../../zqx'
import { getRewardPath, getSignPath } from '../component/picture_paths'
import { SpriteList } from '../component/sprite_list'
import { Bar } from './bar'
import { CellFrame, CellShade } from './cells'
import type { CreatureMarks } from './creature_cell'
import { type CreatureLike, factsOf, levelText, standInOf } from './creature_facts'
import { Kinds, Sex } from './creature_signs'
import { Figure, Stand } from './figure'
import { Piece, painted } from './pieces'
import { Stars } from './stars'
import { Tappable, tappable } from './tappable'
import { Txt } from './texts'

export const CREATURE_CARD = { width: 150, height: 186 }

const PICTURE = 134

export type CardMarks = Pick<
  CreatureMarks,
  'lit' | 'ticked' | 'dimmed' | 'level' | 'tag' | 'health' | 'tap'
> & {
  /** With its power. */
  powered?: boolean
  /** With the grade of its species. */
  graded?: boolean
  /** With the sign of its egg group. */
  grouped?: boolean
}

/** A living creature on a small card, with name, kinds, level, sex and stars. */
export class CreatureCard extends Tappable {
  static layout(props: NodeProps): NodeRecord {
    const line = {
      left: 4,
      right: 4,
      height: 28,
      align: 'center',
      valign: 'center',
      overflow: 'shrink',
    } as const
    return (
      <node {...CREATURE_CARD} {...props} use={[painted('row'), tappable()]}>
        <Piece name="light" is="row-on" cover hidden />
        <CellFrame name="frame" left={8} right={8} top={8} height={PICTURE}>
          <Stand name="figure" size={128} y={-44} />
          <sprite name="icon" width={96} height={96} />
          <Kinds name="kinds" size={32} left={0} top={0} />
          <sprite name="grade" width={49} height={28} right={2} top={4} />
          <sprite name="group" width={32} height={32} right={2} top={2} />
          <Txt name="power" as="badge" role="stressed" dark right={8} top={6} />
          <node name="health" width={26} height={76} right={0} top={10} hidden>
            <Bar name="bar" is="bar-green" rotation={-90} scale={0.6} width={76 / 0.6} />
          </node>
          <Stars name="stars" size={22} centerX={0} bottom={-4} />
          <row left={9} bottom={14} gap={2}>
            <Txt name="level" as="badge" dark />
          </row>
          <Sex name="sex" size={22} right={8} bottom={12} />
          <CellShade name="shade" cover hidden />
          <Txt name="why" as="badge" dark {...line} />
        </CellFrame>
        <Txt name="name" as="mapName" bottom={14} {...line} />
        <Piece name="tagged" is="badge" left={6} top={42} width={36} hidden>
          <Txt name="tag" as="badge" dark y={1} />
        </Piece>
        <Piece name="tick" is="tick" right={0} top={0} hidden />
      </node>
    )
  }

  /** An item that stands in for a creature is shown by its icon. */
  show(creature: CreatureLike, marks: CardMarks = {}): void {
    const { dimmed, tag } = marks
    const id = typeof creature === 'number' ? creature : creature.id
    const item = standInOf(id)
    const facts = item ? undefined : factsOf(creature)
    const quality = (item ?? facts?.card)?.quality ?? 0
    this.part('frame', SpriteList).index = quality
    this.write('name', item ? zqx.CodeBase.getConfigRealStr(item, 'name') : facts?.name)
    this.part('name').color = qualityColor.onPage[quality] ?? qualityColor.onPage[1]!
    this.picture('icon', item && getRewardPath(id))
    this.picture('grade', marks.graded && facts ? getSignPath(`pingji/${facts.card.assess}`) : undefined)
    this.picture('group', marks.grouped && facts ? getSignPath(`danzu/${facts.card.egg}`) : undefined)
    this.showFigure(!!facts)
    if (facts) this.part('figure', Figure).showCreature(facts.card.image)
    this.part('kinds', Kinds).show(facts?.card.attribute)
    this.part('stars', Stars).show(facts?.stars ?? 0)
    this.part('sex', Sex).show(facts?.sex)
    this.write('level', marks.level ?? levelText(facts?.level))
    this.write('power', marks.powered && facts?.power ? zqx.CodeBase.formatNumToBig(facts.power) : '')
    this.part('power', Widget).top = marks.graded ? 32 : 6
    this.shown('health', marks.health !== undefined)
    this.part('bar', ProgressBar).progress = marks.health ?? 0
    this.shown('shade', !!dimmed)
    this.write('why', dimmed === true ? '' : dimmed || '')
    this.shown('tagged', !!tag)
    this.write('tag', tag)
    this.shown('tick', marks.ticked)
    this.light(marks.lit)
    this.onTap(marks.tap)
  }

  light(on: boolean | undefined): void {
    this.shown('light', on)
  }

  /** Without its figure while a finger carries the creature. */
  showFigure(on: boolean): void {
    this.shown('figure', on)
  }
}
