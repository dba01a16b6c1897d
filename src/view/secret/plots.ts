import type { Vec2 } from '#engine'
import type { Plot } from '../../mgrs/code_base/secret_land'
import type { Adventureland } from '../../protocol'

/** Cells along a plot's side. */
export const SIDE = 4

export const [COVERED, OPENED, DONE] = [0, 1, 2]

export const PlotType = {
  keys: 1,
  box: 2,
  buff: 3,
  trap: 4,
  bomb: 5,
  silentTrap: 6,
  obstacle: 7,
  monster: 10,
  boss: 12,
} as const

export const isThing = (type = 0) => type >= PlotType.keys && type <= PlotType.obstacle
export const isMonster = (type = 0) => type >= PlotType.monster && type <= PlotType.boss
export const isTrap = (type = 0) => type === PlotType.trap || type === PlotType.silentTrap

export const blocks = ({ status = COVERED, type }: Plot) =>
  status === COVERED || (type === PlotType.obstacle && status === OPENED)

export const holds = (corner: Vec2, { x, y }: Vec2) =>
  x >= corner.x && x < corner.x + SIDE && y >= corner.y && y < corner.y + SIDE

/** The cell beside a plot that the trainer acts from, and where he then looks; none when he can't get to any. */
export function sideOf(corner: Vec2, from: Vec2, reaches: (cell: Vec2) => boolean) {
  const side = (x: number, y: number, facing: number) => ({
    cell: { x: corner.x + x, y: corner.y + y },
    facing,
  })
  const [left, above, below, right] = [side(-1, 0, 2), side(0, -1, 4), side(0, SIDE, 0), side(SIDE, 0, 6)]
  const [dx, dy] = [from.x - corner.x - 1, from.y - corner.y - 1]
  const faces = (along: number, across: number) =>
    Math.abs(along) > 1 && Math.abs(along) <= SIDE && Math.abs(across) <= 1
  if (faces(dx, dy)) return dx > 0 ? right : left
  if (faces(dy, dx)) return dy > 0 ? below : above
  const sides = from.x > corner.x ? [right, above, below, left] : [left, above, below, right]
  return sides.find(({ cell }) => reaches(cell))
}

export interface Tally {
  id: number
  finishNum: number
  allNum: number
}

export const [MONSTERS, BOSSES] = [1, 2]

/** Every event counts towards the total, but only boxes and monsters count as done. */
export function progressOf(land?: Pick<Adventureland.CurLandData, 'eventInfo' | 'gridInfo'>) {
  const boxList: Tally[] = []
  const bossList: Tally[] = []
  const placeOf = (type = 0, eventId = 0): [Tally[], number] | [] => {
    if (type === PlotType.box) return [boxList, eventId]
    return isMonster(type) ? [bossList, type === PlotType.boss ? BOSSES : MONSTERS] : []
  }
  let [finishNum, allNum] = [0, 0]
  for (const { occType, occId, occNum } of land?.eventInfo ?? []) {
    allNum += occNum
    const [list, id = 0] = placeOf(occType, occId)
    const tally = list?.find((each) => each.id === id)
    if (tally) tally.allNum += occNum
    else list?.push({ id, finishNum: 0, allNum: occNum })
  }
  for (const { status, type, eventId } of land?.gridInfo ?? []) {
    const [list, id] = placeOf(type, eventId)
    if (status !== DONE || !list) continue
    finishNum += 1
    const tally = list.find((each) => each.id === id)
    if (tally) tally.finishNum += 1
  }
  return { finishNum, allNum, pro: allNum && Math.floor((100 * finishNum) / allNum), bossList, boxList }
}
