import type { RewardList } from '../../mgrs/code_base/rewards'
import { Config, type TextColumn } from '../../tables'
import { zqx } from '../../zqx'

declare module '../../tables' {
  interface Tables {
    /** The portraits of trainers. */
    head: Portrait
  }
}
declare module '../../newStore' {
  interface DesignEvents {
    /** The player has looked at a new portrait. */
    ClickHeadNew: undefined
  }
}

export interface Portrait extends TextColumn<'name' | 'getway'> {
  id: number
  icon: string
  /** 0 or none for everybody. */
  gender?: number
  /** What it costs to have it. */
  consume?: RewardList
}

/** A portrait in the list. */
export interface PortraitEntry {
  cfg: Portrait
  have: boolean
  red: boolean
  select: boolean
  click: (entry: PortraitEntry) => void
}

/** The portraits for the trainer's sex, those that the player has first. */
export function portraits(click: PortraitEntry['click']): PortraitEntry[] {
  const { headlist = [], redlist = [] } = zqx.NewStore.getData('HeadInfo')
  const { sex } = zqx.DataMgr.getDataInst('Role').getRoleData()
  return Object.values(Config('head') ?? {})
    .filter(({ gender }) => !gender || gender === sex)
    .map((cfg) => {
      const [have, red] = [headlist, redlist].map((list) => list.includes(cfg.id)) as [boolean, boolean]
      return { cfg, have, red, select: false, click }
    })
    .sort((a, b) => Number(b.have) - Number(a.have) || a.cfg.id - b.cfg.id)
}

/** The player has seen that a portrait is new. */
export function seenPortrait(id: number): void {
  const { redlist = [] } = zqx.NewStore.getData('HeadInfo')
  const at = redlist.indexOf(id)
  if (at < 0) return
  redlist.splice(at, 1)
  zqx.NewStore.triggerDesignListener('ClickHeadNew')
}
