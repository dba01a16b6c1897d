import { animations } from '../../art/animations'
import { imageRow } from '../../art/figures'
import type { Tables } from '../../tables'
import { card } from './species'

export const tables: Tables = {
  card,
  image: Object.fromEntries(Object.entries(card).map(([id, species]) => [id, imageRow(species.head)])),
  animpath: animations,
}
