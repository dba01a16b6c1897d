import { FIRST_FIELD, globals, SceneKind } from '../../global'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

export const groundPath = (ground: string | number) => `${globals.ResNetPath}background/${ground}`

/** What a battle here is fought on. The city has no ground of its own: there it is that of the last field. */
export function groundHere(): string | number | undefined {
  const maps = Config('map')
  const here = maps?.[zqx.SceneMgr.getCurMapId()]
  if (here && here.group !== SceneKind.city) return here.ground
  return maps?.[zqx.NewStore.getData('roleInfo').roleData?.lastfield || FIRST_FIELD]?.ground
}
