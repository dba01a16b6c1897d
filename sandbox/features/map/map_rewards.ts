import type { Handlers } from '../../game'
import { tables } from '../../tables'
import { claims } from '../item/claims'
import { stagesOf } from '../stages/stages'

const mapRewards = claims({
  reached: (player, sceneId) => stagesOf(player) >= tables.map[sceneId]!.rewardkey![1],
  reward: (sceneId) => tables.map[sceneId]?.reward,
})

export const messages: Handlers = {
  'Scene.MsgMapRwdInfoReq': (player) =>
    player.send('Scene.MsgMapRwdInfoRsp', { list: [...mapRewards.takenOf(player)] }),

  'Scene.MsgGetMapRwdReq'(player, { sceneId }) {
    if (mapRewards.claim(player, sceneId)) player.send('Scene.MsgMapRwdUpdate', { sceneId })
  },
}
