import { passedBy, runOf } from '../../sandbox/features/gym/gym'
import type { Player } from '../../sandbox/player'
import { zqx } from '../../src/zqx'
import { play, setOut, tap, until, views } from '../play'

export const [BLOSSOM_ROW, MAPLE_RISE, CITY] = [130101, 130102, 20001]

export const map = () => zqx.SceneMgr.getCurMap()!

export const arrivedIn = (scene: number) =>
  until(() => map().sceneId === scene && !!map().mainRole && !views().includes('loading_map_sys'))

/** The veteran stands before that gym with so many trainers beaten; `passed` are all gyms ever passed. */
export const standing =
  (gym: number, beaten = 0, passed?: number[]) =>
  (player: Player) => {
    Object.assign(runOf(player), { gym, beaten })
    if (passed) passedBy(player).splice(0, Infinity, ...passed)
  }

export async function enterStreet(prepare?: (player: Player) => void, street = BLOSSOM_ROW) {
  await play('veteran', prepare && { prepare })
  await tap('Adventure')
  await tap('Challenges')
  await tap('Gyms')
  await arrivedIn(street)
}

/** Somewhere beside the role. */
export function tapGround() {
  const { x, y } = map().getMainRoleGrid()!
  return setOut({ x: x + 3, y: y + 2 })
}
