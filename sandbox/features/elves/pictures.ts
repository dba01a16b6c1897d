import { animations } from '../../art/animations'
import { imageRow } from '../../art/figures'
import type { Tables } from '../../tables'
import { card } from './species'

declare module '../../tables' {
  interface Rows {
    image: ReturnType<typeof imageRow>
    animpath: (typeof animations)[number]
  }
}

export const tables: Tables = {
  card,
  image: Object.fromEntries(Object.entries(card).map(([id, species]) => [id, imageRow(species.head)])),
  animpath: animations,
}
