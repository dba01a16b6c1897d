import { onAll, rows } from '../../rewards'
import type { Tables } from '../../tables'

export const tables: Tables = {
  protagonist: rows(100, (lv) => ({ exp: lv === 100 ? 0 : 50 * lv * lv, property: onAll(lv) })),
}
