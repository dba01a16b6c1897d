import { VeinFace, VeinPortal } from './vein_portal'

export const layout = <VeinFace scale={0.5} />

/** A vein in the mine itself. */
export class mine_sceneMap_portal_item_unit extends VeinPortal {
  protected readonly small = false
}
