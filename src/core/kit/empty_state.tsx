import { Component, instantiate, Label, type Node, ScrollView, Sprite, Widget } from '#engine'
import type { PieceName } from '../../skin/piece'
import { BaseComponent } from '../component/base_component'
import { getMascotPath } from '../component/picture_paths'
import { Banner } from './banner'
import { Piece } from './pieces'
import { Txt } from './texts'
import { type Words, worded } from './words'

const HERO = 'hare'
const NOTHING: Words = ['这里还什么都没有', 'Nothing here yet', '아직 아무것도 없어요']
/** Height that the framed picture needs, the creature alone, and either of them below entries. */
const ROOM = { framed: 520, creature: 230, ending: 320 }
/** A narrower list is a strip of buttons, and stays bare. */
const NARROWEST = 240
const PAGES: readonly string[] = ['card', 'inset', 'window', 'row', 'row-on'] satisfies PieceName[]

/** Says of a node that what it holds lies on a page, which a child of it paints. */
export class OnPage extends Component {}

/** A creature and one line, as large as there is room. */
class EmptyNote extends BaseComponent {
  static layout({ icon, dark }: { icon: PieceName | undefined; dark: boolean }) {
    return (
      <column centerX={0} centerY={0}>
        <node name="framed" width={440} height={400}>
          <Banner wash="wind" hero={HERO} rays={false} width={440} height={360} y={20} rotation={-3}>
            {icon && <Piece is={icon} width={88} height={88} x={140} y={-100} rotation={12} />}
          </Banner>
        </node>
        <sprite name="creature" width={160} height={160} />
        <Txt name="line" as="number" dark={dark} width={440} align="center" />
      </column>
    )
  }

  show(line: string, width: number, height: number): void {
    const framed = height >= ROOM.framed && width >= 480
    const alone = !framed && height >= ROOM.creature
    this.shown('framed', framed)
    this.shown('creature', alone)
    if (alone) this.picture('creature', getMascotPath(HERO))
    const label = this.part('line', Label)
    label.font = { ...label.font, size: framed ? 30 : 26 }
    label.node.width = width - 32
    label.string = line
  }
}

/** Stands in a list that was given no entries and, with an `ending`, in the room that a short one leaves. */
export class EmptyState extends Component {
  icon: PieceName | undefined
  ending: Words | undefined
  private words: Words | undefined
  private note: EmptyNote | undefined
  private count: number | undefined

  /** Says why there is nothing. */
  set line(words: Words | undefined) {
    this.words = words
    this.draw()
  }

  override onLoad(): void {
    this.node.on('size', () => this.draw())
    this.node.on('entries', (count) => {
      this.count = count
      this.draw()
    })
    if (this.ending) this.content?.on('size', () => this.draw())
  }

  private get content(): Node | null | undefined {
    return this.getComponent(ScrollView)?.content
  }

  private draw(): void {
    const { count, ending, node } = this
    const used = count ? (this.content?.height ?? 0) : 0
    const room = node.height - used
    const ends = !!count && !!ending && room >= ROOM.ending
    const seen = (count === 0 || ends) && node.width >= NARROWEST
    if (this.note) this.note.node.active = seen
    if (!seen) return
    this.note ??= this.makeNote()
    this.note.getComponent(Widget)!.centerY = -used / 2
    this.note.show(worded(ends ? ending : (this.words ?? NOTHING)), node.width, room)
  }

  private makeNote(): EmptyNote {
    const node = instantiate({
      name: 'empty',
      layout: <EmptyNote icon={this.icon} dark={!onPage(this.node)} />,
    })
    this.node.addChild(node, -1)
    return node.getComponent(EmptyNote)!
  }
}

function onPage(node: Node | null): boolean {
  if (!node) return false
  if (node.getComponent(OnPage)) return true
  return PAGES.includes(node.getComponent(Sprite)?.spriteFrame?.name ?? '') || onPage(node.parent)
}
