import { type Node, timers } from '#engine'
import { settings } from '../../config'
import { completeGlobalTables, globals } from '../../global'
import { zqx } from '../../zqx'

const HOME_SCENE = 20001

/** The scene's own pre-load list. */
const PRELOADED = ['entity_newPlayer']

/** The way from the accepted login into the first scene: tables, map layer, the first requests, what the scene needs. */
export class Entering {
  /** The map layer stays for the whole run. */
  private _sceneNode: Node | undefined
  private configFinish = false
  /** Counts the entries, so that a stopped one goes no further. */
  private run = 0

  constructor(private readonly ndMap: Node) {}

  start(): void {
    const run = ++this.run
    const go = (step: () => void) => () => run === this.run && step()
    this.loadTables(go(() => this.loadMapLayer(go(() => this.requestAll(go(() => this.awaitData()))))))
  }

  stop(): void {
    this.run += 1
    timers.stopAll(this)
  }

  private loadTables(next: () => void): void {
    if (this.configFinish) return next()
    console.log('加载配置表', globals.TimeGames)
    zqx.ResMgr.initConfigData(
      (loaded) => {
        if (!loaded) return tryAgain(() => this.loadTables(next))
        globals.finishInitConfig = true
        console.log('加载配置表完成')
        zqx.DataMgr.getDataInst('MainBtn').initData()
        zqx.CodeBase.loadLangCnData()
        completeGlobalTables()
        this.configFinish = true
        next()
      },
      settings.LOCAL_DEBUG ? 'config.zip' : 'coma.tif',
    )
  }

  private loadMapLayer(next: () => void): void {
    if (this._sceneNode) return next()
    console.log('地图预制')
    zqx.ResMgr.loadPref('layer_map', (error, layer) => {
      if (!layer) {
        console.error('layer_map could not be loaded', error)
        return tryAgain(() => this.loadMapLayer(next))
      }
      zqx.SceneMgr.initSceneMgr(layer)
      this.ndMap.addChild(layer)
      this._sceneNode = layer
      console.log('地图预制完成')
      next()
    })
  }

  /** A prefab that fails to load holds nobody up. */
  private requestAll(next: () => void): void {
    zqx.LoginMgr.requestAllData()
    let left = PRELOADED.length
    for (const name of PRELOADED) {
      zqx.ResMgr.loadPref(name, (error, node) => {
        if (error) console.error(`${name} could not be loaded`, error)
        node?.destroy()
        left -= 1
        if (left === 0) next()
      })
    }
  }

  /** The first scene needs the stage reached and the gym; the server sends both. */
  private readonly awaitData = (): void => {
    const { passLv } = zqx.NewStore.getData('PassLv')
    const { budokanId } = zqx.NewStore.getData('budokanEnterData')
    if (passLv !== undefined && budokanId) this.enterScene()
    else timers.once(this, this.awaitData, 0.05)
  }

  private enterScene(): void {
    globals.gameSceneInit = true
    console.log('请求进入场景')
    const { scene } = zqx.NewStore.getData('roleInfo').roleData ?? {}
    if (scene?.id) zqx.SceneMgr.enterSpeScene(scene)
    else zqx.SceneMgr.enterScene(HOME_SCENE)
  }
}

/** Lets the player decide when a download is tried again. */
function tryAgain(load: () => void): void {
  zqx.ViewMgr.showAlert({
    describe: zqx.CodeBase.getErrTxt(37021),
    oneButton: true,
    showCloseBtn: false,
    load: true,
    sureCallback: load,
  })
}
