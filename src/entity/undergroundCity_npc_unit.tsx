import type { Node } from '#engine'
import { BaseComponent } from '../core/component/base_component'
import { imageOfTrainer } from '../core/component/picture_paths'
import { Piece, pressable, Txt } from '../core/kit'
import type { map_entity } from '../map/map_entity'
import { text } from '../mgrs/code_base/say'
import type { RankList } from '../protocol'
import type { Cell } from '../tables/columns'
import { zqx } from '../zqx'

/** First, second and third. */
const RANKS = [1003537, 1003538, 1003539]

export interface Champion {
  index: number
  rankInfo: RankList.RankData | undefined
}

export const layout = (
  <node width={120} height={170} anchor={[0.5, 0]} use={pressable('didClickTestC')}>
    <Piece is="stage-plinth" bottom={-2} centerX={0} width={128} height={48} />
    <node name="ndAddAnim" bottom={62} centerX={0} width={0} height={0} />
    <column name="ndName" bottom={108} centerX={0} gap={-4}>
      <Txt name="txtRank" as="mapName" role="stressed" dark />
      <Txt name="txtName" as="mapName" dark />
    </column>
  </node>
)

/** The statue of one of the three best of the underground city. */
export class undergroundCity_npc_unit extends BaseComponent {
  _mapCp: map_entity | undefined
  private champion: Champion | undefined
  private cell: Cell | undefined

  setData(champion: Champion, cell: Cell): void {
    this.champion = champion
    this.cell = cell
    this.node.setScale(0.5)
    const { index, rankInfo } = champion
    this.shown('ndName', !!rankInfo)
    if (!rankInfo) return
    this.write('txtRank', text(RANKS[index]!))
    this.write('txtName', rankInfo.name)
    const image = imageOfTrainer(rankInfo.wardrobeid, rankInfo.sex)
    if (!image) return
    zqx.EntityMgr.createRolePlayerById(image, false, (figure, node) => {
      if (!this.isValid) return node.destroy()
      figure.turnToStone()
      this.part('ndAddAnim').addChild(node)
    })
  }

  /** Walks there and asks who it is. */
  didClickTestC(): void {
    const { roleId = 0 } = this.champion?.rankInfo ?? {}
    if (!this.cell || !(roleId > 0)) return
    const [x, y] = this.cell
    this._mapCp?.moveTo({ x, y }, () => zqx.CodeBase.reqRoleInfo(roleId))
  }

  get nameTag(): Node {
    return this.part('ndName')
  }

  setShow(show: boolean): boolean {
    this.node.active = show
    return true
  }
}
