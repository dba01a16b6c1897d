/*
 * Shows one piece with its lines and offers what can be done with it. `initData` settles whether
 * it is treated as spare or worn, and the base class calls `draw` on each redraw to fill the lists
 * and pick the matching group of buttons. The taps read the piece anew through `piece`, and those
 * that improve it open other windows by their way number, handing the piece on.
 */
import { Button } from '#engine'
import { Btn, BtnFace, Buttons, Piece as Mark, Pop, Txt } from '../../core/kit'
import { roleData } from '../../mgrs/code_base/role'
import { tell } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { rises } from '../bag'
import { equip_base_pop, type OnePiece } from './equip_base_pop'
import { Lines } from './equip_masterAttr_unit'
import { BASE, EXTRA, Headed } from './heading'
import { baseLines, subLines } from './lines'
import { isWorn, type Piece, putOn, slotLevel, TOP_LEVEL, wornLevel } from './piece'
import { PieceHead } from './piece_head'
import { AT_THE_TOP } from './strength_costs'

const ADVANCE = 1001578
const ADVANCED = 1001579
const TOO_PLAIN = 1002002

export const layout = (
  <Pop title={['装备', 'Gear', '장비']} gap={16}>
    <PieceHead name="head" />
    <Headed text={BASE}>
      <Lines name="base" />
    </Headed>
    <Headed name="ndExtra" text={EXTRA}>
      <Lines name="extra" />
    </Headed>
    <Txt name="txtDescribe" width={552} align="center" />
    <row name="ndSpare" gap={28}>
      <Btn text={['获取途径', 'Get more', '획득처']} click="didClickGetWay" />
      <Btn text={['穿戴', 'Equip', '장착']} kind="gold" click="didClickWear" />
    </row>
    <column name="ndWorn" gap={12}>
      <Btn name="btnAdvance" text={ADVANCE} click="didClickAdvance" />
      <Buttons>
        <Btn name="btnWash" text={['洗练', 'Reroll', '재설정']} click="didClickWash" />
        <Btn text={['强化', 'Enhance', '강화']} kind="gold" click="didClickStrengthen">
          <Mark name="spRed" is="dot" right={-6} top={-6} />
        </Btn>
      </Buttons>
    </column>
  </Pop>
)

const STRENGTHEN_WAY = 15
const WASH_WAY = 16
const ADVANCE_WAY = 60
/** What a piece must be to advance. */
const FIT = { lv: 60, quality: 5 }

/**
 * Quality 3 is the lowest that passes. An id without a row counts as 0 and fails.
 */
const washable = ({ id }: Piece) => (Config('item')?.[id]?.quality ?? 0) > 2

/** Tells about a piece: a spare one can be put on, a worn one improved. */
export class equip_detail_pop extends equip_base_pop {
  private spare = false

  /**
   * Without `showUnderBtn` the piece is treated as worn and gets the improving buttons.
   */
  override initData(data: OnePiece & { showUnderBtn?: boolean } = {}): void {
    super.initData(data)
    this.spare = !!data.showUnderBtn
  }

  protected draw(piece: Piece): void {
    const extra = subLines(piece.equipdata)
    const row = Config('item')?.[piece.id]
    this.showLines('base', baseLines(piece, wornLevel(piece)))
    this.showLines('extra', extra)
    this.shown('ndExtra', extra.length > 0)
    // The description takes the place of the extra lines, but only for a piece from outside that
    // has none.
    this.shown('txtDescribe', this.outside && !extra.length)
    this.write('txtDescribe', row && zqx.CodeBase.getConfigRealStr(row, 'describe'))
    // A spare piece without a uid shows neither group of buttons, because `ndWorn` depends on
    // `spare` alone.
    this.shown('ndSpare', this.spare && !!piece.uid)
    this.shown('ndWorn', !this.spare)
    if (!this.spare) this.showImprovements(piece)
  }

  private showImprovements(piece: Piece): void {
    const { lv = 0, quality } = Config('equipment')?.[piece.id] ?? {}
    const affordable = zqx.DataMgr.getDataInst('Card').boolEquipStrength(wornLevel(piece))
    // For a piece that `rises` accepts, a 1 in the first `cultureAttr` entry marks the advance as
    // done.
    const done = rises(piece) && piece.cultureAttr?.[0]?.value === 1
    // The player's level must be above the slot's, not equal: at player level 30 a slot at 29 can
    // get the dot, a slot at 30 can't.
    this.shown('spRed', affordable && (roleData().lv ?? 0) > slotLevel(piece))
    // Grey is only a look here; `didClickWash` makes the same test again and tells why it refuses.
    this.part('btnWash', BtnFace).show(washable(piece) ? 'blue' : 'grey')
    // The level is a minimum but the quality must match exactly: level 70 with quality 5 fits,
    // level 70 with quality 6 doesn't.
    this.shown('btnAdvance', isWorn(piece) && lv >= FIT.lv && quality === FIT.quality)
    this.part('btnAdvance', BtnFace).show(done ? 'grey' : 'blue', done ? ADVANCED : ADVANCE)
    this.part('btnAdvance', Button).interactable = !done
  }

  /**
   * At the top level there is nothing left to strengthen, so the player gets a message instead of
   * the window.
   */
  didClickStrengthen(): void {
    if (slotLevel(this.piece) >= TOP_LEVEL) tell(AT_THE_TOP)
    else zqx.CodeBase.openDesignatedUI(STRENGTHEN_WAY, { item: this.piece })
  }

  didClickWash(): void {
    if (washable(this.piece)) zqx.CodeBase.openDesignatedUI(WASH_WAY, { item: this.piece })
    else tell(TOO_PLAIN)
  }

  /**
   * Needs no test of its own: `showImprovements` hides the button for a piece that doesn't fit and
   * switches it off once the advance is done.
   */
  didClickAdvance(): void {
    zqx.CodeBase.openDesignatedUI(ADVANCE_WAY, { item: this.piece })
  }

  didClickWear(): void {
    putOn(this.piece)
    this.close()
  }

  didClickGetWay(): void {
    zqx.ViewMgr.showGetWay(this.piece.id)
  }
}
