import { boxWaits, boxWasTaken, caveData, hasReachedTop, shownFloorRow } from '../../mgrs/code_base/cave'
import { usesLeft } from '../../mgrs/code_base/counts'
import { hasGuild } from '../../mgrs/code_base/guild'
import { refuse, tell } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { Button, barrierOf, type Mode, Row, Way } from './mode_card'

const HUB = 'adventure_entrance_sys'
const [GUILD_MAP, GUILD_DUNGEON_MAP] = [30001, 30002]

const HAS_ENDED = 1002068
const NO_USES = 1002519
const JOIN_A_GUILD = 1001180
const NOT_OPEN = 1003171

/** What a tap on a mode's card does. */
export function enterMode(card: Mode): void {
  const { id, viewId, buttonId, npcId } = card
  const barrier = barrierOf(card)
  if (barrier === 'closed' && (buttonId === Button.guildRace || buttonId === Button.duel))
    return refuse(HAS_ENDED)
  if (barrier) return
  if (viewId === Way.cave) return enterCave(card)
  if (viewId === Way.undergroundCity)
    return leaveFor(Config('dungeonpass')?.[zqx.NewStore.getData('dungeonsData').passId ?? 0]?.map)
  if (viewId === Way.gyms)
    return leaveFor(Config('pavilion')?.[zqx.NewStore.getData('budokanEnterData').budokanId ?? 0]?.sceneid)
  if (id === Row.guardian) return zqx.CodeBase.openDesignatedUI(Way.guardian)
  if ((buttonId === Button.guildRace || buttonId === Button.guildDungeon) && !hasGuild())
    return refuse(JOIN_A_GUILD)
  if (npcId) walkTo(npcId, card)
  else if (viewId) zqx.CodeBase.openDesignatedUI(viewId, { item: card })
}

/** The hub stays while the server has named no scene. */
export function leaveFor(scene: number | undefined, npcId?: number): void {
  if (!scene) return tell(NOT_OPEN)
  zqx.ViewMgr.closeUI(HUB)
  zqx.SceneMgr.enterScene(scene, { npcId })
}

/** A chest that waits costs no attempt. */
function enterCave({ globalcount }: Mode): void {
  if (globalcount && usesLeft(globalcount) <= 0 && !boxWaits()) return tell(NO_USES)
  if (caveData()?.pass && boxWasTaken() && !hasReachedTop()) zqx.ViewMgr.getUIJsByName(HUB)?.climb()
  else leaveFor(shownFloorRow()?.map)
}

function walkTo(npcId: number, { buttonId }: Mode): void {
  const scene = Config('npc')?.[npcId]?.mapID
  if (scene === GUILD_MAP && !hasGuild()) return refuse(JOIN_A_GUILD)
  if (buttonId === Button.guildDungeon) return leaveFor(GUILD_DUNGEON_MAP)
  if (scene !== zqx.SceneMgr.getCurMapId()) return leaveFor(scene, npcId)
  zqx.ViewMgr.closeUI(HUB)
  zqx.SceneMgr.selectNPC(npcId)
}
