import { Label } from '#engine'
import { getItemPath } from '../../core/component/picture_paths'
import { NamedFace } from '../../core/kit'
import { zqx } from '../../zqx'
import { ItemFace } from './item_face'

export const layout = <NamedFace />

export interface PreviewRow {
  item?: { id?: number }
  count?: number | string
}

/** What a box holds: an item with its name. */
export class common_sumPreview_unit extends ItemFace<PreviewRow> {
  private readonly txtName = this.part('txtName', Label)

  protected show({ item, count }: PreviewRow): void {
    const row = this.showItem(item?.id, getItemPath)
    this.showCount(row && count)
    if (row) zqx.CodeBase.setTxtItemColor(this.txtName, row)
    else this.txtName.string = ''
  }
}
