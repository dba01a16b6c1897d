/*
 * Fits the shared washing window to equipment by giving it the line cell, the price lookup, the
 * result window and a way out when money is short. `Wash` drives the course and calls back into
 * these rules.
 */
import { text } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { openRecharge } from '../common/open_ways'
import { ITEM_BAG, Wash, WashLayout, type WashRules } from '../gear'
import { equip_clean_unit } from './equip_clean_unit'
import { washedLine } from './lines'
import type { Piece } from './piece'
import { PieceHead } from './piece_head'

export const layout = <WashLayout head={<PieceHead name="head" />} cell="equip_clean_unit" />

const ALERT = { title: 1001017, describe: 1001137, sure: 1001048, cancel: 1001020 }

/** Washes the bonus lines of a piece of the trainer's equipment. */
export class equip_clean_pop extends Wash {
  protected override readonly cell = equip_clean_unit
  protected readonly rules: WashRules = {
    bag: ITEM_BAG,
    line: washedLine,
    // `locked` is the index into both price lists, so 0 reads the first entry of each and 2 the
    // third. An unknown id, or an index past the end, leaves the price undefined.
    prices({ id }, locked) {
      const { itemcost, cost } = Config('equipment')?.[id] ?? {}
      return { item: itemcost?.[locked], money: cost?.[locked] }
    },
    showResult: (data) => zqx.ViewMgr.showUI('clean_result_pop', null, 0, { data }),
    tooPoor: () => this.offerCoins(),
  }

  /**
   * Only the uid is kept, not the piece that was passed in.
   */
  override initData({ item }: { item: Piece }): void {
    this.uid = item.uid
  }

  protected override showHead(piece: Piece): void {
    this.part('head', PieceHead).show(piece)
  }

  private offerCoins(): void {
    zqx.ViewMgr.showAlert({
      title: text(ALERT.title),
      describe: text(ALERT.describe),
      sureText: text(ALERT.sure),
      cancelText: text(ALERT.cancel),
      showCloseBtn: false,
      // Agreeing opens the recharge and then closes this window.
      sureCallback: () => {
        openRecharge()
        this.close()
      },
    })
  }
}
