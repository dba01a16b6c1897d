import { entity_newPlayer } from './entity_newPlayer'

/** A figure for views that may carry lasting effects: whoever extends it begins them here. */
export class entity_static_base extends entity_newPlayer {
  _initBuff(): void {}
}
