import { VeinFace, VeinPortal } from './vein_portal'

export const layout = <VeinFace scale={0.55} plateScale={2.1} />

/** A vein on the enlarged small map. */
export class mine_sceneMap_portal_little_item_unit extends VeinPortal {
  protected readonly small = true
}
