import { Node, ref, SizeMode, Sprite, type SpriteAtlas } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { globals } from '../../global'
import { zqx } from '../../zqx'

/** The outlines of two neighbours overlap. */
const GAP = -6

export const layout = (
  <node fields={{ layoutND: ref('layNum') }}>
    <row name="layNum" gap={GAP} rotation={-5} />
  </node>
)

/** A picture by its name in the first atlas, or in another. */
type Named = string | { spPath: string; atlasNum: number }

/** Rows that begin with one of these words are larger. */
const LOUD = /^icon_(jj_)?bj/

/** A row of pictures out of the battle's number atlas. */
export class lay_sprite_unit extends BaseComponent {
  /** Lines the pictures up; without it they stand from the origin to the right. */
  layoutND: Node | undefined
  defAtlas: SpriteAtlas[] = []
  /** The size of every picture; 0 leaves each its own. */
  spWidth = 0
  spHeight = 0

  private readonly path = `${globals.ResNetPath}battle/numbers`
  private readonly spFrameArr: Sprite[] = []
  private needSpPath: readonly Named[] = []

  override initWidget(): void {
    zqx.ResMgr.countAnima(this.path)
    zqx.ResMgr.getAtlasFile(this.path, (atlas) => {
      this.defAtlas[0] ??= atlas
      if (this.isValid) this.draw()
    })
  }

  override onDestroy(): void {
    zqx.ResMgr.releaseAnima(this.path)
  }

  /** How wide the row is. */
  get width(): number {
    const shown = this.spFrameArr.slice(0, this.needSpPath.length)
    return shown.reduce((sum, { node }) => sum + node.width + GAP, -GAP) * (this.layoutND?.scale ?? 1)
  }

  setLaySp(list: readonly Named[]): void {
    if (list === this.needSpPath) return
    this.needSpPath = list
    this.layoutND?.setScale(typeof list[0] === 'string' && LOUD.test(list[0]) ? 1.3 : 1)
    this.draw()
  }

  private draw(): void {
    const { needSpPath: list, spFrameArr: sprites, layoutND } = this
    while (sprites.length < list.length) {
      const node = new Node('sign')
      sprites.push(node.addComponent(Sprite))
      ;(layoutND ?? this.node).addChild(node)
    }
    let x = 0
    for (const [at, sprite] of sprites.entries()) {
      const { node } = sprite
      const entry = list[at]
      const { spPath = '', atlasNum = 0 } = typeof entry === 'object' ? entry : { spPath: entry }
      const frame = this.defAtlas[atlasNum]?.getSpriteFrame(spPath) ?? null
      sprite.sizeMode = SizeMode.custom
      sprite.spriteFrame = frame
      node.active = entry !== undefined
      node.setSize(this.spWidth || (frame?.size.width ?? 0), this.spHeight || (frame?.size.height ?? 0))
      if (!layoutND) node.x = x
      x += node.width
    }
  }
}
