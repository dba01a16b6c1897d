import { MOMENT, Pending } from '../../../core/component/pending'
import { tagPrice } from '../../../core/component/prices'
import { ItemCell, Panel, RoundBtn, Txt } from '../../../core/kit'
import { heldOf, itemName } from '../../../mgrs/code_base/items'
import { refuse } from '../../../mgrs/code_base/say'
import { type AlliArchaeology, Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'
import { common_itemicon_unit } from '../../item/common_itemicon_unit'
import { view_base } from '../../view_base'
import { DETECTORS, hintAt, isDigging, SEARCH } from './dig'

export const layout = (
  <node cover fields={{ winFull: true }}>
    <RoundBtn
      icon="icon-bag"
      text={['公会背包', 'Guild bag', '길드 가방']}
      right={16}
      bottom={346}
      click="didClickArchaeology"
    />
    <Panel
      name="ndShowArchaeology"
      is="tooltip"
      centerX={0}
      bottom={346}
      gap={4}
      padding={{ left: 16, right: 16, top: 10, bottom: 16 }}
      use={{ type: 'block' }}
    >
      <Txt
        text={['站定后使用探测器', 'Stand still and search', '멈춰 서서 탐지하세요']}
        as="note"
        role="note"
        dark
      />
      <row gap={12}>
        {DETECTORS.map((_, at) => (
          <ItemCell name={`detector${at}`} />
        ))}
      </row>
    </Panel>
  </node>
)

const [HAS_NONE, ONLY_DIRT, STAND_STILL] = [1003511, 1003561, 1003562]

/** Lies over the guild's camp: the guild bag, and the detectors while a treasure is sought. */
export class guild_map_sys extends view_base {
  private readonly searching = new Pending(this)
  private detectorId = 0

  override initWidget(): void {
    this.follow(this.draw)
    this.addStateLister((answer) => this.hear(answer), 'MsgDetectTreasureRsp')
  }

  private draw(): void {
    this.shown('ndShowArchaeology', isDigging())
    for (const [at, id] of DETECTORS.entries()) {
      const held = heldOf(id)
      const cell = { id, count: String(held), meet: !held, click: () => this.search(id) }
      const detector = this.part(`detector${at}`, common_itemicon_unit)
      detector.setData(cell)
      tagPrice(detector.node.child('ndFace')!, true, `${id}:1`)
    }
  }

  private search(detectorId: number): void {
    const map = zqx.SceneMgr.getCurMap()
    const cell = map?.getMainRoleGrid()
    if (!heldOf(detectorId)) return refuse(HAS_NONE, itemName(detectorId))
    if (!cell || map?.mainRole?._stateMachine.state !== 'F') return refuse(STAND_STILL)
    if (!this.searching.begin()) return
    this.detectorId = detectorId
    zqx.ViewMgr.showUI('guild_archaeological_animation_pop', null, 0, undefined, true)
    this.delayFunction(() => {
      this.searching.send(Proto_MAP.AlliArchaeology.MsgDetectTreasureReq, {
        pos: [cell.x, cell.y],
        detectorId,
      })
    }, SEARCH)
  }

  private hear({ distance, rwdList }: AlliArchaeology.MsgDetectTreasureRsp): void {
    const hint = hintAt(distance)
    if (hint) return refuse(hint)
    this.delayFunction(() => {
      if (isDigging()) zqx.Net.request(Proto_MAP.AlliArchaeology.MsgAlliArchaeologyInfoReq)
    }, MOMENT)
    if (this.detectorId) zqx.ViewMgr.showConsumeItemTips([{ id: this.detectorId, count: 1 }])
    if (rwdList.length) zqx.ViewMgr.showUI('guild_archaeological_reward_pop', null, 0, rwdList, true)
    else refuse(ONLY_DIRT)
  }

  didClickArchaeology(): void {
    zqx.ViewMgr.showUI('guild_archaeological_bag_sys', null, 0, undefined, true)
  }
}
