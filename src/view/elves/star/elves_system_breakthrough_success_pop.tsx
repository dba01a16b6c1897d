import { factsOf, Panel, Piece, Plinth, Rich, Txt } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import { qualityColor, textColor } from '../../../skin/look'
import type { RankRow } from '../../../tables/rows/cardrank'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { subjectOf } from '../steps/subject'
import { Triumph } from '../steps/triumph'

export const layout = (
  <Triumph title={['突破成功', 'Breakthrough!', '돌파 성공']}>
    <row gap={16}>
      <Piece is="crown" width={80} height={60} />
      <Txt name="txtOld" as="result" dark />
      <Piece is="stat-arrow" width={48} height={48} />
      <Txt name="txtNew" as="result" role="stressed" dark />
    </row>
    <Panel is="tooltip" padding={{ left: 40, right: 40, top: 14, bottom: 20 }}>
      <Rich name="rtGains" color={textColor.onDark.normal} align="center" maxWidth={560} />
    </Panel>
  </Triumph>
)

const CHANGE = 10024
const GAINS = 1001888

interface RankRaised {
  uid: number
  /** The rank before, and the row of its breakthrough. */
  lv: number
  type: Pick<RankRow, 'shdj' | 'nlz' | 'qmd'>
}

/** Shows a creature reaching its next rank. */
export class elves_system_breakthrough_success_pop extends view_base {
  private raised: RankRaised = { uid: 0, lv: 0, type: {} }

  override initData(raised: RankRaised): void {
    this.raised = raised
  }

  override initWidget(): void {
    const { uid, lv, type } = this.raised
    const { shdj = 0, nlz = 0, qmd = 0 } = type
    const facts = factsOf(subjectOf(uid)?.creature)
    this.part('plinth', Plinth).show(facts?.id)
    this.part('ndAnim').addChild(zqx.ResMgr.createAnimById(CHANGE, 1))
    this.write('txtName', facts?.name)
    this.part('txtName').color = qualityColor.onDark[facts?.card.quality ?? 0] ?? textColor.onDark.normal
    this.write('txtOld', lv)
    this.write('txtNew', lv + 1)
    this.write('rtGains', text(GAINS, shdj, nlz, qmd))
  }
}
