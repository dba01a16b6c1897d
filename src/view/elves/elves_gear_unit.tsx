import { getItemPath } from '../../core/component/picture_paths'
import { CELL, CellFace, Piece, Stars, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import type { BaseType } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { ItemFace } from '../item/item_face'

export const layout = (
  <CellFace click="didClickItem">
    <Piece name="ndPlus" is="plus" scale={0.7} />
    <Stars name="stars" size={24} y={42} plain />
    <Txt name="txtGrade" as="number" dark anchor={[1, 0.5]} x={CELL / 2 - 7} y={-22} />
    <Piece name="ndRed" is="dot" right={-6} top={-6} hidden />
  </CellFace>
)

const GRADE = 1001774
const STARS = 1

/** The gear that a creature wears; without any it tells whether there is some to wear. */
export class elves_gear_unit extends ItemFace<{ uid: number; open: boolean; click: () => void }> {
  /** `open` says that the creature may wear gear where it stands. */
  protected show({ uid, open }: { uid: number; open: boolean }): void {
    const gear = ownedGear()
    const worn = open ? gear.find(({ enter, owner }) => enter && owner === uid) : undefined
    this.showPicture(worn && getItemPath(worn.id), Config('item')?.[worn?.id ?? 0]?.quality)
    this.showCount('')
    this.shown('ndPlus', !worn)
    this.shown('ndRed', open && !worn && gear.some(({ enter }) => !enter))
    const grade = worn && Config('cardequipment')?.[worn.id]?.grade
    this.write('txtGrade', worn ? `${grade ?? ''}${text(GRADE)}` : '')
    this.part('stars', Stars).show(worn?.cultureAttr.find(({ type }) => type === STARS)?.value ?? 0)
  }

  didClickItem(): void {
    this._data?.click()
  }
}

/** All creature gear of the player. */
export const ownedGear = (): BaseType.BagData[] =>
  (zqx.NewStore.getData('bagInfo').mapBag ?? []).filter(
    ({ id }) => Config('item')?.[id]?.type === 'CARDEQUIP',
  )
