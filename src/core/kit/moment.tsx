import {
  call,
  component,
  fadeOut,
  moveTo,
  type NodeRecord,
  over,
  rotateTo,
  Shapes,
  Sprite,
  scaleTo,
  sequence,
  together,
  wait,
} from '#engine'
import { skinAtlas } from '../../skin/atlas'
import { color, nameColor, qualityColor } from '../../skin/look'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { BaseComponent } from '../component/base_component'
import { i18nTxt } from '../component/i18n_txt'
import { NoticeSlot } from '../component/notice_slot'
import { ToPageEdges } from '../component/page_edges'
import { getRewardPath, getSignPath } from '../component/picture_paths'
import { Confetti } from './confetti'
import { type CreatureFacts, type CreatureLike, factsOf } from './creature_facts'
import { Figure, Stand } from './figure'
import { amountsOf, bestFirst, type Goods, isCreature } from './goods'
import { MomentLand } from './moment_land'
import { Piece, Strip } from './pieces'
import { Txt } from './texts'
import { squeeze } from './words'

const CREATURE = 740
const OLD = 272
const RING = 580
/** The height of the ring's middle over the creature's feet. */
const RING_AT = 362
const THING = 360
const WHITE = 0xffffff
const RIBBON = 1.5
/** Over the whole page, until it is wanted. */
const veil = { cover: true, opacity: 0, use: component(ToPageEdges) }
const NEW_FRIEND = ['新伙伴来啦！', 'A new friend!', '새 친구가 왔어요!']
const NAME = { size: 45, margin: 86 }

/** How far what is shown reaches above and below the feet, before it is made to fit. */
const ABOVE = { name: 720, ring: 652, thing: 420 }
const BELOW = { plinth: 107, ribbon: 142, signs: 222, twoFriends: 252, friends: 322 }

/** The most that a thing or a group is enlarged, and a new form beside its old one; the least for all. */
const [LARGE, CHANGED, SMALL] = [0.84, 0.92, 0.42]
const GAP = 16
/** The upper edges of a notice under the title, and of what stands in the light. */
const [NOTICE, TITLE] = [150, 200]

/** Up to three more before the plinth. */
const FRIEND = 360
const FRIENDS = [
  { x: -290, y: -185 },
  { x: 290, y: -185 },
  { x: 0, y: -250 },
]
/** A single one is larger and further away, and both share the middle. */
const PAIR = { size: 1.35, x: -360, aside: 130, most: 0.72 }

/** From the window's lower edge to the foot. */
const FOOT = 56

/** The two halves of a capsule: while it is shut, and where they lie at the end. */
const SHUT = { bowl: -84, cap: 40 }
const BESIDE = { old: { x: -332, y: -2 }, bowl: { x: -278, y: 30 }, cap: { x: 274, y: 26 } }
/** Half the widths of its light, below and high above. */
const BEAM = [
  [80, 450],
  [50, 220],
] as const

/** Two and a half turns around a creature before it changes. */
const SPIRAL = Array.from({ length: 60 }, (_, i) => {
  const turn = (i / 59) * 5 * Math.PI
  return { x: Math.cos(turn) * (250 - 2 * i), y: 9 * i + Math.sin(turn) * 34 }
})

const DIMMED = 158
/** From this quality on paper rains down. */
const FINE = 5
/** Seconds for which what has just come is safe from a tap that was meant for what went before. */
const JUST = 1
/** An evolution: the size of the old form, and how far the new one stands to the right. */
const [BEFORE, ASIDE] = [0.6, 76]

/**
 * The stage of a great moment: whoever or whatever is celebrated stands large on a plinth in the light. Its children
 * are the window's own: "momentTitle" at the top, "momentBoard" under the plinth and "momentFoot" at the foot keep
 * their places, and the plinth takes the room between them. "ndLight" shines behind who stands there, "ndAnim" plays
 * before them, and "momentCrest" stands there until somebody or something comes.
 */
