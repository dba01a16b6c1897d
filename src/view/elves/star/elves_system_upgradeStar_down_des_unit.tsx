import { BaseComponent } from '../../../core/component/base_component'
import { looks, SpriteList } from '../../../core/component/sprite_list'
import { Piece, Txt } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import { textColor } from '../../../skin/look'
import { Config } from '../../../tables'

const HEIGHT = 40
const TEXT_LEFT = 72
/** Room for the effort cap at the right end. */
const EFFORT = 166

export const layout = (
  <node width={644} height={HEIGHT}>
    <Piece name="ndNext" is="row-on" cover scale={0.5} />
    <row name="ndStar" left={8} centerY={1} gap={2}>
      <sprite name="spStar" width={28} height={28} use={looks('skin/star-empty', 'skin/star-gold')} />
      <Txt name="txtStar" as="label" size={22} />
    </row>
    <Txt name="txtNow" text={['当前', 'Now', '현재']} as="label" size={22} left={12} centerY={1} />
    <Txt name="txtTrait" as="note" size={20} left={TEXT_LEFT} centerY={1} width={400} />
    <row name="ndEffort" right={20} centerY={1} gap={4}>
      <Txt text={['努力上限', 'Effort cap', '노력치 한도']} as="badge" />
      <Txt name="txtEffort" as="badge" />
    </row>
  </node>
)

const STAR = 1001271

/** What a creature's stars add to its effort cap together. */
const effortAt = (star: number) => Config('cardstar')?.[star]?.effort ?? 0

export interface StarLine {
  /** Without a star it tells of the creature as it is. */
  lv?: number
  character: string
  /** The star is reached; it is the next. */
  ok?: boolean
  next?: boolean
}

/** What a star brings: the strength of the trait, and room for more effort. */
export class elves_system_upgradeStar_down_des_unit extends BaseComponent {
  readonly wide = true

  override initWidget(): void {
    for (const node of [this.node, this.part('txtTrait')]) node.on('size', () => this.arrange())
    this.arrange()
  }

  initData(_index: number, { lv = 0, character, ok, next }: StarLine): void {
    this.shown('ndNext', next)
    this.shown('txtNow', !lv)
    this.shown('ndStar', !!lv)
    this.shown('ndEffort', !!lv)
    this.part('spStar', SpriteList).index = Number(!!ok)
    this.write('txtStar', text(STAR, lv))
    this.write('txtEffort', `+${effortAt(lv) - effortAt(lv - 1)}`)
    this.part('txtEffort').color = textColor.onPage[next ? 'enough' : 'normal']
    this.write('txtTrait', character)
    this.arrange()
  }

  private arrange(): void {
    const trait = this.part('txtTrait')
    trait.width = this.node.width - TEXT_LEFT - (this.part('ndEffort').active ? EFFORT : 8)
    this.node.height = Math.max(HEIGHT, trait.height + 8)
  }
}
