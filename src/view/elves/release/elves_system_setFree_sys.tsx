import { FullView } from '../../../core/kit'
import { view_base } from '../../view_base'
import { ON_CARD, SubTabs } from '../sub_tabs'
import { RebirthPage } from './rebirth_page'
import { ReleasePage } from './release_page'

export const layout = (
  <FullView title={['放生与重生', 'Release and rebirth', '놓아주기와 환생']}>
    <SubTabs name="tabs" cover>
      <ReleasePage name="release" {...ON_CARD} />
      <RebirthPage name="rebirth" {...ON_CARD} hidden />
    </SubTabs>
  </FullView>
)

const TABS = [{ name: 1001944 }, { name: 1001945 }]

/** Where creatures are released or reborn. */
export class elves_system_setFree_sys extends view_base {
  private readonly tabs = this.part('tabs', SubTabs)
  private readonly releasePage = this.part('release', ReleasePage)
  private readonly rebirthPage = this.part('rebirth', RebirthPage)
  private readonly pages = [this.releasePage, this.rebirthPage]

  override initWidget(): void {
    this.tabs.show(TABS, () => {
      this.releasePage.picked.clear()
      this.draw()
    })
    this.follow(this.draw)
  }

  private draw(): void {
    for (const [at, { node }] of this.pages.entries()) node.active = at === this.tabs.index
    this.pages[this.tabs.index]!.show()
  }

  // The guide calls these by name

  didAddSetFreeElvesBtn(): void {
    this.releasePage.didAddSetFreeElvesBtn()
  }
  didClickSetFreeBtn(): void {
    this.releasePage.didClickSetFreeBtn()
  }
  didPtRebirthBtn(): void {
    this.rebirthPage.ask(false)
  }
  didPerfectBtn(): void {
    this.rebirthPage.ask(true)
  }
}
