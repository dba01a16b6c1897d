import { Choice } from '../../core/component/choice'
import { Pending } from '../../core/component/pending'
import { Btn, List, Pop, Stage } from '../../core/kit'
import { roleData } from '../../mgrs/code_base/role'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { common_head_unit } from './common_head_unit'

export const layout = (
  <Pop width={688} title={['更换头像', 'Creature portrait', '프로필 사진 변경']} gap={16}>
    <Stage name="stage" width={608} />
    <List
      name="svHeads"
      cell="common_head_unit"
      columns={5}
      gap={2}
      width={608}
      height={304}
      empty={['还没有精灵', 'No creatures yet', '아직 정령이 없습니다']}
    />
    <Btn name="btnUse" text={['使用', 'Use', '사용']} kind="gold" click="didClickSure" />
  </Pop>
)

/** The older choice of a portrait: one of the species that the player has. */
export class common_changehead_pop extends view_base {
  private readonly changing = new Pending(this).untilDiffers(() => roleData().head)
  private readonly heads = new Choice(this.list('svHeads', common_head_unit), {
    chosen: (species) => this.part('stage', Stage).show(species),
  })

  override initWidget(): void {
    const { cardBag = [] } = zqx.NewStore.getData('bagInfo')
    const species = [...new Set(cardBag.map(({ id }) => id))].sort((a, b) => a - b)
    this.heads.show(species)
    this.heads.choose(Math.max(0, species.indexOf(roleData().head ?? 0)))
    for (const part of ['stage', 'btnUse']) this.shown(part, species.length > 0)
  }

  didClickSure(): void {
    const id = this.heads.entry
    if (id && id !== roleData().head) this.changing.ask(Proto_MAP.Role.MsgChangeHeadReq, { id })
    this.close()
  }
}
