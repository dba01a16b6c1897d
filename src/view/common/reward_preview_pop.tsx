import { type Goods, Pop, Rewards, type Words, worded } from '../../core/kit'
import { view_base } from '../view_base'

export const layout = (
  <Pop gap={24}>
    {/* As much room as a name's second line keeps free below. */}
    <node width={1} height={4} />
    <Rewards name="rewards" columns={4} named />
  </Pop>
)

const TITLE: Words = ['奖励预览', 'Rewards inside', '보상 미리보기']

interface Preview {
  rewards?: Goods
  title?: Words
}

/** Shows what a chest holds. */
export class reward_preview_pop extends view_base {
  private preview: Preview = {}

  override initData(preview: Preview = {}): void {
    this.preview = preview
  }

  override initWidget(): void {
    this.write('txtTitle', worded(this.preview.title ?? TITLE))
    this.part('rewards', Rewards).show(this.preview.rewards)
  }
}
