import { BaseComponent } from '../../core/component/base_component'
import { Btn, signs } from '../../core/kit'
import { zqx } from '../../zqx'
import { Shelf, Specimens } from './shelf'

const PANELS = [
  'common_rank_sys',
  'common_book_sys',
  'common_email_sys',
  'friend_add_sys',
  'friend_apply_sys',
] as const

export const layout = (
  <Shelf>
    {PANELS.map((name, at) => (
      <Specimens of={name}>
        <Btn name={`open${at}`} text={signs('Open')} click={['openPanel', `${at}`]} />
      </Specimens>
    ))}
  </Shelf>
)

/** Opens the older panels, to which nothing in the game leads. */
export class panels_shelf extends BaseComponent {
  openPanel(_event: unknown, at: string): void {
    zqx.ViewMgr.showUI(PANELS[Number(at)]!)
  }
}
