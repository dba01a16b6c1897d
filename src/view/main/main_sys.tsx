import { Button, type Node, type Rect, Sprite } from '#engine'
import { settings } from '../../config'
import { Pending } from '../../core/component/pending'
import { Btn, signs } from '../../core/kit'
import { MainJSType, NewMgrNode, type SceneLook, SceneView } from '../../global'
import type { DataOf, LayoutName } from '../../layouts/names'
import { sceneKind } from '../../mgrs/code_base/scenes'
import { exitViewOf } from '../../mgrs/view_mgr/exit_view'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { eventfunc } from './eventfunc'
import type { main_bottom_sys } from './main_bottom_sys'
import { main_sceneBtn_sys } from './main_sceneBtn_sys'
import { newfunc } from './newfunc'

declare module '../../layouts/names' {
  interface Called {
    main_sys: main_sys
  }
}

declare module '../../newStore' {
  interface DesignEvents {
    /** A battle's result was closed; true after a win. */
    closeGameOver: boolean | object
  }
}

type Bar = keyof typeof MainJSType
/** What a scene hides, by bar. */
const HIDES: Record<Bar, keyof SceneLook> = { Top: 'hideTop', Btn: 'hideBtn', Bot: 'hideBot' }
const HELPERS = NewMgrNode.map(({ JsName }) => ({ eventfunc, newfunc })[JsName])
type Helper = InstanceType<(typeof HELPERS)[number]>

const BARS = Object.keys(MainJSType) as Bar[]

/** Notices begin there, below the buttons of that height. */
const UNDER_THE_TOP_BAR = -180
/** The view of a map lies over the main screen, and under all that opened while the map was loading. */
const OVER_MAIN = -1

/** Names on the map may reach so far into a bar, up to its rim. */
const RIM = 8

/** Where a view lies over the map. */
function seenBoxes(node: Node): Rect[] {
  if (!node.active) return []
  if (!node.getComponent(Sprite) && !node.getComponent(Button)) return node.children.flatMap(seenBoxes)
  const { y, height, ...across } = node.worldBox
  return [{ ...across, y: y + RIM, height: height - 2 * RIM }]
}

export const layout = (
  <node cover fields={{ winFull: true, broadCastPosY: UNDER_THE_TOP_BAR }}>
    <node name="ndWayAnim" />
    <Btn name="ndGm" text={signs('GM')} as="small" width={96} right={124} top={620} click="didClickGMBtn" />
  </node>
)

/**
 * The main screen over the map. It loads its bars one after another, then reports that the map may be filled;
 * from then on it follows the changes of scene.
 */
export class main_sys extends view_base {
  private readonly bars: { [Name in Bar]?: view_base } = {}
  /** Further views that were put into the screen, by name. */
  private readonly designs = new Map<LayoutName, Node>()
  private readonly managers: Helper[] = []
  private readonly toLoad = [...BARS]
  private readonly firstBattle = new Pending(this, (how) => {
    if (how === 'refused') this.endOpening()
    if (how === 'reconnected') this.startFirstBattle()
  })
  private look: SceneLook = {}
  private mapId: number | undefined

  override initWidget(): void {
    this.shown('ndGm', !!settings.OPEN_GM)
    this.addStateLister(() => this.playMusic(), 'closeGameOver')
    this.scheduleOnce(this.loadNext)
  }

  /** One step a frame: first the bars, then the helpers. */
  private readonly loadNext = (): void => {
    const bar = this.toLoad.shift()
    if (bar) return this.loadBar(bar)
    const helper = HELPERS[this.managers.length]
    if (!helper) return this.finish()
    this.managers.push(this.node.addComponent<Helper>(helper))
    this.scheduleOnce(this.loadNext)
  }

  private loadBar(bar: Bar): void {
    this.addUI(
      MainJSType[bar],
      (component, node) => {
        this.bars[bar] = component
        node.active = !this.look[HIDES[bar]]
        this.scheduleOnce(this.loadNext)
      },
      5,
    )
  }

