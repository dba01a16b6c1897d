import { registerPrefab } from '#engine'
import { elves_travelAttr_unit, layout } from './elves_travelAttr_unit'

/** Effort that a trip has brought. */
export class elves_travel_PostCardAttr_unit extends elves_travelAttr_unit {}

registerPrefab({ name: 'elves_travel_PostCardAttr_unit ', layout, type: elves_travel_PostCardAttr_unit })
