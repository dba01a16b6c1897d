import { Piece, PieceBtn, Strip, Txt } from '../../core/kit'
import { mine_map } from '../../map/mine_map'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { openRecharge } from '../common/open_ways'
import { litmap_unit } from '../map'
import { view_base } from '../view_base'
import { allowanceLeft, askForMines, clockText, hearReward } from './mining'

export const layout = (
  <node cover fields={{ winFull: true }}>
    <node name="ndMap" left={12} top={16} width={190} height={226}>
      <prefab is="litmap_unit" name="litmap" />
    </node>
    <Strip is="tooltip" right={12} top={16} gap={8} padding={{ left: 16, right: 4, top: 2, bottom: 4 }}>
      <Piece is="icon-clock" width={52} height={52} />
      <column align="start" gap={-4}>
        <Txt text={['今日剩余时长', 'Time left today', '오늘 남은 시간']} as="mapName" role="note" dark />
        <Txt name="txtAllowance" as="number" dark width={170} height={38} />
      </column>
      <PieceBtn name="btnMore" is="plus" click="didClickMore" />
    </Strip>
  </node>
)

/** What lies over the map of a mine: the small map, and the time that is left for today. */
export class mine_sceneMap_sys extends view_base {
  private sceneId = 0
  private hadTime = true

  override initData(): void {
    this.sceneId = zqx.SceneMgr.getCurMapId()
    this.part('litmap', litmap_unit).setMapId(this.sceneId)
  }

  override initWidget(): void {
    this.addStateLister(hearReward, 'MsgMineGetRewardRsp')
    this.addStateLister(() => this.askAgain(), 'NetReconnected')
    this.addStateLister(({ sceneId }) => sceneId === this.sceneId || this.close(), 'MsgEnterSceneRsp')
    const map = zqx.SceneMgr.getCurMap()
    if (map instanceof mine_map) map.addPortalAni()
    this.nowAndAt(this.tick, 'MsgMineGetListRsp')
    this.schedule(this.tick, 1)
  }

  /** The server ends the mining when the time is used up. */
  private readonly tick = (): void => {
    const left = allowanceLeft()
    if (this.hadTime && left === 0) askForMines()
    this.hadTime = left > 0
    this.write('txtAllowance', clockText(left))
  }

  private askAgain(): void {
    askForMines()
    const { id } = zqx.NewStore.getData('MineInfo')
    if (id) zqx.Net.request(Proto_MAP.ZuvoMine.MsgMineGetInfoReq, { id })
  }

  /** A higher VIP level brings more hours. */
  didClickMore(): void {
    openRecharge()
  }
}
