/*
 * Draws one block of the collection book: a title that names a quality in its colour, above a grid
 * of the species that have it. The panel's list makes a block for each quality, and the list in
 * here makes a cell for each species.
 */
import { Label } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { inlaid, List, NAMED_CELL, Txt } from '../../core/kit'
import { zqx } from '../../zqx'
import { qualityName } from './book_pages'
import { common_book2_unit } from './common_book2_unit'

/**
 * The grid and the width both follow from this number, so it is changed here alone.
 */
const COLUMNS = 5
const GAP = 2
/**
 * Five cells with the four gaps between them; the gap after the last column is taken off.
 */
const WIDTH = COLUMNS * (NAMED_CELL + GAP) - GAP

export const layout = (
  <column width={WIDTH} gap={8}>
    <Txt name="txtQuality" as="rowTitle" width={WIDTH - 20} height={38} />
    <List
      name="entries"
      cell="common_book2_unit"
      columns={COLUMNS}
      gap={GAP}
      width={WIDTH}
      height={136}
      maxLength={Number.MAX_SAFE_INTEGER}
      enterAnim={false}
      use={inlaid}
    />
  </column>
)

/** The species of one quality in the collection book. */
export class common_book_unit extends BaseComponent {
  initData(_index: number, { quality, list }: { quality: number; list: readonly { id: number }[] }): void {
    this.write('txtQuality', qualityName(quality))
    zqx.CodeBase.getColorCfg(this.part('txtQuality', Label), zqx.CodeBase.nameColorId(quality))
    this.list('entries', common_book2_unit).showItem(list)
  }
}
