import { globals } from '../../global'
import { roleData } from '../../mgrs/code_base/role'
import { tell, text } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import type { GuildAreaRow } from '../../tables/rows/alliancearea'
import { zqx } from '../../zqx'

export const Way = { rewards: 203, opening: 204, area: 205, ranking: 206, result: 207 } as const
export const Fight = { real: 1, warmUp: 2 } as const
export const [NEEDS_LEVEL, OPEN] = [1003256, 1003254]

const [LOCKED, SHORT] = [1003944, 5]

export const wilds = () => zqx.NewStore.getData('AlliAreaData')
export const allAreas = () => Object.values(Config('alliancearea') ?? {})
export const areaName = (area: GuildAreaRow | undefined) => zqx.CodeBase.getConfigRealStr(area, 'name')
export const areaIcon = ({ icon }: GuildAreaRow) => `${globals.ResNetPath}itemicon/${icon}`

export function stateOf({ id, unlock = 0 }: GuildAreaRow): 'locked' | 'unlocked' | 'open' {
  if ((roleData().allilv ?? 0) < unlock) return 'locked'
  return wilds().list?.some((area) => area.id === id) ? 'open' : 'unlocked'
}

/** The area's state counts as it is on arrival. */
export function walkToArea(area: GuildAreaRow): void {
  const [x, y] = area.location
  const map = zqx.SceneMgr.getCurMap()
  map?.moveToByPos(map.transfromPosByZQXGrid({ x, y }), () => {
    const state = stateOf(area)
    if (state === 'locked') tell(zqx.CodeBase.setColorRichtext(SHORT, text(LOCKED)))
    else zqx.CodeBase.openDesignatedUI(state === 'open' ? Way.area : Way.opening, { id: area.id })
  })
}

/** A boss is greeted once at most. */
export function forgetNewBosses(): void {
  zqx.NewStore.note('AlliAreaData', ({ newOpenBoss }) => newOpenBoss?.splice(0))
}
