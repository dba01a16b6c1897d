import { EditBox, loop, pretendHost, ScrollView as Scroller, storage, touches, type Vec2 } from '#engine'
import { host, type Settings, settings } from '../../src/config'
import { ScrollView } from '../../src/core/component/scroll_view'
import { globals, SceneView, TaskViewNum } from '../../src/global'
import { layoutNamed } from '../../src/layouts/names'
import type { OpenData } from '../../src/mgrs/code_base/navigation'
import { openScene } from '../../src/scenes'
import '../../src/skin/text_styles'
import { showCells } from '../../src/view/game/cell_gallery'
import { eventfunc } from '../../src/view/main/eventfunc'
import { zqx } from '../../src/zqx'
import { isClipped, nodeOn, type Place, pointOf, reveal, shifted } from './places'
import { type Arrival, Socket } from './socket'

/** Frames between two looks at the socket and the screen, and their seconds. */
const FRAMES = 6
export const TICK = FRAMES / 60

/** As the client stores the player's choice. */
export const LANGUAGES = { zh: -1, en: 1, ko: 2 }
export type Language = keyof typeof LANGUAGES

export const reader = { language: 'en' as Language }

/** The same luck in every run. */
function seed(state: number): void {
  Math.random = () => {
    state = (state + 0x9e3779b9) | 0
    const mixed = Math.imul(state ^ (state >>> 16), 0x21f0aaad)
    return (Math.imul(mixed ^ (mixed >>> 15), 0x735a2d97) >>> 0) / 2 ** 32
  }
}

interface Sheet {
  /** None for a download. */
  order?: { roleid: string; rechargeid: string }
  done(answer: { result: boolean }): void
}

/** Stands for the host page's sheet, which needs a real page. */
export const sheet: { open?: Sheet | undefined } = {}

/** The bless bag and the two login gifts. */
const FESTIVAL_WAYS = [321, 311, 349]

let finger: Vec2 = { x: 0, y: 0 }

/** All that is ever done to the client. A journey is a row of these, which a page can play again. */
export const acts = {
  async start(): Promise<void> {
    Object.assign(globalThis, { WebSocket: Socket })
    host.pay = ({ roleid, rechargeid }, done) => {
      sheet.open = { order: { roleid, rechargeid }, done }
    }
    host.downloadGame = (done) => {
      sheet.open = { done }
    }
    pretendHost({ language: reader.language })
    storage.set('agreement', 'true')
    await openScene('game')
  },

  set(wishes: Partial<Settings>): void {
    Object.assign(settings, wishes)
  },

  logIn(account: string): void {
    storage.set(`LanguageNum${account}`, JSON.stringify({ value: LANGUAGES[reader.language] }))
    zqx.LoginMgr.changeAccount(account)
  },

  /** Without them, the festivals' pop-ups don't follow this login, and no offer comes later with a level. */
  festivalPopUps(wanted: boolean): void {
    globals.openRewardPop = globals.openFlowerPop = globals.openDiscountPop = !wanted
    const queue = zqx.ViewMgr.getUIJsByName('main_sys')?.getComponent(eventfunc)?.popUps
    if (queue && !wanted) queue.waiting = queue.waiting.filter(({ id }) => !FESTIVAL_WAYS.includes(id))
  },

  logOut(): void {
    sheet.open = undefined
    zqx.Game.reconnect()
  },

  closeSheet(result: boolean): void {
    const { open } = sheet
    sheet.open = undefined
    open?.done({ result })
  },

  tick(now: number): void {
    seed(now)
    for (let frame = 0; frame < FRAMES; frame++) loop.step()
  },

  arrive: (what: Arrival) => Socket.last?.arrive(what),

  /** Without a place, where the finger was. */
  press(place?: Place): void {
    if (place && isClipped(nodeOn(place.path), pointOf(place))) reveal(nodeOn(place.path))
    if (place) finger = pointOf(place)
    touches.press(finger.x, finger.y)
    touches.dispatch()
  },

  /** A share of the way from the finger to a place, or by a distance. */
  move(to: Place | Vec2, share: number): void {
    const goal = 'path' in to ? pointOf(to) : shifted(finger, to)
    finger = { x: finger.x + (goal.x - finger.x) * share, y: finger.y + (goal.y - finger.y) * share }
    touches.move(finger.x, finger.y)
    touches.dispatch()
  },

  lift(): void {
    touches.lift(finger.x, finger.y)
    touches.dispatch()
  },

  type: ({ path }: Place, text: string) => nodeOn(path).getComponent(EditBox)?.type(text),

  endTyping({ path }: Place, enter: boolean): void {
    const box = nodeOn(path).getComponent(EditBox)
    if (enter) box?.pressReturn()
    else box?.blur()
  },

  scroll: ({ path }: Place, offset: Partial<Vec2>) => nodeOn(path).getComponent(Scroller)?.scrollTo(offset),

  scrollToEntry({ path }: Place, index: number): void {
    nodeOn(path).getComponent(ScrollView)?.setIndex(index)
  },

  reveal: ({ path }: Place) => reveal(nodeOn(path)),

  open(way: number, data?: OpenData): void {
    zqx.CodeBase.openDesignatedUI(way, data)
  },

  show: (name: string, data: unknown) => zqx.ViewMgr.showUI(layoutNamed(name), null, 0, data),

  showCells,

  closeAll: () => zqx.ViewMgr.closeAllUI([sceneView()]),

  enter: (sceneId: number) => zqx.SceneMgr.enterScene(sceneId),

  walk({ x, y }: Vec2): void {
    const map = zqx.SceneMgr.getCurMap()
    map?.didClickMap(map.getPosByMapTile({ x, y }), undefined, true)
  },

  /** A function that uses nothing but its arguments, or its source. */
  run(step: string | ((client: typeof zqx, ...facts: unknown[]) => void), ...facts: unknown[]): void {
    const run = typeof step === 'string' ? new Function(`return ${step}`)() : step
    run(zqx, ...facts)
  },
}

export type Acts = typeof acts

/** The view that belongs to the map of a mode; no player can close it. */
export function sceneView(): string {
  const way = SceneView[zqx.SceneMgr.getCurMap()?.sceneGroup ?? 0]?.openUI
  return TaskViewNum[way ?? 0]?.viewName ?? ''
}
