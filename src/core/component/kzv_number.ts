import {
  type Color,
  Component,
  Layout,
  LayoutType,
  Node,
  type Size,
  SizeMode,
  Sprite,
  type SpriteAtlas,
  type SpriteFrame,
} from '#engine'
import { lang } from '../../global'
import { type Picture, pictureOf } from './sprite_list'

/** Writes a number with pictures of one atlas, one for each character. */
export class KzvNumber extends Component {
  /** Holds the characters, and nothing else. */
  content: Node | null = this.node
  number = ''
  /** Any character: the others have its name with another ending. */
  frame: Picture | null = null
  /** For a frame that belongs to none. */
  private atlas: SpriteAtlas | undefined
  color: Color = 0xffffff
  spacing = 0
  /** 0 × 0: every character has its picture's own size. */
  childSize: Size = { width: 0, height: 0 }

  override onLoad(): void {
    this.updateNumber()
  }

  setNumber(value: unknown): void {
    this.number = typeof value === 'number' || typeof value === 'string' ? String(value) : ''
    this.updateNumber()
  }
  setFrame(frame: Picture | null): void {
    this.frame = frame
    this.atlas = pictureOf(frame)?.atlas ?? this.atlas
    this.updateNumber()
  }
  /** The frame of another atlas is dropped; nothing is drawn until there is a new one. */
  setAtlas(atlas: SpriteAtlas): void {
    if (atlas !== (this.atlas ?? pictureOf(this.frame)?.atlas)) this.frame = null
    this.atlas = atlas
  }
  setColor(color: Color): void {
    this.color = color
    this.updateNumber()
  }
  setSpacing(gap: number): void {
    this.spacing = gap
    this.updateNumber()
  }
  setChildSize(size: Size): void {
    this.childSize = size
    this.updateNumber()
  }
  setContent(node: Node | null): void {
    this.content = node
    this.updateNumber()
  }

  updateNumber(): void {
    const { content } = this
    if (!content) return
    const layout = content.getComponent(Layout) ?? content.addComponent(Layout)
    layout.type = LayoutType.horizontal
    layout.spacingX = this.spacing

    const glyphs = content.children.filter(({ isValid }) => isValid)
    const frames = this.pictures()
    for (const [at, frame] of frames.entries()) {
      if (!glyphs[at]) {
        glyphs[at] = new Node()
        content.addChild(glyphs[at])
      }
      this.draw(glyphs[at], frame)
    }
    for (const glyph of glyphs.slice(frames.length)) glyph.destroy()
    if (frames.length) content.height = glyphs[0]!.height
    else content.width = 0
  }

  /** A character that the atlas lacks is left out. */
  private pictures(): SpriteFrame[] {
    const sample = pictureOf(this.frame)
    const prefix = sample?.name.slice(0, -1)
    const atlas = sample && (sample.atlas ?? this.atlas)
    return [...this.number].flatMap((letter) => atlas?.getSpriteFrame(prefix + endingOf(letter)) ?? [])
  }

  private draw(glyph: Node, frame: SpriteFrame): void {
    const { width, height } = this.childSize
    const fixed = width > 0 || height > 0
    const sprite = glyph.getComponent(Sprite) ?? glyph.addComponent(Sprite)
    glyph.name = frame.name
    glyph.color = this.color
    sprite.sizeMode = fixed ? SizeMode.custom : SizeMode.raw
    sprite.spriteFrame = frame
    if (fixed) glyph.setSize(width, height)
  }
}

function endingOf(letter: string): string {
  const endings: [letter: string, ending: string][] = [
    ['/', 'xg'],
    [':', 'm'],
    ['.', 'd'],
    ['K', 'K'],
    [lang.Thousand, 'q'],
    [lang.Million, 'w'],
    [lang.Billion, 'y'],
    ['-', 'g'],
  ]
  return endings.find(([each]) => each === letter)?.[1] ?? letter
}
