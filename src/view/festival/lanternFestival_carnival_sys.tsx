/*
 * Dresses the shared carnival page for the lantern fair with its own land, words and two hosts;
 * CarnivalPage brings the behaviour, and this class gives it only the numbers in dress.
 */
import { Host } from '../../core/kit'
import { Carnival, type CarnivalDress, CarnivalPage } from './carnival_page'

export const layout = (
  <Carnival
    land="fest-fair"
    title={['灯会嘉年华', 'Carnival', '등불 카니발']}
    line={['做灯笼，赢积分', 'Every lantern earns points', '등불을 만들고 포인트를 모아요']}
  >
    <Host is="hare-1" size={200} x={-276} y={-290} mirrored />
    <Host is="toadstool" size={200} x={284} y={-290} />
  </Carnival>
)

/** The carnival of the lantern fair. */
export class lanternFestival_carnival_sys extends CarnivalPage {
  protected readonly dress: CarnivalDress = { critical: 15015, rules: [1004008, 1004006] }
}
