import { after } from '../../clock'
import { tellFeatures } from '../../feature'
import type { Texts } from '../../features'
import type { Handlers } from '../../game'
import { type Player, state } from '../../player'
import { tables } from '../../tables'
import { changeRole, roleOf } from '../role/role'
import { eventsIn } from './events'
import { audience, ENTER, LEAVE, MOVE, meet, placeOf, tellOthers } from './presence'
import { strollersIn, wakeCity } from './strolling'
import { untilNextWeather, weatherIn } from './weather'

declare module '../../feature' {
  interface Moments {
    /** The player has been let into a scene. */
    entered(player: Player, sceneId: number): void
  }
}

const FIELD_MAPS = 101

const NO_SUCH_PLACE = 12
export const refusals: Texts = {
  [NO_SUCH_PLACE]: ['那里还去不了', 'You can’t go there yet', '아직 갈 수 없는 곳입니다'],
}

/** Puts the player where one arrives in a scene. */
function arrive(player: Player, id: number) {
  const { bornpoint, group } = tables.map[id]!
  tellOthers(player, LEAVE)
  roleOf(player).scene = { id, x: bornpoint[0], y: bornpoint[1] }
  tellOthers(player, ENTER)
  if (group === FIELD_MAPS) changeRole(player, { lastfield: id })
}

const sky = state(() => ({ lookAway() {} }))

/** Tells it again when it turns. */
function tellWeather(player: Player) {
  player.send('Scene.MsgWeatherInfoRsp', { id: weatherIn(roleOf(player).scene?.id) })
  sky(player).lookAway()
  sky(player).lookAway = after(untilNextWeather(), () => tellWeather(player))
}

/** Tells who and what is in the scene, and what the weather is like. */
function describe(player: Player, sceneId: number) {
  const others = audience(player.server, sceneId).filter((other) => meet(player, other, sceneId))
  player.send('Scene.MsgEnterSceneRsp', {
    sceneId,
    roleList: [...others.map(placeOf), ...strollersIn(sceneId)],
    eventList: eventsIn(player.server, sceneId),
  })
  tellWeather(player)
  wakeCity()
}

export const messages: Handlers = {
  'Scene.MsgEnterSceneReq'(player, { sceneId }) {
    if (!tables.map[sceneId]) return player.refuse(NO_SUCH_PLACE)
    if (roleOf(player).scene?.id !== sceneId) arrive(player, sceneId)
    describe(player, sceneId)
    tellFeatures('entered', player, sceneId)
  },

  'Scene.MsgUpdatePositionReq'(player, { sceneId, x, y }) {
    if (roleOf(player).scene?.id !== sceneId) return
    roleOf(player).scene = { id: sceneId, x, y }
    tellOthers(player, MOVE)
  },
}

/** A client that comes back to a running game stands where it stood, and has missed what went on there. */
export function joined(player: Player) {
  const { scene } = roleOf(player)
  if (!scene) return
  tellOthers(player, ENTER)
  describe(player, scene.id)
}
export function left(player: Player) {
  sky(player).lookAway()
  tellOthers(player, LEAVE)
}
export const deleted = left
