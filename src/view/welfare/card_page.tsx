import type { Content, NodeRecord } from '#engine'
import { folder } from '../../core/component/picture_paths'
import {
  Banner,
  type BannerProps,
  type Goods,
  Landscape,
  Piece,
  Rewards,
  Txt,
  type Words,
  worded,
} from '../../core/kit'
import { view_base } from '../view_base'
import { CardArt } from './card_art'
import { CardBtn } from './card_btn'
import { productOf, type WelfareCard } from './cards'

const FOOT = 200

/** The layout of a `SingleCardView`; its children lie on the landscape. */
export const CardPage = ({ children, ...banner }: BannerProps & { children?: Content }): NodeRecord => (
  <node cover>
    <Banner {...banner} top={0} />
    <node left={0} right={0} top={274} bottom={FOOT + 10}>
      <Landscape name="land" cover />
      <mask left={8} right={8} top={8} bottom={12}>
        <Piece name="ndRays" is="rays" width={720} height={720} opacity={200} />
      </mask>
      <CardArt name="art" />
      {children}
    </node>
    <Piece is="row" left={0} right={0} bottom={0} height={FOOT}>
      <Piece name="ndHeld" is="row-on" cover />
      <Txt name="txtBrings" as="rowTitle" left={24} top={24} />
      <Rewards name="rewards" size={96} left={22} right={316} bottom={30} />
      <CardBtn name="button" right={22} bottom={32} />
    </Piece>
  </node>
)

export const EVERY_DAY: Words = ['每天可领', 'Yours every day', '매일 받는 보상']

/** The page of one welfare card, which is lit while the player holds it. */
export abstract class SingleCardView extends view_base {
  protected abstract readonly card: WelfareCard
  /** A picture in the folder "other". */
  protected abstract readonly land: string
  /** Stands in place of the days left while there are none. */
  protected abstract readonly idle: Words

  protected abstract drawOffer(held: boolean): void

  override initWidget(): void {
    this.part('land', Landscape).showLand(folder('other') + this.land)
    this.part('art', CardArt).show(productOf(this.card))
    this.follow(this.draw)
  }

  protected showRewards(title: Words, rewards: Goods): void {
    this.write('txtBrings', worded(title))
    this.part('rewards', Rewards).show(rewards)
  }

  private draw(): void {
    const button = this.part('button', CardBtn)
    button.show(this.card, { idle: this.idle })
    for (const part of ['ndRays', 'ndHeld']) this.shown(part, !!button.status)
    this.drawOffer(!!button.status)
  }
}
