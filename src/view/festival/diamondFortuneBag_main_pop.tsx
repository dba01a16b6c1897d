/*
 * Shows the bless bag in a window that closes itself after the opening animation, or when the
 * player leaves for the page on gathering blessings.
 */
import { Banner, LinkBtn, Pop } from '../../core/kit'
import { zqx } from '../../zqx'
import { Bag, BagState, BlessBagView } from './bless_bag'
import { blessingNeeded } from './blessing'

export const layout = (
  <Pop title={['钻石福袋', 'Lucky diamond bag', '다이아 복주머니']} gap={16}>
    <Banner wash="water" width={552} height={440}>
      <mask left={8} right={8} top={8} bottom={8}>
        <Bag scale={0.84} />
      </mask>
    </Banner>
    <BagState />
    <LinkBtn
      text={['如何收集祝福', 'How to gather blessings', '축복 모으는 방법']}
      click="didClickOpenView"
    />
  </Pop>
)

const PAGE_WAY = 323

/** The bless bag as it greets the player; it goes when it has been opened. */
export class diamondFortuneBag_main_pop extends BlessBagView {
  protected override blessingShown(): number {
    // Opening may lower the blessing before the animation ends. Showing the threshold meanwhile,
    // such as 200 of 200, keeps the bag drawn as full.
    return this.opening ? blessingNeeded() : super.blessingShown()
  }

  protected opened(): void {
    this.close()
  }

  didClickOpenView(): void {
    zqx.CodeBase.openDesignatedUI(PAGE_WAY)
    this.close()
  }
}
