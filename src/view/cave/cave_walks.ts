import { askBattle } from '../../entity/ask_battle'
import { shownFloorRow } from '../../mgrs/code_base/cave'
import { roleData } from '../../mgrs/code_base/role'
import { isTooSoon, refuse } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'

export const [NO_USES, AT_THE_TOP, NO_MEMBERS] = [1002519, 1002520, 1002929]

function walk(
  [x, y]: readonly number[] = [],
  [right, up]: readonly [number, number],
  arrived: () => void,
): void {
  if (x !== undefined && y !== undefined)
    zqx.SceneMgr.getCurMap()?.moveToByPos({ x: x + right, y: y + up }, arrived)
}

export const walkToBox = (arrived: () => void) => walk(shownFloorRow()?.monsterborn, [-10, -20], arrived)

export const walkToDoor = (arrived: () => void) => walk(shownFloorRow()?.door, [0, 0], arrived)

/** The default team, or else the first that has members. */
export function usualTeam(): number | undefined {
  const teams = zqx.CodeBase.getEvelsTeam().map(({ index }) => index)
  return teams.find((index) => index === roleData().defaultteam) ?? teams[0]
}

/** With the team that the cave's view shows on arrival. */
export function challengeGuardian(): void {
  walk(shownFloorRow()?.monsterborn, [0, -70], () => {
    // The player has yet to see what the cave's effect is now.
    if (isTooSoon(Proto_MAP.Spelunk.MsgSpelunkRefreshBuffReq)) return
    const teamIdx = zqx.ViewMgr.getUIJsByName('cave_challenge_sys')?.team ?? usualTeam()
    if (!teamIdx) refuse(NO_MEMBERS)
    else askBattle(() => zqx.Net.request(Proto_MAP.Spelunk.MsgSpelunkBattleReq, { teamIdx }))
  })
}
