import { BaseComponent } from '../../../core/component/base_component'
import { getItemPath } from '../../../core/component/picture_paths'
import { SpriteList } from '../../../core/component/sprite_list'
import { AnimHolder, CellFace, Piece, Txt } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { canRaisePiece, type Fossil, LEVEL, pieceLevel } from './suits'

declare module '../../../newStore' {
  interface DesignEvents {
    /** A fossil on the ring is tapped. */
    clickFossilProp: Fossil
    /** The item of the fossil that is looked at; none for the whole suit. */
    clickFossilPropSelect: number | undefined
    /** The item of the fossil that is being raised. */
    clickFossilPropUpGrade: number
  }
}

export const layout = (
  <node width={104} height={104} scale={0.92}>
    <Piece name="ndSelect" is="row-on" width={124} height={128} y={-3} hidden />
    <CellFace click="didClick">
      <Txt name="txtLevel" as="mapName" dark y={-38} />
    </CellFace>
    <Piece name="spRed" is="dot" x={44} y={44} hidden />
    <AnimHolder name="ndAnim" />
  </node>
)

const RAISED = 509527

/** A fossil on its suit's ring; a faint one on an empty frame is not placed yet. */
export class guild_archaeological_fossil_prop_unit extends BaseComponent {
  private fossil: Fossil | undefined

  override initWidget(): void {
    this.addStateLister((id) => this.shown('ndSelect', id === this.fossil?.itemId), 'clickFossilPropSelect')
    this.addStateLister((id) => {
      if (id === this.fossil?.itemId) this.part('ndAnim', AnimHolder).play(RAISED, 1)
    }, 'clickFossilPropUpGrade')
  }

  setData(fossil: Fossil | undefined): void {
    this.fossil = fossil
    this.node.active = !!fossil
    if (!fossil) return
    const level = pieceLevel(fossil)
    this.node.setPosition(...fossil.pos)
    this.picture('spItem', getItemPath(fossil.itemId))
    this.part('spItem').opacity = level ? 255 : 110
    this.part('kzvBg', SpriteList).index = level && Config('item')?.[fossil.itemId]?.quality
    this.write('txtLevel', text(LEVEL, level))
    this.shown('spRed', canRaisePiece(fossil))
  }

  didClick(): void {
    if (this.fossil) zqx.NewStore.triggerDesignListener('clickFossilProp', this.fossil)
  }
}
