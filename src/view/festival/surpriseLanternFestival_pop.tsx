/*
 * Shows the festival's notice: a banner, the dates and a text about what there is to do.
 * FestivalNotice holds the layout apart from the look, so another festival can pass its own Dress
 * and keep the part names that initWidget fills.
 */
import type { NodeRecord } from '#engine'
import { Banner, Pop, Rich, TimeLeft } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { view_base } from '../view_base'
import { datesLine } from './dates'
import type { Dress } from './dress'
import { NOTICE } from './festivals'

/** The notice in a festival's dress. */
export const FestivalNotice = ({ title, ...look }: Dress): NodeRecord => (
  <Pop title={title} gap={20}>
    <Banner {...look} width={552} height={340} />
    <TimeLeft name="dates" />
    <Rich name="txtAbout" width={540} />
  </Pop>
)

export const layout = (
  <FestivalNotice
    title={['惊喜灯会', 'The lantern fair', '등불 축제']}
    wash="night"
    hero="bird"
    things={['lantern-0', 'lantern-2']}
  />
)

const [ABOUT, ATTRACTIONS] = [1003326, 1003967]

/** Tells when the festival is, and what there is to do. */
export class surpriseLanternFestival_pop extends view_base {
  /**
   * The two texts are joined with nothing between them, so any break has to be in the texts
   * themselves.
   */
  override initWidget(): void {
    this.part('dates', TimeLeft).say(datesLine(NOTICE))
    this.write('txtAbout', text(ABOUT) + text(ATTRACTIONS))
  }
}
