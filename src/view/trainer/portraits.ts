import { Config } from '../../tables'
import type { PortraitRow } from '../../tables/rows/head'
import { zqx } from '../../zqx'

/** A portrait in the list. */
export interface PortraitEntry {
  cfg: PortraitRow
  have: boolean
  red: boolean
}

/** The portraits for the trainer's sex, those that the player has first. */
export function portraits(): PortraitEntry[] {
  const { headlist = [], redlist = [] } = zqx.NewStore.getData('HeadInfo')
  const { sex } = zqx.DataMgr.getDataInst('Role').getRoleData()
  return Object.values(Config('head') ?? {})
    .filter(({ gender }) => !gender || gender === sex)
    .map((cfg) => {
      const [have, red] = [headlist, redlist].map((list) => list.includes(cfg.id)) as [boolean, boolean]
      return { cfg, have, red }
    })
    .sort((a, b) => Number(b.have) - Number(a.have) || a.cfg.id - b.cfg.id)
}

/** The player has seen that a portrait is new. */
export function seenPortrait(id: number): void {
  const { redlist = [] } = zqx.NewStore.getData('HeadInfo')
  const at = redlist.indexOf(id)
  if (at < 0) return
  zqx.NewStore.note('HeadInfo', (heads) => heads.redlist?.splice(at, 1))
}
