import { Component, type ComponentRecord, frameNamed, registerKind, Sprite, type SpriteFrame } from '#engine'
import { globals } from '../../global'
import { wrapIndex } from './wrap_index'

/** A picture, or its name: atlas name, "/", picture name. */
export type Picture = SpriteFrame | string

export const pictureOf = (picture: Picture | null | undefined): SpriteFrame | null =>
  typeof picture === 'string' ? frameNamed(picture) : (picture ?? null)

/** The pictures of one node, one for each look. */
export interface SpriteFrameList {
  sprite: readonly Picture[]
}

/** Shows one of several looks: the first list of pictures is its own node's, the others are its children's. */
export class SpriteList extends Component {
  spriteList: readonly SpriteFrameList[] = []
  /** For the other languages; the common ones where they are empty. */
  spriteListEn: readonly SpriteFrameList[] = []
  spriteListKr: readonly SpriteFrameList[] = []
  languageIdx = 0
  private _index = 0

  override onLoad(): void {
    this.setLanguage(globals.LanguageIndex)
  }

  get index(): number {
    return this._index
  }
  /** Takes any value; true is the second look. */
  set index(index: unknown) {
    this.setIndex(index)
  }

  setIndex(index: unknown): void {
    this.languageIdx = globals.LanguageIndex
    this._index = wrapIndex(index, Math.max(0, ...this._shown.map(({ sprite }) => sprite.length)))
    this.setSpriteList()
  }

  setLanguage(language: number): void {
    this.languageIdx = language
    this.setSpriteList()
  }

  setSpriteList(): void {
    const lists = this._shown
    for (const [at, node] of [this.node, ...this.node.children].entries()) {
      const sprite = node.getComponent(Sprite)
      const pictures = lists[at]?.sprite
      if (sprite && pictures?.length) sprite.spriteFrame = pictureOf(pictures[this._index])
    }
  }

  private get _shown(): readonly SpriteFrameList[] {
    const own = [this.spriteList, this.spriteListEn, this.spriteListKr][this.languageIdx]
    return own?.length ? own : this.spriteList
  }
}

/** For an element's `use`: the looks of a node that has a single picture. */
export const looks = (...sprite: Picture[]): ComponentRecord => ({
  type: 'spriteList',
  spriteList: [{ sprite }],
})

type Settings = Pick<SpriteList, 'spriteList' | 'spriteListEn' | 'spriteListKr'>

declare module '#engine' {
  interface ComponentRecords {
    spriteList: Partial<Settings> & { index?: number }
  }
}

registerKind('spriteList', {
  type: SpriteList,
  fill(list, { index = 0, ...settings }) {
    Object.assign(list, settings)
    list.index = index
  },
  describe: ({ spriteList, spriteListEn, spriteListKr, index }) => ({
    spriteList,
    spriteListEn,
    spriteListKr,
    index,
  }),
})