  /** A bar that cannot be had keeps nobody out of the game. */
  override uiFailed(name: string): void {
    if (BARS.some((bar) => MainJSType[bar] === name)) this.scheduleOnce(this.loadNext)
  }

  private finish(): void {
    this.node.getComponent(eventfunc)!.catchUp()
    zqx.SceneMgr.loadMainUIEnd()
  }

  // Changes of scene

  updateMapId(mapId: number): void {
    const [before, kind] = [sceneKind(this.mapId ?? 0), sceneKind(mapId)]
    this.mapId = mapId
    if (!kind) return
    const exit = kind !== before && exitViewOf(before)
    if (exit) zqx.ViewMgr.closeUI(exit)
    this.look = SceneView[kind] ?? {}
    for (const bar of BARS) {
      const view = this.bars[bar]
      if (view) view.node.active = !this.look[HIDES[bar]]
    }
    this.bars.Btn?.getComponent(main_sceneBtn_sys)?.updateMapId(mapId)
    ;(this.bars.Bot as main_bottom_sys | undefined)?.showWay()
    const own = exitViewOf(kind)
    // Its button may be shut by now, but there is no other way out.
    if (own) zqx.ViewMgr.showUI(own, null, OVER_MAIN, undefined, true)
    const weather = zqx.ViewMgr.getUIByName('weather_effect_sys')
    if (weather) weather.active = !this.look.hideWea
    this.playMusic()
  }

  playMusic(): void {
    const music = this.mapId !== undefined && Config('map')?.[this.mapId]?.music
    if (music && music.length > 0) zqx.SoundMgr.playMusicList(music)
  }

  // For others

  getDesignJS(bar: Bar): view_base | false {
    return this.bars[bar] ?? false
  }
  /** 0: the hub of events, 1: the watcher of new functions. */
  getMgrNodeJS(index: number): Helper | false {
    return this.managers[index] ?? false
  }
  getMgrNodeJSByName(name: string): Helper | undefined {
    return this.managers[NewMgrNode.findIndex(({ JsName }) => JsName === name)]
  }
  /** Puts one more view into the screen, under its bars. */
  addDesignNode<Name extends LayoutName>(name: Name, data?: DataOf<Name>): void {
    this.addUI<LayoutName>(name, (_view, node) => this.designs.set(name, node), 0, undefined, undefined, data)
  }
  /** The screen forgets the view; its node stays. */
  removeDesignUI(name: LayoutName): void {
    this.designs.delete(name)
  }
  /** Where the scene's buttons lie in the window, what is above the bottom bar, and the scene's own view. */
  get buttonBoxes(): Rect[] {
    const bars = [this.bars.Btn, this.bars.Bot] as (main_sceneBtn_sys | main_bottom_sys | undefined)[]
    const name = exitViewOf(sceneKind(this.mapId ?? 0))
    const own = name && zqx.ViewMgr.getUIByName(name)
    return [
      ...bars.flatMap((bar) => (bar?.node.activeInHierarchy ? bar.buttonBoxes : [])),
      ...(own ? seenBoxes(own) : []),
    ]
  }
  /** The bottom bar's button of that id. */
  getBtnById(id: number): Node | undefined {
    return (this.bars.Bot as main_bottom_sys | undefined)?.getBtnById(id)
  }
  /** Shows where the player walks to. */
  addWayAnim(node: Node): void {
    this.part('ndWayAnim').addChild(node)
  }
  startFirstBattle(): void {
    this.firstBattle.ask(Proto_MAP.Setting.MsgGuideBattleReq, { id: 4 })
  }
  /** Gives back what the opening has kept from the new trainer. */
  endOpening(): void {
    this.showOrHideAllBtn(true)
    zqx.SceneMgr.cleanGuideNpc()
  }
  showOrHideAllBtn(shown: boolean): void {
    if (!this.bars.Bot) return
    this.bars.Bot.node.active = shown
    if (this.bars.Btn) this.bars.Btn.node.active = shown
  }

  didClickGMBtn(): void {
    zqx.ViewMgr.showUI('gm_sys')
  }
}
