import { component, copyNode, type Node, type Vec2 } from '#engine'
import { SpriteList } from '../../core/component/sprite_list'
import { Piece, Pop, Txt } from '../../core/kit'
import type { map_entity } from '../../map/map_entity'
import { MapMove } from '../../map/map_move'
import { roleData } from '../../mgrs/code_base/role'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { Fog } from './fog'
import { addSmallMap, BRUSH, FRONT, RoleMarker } from './small_maps'

declare module '../../layouts/names' {
  interface Called {
    single_litmap_sys: single_litmap_sys
  }
}

const SCALE = 0.8
const VIEW = { width: 556, height: 352 }
/** In the fog a tap counts this many cells from where the role has been. */
const REACH = 6

export const layout = (
  <Pop gap={16}>
    <node {...VIEW}>
      <mask name="ndView" {...VIEW} use={component(MapMove)}>
        <node name="ndAddMap" scale={SCALE} />
      </mask>
      <Piece is="mode-frame" left={-4} right={-4} top={-4} bottom={-4} />
      <RoleMarker />
    </node>
    <Txt
      text={[
        '拖动查看，点击前往',
        'Drag to look around. Tap to walk there.',
        '끌어서 둘러보고, 눌러서 이동하세요',
      ]}
      as="note"
      role="note"
    />
  </Pop>
)

export interface LargeMap {
  mapId: number
  /** The fog of the map in the corner, if it has any, and the cells where the role has been. */
  maskNd?: Node | undefined
  pos?: readonly Vec2[] | undefined
  mapName?: string | undefined
}

/** The map in the corner, enlarged; a tap on it sends the role there. */
export class single_litmap_sys extends view_base {
  brush = BRUSH
  private data!: LargeMap
  private small: map_entity | undefined
  private marker: Node | undefined
  private fog: Fog | undefined

  override initData(data: LargeMap): void {
    this.data = data
  }

  override initWidget(): void {
    const { mapId, mapName } = this.data
    const row = Config('map')?.[mapId]
    if (!row) return console.error('A large map of no scene', mapId)
    this.write('txtTitle', mapName ?? zqx.CodeBase.getConfigRealStr(row, 'name'))
    this.part('spRole', SpriteList).index = (roleData().sex ?? 1) - 1
    this.addStateLister(({ sceneId }) => sceneId !== mapId && this.close(), 'MsgEnterSceneRsp')
    const small = addSmallMap(row.group, this.part('ndAddMap'), VIEW)
    small.loadMaps(mapId, (error) => {
      if (!error) this.fill(small)
    })
  }

  private fill(small: map_entity): void {
    const { maskNd, pos = [] } = this.data
    const [x, y] = small.mapConf!.bornpoint
    const at = zqx.SceneMgr.getCurMap()?.getMainRolePos() ?? small.transfromPosByZQXGrid({ x, y })
    this.small = small
    this.part('ndView', MapMove).setMapInfo(this.part('ndView'), small)
    this.marker = copyNode(this.part('ndRole'))
    this.marker.active = true
    small.node.addChild(this.marker, FRONT)
    small.bindCameraOnPos(at)
    if (small.addBigUnit) small.addBigUnit()
    else small.addLitUnit?.()
    if (maskNd?.isValid) {
      this.fog = new Fog(copyNode(maskNd), small.getMapTotalSize(), this.brush)
      small.node.addChild(this.fog.node, FRONT)
      for (const cell of pos) this.fog.open(small.transfromPosByZQXGrid(cell))
    }
    this.setMainRolePos(at)
  }

  setMainRolePos(point: Vec2): void {
    this.marker?.setPosition(point.x, point.y)
    this.fog?.open(point)
  }

  setClickPos(point: Vec2): void {
    if (!this.small) return
    const cell = this.small.transformPosToZQXGrid(point)
    const isNear = (known: Vec2) => zqx.CodeBase.calculateDistanece(known, cell) <= REACH
    if (this.fog && !this.data.pos?.some(isNear)) return
    zqx.SceneMgr.getCurMap()?.didClickMap(point)
    this.small.addWayAnim(point)
  }

  cleanAllWay(): void {
    this.small?.cleanMarks()
  }
}
