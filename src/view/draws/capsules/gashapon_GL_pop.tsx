import { LongText, Pop } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import { view_base } from '../../view_base'
import { NORMAL, POOLS, type PoolChoice, type PoolType, poolTypeOf } from './pools'

export const layout = (
  <Pop title={['概率公示', 'Odds', '확률 안내']}>
    <LongText name="rtOdds" width={552} most={640} />
  </Pop>
)

/** How likely the prizes of a capsule machine are. */
export class gashapon_GL_pop extends view_base {
  private type: PoolType = NORMAL

  override initData(choice?: PoolChoice): void {
    this.type = poolTypeOf(choice)
  }

  override initWidget(): void {
    this.write('rtOdds', text(POOLS[this.type].odds))
  }
}
