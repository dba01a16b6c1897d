import { component, type FingerEvent, type Node } from '#engine'
import { Piece } from '../../core/kit'
import { SceneKind, Setting } from '../../global'
import { perLogin } from '../../lib/per_login'
import { AStar } from '../../map/a_star'
import { sceneKind } from '../../mgrs/code_base/scenes'
import type { PieceName } from '../../skin/piece'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

/** The setting that shows the direction pad. */
const PAD = 16
/** Opacity of the pad while it is used, and while it waits. */
const USED = 255
const WAITING = 160
/** How far the pad can be dragged from the middle. */
const REACH = { left: -300, right: 300, bottom: -260, top: 470 }

/** Where the pad is free of what lies over the map, until the player moves it. */
const places = perLogin(() => ({
  fields: { x: -164, y: -50 },
  cave: { x: -164, y: 0 },
  others: { x: -150, y: -198 },
}))
const PLACES: Record<number, keyof typeof places> = {
  [SceneKind.field]: 'fields',
  [SceneKind.cave]: 'cave',
}

/** In the order of their numbers, from 1. */
const ARROWS: readonly [name: string, piece: PieceName, x: number, y: number][] = [
  ['up', 'arrow-up', 0, 92],
  ['right', 'arrow-right', 92, 0],
  ['down', 'arrow-down', 0, -92],
  ['left', 'arrow-left', -92, 0],
]

export const layout = (
  <node cover use={component(AStar)}>
    <node name="ndAddWeather" cover z={2} />
    {/* Maps are shown twice as large as they are drawn, and all in this layer with them. */}
    <node name="ndRect" cover scale={0.5} z={3} opacity={WAITING} hidden>
      <Piece name="ndTouch" is="round">
        {ARROWS.map(([name, piece, x, y]) => (
          <node name={name} width={88} height={88} x={x} y={y}>
            <Piece name={`${name}Light`} is="glow" scale={0.8} hidden />
            <Piece is={piece} />
          </node>
        ))}
      </Piece>
    </node>
  </node>
)

/** Holds the maps, finds the ways on them, and has the direction pad in front of them. */
export class layer_map extends view_base {
  private readonly ndRect = this.part('ndRect')
  private readonly ndTouch = this.part('ndTouch')
  private place: keyof typeof places = 'others'

  override initWidget(): void {
    this.follow(this.showPad, 'MsgGetSettingListRsp', 'MsgSettingUpdate')
    this.addStateLister(({ sceneId }) => {
      this.place = PLACES[sceneKind(sceneId)] ?? 'others'
      this.ndTouch.position = places[this.place]
    }, 'MsgEnterSceneRsp')
    this.hearHold(this.ndTouch)
    this.ndTouch.on('touch-move', (event) => this.drag(event))
    ARROWS.forEach(([name], i) => {
      this.hearArrow(name, i + 1)
    })
  }

  private showPad(): void {
    this.ndRect.active = !!Setting[PAD]
  }

  /** `end` comes wherever the touch ends. None of it is a tap on the map. */
  private hearHold(node: Node, begin?: () => void, end?: () => void): void {
    const release = (event: FingerEvent) => {
      event.stop()
      this.ndRect.opacity = WAITING
      end?.()
    }
    node.on('touch-start', () => {
      this.ndRect.opacity = USED
      begin?.()
    })
    node.on('touch-end', release)
    node.on('touch-cancel', release)
  }

  private drag({ finger }: FingerEvent): void {
    const { x, y } = this.ndRect.fromWorld(finger.point)
    const { left, right, bottom, top } = REACH
    places[this.place] = {
      x: Math.min(Math.max(x, left), right),
      y: Math.min(Math.max(y, bottom), top),
    }
    this.ndTouch.position = places[this.place]
  }

  private hearArrow(name: string, arrow: number): void {
    const light = this.part(`${name}Light`)
    const role = () => zqx.SceneMgr.getCurMap()?.mainRole
    this.part(name).on('touch-move', (event) => event.stop())
    this.hearHold(
      this.part(name),
      () => {
        light.active = true
        role()?.setMoveDirect(arrow)
      },
      () => {
        light.active = false
        role()?.cleanMoveDirect()
      },
    )
  }
}
