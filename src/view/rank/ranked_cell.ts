import { BaseComponent } from '../../core/component/base_component'
import { roleData } from '../../mgrs/code_base/role'
import { refuse } from '../../mgrs/code_base/say'
import type { RankList } from '../../protocol'
import { zqx } from '../../zqx'

import { type Ranking, valueText } from './rankings'

/** A trainer's place on a list. */
export interface Ranked {
  cfg: RankList.RankData
  /** From 0. */
  place: number
  ranking: Ranking
}

const YOURSELF = 1003851

/** A trainer on a ranking list, with name and value; a tap asks for the profile. */
export abstract class RankedCell extends BaseComponent {
  protected cfg: RankList.RankData | undefined

  initData(_index: number, { cfg, place, ranking }: Ranked): void {
    this.cfg = cfg
    this.write('txtName', cfg.name)
    this.write('txtValue', valueText(ranking, cfg.rankValue[0]))
    const species = ranking.creatures ? (cfg.rankValue[1] ?? 0) : undefined
    this.showFace(cfg, place, species)
  }

  /** With a species it is the creature that is ranked. */
  protected abstract showFace(cfg: RankList.RankData, place: number, species: number | undefined): void

  protected get isOwn(): boolean {
    return this.cfg?.roleId === roleData().roleId
  }

  clickFriendHeadBtn(): void {
    if (this.isOwn) refuse(YOURSELF)
    else if (this.cfg) zqx.CodeBase.reqRoleInfo(this.cfg.roleId)
  }
}