export class Moment extends BaseComponent {
  static layout(): NodeRecord {
    return (
      <node cover>
        <MomentLand name="land" />
        <node top={NOTICE} centerX={0} use={component(NoticeSlot)} />
        <Piece name="dim" is="line" {...veil} color={color.ink} />
        <node name="group">
          <node name="beam" use={{ type: 'shapes' }} hidden>
            <Piece is="glow" y={220} width={1100} height={1300} />
          </node>
          <Piece name="flash" is="flash" y={RING_AT} width={860} height={860} hidden />
          <Piece name="ring" is="ring-1" y={RING_AT} width={RING} height={RING} hidden />
          <Piece name="plinth" is="stage-plinth" y={-12} width={560} height={190} />
          <node name="old" hidden>
            <Stand name="oldFigure" size={OLD} />
            <Txt name="oldName" as="rowTitle" role="note" dark y={-46} />
          </node>
          <Piece name="bowl" is="capsule-bowl" hidden />
          <Stand name="figure" size={CREATURE} />
          <sprite name="thing" anchor={[0.5, 0]} width={THING} height={THING} />
          <node name="spiral" use={{ type: 'shapes' }} hidden />
          <Piece name="cap" is="capsule-cap" hidden />
          <node name="confetti" y={RING_AT} />
          <Txt name="nameAbove" as="rowTitle" size={44} dark y={684} hidden />
          {FRIENDS.map(({ x, y }, i) => (
            <node name={`friend${i}`} x={x} y={y} hidden>
              <Stand name={`friendFigure${i}`} size={FRIEND} />
              <Txt name={`friendName${i}`} as="rowTitle" size={40} dark y={-42} />
            </node>
          ))}
          <Piece name="ribbon" is="ribbon" y={-84} width={416} scale={RIBBON} hidden>
            <Txt name="name" as="popupTitle" size={NAME.size} dark y={7} />
          </Piece>
          <row name="signs" y={-190} gap={16} hidden>
            <Strip is="pill" width={232} height={60}>
              <sprite name="element" width={60} height={60} />
              <Txt name="elementName" as="number" dark width={150} align="center" />
            </Strip>
            <Piece is="pill" width={232} height={60}>
              <sprite name="grade" x={-76} width={63} height={36} />
              <node name="gems" x={32} use={{ type: 'shapes' }} />
            </Piece>
          </row>
        </node>
        <Piece name="white" is="line" {...veil} color={WHITE} />
      </node>
    )
  }

  private readonly figure = this.part('figure', Figure)
  private readonly ring = this.part('ring', Sprite)
  private readonly flash = this.part('flash', Sprite)
  private above: number = ABOVE.thing
  private below: number = BELOW.plinth
  /** To the right of the middle, where an old form has its place on the left. */
  private aside = 0
  /** Of the figure. */
  private size = 1
  /** What is still to come. */
  private coming: (() => void)[] = []
  private hasChanged = true

  override initWidget(): void {
    for (const [name, order] of [
      ['ndLight', -1],
      ['momentCrest', 0],
      ['ndAnim', 0],
    ] as const) {
      const part = this.node.child(name)
      if (part) this.part('group').addChild(part, order)
    }
    this.node.on('size', () => this.arrange())
    for (const name of ['momentBoard', 'momentFoot']) this.node.child(name)?.on('size', () => this.arrange())
    this.arrange()
    this.renew()
  }

  override cleanUp(): void {
    for (const { spriteFrame } of [this.ring, this.flash]) spriteFrame?.texture.rest()
    super.cleanUp()
  }

  /** The land of an element, from 1. */
  showLand(element: number): void {
    this.part('land', MomentLand).show(element)
  }

  /** A thing in the light of its quality: an item's id. */
  showThing(id: number): void {
    this.picture('thing', getRewardPath(id))
    this.clear('thing')
    this.showRing(Config('item')?.[id]?.quality)
    this.arrange()
  }

  /** The best of some rewards. */
  showBest(goods: Goods): void {
    const [best] = bestFirst(amountsOf(goods))
    if (!best) return
    if (isCreature(best.id)) this.show(best.id)
    else this.showThing(best.id)
  }

  /** What was won: a creature that comes alone is met, without the board, which would only repeat its name. */
  present(goods: Goods): void {
    const [first, ...more] = amountsOf(goods)
    if (!first || first.count > 1 || more.length || !isCreature(first.id)) return this.showBest(goods)
    const board = this.node.child('momentBoard')
    if (board) board.active = false
    this.meet(first.id)
  }

