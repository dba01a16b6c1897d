import { Label, type NodeRecord } from '#engine'
import { nameColor } from '../../skin/look'
import { BaseComponent } from '../component/base_component'
import { getSignPath, getTitlePath } from '../component/picture_paths'
import { Acclaim } from './acclaim'
import { type CreatureLike, factsOf, levelText } from './creature_facts'
import { Kinds, Sex } from './creature_signs'
import { LAND_RIM, Landscape, type LandscapeProps } from './landscape'
import { Piece, Strip } from './pieces'
import { Plinth, type TrainerLook } from './plinth'
import { Stars } from './stars'
import { Txt } from './texts'

/** What is written on a stage. What is not given is left out. */
export interface Plate {
  name?: string | undefined
  /** Colours the name. */
  quality?: number | undefined
  /** Under the name, mostly the level. */
  line?: string | undefined
  power?: number | string | undefined
  kinds?: readonly number[] | undefined
  sex?: number | undefined
  stars?: number | undefined
  /** Stars up to this many stand there empty. */
  mostStars?: number | undefined
  /** A species' `assess` and `egg`. */
  grade?: number | undefined
  group?: number | undefined
  /** A row of the table `title`. */
  title?: number | undefined
  /** Trees reach no higher than its feet. */
  giant?: boolean | undefined
  /** A ring shines behind who has grown without another shape. */
  ringed?: boolean | undefined
}

/** The height for which figure and plinth have their own size, and how far they grow with it. */
const HEIGHT = 304
const LARGEST = 1.55
const FEET = 66
const LONGEST_NAME = 300
const EDGE = 20
const RING = 248
/** At a giant's feet: x, y, size. */
const TREES = [
  [-112, -14, 0.5],
  [-80, -34, 0.4],
  [88, -32, 0.42],
  [120, -12, 0.5],
] as const
/** On a narrower stage the figure keeps below the name plate. */
const WIDE = 560
const PLATE = 64

/** A figure on a plinth in a landscape, with its name plate; it is two thirds as high as the stage. */
export class Stage extends BaseComponent {
  /** On a wide, low stage the figure may stand `aside` of its middle, to leave the name plate free. */
  static layout({ land, bare, aside = 0, ...props }: LandscapeProps & { aside?: number }): NodeRecord {
    return (
      <node width={688} height={HEIGHT} {...props}>
        <Landscape name="landscape" land={land} bare={bare} cover />
        <mask {...LAND_RIM}>
          <Piece name="rays" is="rays" x={aside} width={460} height={460} opacity={170} />
        </mask>
        <Piece name="ring" is="ring-7" x={aside} width={RING} height={RING} hidden />
        <Acclaim name="acclaim" x={aside} size={RING} />
        <Plinth name="plinth" x={aside} size={268} />
        <node name="trees" x={aside} hidden>
          {TREES.map(([x, y, scale]) => (
            <Piece is="tree" anchor={[0.5, 0]} x={x} y={y} scale={scale} />
          ))}
        </node>
        <column left={EDGE} top={16} gap={4} align="start">
          <row name="signs" gap={8}>
            <Kinds name="kinds" />
            <column align="start" gap={-2}>
              <row gap={6}>
                <Txt name="name" as="rowTitle" size={32} dark />
                <Sex name="sex" />
              </row>
              <Txt name="line" as="label" dark />
            </column>
          </row>
          <Strip name="strength" is="pill" height={42} gap={10} padding={{ left: 2, right: 18 }} hidden>
            <Piece is="icon-battle" width={40} height={40} />
            <Txt name="power" as="label" role="stressed" dark />
          </Strip>
        </column>
        <column right={20} top={16} gap={4} align="end">
          <Stars name="stars" size={40} />
          <row gap={6}>
            <sprite name="group" width={40} height={40} hidden />
            <sprite name="grade" width={70} height={40} hidden />
            <sprite name="title" width={150} height={60} hidden />
          </row>
        </column>
      </node>
    )
  }

  private readonly plinth = this.part('plinth', Plinth)

  override initWidget(): void {
    for (const node of [this.node, this.part('signs')]) node.on('size', () => this.arrange())
    this.arrange()
  }

  /** A creature or a species; `plate` adds to what its record tells, or takes its place. */
  show(creature: CreatureLike | null | undefined, plate?: Plate): void {
    const { card, name, level, stars, sex, power } = factsOf(creature) ?? {}
    this.plinth.show(creature)
    const own = {
      name,
      quality: card?.quality,
      kinds: card?.attribute,
      line: levelText(level),
      stars,
      sex,
      power,
    }
    this.showPlate({ ...own, ...plate })
  }

  showTrainer(
    trainer: TrainerLook & Pick<Plate, 'name' | 'power' | 'title'> & { lv?: number },
    plate?: Plate,
  ): void {
    const { name, lv, power, title } = trainer
    this.plinth.showTrainer(trainer)
    this.showPlate({ name, line: levelText(lv), power, title, ...plate })
  }

  /** Whoever has a row in the table `image`: a boss, a keeper. */
  showImage(image: number | string | undefined, plate: Plate = {}, as?: 'creature' | 'trainer'): void {
    this.plinth.showImage(image, as)
    this.showPlate(plate)
  }

  /** Whoever stands there has reached something. */
  celebrate(): void {
    this.part('acclaim', Acclaim).celebrate()
  }

  /** A picture of the resource server in place of its landscape. */
  showLand(path: string): void {
    this.part('landscape', Landscape).showLand(path)
  }

  private showPlate({
    name,
    quality = 0,
    line,
    power,
    kinds,
    sex,
    stars = 0,
    mostStars,
    grade,
    group,
    title,
    giant = false,
    ringed = false,
  }: Plate): void {
    this.shown('trees', giant)
    this.shown('ring', ringed)
    const label = this.part('name', Label)
    label.string = name ?? ''
    label.node.color = nameColor('onDark', quality)
    label.node.setScale(Math.min(1, LONGEST_NAME / (label.node.width || 1)))
    this.write('line', line)
    this.shown('line', !!line)
    this.write('power', power)
    this.shown('strength', !!power)
    this.shown('kinds', !!kinds?.length)
    this.part('kinds', Kinds).show(kinds)
    this.part('sex', Sex).show(sex)
    this.shown('stars', !!(stars || mostStars))
    this.part('stars', Stars).show(stars, mostStars)
    const signs = {
      group: group ? getSignPath(`danzu/${group}`) : undefined,
      grade: grade ? getSignPath(`pingji/${grade}`) : undefined,
      title: getTitlePath(title),
    }
    for (const [part, path] of Object.entries(signs)) {
      this.shown(part, !!path)
      this.picture(part, path)
    }
  }

  /** The figure grows with the stage; what height is left is shared above and below it. */
  private arrange(): void {
    const { width, y } = this.node.box
    const height = this.node.height - (width < WIDE ? PLATE : 0)
    const scale = Math.min(LARGEST, height / HEIGHT, width / HEIGHT)
    const feet = y + FEET * scale + (height - HEIGHT * scale) / 3
    for (const part of ['plinth', 'trees']) {
      this.part(part).setScale(scale)
      this.part(part).y = feet
    }
    for (const part of ['rays', 'ring', 'acclaim']) {
      this.part(part).setScale(scale)
      this.part(part).y = feet + 100 * scale
    }
    const signs = this.part('signs')
    signs.setScale(Math.min(1, (width - 2 * EDGE) / (signs.width || 1)))
  }
}
