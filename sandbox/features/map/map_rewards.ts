import type { Handlers } from '../../game'
import { state } from '../../player'
import { tables } from '../../tables'
import { reward } from '../item/bag'
import { stagesOf } from '../stages/stages'

/** Maps whose reward the player has taken. */
const takenOf = state((): number[] => [])

export const messages: Handlers = {
  'Scene.MsgMapRwdInfoReq': (player) => player.send('Scene.MsgMapRwdInfoRsp', { list: takenOf(player) }),

  'Scene.MsgGetMapRwdReq'(player, { sceneId }) {
    const map = tables.map[sceneId]
    if (!map || stagesOf(player) < map.rewardkey![1] || takenOf(player).includes(sceneId)) return
    takenOf(player).push(sceneId)
    reward(player, map.reward ?? [])
    player.send('Scene.MsgMapRwdUpdate', { sceneId })
  },
}
