import { getMascotPath } from '../../core/component/picture_paths'
import { Piece } from '../../core/kit'
import { Carnival, type CarnivalDress, CarnivalPage } from './carnival_page'

export const layout = (
  <Carnival
    wash="night"
    title={['灯会嘉年华', 'Carnival', '등불 카니발']}
    line={['做灯笼，赢积分', 'Every lantern earns points', '등불을 만들고 포인트를 모아요']}
  >
    <Piece is="stage-plinth" anchor={[0.5, 0.62]} scale={0.84} />
    <sprite name="spLantern" width={310} height={310} anchor={[0.5, 0.14]} />
  </Carnival>
)

/** The carnival of the lantern fair. */
export class lanternFestival_carnival_sys extends CarnivalPage {
  protected readonly dress: CarnivalDress = { critical: 15015, rules: [1004008, 1004006] }

  override initWidget(): void {
    super.initWidget()
    this.picture('spLantern', getMascotPath('lantern-0'))
  }
}
