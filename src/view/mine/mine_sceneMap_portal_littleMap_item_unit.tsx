import { mine_sceneMap_portal_little_item_unit } from './mine_sceneMap_portal_little_item_unit'
import { VeinFace } from './vein_portal'

export const layout = <VeinFace scale={0.5} bare />

/** A vein on the small map in the corner. */
export class mine_sceneMap_portal_littleMap_item_unit extends mine_sceneMap_portal_little_item_unit {}
