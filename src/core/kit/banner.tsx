import { Label, type NodeProps, type NodeRecord, Sprite } from '#engine'
import { skinAtlas } from '../../skin/atlas'
import { onDark } from '../../skin/on_dark'
import type { PieceName } from '../../skin/piece'
import { BaseComponent } from '../component/base_component'
import { getMascotPath, getRewardPath } from '../component/picture_paths'
import { Piece } from './pieces'
import { type Caption, Rich, Txt } from './texts'
import { squeeze, type Words, worded } from './words'

type WashOf<Name> = Name extends `wash-${infer Wash}` ? Wash : never
export type Wash = WashOf<PieceName>

export interface BannerLook {
  wash?: Wash | undefined
  /** A picture in the folder "mascot": a creature ("fox"), a trainer ("f12") or an object ("chest"). */
  hero?: string | undefined
  /** Lie beside the hero: ids of items, or names of item pictures. */
  things?: readonly (number | string)[] | undefined
  title?: Words | undefined
  /** Under the title; it may have colours. */
  line?: Words | undefined
}

export interface BannerProps extends NodeProps, BannerLook {
  title?: Caption | undefined
  line?: Caption | undefined
  /** Where the light and the hero are; on the right of a title, else in the middle. */
  focus?: 'left' | 'middle' | 'right'
  rays?: boolean
}

const [WIDTH, HEIGHT] = [688, 264]
/** The picture ends under the rim. */
const RIM = 8
/** From the side to the light. */
const SIDE = 152
const WASH = 2240
/** The hero in a banner 480 high. In a higher one it grows, with what lies beside it. */
const [HERO, HIGH, LARGEST] = [360, 480, 1.4]
/** Of the hero's picture, so much on each side is bare. */
const BARE = 28
/** Share of the hero's picture that lies below its feet. */
const BELOW_FEET = 0.14
const TITLE = { as: 'result', dark: true, outlineWidth: 5, anchor: [0, 0.5] } as const

/** A lit landscape in a brass rim, of any size; as wide as its parent unless set. What stands in it lies on top. */
export class Banner extends BaseComponent {
  static layout({ wash, hero, things, title, line, focus, rays = true, ...props }: BannerProps): NodeRecord {
    const across = props.width === undefined ? { left: 0, right: 0 } : {}
    const look = { wash, hero, things, title, line }
    return (
      <node width={WIDTH} height={HEIGHT} {...across} {...props} fields={{ look, focus }}>
        <mask left={RIM} right={RIM} top={RIM} bottom={RIM}>
          <node name="bannerLight">
            <Piece name="bannerWash" is={`wash-${wash ?? 'night'}`} width={WASH} height={WASH} />
            <Piece name="bannerRays" is="rays" opacity={178} hidden={!rays} />
            <Piece is="glow" width={300} height={300} opacity={rays ? 255 : 110} />
          </node>
          <Piece name="bannerLand" is="banner-land" anchor={[0.5, 0]} />
          <node name="bannerGround">
            <sprite name="bannerHero" width={256} height={256} anchor={[0.5, BELOW_FEET]} />
            <Thing name="bannerThing0" size={76} x={-116} y={32} rotation={-12} />
            <Thing name="bannerThing1" size={56} x={106} y={24} rotation={12} />
          </node>
        </mask>
        <Piece is="banner-rim" cover />
        <node left={26} top={60}>
          <Txt name="bannerTitle" {...TITLE} />
          <Rich
            name="bannerLine"
            size={24}
            lineHeight={30}
            dark
            anchor={[0, 1]}
            x={4}
            y={-44}
            maxWidth={340}
          />
        </node>
      </node>
    )
  }

  private look: BannerLook = {}
  private focus: BannerProps['focus']

  override initWidget(): void {
    this.node.on('size', () => this.arrange())
    this.show({})
  }

  /** Changes what is named; the rest stays. */
  show(changes: BannerLook): void {
    this.look = { ...this.look, ...changes }
    const { wash = 'night', hero, things = [], title, line } = this.look
    this.part('bannerWash', Sprite).spriteFrame = skinAtlas.getSpriteFrame(`wash-${wash}`)
    this.picture('bannerHero', hero && getMascotPath(hero))
    for (const at of [0, 1]) {
      const thing = things[at]
      this.part(`bannerThing${at}`).parent!.active = !!thing
      if (thing) this.picture(`bannerThing${at}`, getRewardPath(thing))
    }
    this.write('bannerTitle', worded(title))
    this.write('bannerLine', onDark(worded(line)))
    this.arrange()
  }

  private arrange(): void {
    const { width, height } = this.node
    const title = this.part('bannerTitle', Label)
    const side = { left: -1, middle: 0, right: 1 }[this.focus ?? (title.string ? 'right' : 'middle')]
    const grown = Math.max(1, Math.min(LARGEST, height / HIGH))
    const x = side * (width / 2 - Math.max(SIDE * Math.max(1, width / WIDTH), (HERO / 2) * grown - BARE))
    const rays = Math.max(520, 1.5 * height)
    const hero = Math.min(height - RIM, HERO)
    this.part('bannerLight').setPosition(x, side ? -8 : height * 0.08)
    this.part('bannerRays').setSize(rays, rays)
    this.part('bannerGround').setPosition(x, height * 0.1 - height / 2)
    this.part('bannerGround').setScale(grown)
    this.part('bannerHero').setSize(hero, hero)
    this.part('bannerHero').scaleX = side < 0 ? -1 : 1
    const land = this.part('bannerLand')
    const cover = Math.max(1, width / WIDTH)
    land.setScale(cover, cover)
    land.y = -height / 2
    const room = this.look.hero && side > 0 ? width / 2 + x - 160 : width - 60
    squeeze(title.node, room)
  }
}

/** A small thing on the ground. */
function Thing({ name, size, rotation, ...place }: NodeProps & { size: number }): NodeRecord {
  return (
    <node {...place} hidden>
      <Piece is="shadow" width={size} height={size * 0.375} y={-size / 2} />
      <sprite name={name} width={size} height={size} rotation={rotation} />
    </node>
  )
}