  /** Others who came along; those for whom there is no room are left out. Unseen, they only wait until they are. */
  showFriends(species: readonly number[], seen = true): void {
    for (const [i] of FRIENDS.entries()) {
      const facts = factsOf(species[i])
      this.shown(`friend${i}`, !!facts)
      this.part(`friend${i}`).opacity = seen ? 255 : 0
      if (!facts) continue
      this.part(`friendFigure${i}`, Figure).showCreature(facts.card.image)
      this.write(`friendName${i}`, facts.name)
      this.part(`friendName${i}`).color = nameColor('onDark', facts.card.quality)
    }
    if (!seen || !species.length) return
    this.shown('ribbon', false)
    this.shown('nameAbove', true)
    this.above = ABOVE.name
    this.below = species.length > 2 ? BELOW.friends : BELOW.twoFriends
    if (species.length === 1) {
      this.part('friendFigure0').setScale(PAIR.size)
      this.part('friend0').x = PAIR.x
      this.aside = PAIR.aside
    }
    this.arrange()
  }

  /** Names what the crest shows. */
  showName(name: string, quality = 0): void {
    this.name(name, quality)
    this.shown('ribbon', true)
    this.below = BELOW.ribbon
    this.showRing(quality)
    this.arrange()
  }

  /** A creature with its name, which has a suffix after some steps. */
  show(creature: CreatureLike | undefined, suffix = ''): void {
    const facts = factsOf(creature)
    if (!facts) return
    this.dress(facts, suffix)
    this.shown('ribbon', true)
    this.pop()
  }

  /**
   * A creature that nobody has met before, under a title for it in place of the usual one. What it was in has opened
   * already, unless it is `shut`.
   */
  meet(species: number, { shut = false } = {}): void {
    const title = this.node.child('momentTitle')?.child('txtTitle')?.getComponent(i18nTxt)
    if (title) title.captions = NEW_FRIEND
    const facts = factsOf(species)
    this.dress(facts)
    this.below = BELOW.signs
    this.arrange()
    for (const part of ['ribbon', 'signs']) this.shown(part, false)
    this.showFrame(false)
    const start = shut ? 1.1 : 0
    if (shut) this.shut()
    this.play(
      ...(shut ? [[0.4, () => this.open()] as const] : []),
      [start, () => this.arrive(facts?.card.quality ?? 0)],
      [start + 0.35, () => this.enter('ribbon')],
      [start + 0.5, () => this.enter('signs')],
      [start + 0.6, () => this.showFrame(true)],
    )
  }

  /** One species becomes another. The new form waits unseen, so that it is there in time. */
  evolve(from: number, into: number): void {
    const old = factsOf(from)
    this.dress(factsOf(into))
    if (old?.card.attribute?.[0]) this.showLand(old.card.attribute[0])
    for (const part of ['ribbon', 'ring']) this.shown(part, false)
    this.showFrame(false)
    this.part('dim').opacity = 100
    this.flash.spriteFrame?.texture.wake()
    this.part('figure').opacity = 0
    this.showOld(old)
    this.part('old').setPosition(0, 0)
    this.part('old').setScale((BEFORE * CREATURE) / OLD)
    this.play([0.4, () => this.glow()], [0.9, () => this.burst(into)], [1, () => this.appear()])
  }

  /** Nobody can have looked at it yet. */
  get isNew(): boolean {
    return !this.coming.length && this.hasChanged
  }

  /** Brings all that is still to come; false when everything has been there to be seen. */
  hurry(): boolean {
    if (!this.coming.length) return this.isNew
    this.node.stopAllActions()
    for (const step of this.coming.splice(0)) step()
    this.renew()
    return true
  }

  private renew(): void {
    this.setChanged(true)
    this.scheduleOnce(this.settle, JUST)
  }
  private readonly settle = (): void => this.setChanged(false)

  private setChanged(changed: boolean): void {
    this.hasChanged = changed
    const hint = this.node.child('momentFoot')?.find(({ name }) => name === 'closeHint')
    // It keeps its place.
    if (hint) hint.opacity = changed ? 0 : 255
  }

  /** Each after so many seconds, in their order. */
  private play(...steps: (readonly [after: number, step: () => void])[]): void {
    this.coming = steps.map(([, step]) => step)
    for (const [after] of steps)
      this.node.runAction(
        wait(after),
        call(() => {
          this.coming.shift()?.()
          this.renew()
        }),
      )
  }

  // Who and what stands there

