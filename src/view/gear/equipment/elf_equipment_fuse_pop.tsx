import { Pending } from '../../../core/component/pending'
import { CostBtn, List, Piece, Pop, painted, Stepper, spoken, Txt } from '../../../core/kit'
import { heldOf, itemName } from '../../../mgrs/code_base/items'
import { refuse, tell, text } from '../../../mgrs/code_base/say'
import { type Bag, Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { ITEM_BAG, isOwned, type Owned, pieceIn } from '../bags'
import type { Gear } from '../gear_cell'
import { GearSheet } from '../gear_sheet'
import { colorOf } from '../lines'
import { elf_equipment_itemicon_fuse_unit } from './elf_equipment_itemicon_fuse_unit'
import { CERTAIN, fuseRate, luckStoneOf } from './luck'
import { type DetailsData, extrasOf, pieceOf, priceIn, rowOf, sparePieces } from './pieces'

const WIDTH = 608

export const layout = (
  <Pop title={['装备融合', 'Fuse gear', '장비 융합']} width={688} gap={12}>
    <row gap={0} align="start">
      <GearSheet name="target" width={284} />
      <node width={40} height={240}>
        <Piece is="stat-arrow" top={36} width={32} height={32} rotation={180} />
      </node>
      <GearSheet name="material" width={284} />
    </row>
    <Txt name="txtHint" as="note" width={WIDTH} height={32} align="center" overflow="shrink" />
    <node width={WIDTH} height={140} use={painted('inset')}>
      <List
        name="materials"
        cell="elf_equipment_itemicon_fuse_unit"
        direction="horizontal"
        gap={4}
        left={10}
        right={10}
        centerY={0}
        height={120}
        enterAnim={false}
      />
      <Txt
        name="txtNone"
        as="label"
        text={['没有同品质的闲置装备', 'No spare gear of this quality', '같은 등급의 여분 장비가 없습니다']}
      />
    </node>
    <node name="ndLuck" width={WIDTH} height={96}>
      <column left={4} centerY={0} align="start">
        <Txt name="txtUsed" as="label" width={280} height={32} overflow="shrink" />
        <Txt name="txtHeld" as="note" role="note" width={280} height={30} overflow="shrink" />
      </column>
      <Stepper name="txtStones" right={0} centerY={0} less="clickLess" more="clickMore" />
    </node>
    <Txt name="txtRate" as="rowTitle" role="stressed" />
    <CostBtn name="btnFuse" as="wide" kind="red" width={420} text={['融合', 'Fuse', '융합']} />
  </Pop>
)

const PRICES = 18
const RESULT_WAY = 68
const ENOUGH_COLOR = 1

/** That of the first quality; the others' come before it. */
const HINT = 1001761
const RATE = 1001762
const FAILED = 1001828
const NO_MATERIAL = 1001829
const PICK_ONE = 1001961

const itemQuality = ({ id }: Gear) => Config('item')?.[id]?.quality ?? 1

/** Gives up one piece for the chance of another extra line on a second. */
export class elf_equipment_fuse_pop extends view_base {
  private readonly fusing = new Pending(this)
  private readonly button = this.part('btnFuse', CostBtn)
  private target!: Owned
  private materialUid: number | undefined
  private stones = 0

  override initData({ data }: { data: DetailsData }): void {
    this.target = pieceOf(data)
  }

  override initWidget(): void {
    this.addStateLister(({ uid }) => this.choose(uid), 'elf_decomposeChoice_fuse')
    this.addStateLister((answer) => this.fused(answer), 'MsgMergeItemRsp')
    this.addStateLister(() => {
      this.target = pieceIn(ITEM_BAG, this.target.uid) ?? this.target
    }, 'MsgBagDataRsp')
    this.follow(this.draw)
  }

  private get quality(): number {
    return itemQuality(this.target)
  }
  private get materials(): Owned[] {
    return sparePieces().filter(
      (piece) => piece.uid !== this.target.uid && itemQuality(piece) === this.quality,
    )
  }
  private get material(): Owned | undefined {
    return this.materials.find(({ uid }) => uid === this.materialUid)
  }

  private draw(): void {
    const { target, material, materials, quality } = this
    const room = rowOf(target)?.attrmax ?? 0
    this.part('target', GearSheet).show(target, extrasOf(target))
    this.part('material', GearSheet).show(
      material,
      material ? extrasOf(material) : { words: text(PICK_ONE), colorId: ENOUGH_COLOR },
    )
    this.write('txtHint', target.equipdata.length < room ? text(HINT - quality + 1) : '')
    this.part('txtHint').color = colorOf(zqx.CodeBase.qualityColorId(quality))!
    this.list('materials', elf_equipment_itemicon_fuse_unit).showItem(
      materials.map((gear) => ({
        gear,
        lit: gear === material,
        ticked: gear === material,
      })),
    )
    this.shown('txtNone', !materials.length)
    this.drawLuck()
    const rate = `${text(RATE)}${material ? fuseRate(quality, this.stones) : 0}%`
    this.write(
      'txtRate',
      room ? rate : spoken(['这件装备无法融合', 'This piece can’t be fused', '융합할 수 없는 장비입니다']),
    )
    const fuse = () => this.fuse()
    this.button.showRest(material && priceIn(PRICES, quality - 1), fuse, fuse)
    this.button.face.show(material ? 'red' : 'grey')
    this.shown('btnFuse', room > 0)
  }

  private drawLuck(): void {
    const stone = luckStoneOf(this.quality)
    this.shown('ndLuck', !!stone)
    const counted = (count: number) => `${itemName(stone)} x ${count}`.trim()
    this.write('txtUsed', counted(this.stones))
    this.write('txtHeld', spoken(['拥有：', 'Held: ', '보유: ']) + counted(stone && heldOf(stone)))
    this.write('txtStones', this.stones)
  }

  private choose(uid: number | undefined): void {
    this.materialUid = uid
    this.stones = 0
    this.draw()
  }

  clickMore(): void {
    if (fuseRate(this.quality, this.stones) < CERTAIN) this.addStones(1)
  }
  clickLess(): void {
    if (this.stones > 0) this.addStones(-1)
  }

  private addStones(more: number): void {
    if (!this.material || !luckStoneOf(this.quality)) return
    this.stones += more
    this.draw()
  }

  private fuse(): void {
    const { material, stones } = this
    if (this.fusing.waiting) return
    if (!material) return refuse(NO_MATERIAL)
    const luck = { id: luckStoneOf(this.quality), count: stones, showpop: true }
    if ((stones > 0 && !zqx.CodeBase.itemEnough(luck)) || !this.button.cost.check()) return
    this.fusing.ask(Proto_MAP.Bag.MsgMergeItemReq, {
      bagType: ITEM_BAG.bagType,
      uid: this.target.uid,
      uidList: [material.uid],
      upcount: stones,
    })
  }

  private fused({ result, item }: Bag.MsgMergeItemRsp): void {
    const piece = item && isOwned(item) ? item : (pieceIn(ITEM_BAG, this.target.uid) ?? this.target)
    if (result) zqx.CodeBase.openDesignatedUI(RESULT_WAY, { data: piece })
    else tell(FAILED)
    // The answer for another piece may be late.
    if (piece.uid !== this.target.uid) return
    this.target = piece
    this.choose(undefined)
  }
}
