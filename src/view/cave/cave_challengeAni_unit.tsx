import { Portal, PortalFace } from '../../entity/portal'
import type { map_entity } from '../../map/map_entity'
import { boxWaits, caveData, hasReachedTop } from '../../mgrs/code_base/cave'
import { tell } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import { AT_THE_TOP } from './cave_walks'

const BOX_FIRST = 1002522

export const layout = <PortalFace text={['下一层', 'Next floor', '다음 층']} />

/** Leads to the next floor of the cave. */
export class cave_challengeAni_unit extends Portal {
  protected override walk(map: map_entity, arrived: () => void): void {
    const [x, y] = this.point
    map.moveToByPos({ x, y }, arrived)
  }

  protected arrived(): void {
    if (caveData()?.pass && boxWaits()) tell(BOX_FIRST)
    else if (hasReachedTop()) tell(AT_THE_TOP)
    else zqx.ViewMgr.getUIJsByName('cave_challenge_sys')?.climb()
  }
}
