import { timers, type Vec2 } from '#engine'
import { HOME_SCENE, SceneKind } from '../../global'
import type { Events, ListenerHandle } from '../../newStore'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { caveData, shownFloorRow } from '../code_base/cave'
import { GUILD_CAMP, hasGuild } from '../code_base/guild'
import { askForPass, curPass } from '../code_base/instance'
import { explorer, mapOfRun } from '../code_base/islands'
import { tell } from '../code_base/say'
import { sceneKind } from '../code_base/scenes'
import { curLand, plotCorner } from '../code_base/secret_land'

/** Its gate leads to the guild's dungeon. */
const GUILD_GATE_NPC = 19
const JOIN_A_GUILD = 1001180

/** How long each answer may take on the way there, in seconds. */
const PATIENCE = 10

interface SavedScene {
  id: number
  x: number
  y: number
}

/**
 * Brings a player who logs in back to where they were, by the kind of scene. Whoever cannot get there,
 * or is told nothing for too long, comes to the city.
 */
export class Homecoming {
  private readonly handles: ListenerHandle[] = []
  /** As long as it is not known where it leads. */
  private saved: SavedScene | undefined

  start(saved: SavedScene): void {
    this.stop()
    this.saved = saved
    const kind = sceneKind(saved.id)
    const scene = WAYS[kind]?.(saved.id)
    if (typeof scene === 'string') this.hear(scene, () => this.start(saved))
    else if (scene) this.enter(scene, saved)
    else if (kind === SceneKind.trail) this.askForRun(saved)
    else if (kind === SceneKind.mine) this.askForMine(saved)
    else this.goHome()
  }

  /** The questions may have been lost with the connection. */
  askAgain(): void {
    if (this.saved) this.start(this.saved)
  }

  /** The first map has loaded, or the player has left. */
  stop(): void {
    this.saved = undefined
    timers.stopAll(this)
    for (const handle of this.handles.splice(0)) zqx.NewStore.removeStateLister(handle)
  }

  private enter(scene: number, saved?: SavedScene): void {
    this.stop()
    zqx.SceneMgr.enterScene(scene, { born: (saved?.id === scene && cellOf(saved)) || landCell(scene) })
  }

  private readonly goHome = (): void => {
    this.stop()
    if (!zqx.SceneMgr.getCurMapId() && !zqx.SceneMgr.isLoading) this.enter(HOME_SCENE)
  }

  /** Waits for the next message of that name. */
  private hear<Name extends keyof Events>(name: Name, listener: (data: Events[Name]) => void): void {
    const handle = zqx.NewStore.addStateLister((data) => {
      zqx.NewStore.removeStateLister(handle)
      listener(data)
    }, name)
    this.handles.push(handle)
    timers.once(this, this.goHome, PATIENCE)
  }

  private askForRun(saved: SavedScene): void {
    const row = Object.values(Config('singleInstance') ?? {}).find(({ sceneID }) =>
      sceneID.includes(saved.id),
    )
    if (!row) return this.goHome()
    this.hear('MsgCurPassDataRsp', () => (curPass() ? this.stop() : this.goHome()))
    zqx.SceneMgr.runEntry.expect({ sceneId: saved.id, born: cellOf(saved) })
    askForPass(row.id)
  }

  /** First which mines there are, then what the right one holds. */
  private askForMine(saved: SavedScene): void {
    this.hear('MsgMineGetListRsp', ({ list }) => {
      const mine = list.find(({ id }) => Config('mine')?.[id]?.cjid === saved.id)
      if (!mine) return this.goHome()
      this.hear('MsgMineGetInfoRsp', () => this.enter(saved.id, saved))
      zqx.Net.request(Proto_MAP.ZuvoMine.MsgMineGetInfoReq, { id: mine.id })
    })
    zqx.Net.request(Proto_MAP.ZuvoMine.MsgMineGetListReq)
  }
}

/**
 * The scene that a saved one leads to, by its kind; nothing when there is none, and while the store can't tell, the
 * news that will.
 */
const WAYS: Record<number, (saved: number) => number | keyof Events | undefined> = {
  [SceneKind.city]: () => HOME_SCENE,
  [SceneKind.guildCamp]: () => ofGuild(GUILD_CAMP),
  [SceneKind.guildWilds]: () => ofGuild(Config('npc')?.[GUILD_GATE_NPC]?.entermap),
  [SceneKind.cave]: () => (caveData() ? shownFloorRow()?.map : 'MsgSpelunkDataRsp'),
  [SceneKind.secretLand]: () => curLand()?.sceneId ?? 'MsgCurLandInfoRsp',
  [SceneKind.undercity](saved) {
    const { passId } = zqx.NewStore.getData('dungeonsData')
    return passId ? Config('dungeonpass')?.[passId]?.map : saved
  },
  [SceneKind.lanternIsle]: () => (explorer() ? mapOfRun()?.mapID : 'MsgVarrowenIslandDataRsp'),
}

/** A trainer without a guild is told, and stays outside. */
function ofGuild(scene: number | undefined): number | undefined {
  if (hasGuild()) return scene
  tell(JOIN_A_GUILD)
  return undefined
}

const cellOf = ({ x, y }: SavedScene): Vec2 | undefined => (x || y ? { x, y } : undefined)

/** Where the player stands in the secret land. */
function landCell(scene: number): Vec2 | undefined {
  const land = curLand()
  return land?.sceneId === scene ? plotCorner(scene, land.bornPoint) : undefined
}
