import { BeastStatus, cellOfBeast } from '../../../mgrs/code_base/islands'
import { isMe, roleData } from '../../../mgrs/code_base/role'
import type { Island } from '../../../protocol'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'

/** The count group of the day's fights. */
export const FIGHTS = 19
const MAIN_BEAST = 1

/** What the pop-up and the catch screen open with. */
export interface Encounter {
  cardId: number
  islandId: number
  bossData: Island.BeastData
}

export const rowOfBeast = ({ bossId }: Island.BeastData) => Config('islandbeast')?.[bossId]

export const isUnlocked = (islandId: number) =>
  (roleData().lv ?? 0) >= (Config('island')?.[islandId]?.openlv ?? Infinity)

/** The player has beaten it, and may catch it. */
export const isOwn = ({ status, roleId }: Island.BeastData) => status === BeastStatus.defeated && isMe(roleId)

/** When the player may fight again. */
export const cooldownEnd = () => zqx.NewStore.getData('IslandData').delay ?? 0

const urgency = ({ status }: Island.BeastData) => (status + 3) % 4

/** The free ones first, then those being fought, the defeated and the absent. */
export const lesserBeasts = (beasts: readonly Island.BeastData[]) =>
  beasts
    .filter(({ bossId, type }) => bossId > 0 && type !== MAIN_BEAST)
    .sort((a, b) => urgency(a) - urgency(b))

export function walkToBeast(beast: Island.BeastData, arrived: () => void): void {
  const map = zqx.SceneMgr.getCurMap()
  const [x, y] = cellOfBeast(beast)
  map?.moveToByPos(map.transfromPosByZQXGrid({ x, y }), arrived)
}
