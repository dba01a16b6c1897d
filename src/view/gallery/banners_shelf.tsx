/*
 * Lines up banners that differ in wash, hero, things and height, followed by a showcase with a
 * chest. They are fixed in the layout; only the dates on the first are filled in by code, since
 * they depend on the server's time.
 */
import { BaseComponent } from '../../core/component/base_component'
import { Banner, Piece, Showcase, signs, TimeLeft } from '../../core/kit'
import { zqx } from '../../zqx'
import { Shelf } from './shelf'

/**
 * Some banners leave out the title, line or things, to show that each of these may be missing.
 */
export const layout = (
  <Shelf>
    <Banner
      wash="water"
      hero="fox"
      things={[2, 1]}
      title={signs('Big Rebate')}
      line={signs('Spend, and get some back!')}
    >
      <TimeLeft name="dates" left={30} bottom={26} />
    </Banner>
    <Banner
      wash="leaf"
      hero="chest-0"
      things={['key', 2]}
      title={signs('Growth Fund')}
      line={signs('It grows as you do.')}
    />
    <Banner wash="night" hero="bird" things={['lantern', 'cake']} title={signs('Lifetime Top-up Gifts')} />
    <Banner wash="stone" hero="f12" focus="left" rays={false} height={198} />
    <Banner wash="spark" hero="gift" things={['candy', 'star']} title={signs('Seven Days')} />
    <Banner wash="wind" hero="hare" title={signs('Wind')} />
    <Banner wash="light" hero="drake" height={560} />
    <Showcase>
      <Piece is="chest-ready" />
    </Showcase>
  </Shelf>
)

/** Banners of every wash, with creatures, objects and other heights. */
export class banners_shelf extends BaseComponent {
  override initWidget(): void {
    const now = zqx.CodeBase.getServTime()
    // The span is 7 times 86400 seconds, so it ends exactly a week after the opening.
    this.part('dates', TimeLeft).dates(now, now + 7 * 86400)
  }
}
