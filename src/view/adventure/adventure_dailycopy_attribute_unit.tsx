import { ChoiceCell } from '../../core/component/choice'
import { looks, SpriteList } from '../../core/component/sprite_list'
import { Piece, pressable, Txt } from '../../core/kit'

const ICONS = ['cur-exp', 'cur-coin', 'star-gold', 'icon-creature', 'icon-bag'].map((name) => `skin/${name}`)
const NAME = { as: 'mapName', y: -42, width: 130, height: 30, align: 'center', overflow: 'shrink' } as const

export const layout = (
  <node width={132} height={132} use={pressable('didClick', { clickDelay: 0 })}>
    <node name="ndNormal">
      <Piece is="round" y={16} scale={0.9} />
      <Txt name="txtNormal" {...NAME} dark />
    </node>
    <Piece name="ndSelect" is="row-on" width={132} height={132}>
      <Txt name="txtSelect" {...NAME} y={-36} />
    </Piece>
    <sprite name="spIcon" y={19} width={60} height={60} use={looks(...ICONS)} />
    <Piece name="ndRed" is="dot" x={42} y={48} />
  </node>
)

export interface CopyTab {
  /** The type. */
  id: number
  name: string
  redShow: boolean
}

/** The tab of one type of daily copies. */
export class adventure_dailycopy_attribute_unit extends ChoiceCell<CopyTab> {
  protected draw({ name, redShow }: CopyTab): void {
    this.caption(name)
    this.part('spIcon', SpriteList).index = this.index % ICONS.length
    this.shown('ndRed', redShow)
  }
}
