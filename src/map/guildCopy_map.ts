import { registerClass } from '#engine'
import { Proto_MAP } from '../protocol'
import { Config } from '../tables'
import { zqx } from '../zqx'
import { normal_city } from './normal_city'

/** The guild's wilds, with an entrance for each area. */
export class guildCopy_map extends normal_city {
  override _initEvent(): void {
    super._initEvent()
    zqx.Net.request(Proto_MAP.AlliArea.MsgAlliAreaDataReq, {})
  }

  override addMonsters(): void {
    for (const area of Object.values(Config('alliancearea') ?? {}))
      zqx.EntityMgr.createGuildCopyEntrance(area, this.placeAt(area.location, true))
  }
}

registerClass(guildCopy_map)
