import { copyNode, moveTo, type Node, type Vec2 } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { SpriteList } from '../../core/component/sprite_list'
import { Piece, PieceBtn, pressable, Txt } from '../../core/kit'
import { globals } from '../../global'
import type { map_entity } from '../../map/map_entity'
import { roleData } from '../../mgrs/code_base/role'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { Fog } from './fog'
import { addSmallMap, BRUSH, FRONT, RoleMarker } from './small_maps'

/** The small map is shown half as large as it was drawn. */
const SCALE = 0.5
const VIEW = { width: 172, height: 146 }

/** How far the panel and what the screen gives slide out, and how fast. */
const PANEL_WAY = 186
const SLIDE_WAY = 240
const SLIDE_TIME = 0.2

const LARGE = 'single_litmap_sys'

export const layout = (
  <node width={190} height={226}>
    <node name="ndMap" width={190} height={226}>
      <Piece is="tooltip" cover />
      <Txt name="txtMapName" as="mapName" dark top={10} width={160} align="center" overflow="shrink" />
      <mask name="btnEnlarge" {...VIEW} y={-2} use={pressable('didClickMap')}>
        <node name="ndAddMap" scale={SCALE} />
      </mask>
      <Txt name="txtPosX" as="barNumber" dark left={28} bottom={12} />
      <Txt name="txtPosY" as="barNumber" dark right={28} bottom={12} />
      <PieceBtn name="ndArrow" is="arrow-left" click="didClickArrow" right={-62} />
    </node>
    <RoleMarker />
    <mask name="ndMapMask" inverted hidden>
      <sprite name="mask" frame="skin/bg-tile" tiled />
    </mask>
  </node>
)

/** Slides out of the window when the player folds the panel. */
interface Sliding {
  node: Node
  way: number
  /** Where it stands while it is seen. */
  home?: number
}

/** The small map in the corner of a mode's screen. It follows the role; with fog it shows only where the role has been. */
export class litmap_unit extends BaseComponent {
  brush = BRUSH

  private readonly ndMap = this.part('ndMap')
  private readonly ndArrow = this.part('ndArrow')
  private mapId = 0
  private mapName: string | undefined
  private hasFog = false

  private small: map_entity | undefined
  /** The scene's own map, which tells where the role is. */
  private scene: map_entity | undefined
  private marker: Node | undefined
  private fog: Fog | undefined
  /** The cells where the role has been. */
  private visited: Vec2[] = []
  private readonly sliding: Sliding[] = []

  // For the screen that holds it

  /** `slide` goes with the panel when the player folds it; without a name the map's own is shown. */
  setMapId(mapId: number, slide?: Node | null, mapName?: string): void {
    this.mapId = mapId
    this.mapName = mapName
    if (slide) this.sliding.push({ node: slide, way: SLIDE_WAY })
  }

  addMask(): void {
    this.hasFog = true
  }

  refreshMap(mapId: number): void {
    if (mapId === this.mapId) return
    this.mapId = mapId
    this.visited = []
    this.build()
  }

  override initWidget(): void {
    this.sliding.push({ node: this.ndMap, way: PANEL_WAY })
    this.build()
  }

  override cleanUp(): void {
    super.cleanUp()
    this.leaveScene()
  }

  private leaveScene(): void {
    if (this.scene?._litMap === this) this.scene._litMap = undefined
    this.scene = undefined
  }

  // The small map

  private build(): void {
    this.small?.node.destroy()
    this.marker = undefined
    this.fog = undefined
    this.leaveScene()
    const row = Config('map')?.[this.mapId]
    if (!row) return console.error('A small map of no scene', this.mapId)
    this.write('txtMapName', this.mapName ?? zqx.CodeBase.getConfigRealStr(row, 'name'))
    this.part('spRole', SpriteList).index = (roleData().sex ?? 1) - 1

    const small = addSmallMap(row.group, this.part('ndAddMap'), VIEW)
    this.small = small
    this.scene = zqx.SceneMgr.getCurMap()
    if (this.scene) this.scene._litMap = this
    small.loadMaps(this.mapId, (error) => {
      if (!error) this.fill(small)
    })
  }

  private fill(small: map_entity): void {
    const [x, y] = small.mapConf!.bornpoint
    const cell = this.scene?.getMainRoleGrid() ?? this.scene?.mainRoleBorn ?? { x, y }
    this.marker = this.addCopy('ndRole', small.transfromPosByZQXGrid(cell))
    small.bindCameraOnNode(this.marker)
    this.showCell(cell)
    small.addLitUnit?.()
    if (this.hasFog) this.addFog(small, cell)
  }

  /** A copy of a part of the layout, in front of all that stands on the small map. */
  private addCopy(part: string, { x, y }: Vec2): Node {
    const copy = copyNode(this.part(part))
    copy.setPosition(x, y)
    copy.active = true
    this.small!.node.addChild(copy, FRONT)
    return copy
  }

  private showCell({ x, y }: Vec2): void {
    this.write('txtPosX', `x:${x}`)
    this.write('txtPosY', `y:${y}`)
  }

  /** The role has moved on the scene's own map. */
  setMainRolePos(position: Vec2): void {
    const cell = this.scene?.getMainRoleGrid()
    if (!this.marker || !cell) return
    this.marker.position = position
    this.showCell(cell)
    zqx.ViewMgr.getUIJsByName(LARGE)?.setMainRolePos(position)
    this.clearFog(position, cell)
  }

  // Fog

  private addFog(small: map_entity, cell: Vec2): void {
    const fog = new Fog(this.addCopy('ndMapMask', cell), small.getMapTotalSize(), this.brush)
    this.fog = fog
    this.visited.push(cell)
    this.delayFunction(() => {
      if (fog.node.isValid && this.marker) this.clearFog(this.marker.position, cell)
    }, 0.2)
  }

  private clearFog(point: Vec2, cell: Vec2): void {
    if (!this.fog?.open(point)) return
    if (!this.visited.some((known) => known.x === cell.x && known.y === cell.y)) this.visited.push(cell)
  }

  // Taps

  didClickArrow(): void {
    const folds = this.ndArrow.scaleX > 0
    this.ndArrow.scaleX *= -1
    for (const part of this.sliding) {
      const { node, way } = part
      part.home ??= node.x
      node.stopAllActions()
      node.runAction(moveTo(SLIDE_TIME, folds ? part.home - way : part.home, node.y))
    }
  }

  didClickMap(): void {
    if (globals.showNowBatUI || zqx.ViewMgr.isUIShow('main_battle_sys')) return
    const { mapId, fog, visited: pos, mapName } = this
    zqx.ViewMgr.showUI(LARGE, null, 0, { mapId, maskNd: fog?.node, pos, mapName })
  }
}