  private dress(facts: CreatureFacts | undefined, suffix = ''): void {
    if (!facts) return
    const { card, name } = facts
    const { quality, image, attribute: [element] = [] } = card
    if (element) this.showLand(element)
    this.showRing(quality)
    // Unseen, whoever stood there before goes at once.
    this.shown('figure', false)
    this.figure.showCreature(image)
    this.clear('figure')
    // A giant is larger than others on a map, but fits its plinth.
    this.size = Math.min(1, 100 / (Config('image')?.[image]?.scale || 100))
    this.part('figure').setScale(this.size)
    this.name(name + suffix, quality)
    this.picture('element', element ? getSignPath(element) : undefined)
    this.write('elementName', element && zqx.CodeBase.getEvelsDepartType(element))
    this.picture('grade', card.assess ? getSignPath(`pingji/${card.assess}`) : undefined)
    drawGems(this.part('gems', Shapes).drawing, quality)
    this.below = BELOW.ribbon
    this.arrange()
  }

  private name(name: string, quality: number): void {
    for (const part of ['name', 'nameAbove']) {
      this.write(part, name)
      this.part(part).color = nameColor('onDark', quality)
    }
    squeeze(this.part('name'), this.part('ribbon').width - NAME.margin)
  }

  private showOld(facts: CreatureFacts | undefined): void {
    if (!facts) return
    this.shown('old', true)
    this.part('oldFigure', Figure).showCreature(facts.card.image)
    this.write('oldName', facts.name)
    this.shown('oldName', false)
  }

  /** Nobody and nothing else stands there. */
  private clear(but: 'figure' | 'thing'): void {
    const crest = this.node.child('momentCrest') ?? this.part('group').child('momentCrest')
    if (crest) crest.active = false
    this.renew()
    this.shown('thing', but === 'thing')
    this.shown('figure', but === 'figure')
    if (but === 'thing') this.shown('ribbon', false)
  }

  private showRing(quality = 0): void {
    const frame = skinAtlas.getSpriteFrame(`ring-${quality}`)
    this.shown('ring', !!frame)
    const { ring } = this
    if (frame !== ring.spriteFrame) ring.spriteFrame?.texture.rest()
    ring.spriteFrame = frame
    frame?.texture.wake()
    this.above = frame ? ABOVE.ring : ABOVE.thing
  }

  /** Title and foot. */
  private showFrame(on: boolean): void {
    for (const name of ['momentTitle', 'momentFoot']) {
      const part = this.node.child(name)
      if (part) part.active = on
    }
  }

  /** The plinth takes the room that title, board and foot leave. */
  private arrange(): void {
    const { height } = this.node
    const [board, foot] = ['momentBoard', 'momentFoot'].map((name) => {
      const part = this.node.child(name)
      return part?.active || name === 'momentFoot' ? part : undefined
    })
    const { above, below, aside } = this
    const rest = board ? board.height + GAP : 0
    const room = height - TITLE - (foot ? foot.height + FOOT : 0) - GAP
    const [alone, withOthers] = aside ? [CHANGED, PAIR.most] : [1, LARGE]
    const most = this.part('thing').active || below >= BELOW.twoFriends ? withOthers : alone
    const scale = Math.max(SMALL, Math.min(most, (room - rest) / (above + below)))
    const free = Math.max(0, room - rest - (above + below) * scale)
    const group = this.part('group')
    group.setScale(scale)
    group.setPosition(aside * scale, height / 2 - TITLE - free / 2 - above * scale)
    board?.setPosition(0, group.y - below * scale - GAP)
  }

  // What happens

  /** A shut capsule shakes, until its cap flies off. */
  private shut(): void {
    this.part('dim').opacity = DIMMED
    for (const part of ['plinth', 'ring']) this.shown(part, false)
    this.part('figure').opacity = 0
    for (const half of ['bowl', 'cap'] as const) {
      this.shown(half, true)
      this.part(half).setScale(2)
      this.part(half).setPosition(0, SHUT[half])
    }
    const shake = sequence(rotateTo(0.05, 7), rotateTo(0.1, -7), rotateTo(0.05, 0))
    for (const half of ['bowl', 'cap']) this.part(half).runAction(shake, shake)
  }

  private open(): void {
    const { drawing } = this.part('beam', Shapes)
    for (const [foot, head] of BEAM)
      drawing.polygon(
        [
          { x: -foot, y: SHUT.bowl },
          { x: foot, y: SHUT.bowl },
          { x: head, y: 1500 },
          { x: -head, y: 1500 },
        ],
        { fill: color.brassLight, opacity: 90 },
      )
    this.shown('beam', true)
    this.part('cap').runAction(together(moveTo(0.3, 170, 70), rotateTo(0.3, 18)))
    this.part('figure').opacity = 255
    this.figure.setShade(color.ink)
    this.grow('figure', this.size, 0.6, 0.6)
  }

