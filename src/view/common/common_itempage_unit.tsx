import { PageGrid } from '../../core/kit'

export const layout = PageGrid.layout({ cover: true })

/** The paged grid as a layout of its own, as large as its parent. */
export class common_itempage_unit extends PageGrid {}
