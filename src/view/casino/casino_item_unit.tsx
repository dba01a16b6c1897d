import { looks, SpriteList } from '../../core/component/sprite_list'
import { Piece, Txt } from '../../core/kit'
import { color, textColor } from '../../skin/look'
import { cardArtPath, TurningCard } from '../common/turning_card'
import { isRed, rankOf, suitOf } from './blackjack'

export const CARD = { width: 112, height: 156 }

const SUITS = [1, 2, 3, 4].map((suit) => `skin/suit-${suit}`)
const COURT = ['skin/icon-battle', 'skin/crown-2', 'skin/crown']
const JACK = 11
const LETTERS: Record<number, string> = { 1: 'A', 11: 'J', 12: 'Q', 13: 'K' }

export const layout = (
  <node {...CARD}>
    <sprite name="ndBack" {...CARD} />
    <Piece name="ndFace" is="row" {...CARD} hidden>
      <Txt name="txtRank" as="count" size={36} x={-28} y={50} />
      <sprite name="suit" width={26} height={26} x={-28} y={17} use={looks(...SUITS)} />
      <sprite name="picture" width={62} height={62} x={10} y={-28} use={looks(...SUITS, ...COURT)} />
    </Piece>
  </node>
)

/** A playing card. */
export class casino_item_unit extends TurningCard {
  override initWidget(): void {
    this.picture('ndBack', cardArtPath('back-0'))
  }

  initData(_index: number, { id }: { id: number }): void {
    const [suit, rank] = [suitOf(id), rankOf(id)]
    this.write('txtRank', LETTERS[rank] ?? rank)
    this.part('txtRank').color = isRed(id) ? textColor.onPage.short : color.ink
    this.part('suit', SpriteList).index = suit - 1
    this.part('picture', SpriteList).index = rank < JACK ? suit - 1 : SUITS.length + rank - JACK
  }

  makersGetCardFunc(): void {
    this.turnOver(0.7)
  }
}