  /** The creature is there: the ring closes stud by stud. */
  private arrive(quality: number): void {
    if (this.part('bowl').active) this.layAside()
    this.part('dim').opacity = 0
    this.shown('beam', false)
    this.shown('plinth', true)
    this.part('white').opacity = 204
    this.part('white').runAction(wait(0.08), fadeOut(0.1))
    this.figure.setShade()
    this.pop()
    if (quality >= FINE) this.part('confetti').addComponent(Confetti)
  }

  private layAside(): void {
    for (const half of ['bowl', 'cap'] as const) {
      this.part(half).stopAllActions()
      this.part(half).setScale(0.96)
      this.part(half).angle = 0
      this.part(half).setPosition(BESIDE[half].x, BESIDE[half].y)
    }
  }

  private pop(): void {
    this.grow('figure', this.size, 0.7, 0.26)
    const { ring } = this
    if (!ring.spriteFrame) return
    this.shown('ring', true)
    ring.node.stopAllActions()
    ring.fill = 'radial'
    const close = over(0.42, () => (share) => {
      ring.fillRange = -share
    })
    ring.node.runAction(
      close,
      call(() => {
        ring.fill = undefined
      }),
    )
  }

  /** From a share of its size over a little more than that to its own. */
  private grow(part: string, size: number, from: number, seconds: number): void {
    const node = this.part(part)
    node.stopAllActions()
    node.setScale(size * from)
    node.runAction(scaleTo(seconds * 0.7, size * 1.08), scaleTo(seconds * 0.3, size))
  }

  private enter(part: string): void {
    this.shown(part, true)
    this.grow(part, part === 'ribbon' ? RIBBON : 1, 0.6, 0.2)
  }

  /** The old form turns to light, and light winds up around it. */
  private glow(): void {
    const { drawing } = this.part('spiral', Shapes)
    drawing.line(SPIRAL, { stroke: color.brassLight, width: 22, opacity: 90 })
    drawing.line(SPIRAL, { stroke: WHITE, width: 8 })
    this.shown('spiral', true)
    this.part('spiral').scaleY = 0
    this.part('spiral').runAction(scaleTo(0.45, 1))
    this.part('oldFigure', Figure).setShade(WHITE)
    this.shown('flash', true)
    this.part('flash').setScale(0.2)
    this.part('flash').runAction(scaleTo(0.5, 0.8))
  }

  private burst(into: number): void {
    const [element] = factsOf(into)?.card.attribute ?? []
    if (element) this.showLand(element)
    Object.assign(this.part('dim'), { opacity: 255, color: color.page })
    this.shown('spiral', false)
    this.part('flash').stopAllActions()
    this.part('flash').runAction(scaleTo(0.1, 1.37), scaleTo(0.3, 1))
    this.aside = ASIDE
    this.part('ribbon').width = 340
    this.arrange()
    this.part('old').setPosition(BESIDE.old.x, BESIDE.old.y)
    this.part('old').setScale(1)
    this.part('oldFigure', Figure).setShade(color.ink)
    this.part('figure').opacity = 255
    this.figure.setShade(color.ink)
  }

  /** The new form, its name, and its old one as a shadow. */
  private appear(): void {
    this.shown('ring', true)
    this.shown('ribbon', true)
    this.shown('oldName', true)
    this.showFrame(true)
    this.part('dim').runAction(wait(0.1), fadeOut(0.3))
    this.part('figure').runAction(
      wait(0.1),
      call(() => this.figure.setShade()),
    )
  }
}

/** A gem for each stud of the ring. */
function drawGems(drawing: Shapes['drawing'], quality: number): void {
  drawing.clear()
  for (let i = 0; i < quality; i++) {
    const x = (i - (quality - 1) / 2) * Math.min(30, 140 / quality)
    const corners = [
      { x: x - 12, y: 2 },
      { x, y: -10 },
      { x: x + 12, y: 2 },
      { x, y: 14 },
    ]
    drawing.polygon(corners, { fill: qualityColor.onDark[quality] ?? WHITE, stroke: color.ink, width: 3 })
  }
}
