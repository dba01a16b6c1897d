import { type Node, timers } from '#engine'
import { settings } from '../../config'
import { completeGlobalTables, globals, HOME_SCENE } from '../../global'
import { offerAgain } from '../../mgrs/code_base/offer_again'
import { type MapEntry, Proto_MAP } from '../../protocol'
import { skinIsWhole } from '../../skin/atlas'
import { zqx } from '../../zqx'
import { Ahead } from './ahead'
import { holdCommonIcons } from './common_icons'

/** The scene's own pre-load list. */
const PRELOADED = ['entity_newPlayer'] as const

/** The way from the accepted login into the first scene: tables, map layer, the first requests, what the scene needs. */
export class Entering {
  /** The map layer stays for the whole run. */
  private _sceneNode: Node | undefined
  private configFinish = false
  private archive: 'missing' | 'coming' | 'there' = 'missing'
  /** Goes on once the archive of the tables has come, or failed to. */
  private archiveEnded: ((loaded: boolean) => void) | undefined
  private readonly ahead = new Ahead()
  /** Counts the entries: a step of an earlier one leads no further. */
  private entry = 0
  /** The player is asked whether to try again. */
  private offersAgain = false

  constructor(private readonly ndMap: Node) {}

  /** While the player is still at the login, the way's files come already. */
  prepare(): void {
    this.ahead.fetchScripts()
    this.fetchTables()
  }

  start(): void {
    this.cancel()
    this.ahead.fetchScripts()
    this.loadTables(this.entry)
  }

  stop(): void {
    this.cancel()
    this.ahead.release()
  }

  /** The first scene stands. */
  arrived(): void {
    this.ahead.release()
  }

  private cancel(): void {
    this.entry += 1
    this.archiveEnded = undefined
    timers.stopAll(this)
  }

  private fetchTables(): void {
    if (this.archive !== 'missing') return
    this.archive = 'coming'
    console.log('加载配置表', globals.TimeGames)
    zqx.ResMgr.initConfigData(
      (loaded) => {
        this.archive = loaded ? 'there' : 'missing'
        if (loaded) this.ahead.fetchMap()
        this.archiveEnded?.(loaded)
      },
      settings.LOCAL_DEBUG ? 'config.zip' : 'coma.tif',
    )
  }

  private loadTables(entry: number): void {
    if (this.configFinish) return this._initScene(entry)
    if (this.archive === 'there') return this.useTables(entry)
    this.archiveEnded = (loaded) => {
      if (loaded) this.useTables(entry)
      else offerAgain(() => entry === this.entry && this.loadTables(entry))
    }
    this.fetchTables()
  }

  private useTables(entry: number): void {
    globals.finishInitConfig = true
    console.log('加载配置表完成')
    zqx.CodeBase.loadLangCnData()
    completeGlobalTables()
    this.configFinish = true
    this._initScene(entry)
  }

  private _initScene(entry: number): void {
    holdCommonIcons()
    if (this._sceneNode) return this._requestAll(entry)
    console.log('地图预制')
    zqx.ResMgr.loadPref('layer_map', (error, layer) => {
      if (entry !== this.entry) return layer?.destroy()
      if (!layer) {
        console.error('layer_map could not be loaded', error)
        return offerAgain(() => entry === this.entry && this._initScene(entry))
      }
      zqx.SceneMgr.initSceneMgr(layer)
      this.ndMap.addChild(layer)
      this._sceneNode = layer
      console.log('地图预制完成')
      this._requestAll(entry)
    })
  }

  /** A prefab that fails to load holds nobody up. */
  private _requestAll(entry: number): void {
    // It lies over the map, but a reset closes it with all views.
    zqx.ViewMgr.showUI('weather_effect_sys', null, -2, undefined, true)
    // It hears the answers, and is a new one after each login.
    const buttons = zqx.DataMgr.getDataInst('MainBtn')
    buttons.initData()
    zqx.LoginMgr.requestAllData()
    buttons.askForMine()
    let left = PRELOADED.length
    for (const name of PRELOADED) {
      zqx.ResMgr.loadPref(name, (error, node) => {
        if (error) console.error(`${name} could not be loaded`, error)
        node?.destroy()
        left -= 1
        if (left === 0 && entry === this.entry) this.awaitData()
      })
    }
  }

  /** What the first scene needs of the server, and lacks: the stage reached and the gym. */
  private get lacking(): MapEntry[] {
    const { passLv } = zqx.NewStore.getData('PassLv')
    const { budokanId } = zqx.NewStore.getData('budokanEnterData')
    return [
      ...(passLv === undefined ? [Proto_MAP.MainPass.MsgMainPassLvReq] : []),
      ...(budokanId ? [] : [Proto_MAP.Budokan.MsgEnterBudokanReq]),
    ]
  }

  /** It needs every piece of the skin, too. */
  private readonly awaitData = (): void => {
    const { lacking } = this
    if (!lacking.length && skinIsWhole()) return this._enterScene()
    const { online, requests } = zqx.Net
    if (online && !this.offersAgain && lacking.some((question) => !requests.awaits(question))) this.askAgain()
    timers.once(this, this.awaitData, 0.05)
  }

  /** The server has refused a question, or not answered it yet. */
  private askAgain(): void {
    const { entry } = this
    this.offersAgain = true
    offerAgain(() => {
      this.offersAgain = false
      if (entry === this.entry && this.lacking.length) zqx.LoginMgr.requestAllData()
    })
  }

  private _enterScene(): void {
    if (this.offersAgain) zqx.ViewMgr.closeUI('common_alert6_pop')
    globals.gameSceneInit = true
    console.log('请求进入场景')
    this.ahead.fetchFigure()
    const { scene } = zqx.NewStore.getData('roleInfo').roleData ?? {}
    if (scene?.id) zqx.SceneMgr.enterSpeScene(scene)
    else zqx.SceneMgr.enterScene(HOME_SCENE)
  }
}
