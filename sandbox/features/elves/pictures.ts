/*
 * Publishes all beings as cards, each with an image row made from its head, along with the
 * animations.
 */
import { animations } from '../../art/animations'
import { imageRow } from '../../art/figures'
import type { Tables } from '../../tables'
import { beings } from './natives'

export const tables: Tables = {
  card: beings,
  image: Object.fromEntries(Object.entries(beings).map(([id, species]) => [id, imageRow(species.head)])),
  animpath: animations,
}
