/*
 * Adds two items, a candy and a candle, to the item table and hands a starting stock of both to
 * whichever player is passed to `veteran`. The exported ids are the keys of the rows and also what
 * is given, so a grant and its row stay in step.
 */
import type { Player } from '../../player'
import type { Tables } from '../../tables'
import { give } from '../item/goods'
import { about, item } from '../item/items'

/** What the cards of the first and of the second edition are paid with. */
export const [CANDY, CANDLE] = [1810201, 1810301]

export const tables: Tables = {
  item: {
    [CANDY]: item(
      'PROP',
      3,
      'candy-1',
      ['南瓜糖', 'Pumpkin candy', '호박 사탕'],
      about(
        '用来翻南瓜。可在牌桌、宾果和翻牌中获得。',
        'Flips a pumpkin. Won at the card table, the bingo and the card flip.',
        '호박을 뒤집을 때 씁니다. 카드 게임, 빙고, 카드 뒤집기에서 얻습니다.',
      ),
    ),
    [CANDLE]: item(
      'PROP',
      3,
      'candle-1',
      ['南瓜烛', 'Pumpkin candle', '호박 양초'],
      about(
        '用于“南瓜再来”。可在牌桌、宾果和翻牌中获得。',
        'Lights up a card in Pumpkins II. Won at the card table, the bingo and the card flip.',
        '‘다시 호박’에서 씁니다. 카드 게임, 빙고, 카드 뒤집기에서 얻습니다.',
      ),
    ),
  },
}

export function veteran(player: Player) {
  give(player, CANDY, 12)
  give(player, CANDLE, 24)
}
