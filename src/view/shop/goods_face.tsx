import { forever, moveTo, type NodeProps, type NodeRecord, scaleTo, sequence, together } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { getRewardPath } from '../../core/component/picture_paths'
import { SpriteList } from '../../core/component/sprite_list'
import { type Amount, CELL, CellFrame, Figure, Piece, Stand, Txt } from '../../core/kit'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

/** Where the bouncing arrow rests, and how high it comes. */
const [LOW, HIGH] = [20, 40]

/** The picture of a goods in the frame of its quality, in any size. */
export class GoodsFace extends BaseComponent {
  static layout({ width = CELL, height = CELL, ...props }: NodeProps): NodeRecord {
    const art = height * 0.76
    return (
      <node width={width} height={height} {...props}>
        <CellFrame name="frame" width={width} height={height} />
        <sprite name="art" y={3} width={art} height={art} />
        <Stand name="model" size={height * 0.82} y={16 - height / 2} hidden />
        <Piece name="shard" is="mark-shard" left={8} bottom={10} hidden />
        <node x={30 - width / 2} y={10 - height / 2}>
          <Piece name="better" is="mark-better" y={LOW} hidden />
        </node>
        <Txt name="count" as="count" dark anchor={[1, 0.5]} x={width / 2 - 9} y={20 - height / 2} />
      </node>
    )
  }

  override initWidget(): void {
    const rise = together(scaleTo(0.8, 1, 1), moveTo(0.8, 0, HIGH))
    this.part('better').runAction(forever(sequence(scaleTo(0.2, 1, 0.8), rise, moveTo(0.8, 0, LOW))))
  }

  /** With `image` a living figure stands in place of the item's picture. */
  show(goods: Amount | undefined, image?: number): void {
    const item = goods && Config('item')?.[goods.id]
    const isOutfit = item?.type === 'WARDROBE' || item?.effecttype === 'WARDROBECHIP'
    this.part('frame', SpriteList).index = item?.quality ?? 0
    this.picture('art', item && !image ? getRewardPath(goods.id) : undefined)
    this.shown('model', !!image)
    if (image) this.part('model', Figure)[isOutfit ? 'showTrainer' : 'showCreature'](image)
    this.shown('shard', item?.type === 'CHIP')
    this.shown('better', item?.type === 'EQUIPMENT' && zqx.DataMgr.getDataInst('Bag').boolHasSameType(goods!))
    this.write('count', item ? `X${zqx.CodeBase.formatNumToBig(goods.count, 0)}` : '')
  }
}
