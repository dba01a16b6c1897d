import { BaseComponent } from '../../core/component/base_component'
import { looks, SpriteList } from '../../core/component/sprite_list'
import { profileOf, RankRow } from '../../core/kit'
import { isMe } from '../../mgrs/code_base/role'
import { text } from '../../mgrs/code_base/say'
import type { Brannocks } from '../../protocol'
import { emblemOf } from './trial'

const CROWNS = ['skin/crown-1', 'skin/crown-2', 'skin/crown-3']
const [UNRANKED, POWER] = [1002048, 1003007]

export const layout = (
  <node width={688} height={104}>
    <RankRow name="row" left={0} right={0} />
    <sprite name="spCrown" left={84} top={0} width={40} height={36} rotation={-24} use={looks(...CROWNS)} />
    <sprite name="spEmblem" right={158} centerY={3} width={76} height={76} />
  </node>
)

/** A trainer's place, points and tier in the trial. */
export class brannockTrial_rank_unit extends BaseComponent {
  readonly wide = true

  initData(index: number, record: Brannocks.RankRecord): void {
    const { roleId, name, rank = 0, power = 0, score = 0, servId, dan } = record
    this.part('row', RankRow).initData(index, {
      place: rank,
      who: record,
      name,
      note: `${rank ? `s${servId}` : text(UNRANKED)} · ${text(POWER, power)}`,
      value: score,
      own: isMe(roleId),
      tap: profileOf(record),
    })
    this.shown('spCrown', rank > 0 && rank <= CROWNS.length)
    this.part('spCrown', SpriteList).index = rank - 1
    this.picture('spEmblem', emblemOf(dan))
  }
}
