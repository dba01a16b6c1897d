import { givenUp, Pending } from '../../../core/component/pending'
import { Btn, Buttons, Check, Pop, Txt } from '../../../core/kit'
import { Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { ITEM_BAG, type Owned } from '../bags'
import { GearGrid } from '../gear_grid'
import { Holding } from '../holding'
import { elf_equipment_itemicon_decompose_unit } from './elf_equipment_itemicon_decompose_unit'
import { qualityOf, sparePieces } from './pieces'

const SCRAP = 6064

export const layout = (
  <Pop title={['装备分解', 'Salvage gear', '장비 분해']} width={688} gap={14}>
    <Holding item={SCRAP} />
    <GearGrid
      name="chosen"
      cell="elf_equipment_itemicon_decompose_unit"
      width={608}
      height={480}
      empty={['没有要分解的装备', 'Nothing to salvage', '분해할 장비가 없습니다']}
    />
    <Txt
      as="note"
      role="note"
      text={['点击装备可将它保留', 'Tap a piece to keep it', '남길 장비를 누르세요']}
    />
    <Check name="sparing" text={['保留传说装备', 'Keep Legendary gear', '전설 장비 제외']} />
    <Buttons>
      <Btn text={['全选', 'Select all', '전체 선택']} click="clickAll" />
      <Btn name="btnDecompose" kind="red" text={['分解', 'Salvage', '분해']} click="clickDecompose" />
    </Buttons>
  </Pop>
)

/** Better pieces are left out while the box is ticked. */
const ORDINARY = 4

/** Gives up spare pieces. It lists those that will go; only the player adds any. */
export class elf_equipment_decompose_pop extends view_base {
  private readonly selling = new Pending(this).untilDiffers(givenUp)
  private sparing = true
  private uids = new Set<number>()

  override initWidget(): void {
    this.follow(() => this.select(this.chosen))
    this.addStateLister(
      ({ uid }) => this.select(this.chosen.filter((piece) => piece.uid !== uid)),
      'elf_decomposeChoice',
    )
    this.clickAll()
  }

  private get chosen(): Owned[] {
    return sparePieces().filter(({ uid }) => this.uids.has(uid))
  }

  private select(pieces: readonly Owned[]): void {
    this.uids = new Set(pieces.map(({ uid }) => uid))
    this.list('chosen', elf_equipment_itemicon_decompose_unit).showItem(pieces.map((gear) => ({ gear })))
    this.part('sparing', Check).show(this.sparing, () => {
      this.sparing = !this.sparing
      this.clickAll()
    })
  }

  clickAll(): void {
    this.select(sparePieces().filter((piece) => !this.sparing || qualityOf(piece) <= ORDINARY))
  }

  clickDecompose(): void {
    const request = { type: ITEM_BAG.bagType, list: [], uidList: [...this.uids] }
    // No push is due when nothing goes, so there is nothing to wait for.
    if (!this.uids.size) zqx.Net.request(Proto_MAP.Bag.MsgSellReq, request)
    else this.selling.ask(Proto_MAP.Bag.MsgSellReq, request)
  }
}
