import { Pending } from '../../core/component/pending'
import { Banner, List, painted } from '../../core/kit'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { heldFragments } from './fragments'
import { zuvodex_fragment_unit } from './zuvodex_fragment_unit'

export const layout = (
  <node cover>
    <Banner
      wash="water"
      hero="fox"
      things={['shard-5', 'shard-2']}
      top={0}
      title={['精灵碎片', 'Fragments', '정령 조각']}
      line={['集齐碎片，合成精灵', 'Collect enough to make the creature', '조각을 모아 정령을 합성하세요']}
    />
    <node left={0} right={0} top={272} bottom={0} use={painted('card')}>
      <List
        name="fragments"
        cell="zuvodex_fragment_unit"
        left={20}
        right={20}
        top={20}
        bottom={24}
        gap={8}
        empty={['还没有精灵碎片', 'No creature fragments yet', '아직 정령 조각이 없습니다']}
        emptyIcon="icon-creature"
      />
    </node>
  </node>
)

const FRAGMENT_BAG = 3
const CHANGED = 2

/** The player's creature fragments; enough of one kind make the creature. */
export class zuvodex_fragment_sys extends view_base {
  private readonly composing = new Pending(this).untilPaid(({ formulaId = 0 }) => formulaId)

  override initWidget(): void {
    this.addStateLister(({ list: [first] }) => {
      if (first?.opt === CHANGED && first.item.count < 0)
        zqx.ViewMgr.showConsumeItemTips([{ id: first.item.id, count: -first.item.count }])
    }, 'MsgChipItemDataUpdate')
    this.follow(this.draw)
  }

  private draw(): void {
    this.list('fragments', zuvodex_fragment_unit).showItem(
      heldFragments().map((held) => ({ ...held, compose: () => this.compose(held.id) })),
    )
  }

  private compose(formulaId: number): void {
    const uid = zqx.NewStore.getData('bagInfo').chipBag?.find(({ id }) => id === formulaId)?.uid
    const uidList = uid === undefined ? [] : [uid]
    const request = { type: FRAGMENT_BAG, formulaId, uidList, count: 1 }
    this.composing.ask(Proto_MAP.Bag.MsgComposeReq, request)
  }
}
