import { registerClass } from '#engine'
import { map_entity } from './map_entity'

/** The breeding house, where the player is alone with its keepers. */
export class map_egg extends map_entity {}

registerClass(map_egg)
