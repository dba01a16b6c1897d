import { configList } from '../../tables/config_value'
import { zqx } from '../../zqx'

const CREATURES = 1
/** The most room there can be, how often it can be bought, and by how much it then grows. */
const ROOM = 10221
const FREE = 100

/** How often the player has bought room. */
export const boughtRoom = () =>
  zqx.NewStore.getData('bagInfo').buygridcount?.find(({ type }) => type === CREATURES)?.count ?? 0

export function roomRules() {
  const [most = 0, purchases = 0, step = 0] = configList(ROOM).map(Number)
  return { most, purchases, step }
}

/** The creatures outside the battle teams, and how many there may be. */
export function rosterRoom(): { held: number; room: number } {
  const { getMainTeamElvesFunc } = zqx.DataMgr.getDataInst('Spirit')
  const { most, step } = roomRules()
  const { cardBag = [] } = zqx.NewStore.getData('bagInfo')
  return {
    held: cardBag.filter(({ uid }) => !getMainTeamElvesFunc(uid)).length,
    room: Math.min(most, FREE + step * boughtRoom()),
  }
}
