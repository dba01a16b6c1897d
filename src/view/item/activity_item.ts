import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { openSpecies } from '../common/open_ways'

/** What a tap on an event's item opens: its pop-up, or the species of a creature or fragment. False for nothing. */
export function openActivityItem({ id = 0, canLook }: { id?: number; canLook?: boolean }): boolean {
  const item = Config('item')?.[id]
  if (!item) return false
  if (canLook || item.type === 'PROP' || item.type === 'SMALLITEM') {
    zqx.ViewMgr.showUI('limitActivities_show_pop', null, 0, { id }, true)
    return true
  }
  const species = item.type === 'CARD' ? id : item.type === 'CHIP' ? Number(item.effectvalue?.[1]) : 0
  // Pieces of outfits are fragments too.
  if (!Config('card')?.[species]) return false
  openSpecies(species)
  return true
}

/** The same for a reward, of which there is always something to tell. */
export function lookAtReward(item: { id: number; count: number }): void {
  if (!openActivityItem(item)) zqx.CodeBase.openItemView(item)
}
