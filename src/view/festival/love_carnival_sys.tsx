/*
 * Dresses the shared carnival page for the sweet days, and puts a configured creature on a plinth
 * where another host would stand.
 */
import { Host, Plinth } from '../../core/kit'
import { configNumber } from '../../tables/config_value'
import { Carnival, type CarnivalDress, CarnivalPage } from './carnival_page'

export const layout = (
  <Carnival
    land="fest-candy"
    title={['甜蜜嘉年华', 'Sweet fair', '달콤 카니발']}
    line={['为心爱的人点一盏灯', 'Light a lantern for someone', '소중한 사람에게 등불을']}
  >
    <Plinth name="guest" size={220} x={260} y={-252} />
    <Host is="fox" size={200} x={-276} y={-290} mirrored />
  </Carnival>
)

const GUEST_OF_HONOUR = 10435

/** The carnival of the sweet days, with a creature as its guest. */
export class love_carnival_sys extends CarnivalPage {
  protected readonly dress: CarnivalDress = { critical: 15016, rules: [1004031, 1004028] }

  /**
   * The page's own setup runs first, and then the guest is shown. The name "guest" must match the
   * Plinth in the layout.
   */
  override initWidget(): void {
    super.initWidget()
    this.part('guest', Plinth).showImage(configNumber(GUEST_OF_HONOUR))
  }
}
