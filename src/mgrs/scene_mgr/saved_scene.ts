import { timers, type Vec2 } from '#engine'
import { HOME_SCENE, SceneKind } from '../../global'
import type { Events, ListenerHandle } from '../../newStore'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { caveData, shownFloorRow } from '../code_base/cave'
import { GUILD_CAMP, hasGuild } from '../code_base/guild'
import { askForPass } from '../code_base/instance'
import { tell } from '../code_base/say'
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
export class Return {
  /** The stage of an instance that the next answer leads to. */
  private passScene: number | undefined
  private readonly handles: ListenerHandle[] = []
  /** As long as it is not known where it leads. */
  private saved: SavedScene | undefined

  start(saved: SavedScene): void {
    const { id, x, y } = saved
    this.stop()
    this.saved = saved
    zqx.SceneMgr.bornPoint = x || y ? { x, y } : undefined
    const group = Config('map')?.[id]?.group ?? 0
    const scene = WAYS[group]?.(id)
    if (scene) this.enter(scene, id)
    else if (group === SceneKind.trail) this.askForPass(id)
    else if (group === SceneKind.mine) this.askForMine(id)
    // No question asks for the land that is being explored: the server tells of it.
    else if (group === SceneKind.secretLand) this.hear('MsgCurLandInfoRsp', () => this.start(saved))
    else this.goHome()
  }

  /** The questions may have been lost with the connection. */
  askAgain(): void {
    if (this.saved) this.start(this.saved)
  }

  /** The first map has loaded, or the player has left. */
  stop(): void {
    this.saved = undefined
    this.passScene = undefined
    timers.stopAll(this)
    for (const handle of this.handles.splice(0)) zqx.NewStore.removeStateLister(handle)
  }

  /** The saved cell belongs to the saved scene alone. */
  private enter(scene: number, saved: number): void {
    this.stop()
    if (scene !== saved) zqx.SceneMgr.bornPoint = undefined
    zqx.SceneMgr.bornPoint ??= landCell(scene)
    zqx.SceneMgr.enterScene(scene)
  }

  private readonly goHome = (): void => {
    this.stop()
    if (!zqx.SceneMgr.getCurMapId() && !zqx.SceneMgr.isLoading) this.enter(HOME_SCENE, 0)
  }

  private wait(): void {
    timers.once(this, this.goHome, PATIENCE)
  }

  /** Waits for the next message of that name. */
  private hear<Name extends keyof Events>(name: Name, listener: (data: Events[Name]) => void): void {
    const handle = zqx.NewStore.addStateLister((data) => {
      zqx.NewStore.removeStateLister(handle)
      listener(data)
    }, name)
    this.handles.push(handle)
    this.wait()
  }

  // Instances

  private askForPass(scene: number): void {
    const row = Object.values(Config('singleInstance') ?? {}).find(({ sceneID }) => sceneID.includes(scene))
    if (!row) return this.goHome()
    this.passScene = scene
    this.wait()
    askForPass(row.id)
  }

  /** Whoever asked: the answer leads into the instance, unless the player is there. */
  enterPass(): void {
    const { curPassInfo } = zqx.NewStore.getData('singPassInfo')
    if (!curPassInfo) return this.passScene === undefined ? undefined : this.goHome()
    const here = zqx.SceneMgr.getCurMapId()
    if (this.passScene === undefined && curPassInfo.sceneInfo.some(({ sceneId }) => sceneId === here)) return
    this.walkIn(this.passScene ?? curPassInfo.sceneInfo[0]?.sceneId)
  }

  walkIn(scene: number | undefined, entered?: () => void): void {
    this.stop()
    zqx.ViewMgr.closeAllUI()
    zqx.ViewMgr.closeUI('adventure_entrance_sys')
    if (scene) zqx.SceneMgr.enterScene(scene, undefined, entered)
  }

  // Mines: first which there are, then what the right one holds

  private askForMine(scene: number): void {
    this.hear('MsgMineGetListRsp', ({ list }) => {
      const mine = list.find(({ id }) => Config('mine')?.[id]?.cjid === scene)
      if (!mine) return this.goHome()
      this.hear('MsgMineGetInfoRsp', () => this.enter(scene, scene))
      zqx.Net.request(Proto_MAP.ZuvoMine.MsgMineGetInfoReq, { id: mine.id })
    })
    zqx.Net.request(Proto_MAP.ZuvoMine.MsgMineGetListReq)
  }
}

/** The scene that a saved one leads to, by group; nothing when there is none. */
const WAYS: Record<number, (saved: number) => number | undefined> = {
  [SceneKind.city]: () => HOME_SCENE,
  [SceneKind.guildCamp]: () => ofGuild(GUILD_CAMP),
  [SceneKind.guildWilds]: () => ofGuild(Config('npc')?.[GUILD_GATE_NPC]?.entermap),
  [SceneKind.cave]: () => caveData() && shownFloorRow()?.map,
  [SceneKind.secretLand]: () => curLand()?.sceneId,
  [SceneKind.undercity](saved) {
    const { passId } = zqx.NewStore.getData('dungeonsData')
    return passId ? Config('dungeonpass')?.[passId]?.map : saved
  },
  [SceneKind.lanternIsle]() {
    const island = zqx.NewStore.getData('VarrowenIslandData').islandData?.sceneData
    return island && Config('varrowenmap')?.[island.mapId]?.mapID
  },
}

/** A trainer without a guild is told, and stays outside. */
function ofGuild(scene: number | undefined): number | undefined {
  if (hasGuild()) return scene
  tell(JOIN_A_GUILD)
  return undefined
}

/** Where the player stands in the secret land. */
function landCell(scene: number): Vec2 | undefined {
  const land = curLand()
  return land?.sceneId === scene ? plotCorner(scene, land.bornPoint) : undefined
}
