import { Moment, Panel, Piece, Rich, Txt } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import type { RankRow } from '../../../tables/rows/cardrank'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { subjectOf } from '../steps/subject'
import { Triumph } from '../steps/triumph'

export const layout = (
  <Triumph title={['突破成功', 'Breakthrough!', '돌파 성공']}>
    <Panel is="card" width={668} gap={8} padding={{ top: 16, bottom: 28 }}>
      <row gap={16}>
        <Piece is="crown" width={80} height={60} />
        <Txt name="txtOld" as="result" />
        <Piece is="stat-arrow" width={48} height={48} />
        <Txt name="txtNew" as="result" role="enough" />
      </row>
      <Rich name="rtGains" align="center" maxWidth={600} />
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
    this.part('moment', Moment).show(subjectOf(uid)?.creature)
    this.part('ndAnim').addChild(zqx.ResMgr.createAnimById(CHANGE, 1))
    this.write('txtOld', lv)
    this.write('txtNew', lv + 1)
    this.write('rtGains', text(GAINS, shdj, nlz, qmd))
  }
}
